#include "game/world/characters/npc.h"

#include "game/shell/input_actions.h"
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/looks.h"
#include "game/world/characters/person_menu.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/hotspot.h"

namespace {

const kind_entry<obj_npc, obj_talkable> npc{"obj_npc", {{"character", &obj_npc::character}, {"dir", &obj_npc::dir},
    {"mode", &obj_npc::mode}, {"moveto", &obj_npc::moveto}, {"walkspeed", &obj_npc::walkspeed}, {"poscheck", &obj_npc::poscheck},
    {"host", &obj_npc::host}, {"hostrail", &obj_npc::hostrail}, {"pc", &obj_npc::pc}, {"pc_pick", &obj_npc::pc_pick},
    {"confirm_pick", &obj_npc::confirm_pick}, {"idle", &obj_npc::idle}, {"idle_ani", &obj_npc::idle_ani},
    {"graphicsupdate", &obj_npc::graphicsupdate}, {"wait", &obj_npc::wait}}};
const kind_entry<obj_hoststopper> hoststopper{"obj_hoststopper", {{"endpoint", &obj_hoststopper::endpoint},
    {"node_index", &obj_hoststopper::node_index}}};

constexpr talkable_facts how_people_answer{.at_its_right = {0, 330}, .at_its_left = {-330, 0}, .minds_others = true,
                                           .waits_for_control = true, .waits_for_place = true, .shadow_y = 160};

constexpr double there = 10;                    // so near is as good as there
constexpr double guest_is_left_behind = 800, guest_is_beside_him = 60, guest_would_hide_him = 120;

const obj_hoststopper* node_at(double x) {
    for (const obj_hoststopper* n : stage.all<obj_hoststopper>())
        if (std::abs(n->x - x) < there) return n;
    return nullptr;
}

// The next one on a host's way, once he is there; or almost, where the detective stands in front of it.
const obj_hoststopper* next_node_reached(const obj_npc& host) {
    const auto* he = stage.first<obj_quorvin>();
    const double to_guest = he ? (he->x - host.x) * host.dir : -1;
    const bool comes_up_to_him = to_guest > 0 && to_guest <= guest_would_hide_him;
    for (const obj_hoststopper* n : stage.all<obj_hoststopper>()) {
        if (n->node_index == state.hostnode) continue;
        const double to_node = (n->x - host.x) * host.dir;
        const bool is_hidden = comes_up_to_him && to_node > 0 && std::abs(he->x - n->x) < guest_would_hide_him;
        if (std::abs(to_node) < there || is_hidden) return n;
    }
    return nullptr;
}

}  // namespace

obj_npc::obj_npc() : obj_talkable(how_people_answer), idle(300 + random_below(300)) {}

void obj_npc::create() { depth = 199; }         // just behind the detective

void obj_npc::on_alarm(int which) {
    switch (which) {
    case turn_ends:
        mode = moveto || host == guiding_host ? walking : standing;
        dir = -dir;
        image_index = 0;
        break;
    case gesture_goes_on: return go_on_with_gesture(*this);
    case hands_over: return hand_over(*this);
    case zooms_in: return zoom_into_detective();
    case fades_out: return fade_into_mind();
    default: go_on_with_pose(*this, which);
    }
}

void obj_npc::step() {
    if (stage.leaving()) return;
    press.listen();
    explain_people();
    obj_talkable::step();
    run_menu();
    if (host == waiting_host) wait_for_guest();
    walk();
    if (!wait) {
        if (graphicsupdate) choose_pose(*this);
        sound_steps(*this);
    }
    if (!moveto && host != guiding_host) poscheck = 0;
}

// --- on his feet -------------------------------------------------------------------------------------------------------

void obj_npc::turn_round() {
    if (mode == turning) return;
    if (!facts_of(*this).turns) dir = -dir;
    else mode = turning, alarm[turn_ends] = 7;
}

// A resident turns to his guest, and goes ahead when the guest has left him behind. After a talk he is found where he stood.
void obj_npc::wait_for_guest() {
    locked = 0;
    if (const auto* node = node_at(x)) hostrail = node->endpoint, state.hostnode = node->node_index;
    const auto* he = stage.first<obj_quorvin>();
    if (!he || mode != standing) return;
    const double away = std::abs(he->x - x);
    const int towards_him = he->x > x ? 1 : -1;
    if (highlight != dark || away <= guest_is_left_behind) {
        if (away > guest_is_beside_him && dir != towards_him) turn_round();
        return;
    }
    if (hostrail == 0 || hostrail == -towards_him) dir = towards_him, host = guiding_host, mode = walking, locked = 1;
}

void obj_npc::walk() {
    if (host == guiding_host) {
        if (const auto* node = next_node_reached(*this)) {
            state.hostnode = node->node_index, hostrail = node->endpoint;
            return stand_still();
        }
    } else if (!moveto) {
        if (mode == walking) mode = standing;
        return;
    } else if (std::abs(x - moveto) < there) {
        return stand_still();
    }
    if (moveto && (moveto > x) != (dir == 1)) turn_round();
    if (mode == standing) mode = walking;
    if (mode == walking && !step_along_floor(*this, walkspeed * dir)) stand_still();
}

void obj_npc::stand_still() {
    moveto = 0, mode = standing;
    if (host == guiding_host) host = waiting_host, locked = 0;
}

// --- how he answers ----------------------------------------------------------------------------------------------------

// A person lights up only under a finger or a button that is down: the street would glitter otherwise. In a dream there is nothing
// else to be found.
// By pad, who stands before stairs means them and nobody beside them, unless he looks somebody in the face, as after a talk.
bool obj_npc::aimed_at() const {
    constexpr double clearly = 40, talk_apart = 190;
    if (he_points_by_standing()) {
        const bool face_to_face = he_faces_it() && std::abs(stage.read<obj_quorvin>(&obj_quorvin::x, x) - x) < talk_apart;
        return he_is_near() && (face_to_face || !obj_hotspot::one_is_nearer_than(*this, clearly));
    }
    return (press.down() || state.dreams) && hit(stage.pointer_x, stage.pointer_y);
}
bool obj_npc::is_pointed_at() const {
    return may_answer() && (he_points_by_standing() ? highlight == lit : hit(stage.pointer_x, stage.pointer_y));
}
bool obj_npc::clicked() const { return press.begun() || (session.input_state == mouse_mode && press.ended() && press.was_short()); }

void obj_npc::called() {
    const room here = stage.current_room();
    const double his_x = stage.read<obj_quorvin>(&obj_quorvin::x, x);
    const bool no_room_to_turn = here == room_seanhouse_kitchen || (here == room_robin_lie && his_x > x);
    if (facts_of(*this).turns && !no_room_to_turn && his_x != x && (his_x > x) != (dir == 1)) turn_round();
}

double obj_npc::spot() const {
    constexpr double beside = 160;
    const room here = stage.current_room();
    auto side = facts_of(*this).talks_from;
    if (here == room_hostel_lobby) side = look_facts::right;
    if (here == room_seanhouse_kitchen || here == room_robin_lie) side = look_facts::left;
    if (side == look_facts::his_side)
        side = stage.read<obj_quorvin>(&obj_quorvin::x, x) > x ? look_facts::right : look_facts::left;
    return side == look_facts::right ? x + beside : x - beside;
}

// --- his picture -------------------------------------------------------------------------------------------------------

void obj_npc::draw() {
    if (shadow && !pc) canvas.sprite(spr_peopleshadow, 0, x + facts->shadow_x, y + facts->shadow_y);
    if (pc) {
        canvas.blending(blend::add);
        canvas.sprite(spr_shine, 0, x, y);
        canvas.blending(blend::normal);
        if (pc < 4) canvas.sprite(only_talks(*this) ? spr_pc_pop_locked : spr_pc_pop, std::floor(pc) - 1, x, y + menu_y);
    }
    if (shines() && state.dreams) draw_outline();
    draw_self();
    if (shines() || pc) draw_glow();
    if (highlight == lit && !pc) draw_prompt();
}

void obj_npc::draw_end() { draw_person_menu(*this); }
