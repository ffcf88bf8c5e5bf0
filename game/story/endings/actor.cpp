#include "game/story/endings/actor.h"

static const kind_entry<obj_actor> actor{"obj_actor", {{"mode", &obj_actor::mode}}};

void obj_actor::create() {
    if (row.depth) depth = *row.depth;
    if (row.look) sprite_index = row.look;
}

void obj_actor::step() { moving.step(*this, mode, row.gestures); }
void obj_actor::on_alarm(int which) { moving.on_alarm(*this, mode, which); }

void obj_actor::draw() {
    if (row.shadow_y) canvas.sprite(spr_peopleshadow, 0, x + row.shadow_x, y + *row.shadow_y);
    draw_self();
}
