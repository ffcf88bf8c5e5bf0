// Interrogations as the story plays them: the engine itself walks through everything that can be asked.
#include "game/interrogation/graph/subjects.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/graph/turn.h"
#include "game/interrogation/graph/talk_check.h"

#include "engine/random.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

#include <fstream>
#include <filesystem>
#include <unistd.h>

namespace {

// Every number that the talks look at, in the ways that they tell apart.
void collect(const story_test& t, std::vector<std::pair<state_place, int>>& into) {
    if (t.how == story_test::single) into.emplace_back(t.where, t.with);
    for (const story_test& part : t.parts) collect(part, into);
}

std::vector<std::pair<state_place, int>> all_that_matters() {
    std::vector<std::pair<state_place, int>> found;
    for (int n = 1; n <= last_talk_line; ++n)
        for (const talk_way& w : line_of_talk(n).ways) collect(w.when, found);
    for (const talk_passage& p : talk_passages())
        for (const talk_way& w : p.starts) collect(w.when, found);
    return found;
}

std::string told(const talk_passage& p, int line = 0) { return heading_of(p) + ", line " + std::to_string(line); }

// As the detective's presses would lead through it. Returns how it ended.
talk_turn talk_through(const talk_passage& p, bool& tense) {
    talk_turn turn;
    int line = first_line_of(p), lines = 0;
    for (; line > 0 && lines < 500; ++lines) {
        EXPECT_TRUE(line_of_talk(line).who) << told(p, line);
        turn = turn_after(line, random_whole(0, 1));
        tense = (tense || turn.tense) && !turn.calm;
        if (turn.reveals) state.topic[turn.reveals] = 1;
        line = turn.next;
    }
    EXPECT_LT(lines, 500) << told(p, line);
    return turn;
}

}  // namespace

TEST(talks, whatever_the_story_is_like_every_question_ends_and_is_noted_down) {
    read_talks(HOME_FOLDER "/content/interrogations");
    const auto matters = all_that_matters();
    seed_random(7);
    for (int story = 0; story < 150; ++story) {
        scr_tracker();
        for (const auto& [place, value] : matters)
            if (random_whole(0, 2) == 0) place.set(value + random_whole(-1, 1));
        for (person_record& p : state.people)
            for (int entry = subject::first_thing; entry <= subject::last; ++entry) p[entry] = p[entry] > 0;
        const game_state as_it_is = state;
        for (const talk_passage& p : talk_passages()) {
            if (p.left_out) continue;
            state = as_it_is;
            const talk_mark& m = p.mark;
            if (m.entry >= 0) state.person(m.person)[m.entry] = 0;
            const person_record before = m.person < person_count ? state.person(m.person) : person_record{};
            bool tense = false;
            const talk_turn end = talk_through(p, tense);
            EXPECT_FALSE(tense && end.next == to_menu) << told(p) << ": the room stays red";
            if (m.person == final_confrontation) {
                EXPECT_EQ(end.next, last_word);
                continue;
            }
            person_record& after = state.person(m.person);
            const bool gave_it_away = subject::is_thing(m.entry) && state.item[subject::item(m.entry)] == 0;
            EXPECT_TRUE(after[m.entry] >= m.becomes || gave_it_away) << told(p);
            for (int entry = subject::first_thing; entry <= subject::last; ++entry)
                EXPECT_TRUE(entry == m.entry || after[entry] == before.entry[entry]) << told(p) << " notes down " << subject::words(entry);
        }
    }
}

// Nobody asks that before. Whoever has talked about Zozi by then, with Paul or with himself, can do so once more.
TEST(talks, from_friday_on_paul_tells_when_zozi_left_and_zozi_can_be_told) {
    const auto talk_about_zozi = [](int with) {
        bool tense = false;
        return talk_through(*passage_about(with, subject::of_topic(topic::zozi_and_reuben)), tense);
    };
    int &with_paul = state.person(paul).asked(topic::zozi_and_reuben), &with_zozi = state.person(zozi).asked(topic::zozi_and_reuben);
    for (const bool talked_before : {false, true}) {
        scr_tracker();
        state.day = 3;
        if (talked_before) talk_about_zozi(paul), talk_about_zozi(zozi);
        EXPECT_EQ(state.knowledge[asked_paul_about_cake], 0);

        state.day = 4;
        with_paul = may_be_asked_again;             // Eliot has come
        talk_about_zozi(paul);
        EXPECT_EQ(state.knowledge[asked_paul_about_cake], 1);
        EXPECT_EQ(with_paul, 1);

        EXPECT_EQ(with_zozi, talked_before ? may_be_asked_again : 0);
        const talk_passage& told = *passage_about(zozi, subject::of_topic(topic::zozi_and_reuben));
        EXPECT_NE(first_line_of(told), told.starts.back().next) << "he isn't told";
        talk_about_zozi(zozi);
        EXPECT_EQ(with_zozi, 1);
    }
}

TEST(talks, a_broken_row_is_told_and_the_line_before_it_leads_to_the_menu) {
    const std::string folder = testing::TempDir() + "broken_talks" + std::to_string(::getpid());
    std::filesystem::remove_all(folder);
    std::filesystem::copy(HOME_FOLDER "/content/interrogations", folder);
    const auto faults_with = [&](const std::string& ken) {
        std::ofstream(folder + "/ken.txt") << ken;
        std::string all;
        for (const std::string& f : read_talks(folder)) all += f + '\n';
        return all;
    };
    const struct { const char *text, *told; } cases[] = {
        {"== first talk\n1 Ken: Hello.\n    -> 99\n", "ken.txt:2: there is no line 99"},
        {"== first talk\n1 Ken: Hello.\n3 Ken: Again.\n    -> menu\n", "ken.txt:2: where does the talk go from here?"},
        {"== first talk\n1 Josh: Hello.\n    -> menu\n", "ken.txt:2: josh isn't here"},
        {"== first talk\n1 Ken (handstand): Hello.\n    -> menu\n", "ken.txt:2: ken has no pose \"handstand\""},
        {"== first talk\n1 Ken: Hello.\n    if ken.lkae -> menu\n    else -> menu\n", "ken.txt:3: there is no thing or topic called lkae"},
        {"== first talk\n1 choice\n    - Yes. -> 2\n2 Ken: Oh.\n    -> end\n", "ken.txt:2: there are two thoughts"},
        {"== asked about the weather\n", "ken.txt:1: nobody can be asked about the weather"},
        {"== first talk\n1 Ken: Hello.\n    -> end\n1 Ken: Hello.\n    -> end\n", "ken.txt:4: there is another line 1"},
        {"== first talk\n1 Ken: Hello.\n    -> colder, brighter, end\n", "ken.txt:3: \"brighter\" means nothing here"},
    };
    for (const auto& c : cases) EXPECT_NE(faults_with(c.text).find(c.told), std::string::npos) << c.told << "\n  in\n" << faults_with(c.text);
    faults_with(cases[0].text);
    EXPECT_EQ(turn_after(1, 0).next, to_menu);
    EXPECT_EQ(turn_after(9998, 0).next, to_menu);       // there is none

    const int joshs = passage_about(josh, 0)->starts.front().next;
    faults_with("== first talk\n1 Ken: Hello.\n    -> " + std::to_string(joshs) + "\n");
    const auto told = check_talks(folder);
    const auto is_it = [&](const std::string& f) { return f.starts_with(folder + "/ken.txt:2: ") && f.ends_with("josh.txt"); };
    EXPECT_TRUE(std::any_of(told.begin(), told.end(), is_it)) << "a jump into somebody else's talk is told where it is made";
    std::filesystem::remove_all(folder);
    read_talks(HOME_FOLDER "/content/interrogations");
}
