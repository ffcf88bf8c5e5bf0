#include "game/world/answers.h"

#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/tools/clock.h"

void place_press::listen() {
    if (!holds) ours = false;       // the last one is over
    begins = scr_input_check_action(action::confirm);
    holds = scr_input_check_action_held(action::confirm);
    ends = scr_input_check_action_released(action::confirm);
    if (begins) ours = state.inspect.free();
}

void menu_pointing::listen() {
    std::array now{scr_input_left_ui() || scr_input_left_d_pad(), scr_input_right_ui() || scr_input_right_d_pad(),
                         scr_input_up_ui() || scr_input_up_d_pad(), scr_input_down_ui() || scr_input_down_d_pad()};
    if (!arrows) now = {};
    left = now[0] && !held[0], right = now[1] && !held[1], up = now[2] && !held[2], down = now[3] && !held[3];
    held = now;

    const bool moved = input.pointer_x != last_x || input.pointer_y != last_y;
    last_x = input.pointer_x, last_y = input.pointer_y;
    by_pointer = session.input_state == mouse_mode && (moved || scr_input_mouse_action(mouse_button::left));
}

bool backed_out() {
    constexpr auto no_key = key::none;
    const bool backs = session.input_state == pad_mode
        ? scr_input_check_action(action::pad_b)
        : scr_check_input_button_ui_released(key::backspace, no_key, mouse_button::right, pad_button::none);
    if (backs) use_action(action::back), use_action(action::back_by_mouse);
    return backs;
}

// --- prices ------------------------------------------------------------------------------------------------------------

bool affordable(double units) { return state.time > units; }

void preview_price(double units) {
    stage.write<obj_ui_timer>(&obj_ui_timer::choice, 1);
    stage.write<obj_ui_timer>(&obj_ui_timer::cost_info, affordable(units) ? units : obj_ui_timer::all_that_is_left);
}
void preview_nothing() { stage.write<obj_ui_timer>(&obj_ui_timer::choice, 0); }

answer read_answer(menu_pointing& hears, int& marked, double x, double y, double size) {
    constexpr int none = 0, yes = 1, no = 2;
    constexpr box yes_half{-90, 8, -4, 90}, no_half{4, 8, 90, 90};
    const int before = marked;
    hears.listen();
    if (session.input_state == pad_mode && marked == none) marked = yes;
    if (hears.by_pointer) {
        const double px = (stage.pointer_x - x) / size, py = (stage.pointer_y - y) / size;
        marked = yes_half.contains(px, py) ? yes : no_half.contains(px, py) ? no : none;
    }
    if (hears.left != hears.right) marked = hears.left ? yes : no;
    if (marked != before && marked != none) audio.play(sound_ui_side, 8);

    if (!room_takes_clicks()) return answer::none;
    if (backed_out()) return answer::back;
    if (!scr_input_check_action(action::confirm)) return answer::none;
    use_action(action::confirm);
    return marked == none ? answer::beside : marked == yes ? answer::yes : answer::no;
}
