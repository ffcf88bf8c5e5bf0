#include "game/story/finale/how_to.h"

#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

#include <algorithm>

void how_to::step(bool helps) { shown = std::clamp(shown + (helps ? .05 : -.1), 0., 1.); }

void how_to::draw() const {
    if (shown <= 0) return;
    constexpr double middle = 960, top = 940, width = 1800;
    const std::string& how = uitext[session.input_state == pad_mode ? by_pad : by_finger() ? by_touch : by_hand];
    canvas.font(fonts.fontmainsubs);
    const double wide = width_of(scr_change_action_to_button(how)) / 2 + 40, high = height_of(how);
    canvas.colour(rgb(0x17, 0x19, 0x18));
    canvas.alpha(.6 * shown);
    canvas.rectangle(middle - wide, top - 16, middle + wide, top + high + 16);
    canvas.colour(rgb(0xdc, 0xdc, 0xdc));
    canvas.alpha(shown);
    draw_text_with_signs(middle, top, how, width);
    canvas.align(across::left, down::top);
    canvas.colour(white);
    canvas.alpha(1);
}
