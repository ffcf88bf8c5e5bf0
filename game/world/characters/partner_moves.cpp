// How the partner walks, turns and bends down, and what is heard of it.
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/staging/effects.h"

namespace {

// The farther he is, the faster she walks; beside him in a scene she takes her time.
struct step_by_distance { double up_to, step, slow_step; };
constexpr step_by_distance steps[] = {{60, 5, 5}, {100, 6, 3}, {180, 8, 4}, {500, 10, 5}, {550, 11, 5}, {600, 12, 6}, {650, 13, 6},
                                      {700, 14, 7}, {1e9, 15, 7}};

// The speeds at which she comes up from her slide, frame by frame.
constexpr double slowing_to_the_right[] = {14, 11, 8, 5}, slowing_to_the_left[] = {8, 6, 4, 2};

}  // namespace

void obj_dadar::show(sprite to_the_left, sprite to_the_right, double frame, double speed) {
    sprite_index = dir == 1 ? to_the_right : to_the_left;
    image_index = frame;
    image_speed = speed;
}

void obj_dadar::go(int side) {
    image_index = 0;
    if (dir == side) {
        mode = walking;
        return;
    }
    mode = turning;
    show(spr_dadar_turn_right, spr_dadar_turn_left, 0, 0);
    alarm[turn_goes_on] = 3;
}

void obj_dadar::halt() {
    mode = standing;
    idle = 0;
}

double obj_dadar::pace() const {
    constexpr double calm = 5, rushes_up = 35;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return 10;
    if (he->sprint) return he->dir == dir && he->mode == obj_quorvin::walking && !in_front(40) ? rushes_up : calm;
    const auto* row = std::begin(steps);
    while (std::abs(he->x - x) > row->up_to) ++row;
    return slowwalk ? row->slow_step : row->step;
}

void obj_dadar::walk() {
    walkspeed = pace();
    if (go_through_door() || (!moveto && pick_up_butt())) return;
    if (!step_along_floor(*this, dir * walkspeed) || (!moveto && has_gone_far_enough())) moveto = 0, halt();
}

// Unless she is sent into the doorway itself.
bool obj_dadar::go_through_door() {
    if (moveto && std::abs(moveto - x) < through_it) return false;
    const double next = x + dir * walkspeed;
    if (!(dir == 1 ? stage.touches<obj_doortrigger_left>(*this, next, y) : stage.touches<obj_doortrigger_right>(*this, next, y))) return false;
    mode = opens_door;
    show(spr_dadar_door_left, spr_dadar_door_right, 0, .2);
    alarm[door] = 35;
    if (!audio.playing(sound_cloth1)) audio.play(sound_cloth1, 3);
    return true;
}

bool obj_dadar::pick_up_butt() {
    constexpr double arms_length = 82;
    if (!stage.touches<obj_stummel>(*this, x + dir * walkspeed, y)) return false;
    butt = stage.nearest<obj_stummel>(x, y);
    x = butt->x - dir * arms_length;
    mode = picks_up;
    show(spr_dadar_pickup_left, spr_dadar_pickup_right, 0, .25);
    alarm[has_picked_up] = 52;
    if (!audio.playing(sound_cloth1)) audio.play(sound_cloth1, 3);
    return true;
}

// She doesn't stop at once either, and never before she is out of his way.
bool obj_dadar::has_gone_far_enough() {
    constexpr double near = 360, elbow_room = 60, ahead = 800, ahead_of_runner = 150;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return true;
    const double before_him = (x - he->x) * dir;
    if (he->sprint) return before_him > ahead_of_runner;
    if (before_him > ahead) return true;
    if (std::abs(x - he->x) >= near * wascovering || (he_looks() && in_front(elbow_room))) return false;
    delay -= random_whole(3, 5) + (he_looks() ? 2 : 0);
    if (delay > 0) return false;
    delay = 0;
    return true;
}

void obj_dadar::slide() {
    mode = slides;
    visible = true;
    image_index = 0;
    walkspeed = 16;
}

void obj_dadar::slide_on() {
    const bool free = step_along_floor(*this, dir * walkspeed);
    if (free && --walkspeed > 0) return;
    halt();
    movelock = 0;
}

void obj_dadar::choose_pose() {
    if (mode == standing) {
        constexpr int arriving[] = {0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2};         // by idle, from 1
        if (idle >= 1 && idle <= 11) show(spr_dadar_trans_left, spr_dadar_trans_right, arriving[idle - 1], 0);
        else show(spr_dadar_stand, spr_dadar_stand, dir == 1, 0);
    } else if (mode == walking) {
        show(spr_dadar_walk_left, spr_dadar_walk_right, image_index, .025 * walkspeed);
    } else if (mode == slides) {
        const auto& marks = dir == 1 ? slowing_to_the_right : slowing_to_the_left;
        const auto frame = std::count_if(std::begin(marks), std::end(marks), [this](double mark) { return walkspeed <= mark; });
        show(spr_dadar_sprint_end_left, spr_dadar_sprint_end_right, static_cast<double>(frame), 0);
    }
}

void obj_dadar::make_steps() {
    const int frame = static_cast<int>(image_index);
    const bool walks = sprite_index == spr_dadar_walk_left || sprite_index == spr_dadar_walk_right;
    const bool turns = sprite_index == spr_dadar_turn_left || sprite_index == spr_dadar_turn_right;
    if (!visible || alarm[footstep] != -1 || !(walks ? frame == 1 || frame == 5 : turns && frame == 0)) return;
    alarm[footstep] = 10;
    audio.play(pick({sound_conc_hard1, sound_conc_hard2, sound_conc_hard3}), 6);
}
