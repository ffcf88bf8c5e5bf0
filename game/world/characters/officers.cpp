#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/quorvin.h"

namespace {

const kind_entry<obj_justeen, obj_talkable> justeen{"obj_justeen"};
const kind_entry<obj_emilia, obj_talkable> emilia{"obj_emilia"};
const kind_entry<obj_emilia_street, obj_talkable> emilia_street{"obj_emilia_street", {{"mode", &obj_emilia_street::mode},
    {"idle", &obj_emilia_street::idle}}};

constexpr talkable_facts how_justeen_answers{.scene = 19};
constexpr talkable_facts how_emilia_answers{.spot_right = -160, .prompt_y = -150};
constexpr talkable_facts how_emilia_answers_on_the_street{.spot_right = -160, .minds_others = true, .waits_for_control = true,
                                                          .shadow_y = 160};

}  // namespace

// --- Justeen -----------------------------------------------------------------------------------------------------------

obj_justeen::obj_justeen() : obj_talkable(how_justeen_answers) {}
void obj_justeen::create() { take_pose(*this, spr_justine_idle, 0, .25); }
void obj_justeen::called() { image_xscale = stage.read<obj_quorvin>(&obj_quorvin::x, x) > x ? -1 : 1; }   // she turns to him
void obj_justeen::on_alarm(int) { take_pose(*this, spr_justine_idle, 0, .25); }

// --- Emilia on the street: stretches now and then ----------------------------------------------------------------------

enum { nods, stretches };                       // alarms
enum { stands, asked_to_nod, head_down, head_deeper, head_up };                 // her mode
constexpr int stretch_comes_at = 200;

obj_emilia_street::obj_emilia_street() : obj_talkable(how_emilia_answers_on_the_street) {}
void obj_emilia_street::create() { take_pose(*this, spr_emilia_stand, 0, 0); }
int obj_emilia_street::scene() { return state.day == 5 ? 752 : 728; }

void obj_emilia_street::step() {
    obj_talkable::step();
    if (mode == asked_to_nod) {
        take_pose(*this, spr_emilia_stand, 1, 0);
        idle = 0, alarm[stretches] = -1;
        mode = head_down, alarm[nods] = 4;
    } else if (mode == stands && state.inspect.free() && idle < stretch_comes_at && ++idle == stretch_comes_at) {
        take_pose(*this, spr_emilia_strech, 0, .2);
        idle = stretch_comes_at + 1, alarm[stretches] = 19;
    }
}

void obj_emilia_street::on_alarm(int which) {
    if (which == nods) {
        if (mode == head_down) image_index = 2, mode = head_deeper, alarm[nods] = 7;
        else if (mode == head_deeper) image_index = 1, mode = head_up, alarm[nods] = 4;
        else if (mode == head_up) image_index = 0, mode = stands;
    } else if (which == stretches) {
        switch (idle++ - stretch_comes_at) {
        case 1: image_index = 3, image_speed = 0, alarm[stretches] = 30; break;
        case 2: image_speed = -.2, alarm[stretches] = 15; break;
        default: take_pose(*this, spr_emilia_stand, 0, 0), idle = pick({-50, -40, -130, -20, 0});
        }
    }
}

// --- Emilia at the station: yawns, and picks at something on her desk ---------------------------------------------------

enum { rests_or_yawns, picks };                 // alarms

namespace {

void rest(obj_emilia& she, int yawns_of, int all) {
    take_pose(she, spr_emilia, 0, 0);
    if (random_whole(1, all) <= yawns_of) she.alarm[rests_or_yawns] = 300 + random_below(50);
    else she.alarm[picks] = 600 + random_below(200);
}

void pick_on(obj_emilia& she) {
    auto go_on = [&she](sprite s, int frames) { take_pose(she, s, 0, .2), she.alarm[picks] = frames; };
    if (she.highlight == obj_talkable::talks) return rest(she, 4, 5);
    if (she.sprite_index == spr_emilia) return she.alarm[rests_or_yawns] = -1, go_on(spr_emilia_pick1, 25);
    if (she.sprite_index == spr_emilia_pick1) return go_on(spr_emilia_pick2, 90);
    if (she.sprite_index == spr_emilia_pick2) return go_on(spr_emilia_pick3, 18);
    if (she.image_index >= 4) return rest(she, 4, 5);
    if (she.image_speed != 0) she.image_index = 3, she.image_speed = 0, she.alarm[picks] = 60;
    else she.image_speed = .2, she.alarm[picks] = 13;
}

}  // namespace

obj_emilia::obj_emilia() : obj_talkable(how_emilia_answers) {}

void obj_emilia::create() {
    take_pose(*this, spr_emilia, 0, 0);
    shadow = 0;
    alarm[rests_or_yawns] = 100;
    if (state.day == 0 && state.talks_with_emilia() == 1) highlight = talks;
}

int obj_emilia::scene() {
    if (state.day > 0) return 607;
    return state.talks_with_emilia()++ == 0 ? 49 : -1;
}

void obj_emilia::on_alarm(int which) {
    if (which == picks) return pick_on(*this);
    if (sprite_index != spr_emilia || highlight == talks) return rest(*this, 2, 3);
    alarm[picks] = -1;
    take_pose(*this, spr_emilia_yawn, 0, .2);
    alarm[rests_or_yawns] = 65;
}

void obj_emilia::step() {
    obj_talkable::step();
    if (highlight == talks && state.inspect.free()) highlight = state.talks_with_emilia() == 0 ? int(dark) : int(done);
    if (alarm[rests_or_yawns] == -1 && alarm[picks] == -1 && highlight != talks) alarm[rests_or_yawns] = 100;
}
