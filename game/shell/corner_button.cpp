#include "game/shell/corner_button.h"

#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"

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
