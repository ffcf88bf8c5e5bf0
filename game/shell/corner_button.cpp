#include "game/shell/corner_button.h"

#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

bool corner_button::clicked(bool pointer_is_on_it) {
    under_pointer = pointer_is_on_it;
    if (scr_input_mouse_action(mouse_button::left)) pressed = under_pointer;
    const bool lets_go = pressed && under_pointer && scr_input_mouse_action_released(mouse_button::left);
    if (!scr_input_mouse_action_held(mouse_button::left)) pressed = false;
    return lets_go;
}

void corner_button::draw(const appearance& a, double x, double y, bool is_held, double alpha) {
    if (is_held) canvas.sprite(a.held, held_frame += .2, x, y, {.tint = a.held_tint});
    else canvas.sprite(a.idle, a.frame, x, y, {.alpha = alpha});
    write_word(a, x, y, is_held, alpha);
}

void corner_button::write_word(const appearance& a, double x, double y, bool is_held, double alpha) {
    constexpr double above = 69, widest = .2;
    stretch = is_held ? stretch + random_between(-.01, .01) : 0;
    if (std::abs(stretch) > widest) stretch = 0;
    canvas.font(fonts.fontmelomedium);
    canvas.align(across::centre, down::top);
    canvas.colour(is_held ? a.held_ink : a.ink);
    canvas.alpha(alpha);
    (a.on_paper ? write_level : write_over_picture)(x, y - above, uitext[a.word], a.narrow + stretch, a.low - stretch);
    canvas.alpha(1);
    canvas.colour(white);
}

// --- back --------------------------------------------------------------------------------------------------------------

static double back_x() { return view_width() - right_safe_area() - 90; }
static double back_y() { return view_height() - bottom_safe_area() - 110; }

bool corner_back_button::clicked() {
    const double right = input.pointer_x - back_x(), down = input.pointer_y - back_y();
    const double above = by_finger() ? 95 : 60;         // fingers press the word, too
    return button.clicked(session.input_state == mouse_mode && std::abs(right) < 50 && down > -above && down < 60);
}

void corner_back_button::draw(double alpha) {
    const int frame = session.input_state != pad_mode ? 11 : session.input_gamepad == playstation_signs ? 9 : 10;
    button.draw({.word = 482, .idle = spr_ui_buttons, .frame = frame, .held = spr_ui_back_mo}, canvas.view_x() + back_x(),
                canvas.view_y() + back_y(), button.held() && alpha == 1, alpha);
}

// --- the pause menu ----------------------------------------------------------------------------------------------------

box corner_menu_button::zone() const {
    const double left = left_safe_area(), top = below ? view_height() - bottom_safe_area() - 200 : top_safe_area();
    return {left, top, left + 140, top + 180};
}

bool corner_menu_button::is_touched() const {
    return session.input_state == mouse_mode && input.touched() && zone().contains(input.pointer_x, input.pointer_y);
}

bool corner_menu_button::clicked() { return button.clicked(is_touched()); }

void corner_menu_button::draw() {
    constexpr int menu_word = 181, menu_sign = 2;
    if (session.input_state != mouse_mode || !input.touched()) return;
    const auto [left, top, right, bottom] = zone();
    button.draw({.word = menu_word, .idle = spr_ui_buttons, .frame = menu_sign, .held = spr_ui_menue_mo},
                canvas.view_x() + left + 90, canvas.view_y() + top + 100, button.held());
}
