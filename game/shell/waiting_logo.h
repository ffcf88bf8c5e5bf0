// The game's name while the player waits: its O opens and closes like an eye.
#pragma once

#include "game/common.h"

class waiting_logo {
public:
    void turn() {
        frame += speed;
        if (frame < 1) speed = 0.5;
        if (frame > 14) speed = -0.5;
    }
    void draw(double x, double y, const look& how) const { canvas.sprite(spr_logo1, frame, x, y, how); }

private:
    double frame = 14, speed = -0.5;
};
