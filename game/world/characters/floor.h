// The line that people walk on. Marks in the rooms end it; nobody sees them.
#pragma once

#include "game/common.h"

struct floor_mark : instance {
    void create() override;
    void draw() override {}
};
struct obj_floorend : floor_mark {};

// Where the partner goes through a door to follow, when she comes from the left or from the right.
struct obj_doortrigger_left : floor_mark {};
struct obj_doortrigger_right : floor_mark {};

// Would he run into an end? One that he touches already doesn't hold him when he walks away from it.
bool floor_ends(const instance& who, double step);
// Is there room to stand at the end of the way?
bool floor_reaches(double from, double to);
// Goes as far as the floor allows. True: all the way.
bool step_along_floor(instance& who, double step);
