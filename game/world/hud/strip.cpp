#include "game/world/hud/strip.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/text.h"

// It stays in the picture, and beside the buttons on its right.
void tell_above(double x, double y, int text) {
    constexpr double strip_width = 528, air = 90, buttons = 150;
    const std::string& word = uitext[text];
    canvas.font(fonts.fontmain);
    canvas.align(across::centre, down::top);
    canvas.colour(rgb(0xb5, 0xd2, 0xcd));
    const double half = (width_of(word) + air) / 2, left = canvas.view_x(), right = left + canvas.view_width() - buttons;
    x = std::clamp(x, left + half, std::max(left + half, right - half));      // the picture may be narrower, closing in on somebody
    canvas.sprite(spr_ui_street_location_banner, 0, x, y, {.xscale = 2 * half / strip_width, .yscale = .5});
    write_level(x, y, word);
}
