#include "dev/check/graph.h"

#include "game/interrogation/graph/subjects.h"
#include "game/interrogation/graph/talk_book.h"

#include <cstdio>

namespace {

std::string record_of(int person) { return person < person_count ? "char_" + std::string(person_table[person].name) : ""; }

class teller {
public:
    explicit teller(int person) : own(record_of(person)) {}

    std::string all(const talk_line& l) const {
        if (l.who == talk_line::choice)
            return effects(l.first) + "top { " + way(l.ways[0]) + " } bottom { " + way(l.ways[1]) + " }";
        std::string reveal, text;
        for (const talk_effect& e : l.first)
            if (is_reveal(e)) reveal = effect(e) + " then ";
            else text += effect(e) + "; ";
        if (l.ways.size() == 1) return text + reveal + way(l.ways[0]);
        std::string branches;
        for (const talk_way& w : l.ways)
            branches += (branches.empty() ? "" : " else ") + (w.when.always() ? "" : "if " + test(w.when) + ' ') + "{ " + way(w) + " }";
        return text + (reveal.empty() ? branches : reveal + "{ " + branches + " }");
    }

private:
    static bool is_reveal(const talk_effect& e) { return e.what == talk_effect::reveals || e.what == talk_effect::reveals_again; }

    std::string key(const state_place& p) const { return p.key() == own + "[51]" ? "coop" : p.key(); }

    std::string test(const story_test& t) const {
        if (t.how == story_test::single) return key(t.where) + t.compared + std::to_string(t.with);
        std::string text;
        for (const story_test& part : t.parts) {
            const bool inner = part.how == story_test::any;
            text += (text.empty() ? "" : t.how == story_test::all ? " and " : " or ") + (inner ? '(' + test(part) + ')' : test(part));
        }
        return text;
    }

    std::string effect(const talk_effect& e) const {
        const std::string when = e.when.always() ? "" : " when " + test(e.when), n = std::to_string(e.number);
        switch (e.what) {
        case talk_effect::sets: return set(e) + when;
        case talk_effect::adds: return key(e.where) + (e.number < 0 ? "" : "+") + n + when;
        case talk_effect::hears_of: return "heard " + e.where.key().substr(5, e.where.key().find('[') - 5) + when;
        case talk_effect::gives: return "give " + std::to_string(e.number + 1) + when;
        case talk_effect::tense: return "rise" + when;
        case talk_effect::calm: return "release" + when;
        case talk_effect::music_goes_over: return "music" + when;
        case talk_effect::music_fades: return "fade" + when;
        case talk_effect::new_path: return "newpath" + when;
        case talk_effect::sounds: return "sound " + std::string(e.heard.name()) + when;
        case talk_effect::reveals: return "reveal? " + n;
        case talk_effect::reveals_again: return "reveal " + n;
        }
        return "";
    }

    std::string set(const talk_effect& e) const {
        for (int mark = subject::first_thing; mark <= subject::last; ++mark)
            if (e.where.key() == own + '[' + std::to_string(mark) + ']') return "asked " + std::to_string(mark);
        return key(e.where) + '=' + std::to_string(e.number);
    }

    std::string effects(const std::vector<talk_effect>& all) const {
        std::string text;
        for (const talk_effect& e : all) text += effect(e) + (is_reveal(e) ? " then " : "; ");
        return text;
    }

    std::string way(const talk_way& w) const {
        switch (w.next) {
        case to_menu: return effects(w.effects) + "menu";
        case thrown_out: return effects(w.effects) + "leave";
        case to_television: return effects(w.effects) + "leave.policeboy";
        case last_word: return effects(w.effects) + "leave.final";
        case to_case_file: return effects(w.effects) + "notes";
        default: return effects(w.effects) + std::to_string(w.next);
        }
    }

    std::string own;
};

}  // namespace

void tell_graph(const std::string& folder) {
    for (const std::string& fault : read_talks(folder)) std::fprintf(stderr, "%s\n", fault.c_str());
    for (int n = 1; n <= last_talk_line; ++n) {
        const talk_line& l = line_of_talk(n);
        if (!l.who) continue;
        const std::string text = teller(talk_passages()[l.passage].mark.person).all(l);
        if (text != std::to_string(n + 1)) std::printf("%d: %s\n", n, text.c_str());
    }
}
