// The way into a mind and out of it again: a head that opens layer by layer. It begins and ends on white, where the screens
// before and after it take over.
#pragma once

#include "game/mindsurf/surf.h"

class dive_picture {
public:
    void follow(const surf_run& run);   // once a frame
    void draw(const surf_run& run) const;
    bool is_out() const;                // after a lost run: the head is whole again

private:
    struct sheet { double scale = 1, alpha = 1; };
    sheet head, flesh, skull, glow;
    double white_ground = 1;

    void go_in(int time);
    void go_out(int time);
    void blur(int time) const;
};
