// The music of places plays in layers that keep step: the clear one, a muffled one that is heard while the detective looks
// around in inspection mode, and on the street one that comes up when he runs.
#pragma once

#include "game/common.h"

struct tune {
    sound clear, muffled, running;
};
inline constexpr tune town_indoors{music_town_quiet, music_town_quiet_damp};
inline constexpr tune town{music_town, music_town_damp};
inline constexpr tune town_to_run_in{music_town, music_town_damp, music_town_sprinting};
inline constexpr tune station{music_station_moody};

void play_tune(const tune& t);      // one that plays already goes on, and gets the layers that it lacks
void stop_music();                  // all three channels
