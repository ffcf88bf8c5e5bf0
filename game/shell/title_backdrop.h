// The night over the town and the detective before it: they drift a little, behind the title and the loading screen. For
// rooms whose view begins at 0.
#pragma once

#include "game/common.h"
#include "game/shell/screen.h"

class title_backdrop {
public:
    void drift() {
        for (drifting* d : {&ul_x, &ul_y, &dr_x, &dr_y}) d->move();
    }
    void draw() const {
        canvas.sprite(spr_titleback1, 0, ul_x.at, ul_y.at);
        canvas.sprite(spr_titleback2, 0, dr_x.at, dr_y.at);
    }

private:
    // To and fro between two places, by uneven steps.
    struct drifting {
        double at, far, near;
        double out_step, back_step;      // at most, in pixels a frame
        bool returning = false;

        void move() {
            const double out = far > near ? 1 : -1;
            if (!returning) at += out * random_below(out_step);
            if ((at - far) * out > 0) returning = true;
            if (returning) at -= out * random_below(back_step);
            if ((at - near) * out < 0) returning = false;
        }
    };
    drifting ul_x{0, -20, -1, 1, .5}, ul_y = ul_x;
    drifting dr_x{view_width(), view_width() + 20, view_width() + 1, .5, 1};
    drifting dr_y{1820, 1100, 1081, .5, 1};   // rises into the picture first
};
