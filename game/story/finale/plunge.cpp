// The last time that he comes to the three doors he doesn't climb out of the water: he wades in, takes a breath and dives.
#include "game/shell/loader.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"

namespace {

struct obj_3doors_plunge : instance {
    enum { wades, slows_down, takes_breath, dives, is_gone };
    int done = wades;

    void create() override;
    void step() override;
    void on_alarm(int which) override;

private:
    enum { goes_on, splashes };             // alarms
    void go_to_bottom() const;
};
const kind_entry<obj_3doors_plunge> plunge{"obj_3doors_plunge", {{"done", &obj_3doors_plunge::done}}};

void obj_3doors_plunge::create() {
    constexpr double farther_out = 200;
    depth = 200, x -= farther_out;
    take_pose(*this, spr_qv_3doors_entry_final1, 0, .2);
    stage.write<obj_quorvin>(&obj_quorvin::visible, false);
    stage.write<obj_quorvin>(&obj_quorvin::control, 0);
    state.inspect = busy::comes_through_water;
    if (state.person(zozi).mind() == 1) state.doors[3] = state.doors[4] = state.doors[5] = 1;
}

void obj_3doors_plunge::step() {
    constexpr double deep_enough = 400;
    if (done == wades && ++x >= deep_enough) {
        done = slows_down, alarm[goes_on] = 24;
        take_pose(*this, spr_qv_3doors_entry_final3, 0, .25);
    }
    if (done == slows_down) x += .5;
}

void obj_3doors_plunge::on_alarm(int which) {
    if (which == splashes) {
        audio.play(sound_splash, 10);
        return;
    }
    switch (++done) {
    case takes_breath:
        x = std::floor(x), alarm[goes_on] = 40;
        return take_pose(*this, sprite_index, 5, 0);
    case dives:
        alarm[goes_on] = 75, alarm[splashes] = 15;
        return take_pose(*this, spr_qv_3doors_entry_final2, 0, .25);
    case is_gone:
        image_speed = 0, alarm[goes_on] = 60;
        return;
    default: return go_to_bottom();
    }
}

void obj_3doors_plunge::go_to_bottom() const {
    audio.stop(sound_3doorswaves);
    state.inspect = 0, state.wait = 0;
    go_to_room(room_underwater);
}

}  // namespace
