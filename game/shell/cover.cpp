#include "game/shell/cover.h"

#include "game/common.h"

void cover_view(int colour, double alpha) {
    canvas.colour(colour);
    canvas.alpha(alpha);
    canvas.rectangle(canvas.view_x(), canvas.view_y(), canvas.view_x() + canvas.view_width(), canvas.view_y() + canvas.view_height());
    canvas.alpha(1);
    canvas.colour(white);
}
