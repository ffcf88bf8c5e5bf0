// An outing leads from the street into a house or the woods. Whoever was met on it is not met elsewhere before the next one.
#pragma once

#include "game/state/state.h"

inline void scr_recent_encounter() { state.recent_encounter = {}; }
