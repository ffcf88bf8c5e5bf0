// How the doors inside houses look: they are painted once, in grey, and have the colour of their house. What lights one up is
// nothing but light, and lies over the door.
#pragma once

#include "game/common.h"

void draw_inner_door(const instance& door);
