// Small things that come and go in the world.
#pragma once

#include "game/common.h"

// A puff under somebody who runs or slides.
struct obj_dust : instance {
    void create() override;
    void on_alarm(int which) override;
};

// What is left on the ground: of two that touch, the older one goes.
struct obj_ground_mark : instance {
    int fp = 0;                     // higher is newer
    void create() override;
    void step() override;
};
struct obj_stummel : obj_ground_mark {      // the end of a cigarette; the partner picks it up
    void create() override;
};
struct obj_woods_fp : obj_ground_mark {     // a footprint
    void create() override;
};

// Tells that a new way into the woods is known. Create it at depth -999.
struct obj_new_path : instance {
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override {}
    void draw_end() override;
};
