// The yes or no that a scene waits for, and what yes costs of the day. It pays, saves where that is worth it, and tells the
// scene where to go on. Scenes open it with ask_for_time() and ask_for_nothing() (dialogue/forms.h).
#pragma once

#include "game/common.h"

struct obj_confirmcheck : instance {
    // What yes costs: 0 nothing, 1 to 6 for 2, 4, 8, 12, 16 and 32 units, 7 all that is left. Set by whoever asks.
    int cost = 0;
    int pick = 0;                   // the answer that is lit: 0 none, 1 yes, 2 no
};
