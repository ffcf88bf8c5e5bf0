// What is seen and heard of him.
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/staging/effects.h"

namespace {

constexpr double calm = .25, slow = .13;      // frames a game frame

constexpr std::array walks{spr_qv_walk_left, spr_qv_walk_right, spr_qv_insp_walk_left, spr_qv_insp_walk_right, spr_qv_dream_walk};
constexpr std::array turns{spr_qv_turn_left, spr_qv_turn_right, spr_qv_dream_turn};
constexpr std::array treads_it_out{spr_qv_smoke3_left, spr_qv_smoke3_right};

template <std::size_t n> bool among(const std::array<sprite, n>& all, sprite s) { return std::find(all.begin(), all.end(), s) != all.end(); }

}  // namespace

void obj_quorvin::show(sprite s, double speed) {
    sprite_index = s;
    image_speed = speed;
}

void obj_quorvin::show_still(sprite s, int frame) {
    show(s, 0);
    image_index = frame;
}

void obj_quorvin::choose_pose() {
    const bool looks_around = inspection && state.inspect.free();
    if (!inspection) s_alph = std::min(s_alph + .1, .7);
    else if (looks_around) s_alph = std::max(s_alph - .1, 0.);

    if (looks_around && mode == standing) show_still(spr_qv_insp_stand, dir == 1);
    else if (looks_around && mode == walking) show(dir == 1 ? spr_qv_insp_walk_right : spr_qv_insp_walk_left, .2);
    else if (state.dreams == 1) pose_in_dreams();
    else if (sprint >= 2) pose_in_sprint();
    else pose_in_town();
}

void obj_quorvin::pose_in_town() {
    const bool right = dir == 1;
    const double pace = slowwalk ? slow : calm;
    if (mode == standing && idle >= 1 && idle <= 9) show_still(right ? spr_qv_trans_right : spr_qv_trans_left, (idle - 1) / 3);
    else if (mode == standing) show_still(spr_qv_stand, right);
    else if (mode == walking) show(right ? spr_qv_walk_right : spr_qv_walk_left, pace);
    else if (mode == turning) show(right ? spr_qv_turn_left : spr_qv_turn_right, pace);
    else if (smoke < 60) show(right ? spr_qv_smoke1_right : spr_qv_smoke1_left, calm);
    else if (smoke < 100) show(right ? spr_qv_smoke2_right : spr_qv_smoke2_left, .2);
    else show(right ? spr_qv_smoke3_right : spr_qv_smoke3_left, calm);
}

void obj_quorvin::pose_in_dreams() {
    image_xscale = dir;
    const double pace = slowwalk ? slow : calm;
    if (mode == walking) show(spr_qv_dream_walk, pace);
    else if (mode == turning) show(spr_qv_dream_turn, pace);
    else if (idle >= 1 && idle <= 9) show_still(spr_qv_dream_trans, (idle - 1) / 3);
    else show_still(spr_qv_dream_stand, 0);
}

void obj_quorvin::pose_in_sprint() {
    const bool right = dir == 1;
    if (sprint == 2) return show(right ? spr_qv_sprint_start_right : spr_qv_sprint_start_left, calm);
    if (sprint < 5) return show(right ? spr_qv_sprint_right : spr_qv_sprint_left, .15 + .005 * movespeed);
    const double last = movespeed > 17 ? 3 : 6;               // he digs his heels in, then comes up again
    show(right ? spr_qv_sprint_end_right : spr_qv_sprint_end_left, 0);
    if (image_index < last) image_index += .25;
    if (image_index >= 3 && image_index == std::floor(image_index)) stage.create<obj_dust>(x, y + 150, "Back");
}

void obj_quorvin::make_steps() {
    const int frame = static_cast<int>(image_index);
    const bool silent = alarm[footstep] == -1;
    if ((silent && among(walks, sprite_index) && (frame == 2 || frame == 6)) || (among(turns, sprite_index) && image_index == 0) ||
        (among(treads_it_out, sprite_index) && image_index == 9)) {
        alarm[footstep] = 10;
        audio.play(pick({sound_conc_soft1, sound_conc_soft2, sound_conc_soft3}), 7);
    }
    if (silent && (sprint == 3 || sprint == 4) && (frame == 3 || frame == 9)) {
        constexpr std::array hard{sound_conc_hard1, sound_conc_hard2, sound_conc_hard3};
        const int which = random_whole(0, 2);
        alarm[footstep] = 5;
        audio.play(hard[which], 10 - which);
        stage.create<obj_dust>(x, y + 155, "Back");
    }
}

void obj_quorvin::draw() {
    const double darkness = stage.current_room() == room_3doors ? .5 : 1;
    if (shadow == 1) canvas.sprite(spr_peopleshadow, 0, x, y + 160, {.alpha = darkness});
    draw_self();
    look();
    draw_head();
}
