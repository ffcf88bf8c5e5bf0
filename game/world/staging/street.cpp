#include "game/world/staging/street.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/characters/walk_to.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/staging/places.h"

namespace {

const kind_entry<obj_mindmobile> mindmobile{"obj_mindmobile", {{"mode", &obj_mindmobile::mode}}};
const kind_entry<obj_letsnotgothisway> letsnotgothisway{"obj_letsnotgothisway"};
const kind_entry<obj_letsnotgothisway_left, obj_letsnotgothisway> left_end{"obj_letsnotgothisway_left", {{"on", &obj_letsnotgothisway::on}}};
const kind_entry<obj_letsnotgothisway_right, obj_letsnotgothisway> right_end{"obj_letsnotgothisway_right", {{"on", &obj_letsnotgothisway::on}}};
const kind_entry<obj_surfer_zach> surfer_zach{"obj_surfer_zach", {{"mode", &obj_surfer_zach::mode}}};
const kind_entry<obj_camera> camera_target{"obj_camera"};

// --- small things on the ground -------------------------------------------------------------------------------------------

// Sean's body, and the street around it as it looks then.
struct obj_seans_corpse : instance {
    void create() override {
        depth = 550;
        sprite_index = spr_sm_sean_corpse;
    }
    void draw() override {
        canvas.sprite(spr_sm_back_street1, 0, 14723, 0);
        canvas.sprite(spr_sm_back_street2, 0, 15999, 0);
        draw_self();
    }
};
const kind_entry<obj_seans_corpse> seans_corpse{"obj_seans_corpse"};

struct obj_bloodonbombo : instance {};
const kind_entry<obj_bloodonbombo> bloodonbombo{"obj_bloodonbombo"};

// The lost keys catch the light once, when he comes by.
struct obj_street_key_shine : instance {
    enum { waits, brightens, fades };
    int done = waits;

    void create() override { image_alpha = 0; }
    void step() override {
        const auto* he = stage.first<obj_quorvin>();
        if (done == waits && he && !he->inspection && he->x > 20687 && he->x < 20881) done = brightens, image_alpha = .4;
        if (done == waits) return;
        image_alpha += done == brightens ? .1 : -.1;
        if (image_alpha >= .999) done = fades;
        else if (image_alpha <= .001) stage.destroy(*this);
    }
};
const kind_entry<obj_street_key_shine> key_shine{"obj_street_key_shine", {{"done", &obj_street_key_shine::done}}};

struct obj_glitter : instance {
    enum { twinkles = 1 };              // alarm
    void create() override { alarm[twinkles] = 1 + random_whole(0, 30); }
    void on_alarm(int) override {
        image_index = random_whole(0, 6);
        alarm[twinkles] = 1 + random_whole(0, 20);
    }
    void step() override { image_alpha = std::max<int>(alarm[twinkles], 0) / 30.; }
};
const kind_entry<obj_glitter> glitter{"obj_glitter"};

}  // namespace

// --- the car --------------------------------------------------------------------------------------------------------------

void obj_mindmobile::step() {
    ani += .25;
    const auto* he = stage.first<obj_quorvin>();
    constexpr double heard_from = 2000;
    const double distance = he ? std::abs(he->x - x) : heard_from;
    if (distance >= heard_from || stage.leaving()) return;
    if (!audio.playing(sound_mindmobile)) audio.play(sound_mindmobile, 2, true);
    audio.gain(sound_mindmobile, 1 - distance / heard_from);
}

void obj_mindmobile::draw() {
    draw_self();
    if (mode) canvas.sprite(spr_justine_car, ani, x - 295, y - 103);
}

void obj_mindmobile::clean_up() { audio.stop(sound_mindmobile); }

// --- the ends of the way --------------------------------------------------------------------------------------------------

void obj_letsnotgothisway::step() {
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return;
    if (!beyond(he->x)) on = 0;
    else if (!on) stop_him();
}

// Wherever he was going, nothing comes of it.
void obj_letsnotgothisway::stop_him() {
    on = 1;
    stop_quorvin();
    stage.write<obj_quorvin>(&obj_quorvin::inspection, 0);
    stage.write<obj_quorvin>(&obj_quorvin::moveto, 0);
    for (obj_hotspot* it : stage.all<obj_hotspot>()) it->mode = obj_hotspot::idle;
    for (obj_talkable* it : stage.all<obj_talkable>())
        if (it->highlight == obj_talkable::walks_over) it->highlight = obj_talkable::dark;
    state.ci_x = x, state.ci_y = y;
    alarm[refuses] = 2;
}

void obj_letsnotgothisway::on_alarm(int) {
    stop_quorvin();
    state.inspect = kind_name();
    state.wait = 1;
    hold_was_for_moving();
    play_scene(scene());
    if (state.day > 0) stage.write<obj_ui_timer>(&obj_ui_timer::choice, 0);
}

int obj_letsnotgothisway_left::scene() const { return state.day == 0 ? 20 : 786; }
int obj_letsnotgothisway_right::scene() const { return state.day == 0 ? 21 : 787; }

// The first time that he sees the house, the case file explains itself; from then on he can go in.
void obj_letsnotgothisway_right::step() {
    obj_letsnotgothisway::step();
    constexpr double house_is_seen_from = 1588, house_lies_before = 904;
    if (state.tutorial[lesson::doors] || stage.read<obj_quorvin>(&obj_quorvin::x, 0) <= x - house_is_seen_from) return;
    state.tutorial[lesson::doors] = 1;
    add_figure("obj_crimescene_entry", x - house_lies_before, 688, "Back");
    show_card(9);
}

// --- figures of scenes ----------------------------------------------------------------------------------------------------

void obj_surfer_zach::create() {
    depth = 199;
    sprite_index = spr_surferzach_stand;
}

void obj_surfer_zach::step() {
    if (mode != comes && mode != goes) return;
    sprite_index = spr_surferzach_walk;
    image_speed = .2;
    x -= 6;

    enum { next_footstep };
    const int frame = static_cast<int>(image_index);
    if ((frame == 1 || frame == 5) && alarm[next_footstep] == -1) {
        audio.play(pick({sound_conc_soft1, sound_conc_soft2, sound_conc_soft3}), 7);
        alarm[next_footstep] = 6;
    }

    const double his_x = stage.read<obj_quorvin>(&obj_quorvin::x, x);
    if (mode == comes && x < his_x + 250) mode = stands, sprite_index = spr_surferzach_stand, image_index = 0;
    else if (mode == goes && x < his_x - 1200) stage.destroy(*this);
}

void obj_surfer_zach::draw() {
    canvas.sprite(spr_peopleshadow, 0, x, y + 130);
    draw_self();
}

void obj_camera::step() {
    constexpr double end_of_the_way = 6277;
    if (x >= end_of_the_way) x = end_of_the_way, speed(0);
}
