// An outing leads from the street into a house or the woods. Whoever was met on it is not met elsewhere before the next one.
#pragma once

#include "game/state/state.h"

inline void scr_recent_encounter() { state.recent_encounter = {}; }

constexpr unsigned met_at(auto... places) { return (0u | ... | (1u << places)); }    // in state.recent_encounter

// He sets out from the street: what went on there is over, and whoever isn't met where he goes is forgotten. The town map
// remembers the place (area::…), if it shows it.
inline constexpr int not_on_the_map = -1;
void begin_outing(int area, unsigned may_be_met);
