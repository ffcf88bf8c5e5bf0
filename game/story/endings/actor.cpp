#include "game/story/endings/actor.h"

static const kind_entry<obj_actor> actor{"obj_actor", {{"mode", &obj_actor::mode}}};

void obj_actor::create() {
    if (row.depth) depth = *row.depth;
    if (row.look) sprite_index = row.look;
}

void obj_actor::step() {
    for (const gesture_row& g : row.gestures) {
        if (g.asked != mode) continue;
        mode = moves, afterwards = g.rests_in;
        moving.begin(*this, g);
        return come_to_rest();
    }
}

void obj_actor::on_alarm(int which) {
    moving.on_alarm(*this, which);
    come_to_rest();
}

void obj_actor::come_to_rest() {
    if (mode == moves && !moving.playing()) mode = afterwards;
}

void obj_actor::draw() {
    if (row.shadow_y) canvas.sprite(spr_peopleshadow, 0, x + row.shadow_x, y + *row.shadow_y);
    draw_self();
}
