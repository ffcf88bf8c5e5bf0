// The night over the town and the detective before it: they drift a little, behind the title, the loading screen and the
// options. There is only one, so that nothing jumps when one of these follows another. For rooms whose view begins at 0.
#pragma once

class title_backdrop {
public:
    void drift();
    void draw() const;

private:
    // To and fro between two places, by uneven steps.
    struct drifting {
        double at, far, near;
        double out_step, back_step;      // at most, in pixels a frame
        bool returning = false;
        void move();
    };
    drifting ul_x{0, -20, -1, 1, .5}, ul_y = ul_x;
    drifting dr_x{0, 20, 1, .5, 1};           // from the view's right edge
    drifting dr_y{1820, 1100, 1081, .5, 1};   // rises into the picture first
};

extern title_backdrop backdrop;
