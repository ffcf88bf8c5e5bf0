// Whose hands the game listens to, and what a press means.
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

namespace {

struct hands_test : testing::Test {
    input_sample now;
    void SetUp() override {
        stage.open_empty();
        now.pads.resize(2);
        for (pad_sample& p : now.pads) p.connected = true;
        now.pads[1].description = "Wireless PS5 Controller";
        frame();
    }

    void frame() { input.take(now), scr_update_input_type(); }
    void press(pad_button b, int slot) { now.pads[slot].down.set(int(b)), frame(), now.pads[slot].down.reset(), frame(); }
    void press(key k) { now.keys.set(int(k)), frame(), now.keys.reset(), frame(); }
    void push(double x, double y, int slot = 0) { now.pads[slot].axis = {x, y, 0, 0}, frame(); }
};

TEST_F(hands_test, the_last_press_chooses_the_device) {
    EXPECT_EQ(session.input_state, mouse_mode);
    press(pad_button::x, 1);
    EXPECT_EQ(session.input_current_gamepad, 1);
    EXPECT_EQ(session.font_sprites, spr_ps5_input);
    EXPECT_FALSE(machine.mouse_shown);
    press(pad_button::a, 0);
    EXPECT_EQ(session.input_current_gamepad, 0);
    EXPECT_EQ(session.font_sprites, spr_xbox_input);
    now.pointer_x = 500, frame();
    EXPECT_EQ(session.input_state, pad_mode) << "a mouse that moves is no press";
    press(key::q);
    EXPECT_EQ(session.input_state, mouse_mode);
    EXPECT_TRUE(machine.mouse_shown);
    EXPECT_EQ(session.font_sprites, spr_mouse_input);

    now.keys.set(int(key::a)), now.pads[0].down.set(int(pad_button::a)), now.pads[1].down.set(int(pad_button::a)), frame();
    EXPECT_EQ(session.input_state, mouse_mode) << "the mouse's side wins";
    now.keys.reset(), now.pads[0].down.reset(), now.pads[1].down.reset(), frame();
    now.pads[0].down.set(int(pad_button::a)), now.pads[1].down.set(int(pad_button::a)), frame();
    EXPECT_EQ(session.input_current_gamepad, 0) << "of two pads the first one";
}

TEST_F(hands_test, options_rule_over_pads) {
    press(pad_button::a, 1);
    settings.menupoints[option::input_type] = 2, apply_option(option::input_type);
    EXPECT_EQ(session.font_sprites, spr_xbox_input);
    settings.menupoints[option::input_type] = 1, apply_option(option::input_type);
    EXPECT_EQ(session.font_sprites, spr_ps5_input);
    settings.gamepad_locked = 3, frame();
    press(pad_button::a, 0);
    EXPECT_EQ(session.input_state, mouse_mode);
}

TEST_F(hands_test, a_stick_that_never_rests_does_not_take_over) {
    push(.3, 0), press(key::a);
    EXPECT_EQ(session.input_state, mouse_mode);
    for (int i = 0; i < 5; ++i) push(.3 + .01 * i, 0);
    EXPECT_EQ(session.input_state, mouse_mode);
    push(0, 0), push(.3, 0);
    EXPECT_EQ(session.input_state, pad_mode);
    press(key::a), push(.08, 0), push(.3, 0);
    EXPECT_EQ(session.input_state, pad_mode) << "few come back to the very middle";
    press(key::a), push(.09, 0), push(.11, 0), push(.09, 0), push(.11, 0);
    EXPECT_EQ(session.input_state, mouse_mode) << "it only trembles";
}

TEST_F(hands_test, a_double_click_is_two_at_one_place) {
    const auto click = [&](double x) {
        now.pointer_x = x, now.mouse.set(int(mouse_button::left)), frame();
        const bool second = input.clicked_twice();
        now.mouse.reset(), frame();
        return second;
    };
    EXPECT_FALSE(click(100));
    EXPECT_TRUE(click(105));
    EXPECT_FALSE(click(300));
    for (int i = 0; i < 12; ++i) frame();
    EXPECT_FALSE(click(300));
}

TEST_F(hands_test, a_control_answers_only_for_its_device_and_only_once) {
    now.keys.set(int(key::backspace)), frame();
    EXPECT_TRUE(scr_input_check_action(action::back) && scr_input_check_action(action::menu));
    use_action(action::back);
    EXPECT_FALSE(scr_input_check_action(action::menu));
    EXPECT_TRUE(scr_input_check_action_held(action::back));
    now.keys.reset(), frame();
    EXPECT_TRUE(scr_input_check_action_released(action::back));

    press(pad_button::y, 0);
    now.pads[0].down.set(int(pad_button::b)), now.keys.set(int(key::left)), input.take(now);
    EXPECT_TRUE(scr_input_check_action(action::back) && scr_input_check_action(action::pad_b) && scr_input_check_action(action::remove));
    EXPECT_FALSE(scr_input_left_ui() || scr_input_left_d_pad() || scr_input_keyboard_action(key::left));
    EXPECT_TRUE(scr_input_left_ui_independant());
    EXPECT_FALSE(scr_input_check_action(0) || scr_input_check_action(15) || scr_input_check_action(-1));
}

TEST_F(hands_test, a_stick_points_by_its_sector) {
    press(pad_button::a, 0);
    const double edge = std::sqrt(.5);
    struct { double x, y; const char* points; } cases[] = {
        {0, -1, "up"}, {0, 1, "down"}, {-1, 0, "left"}, {1, 0, "right"}, {.9, -.2, "right"}, {.9, .2, "right"},
        {.4, 0, "right"}, {.39, 0, ""}, {edge, -edge, ""}, {-edge, edge, ""}, {0, 0, ""}};
    for (auto& c : cases) {
        push(c.x, c.y);
        const std::string points = std::string(scr_input_up_ui() ? "up" : "") + (scr_input_down_ui() ? "down" : "") +
                                   (scr_input_left_ui() ? "left" : "") + (scr_input_right_ui() ? "right" : "");
        EXPECT_EQ(points, c.points) << c.x << ' ' << c.y;
    }
}

// Two faces that nearly touch, and a broad place that overlaps a third one.
TEST_F(hands_test, a_finger_hits_what_is_nearest) {
    const target targets[] = {{1, {100, 100, 146, 146}}, {2, {100, 150, 146, 196}}, {3, {400, 100, 500, 200}}, {4, {480, 100, 500, 200}}};
    const auto at = [&](double x, double y) { return stage.pointer_x = x, stage.pointer_y = y, target_under_pointer(targets); };
    EXPECT_EQ(at(120, 120), 1);
    EXPECT_EQ(at(490, 150), 4);
    EXPECT_EQ(at(120, 147), 0) << "a mouse is exact";
    now.touch = true, frame();
    EXPECT_EQ(session.font_sprites, spr_touch_input);
    EXPECT_EQ(at(120, 147), 1);
    EXPECT_EQ(at(120, 149), 2);
    EXPECT_EQ(at(152, 145), 1) << "the other one's surroundings reach here, too";
    EXPECT_EQ(at(120, 89), 1);
    EXPECT_EQ(at(120, 80), 0);
    EXPECT_EQ(at(395, 150), 0) << "what is large enough doesn't grow";
    press(pad_button::a, 0);
    EXPECT_EQ(at(120, 120), 0);
}

struct room_control_test : hands_test {
    void SetUp() override {
        hands_test::SetUp();
        now.pads.clear();
        input.reset();
        stage.create<obj_control_switcher>(0, 0, 0)->room_start();
    }
    void run(int frames) { while (frames--) run_one_frame(now); }
};

TEST_F(room_control_test, a_room_that_just_opened_takes_no_clicks) {
    for (int i = 0; i < 10; ++i) {
        run(1);
        EXPECT_FALSE(room_takes_clicks());
    }
    run(1);
    EXPECT_TRUE(room_takes_clicks());
}

TEST_F(room_control_test, a_held_confirm_runs_through_the_lines) {
    now.mouse.set(int(mouse_button::left)), run(30);
    EXPECT_EQ(session.skip_dialog, 0);
    run(1);
    EXPECT_EQ(session.skip_dialog, 1);
    now.mouse.reset(), run(1);
    EXPECT_EQ(session.skip_dialog, 0);

    session.skip_dialog = 1;                 // let go where nobody looked
    run(1);
    EXPECT_EQ(session.skip_dialog, 0);
}

TEST_F(room_control_test, leaving_for_the_title_takes_everything_along) {
    session.ende = 1;
    session.backsys = make_particles(0);
    audio.play(sound_ui_g, 1, true);
    stage.first<obj_control_switcher>()->room_start();
    EXPECT_EQ(session.loader, room_start);
    run(1);
    EXPECT_EQ(stage.current_room(), room_loader);
    EXPECT_FALSE(exists(session.backsys) || audio.playing(sound_ui_g));
}

}  // namespace
