// Places as they are found on entering: who is where, what begins there, and how the day ends.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/register.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/staging/places.h"
#include "game/world/staging/roombuild.h"
#include "game/world/staging/street.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

namespace {

struct staging : testing::Test {
    const std::string folder = testing::TempDir() + "staging";

    void SetUp() override {
        std::filesystem::remove_all(folder);
        saves.open(folder);
        begin();
    }
    void TearDown() override {
        saves.finish();
        std::filesystem::remove_all(folder);
    }
    void begin() { scr_tracker(); }
    void on_day(int day) {
        begin();
        state.day = day, state.time = 112, state.on_street() = 6;
    }
    void run(int frames) {
        for (int i = 0; i < frames; ++i) stage.run_frame();
    }
    // What counts is which scene a place begins, not how it goes.
    void no_scene() {
        if (auto* d = stage.first<obj_dialoge>()) d->scene_trigger = -1;
        state.inspect = 0, state.wait = 0;
    }
    double x_of_person(int look) {
        for (const obj_npc* it : stage.all<obj_npc>())
            if (it->character == look) return it->x;
        return -1;
    }
};

TEST_F(staging, people_stand_where_the_story_has_them) {
    constexpr double as_placed = -1, nowhere = -1;
    struct { const char* when; room where; std::function<void()> story; double he, she; int dir, scene; int look; double person; } cases[] = {
        {"first night", room_street, [&] { begin(); }, as_placed, as_placed, 1, 22, look_of::ken, nowhere},
        {"first visit of the house", room_lily_firstfloor, [&] { begin(); }, 480, 424, 1, 41, look_of::ken, 3017},
        {"back from its bathroom", room_lily_firstfloor, [&] { begin(), state.lindafirstfloor[0] = state.lindafirstfloor[1] = 1; }, 673, 517, 1, -1, look_of::ken, 1690},
        {"the body", room_crimescene1, [&] { begin(); }, 2281, 2382, -1, 18, look_of::ken, nowhere},
        {"back from Ken, who faced right", room_crimescene1, [&] { begin(), state.murder_room() = 2, state.way_into_murder_room() = 3; }, 2416, 2100, -1, -1, look_of::ken, 2240},
        {"first morning", room_street, [&] { on_day(1), state.on_street() = 1; }, as_placed, as_placed, 1, 66, look_of::josh, 11660},
        {"Sean is found", room_street, [&] { on_day(3), state.incellonthursday = nobody; }, 13918, 13712, 1, 336, look_of::ken, 14110},
        {"… with Ken in the cell", room_street, [&] { on_day(3), state.incellonthursday = ken; }, 13918, 13712, 1, 727, look_of::ken, nowhere},
        {"… but not with Zozi there", room_street, [&] { on_day(3), state.currentlyincell = zozi, state.way_into_street() = 14; }, 17846, 18039, -1, -1, look_of::ken, nowhere},
        {"Eliot comes by", room_street, [&] { on_day(4); }, 9687, 9853, -1, 319, look_of::eliot, 8815},
        {"last morning", room_street, [&] { on_day(6); }, 4255, 4055, 1, 747, look_of::ken, nowhere},
        {"Josh and Sean are overheard", room_giftshop, [&] { on_day(1), state.in_gift_shop() = 1; }, as_placed, as_placed, -1, 347, look_of::sean_in_gift_shop, 547},
        {"back from Josh", room_giftshop, [&] { on_day(1), state.in_gift_shop() = 4; }, 827, 775, 1, -1, look_of::josh, 950},
        {"Zozi opens her door", room_cadehouse_groundfloor, [&] { on_day(1), state.cadehousegroundfloor[0] = -1; }, as_placed, as_placed, 1, 267, look_of::zozi, 897},
        {"back from Zozi", room_cadehouse_groundfloor, [&] { on_day(1), state.cadehousegroundfloor[0] = 3, state.hostnode = 1, state.hostdir = -1; }, 1744, 1687, 1, -1, look_of::zozi, 1909},
        {"nobody is at home", room_cadehouse_groundfloor, [&] { on_day(4), state.cadehousegroundfloor = {-1}, state.cadehousegroundfloor[31] = 1, state.currentlyincell = zozi; }, as_placed, as_placed, 1, -1, look_of::eliot, nowhere},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.when);
        c.story();
        stage.open(c.where);
        const auto* he = stage.first<obj_quorvin>();
        const auto* she = stage.first<obj_dadar>();
        ASSERT_TRUE(he && she);
        EXPECT_EQ(he->x, c.he == as_placed ? he->xstart : c.he);
        EXPECT_EQ(she->x, c.she == as_placed ? she->xstart : c.she);
        EXPECT_EQ(he->dir, c.dir);
        EXPECT_EQ(scene_playing(), c.scene);
        EXPECT_EQ(state.inspect.free(), c.scene < 0);
        EXPECT_EQ(x_of_person(c.look), c.person);
    }
}

TEST_F(staging, a_place_opens_slowly_and_takes_clicks_after_half_a_second) {
    state.murder_room() = 3;
    stage.open(room_lilys_bath);
    const auto* builder = stage.first<obj_roombuild>();
    int frames_shut = 0;
    for (; !room_has_settled() && frames_shut < 100; ++frames_shut) run(1);
    EXPECT_EQ(frames_shut, 16);
    run(40 - frames_shut);
    EXPECT_EQ(builder->fadein, 0);
    const int dark = rgb(0x1b, 0x1b, 0x1b);
    EXPECT_TRUE(std::none_of(canvas.marks().begin(), canvas.marks().end(), [=](const mark& m) { return m.type == mark::rectangle && m.corners[0] == dark; }));

    fade_out();
    run(18);
    EXPECT_GE(builder->fadeout, 1 - 1e-9);
}

TEST_F(staging, the_day_ends_with_the_scene_of_the_day) {
    struct { int day; room where; int told, scene; } cases[] = {
        {0, room_crimescene1, 0, 42}, {0, room_lilys_room1, 1, 47}, {0, room_lilys_bath, 0, 345}, {4, room_lilys_bath, 0, 345},
        {5, room_giftshop, 0, 746}, {6, room_giftshop, 0, -1}, {1, room_policestation, 0, -1},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(std::to_string(c.day) + ' ' + std::string(c.where.name()));
        on_day(c.day);
        state.murder_room() = 2, state.lindafirstfloor[1] = 1, state.at_station() = -1;
        state.tutorial[lesson::day_is_over] = c.told, state.tutorial[lesson::talking_waits] = 1;
        stage.open(c.where);
        no_scene();
        state.time = 0;
        state.wait = 1;
        run(1);
        EXPECT_EQ(scene_playing(), -1);        // not while something goes on
        state.wait = 0;
        stage.first<obj_roombuild>()->step();
        EXPECT_EQ(scene_playing(), c.scene);
        no_scene();
        stage.first<obj_roombuild>()->step();
        EXPECT_EQ(scene_playing(), -1);        // nothing has come of it: he isn't held by it again
    }
}

TEST_F(staging, no_scene_of_the_place_begins_over_a_saved_one) {
    on_day(5);
    stage.open(room_policestation);
    EXPECT_EQ(scene_playing(), 745);
    run(2), no_scene();
    state.inspect = 9999, state.wait = 1;
    play_scene(54, 3);
    SaveGameData(scene_save);
    saves.finish();

    LoadGameData(0);
    stage.open(room_policestation);
    EXPECT_EQ(scene_playing(), 54);
    EXPECT_EQ(state.wait, 1);
}

TEST_F(staging, a_dream_begins_with_its_scene_and_its_music_and_one_seen_again_saves_nothing) {
    const std::string book = testing::TempDir() + "dreams";
    std::filesystem::create_directories(book);
    std::ofstream(book + "/all.txt") << "scene 9 Ken\n\nthinks\n    Hm.\nend\n\nscene 105 Adam\n\nthinks\n    Hm.\nend\n\n"
                                        "scene 738 The end\n\nthinks\n    Hm.\n@11\n    So be it.\nend\n";
    read_scenes(book);
    struct { room where; int scene; sound first, second; double loud, dark; bool seen, in_mind; } cases[] = {
        {room_ken_truth, 9, music_kentruth_a, music_town_damp, 1, 2, false, true},
        {room_adam_lie, 105, music_adamlie_a, music_adamlie_b, .05, 2, false, true},
        {room_zozi_lie, -1, music_zozi_lie, {}, 1, 2, true, true},                       // missing: he can look round
        {room_policestation_final, 738, music_station_moody, music_station_moody2, 1, 2, true, false},
        {room_lvl_up, -1, music_lvlup, music_town_damp, 1, 1, true, true},
    };
    for (bool again : {false, true}) {
        for (const auto& c : cases) {
            SCOPED_TRACE(std::string(c.where.name()) + (again ? " again" : ""));
            begin();
            session = {}, audio.reset();
            session.music2 = audio.play(music_town_damp, 1, true);
            session.remember = again ? 30 : 0;
            state.was_confronted() = 1;
            saves.finish();
            std::filesystem::remove_all(folder), std::filesystem::create_directories(folder);
            stage.open(c.where);
            saves.finish();
            EXPECT_EQ(!std::filesystem::is_empty(folder), !again && c.where != room_lvl_up);
            EXPECT_EQ(scene_playing(), c.scene);
            EXPECT_EQ(state.dreams, c.in_mind);
            EXPECT_EQ(stage.first<obj_roombuild>()->fadein, c.dark);
            if (const auto* he = stage.first<obj_quorvin>()) {
                EXPECT_EQ(he->visible, c.seen);
                EXPECT_EQ(he->control, c.scene < 0);
            }
            for (int i = 0; i < 15; ++i) audio.run_frame();
            EXPECT_EQ(audio.what(session.music1), again ? sound{} : c.first);
            EXPECT_EQ(audio.what(session.music2), again ? music_town_damp : c.second);
            EXPECT_NEAR(audio.gain(session.music1), again ? 0 : c.loud * settings.musicgain, .05);
        }
    }
    std::filesystem::remove_all(book);
    read_scenes(HOME_FOLDER "/content/scenes");
}

TEST_F(staging, the_partner_stays_where_she_is_while_he_stands_still) {
    const auto watch = [this](room where, double x, int frames) {
        SCOPED_TRACE(std::string(where.name()) + ' ' + std::to_string(x));
        on_day(1);
        state.murder_room() = 3, state.way_into_street() = 5, state.streets[42] = 1, state.tutorial.fill(1);
        state.tutorial[lesson::talking_waits] = 0;
        stage.open(where);
        no_scene();
        auto* he = stage.first<obj_quorvin>();
        auto* she = stage.first<obj_dadar>();
        he->x = x, she->x = x + 60;      // before the door
        run(300);                               // she finds her place
        int walks = 0, phone = 0;
        bool smokes = false;
        for (int i = 0, before = she->mode; i < frames; ++i, before = she->mode) {
            run(1);
            walks += she->mode == obj_dadar::walking && before != obj_dadar::walking;
            phone += she->mode == obj_dadar::takes_phone && before != obj_dadar::takes_phone;
            smokes |= he->mode == obj_quorvin::smoking;
        }
        EXPECT_EQ(he->x, x);
        EXPECT_EQ(walks, 0) << "she stands at " << she->x;
        EXPECT_LE(phone, 1);
        EXPECT_EQ(smokes, where == room_street);
    };
    const double beside_doors[] = {2526, 4677, 7301, 9550, 11964, 13600, 17706, 20427, 22068};
    for (int again = 0; again < 3; ++again)     // she doesn't always go equally far
        for (double x : beside_doors) watch(room_street, x, 400);
    for (double x : {1909, 2899}) watch(room_cadehouse_groundfloor, x, 1800);
    watch(room_crimescene1, 1590, 1800);
}

TEST_F(staging, the_music_of_the_street_goes_on_in_the_house_and_is_muffled_by_a_closer_look) {
    stage.open(room_street);
    const voice from_the_street = session.music1;
    run(30);
    stage.open(room_lily_firstfloor);
    EXPECT_EQ(session.music1, from_the_street);
    const auto* damp = &audio.voices_now()[0];
    for (const auto& v : audio.voices_now())
        if (v.what == music_town_damp) damp = &v;
    EXPECT_NEAR(damp->position, audio.position(from_the_street), 1e-9);

    no_scene();
    auto* he = stage.first<obj_quorvin>();
    for (int looks : {1, 0}) {
        he->inspection = looks;
        for (int i = 0; i < 31; ++i) stage.first<obj_roombuild>()->step(), audio.run_frame();
        EXPECT_NEAR(audio.gain(session.music1), looks ? 0 : settings.musicgain, 1e-6);
        EXPECT_NEAR(audio.gain(session.music2), looks ? settings.musicgain : 0, 1e-6);
    }
}

TEST_F(staging, on_thursday_the_street_is_silent_only_while_sean_is_to_be_found) {
    for (bool is_safe : {true, false}) {
        on_day(3);
        if (is_safe) state.currentlyincell = sean;
        stage.open(room_rebeccas_garden);           // its music goes on outside
        stage.open(room_street);
        for (int i = 0; i < 15; ++i) audio.run_frame();
        const bool is_heard = audio.playing(session.music1) && audio.gain(session.music1) > 0;
        EXPECT_EQ(is_heard, is_safe);
    }
}

TEST_F(staging, the_ends_of_the_first_nights_way_stop_him_wherever_he_was_going) {
    stage.open(room_street);
    no_scene();
    auto* he = stage.first<obj_quorvin>();
    auto* end = stage.first<obj_letsnotgothisway_left>();
    he->x = end->x - 5, he->moveto = end->x - 400, he->mode = obj_quorvin::walking;
    end->step();
    EXPECT_EQ(he->moveto, 0);
    EXPECT_EQ(he->control, 0);
    end->on_alarm(0);
    EXPECT_EQ(scene_playing(), 20);
    EXPECT_TRUE(state.inspect == "obj_letsnotgothisway_left");
}

}  // namespace
