#include "game/frontend/menu_input.h"

#include "game/shell/input_actions.h"
#include "game/state/state.h"

void menu_input::begin_frame(bool any_device) {
    pointing = input.pointer_x != last_x || input.pointer_y != last_y || scr_input_mouse_action(mouse_button::left) ||
               scr_input_mouse_action_released(mouse_button::left);
    last_x = input.pointer_x, last_y = input.pointer_y;

    confirm_open |= scr_input_check_action(action::confirm);
    back_open |= scr_input_check_action(action::back);
    if (resting()) return;
    up = scr_input_up_ui() || scr_input_up_d_pad();
    down = scr_input_down_ui() || scr_input_down_d_pad();
    if (any_device) {
        left = scr_input_left_ui_independant() || scr_input_left_d_pad_independant();
        right = scr_input_right_ui_independant() || scr_input_right_d_pad_independant();
    } else {
        left = scr_input_left_ui() || scr_input_left_d_pad();
        right = scr_input_right_ui() || scr_input_right_d_pad();
    }
    confirm = scr_input_check_action(action::confirm);
    back = scr_input_check_action(action::back);
    menu = scr_input_check_action(action::menu);
}

void menu_input::forget() { up = down = left = right = confirm = back = menu = false; }

void menu_input::end_frame() {
    forget();
    if (delay > 0) --delay;
}

void menu_input::accept() {
    forget();
    delay = 7;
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
