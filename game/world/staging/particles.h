// What drifts in the air of rooms, dreams and the street: motes in the light, sparks, smoke; outside.cpp has the leaves of the woods. It needs
// its point on the room's map. Others throw some in, too:
//
//     if (auto* motes = stage.first<obj_particles_indoor>()) burst(motes->em1, motes->type_red, 100);
//
// The system is session.indoorsys. It belongs to its room, as every system does: it sleeps and ends with it, and nobody has
// to stop or destroy it when the room is left.
#pragma once

#include "game/common.h"

struct obj_particles_indoor : instance {
    particle_type_ref type_red, type_white, type_gray;       // in every room; the others in rooms that have a use for them
    particle_type_ref type_spark, type_line;
    particle_type_ref type_sharp, type_blured, type_small;
    particle_type_ref type_smoke, type_smokeball;
    particle_emitter em1, em2, em3, em4;

    void create() override;
    void step() override;
    void draw() override {}
};

bool something_drifts_in(room r);       // by itself
