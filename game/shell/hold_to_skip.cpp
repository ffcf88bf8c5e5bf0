#include "game/shell/hold_to_skip.h"

#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"

namespace {

constexpr int enough = 100, a_frame = 2;
constexpr int reading_time = 45, fading_time = 15;   // frames

}  // namespace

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

    // Unasked it stays below those who are looked at.
    const double prompt = std::min(1., double(told) / fading_time), y = was_asked ? 540 : 1000;
    canvas.alpha(prompt * (buttons == confirm_is_busy || !was_asked ? .85 : .6));      // something white may be behind the words
    canvas.rectangle(710, y - 40, 1210, y + 40);
    canvas.alpha((buttons == confirm_is_busy ? 1 : 0.85 + skip * 0.0015) * prompt);
    canvas.colour(rgb(0xdc, 0xdc, 0xdc));
    canvas.font(fonts.fontmainsubs);
    canvas.align(across::centre, down::top);
    if (buttons == any_button) draw_text_with_signs(960, y - line_height(fonts.fontmainsubs) / 2, "[INTERACT] " + uitext[468], 0);
    else write_over_picture(960, y, uitext[468]);
    canvas.align(across::left, down::top);
    canvas.colour(white);
    canvas.alpha(1);
}
