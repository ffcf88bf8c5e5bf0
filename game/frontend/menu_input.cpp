#include "game/frontend/menu_input.h"

#include "game/shell/input_actions.h"
#include "game/state/state.h"

namespace {
constexpr int a_moment = 7, slow_press = 14;          // frames
}

bool menu_input::steps(bool& before, bool held) {
    const bool just_pressed = !std::exchange(before, held) && held;
    if (resting() || !(just_pressed || (held && next_step == 0))) return false;
    goes_on = !just_pressed;
    return true;
}

void menu_input::begin_frame(bool any_device) {
    guard.listen();
    const bool moved_by_hand = (input.pointer_x != last_x || input.pointer_y != last_y) && !window_settles;
    pointing = moved_by_hand || scr_input_mouse_action(mouse_button::left) || scr_input_mouse_action_released(mouse_button::left);
    last_x = input.pointer_x, last_y = input.pointer_y;

    const bool confirms = scr_input_check_action(action::confirm) && !input.ends_double_click();
    confirm_open |= confirms;
    back_open |= scr_input_check_action(action::back);
    up = steps(held_up, scr_input_up_ui() || scr_input_up_d_pad());
    down = steps(held_down, scr_input_down_ui() || scr_input_down_d_pad());
    if (any_device) {
        left = steps(held_left, scr_input_left_ui_independant() || scr_input_left_d_pad_independant());
        right = steps(held_right, scr_input_right_ui_independant() || scr_input_right_d_pad_independant());
    } else {
        left = steps(held_left, scr_input_left_ui() || scr_input_left_d_pad());
        right = steps(held_right, scr_input_right_ui() || scr_input_right_d_pad());
    }
    if (resting()) return;
    confirm = confirms;
    back = scr_input_check_action(action::back);
    menu = scr_input_check_action(action::menu);
}

void menu_input::forget() { up = down = left = right = confirm = back = menu = false; }

void menu_input::end_frame() {
    forget();
    if (delay > 0) --delay;
    if (next_step > 0) --next_step;
    if (window_settles > 0) --window_settles;
}

void menu_input::moved() {
    up = down = left = right = false;
    next_step = goes_on ? a_moment : slow_press;
    guard.was_noticed();
}

void menu_input::question_comes_up() {
    accept();
    guard.begin();
}

void menu_input::press_only_marked() {
    accept();
    guard.press_only_marked();
}

void menu_input::window_changes() { window_settles = 30; }

void menu_input::accept() {
    forget();
    delay = a_moment;
    confirm_open = back_open = false;
}

bool menu_input::chosen() const {
    if (session.input_state == pad_mode) return confirm;
    return !resting() && confirm_open && scr_input_check_action_released(action::confirm);
}

bool menu_input::backed() const {
    const bool let_go = session.input_state == mouse_mode && back_open && scr_input_check_action_released(action::back);
    return back || (!resting() && let_go);
}
