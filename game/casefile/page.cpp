#include "game/casefile/page.h"

#include "game/shell/helpers.h"
#include "game/shell/text.h"

void write_on_paper(double x, double y, std::string_view text, double room, double angle) {
    canvas.text(x, y, text, {.xscale = squeeze(text, room), .angle = angle});
}

void write_twice(double x, double y, std::string_view text, bool other_drawing, const text_look& how) {
    canvas.text(x, y + other_drawing, text, how);
    canvas.text(x - 1, y + !other_drawing, text, how);
}

void mark_as_new(double x, double y, bool other_drawing) {
    canvas.font(fonts.fontnotes);
    canvas.align(across::centre, down::top);
    canvas.colour(quorvin_red_color);
    for (double dx : {-1., 0., 1.}) canvas.text(x + dx, y - 44, "!", {.angle = other_drawing ? -8. : -12.});
}
