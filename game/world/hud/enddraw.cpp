#include "game/world/hud/enddraw.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/pause.h"
#include "game/shell/room_control.h"
#include "game/shell/screen.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/hud/placing.h"
#include "game/world/hud/touch_buttons.h"
#include "game/world/staging/flashes.h"

namespace {

constexpr kind_traits after_everybody{.rank = 20};      // whoever has a use for a press has had it
const kind_entry<obj_enddraw> enddraw{"obj_enddraw", {
    {"flash1", &obj_enddraw::flash1}, {"flash2", &obj_enddraw::flash2}, {"flash3", &obj_enddraw::flash3},
    {"curtain", &obj_enddraw::curtain}, {"newtopic", &obj_enddraw::newtopic}, {"itemget", &obj_enddraw::itemget},
    {"stuff_request", &obj_enddraw::stuff_request}, {"personclick", &obj_enddraw::personclick}, {"pc_char", &obj_enddraw::pc_char},
    {"pc_pick", &obj_enddraw::pc_pick}, {"zoom", &obj_enddraw::zoom}, {"active", &obj_enddraw::active}, {"spot", &obj_enddraw::spot},
    {"mousemode", &obj_enddraw::mousemode}, {"qn_active", &obj_enddraw::qn_active},
}, after_everybody};

constexpr double over_the_world = -1, over_the_scene = -10;

template <class T> void make_touch_button(double at) {
    if (!stage.exists<T>()) stage.create<T>(0, 0, at);      // it comes along to every room
}

}  // namespace

void obj_enddraw::create() {
    depth = over_the_world;
    make_touch_button<obj_ui_inspection_button>(depth);
    make_touch_button<obj_ui_interactive_button>(depth);
}

void obj_enddraw::on_alarm(int which) {
    switch (which) {
    case pointer_is_on_thing: mousemode = 2; break;
    case pointer_is_free: mousemode = 0; break;
    case pointer_is_on_button: mousemode = 4; break;
    case bag_moves: stuff_request == 2 ? open_bag() : put_bag_away(); break;
    case he_gets_free: get_back(); break;
    case sounds_go_on: audio.resume_all(); break;
    case shatter_ends: stage.clear_effects("Front"); break;
    }
}

// What lay over the room is gone: it is heard again from its first frame.
void obj_enddraw::room_start() {
    press_is_old = true;
    const bool wakes = alarm[he_gets_free] > 0 || alarm[sounds_go_on] > 0;
    if (wakes && !stage.leaving()) audio.resume_all();
}

void obj_enddraw::begin_step() {
    const auto touched = [](button b) {
        const bool pressed = scr_input_mouse_action(mouse_button::left) || scr_input_mouse_action_held(mouse_button::left) ||
                             scr_input_mouse_action_released(mouse_button::left);
        return pressed && button_under_pointer() == b;
    };
    if (scr_input_mouse_action(mouse_button::left) || !scr_input_mouse_action_held(mouse_button::left)) press_is_old = false;
    menu_hover = touched(menu), notes_hover = touched(case_file), inventory_hover = touched(bag);
}

void obj_enddraw::step() {
    if (!session.remember) notes.step();                    // there they couldn't be seen
    qn_active = notes.active();
    depth = qn_active ? over_the_scene : over_the_world;

    if (alarm[shatter_ends] > 0) stage.layer_named("Front").effect.amount = 5 * alarm[shatter_ends];
    if (zoom == 0) open_view();
    if (zoom == 2) close_in();
    stage.write<obj_ui_timer>(&obj_ui_timer::hidden, zoom == 2 || curtain == 1 || flash1 || flash2 || flash3);
    const auto* scene = stage.first<obj_dialoge>();
    stage.write<obj_ui_timer>(&obj_ui_timer::makes_room, scene && scene->over_clock);

    const button clicked = press_buttons();
    if (stage.leaving() || !room_takes_clicks()) return;
    if (asked_to_pause(clicked)) return session.remember ? end_replay() : open_pause_menu();
    if (clicked == bag || (may_ask_for(bag) && scr_input_check_action(action::pad_y))) ask_for_bag();
    else if (clicked == case_file || (may_ask_for(case_file) && scr_input_check_action(action::pad_x))) ask_for_case_file();
    if (stuff_request == 1) take_bag_out();
}

// Escape, Backspace and B are also a no to whatever asks, and B opens the detective's eyes: only keys pause, and only when nobody else hears them.
bool obj_enddraw::asked_to_pause(button clicked) const {
    const bool means_back = scr_input_check_action(action::back);
    if (clicked == menu || scr_input_check_action(action::pad_start)) return true;
    if (session.remember) return means_back || scr_input_mouse_action_released(mouse_button::right);
    return means_back && !player_is_asked() && session.input_state != pad_mode;
}

// A remembered dream is left for good; the case file lies beneath it.
void obj_enddraw::end_replay() const {
    state.inspect = 0, state.wait = 0;
    audio.play(sound_resume, 3);
    go_to_room(room_notes);
}

// --- into a mind -------------------------------------------------------------------------------------------------------------

void obj_enddraw::open_view() {
    if (zoomfactor < 1) stage.view = whole_view;
    zoomfactor = 1;
    zoom = 1;
}

// Slowly first, then faster; towards the detective, as far as the edges of the picture allow.
void obj_enddraw::close_in() {
    constexpr double closest = .25, middle = 540;
    if (zoomfactor <= closest) return;
    if (zoomfactor == 1) whole_view = stage.view;
    zoomfactor -= .2 * (1.01 - zoomfactor);

    camera& v = stage.view;
    v.follow.clear();
    v.width = std::floor(whole_view.width * zoomfactor);
    v.height = std::floor(whole_view.height * zoomfactor);
    const double towards = stage.read<obj_quorvin>(&obj_quorvin::x, whole_view.x + whole_view.width / 2);
    v.x = std::clamp(towards - v.width / 2, whole_view.x, whole_view.x + whole_view.width - v.width);
    v.y = whole_view.y + middle - v.height / 2;
    stage.layer_named("Front").effect.intensity = 1 - zoomfactor;
}

// --- the picture ---------------------------------------------------------------------------------------------------------------

void obj_enddraw::draw_begin() { canvas.clear(black); }

void obj_enddraw::draw_end() {
    notes.draw_dim();
    if (zoom == 2) return;
    if (!session.remember) {
        draw_street_lights();
        draw_curtain();
        draw_darkness();
        write_choice();
        rate_animal_mind();
        announce_topic();
        announce_item();
        draw_buttons();
    }
    move_pointer();
    draw_pointer();
    run_memory_flashes(flash1, flash2, flash3);
}

void obj_enddraw::room_end() { canvas.free(surf), surf = {}; }
