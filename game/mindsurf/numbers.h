// Numbers of a dive: the countdown, and what each burst adds to it.
#pragma once

#include "game/mindsurf/board.h"

void draw_countdown(const brain_board& board, int pops);            // pops: 2, 1, 0 right after a change, then -1
void show_points(const happening& h);
