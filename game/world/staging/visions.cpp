#include "game/world/staging/visions.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"

extern const std::span<const vision> dreams, finale;

namespace {

void begin_track(voice& channel, const track& t) {
    if (!t.what) return;
    const double loud = t.loud * settings.musicgain;
    channel = audio.play(t.what, {.priority = t.priority, .loop = t.loops, .gain = t.rises ? 0 : loud});
    if (t.rises) audio.gain(channel, loud, t.rises);
}

void begin_music(const vision& v) {
    voice* const channels[] = {&session.music1, &session.music2, &session.music3};
    for (int i = 0; i < v.channels_end; ++i) audio.stop(*channels[i]);
    begin_track(session.music1, v.music1);
    begin_track(session.music2, v.music2);
    begin_track(session.music3, v.music3);
}

bool somebody_begins(const vision& v) { return v.begun_by && stage.first(v.begun_by); }

// A missing scene doesn't lock him in: he can look round.
bool somebody_has_the_word(const vision& v) { return somebody_begins(v) || (v.opening >= 0 && scene_can_play(v.opening)); }

}  // namespace

const vision* vision_of(room r) {
    for (const auto* chapter : {&dreams, &finale})
        for (const vision& v : *chapter)
            if (v.where == r && (!v.when || v.when())) return &v;
    return nullptr;
}

double set_up_vision(const vision& v) {
    const bool seen_again = session.remember;
    if (can_return_to(v.where)) save_or_restore_place();
    if (!seen_again) begin_music(v);
    state.dreams = v.in_mind;
    place_pair({}, {}, v.face);
    if (v.set_up) v.set_up();
    if (somebody_has_the_word(v)) {
        stage.write<obj_quorvin>(&obj_quorvin::visible, v.he_is_seen);
        stop_quorvin();
        state.inspect = v.marker;
        if (v.takes_over) v.takes_over();
        if (v.opening >= 0 && !somebody_begins(v)) play_scene(v.opening, v.from_step ? v.from_step() : 0);
    }
    return seen_again ? v.dark_again.value_or(v.dark) : v.dark;
}
