#include "game/interrogation/graph/follows.h"

#include "engine/rows.h"
#include "game/interrogation/graph/subjects.h"
#include "game/state/people.h"
#include "game/state/story_flags.h"

#include <algorithm>
#include <optional>

namespace {

constexpr struct { std::string_view name; int entry; } records[] = {
    {"talks", 0}, {"mind", 1}, {"coop", 51}, {"known", 52}, {"arrested", 53}};

std::optional<int> person_named(std::string_view name) {
    for (int p = 0; p < person_count; ++p)
        if (person_table[p].name == name) return p;
    return {};
}

state_place of_person(int person, int entry) {
    if (person >= person_count) throw wrong_row{"nobody's record is kept in the last talk"};
    return place_in_state("char_" + std::string(person_table[person].name) + '[' + std::to_string(entry) + ']');
}

int subject_named(std::string_view name) {
    const auto mark = subject::named(name);
    if (!mark) throw wrong_row{"there is no thing or topic called " + std::string(name)};
    return *mark;
}

int item_named(std::string_view name) {
    const int mark = subject_named(name);
    if (!subject::is_thing(mark)) throw wrong_row{std::string(name) + " is nothing that he carries"};
    return subject::item(mark);
}

int topic_named(std::string_view name) {
    const int mark = subject_named(name);
    if (!subject::is_topic(mark)) throw wrong_row{std::string(name) + " is no topic"};
    return subject::topic(mark);
}

// "sean_found_dead", "ken.lake", "topic.lake", "coop", or a key of the record such as "streets[38]".
state_place place_named(const std::string& name, const talk_mark& m) {
    if (name == "coop") return of_person(m.person, 51);
    const auto dot = name.find('.');
    const std::string of = name.substr(0, dot), what = dot == name.npos ? "" : name.substr(dot + 1);
    if (of == "topic" && !what.empty()) return place_in_state("topic[" + std::to_string(topic_named(what)) + ']');
    if ((of == "item" || of == "lab") && !what.empty()) return place_in_state(of + '[' + std::to_string(item_named(what)) + ']');
    if (const auto p = person_named(of); p && !what.empty()) {
        const auto r = std::find_if(std::begin(records), std::end(records), [&](auto& row) { return row.name == what; });
        return of_person(*p, r != std::end(records) ? r->entry : subject_named(what));
    }
    for (const story_flag_facts& f : story_flags())
        if (f.name == name) return place_in_state("knowledge[" + std::to_string(f.index) + ']');
    if (const state_place p = place_in_state(name); p.entry) return p;
    throw wrong_row{"the story knows no " + name};
}

int value_of(const std::string& word) {
    if (const auto n = number_in<int>(word)) return *n;
    if (const auto p = person_named(word)) return *p;
    throw wrong_row{word + " is neither a number nor a person"};
}

// Reads words one after the other.
class test_reader {
public:
    test_reader(std::string_view text, const talk_mark& m) : m(m) {
        std::string spaced;
        for (const char c : text) spaced += c == '(' || c == ')' ? std::string{' ', c, ' '} : std::string{c};
        words = words_of(spaced);
    }

    story_test read() {
        story_test t = joined("or", story_test::any);
        if (at < words.size()) throw wrong_row{"\"" + words[at] + "\" doesn't fit there"};
        return t;
    }

private:
    bool take(std::string_view word) {
        if (at == words.size() || words[at] != word) return false;
        return ++at, true;
    }

    std::string next() {
        if (at == words.size()) throw wrong_row{"something is missing at the end"};
        return words[at++];
    }

    story_test joined(std::string_view by, story_test::joined how) {
        const auto part = [&] { return how == story_test::any ? joined("and", story_test::all) : single(); };
        story_test first = part();
        if (at == words.size() || words[at] != by) return first;
        story_test t{.how = how, .parts = {std::move(first)}};
        while (take(by)) t.parts.push_back(part());
        return t;
    }

    story_test single() {
        if (take("(")) {
            story_test t = joined("or", story_test::any);
            if (!take(")")) throw wrong_row{"a bracket isn't closed"};
            return t;
        }
        const bool is_not = take("not");
        const std::string name = next();
        if (name == "hostile") return {story_test::single, {}, of_person(m.person, 51), is_not ? ">" : "<=", -2};
        story_test t{story_test::single, {}, place_named(name, m), "=", is_not ? 0 : 1};
        constexpr std::string_view signs[] = {"=", "!=", "<", ">", "<=", ">="};
        if (!is_not && at < words.size() && std::find(std::begin(signs), std::end(signs), words[at]) != std::end(signs))
            t.compared = next(), t.with = value_of(next());
        return t;
    }

    const talk_mark& m;
    std::vector<std::string> words;
    std::size_t at = 0;
};

constexpr struct { std::string_view words; int where; bool notes_it; } destinations[] = {
    {"end", to_menu, true}, {"menu", to_menu, false}, {"thrown out", thrown_out, true}, {"television", to_television, true},
    {"last word", last_word, false}, {"case file", to_case_file, false}};

constexpr struct { std::string_view word; talk_effect::kind what; } plain_effects[] = {
    {"tense", talk_effect::tense}, {"calm", talk_effect::calm}, {"music", talk_effect::music_goes_over},
    {"fade", talk_effect::music_fades}, {"newpath", talk_effect::new_path}};

story_test coop_is(const talk_mark& m, const char* compared, int with) {
    return {story_test::single, {}, of_person(m.person, 51), compared, with};
}

// "set not item.letter", "set who_told_of_burglary = 2"
talk_effect read_set(const std::vector<std::string>& w, const talk_mark& m) {
    if (w.size() == 2) return {.where = place_named(w[1], m), .number = 1};
    if (w.size() == 3 && w[1] == "not") return {.where = place_named(w[2], m), .number = 0};
    if (w.size() == 4 && w[2] == "=") return {.where = place_named(w[1], m), .number = value_of(w[3])};
    throw wrong_row{"set what?"};
}

talk_effect read_effect(std::string_view words, const talk_mark& m) {
    const auto when = words.find(" when ");
    const std::vector<std::string> w = words_of(words.substr(0, when));
    if (w.empty()) throw wrong_row{"something is missing between two commas"};
    talk_effect e;
    const std::string what = w[0], of = w.size() == 2 ? w[1] : "";
    const auto plain = std::find_if(std::begin(plain_effects), std::end(plain_effects), [&](auto& p) { return p.word == what; });
    if (what == "set") e = read_set(w, m);
    else if (what == "colder") e = {.what = talk_effect::adds, .where = of_person(m.person, 51), .number = -1, .when = coop_is(m, ">", -2)};
    else if (what == "warmer") e = {.what = talk_effect::adds, .where = of_person(m.person, 51), .number = 1};
    else if (plain != std::end(plain_effects) && w.size() == 1) e.what = plain->what;
    else if (of.empty()) throw wrong_row{"\"" + std::string(words) + "\" means nothing here"};
    else if (what == "asked") e = {.where = of_person(m.person, subject_named(of)), .number = 1};
    else if (what == "heard" && person_named(of)) e = {.what = talk_effect::hears_of, .where = of_person(*person_named(of), 52), .number = 1};
    else if (what == "give") e = {.what = talk_effect::gives, .number = item_named(of)};
    else if (what == "reveal") e = {.what = talk_effect::reveals, .number = topic_named(of)};
    else if (what == "reveal!") e = {.what = talk_effect::reveals_again, .number = topic_named(of)};
    else if (what == "sound") {
        e.what = talk_effect::sounds, e.heard = sound_named(of);
        if (!e.heard) throw wrong_row{"there is no " + of};
    } else {
        const auto by = number_in<int>(of.front() == '+' ? of.substr(1) : of);
        if (!by) throw wrong_row{"\"" + std::string(words) + "\" means nothing here"};
        e = {.what = talk_effect::adds, .where = place_named(what, m), .number = *by};
    }
    if (when != words.npos) e.when = read_test(words.substr(when + 6), m);
    return e;
}

}  // namespace

bool story_test::holds() const {
    const auto holding = [](const story_test& part) { return part.holds(); };
    if (how == all) return std::all_of(parts.begin(), parts.end(), holding);
    if (how == any) return std::any_of(parts.begin(), parts.end(), holding);
    const int is = where.get();
    if (compared == "=") return is == with;
    if (compared == "!=") return is != with;
    if (compared == "<") return is < with;
    if (compared == ">") return is > with;
    return compared == "<=" ? is <= with : is >= with;
}

story_test read_test(std::string_view words, const talk_mark& m) { return test_reader(words, m).read(); }

talk_way read_way(std::string_view words, const talk_mark& m) {
    talk_way way;
    for (const std::string& cell : cells_of(words, ',')) {
        const std::string_view step = trimmed(cell);
        if (way.next != next_row) throw wrong_row{"nothing comes behind where it goes on"};
        const auto place = std::find_if(std::begin(destinations), std::end(destinations), [&](auto& d) { return d.words == step; });
        if (const auto line = number_in<int>(step); line && *line > 0) {
            way.next = *line;
        } else if (place != std::end(destinations)) {
            way.next = place->where;
            if (!place->notes_it) continue;
            if (m.entry < 0) throw wrong_row{"nothing is asked here that could end"};
            way.effects.push_back({.where = of_person(m.person, m.entry), .number = m.becomes});
        } else {
            way.effects.push_back(read_effect(step, m));
        }
    }
    return way;
}
