// The two buttons of the exploration screen, pressed by mouse or finger.
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/touch_buttons.h"

#include <gtest/gtest.h>

namespace {

struct touch_test : testing::Test {
    input_sample now;
    obj_enddraw* hud = nullptr;
    obj_quorvin* detective = nullptr;
    obj_ui_inspection_button* look = nullptr;
    obj_ui_interactive_button* show_all = nullptr;

    void SetUp() override {
        state.t_unlocked[2] = state.tutorial[lesson::doors] = 1;
        stage.open_empty();
        hud = stage.create<obj_enddraw>(0, 0, 0);              // brings the buttons
        detective = stage.create<obj_quorvin>(900, 800, 0);
        look = stage.first<obj_ui_inspection_button>();
        show_all = stage.first<obj_ui_interactive_button>();
    }

    void finger_on(const obj_ui_button& b, double dx = 0) {
        now.mouse.set(int(mouse_button::left)), now.pointer_x = b.position_x + dx, now.pointer_y = b.position_y;
        run_one_frame(now);
    }
    void lift() { now.mouse.reset(), run_one_frame(now), run_one_frame(now); }
};

TEST_F(touch_test, the_look_button_switches_his_gaze_once_and_leads_him_nowhere) {
    finger_on(*look);
    finger_on(*look);
    EXPECT_EQ(detective->inspection, 1);
    EXPECT_EQ(detective->mode, obj_quorvin::standing);
    lift();
    finger_on(*look);
    EXPECT_EQ(detective->inspection, 1);            // a double click
    lift();
    for (int i = 0; i < 10; ++i) run_one_frame(now);
    finger_on(*look);
    EXPECT_EQ(detective->inspection, 0);
}

TEST_F(touch_test, a_button_hidden_under_the_finger_lets_go) {
    for (auto hide : std::vector<std::function<void()>>{[&] { hud->flash2 = 1; }, [&] { session.remember = 25; },
                                                        [&] { session.input_state = pad_mode; },
                                                        [&] { state.t_unlocked[2] = state.tutorial[lesson::doors] = 0; }}) {
        finger_on(*look);
        EXPECT_TRUE(detective->skip_logic);
        hide(), run_one_frame(now);
        EXPECT_FALSE(detective->skip_logic);
        lift();
        hud->flash2 = 0, session.remember = 0, session.input_state = mouse_mode, state.t_unlocked[2] = state.tutorial[lesson::doors] = 1;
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
    EXPECT_TRUE(session.interactable_highlight) << "a short press gives time to look";
    for (int f = 0; f < 90; ++f) run_one_frame(now);
    EXPECT_FALSE(session.interactable_highlight);
    finger_on(*show_all, 51);
    EXPECT_FALSE(session.interactable_highlight) << "beside it";
    lift();

    settings.menupoints[option::interactables_button] = 2, apply_option(option::interactables_button);
    finger_on(*show_all), lift();
    EXPECT_TRUE(session.interactable_highlight);
    settings.menupoints[option::interactables_button] = 1, apply_option(option::interactables_button);
    run_one_frame(now);
    EXPECT_FALSE(session.interactable_highlight) << "nobody holds it";
}

TEST_F(touch_test, while_somebody_is_busy_the_buttons_do_nothing) {
    state.inspect = "obj_i_cs_pc";
    finger_on(*look), lift();
    finger_on(*show_all), lift();
    EXPECT_EQ(detective->inspection, 0);
    EXPECT_FALSE(session.interactable_highlight);
}

}  // namespace
