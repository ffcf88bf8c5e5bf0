// Things to look at: what shines in the detective's gaze, what looking costs, and what is remembered of it.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/input_actions.h"
#include "game/shell/save_manager.h"
#include "game/state/register.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/inspectables/item.h"
#include "game/world/inspectables/item_table.h"
#include "tests/begin_anew.h"
#include "tests/until_ready.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

constexpr int its_scene = 3;
constexpr double beside = 1275;                 // where he hides nothing of it
constexpr int price_is_read = 25;               // frames

struct item_test : testing::Test {
    const std::string folder = testing::TempDir() + "items";
    input_sample now;
    obj_quorvin* he = nullptr;
    obj_ui_timer* clock = nullptr;
    obj_class_item* thing = nullptr;            // ahead of him, with its banner above it

    void SetUp() override {
        read_scenes(HOME_FOLDER "/tests/dialogue/scenes");
        saves.open(folder);
        state.time = 10;
        stage.open_empty(4000, 1080, room_lilys_room1);
        stage.create<obj_dialoge>(0, 0, 0);
        clock = stage.create<obj_ui_timer>(0, 0, 0);
        thing = place(1400, 720);
        he = stage.create<obj_quorvin>(1000, 800, 0);
        he->inspection = 1;
        stage.view.x = 200;
        frames(4);
    }
    void TearDown() override {
        read_scenes(HOME_FOLDER "/content/scenes");
        saves.finish();
        std::filesystem::remove_all(folder);
    }

    obj_class_item* place(double x, double y) {
        auto* it = stage.create<obj_class_item>(x, y, 300);
        it->sprite_index = spr_i_rr1_basket;
        it->inter_x = x - 100, it->d_trigger = its_scene, it->time = 2;
        return it;
    }
    void frames(int n = 1) { while (n--) run_one_frame(now); }
    void point(double x, double y) { now.pointer_x = x - stage.view.x, now.pointer_y = y - stage.view.y, frames(8); }
    void move_to(double x, double y) {          // slowly
        const double from_x = now.pointer_x, from_y = now.pointer_y;
        for (int i = 1; i <= 24; ++i)
            now.pointer_x = from_x + (x - stage.view.x - from_x) * i / 24, now.pointer_y = from_y + (y - from_y) * i / 24, frames();
        frames(8);
    }
    void tap(double x, double y) { now.pointer_x = x - stage.view.x, now.pointer_y = y, click(8), frames(5); }
    void click(int held = 1) { now.mouse.set(int(mouse_button::left)), frames(held), now.mouse.reset(), frames(); }
    bool covers_thing_or_face() const {
        const box plate = plate_at(thing->banner, 1.3), him = he->bounds();
        return plate.overlaps(thing->bounds()) || plate.overlaps({him.left, him.top - 20, him.right, him.top + 80});
    }
    void press(pad_button b) {
        now.pads.resize(1), now.pads[0].connected = true;
        now.pads[0].down.set(int(b)), frames(), now.pads[0].down.reset(), frames();
    }
    const mark* glow() { return canvas.drew(spr_i_rr1_basket); }
};

TEST_F(item_test, things_shine_in_his_gaze_and_one_lights_up) {
    auto* beside = place(1400, 450);
    point(1400, 600);
    EXPECT_TRUE(glow());
    EXPECT_EQ(thing->on + beside->on, 0);
    point(1400, 700);
    EXPECT_EQ(thing->on, obj_class_item::lit);
    EXPECT_EQ(beside->on, 0);
    EXPECT_EQ(clock->choice, 1);
    EXPECT_EQ(clock->cost_info, 2);

    thing->gone = 1, frames(2);
    EXPECT_EQ(thing->on, 0);
    EXPECT_FALSE(player_is_asked());
    thing->gone = beside->gone = 1;
    place(1440, 720), point(1410, 720);
    EXPECT_EQ(pointed_item()->x, 1440) << "a used up thing is not in the way";

    he->inspection = 0, frames(3);
    EXPECT_FALSE(glow());
    EXPECT_EQ(clock->choice, 0);
}

// A hand takes half a second or more for the way to the banner, and his gaze goes along.
TEST_F(item_test, a_slow_hand_can_answer_the_banner) {
    he->x = thing->x - 90;                      // close by: his gaze has to rise a good deal
    point(1400, 700);
    ASSERT_TRUE(thing->showing_confirmation);
    EXPECT_FALSE(covers_thing_or_face());
    move_to(thing->banner.x + 60, thing->banner.y + 60);
    EXPECT_EQ(thing->hovered_inspect_confirmation, 2);
    click(10);
    EXPECT_EQ(state.time, 10);
    EXPECT_EQ(thing->on, 0);
    EXPECT_EQ(he->dir, 1) << "he doesn't take it for a way to go";

    he->x = 1000;
    move_to(1400, 700);
    move_to(thing->banner.x - 60, thing->banner.y + 60);
    click(10);
    EXPECT_EQ(state.time, 8);
    EXPECT_TRUE(state.inspect == "obj_class_item");
    frames(40);
    EXPECT_EQ(scene_playing(), its_scene);
    EXPECT_NEAR(he->x, beside, 10) << "not before it";
    EXPECT_TRUE(he->faces(thing->x));

    stage.destroy(*thing), stage.destroy(*he), he = nullptr;            // the game is left, and goes on from here
    end_scene_wait(), stage.first<obj_dialoge>()->scene_trigger = -1, state.inspect = 0;
    he = stage.create<obj_quorvin>(2000, 800, 0), thing = place(1400, 720);
    ASSERT_TRUE(LoadGameData(scene_save));
    restore_items(), frames();
    EXPECT_EQ(scene_playing(), its_scene);
    EXPECT_NEAR(he->x, beside, 10);
    EXPECT_EQ(thing->on, obj_class_item::talks_about_it);
}

TEST_F(item_test, a_click_on_the_thing_is_a_yes_and_after_a_no_it_asks_again) {
    point(1400, 700), until_ready(now);
    now.mouse.set(int(mouse_button::right)), frames(), now.mouse.reset(), frames(20);
    EXPECT_FALSE(thing->showing_confirmation) << "the hand rests";
    click(), frames(8);
    EXPECT_TRUE(thing->showing_confirmation);
    EXPECT_EQ(state.time, 10);
    click(), frames(15);
    EXPECT_TRUE(thing->showing_confirmation);
    EXPECT_EQ(state.time, 10) << "nobody reads the price so soon";
    frames(10), click();
    EXPECT_EQ(state.time, 8);
}

// Each tap is on another place at once.
TEST_F(item_test, a_finger_asks_answers_no_and_asks_for_the_next_thing) {
    auto* other = place(1700, 720);
    now.touch = true;
    tap(1400, 700);
    ASSERT_TRUE(thing->showing_confirmation);
    tap(1700, 700);
    EXPECT_FALSE(thing->showing_confirmation);
    ASSERT_TRUE(other->showing_confirmation);
    until_ready(now), tap(other->banner.x + 60, other->banner.y + 60);
    EXPECT_FALSE(other->showing_confirmation);
    EXPECT_EQ(state.time, 10);
}

TEST_F(item_test, a_pad_needs_no_banner_and_the_last_minutes_are_charged_in_full) {
    state.time = 1, he->x = 920, he->angle = 0;
    session.input_state = pad_mode, session.input_current_gamepad = 0;
    frames(3);                                  // the cursor starts 480 ahead of him
    EXPECT_EQ(thing->on, obj_class_item::lit);
    EXPECT_FALSE(thing->showing_confirmation);
    EXPECT_EQ(clock->cost_info, obj_ui_timer::all_that_is_left);
    press(pad_button::a);
    EXPECT_EQ(state.time, -1);
    EXPECT_FALSE(state.inspect.free());
}

TEST_F(item_test, without_a_scene_he_is_free_again) {
    stage.destroy(*stage.first<obj_dialoge>());
    point(1400, 700), frames(price_is_read), click(), frames(60);
    EXPECT_TRUE(state.inspect.free());
    EXPECT_EQ(he->control, 1);
}

TEST_F(item_test, what_nobody_has_written_about_yet_costs_nothing) {
    thing->d_trigger = 700;
    point(1400, 700), frames(price_is_read), click();
    EXPECT_FALSE(state.inspect.free());
    frames(60);
    EXPECT_TRUE(state.inspect.free());
    EXPECT_EQ(state.time, 10);
}

// Every thing of the first night, from close by and from afar: no, then the same again, then yes.
TEST_F(item_test, whatever_stands_in_the_first_rooms_can_be_answered) {
    read_scenes(HOME_FOLDER "/content/scenes");
    for (const room where : {room_lilys_room1, room_crimescene1}) {
        const auto enter = [&] {
            begin_anew(), now = {};
            state.day = 1, state.time = 100, state.murder_room() = 2, state.tutorial.fill(1);
            stage.open(where), he = stage.first<obj_quorvin>();
            stage.destroy_all<obj_dadar>();         // she would step before something
            frames(40);
        };
        enter();
        std::vector<std::string> names;
        for (const obj_class_item* it : stage.all<obj_class_item>()) names.emplace_back(it->kind_name());
        EXPECT_GT(names.size(), 6u);
        for (const std::string& name : names)
            for (const double away : {100., 420.}) {
                SCOPED_TRACE(name + " from " + std::to_string(away));
                enter();
                thing = static_cast<obj_class_item*>(stage.first(name));
                const double middle = stage.room_width() / 2;
                he->dir = thing->x > middle ? 1 : -1;
                he->x = thing->x - away * he->dir, he->inspection = 1, frames(10);
                move_to(thing->x, thing->y);
                ASSERT_TRUE(thing->showing_confirmation);
                EXPECT_FALSE(covers_thing_or_face());
                move_to(thing->banner.x + 60, thing->banner.y + 60), click(10);
                EXPECT_FALSE(thing->showing_confirmation);
                EXPECT_EQ(state.time, 100);
                move_to(thing->x, thing->y);
                ASSERT_TRUE(thing->showing_confirmation);
                move_to(thing->banner.x - 60, thing->banner.y + 60), click(10);
                EXPECT_EQ(state.time, 100 - time_classes[thing->time]);
            }
    }
}

// --- what is remembered ------------------------------------------------------------------------------------------------

// A thing is used up and the room is left; the next visit finds it as `found`, by `then`.
TEST_F(item_test, the_next_visit_finds_what_the_last_one_has_left) {
    struct {
        const char *name, *flag;
        std::function<void()> then;
        const char* stands_there;
        int gone;
    } cases[]{
        {"obj_i_c_shower", "caravan[13]", {}, "obj_i_c_shower", 1},
        {"obj_i_cs_street_chainlock", "streets[44]", {}, "obj_i_cs_street_chainlock", 0},
        {"obj_i_c_drawer", "caravan[3]", [] { state.knowledge[warrant_caravan] = 2; }, "obj_i_c_drawer_sw", 0},
        {"obj_i_c_drawer_sw", "caravan[4]", [] { state.knowledge[warrant_caravan] = 2; }, "obj_i_c_drawer_sw", 1},
        {"obj_i_c_drawer_sw", "caravan[4]", [] { state.knowledge[warrant_caravan] = 3; }, "obj_i_c_drawer", 1},
        {"obj_i_hb_tv_on", "hostelbedroom[8]", {}, "obj_i_hb_tv", 1},
        {"obj_i_cs_street_joshcar", "knowledge[16]", {}, "obj_i_cs_street_joshcar", 1},
    };
    for (auto& c : cases) {
        state = {};
        auto* it = static_cast<obj_class_item*>(stage.create(*kind_named(c.name), 500, 500, 0));
        it->gone = 1, frames();
        EXPECT_EQ(state_value(c.flag), 1) << c.name;
        stage.destroy(*it);

        if (c.then) c.then();
        std::string placed = c.name;
        if (placed.ends_with("_sw") || placed.ends_with("_on")) placed.resize(placed.size() - 3);
        stage.create(*kind_named(placed), 500, 500, 0);
        restore_items();
        const auto& there = kind_named(c.stands_there)->living;
        ASSERT_EQ(there.size(), 1u) << c.name;
        EXPECT_EQ(static_cast<obj_class_item*>(there.front())->gone, c.gone) << c.name;
        stage.destroy(*there.front());
    }
}

}  // namespace
