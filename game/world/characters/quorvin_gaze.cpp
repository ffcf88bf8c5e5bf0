// Inspection mode: he looks where the player points, and what can be inspected glows in his gaze.
#include "game/dialogue/dialoge.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/screen.h"
#include "game/state/state.h"
#include "game/tools/answers.h"
#include "game/world/characters/quorvin.h"
#include "game/world/inspectables/item.h"

double obj_quorvin::pointed_x() const { return session.input_state == pad_mode ? cursor_x() : stage.pointer_x; }
double obj_quorvin::pointed_y() const { return session.input_state == pad_mode ? cursor_y() : stage.pointer_y; }

// --- on and off --------------------------------------------------------------------------------------------------------

void obj_quorvin::switch_inspection(int on) {
    inspection = on, gaze_rests = false;
    if (on) gamepad_cursor_x = gamepad_cursor_y = target_x = target_y = hspeed_n = vspeed_n = 0;
    else preview_nothing();
}

// There are places and times in which he has no eye for things.
void obj_quorvin::answer_toggle(bool asked) {
    constexpr int free_to_look = 0, day_is_over = 2;
    constexpr int too_late = 43, among_police = 51, in_a_mind = 52;        // scenes
    if (!state.inspect.free()) return;
    const bool dreaming = state.dreams == 1, at_station = stage.current_room() == room_policestation;
    if (asked && !dreaming && !at_station && state.inspectionlocked == free_to_look) return switch_inspection(!inspection);
    if (asked && dreaming) return refuse(in_a_mind);
    if (!asked && !inspection) return;
    if (state.inspectionlocked == day_is_over) {
        switch_inspection(0);
        if (state.tutorial[lesson::day_is_over]) refuse(too_late);
    } else if (at_station) {
        refuse(among_police);
    }
}

void obj_quorvin::refuse(int scene) {
    switch_inspection(0);
    if (!stage.exists<obj_dialoge>()) return;
    mode = standing;
    control = 0;
    state.inspect = busy::hears_remark;
    play_scene(scene);
}

// --- the gaze ----------------------------------------------------------------------------------------------------------

bool obj_quorvin::aims_behind() const {
    if (session.input_state == pad_mode) return dir == 1 ? angle > 120 && angle < 240 : angle > 300 || angle < 60;
    const double behind_him = pointed_item() ? 15 : 100;           // he needn't walk to what he is shown
    return pointer_calls && (stage.pointer_x - x) * dir < -behind_him;
}

// He turns, and his gaze with him; unless he turns because of what he looks at.
void obj_quorvin::mirror_gaze() {
    if (inspection && session.input_state == pad_mode)
        for (double* offset : {&gamepad_cursor_x, &target_x}) *offset = inspectionturn ? *offset + 960 * dir : -*offset;
    if (inspection && state.inspect.free() && !inspectionturn) angle = angle <= 180 ? 180 - angle : 540 - angle;
    inspectionturn = false;
}

void obj_quorvin::look() {
    if (!inspection) angle = dir == 1 ? 0 : 180;
    else if (mode != standing && mode != walking) return;
    else if (!state.inspect.free()) angle = direction_to(x, y, state.ci_x, state.ci_y);
    else angle = direction_to(x, eye_y(), pointed_x(), pointed_y());
}

void obj_quorvin::draw_head() const {
    const bool body_waits_for_it = sprite_index == spr_qv_insp_stand || sprite_index == spr_qv_insp_walk_left || sprite_index == spr_qv_insp_walk_right;
    if (!inspection || mode > walking || !state.inspect.free() || (state.wait && !body_waits_for_it)) return;

    // From looking up to looking down and up again, by the angles at which the next one begins.
    constexpr struct { double at_most; int frame; } heads[] = {{5, 4}, {20, 3}, {35, 2}, {50, 1}, {130, 0}, {145, 1}, {160, 2}, {175, 3},
        {185, 4}, {200, 5}, {215, 6}, {230, 7}, {310, 8}, {325, 7}, {340, 6}, {355, 5}, {360, 4}};
    const auto* head = std::find_if(std::begin(heads), std::end(heads) - 1, [this](auto& h) { return angle <= h.at_most; });
    canvas.sprite(dir == 1 ? spr_qv_insp_head_right : spr_qv_insp_head_left, head->frame, x, y);
}

// --- the cursor of a pad -----------------------------------------------------------------------------------------------

void obj_quorvin::rest_gaze_on(double at_x, double at_y) {
    target_x = gamepad_cursor_x = at_x - (x + 480 * dir);
    target_y = gamepad_cursor_y = at_y - (y - 120);
    hspeed_n = vspeed_n = 0;
    gaze_rests = true;
}

// The stick pushes it, slower near the edges of what he can look at. Left alone, it glides on to a thing close by.
void obj_quorvin::move_cursor() {
    constexpr double dead = .25, fastest = 30, glide = .3, edge_of_view = 60;
    const double furthest = std::min(600., view_width() / 2 - 480 - edge_of_view);
    const double off_centre = x - (stage.view.x + view_width() / 2), lower = y - 800;
    const double h = scr_input_get_axis(pad_axis::right_x), v = scr_input_get_axis(pad_axis::right_y);
    if (std::abs(h) < dead && std::abs(v) < dead) {
        snap_cursor(x - off_centre);
        for (double* speed : {&hspeed_n, &vspeed_n}) *speed = *speed > 6 ? *speed - 5 : *speed < -6 ? *speed + 5 : 0;
    } else {
        gaze_rests = false;
        pushed_right = h, pushed_down = v;
        const double push = std::sqrt(2 * std::abs(h) + 2 * std::abs(v));
        const double room_ahead = std::max(0., -off_centre * dir);                 // he stands with his back to the edge
        const bool at_side = gamepad_cursor_x * dir > 350 + room_ahead && h * dir > 0;          // on the other one he turns round
        const bool at_bottom = gamepad_cursor_y > 250 - lower && v > 0, at_top = gamepad_cursor_y < -550 - lower && v < 0;
        hspeed_n = h / push * (at_side ? (400 + room_ahead - std::abs(gamepad_cursor_x)) / 2 : fastest);
        vspeed_n = v / push * (at_bottom ? (300 - lower - std::abs(gamepad_cursor_y)) / 2
                               : at_top  ? (600 + lower - std::abs(gamepad_cursor_y)) / 2
                                         : fastest);
    }
    target_x += hspeed_n;
    target_y += vspeed_n;
    gamepad_cursor_y += glide * (target_y - gamepad_cursor_y);
    gamepad_cursor_x += glide * (target_x - gamepad_cursor_x);
    const double edge = dir * furthest - off_centre;
    if (gamepad_cursor_x * dir > edge * dir) gamepad_cursor_x = target_x = edge, hspeed_n = 0;
}

void obj_quorvin::snap_cursor(double view_centre) {
    constexpr double close_by = 50, beside_him = 90, to_the_edge = 870;
    const auto* thing = nearest_item(cursor_x(), cursor_y());
    if (!thing || std::hypot(thing->x - cursor_x(), thing->y - cursor_y()) >= close_by) return;
    if ((thing->x - x) * dir <= beside_him || (thing->x - view_centre) * dir >= to_the_edge || thing->y <= 90 || thing->y >= 970) return;
    const double ahead = (thing->x - cursor_x()) * pushed_right + (thing->y - cursor_y()) * pushed_down;
    if (ahead < 0) return;                      // he has just left it
    target_x = thing->x - (x + 480 * dir);
    target_y = thing->y - (y - 120);
}
