// Players for dives without a screen. They see what a person sees: the board, and the bullets on their way.
#pragma once

#include "game/mindsurf/surf.h"

// Looks at the bullets of the next beats and turns the brain to where they complete the most.
class simple_player {
public:
    surf_input hands(const surf_run& run);

private:
    int turns_left = 0;             // quarters still to go, to the left
    int planned_for = -999;         // this beat
    int rest = 0;                   // frames until the hand is ready again
};
