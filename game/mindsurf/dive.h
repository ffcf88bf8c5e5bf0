// The way into somebody's mind and out of it: the screens around the board, and what a cleared mind means for the game.
#pragma once

#include "engine/handles.h"

inline constexpr int dive_takes = 8;        // units of the day

// From the room that is open, to which it leads back.
void begin_dive(int subject);               // mind::subject
void give_up_dive();                        // back there
void enter_dreams();                        // what lies behind a surfed mind
void mark_mind_cleared(int subject);
void collect_if_every_mind_is_cleared();    // an achievement
void leave_doors();                         // whoever dives next finds all three shut, and comes to them through the water

struct dive_tracks { sound intro, loop; };  // the last dives have no intro
dive_tracks tracks_of(int subject);
