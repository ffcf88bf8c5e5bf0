// What is heard of a dive besides its music. Sounds that come in quick succession climb in pitch.
#pragma once

#include "game/common.h"
#include "game/mindsurf/surf.h"

class dive_sounds {
public:
    dive_sounds();
    void hear(const surf_run& run);     // once a frame

private:
    struct climbing {                   // each sound a little higher, and down again in time
        emitter from;
        double pitch = 1;
        int falls_in = 0;
        void set(double highest) const { audio.pitch(from, pitch <= highest ? pitch : 2); }
    };

    void hear(const happening& h);
    void relax(int beat);
    void play_turn(climbing& side, sound s);
    void play_drill();
    void play_implant(const happening& h);

    climbing left{.pitch = lowest_turn}, right{.pitch = lowest_turn}, combo, drill;
    int drill_busy = 0, turns_fall_in = 20;
    static constexpr double lowest_turn = .6;
};
