// Something that drifts through a dream: it fades in to a strength of its own, holds it, fades out and is gone. Whoever makes it
// says how it looks and where it goes.
#pragma once

#include "game/common.h"

struct drifting {
    double appears = .02;               // of its strength, in a frame
    int holds = 100;                    // frames; 0: until it is down there
    double bends = 0;                   // degrees in a frame
    double vanishes = .005;             // as appears
    double down_there = 1e9;            // a height in the room
    double weakest = .5;                // of strengths
    double size = .8;
};

struct obj_drifter : instance {
    explicit obj_drifter(const drifting& how) : facts(how) {}

    void create() override;
    void on_alarm(int) override { part = fades_out; }
    void step() override;

private:
    const drifting& facts;
    enum { fades_in, stays, fades_out } part = fades_in;
    double strongest = 1;
};
