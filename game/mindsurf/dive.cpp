#include "game/mindsurf/dive.h"

#include "game/common.h"
#include "game/mindsurf/level.h"
#include "game/platform/store.h"
#include "game/shell/loader.h"
#include "game/state/dreams.h"
#include "game/state/state.h"

void begin_dive(int subject) {
    state.surfroom = stage.current_room();
    state.freeretry = 1;
    state.whose_mind() = subject;
    go_to_room(room_mindsurf_start);
}

void give_up_dive() {
    audio.unload_group("dive");
    audio.play(sound_resume, 10);
    state.wait = 0, state.dreams = 0, state.inspect = 0;
    go_to_room(state.surfroom);
}

void enter_dreams() {
    audio.unload_group("dive");
    state.wait = 0;
    go_to_room(room_3doors);
}

void mark_mind_cleared(int subject) {
    for (int who = 0; who < person_count; ++who)
        if (person_table[who].dream_subject == subject) state.person(who).mind() = 1;
    if (subject == mind::cat) state.blackcatquest = black_cat::mind_is_seen;
    if (subject == mind::coop) state.coop = coop::mind_is_seen;
}

void collect_if_every_mind_is_cleared() {
    if (std::all_of(dreamers.begin(), dreamers.end(), is_seen_whole)) scr_store_collect_achievement(achievement::all_minds_cleared);
}

void leave_doors() {
    state.last_door() = door::none;
    for (int which = door::truth; which <= door::lie; ++which) state.doors[2 + which] = 0;
}

// Whoever has been in one of these minds hears voices in the others.
static bool hears_voices() {
    constexpr person_code singers[]{josh, adam, zozi, olivia, zach, reuben};
    return std::any_of(std::begin(singers), std::end(singers), [](person_code who) { return state.person(who).mind() == 1; });
}

dive_tracks tracks_of(int subject) {
    switch (level_of(subject).music) {
    case dive_music::final: return {{}, music_final_mindsurf};
    case dive_music::ms2: return {music_ms2_intro, music_ms2_loop};
    default: return {music_ms1_intro, hears_voices() ? music_ms1_loop_vocals : music_ms1_loop};
    }
}
