#include "game/world/staging/music.h"

#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

void add_layer(voice& channel, sound layer) {
    if (!layer || audio.playing(layer)) return;
    audio.stop(channel);
    channel = audio.play(layer, {.priority = 4, .loop = true, .gain = 0, .offset = audio.position(session.music1)});
}

}  // namespace

void play_tune(const tune& t) {
    if (!audio.playing(t.clear)) {
        stop_music();
        session.music1 = audio.play(t.clear, {.priority = 4, .loop = true, .gain = settings.musicgain});
    }
    add_layer(session.music2, t.muffled);
    add_layer(session.music3, t.running);
}

void stop_music() {
    for (voice v : {session.music1, session.music2, session.music3}) audio.stop(v);
}
