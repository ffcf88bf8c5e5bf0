// The two buttons of the exploration screen, pressed by mouse or finger.
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/shell/touch_buttons.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

namespace {

// What the buttons know of the exploration screen and the detective.
struct screen_part : instance { double flash1 = 0, flash2 = 0, flash3 = 0, stuff_request = 0, personclick = 0; };
struct detective_part : instance { double skip_logic = 0, wants_to_toggle_inspection_mode = 0, inspection = 0; };
const kind_entry<screen_part> screen_part_kind{"test_screen_part", {{"flash1", &screen_part::flash1},
    {"flash2", &screen_part::flash2}, {"flash3", &screen_part::flash3}, {"stuff_request", &screen_part::stuff_request},
    {"personclick", &screen_part::personclick}}};
const kind_entry<detective_part> detective_part_kind{"test_detective_part", {{"skip_logic", &detective_part::skip_logic},
    {"wants_to_toggle_inspection_mode", &detective_part::wants_to_toggle_inspection_mode}, {"inspection", &detective_part::inspection}}};

const kind& kind_or_stand_in(const char* name, const kind& stand_in) {
    const kind* known = kind_named(name);
    return known ? *known : add_kind(name, stand_in, stand_in.make);
}

struct touch_test : testing::Test {
    input_sample now;
    instance *hud = nullptr, *detective = nullptr;
    obj_ui_inspection_button* look = nullptr;
    obj_ui_interactive_button* show_all = nullptr;

    void SetUp() override {
        input.reset();
        settings = {}, session = {}, state = {};
        state.t_unlocked[2] = state.tutorial[3] = 1;
        scr_initialize_input();
        stage.open_empty();
        hud = stage.create(kind_or_stand_in("obj_enddraw", kind_of<screen_part>()), 0, 0, 0);
        detective = stage.create(kind_or_stand_in("obj_quorvin", kind_of<detective_part>()), 900, 800, 0);
        look = stage.create<obj_ui_inspection_button>(0, 0, 0);
        show_all = stage.create<obj_ui_interactive_button>(0, 0, 0);
    }
    void TearDown() override { stage.close(), input.reset(), session = {}, state = {}; }

    double get(instance* it, const char* field) { return std::get<double>(it->what().field(field)->get(*it)); }
    void set(instance* it, const char* field, double v) { it->what().field(field)->set(*it, v); }
    void finger_on(const obj_ui_button& b, double dx = 0) {
        now.mouse.set(int(mouse_button::left)), now.pointer_x = b.position_x + dx, now.pointer_y = b.position_y;
        run_one_frame(now);
    }
    void lift() { now.mouse.reset(), run_one_frame(now), run_one_frame(now); }
};

TEST_F(touch_test, the_look_button_asks_the_detective_once_and_holds_him) {
    finger_on(*look);
    EXPECT_EQ(get(detective, "wants_to_toggle_inspection_mode"), 1);
    set(detective, "wants_to_toggle_inspection_mode", 0);
    finger_on(*look);
    EXPECT_EQ(get(detective, "wants_to_toggle_inspection_mode"), 0);
    EXPECT_EQ(get(detective, "skip_logic"), 1);
    lift();
    EXPECT_EQ(get(detective, "skip_logic"), 0);
}

TEST_F(touch_test, a_button_hidden_under_the_finger_lets_go) {
    for (auto hide : std::vector<std::function<void()>>{[&] { set(hud, "flash2", 1); }, [&] { session.input_state = pad_mode; },
                                                        [&] { state.t_unlocked[2] = state.tutorial[3] = 0; }}) {
        finger_on(*look);
        EXPECT_EQ(get(detective, "skip_logic"), 1);
        hide(), run_one_frame(now);
        EXPECT_EQ(get(detective, "skip_logic"), 0);
        lift();
        set(hud, "flash2", 0), session.input_state = mouse_mode, state.t_unlocked[2] = state.tutorial[3] = 1;
    }
    finger_on(*show_all);
    EXPECT_TRUE(session.interactable_highlight);
    state.wait = 1, lift();
    EXPECT_FALSE(session.interactable_highlight) << "busy when the finger was lifted";
}

TEST_F(touch_test, held_or_switched_as_the_option_says) {
    finger_on(*show_all, -74);
    EXPECT_TRUE(session.interactable_highlight);
    lift();
    EXPECT_FALSE(session.interactable_highlight);
    finger_on(*show_all, 51);
    EXPECT_FALSE(session.interactable_highlight) << "beside it";
    lift();

    settings.menupoints[option::interactables_button] = 2, apply_option(option::interactables_button);
    finger_on(*show_all), lift();
    EXPECT_TRUE(session.interactable_highlight);
    settings.menupoints[option::interactables_button] = 1, apply_option(option::interactables_button);
    EXPECT_FALSE(session.interactable_highlight) << "nobody holds it";
}

TEST_F(touch_test, while_somebody_is_busy_the_buttons_do_nothing) {
    state.inspect = "obj_i_cs_pc";
    finger_on(*look), lift();
    finger_on(*show_all), lift();
    EXPECT_EQ(get(detective, "wants_to_toggle_inspection_mode"), 0);
    EXPECT_FALSE(session.interactable_highlight);
}

}  // namespace
