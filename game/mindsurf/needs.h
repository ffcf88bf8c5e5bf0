// Where dives aren't played: what this mind asks of the bullets, and whether they are strong enough.
#pragma once

#include "game/mindsurf/surf.h"

void draw_needs(const surf_run& run);
