#include "game/shell/hold_to_skip.h"

#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr int enough = 100, a_frame = 2;
constexpr int reading_time = 45, fading_time = 15;   // frames
constexpr double at_the_foot = 1000;                 // below those who are looked at

void write_prompt(double x, double y, const std::string& words, double dark, double alpha) {
    canvas.font(fonts.fontmainsubs);
    const double half = std::max(250., width_of(scr_change_action_to_button(words)) / 2 + 40);
    canvas.alpha(dark);
    canvas.colour(rgb(0x17, 0x19, 0x18));
    canvas.rectangle(x - half, y - 40, x + half, y + 40);
    canvas.alpha(alpha);
    canvas.colour(rgb(0xdc, 0xdc, 0xdc));
    draw_text_with_signs(x, y - line_height(fonts.fontmainsubs) / 2, words, 0);
    canvas.align(across::left, down::top);
    canvas.colour(white);
    canvas.alpha(1);
}

std::string hold_this() { return "[INTERACT] " + uitext[468]; }

}  // namespace

void write_hold_to_skip(double alpha) {
    write_prompt(canvas.view_x() + view_width() / 2, canvas.view_y() + at_the_foot, hold_this(), .85 * alpha, alpha);
}

void tell_that_talk_can_run() {
    int& left = session.tells_to_hold;
    if (session.skip_dialog) left = 0;
    if (left <= 0) return;
    write_hold_to_skip(std::min(1., double(--left) / fading_time));
}

bool hold_to_skip::held() const {
    const bool by_button = buttons == any_button ? scr_input_check_action_held(action::confirm) : scr_input_mouse_action_held(mouse_button::right);
    return by_button || scr_input_keyboard_action_held(key::escape) || scr_input_check_action_held(action::pad_start);
}

bool hold_to_skip::complete() {
    if (stage.leaving()) return false;
    skip = held() ? skip + a_frame : 0;
    told = skip > 0 ? reading_time : std::max(0, told - 1);
    if (skip > 0) was_asked = true;
    if (++frames == tells_after) told = 2 * reading_time;
    if (told > 0) draw();
    return skip == enough;
}

void hold_to_skip::draw() const {
    canvas.alpha(skip * 0.01);
    canvas.colour(rgb(0x17, 0x19, 0x18));
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());

    const double prompt = std::min(1., double(told) / fading_time);
    const double dark = buttons == confirm_is_busy || !was_asked ? .85 : .6;          // something white may be behind the words
    const double alpha = buttons == confirm_is_busy ? 1 : 0.85 + skip * 0.0015;
    write_prompt(960, was_asked ? 540 : at_the_foot, buttons == confirm_is_busy ? uitext[468] : hold_this(), dark * prompt, alpha * prompt);
}
