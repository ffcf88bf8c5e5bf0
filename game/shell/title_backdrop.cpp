#include "game/shell/title_backdrop.h"

#include "game/common.h"
#include "game/shell/screen.h"

title_backdrop backdrop;

void title_backdrop::drifting::move() {
    const double out = far > near ? 1 : -1;
    if (!returning) at += out * random_below(out_step);
    if ((at - far) * out > 0) returning = true;
    if (returning) at -= out * random_below(back_step);
    if ((at - near) * out < 0) returning = false;
}

void title_backdrop::drift() {
    for (drifting* d : {&ul_x, &ul_y, &dr_x, &dr_y}) d->move();
}

void title_backdrop::draw() const {
    canvas.sprite(spr_titleback1, 0, ul_x.at, ul_y.at);
    canvas.sprite(spr_titleback2, 0, view_width() + dr_x.at, dr_y.at);
}
