#include "game/interrogation/graph/talk_check.h"

#include "engine/rows.h"
#include "game/interrogation/graph/subjects.h"
#include "game/interrogation/graph/talk_book.h"

#include <algorithm>
#include <set>

namespace {

state_place record_of(int person, int entry) {
    return place_in_state("char_" + std::string(person_table[person].name) + '[' + std::to_string(entry) + ']');
}

// All that can come of one question, or of one meeting.
class walker {
public:
    walker(const talk_passage& from, std::set<int>& seen, std::vector<std::string>& faults) : from(from), seen(seen), faults(faults) {}

    void walk() {
        if (from.starts.empty() || !from.starts.back().when.always()) return fault(from.row, "this doesn't always begin somewhere");
        for (const talk_way& start : from.starts) {
            if (!line_of_talk(start.next).who) fault(from.row, "this begins with no line");
            else visit(start.next, from.row, false);
        }
    }

private:
    void fault(int row, const std::string& what) {
        const std::string all = from.file + ':' + std::to_string(row) + ": " + what;
        if (std::find(faults.begin(), faults.end(), all) == faults.end()) faults.push_back(all);
    }

    bool belongs(const talk_passage& there) const {
        return &there == &from || (there.mark.person == from.mark.person && from.title == "first talk" && there.title == "second talk");
    }

    void visit(int number, int from_row, bool taken_away) {
        seen.insert(number);
        const talk_line& l = line_of_talk(number);
        const talk_passage& there = talk_passages()[l.passage];
        if (!belongs(there))
            return fault(from_row, "line " + std::to_string(number) + " belongs to \"" + there.title + "\" in " + there.file);
        if (!visited.insert({number, taken_away}).second) return;
        under_way.insert(number);
        for (const talk_way& w : l.ways) follow(l, w, taken_away || takes_away(l.first) || takes_away(w.effects));
        under_way.erase(number);
    }

    void follow(const talk_line& l, const talk_way& w, bool taken_away) {
        if (w.next > 0 && under_way.contains(w.next)) return fault(l.row, "the talk turns in a circle");
        if (w.next > 0) return visit(w.next, l.row, taken_away);
        if (!notes_it_down(l, w, taken_away)) fault(l.row, "the end of \"" + from.title + "\" doesn't note down that, and nothing else");
    }

    bool takes_away(const std::vector<talk_effect>& effects) const {
        if (!subject::is_thing(from.mark.entry)) return false;
        const state_place it = place_in_state("item[" + std::to_string(subject::item(from.mark.entry)) + ']');
        return std::any_of(effects.begin(), effects.end(),
                           [&](const talk_effect& e) { return e.what == talk_effect::sets && e.number == 0 && e.where == it; });
    }

    // Who takes away what he was shown can't be asked about it again anyway.
    bool notes_it_down(const talk_line& l, const talk_way& w, bool taken_away) const {
        const talk_mark& m = from.mark;
        if (m.entry < 0) return w.next == last_word;
        std::vector<talk_effect> all = l.first;
        all.insert(all.end(), w.effects.begin(), w.effects.end());
        int right = 0, wrong = 0;
        for (const talk_effect& e : all) {
            if (e.what != talk_effect::sets) continue;
            for (int entry = 0; entry <= subject::last; ++entry)
                if (entry != 1 && e.where == record_of(m.person, entry)) ++(entry == m.entry ? right : wrong);
        }
        return wrong == 0 && (right == 1 || taken_away);
    }

    const talk_passage& from;
    std::set<int>& seen;
    std::vector<std::string>& faults;
    std::set<std::pair<int, bool>> visited;
    std::set<int> under_way;
};

void check_headings(int person, std::vector<std::string>& faults) {
    for (int entry = 0; entry <= subject::last; ++entry)
        if (entry != 1 && !passage_about(person, entry))
            faults.push_back(std::string(person_table[person].name) + ".txt: nothing stands there about " +
                             (entry ? std::string(subject::words(entry)) : "the first talk"));
}

}  // namespace

std::vector<std::string> check_talks(const std::string& folder) {
    std::vector<std::string> faults = read_talks(folder);
    for (int p = 0; p < person_count; ++p) check_headings(p, faults);
    std::set<int> seen;
    for (const talk_passage& p : talk_passages())
        if (!p.left_out) walker(p, seen, faults).walk();
    for (int n : talk_lines()) {
        const talk_line& l = line_of_talk(n);
        const auto fault = [&](const char* what) { faults.push_back(at_row(talk_passages()[l.passage].file, l.row, what + std::to_string(n))); };
        if (!seen.contains(n)) fault("nothing leads to line ");
        if (!l.written()) fault("nobody has written line ");
    }
    return faults;
}

std::vector<int> talk_lines() {
    std::vector<int> numbers;
    for (int n = 1; n <= last_talk_line; ++n)
        if (const talk_line& l = line_of_talk(n); l.who && !talk_passages()[l.passage].left_out) numbers.push_back(n);
    std::ranges::stable_sort(numbers, {}, [](int n) { return line_of_talk(n).row; });
    return numbers;
}

int free_talk_line() {
    const auto taken = [](int number) { return line_of_talk(number).who != talk_line::nothing; };
    int number = last_talk_line;
    while (taken(number)) --number;
    while (number > 1 && !taken(number - 1)) --number;
    return number;
}

said_lines said_in_talks() {
    said_lines said;
    for (int n : talk_lines()) {
        const talk_passage& its = talk_passages()[line_of_talk(n).passage];
        for (int thought = 0; thought <= (line_of_talk(n).who == talk_line::choice); ++thought)
            said[{heading_of(its), words_of_talk(n, thought)}] = its.file;
    }
    return said;
}
