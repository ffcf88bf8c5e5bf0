#include "game/interrogation/graph/talk_book.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"
#include "engine/rows.h"
#include "game/dialogue/snippets.h"
#include "game/interrogation/graph/poses.h"
#include "game/interrogation/graph/subjects.h"
#include "game/shell/translations.h"

#include <algorithm>
#include <filesystem>

namespace {

std::vector<talk_line> lines(last_talk_line + 1);
std::vector<talk_passage> passages;
std::string read_from;                              // "" until somebody asks for a line
translation translated;

bool says_something(std::string_view words) { return !words.empty() && !(words.front() == '[' && words.back() == ']'); }

// Reads the talks with one person, row by row.
class talk_reader {
public:
    talk_reader(std::string file, int person, std::vector<std::string>& faults)
        : file(std::move(file)), person(person), faults(faults) {}

    void read() {
        read_rows(file, faults, [this](const std::string& text, int number) {
            row = number;
            const std::string_view words = trimmed(text);
            if (words.empty() || words.front() == '#') return;
            if (words.starts_with("==")) begin_passage(trimmed(words.substr(2)));
            else if (text.front() == ' ' || text.front() == '\t') read_what_follows(words);
            else read_line(words);
        });
        finish_line(0);
    }

private:
    void fault(int at, const std::string& what) { faults.push_back(at_row(file, at, what)); }

    void begin_passage(std::string_view title) {
        finish_line(0);
        number = 0;
        talk_passage p{.mark = {person}, .title = std::string(title), .file = file, .row = row};
        const bool shown = title.starts_with("shown "), asked = title.starts_with("asked about ");
        if (title == "first talk") p.mark.entry = 0;
        else if (title == "second talk") p.mark.entry = 0, p.mark.becomes = 2;
        else if (title == "left out") p.left_out = true;
        else if (shown || asked) {
            const auto mark = subject::named(subject::name(title.substr(shown ? 6 : 12)));
            if (!mark || subject::is_thing(*mark) != shown) throw wrong_row{"nobody can be " + std::string(title)};
            p.mark.entry = *mark;
        } else if (title != "last talk") throw wrong_row{"\"" + std::string(title) + "\" is no heading"};
        passages.push_back(std::move(p));
    }

    void read_line(std::string_view words) {
        const auto blank = std::min(words.find(' '), words.size());
        const auto found = number_in<int>(words.substr(0, blank));
        finish_line(found.value_or(0));
        number = 0;
        if (!found || *found < 1 || *found > last_talk_line)
            throw wrong_row{"a line begins with its number, up to " + std::to_string(last_talk_line)};
        if (passages.empty() || passages.back().file != file) throw wrong_row{"a heading has to stand above the first line"};
        if (lines[*found].who) throw wrong_row{"there is another line " + std::to_string(*found)};
        number = *found;
        talk_line& l = lines[number];
        l = {.who = talk_line::other, .passage = static_cast<int>(passages.size()) - 1, .row = row};
        if (passages.back().starts.empty()) passages.back().starts = {{.next = number}};
        words = trimmed(words.substr(blank));
        if (words == "choice") {
            l.who = talk_line::choice;
            return;
        }
        const auto colon = words.find(':');
        if (colon == words.npos) throw wrong_row{"who speaks? A name and a colon are missing"};
        read_speakers(l, words.substr(0, colon));
        read_spoken(trimmed(words.substr(colon + 1)), l.voice, l.words);
    }

    // "Ken (fist), Quorvin (smoke)": the first one speaks.
    void read_speakers(talk_line& l, std::string_view names) {
        bool speaks = true;
        for (const std::string& cell : cells_of(names, ',')) {
            const std::string_view one = trimmed(cell);
            const auto bracket = std::min(one.find('('), one.size());
            const std::string name = subject::name(trimmed(one.substr(0, bracket)));
            const int of = person == final_confrontation ? zozi : person;
            const bool is_detective = name == "quorvin";
            if (!is_detective && name != person_table[of].name) throw wrong_row{name + " isn't here"};
            if (speaks) l.who = is_detective ? talk_line::detective : talk_line::other;
            speaks = false;
            if (bracket == one.size()) continue;
            const std::string_view pose = one.substr(bracket + 1, one.size() - bracket - 2);
            const int code = pose_named(is_detective ? the_detective : person, pose);
            if (code < 0) throw wrong_row{name + " has no pose \"" + std::string(pose) + "\""};
            (is_detective ? l.detective_pose : l.other_pose) = code;
        }
    }

    // "if sean_found_dead -> 42", "else -> end", "-> tense", "- Who else lives here? -> 133"
    void read_what_follows(std::string_view words) {
        if (passages.empty() || passages.back().file != file) throw wrong_row{"this belongs to nothing"};
        const auto arrow = words.starts_with("->") ? 0 : words.rfind(" -> ");
        if (arrow == words.npos) throw wrong_row{"a \"->\" is missing"};
        const std::string_view before = trimmed(words.substr(0, arrow)), behind = trimmed(words.substr(arrow + (arrow ? 4 : 2)));
        const talk_mark& m = passages.back().mark;
        talk_way way = read_way(behind, m);
        if (before.starts_with("if ")) way.when = read_test(before.substr(3), m);
        else if (before.starts_with("- ")) way.words = with_line_breaks(trimmed(before.substr(2)));
        else if (!before.empty() && before != "else") throw wrong_row{"\"" + std::string(before) + "\" is neither if nor else"};
        if (!number) return passages.back().starts.push_back(std::move(way));
        talk_line& l = lines[number];
        if ((l.who == talk_line::choice) != before.starts_with("- ") && !before.empty())
            throw wrong_row{"thoughts stand under a choice, and nothing else"};
        if (before.empty() && way.next == next_row) l.first.insert(l.first.end(), way.effects.begin(), way.effects.end());
        else if (!l.ways.empty() && l.ways.back().when.always() && l.who != talk_line::choice) throw wrong_row{"nobody ever gets here"};
        else l.ways.push_back(std::move(way));
    }

    // A line leads to the next number, which then has to stand below it.
    void finish_line(int below) {
        if (!number) return;
        talk_line& l = lines[number];
        if (l.who == talk_line::choice) {
            if (l.ways.size() != 2) fault(l.row, "there are two thoughts to choose from");
            l.ways.resize(2);
            for (talk_way& w : l.ways)
                if (w.next <= 0) fault(l.row, "a thought leads to a line"), w.next = to_menu;
            return;
        }
        if (l.ways.empty() || !l.ways.back().when.always()) l.ways.emplace_back();
        for (talk_way& w : l.ways)
            if (w.next == next_row) {
                w.next = number + 1;
                if (below != number + 1) fault(l.row, "where does the talk go from here? The next row isn't line " + std::to_string(number + 1));
            }
    }

    std::string file;
    int person;
    std::vector<std::string>& faults;
    int row = 0;
    int number = 0;                 // of the line being read, 0: a heading
};

void read_once() {
    if (!read_from.empty()) return;
    for (const std::string& fault : read_talks(content_folder() + "/interrogations")) log_line(fault);
}

// Whatever was wrong in the files: who gets to a line that isn't there finds himself in the menu.
void mend_ways(std::vector<std::string>& faults) {
    for (int n = 1; n <= last_talk_line; ++n)
        for (talk_way& w : lines[n].ways)
            if (w.next > 0 && !line_of_talk(w.next).who) {
                const talk_line& l = lines[n];
                faults.push_back(at_row(passages[l.passage].file, l.row, "there is no line " + std::to_string(w.next)));
                w.next = to_menu;
            }
}

}  // namespace

bool talk_line::written() const {
    if (who != choice) return says_something(words);
    return std::all_of(ways.begin(), ways.end(), [](const talk_way& w) { return says_something(w.words); });
}

std::vector<std::string> read_talks(const std::string& folder) {
    read_from = folder;
    lines.assign(last_talk_line + 1, {});
    passages.clear();
    translated = {};
    std::vector<std::string> faults = read_poses(folder + "/poses.tsv");
    for (int p = 0; p <= final_confrontation; ++p) {
        const std::string name(p == final_confrontation ? "final" : person_table[p].name);
        talk_reader(folder + '/' + name + ".txt", p, faults).read();
    }
    mend_ways(faults);
    return faults;
}

const talk_line& line_of_talk(int number) {
    read_once();
    return number > 0 && number <= last_talk_line ? lines[number] : lines[0];
}

const std::vector<talk_passage>& talk_passages() {
    read_once();
    return passages;
}

const talk_passage* passage_about(int person, int entry, int becomes) {
    const auto found = std::find_if(talk_passages().begin(), talk_passages().end(), [&](const talk_passage& p) {
        return p.mark.person == person && p.mark.entry == entry && p.mark.becomes == becomes && !p.left_out;
    });
    return found == talk_passages().end() ? nullptr : &*found;
}

int first_line_of(const talk_passage& p) {
    const auto found = std::find_if(p.starts.begin(), p.starts.end(), [](const talk_way& w) { return w.when.holds(); });
    return found == p.starts.end() ? 0 : found->next;
}

std::string heading_of(const talk_passage& p) {
    const std::string of(p.mark.person < person_count ? person_table[p.mark.person].name : "final");
    return of + ' ' + (p.mark.entry > 0 ? subject::name(subject::words(p.mark.entry)) : p.title.substr(0, p.title.find(' ')));
}

std::string words_of_talk(int number, int thought) {
    const talk_line& l = line_of_talk(number);
    const std::string& words = l.who == talk_line::choice && thought < static_cast<int>(l.ways.size()) ? l.ways[thought].words : l.words;
    if (l.passage < 0) return words;
    if (words.empty()) return '[' + passages[l.passage].title + ']';
    const std::string* other = translated.find(read_from, heading_of(passages[l.passage]), words);
    return other ? *other : words;
}

bool is_shaken(int number) { return line_of_talk(number).words.find("!!!") != std::string::npos; }
