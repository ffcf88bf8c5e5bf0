// Two layers of a dream's music that stay in step.
#pragma once

#include "game/common.h"

// They begin together, again and again, whenever the first has ended. One of them is heard; or both.
enum class heard { first, second, both };
void keep_in_step(sound first, sound second, heard which);
