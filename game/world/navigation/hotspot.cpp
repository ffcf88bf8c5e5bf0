#include "game/world/navigation/hotspot.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/touch_buttons.h"
#include "game/world/staging/roombuild.h"

static const kind_entry<obj_hotspot> hotspot{"obj_hotspot", {{"mode", &obj_hotspot::mode}, {"mo", &obj_hotspot::mo}}};

void obj_hotspot::create() {
    if (facts.depth) depth = *facts.depth;
    look();
}

void obj_hotspot::step() {
    if (stage.leaving()) return;
    press.listen();
    if (comes_soon() && scr_input_mouse_action(mouse_button::left)) called_early = hit(stage.pointer_x, stage.pointer_y);
    const bool nothing_came_of_it = mode == arrived && alarm[acts] == -1 && state.inspect.free();
    if (nothing_came_of_it) mode = idle;
    if (mode == idle) {
        const bool was_usable = std::exchange(mo, usable());
        if (mo && !was_usable) lights_up();
        look();
        if ((mo && clicked()) || (called_early && he_may_come() && he_may_leave())) activate();
    }
    if (mode == walks_over && quorvin_arrived()) {
        mode = arrived;
        visible = false;
        alarm[acts] = 1;
        arrive();
    }
}

void obj_hotspot::on_alarm(int which) {
    if (which == acts) act();
}

bool obj_hotspot::in_window() const {
    const auto* he = stage.first<obj_quorvin>();
    return he && std::any_of(facts.windows.begin(), facts.windows.end(), [&](const pad_window& w) {
        return (!w.facing || w.facing == he->dir) && he->x > x + w.from && he->x < x + w.to;
    });
}

bool obj_hotspot::he_may_leave() const {
    const auto* he = stage.first<obj_quorvin>();
    return he && !he->inspection && state.inspect.free() && !state.wait && scene_playing() < 0 && room_has_settled();
}

bool obj_hotspot::one_is_before_him() {
    const auto all = stage.all<obj_hotspot>();
    return std::any_of(all.begin(), all.end(), [](const obj_hotspot* h) { return h->mode == idle && h->in_window(); });
}

bool obj_hotspot::one_is_nearer_than(const instance& it, double by) {
    if (!he_points_by_standing()) return false;
    const double his_x = stage.read<obj_quorvin>(&obj_quorvin::x, it.x);
    const auto away = [his_x](const instance& i) { return std::pair(std::abs(i.x - his_x), i.id()); };
    const auto mark = std::pair(away(it).first - by, it.id());
    const auto all = stage.all<obj_hotspot>();
    return std::any_of(all.begin(), all.end(), [&](const obj_hotspot* h) { return h->mode == idle && h->in_window() && away(*h) < mark; });
}

// A press sets him walking, too, and the picture goes along: the hand doesn't have to follow.
bool obj_hotspot::usable() const {
    if (!he_may_leave()) return false;
    if (he_points_by_standing()) return in_window() && !one_is_nearer_than(*this) && !(facts.minds_others && somebody_is_lit());
    if (pressed_on_a_button()) return false;
    const bool slides_away = alarm[click_window] > 0 && press.rests();
    return (press.down() || facts.under_pointer) && (slides_away || hit(stage.pointer_x, stage.pointer_y));
}

void obj_hotspot::look() {
    visible = mo || (session.interactable_highlight && he_may_leave() && !closed());
    image_speed = visible ? .5 : 0;
    if (!visible) image_index = 0;
    const bool by_pad = visible && session.input_state == pad_mode;
    sprite_index = !by_pad ? facts.lit.mouse : session.input_gamepad == playstation_signs ? facts.lit.playstation : facts.lit.pad;
}

bool obj_hotspot::clicked() {
    if (!room_takes_clicks()) return false;
    if (he_points_by_standing()) return scr_input_check_action(action::confirm);
    constexpr int half_a_second = 16;
    if (press.begun()) alarm[click_window] = half_a_second;
    return he_may_come() && alarm[click_window] > 0 && press.ended();
}

bool obj_hotspot::comes_soon() const { return stage.read<obj_quorvin>(&obj_quorvin::sprint, 0) == obj_quorvin::slides; }

bool obj_hotspot::he_may_come() const {
    const auto* he = stage.first<obj_quorvin>();
    return he && (he->control || he->mode == obj_quorvin::turning);
}

void obj_hotspot::activate() {
    called_early = false;
    use_action(action::confirm);
    audio.play(sound_ui_forward, 10);
    state.inspect = kind_name();
    state.itemsize = 1;
    state.ci_x = x, state.ci_y = y;
    send_quorvin(x + facts.stands_at);
    mode = walks_over;
}

void obj_hotspot::call_it_off() {
    preview_nothing();
    audio.play(sound_resume, 10);
    mode = idle;
    visible = false;
    stage.write<obj_dadar>(&obj_dadar::moveto, 0);      // she needn't make way any more
    state.inspect = 0, state.wait = 0;
    release_quorvin();
}

void obj_hotspot::stand_before_it() {
    stop_quorvin();
    state.wait = 1;
    if (auto* he = stage.first<obj_quorvin>()) take_pose(*he, spr_qv_door, 0, 0);
}
