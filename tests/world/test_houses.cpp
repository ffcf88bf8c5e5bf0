// The town through the week: who is found behind which door, who never is, and that nobody stands in anybody.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/input_actions.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/register.h"
#include "game/state/state.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/looks.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/entries.h"
#include "game/world/staging/places.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

// Behind every door, and who is met there from Tuesday to Saturday if nobody sits in the cell: content/story.md has the week.
struct house {
    const char* door;
    std::vector<room> rooms;
    std::array<const char*, 5> week;
};
const house houses[] = {
    {"obj_cade_house_entry", {room_cadehouse_groundfloor, room_cadehouse_firstfloor}, {"zozi", "zozi", "zozi", "eliot zozi", "eliot zozi"}},
    {"obj_bar_entry", {room_intherocks}, {"alex josh reuben", "reuben", "reuben", "reuben", "reuben"}},
    {"obj_hostel_entry", {room_hostel_lobby, room_hostel_kitchen, room_hostel_firstfloor, room_hostel_bedrooms}, {"adam", "adam", "adam", "adam", "adam"}},
    {"obj_sean_house_entry", {room_seanhouse_groundfloor, room_seanhouse_kitchen, room_seanhouse_firstfloor}, {"olivia sean", "olivia sean", "olivia", "olivia", "olivia"}},
    {"obj_suco_house_entry", {room_sucohouse_firstfloor, room_sucohouse_kitchen, room_sucohouse_garden, room_sucohouse_corridor},
     {"alex benji zach", "alex benji zach", "alex benji zach", "alex benji zach", "alex benji zach"}},
    {"obj_caravan_entry", {room_caravan}, {"josh", "josh", "josh", "josh", "josh"}},
    {"obj_goodmanhouse_entry", {room_goodmanhouse_groundfloor}, {"paul robin", "paul robin", "paul robin", "paul robin", "paul robin"}},
};

struct houses_test : testing::Test {
    const std::string folder = testing::TempDir() + "houses";
    input_sample now;

    void SetUp() override {
        std::filesystem::remove_all(folder);
        saves.open(folder);
        scr_tracker();
    }
    void TearDown() override {
        saves.finish();
        std::filesystem::remove_all(folder);
    }
    void go_to_day(int day) {                   // whatever its morning brings on the street is over
        state.day = day, state.time = 112, state.on_street() = 6;
        state.tutorial.fill(1), state.tutorial[lesson::talking_waits] = 0;
        for (int morning : {36, 37, 42, 43}) state.streets[morning] = 1;
        state.knowledge[sean_found_dead] = day >= 3;
    }
    void go_in(const char* door) {
        stage.open(room_street);
        auto* it = dynamic_cast<obj_entry*>(first_figure(door));
        ASSERT_TRUE(it) << door;
        constexpr int acts = 0;
        it->on_alarm(acts);
    }
    void run(int frames) {
        while (frames--) run_one_frame(now);
    }
    void take_pad() {
        now.pads.resize(1), now.pads[0].connected = true;
        session.input_state = pad_mode, session.input_current_gamepad = 0;
    }
    std::string people_in(const std::vector<room>& rooms) {
        std::set<std::string_view> found;
        for (room r : rooms) {
            stage.open(r);
            for (const obj_npc* p : stage.all<obj_npc>()) found.insert(person_table[person_of_look(p->character)].name);
        }
        std::string names;
        for (std::string_view name : found) names += (names.empty() ? "" : " ") + std::string(name);
        return names;
    }
};

TEST_F(houses_test, everybody_is_where_the_week_has_him) {
    for (int day = 1; day <= 5; ++day) {
        go_to_day(day);
        for (const house& h : houses) {
            go_in(h.door);
            EXPECT_EQ(people_in(h.rooms), h.week[day - 1]) << h.door << " on day " << day;
        }
    }
}

TEST_F(houses_test, who_sits_in_the_cell_is_nowhere_else) {
    for (int prisoner = sean; prisoner < person_count; ++prisoner) {
        scr_tracker(), go_to_day(prisoner % 5 + 1);
        state.currentlyincell = prisoner;
        for (const house& h : houses) {
            go_in(h.door);
            EXPECT_EQ(people_in(h.rooms).find(person_table[prisoner].name), std::string::npos) << h.door;
        }
    }
}

// Whichever way they come in, also from a talk: each can be seen, and clicked. Residents who come along go ahead first, and his
// partner finds her place.
TEST_F(houses_test, nobody_stands_in_anybody) {
    constexpr double shoulders = 60;
    for (const house& h : houses)
        for (room r : h.rooms) {
            const place* p = place_of(r);
            ASSERT_TRUE(p);
            for (int day : {1, 4})
                for (const way_in& w : p->ways_in) {
                    SCOPED_TRACE(std::string(r.name()) + ", day " + std::to_string(day) + ", way in " + std::to_string(w.code));
                    scr_tracker(), go_to_day(day), go_in(h.door);
                    p->way() = w.code;
                    stage.open(r);
                    run(200);
                    std::vector<double> stand{stage.first<obj_quorvin>()->x, stage.first<obj_dadar>()->x};
                    for (const obj_npc* it : stage.all<obj_npc>()) stand.push_back(it->x);
                    std::sort(stand.begin(), stand.end());
                    for (std::size_t i = 1; i < stand.size(); ++i) EXPECT_GT(stand[i] - stand[i - 1], shoulders) << "at " << stand[i];
                }
        }
}

// Wherever somebody was talked to, and from whichever side: there the two are afterwards, face to face.
TEST_F(houses_test, after_a_talk_they_stand_as_before) {
    constexpr double beside = 160, near_enough = 60;
    for (int day : {1, 4})
        for (const house& h : houses)
            for (room r : h.rooms) {
                scr_tracker(), go_to_day(day), go_in(h.door);
                if (const place* p = place_of(r); p->way && p->way() == through_front_door) p->way() = greeted;
                stage.open(r);
                const std::size_t people = stage.all<obj_npc>().size();
                for (std::size_t i = 0; i < people; ++i)
                    for (int side : {-1, 1}) {
                        stage.open(r);
                        run(200);
                        obj_npc* who = stage.all<obj_npc>()[i];
                        const auto talks_from = facts_of(*who).talks_from;
                        if (talks_from == (side == 1 ? look_facts::left : look_facts::right)) continue;
                        if (r == room_seanhouse_kitchen && side == 1) continue;         // she doesn't turn round at her sink
                        SCOPED_TRACE(std::string(r.name()) + ", day " + std::to_string(day) + ", " +
                                     std::string(person_table[person_of_look(who->character)].name) + " from " + (side == 1 ? "the right" : "the left"));
                        const int look = who->character;
                        const double x = who->x;
                        stage.first<obj_quorvin>()->x = x + side * beside;
                        run(20);
                        note_way_back(*who);
                        stage.open(r);
                        const auto all = stage.all<obj_npc>();
                        const auto again = std::find_if(all.begin(), all.end(), [=](const obj_npc* it) { return it->character == look; });
                        ASSERT_NE(again, all.end());
                        const auto* he = stage.first<obj_quorvin>();
                        EXPECT_NEAR((*again)->x, x, 10);
                        EXPECT_NEAR(he->x, x + side * beside, near_enough);
                        EXPECT_EQ(he->dir, -side);
                        take_pad(), run(40);
                        EXPECT_TRUE((*again)->highlight == obj_npc::lit || !state.inspect.free()) << "a pad means the door beside them";
                        now = {}, session.input_state = mouse_mode;
                    }
            }
}

}  // namespace
