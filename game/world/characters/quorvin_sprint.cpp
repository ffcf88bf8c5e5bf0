// On the long street he runs, with his partner in tow.
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"

namespace {

constexpr int fade = 2000;

}  // namespace

// Where and when: not near the ends of the street, and not before it was explained.
bool obj_quorvin::may_run() const {
    return stage.current_room() == room_street && state.tutorial[lesson::sprinting] == 1 && x > 1511 && x < 23133 &&
           state.inspect.free() && !inspection;
}

bool obj_quorvin::wants_to_run() const {
    if (session.input_state == pad_mode) return scr_input_check_action_held(action::next_page);
    return scr_input_mouse_action_held(mouse_button::left) && std::abs(stage.pointer_x - x) > 700;
}

void obj_quorvin::run() {
    if (sprint <= gathers_speed) gather_speed();
    else if (sprint != slides && (!may_run() || (sprint == runs && !wants_to_run()))) slide_to_a_stop();
    if (sprint < takes_her_along) return;

    if (sprint == slides) movespeed -= .5;
    else movespeed = std::min(movespeed + 1, 25.);
    step_along_floor(*this, dir * movespeed);       // on top of his walking
    if (sprint != slides || movespeed > walking_speed) return;
    sprint = no_sprint;
    control = 1;
    image_index = 0;
}

void obj_quorvin::gather_speed() {
    const bool led = session.input_state == pad_mode ? key_to(dir) == held : pointer_leads;
    if (!may_run() || !wants_to_run() || !led) {
        sprint = no_sprint;
        movespeed = walking_speed;
        return;
    }
    sprint = gathers_speed;
    movespeed = std::min(movespeed + 1, 12.);
    auto* she = stage.first<obj_dadar>();
    const double behind = she ? (x - she->x) * dir : 0;
    if (mode != walking || !she || she->dir != dir || behind <= 30 || behind >= 65) return;

    sprint = takes_her_along;
    control = 0;
    image_index = 0;
    alarm[sprint_goes_on] = 16;
    she->movelock = 1;
    she->visible = false;
    audio.gain(session.music3, settings.musicgain, fade);
    audio.play(sound_cloth2, 4);
}

void obj_quorvin::go_on_sprinting() {
    if (sprint == takes_her_along) {
        sprint = off_the_ground;
        image_index = 1;
        step_along_floor(*this, dir * 50);
        alarm[sprint_goes_on] = 15;
    } else if (sprint == off_the_ground) {
        sprint = runs;
    } else if (sprint == slides) {
        audio.play(sound_slide, 4);
    }
}

void obj_quorvin::slide_to_a_stop() {
    sprint = slides;
    movespeed = 21;
    image_index = 0;
    alarm[sprint_goes_on] = 4;
    step_along_floor(*this, dir * 60);
    audio.gain(session.music3, 0, fade);
    for (obj_dadar* she : stage.all<obj_dadar>()) she->slide();
}
