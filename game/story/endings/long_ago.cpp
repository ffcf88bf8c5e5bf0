// The other ending, as it really was: the chief and Ken beside Alex in the street, and in the Sucos' kitchen the chief, who explains it
// to Benji, while somebody sits in the shadow.
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/story/endings/actor.h"

namespace {

constexpr actor_row kitchen[] = {
    {.kind = "obj_benji_end", .shadow_y = 160, .gestures = {{0, {{0, 20, .1}}, 0}, {1, {{0, 64, .2}, {12, 15}, {6.8, 25, -.2}}}}},
    {.kind = "obj_chief", .shadow_y = 385, .shadow_x = 176,
     .gestures = {{0, {{3, 15, -.2, spr_chief_think}, {0}}, -1, 4}, {1, {{0, 15, .2, spr_chief_think}, {3, 30, .2}}, 1},
                  {2, {{0, 14, .2, spr_chief_turn}, {2}}, -1, 4}}},
};
const actors<> kitchen_kinds(kitchen);

struct obj_zach_end : instance {
    enum { sits_in_shadow, is_seen, looks_up };
    int mode = sits_in_shadow;
    void step() override {
        if (mode != is_seen || (shadow -= .025) > 0) return;
        mode = looks_up, image_speed = .2, alarm[0] = 54;
    }
    void on_alarm(int) override { image_index = 10, image_speed = 0; }
    void draw() override {
        draw_self();
        if (shadow > 0) canvas.sprite(spr_zach_end_shadwo, 0, x, y, {.alpha = shadow});
    }

private:
    double shadow = 1;
};
const kind_entry<obj_zach_end> zach{"obj_zach_end", {{"mode", &obj_zach_end::mode}}};

// In the street. If Alex sat in the cell, he only lies there as it really was.
struct obj_corpse_alex : instance {
    int bw = 0;                         // 1: the chief and Ken stand beside him
    void create() override {
        if (state.day < 6) stage.destroy(*this);
    }
    void draw() override {
        if (state.currentlyincell != alex || session.bw) draw_self();
        if (!bw) return;
        canvas.sprite(spr_peopleshadow, 0, 6203, 901);
        canvas.sprite(spr_peopleshadow, 0, 6634, 970);
        canvas.sprite(spr_chief_cs, 0, 6205, 722);
        canvas.sprite(spr_ken_stand, 0, 6631, 807);
    }
};
const kind_entry<obj_corpse_alex> alexs_body{"obj_corpse_alex", {{"bw", &obj_corpse_alex::bw}}};

}  // namespace
