// How the detective comes into a mind: he wades through the water and climbs out before the three doors. Where he came ashore it
// goes on rippling when he walks there.
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/staging/effects.h"

namespace {

struct obj_3doors_fp : obj_ground_mark {
    void create() override {
        obj_ground_mark::create();
        depth = 300;
        image_index = random_whole(0, 1);
    }
};
const kind_entry<obj_3doors_fp, obj_ground_mark> footprint{"obj_3doors_fp"};

struct obj_3doors_entry : instance {
    enum { wades, climbs_out, is_there };
    int done = wades;

    void create() override;
    void room_start() override;
    void on_alarm(int which) override;
    void step() override;

private:
    enum { stands, is_calm };           // alarms
    void ripple(const obj_quorvin& he);
    bool he_has_stood = true;
};
const kind_entry<obj_3doors_entry> entry{"obj_3doors_entry", {{"done", &obj_3doors_entry::done}}};

void obj_3doors_entry::create() {
    depth = 200;
    take_pose(*this, spr_qv_3doors_entry1, 0, .25);
    stage.create<obj_floorend>(808, 712, "Front");
}

// Whoever comes out of a dream stands before its door at once.
void obj_3doors_entry::room_start() {
    if (state.last_door() != door::none) return stage.destroy(*this);
    const kind* dives_deeper = state.was_confronted() > 0 ? kind_named("obj_3doors_plunge") : nullptr;
    if (dives_deeper) return static_cast<void>(stage.replace(*this, *dives_deeper));
    if (done == is_there) return;
    stage.write<obj_quorvin>(&obj_quorvin::visible, false);
    stage.write<obj_quorvin>(&obj_quorvin::control, 0);
    state.inspect = busy::comes_through_water;
}

void obj_3doors_entry::step() {
    constexpr double shore = 630;
    if (done == wades && (x += 1.5) >= shore) {
        done = climbs_out;
        take_pose(*this, spr_qv_3doors_entry2, 0, .25);
        alarm[stands] = 20;
        stage.create<obj_3doors_fp>(895, 829, "Back");
    }
    if (done == climbs_out) x += .5;
    if (done != is_there) return;
    if (const auto* he = stage.first<obj_quorvin>()) ripple(*he);
}

void obj_3doors_entry::on_alarm(int which) {
    if (which == is_calm) return take_pose(*this, sprite_index, 0, 0);
    done = is_there;
    x = std::floor(x);
    take_pose(*this, spr_qv_3doors_entry3, 0, 0);
    state.inspect = 0;
    stage.write<obj_quorvin>(&obj_quorvin::visible, true);
    stage.write<obj_quorvin>(&obj_quorvin::control, 1);
}

// Once each time he sets off near the water.
void obj_3doors_entry::ripple(const obj_quorvin& he) {
    constexpr double near_water = 850;
    if (he.mode == obj_quorvin::standing) he_has_stood = true;
    else if (he_has_stood && he.x < near_water) {
        he_has_stood = false;
        take_pose(*this, sprite_index, 0, .25);
        alarm[is_calm] = 19;
    }
}

}  // namespace
