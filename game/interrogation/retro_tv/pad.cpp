#include "game/interrogation/retro_tv/police_boy.h"

#include "game/shell/input_actions.h"
#include "game/state/state.h"

namespace {

struct drawn_button { box place; int frame; };      // at rest; then with light round it, and pressed

constexpr std::array<drawn_button, button::count> buttons{{
    {{166, 901, 227, 959}, 6}, {{252, 851, 305, 898}, 12}, {{196, 798, 252, 841}, 15},
    {{98, 857, 154, 903}, 9}, {{374, 815, 445, 875}, 0}, {{456, 882, 526, 936}, 3}}};

int button_under_pointer() {
    for (int b = 0; b < button::count; ++b)
        if (const box& p = buttons[b].place; scr_input_mouse_over(p.left, p.top, p.right, p.bottom)) return b;
    return -1;
}

bool given(int which) {
    switch (which) {
    case button::down: return scr_input_down_ui() || scr_input_down_d_pad();
    case button::right: return scr_input_right_ui() || scr_input_right_d_pad();
    case button::up: return scr_input_up_ui() || scr_input_up_d_pad();
    case button::left: return scr_input_left_ui() || scr_input_left_d_pad();
    case button::confirm: return scr_check_input_button_ui_pressed(key::enter, key::space, mouse_button::none, pad_button::a);
    default: return scr_check_input_button_ui_pressed(key::backspace, key::none, mouse_button::none, pad_button::b);
    }
}

}  // namespace

void game_pad::read() {
    pointed_at = session.input_state == mouse_mode ? button_under_pointer() : -1;
    for (int b = 0; b < button::count; ++b) {
        const bool clicked = b == pointed_at && (b < button::confirm ? scr_input_mouse_action_held(mouse_button::left)
                                                                     : scr_input_mouse_action(mouse_button::left));
        const bool on = clicked || given(b);
        int& s = state[b];
        if (s == idle) s = on ? pressed : idle;
        else s = s == released ? idle : on ? held : released;
    }
}

void game_pad::draw() const {
    canvas.sprite(spr_pb_controller, 0, -122, 1080);
    for (int b : {button::up, button::right, button::left, button::down, button::confirm, button::cancel}) {
        const bool is_down = b == pointed_at && (state[b] == pressed || state[b] == held);
        canvas.sprite(spr_pb_controller_buttons, buttons[b].frame + (is_down ? 2 : 0), 0, 1080);
        if (b == pointed_at && !is_down) canvas.sprite(spr_pb_controller_buttons, buttons[b].frame + 1, 0, 1080);
    }
}
