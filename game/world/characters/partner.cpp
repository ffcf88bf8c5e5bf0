#include "game/world/characters/partner.h"

#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/strip.h"
#include "game/world/hud/touch_buttons.h"
#include "game/world/staging/effects.h"

namespace {

constexpr kind_traits after_him{.rank = 11};
const kind_entry<obj_dadar> dadar{"obj_dadar", {
    {"dir", &obj_dadar::dir}, {"mode", &obj_dadar::mode}, {"moveto", &obj_dadar::moveto}, {"walkspeed", &obj_dadar::walkspeed},
    {"slowwalk", &obj_dadar::slowwalk}, {"movelock", &obj_dadar::movelock}, {"idle", &obj_dadar::idle},
}, after_him};

// Where she doesn't stay: one wants to see the arrow there.
constexpr const char* ways[] = {
    "obj_bar_entry", "obj_cade_house_entry", "obj_caravan_entry", "obj_crimescene_entry", "obj_crimescene_ff_entry", "obj_garden_entry",
    "obj_giftshop_entry", "obj_goodmanhouse_entry", "obj_hostel_entry", "obj_sean_house_entry", "obj_suco_house_entry",
    "obj_sucohouse_garden_entry", "obj_woods_entry", "obj_cadehouse_exit", "obj_caravan_exit", "obj_goodmanhouse_exit", "obj_hostel_exit",
    "obj_lilys_exit", "obj_seanhouse_exit", "obj_stairs_exit", "obj_sucohouse_exit", "obj_sucohouse_garden_exit", "obj_treehouse_exit",
    "obj_normaldoor", "obj_sucohouse_downstairs", "obj_treehouse_ladder_up", "obj_lockedstaffdoor", "obj_noacces_door",
};

constexpr int looks_out_every = 10;
constexpr double calls_her = 330;       // when he is so far away, she follows
constexpr int reads_for = 90;           // frames

}  // namespace

void partner_makes_way(double x) {
    constexpr double beside_it = 180, aside = 240;
    for (obj_dadar* she : stage.all<obj_dadar>())
        if (std::abs(she->x - x) < beside_it) she->moveto = x + (she->x > x ? aside : -aside);
}

void partner_stands_behind(double spot, double whom) {
    constexpr double elbow_room = 60, behind = 170, step = 40, far_behind = 450;
    const int side = spot < whom ? -1 : 1;
    for (obj_dadar* she : stage.all<obj_dadar>()) {
        if ((she->x - spot) * side >= elbow_room) continue;
        double away = behind;
        while (away < far_behind && she->hides_something(spot + side * away)) away += step;
        she->moveto = spot + side * (away < far_behind ? away : behind);
    }
}

void obj_dadar::create() {
    depth = 198;
    mask_index = spr_dadar_stand;
    alarm[looks_out] = looks_out_every;
}

void obj_dadar::on_alarm(int which) {
    switch (which) {
    case turn_goes_on:
        if (image_index == 0) {
            image_index = 1;
            alarm[turn_goes_on] = 3;
            break;
        }
        dir = -dir;
        image_index = 0;
        mode = he_looks() || movelock ? standing : walking;
        break;
    case has_picked_up:
        halt();
        audio.play(sound_cloth2, 3);
        break;
    case phone:
        if (mode == takes_phone) mode = on_phone, show(spr_dadar_sp_left2, spr_dadar_sp_right2, 0, .2);
        else if (mode == puts_phone_away) halt();
        break;
    case door:
        if (mode == opens_door) {
            mode = passes_door;
            alarm[door] = 12;
            step_along_floor(*this, dir * through_it);
            show(spr_dadar_trans_left, spr_dadar_trans_right, 0, .25);
        } else if (mode == passes_door) {
            mode = walking;
        }
        break;
    case looks_out:
        alarm[looks_out] = looks_out_every;
        if (mode == standing) covering = is_squeezed() || (state.inspect.free() && hides_something(x));
        break;
    }
}

void obj_dadar::step() {
    if (stage.current_room() == room_inventory) {
        visible = false;
        return;
    }
    tells_where = is_spoken_to() ? reads_for : std::max(0, tells_where - 1);
    if (moveto) go_to_target();
    else if (mode == standing && !movelock) decide();
    else if (mode == on_phone) think_of_leaving_phone();

    if (mode == walking) walk();
    if (mode == slides) slide_on();
    if (mode == picks_up && image_index == 8 && butt) stage.destroy(*butt.get());

    const auto* he = stage.first<obj_quorvin>();
    if (he && he->sprint >= 2 && he->sprint <= 4) x = he->x;       // he has her by the hand
    choose_pose();
    make_steps();
}

void obj_dadar::draw() {
    if (mode != opens_door) canvas.sprite(spr_peopleshadow, 0, x, y + 224);
    draw_self();
}

void obj_dadar::draw_end() {
    constexpr int in_the_evening = 531;
    constexpr double smaller_than_he = 50;
    if (tells_where && state.inspect.free() && !state.wait) tell_above(x, y + above_head + smaller_than_he, in_the_evening);
}

// Whoever wants to give her something to do looks for her here. Nobody else has had a use for that press.
bool obj_dadar::is_spoken_to() {
    constexpr int last_tasks = 4;           // on Friday evening
    constexpr double close = 250;
    press.listen();
    const auto* he = stage.first<obj_quorvin>();
    if (!he || he->inspection || !state.inspect.free() || !room_takes_clicks() || state.day == 0 || state.day > last_tasks) return false;
    if (he_points_by_standing()) return scr_input_check_action(action::confirm) && he->faces(x) && std::abs(x - he->x) < close;
    return press.ended() && press.was_short() && !pressed_on_a_button() && hit(stage.pointer_x, stage.pointer_y);
}

// --- what she wants ----------------------------------------------------------------------------------------------------

bool obj_dadar::he_looks() {
    return stage.read<obj_quorvin>(&obj_quorvin::inspection, 0) || stage.read<obj_enddraw>(&obj_enddraw::personclick, 0);
}

bool obj_dadar::in_front(double distance) const {
    const auto* he = stage.first<obj_quorvin>();
    return he && (x - he->x) * he->dir > -distance;
}

bool obj_dadar::is_squeezed() const {
    constexpr double elbow_room = 70;
    constexpr int has_come_to_stand = 10;
    const auto* he = stage.first<obj_quorvin>();
    return he && state.inspect.free() && he->mode == obj_quorvin::standing && he->idle >= has_come_to_stand && std::abs(x - he->x) < elbow_room;
}

bool obj_dadar::hides_something(double there) const {
    constexpr double body = 85;
    for (const char* people : people_in_town)
        for (const instance* it : stage.all(people))
            if (std::abs(it->x - there) < body || it->bounds().overlaps(bounds_at(there, y))) return true;
    return std::any_of(std::begin(ways), std::end(ways), [=, this](const char* name) {
        const kind* k = kind_named(name);
        return k && stage.at(*k, there, y);
    });
}

// As near to him as can be, and before him only when it's far to go behind his back.
std::optional<double> obj_dadar::free_place() const {
    constexpr double nearest = 120, farthest = 750, step = 30, detour = 150;
    constexpr double turns_there = 40;      // she stops short of it, and comes a step nearer when she turns to him
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return {};
    const auto is_free = [&](double there) {
        return floor_reaches(he->x, there) && !hides_something(there - turns_there) && !hides_something(there + turns_there);
    };
    for (double away = nearest; away <= farthest; away += step) {
        const double behind = he->x - he->dir * away, before = he->x + he->dir * (away - detour);
        if (is_free(behind)) return behind;
        if (away - detour >= nearest && !he_looks() && is_free(before)) return before;
    }
    return {};
}

void obj_dadar::go_to_target() {
    constexpr double there = 15;
    const int side = x < moveto ? 1 : -1;
    if (std::abs(moveto - x) < there) {
        moveto = 0;
        if (mode == walking) halt();
    } else if (mode == on_phone) {
        put_phone_away();
    } else if (mode == standing || (mode == walking && dir != side)) {
        go(side);
    }
}

void obj_dadar::decide() {
    constexpr int patience = 380;
    ++idle;
    if (!make_way() && !fetch_butt()) follow();
    if (mode == standing && idle == patience) take_phone();
}

// She finds a free place; while he looks around, behind his back.
bool obj_dadar::make_way() {
    constexpr double elbow_room = 60;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return false;
    if (std::exchange(covering, false)) {
        const auto place = free_place();
        if (!place) return false;
        wascovering = 1 + static_cast<int>(std::abs(*place - he->x) / calls_her);       // there she stays
        moveto = *place;
        delay = 0;
        return true;
    }
    if (!he_looks() || !in_front(elbow_room * wascovering)) return false;
    wascovering = 1;
    delay = 50 + random_below(100);
    go(-he->dir);
    return true;
}

// Only what he has left behind.
bool obj_dadar::fetch_butt() {
    constexpr double not_too_far = 500, not_at_his_feet = 100;
    const auto* lies = stage.nearest<obj_stummel>(x, y);
    const auto* he = stage.first<obj_quorvin>();
    if (!lies || !he || std::abs(lies->x - x) >= not_too_far || std::abs(lies->x - he->x) <= not_at_his_feet) return false;
    if (mode == standing) go(lies->x < x ? -1 : 1);
    return true;
}

// Whatever she has made way for, she stays close again as soon as he walks on.
bool obj_dadar::is_left_behind(const obj_quorvin& he) {
    if (he.mode == obj_quorvin::walking) wascovering = 1;
    return std::abs(he.x - x) > calls_her * wascovering;
}

void obj_dadar::follow() {
    constexpr double behind_her = 190, close = 50;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return;

    constexpr double soon = 60, while_he_looks = 1600;
    const double away = he->x - x;
    const int side = away < 0 ? -1 : 1;
    if (is_left_behind(*he)) {
        delay += random_whole(1, 3);
        if (delay >= (he_looks() ? while_he_looks : soon)) go(side);
    }
    if (mode == standing && std::abs(away) > behind_her && side != dir) go(side);
    if (mode == standing && he->sprint == 1 && !he_looks()) go(-away > close * wascovering ? -1 : 1);
    if (mode != standing) delay = std::min(delay, soon);        // it also tells how far she walks on beside him
}

// --- her phone ---------------------------------------------------------------------------------------------------------

void obj_dadar::take_phone() {
    mode = takes_phone;
    show(spr_dadar_sp_left1, spr_dadar_sp_right1, 0, .25);
    alarm[phone] = 12;
    audio.play(sound_cloth1, 3);
}

void obj_dadar::put_phone_away(bool with_sound) {
    if (mode != takes_phone && mode != on_phone) return;
    mode = puts_phone_away;
    show(spr_dadar_sp_left1, spr_dadar_sp_right1, 1.75, -.25);
    alarm[phone] = 7;
    if (with_sound) audio.play(sound_cloth2, 3);
}

void obj_dadar::think_of_leaving_phone() {
    constexpr double elbow_room = 30;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return;
    if (he_looks() && in_front(elbow_room)) put_phone_away();
    else if (fetch_butt()) put_phone_away(false);
    else if (is_left_behind(*he) || is_squeezed()) put_phone_away();
}
