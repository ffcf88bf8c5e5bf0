// The partner on the street and in the houses. She follows the detective, makes way for him, picks up what he drops, and
// looks at her phone when nothing happens.
#pragma once

#include "game/common.h"

struct obj_dadar : instance {
    enum { standing, walking, turning, picks_up, takes_phone, on_phone, puts_phone_away, opens_door = 8, passes_door, bag = 10, slides = 30 };

    int dir = 1;                    // 1 faces right, -1 left
    int mode = standing;
    double moveto = 0;              // where she walks, 0 nowhere; works whatever movelock says
    double walkspeed = 10;
    int slowwalk = 0;
    int movelock = 0;               // 1: she doesn't follow

    void put_phone_away();          // if it is out; she stands 7 frames later

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
};

void partner_makes_way(double x);   // she leaves a door that somebody is about to use
