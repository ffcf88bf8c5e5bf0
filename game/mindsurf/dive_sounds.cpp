#include "game/mindsurf/dive_sounds.h"

dive_sounds::dive_sounds() {
    for (climbing* c : {&left, &right, &combo, &drill}) c->from = audio.make_emitter();
}

void dive_sounds::hear(const surf_run& run) {
    constexpr double highest_combo = 1.5, highest_drill = 1.7;
    if (run.time == 2) audio.play(sound_bs_dive, 10);                // into the mind, and out of it
    relax(2 * run.clock.cyclelenght);
    combo.set(highest_combo), drill.set(highest_drill);
    if (drill_busy) --drill_busy;
    for (const happening& h : run.board.happened) hear(h);
}

void dive_sounds::relax(int two_beats) {
    constexpr int after_turns = 20;
    if (--turns_fall_in <= 0) {
        turns_fall_in = after_turns;
        for (climbing* side : {&left, &right}) side->pitch = std::max(side->pitch - .1, lowest_turn);
    }
    if (--combo.falls_in <= 0) combo.falls_in = two_beats, combo.pitch = std::max(combo.pitch - .1, 1.);
    if (--drill.falls_in <= 0) drill.falls_in = two_beats, drill.pitch = std::max(drill.pitch - .05, 1.);
}

void dive_sounds::play_turn(climbing& side, sound s) {
    audio.stop(s);
    audio.pitch(side.from, side.pitch);
    audio.play(s, {.priority = 10, .from = side.from});
    side.pitch = std::min(side.pitch + .1, 1.);
}

void dive_sounds::play_drill() {
    drill.pitch += .05;
    if (drill_busy) return;
    drill_busy = 4;
    audio.play(pick({sound_drill, sound_drill2}), {.priority = 11, .from = drill.from});
}

// Whether a turn was good is heard when its bullet has come to lie: on its own colour or in a full line it swells higher,
// and where it crushes another colour it sinks. In the middle nobody had a choice.
void dive_sounds::play_implant(const happening& h) {
    constexpr double how_well[]{.6, 1, 1.26, 1.5};
    if (!audio.playing(sound_inflate)) audio.play(sound_inflate, {.priority = 5, .pitch = h.feld ? how_well[h.number] : 1});
}

void dive_sounds::hear(const happening& h) {
    // By farbe. The last two are called after other colours: yellow's is the blue one, cyan's the yellow one.
    constexpr sound cleared[]{{}, sound_match_purple, sound_match_red, sound_match_blue, sound_match_yellow};
    constexpr int holds = 60;
    switch (h.is) {
    case happening::drilling: play_drill(); break;
    case happening::implanted: play_implant(h); break;
    case happening::line:
        audio.play(cleared[h.farbe], {.priority = 9, .from = combo.from});
        combo.pitch += .2, combo.falls_in = holds;
        break;
    case happening::combo:
        if (!audio.playing(sound_combo1) && !audio.playing(sound_combo2)) audio.play(h.number == 4 ? sound_combo1 : sound_combo2, 9);
        break;
    case happening::wipes: audio.play(sound_wipe, 3); break;
    case happening::stays: case happening::absorbed: audio.play(sound_blockstress, 5); break;
    case happening::turned_left: play_turn(left, sound_turnleft); break;
    case happening::turned_right: play_turn(right, sound_turnright); break;
    case happening::judged: audio.play(h.number ? sound_combo1 : sound_wipe, 10); break;
    case happening::won: audio.play(sound_win, 8); break;
    case happening::lost: audio.play(sound_dive_reverse, 10); break;
    default: break;
    }
}
