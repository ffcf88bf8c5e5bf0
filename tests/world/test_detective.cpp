// How the detective moves: by the player's hands, and where others send him.
#include "game/common.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/input_actions.h"
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"

#include <gtest/gtest.h>

namespace {

struct detective_test : testing::Test {
    input_sample now;
    obj_quorvin* he = nullptr;

    void SetUp() override {
        read_scenes(HOME_FOLDER "/tests/dialogue/scenes");
        state.time = 100;
        open(room_lilys_room1);
    }
    void TearDown() override { read_scenes(HOME_FOLDER "/content/scenes"); }

    void open(room where) {
        stage.open_empty(4000, 1080, where);
        stage.create<obj_dialoge>(0, 0, 0);
        stage.create<obj_floorend>(100, 800, 0);
        stage.create<obj_floorend>(3900, 800, 0);
        he = stage.create<obj_quorvin>(1000, 800, 0);
    }
    void frames(int n = 1) { while (n--) run_one_frame(now); }
    void hold(key k) { now.keys.set(int(k)); }
    void release(key k) { now.keys.reset(int(k)); }
    void hold_pointer(double x) { now.pointer_x = x, now.mouse.set(int(mouse_button::left)); }
    void lift() { now.mouse.reset(); }
};

TEST_F(detective_test, answers_keys_in_their_frame) {
    hold(key::d), frames();
    EXPECT_EQ(he->x, 1010);
    frames(4), release(key::d), frames();
    EXPECT_EQ(he->x, 1050);
    EXPECT_EQ(he->mode, obj_quorvin::standing);

    hold(key::a), frames();
    EXPECT_EQ(he->mode, obj_quorvin::turning);
    frames(8);
    EXPECT_EQ(he->dir, -1);
    EXPECT_EQ(he->mode, obj_quorvin::walking) << "the key is still held";

    release(key::a), hold(key::d), frames();
    EXPECT_EQ(he->mode, obj_quorvin::turning) << "from one key to the other within a frame";
}

TEST_F(detective_test, stops_where_the_floor_ends_and_leaves_it_again) {
    he->x = 3800, hold(key::d), frames(20);
    EXPECT_EQ(he->mode, obj_quorvin::standing);
    EXPECT_FALSE(stage.touches<obj_floorend>(*he, he->x, he->y));

    release(key::d), he->x = 3895, he->dir = -1;                 // put into it by somebody
    hold(key::a), frames(20);
    EXPECT_LT(he->x, 3800);
}

TEST_F(detective_test, follows_the_pointer) {
    hold_pointer(1011), frames(3);
    EXPECT_EQ(he->x, 1000) << "too near";
    lift(), frames(), hold_pointer(1200), frames(40);
    EXPECT_NEAR(he->x, 1200, 11);
    hold_pointer(he->x + 60), frames(3);
    EXPECT_EQ(he->mode, obj_quorvin::standing) << "he waits until it has gone a good way";
    hold_pointer(he->x + 300), frames();
    EXPECT_EQ(he->mode, obj_quorvin::walking);
    lift(), frames();
    EXPECT_EQ(he->mode, obj_quorvin::standing);
}

TEST_F(detective_test, stops_beside_people_and_not_before_them) {
    auto* ken = stage.create<obj_npc>(1500, 736, 0);
    ken->character = look_of::ken;
    hold(key::d);
    while (he->x < 1480) frames();
    release(key::d), frames(30);
    EXPECT_EQ(he->mode, obj_quorvin::standing);
    EXPECT_GE(he->x, 1585) << "he has gone on until Ken can be seen";

    he->x = 1000, hold_pointer(1510), frames(150);
    EXPECT_NEAR(he->x, 1400, 11);
    lift(), frames(30);
    EXPECT_NEAR(he->x, 1400, 11);
}

TEST_F(detective_test, a_press_that_somebody_has_used_leads_him_nowhere) {
    struct button : instance { void step() override { use_action(action::confirm); } };
    static const kind_entry<button> named{"test_button"};
    stage.create<button>(0, 0, 0);
    hold_pointer(300), frames(20);
    EXPECT_EQ(he->x, 1000);
    EXPECT_EQ(he->dir, 1);
}

TEST_F(detective_test, a_press_that_has_ended_a_talk_leads_him_when_it_goes_on) {
    constexpr int one_thought = 3;
    for (const int held : {8, 40}) {
        state.inspect = 999999, play_scene(one_thought), frames(40);
        hold_pointer(1500), frames(held);
        EXPECT_EQ(scene_playing(), -1);
        EXPECT_EQ(he->x > 1000, held == 40) << held;
        lift(), frames(20);
    }
}

TEST_F(detective_test, is_sent_turned_and_kept) {
    state.inspect = 999999;
    send_quorvin(700);
    frames(9);
    EXPECT_EQ(he->dir, -1);
    EXPECT_FALSE(quorvin_arrived());
    hold(key::d), frames(40), release(key::d);                   // his own will doesn't matter now
    EXPECT_TRUE(quorvin_arrived());
    EXPECT_NEAR(he->x, 700, 10);

    turn_quorvin_to(900);
    EXPECT_FALSE(quorvin_turned());
    const double x = he->x;
    frames(8);
    EXPECT_TRUE(quorvin_turned());
    EXPECT_EQ(he->x, x);
    EXPECT_EQ(he->control, 0);

    send_quorvin(he->x + 19);
    EXPECT_TRUE(quorvin_arrived()) << "near enough";
    send_quorvin(50);
    frames(200);
    EXPECT_TRUE(quorvin_arrived()) << "the floor has ended";

    state.inspect = 0, send_quorvin(2000), frames(20), release_quorvin(), frames();
    EXPECT_TRUE(quorvin_arrived());
    EXPECT_EQ(he->control, 1);
}

TEST_F(detective_test, waits_while_a_scene_poses_him) {
    state.wait = 1, send_quorvin(1500), frames(10);
    EXPECT_EQ(he->x, 1000);
    state.wait = 0, frames(60);
    EXPECT_NEAR(he->x, 1500, 10);
}

// Where he may look around, and what he says where he may not.
TEST_F(detective_test, looks_around_where_he_may) {
    struct { const char* what; room where; int dreams, locked, explained; int looks, scene; } cases[]{
        {"a house", room_lilys_room1, 0, 0, 1, 1, -1},
        {"a mind", room_ken_lie, 1, 0, 1, 0, 52},
        {"the police station", room_policestation, 0, 0, 1, 0, 51},
        {"before it was explained", room_lilys_room1, 0, 1, 0, 0, -1},
        {"after the end of the first day", room_lilys_room1, 0, 2, 1, 0, 43},
        {"before that end was told", room_lilys_room1, 0, 2, 0, 0, -1},
    };
    for (auto& c : cases) {
        open(c.where);
        state.dreams = c.dreams, state.inspectionlocked = c.locked, state.tutorial[lesson::day_is_over] = c.explained;
        he->wants_to_toggle_inspection_mode = true;
        he->step();
        EXPECT_EQ(he->inspection, c.looks) << c.what;
        EXPECT_EQ(scene_playing(), c.scene) << c.what;
        EXPECT_EQ(state.inspect.free(), c.scene == -1) << c.what;
        state.inspect = 0;
    }
}

TEST_F(detective_test, smokes_outdoors_and_drops_the_end) {
    state.outdoors = 1, frames(379);
    EXPECT_EQ(he->mode, obj_quorvin::standing);
    frames();
    EXPECT_EQ(he->mode, obj_quorvin::smoking);
    frames(160);
    EXPECT_EQ(he->mode, obj_quorvin::standing);
    EXPECT_NE(stage.nearest(*kind_named("obj_stummel"), 0, 0), nullptr);

    open(room_lilys_room1), state.outdoors = 0, frames(500);
    EXPECT_EQ(he->mode, obj_quorvin::standing) << "not in the house";
}

// --- the partner -------------------------------------------------------------------------------------------------------

struct partner_test : detective_test {
    obj_dadar* she = nullptr;
    void SetUp() override {
        detective_test::SetUp();
        she = stage.create<obj_dadar>(900, 736, 0);
    }
};

TEST_F(partner_test, follows_and_keeps_her_distance) {
    he->x = 2500, frames(300);
    EXPECT_LT(std::abs(he->x - she->x), 400);
    EXPECT_EQ(she->mode, obj_dadar::standing);
    she->movelock = 1, he->x = 500, frames(300);
    EXPECT_GT(she->x, 1500) << "a scene keeps her there";
}

TEST_F(partner_test, stops_before_him_however_long_he_has_looked_around) {
    for (double he_walks_to : {1500, 600}) {        // he stays where he is, or comes past her
        she->x = 900, she->dir = 1, he->x = 1500, he->inspection = 1, frames(600);
        he->x = he_walks_to, he->inspection = 0;
        for (int i = 0; i < 300; ++i) {
            frames(1);
            ASSERT_EQ(she->x < he->x, he_walks_to > 900) << "she runs past him, and before what he wants";
        }
    }
}

TEST_F(partner_test, finds_a_place_where_she_hides_nobody) {
    stage.create<obj_npc>(870, 736, 0)->character = look_of::ken;
    she->x = he->x + 40, frames(200);
    EXPECT_EQ(she->mode, obj_dadar::standing);
    EXPECT_GT(std::abs(she->x - he->x), 90) << "nor is she squeezed into him";
    EXPECT_GT(std::abs(she->x - 870), 84);
    const double x = she->x;
    frames(100);
    EXPECT_EQ(she->x, x);
}

TEST_F(partner_test, leaves_his_view_while_he_looks_around) {
    she->x = 1300, he->inspection = 1, frames(150);
    EXPECT_LT(she->x, he->x);
}

TEST_F(partner_test, goes_where_she_is_sent_whatever_she_does) {
    she->movelock = 1;
    for (int mode : {obj_dadar::standing, obj_dadar::walking, obj_dadar::on_phone}) {
        she->x = 1500, she->dir = 1, she->mode = mode, she->moveto = 1200, frames(80);
        EXPECT_NEAR(she->x, 1200, 15) << mode;
        EXPECT_EQ(she->mode, obj_dadar::standing) << mode;
    }
}

TEST_F(partner_test, picks_up_what_he_has_dropped) {
    he->x = 1900, she->x = 1500, she->movelock = 0;
    stage.create(*kind_named("obj_stummel"), 1700, 964, 0);
    frames(120);
    EXPECT_TRUE(kind_named("obj_stummel")->living.empty());
}

}  // namespace
