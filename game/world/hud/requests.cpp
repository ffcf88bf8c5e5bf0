// What the buttons of the exploration screen do: the case file, and the partner's bag, which she has to take out first.
#include "game/casefile/case_file.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/partner_at_desk.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/hud.h"
#include "game/world/hud/placing.h"

namespace {

constexpr int bag_comes_out = 28, bag_goes_away = 27;          // frames

// What the technician got, and where her scene goes on: later rows win.
int lab_scene_after_visit() {
    using namespace thing;
    constexpr struct { int thing, step; } answers[] = {
        {note, 32}, {mask, 32}, {photograph, 46}, {lighter, 46}, {identity_card, 46}, {vial, 60}, {cartridge, 78}, {cat_food, 92},
        {glove, 106}, {cassette, 120}, {letter, 134}};
    constexpr int nothing_given = 148, any_other_thing = -1;
    int step = any_other_thing;
    for (const auto& a : answers)
        if (state.lab[a.thing] == lab_work::handed_in) step = a.step;
    const bool anything = std::any_of(state.lab.begin(), state.lab.end(), [](int l) { return l == lab_work::handed_in; });
    return anything ? step : nothing_given;
}

bool partner_is_ready() {
    const auto* she = stage.first<obj_dadar>();
    const auto* at_her_desk = stage.first<obj_dadar_ps>();
    return at_her_desk ? at_her_desk->stuff == obj_dadar_ps::has_it : !she || she->mode == obj_dadar::standing;
}

}  // namespace

bool obj_enddraw::may_ask_for(button b) const {
    const bool free = !state.wait && state.inspect.free() && !stuff_request && !personclick;
    const bool chooses = personclick || state.inspect == "obj_woods_entry";
    if (b == menu) return chooses || scene_playing() != -1 || (!stuff_request && !player_is_asked());
    if (!free) return false;
    const bool in_place = !session.remember && !itemget && !drawtopic;
    return in_place && (b == bag ? !state.dreams : !somebody_is_spoken_of());
}

// A button is pressed as long as the pointer is held on it, and clicked when it lets go there. A press that was meant for a menu over
// this room, or for a talk, isn't meant for a button.
obj_enddraw::button obj_enddraw::press_buttons() {
    const int before = std::exchange(active, none);
    const button b = button_under_pointer();
    const bool down = scr_input_mouse_action(mouse_button::left) || (scr_input_mouse_action_held(mouse_button::left) && !press_is_old);
    if (b != none && down && may_ask_for(b)) active = b;
    press_is_old |= !active && scene_playing() != -1 && scr_input_mouse_action_held(mouse_button::left);
    const bool lets_go = scr_input_mouse_action_released(mouse_button::left);
    return lets_go ? static_cast<button>(active ? active : before) : none;
}

// --- the case file ---------------------------------------------------------------------------------------------------------------

void obj_enddraw::ask_for_case_file() {
    stop_quorvin();
    state.wait = 1;
    alarm[he_gets_free] = 6;
    open_case_file();
}

void obj_enddraw::get_back() {
    audio.resume_all();
    if (scene_playing() != -1) return;             // it holds him, and lets him go
    state.wait = 0;
    release_quorvin();
}

// --- the bag -------------------------------------------------------------------------------------------------------------------------

void obj_enddraw::ask_for_bag() {
    session.givetomarry = 0;                // who left for the title while she waited for something isn't held to it
    audio.play(sound_ui_forward, 5);
    state.inspect = busy::chooses;
    ::ask_for_bag();
}

void obj_enddraw::take_bag_out() {
    constexpr int patience = 90;
    auto* she = stage.first<obj_dadar>();
    if (!partner_is_ready() && ++waits_for_her < patience) return;
    waits_for_her = 0;
    stuff_request = 2;
    alarm[bag_moves] = bag_comes_out;
    audio.play(sound_cloth2, 3);
    if (!she) return;
    she->mode = obj_dadar::bag;
    she->sprite_index = she->dir == 1 ? spr_dadar_stuff_right : spr_dadar_stuff_left;
    she->image_index = 0, she->image_speed = .25;
}

void obj_enddraw::open_bag() {
    stuff_request = 3;
    alarm[bag_moves] = bag_goes_away;
    for (obj_dadar* she : stage.all<obj_dadar>()) she->image_speed = -.25;
    for (obj_dadar_ps* she : stage.all<obj_dadar_ps>()) she->image_speed = -.25;
    open_overlay(room_inventory);
}

void obj_enddraw::put_bag_away() {
    for (obj_dadar* she : stage.all<obj_dadar>()) she->mode = obj_dadar::standing;
    for (obj_dadar_ps* she : stage.all<obj_dadar_ps>()) she->put_bag_away();
    stuff_request = 0;
    if (!std::exchange(session.givetomarry, 0)) {
        state.inspect = 0;
        return release_quorvin();
    }
    const int step = lab_scene_after_visit();
    if (step == 148) set_figures("obj_marry", "highlight", 0);
    else state.marry = 1;
    if (step == -1) end_scene_wait();
    else end_scene_wait(step);
}
