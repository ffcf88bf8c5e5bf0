#include "game/shell/cover.h"

#include "game/shell/screen.h"

void cover_view(int colour, double alpha) {
    canvas.colour(colour);
    canvas.alpha(alpha);
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
    canvas.alpha(1);
    canvas.colour(white);
}
