// What the figures of Adam's dreams and the things around them know of each other.
#pragma once

#include "game/common.h"

double light_is_out_for();              // truth: four game frames count as one; 0: it is still on

void party_tips_over(instance&);        // lie
bool party_has_tipped_over();
