// Marry from the lab. She takes things to examine, and gives back what she has found out.
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/quorvin.h"

#include <utility>

namespace {

const kind_entry<obj_marry, obj_talkable> marry{"obj_marry", {{"mode", &obj_marry::mode}, {"idle", &obj_marry::idle},
    {"position", &obj_marry::position}}};

constexpr talkable_facts how_marry_answers{.at_its_right = {0, 250}, .at_its_left = {-250, 0}, .minds_others = true,
                                           .waits_for_control = true, .waits_for_place = true, .shadow_y = 162};

enum { gesture, stands_again };                 // alarms

// Her position at the crime scene, camera in hand,
enum { looks_for_a_view, takes_a_photo, holds_still, lowers_the_camera, turns_to_him, faces_him, turns_back };
// … and beside the body.
enum { leans_in, leans_out, looks_up = 3, looks_at_him };

constexpr int photo_comes_at = 100;
constexpr double leaves_her_alone = 300, lost_interest = 350;       // so far away from her

void go_on(obj_marry& she, int position, int frames) { she.position = position, she.alarm[gesture] = frames; }

double his_x(const obj_marry& she) { return stage.read<obj_quorvin>(&obj_quorvin::x, she.x); }

void work_with_camera(obj_marry& she) {
    const double away = his_x(she) - she.x;     // he comes from the right
    switch (she.position) {
    case looks_for_a_view:
        if (away <= leaves_her_alone) take_pose(she, spr_marry_turn, 0, .2), go_on(she, turns_to_him, 20);
        else if (++she.idle == photo_comes_at) take_pose(she, spr_marry_photo, 0, .2), go_on(she, takes_a_photo, 29);
        break;
    case holds_still:
        if (++she.idle >= photo_comes_at || away <= leaves_her_alone)
            take_pose(she, spr_marry_trans, 0, .2), go_on(she, lowers_the_camera, 15);
        break;
    case faces_him:
        if (away > lost_interest) take_pose(she, spr_marry_turnback, 0, .2), go_on(she, turns_back, 10);
        break;
    }
}

void end_camera_gesture(obj_marry& she) {
    const int pause = -random_whole(0, 50);
    if (she.position == takes_a_photo) {
        she.image_index = 4, she.image_speed = 0;
        she.position = holds_still, she.idle = pause;
    } else if (she.position == turns_to_him) {
        she.image_index = 4, she.image_speed = 0;
        she.position = faces_him;
    } else {
        take_pose(she, spr_marry_photo, 0, 0);
        she.position = looks_for_a_view, she.idle = pause;
    }
}

void work_by_the_body(obj_marry& she) {
    const double away = std::abs(his_x(she) - she.x);
    if (she.position == looks_at_him) {
        she.image_index = she.x > his_x(she) ? 5 : 4;
        if (away > lost_interest) she.image_index = 3, she.image_speed = -.2, go_on(she, leans_out, 5);
    } else if (she.position != looks_up && away < 250) {
        she.image_index = 3, she.image_speed = .2, go_on(she, looks_up, 9);
    }
}

void end_gesture_by_the_body(obj_marry& she) {
    if (she.position == looks_up) she.position = looks_at_him, she.image_speed = 0;
    else if (she.position == leans_in) she.image_speed = -.2, go_on(she, leans_out, 13);
    else she.image_index = 0, she.image_speed = .2, go_on(she, leans_in, 14);
}

}  // namespace

obj_marry::obj_marry() : obj_talkable(how_marry_answers) {}

void obj_marry::create() {
    if (state.marrylock) highlight = talks;     // nothing more today
    shadow = mode == waits;
    if (mode == waits) return take_pose(*this, spr_marry_stand_left, 0, 0);
    if (mode == photographs) return take_pose(*this, spr_marry_photo, 0, 0);
    take_pose(*this, mode == by_the_body ? spr_marry_sm : spr_marry_sm_regular, 0, .2);
    alarm[gesture] = 14;
}

double obj_marry::spot() const {
    const bool outside_or_at_work = stage.current_room() == room_street || stage.current_room() == room_policestation;
    if (!outside_or_at_work) return x + 160;
    return mode >= by_the_body && his_x(*this) > x ? x + 160 : x - 160;
}

int obj_marry::scene() {
    auto tells_once = [this](story_flag f, int scene) {
        state.knowledge[f] = 1;
        highlight = dark;                       // there is more to say
        return scene;
    };
    if (!state.knowledge[knows_time_of_rebeccas_death] && state.day == 3 && mode >= by_the_body)
        return tells_once(knows_time_of_rebeccas_death, 337);
    if (!state.knowledge[knows_time_of_seans_death] && state.day > 3) {
        state.knowledge[knows_time_of_rebeccas_death] = 1;      // she names both hours
        return tells_once(knows_time_of_seans_death, 638);
    }
    switch (state.marry) {
    case 0: return state.day == 5 ? 641 : std::exchange(state.knowledge[chatted_with_technician], 1) == 0 ? 109 : 639;
    case 1: return state.marrylock = 1, 190;
    case 3: return 640;
    default: return -1;
    }
}

void obj_marry::step() {
    obj_talkable::step();
    if (mode == photographs) work_with_camera(*this);
    else if (mode != waits) work_by_the_body(*this);
    else if (sprite_index == spr_marry_thumbsup_left && image_speed > 0 && image_index >= 2) image_index = 2, image_speed = 0;
}

void obj_marry::on_alarm(int which) {
    if (which == stands_again) return take_pose(*this, spr_marry_stand_left, 0, 0);
    if (which != gesture) return;
    if (mode == photographs) end_camera_gesture(*this);
    else if (mode != waits) end_gesture_by_the_body(*this);
    else image_index = 1.5, image_speed = -.25, alarm[stands_again] = 5;
}

void obj_marry::draw() {
    if (mode == photographs) canvas.sprite(spr_marry_case, 0, x + 220, y + 120);
    obj_talkable::draw();
}
