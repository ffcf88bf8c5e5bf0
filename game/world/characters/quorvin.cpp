#include "game/world/characters/quorvin.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/partner.h"
#include "game/world/hud/touch_buttons.h"
#include "game/world/inspectables/item.h"
#include "game/world/staging/effects.h"

namespace {

constexpr kind_traits after_others{.rank = 10};    // where they send him, he goes in the same frame
const kind_entry<obj_quorvin> quorvin{"obj_quorvin", {
    {"dir", &obj_quorvin::dir}, {"mode", &obj_quorvin::mode}, {"control", &obj_quorvin::control}, {"moveto", &obj_quorvin::moveto},
    {"poscheck", &obj_quorvin::poscheck}, {"slowwalk", &obj_quorvin::slowwalk}, {"movespeed", &obj_quorvin::movespeed},
    {"sprint", &obj_quorvin::sprint}, {"idle", &obj_quorvin::idle}, {"smoke", &obj_quorvin::smoke}, {"shadow", &obj_quorvin::shadow},
    {"inspection", &obj_quorvin::inspection}, {"angle", &obj_quorvin::angle}, {"s_alph", &obj_quorvin::s_alph},
    {"gamepad_cursor_x", &obj_quorvin::gamepad_cursor_x}, {"gamepad_cursor_y", &obj_quorvin::gamepad_cursor_y},
    {"wants_to_toggle_inspection_mode", &obj_quorvin::wants_to_toggle_inspection_mode}, {"skip_logic", &obj_quorvin::skip_logic},
}, after_others};

constexpr double there = 10;           // so near is as good as there
constexpr int turn_lasts = 8;

bool is_busy() { return !state.inspect.free(); }

}  // namespace

bool he_points_by_standing() {
    const auto* he = stage.first<obj_quorvin>();
    return session.input_state == pad_mode || (he && he->led_by_keys && !input.down(mouse_button::left) && !input.released(mouse_button::left));
}

void obj_quorvin::create() {
    depth = 197;
    mask_index = spr_qv_stand;         // the same width in every pose
}

void obj_quorvin::on_alarm(int which) {
    switch (which) {
    case turn_ends:
        mirror_gaze();
        dir = -dir;
        if (!is_busy()) control = 1;
        mode = control || moveto ? walking : standing;
        image_index = 0;
        break;
    case pose_rests: case pose_rests_too: image_speed = 0; break;
    case stands_still: mode = standing; break;
    case gets_free: control = 1, moveto = 0; break;
    case sprint_goes_on: go_on_sprinting(); break;
    }
}

void obj_quorvin::step() {
    if (stage.current_room() == room_inventory) {
        visible = false;
        control = 0;
        return;
    }
    if (wants_to_toggle_inspection_mode) {
        wants_to_toggle_inspection_mode = false;
        if (mode == smoking) put_out_cigarette();
        if (!moveto) answer_toggle(true);
    }
    if (is_busy() || !stage.read<obj_ui_inspection_button>(&obj_ui_inspection_button::hovered, false)) skip_logic = false;
    if (!skip_logic) move();
    if (!state.wait) choose_pose();
    make_steps();
}

void obj_quorvin::move() {
    if (is_busy() && !moveto) control = 0;
    listen();
    run();
    if (moveto) go_to_target();
    else if (control && !state.wait) steer();
    if (!state.wait) {
        if (mode == walking) walk();
        if (mode == turning && !is_busy() && !inspectionturn) drift();        // whoever only looks round stays where he is
        pass_time();
    }
    if (poscheck && !moveto) {
        poscheck = 0;
        end_scene_wait();
    }
}

// --- what the player wants ---------------------------------------------------------------------------------------------

void obj_quorvin::listen() {
    const bool heard = control && !moveto && room_takes_clicks();
    const auto follow = [heard](push& key, bool down) {
        const bool was_down = key == pressed || key == held;
        if (!heard) key = up;
        else if (down) key = was_down ? held : pressed;
        else key = was_down ? released : up;
    };
    constexpr auto no_mouse = mouse_button::none;
    follow(leftbutton, scr_input_left_ui() || scr_input_left_d_pad() ||
                           scr_check_input_button_ui_pressed(key::left, key::a, no_mouse, pad_button::left));
    follow(rightbutton, scr_input_right_ui() || scr_input_right_d_pad() ||
                            scr_check_input_button_ui_pressed(key::right, key::d, no_mouse, pad_button::right));

    constexpr double trembles = 5;
    const bool pointer_moved = std::hypot(input.pointer_x - hand_x, input.pointer_y - hand_y) > trembles;
    const bool uses_pointer = pointer_moved || scr_input_mouse_action_held(mouse_button::left);
    if (wants(-1) || wants(1)) led_by_keys = true, hand_x = input.pointer_x, hand_y = input.pointer_y;
    else if (uses_pointer) led_by_keys = false;

    // Only a press on the ground leads him. It may come too early for him: he answers as soon as he can. One that was meant for a talk
    // leads him when it goes on after that, unless it has run through lines.
    constexpr int a_click = 12;
    const bool lines_run = session.skip_dialog && stage.read<obj_dialoge>(&obj_dialoge::text, 0);
    if (lines_run) pointer_leads = pointer_calls = false, held_since_talk = 0;
    if (scr_input_mouse_action(mouse_button::left)) {
        pointer_leads = pointer_calls = !is_busy() && !pressed_on_a_button() && !tapped_on_shown_thing();
        held_since_talk = scene_playing() != -1;
    } else if (!scr_input_mouse_action_held(mouse_button::left)) {
        pointer_leads = pointer_calls = false, held_since_talk = 0;
    } else if (held_since_talk && scene_playing() == -1 && ++held_since_talk > a_click && !pressed_on_a_button()) {
        held_since_talk = 0, follow_hand();
    }

    const bool called = wants(-1) || wants(1) || scr_input_mouse_action_held(mouse_button::left) ||
        scr_input_check_action_held(action::pad_a) || scr_input_check_action_held(action::pad_b) ||
        scr_input_check_action_held(action::pad_x) || scr_input_check_action_held(action::pad_y);
    if (mode == smoking && called) put_out_cigarette();
}

void obj_quorvin::steer() {
    for (int side : {-1, 1}) {
        const bool alone = !wants(-side), again = key_to(-side) == released;
        if (alone && (key_to(side) == pressed || (key_to(side) == held && again))) set_off(side);
    }
    if (!wants(-1) && !wants(1) && room_takes_clicks()) follow_pointer();
    constexpr double face = 50, body = 85, drifts_back = 24;        // when he turns then
    const bool stepped_aside = std::exchange(steps_aside, mode == walking && !is_driven() && !pointer_leads && hidden_from(x, steps_aside ? body + drifts_back : face));
    if (mode == walking && !is_driven() && !steps_aside) stepped_aside ? turn_to_passed() : halt();

    const bool asked = scr_input_check_action(action::pad_b);
    if (asked) use_action(action::pad_b);              // for others it would mean back
    answer_toggle(asked);
    if (!inspection || session.input_state != pad_mode) return;
    move_cursor();
    if (mode == standing && aims_behind()) turn(), inspectionturn = true;
}

// He goes where the pointer is pressed, and follows while it is held. Once he has stopped there, he waits until it has gone
// a good way.
void obj_quorvin::follow_pointer() {
    constexpr double beside_him = 11, good_way = 71;
    const double goal = led_to(), away = goal - x, was_away = lastmousex - x;
    const int side = away < 0 ? -1 : 1;
    const bool goes_away = away * side > good_way && (dir != side || was_away * side <= good_way);
    if (inspection && aims_behind()) turn(), inspectionturn = true;
    else if (inspection && pointed_item()) pointer_leads = false;           // he is asked whether it's worth a look
    else if (pointer_calls ? away * side > beside_him : pointer_leads && goes_away) set_off(side);
    pointer_calls = false;
    lastmousex = goal;
}

// Whoever he let go of the stick for stands behind him now.
void obj_quorvin::turn_to_passed() {
    constexpr double beside_him = 130;
    const instance* who = hidden_from(x, beside_him);
    halt();
    if (who && !faces(who->x)) turn();
}

const instance* obj_quorvin::hidden_from(double spot, double wide) const {
    if (inspection || state.dreams) return nullptr;
    for (const char* people : people_in_town)
        for (const instance* it : stage.all(people))
            if (it->visible && std::abs(it->x - spot) < wide) return it;
    return nullptr;
}

// He stops beside people, not before them, and beside his partner when she is what is clicked.
double obj_quorvin::led_to() const {
    constexpr double beside = 100;
    const instance* who = hidden_from(stage.pointer_x);
    const auto* she = stage.first<obj_dadar>();
    if (!who && she && !inspection && she->hit(stage.pointer_x, stage.pointer_y)) who = she;
    return !who ? stage.pointer_x : x < who->x ? who->x - beside : who->x + beside;
}

bool obj_quorvin::is_driven() const {
    if (pressed_on_a_button()) return false;
    if (wants(-1) || wants(1)) return wants(dir) && !wants(-dir);
    return pointer_leads && (led_to() - x) * dir > 11;
}

// --- what he does ------------------------------------------------------------------------------------------------------

void obj_quorvin::go_to_target() {
    if (mode == turning) return;
    const double away = moveto - x;
    if (std::abs(away) < there) {
        moveto = 0;
        halt();
        if (is_busy()) control = 0;
        return;
    }
    if (control && !state.wait) set_off(away < 0 ? -1 : 1);
}

void obj_quorvin::set_off(int side) {
    if (mode == walking && dir == side) return;
    image_index = 0;
    if (dir == side) mode = walking;
    else turn();
}

void obj_quorvin::turn() {
    mode = turning;
    control = 0;
    image_index = 0;
    alarm[turn_ends] = turn_lasts;
}

void obj_quorvin::halt() {
    mode = standing;
    idle = 0;
}

void obj_quorvin::walk() {
    const bool slowly = slowwalk || (inspection && !is_busy());
    const double step = dir * (slowly ? 4 : movespeed);
    if (floor_ends(*this, step) || (slowly && !may_stroll())) moveto = 0, halt();
    else x += step;
}

// While he looks around, a press near him is meant for what he looks at.
bool obj_quorvin::may_stroll() const {
    constexpr double near = 640;
    if (!pointer_leads || moveto) return true;
    const double pointer = stage.pointer_x;
    return std::abs(pointer - x) >= near || (dir == 1 ? x > stage.room_width() - near : pointer <= near);
}

void obj_quorvin::drift() {
    constexpr double drifts = 3;
    if (!floor_ends(*this, -dir * drifts)) x -= dir * drifts;
}

// --- when nothing happens ----------------------------------------------------------------------------------------------

void obj_quorvin::pass_time() {
    constexpr int stopped = 11, patience = 380, first_part = 60, second_part = 100, all = 160;
    if (mode == smoking) {
        ++smoke;
        if (smoke == first_part || smoke == second_part) image_index = 0;
        if (smoke < all) return;
        mode = standing;
        idle = -1000;
        drop_butt();
    }
    if (mode != standing || is_busy() || inspection || state.dreams) return;
    if (idle < stopped || state.outdoors) ++idle;
    if (idle < patience) return;
    mode = smoking;
    image_index = 0;
    smoke = 1;
    audio.play(sound_smoke, 2);
}

void obj_quorvin::put_out_cigarette() {
    constexpr int nearly_done = 116;
    mode = walking;
    idle = -500;
    if (smoke > nearly_done) drop_butt();
}

void obj_quorvin::drop_butt() const { stage.create<obj_stummel>(x + 27 * dir, y + 164, "Back"); }
