#include "game/dreams/music.h"

#include "game/shell/settings.h"
#include "game/state/state.h"

void keep_in_step(sound first, sound second, heard which) {
    if (session.remember || audio.playing(session.music1)) return;
    audio.stop(session.music2);
    const double loud = settings.musicgain;
    session.music1 = audio.play(first, {.priority = 4, .gain = which == heard::second ? 0 : loud});
    session.music2 = audio.play(second, {.priority = 4, .gain = which == heard::first ? 0 : loud});
}
