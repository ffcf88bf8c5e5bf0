#include "game/shell/room_control.h"

#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/state/state.h"

namespace {

enum { guard, hold };                      // alarms
constexpr int guarded_frames = 10, frames_until_skip = 30;

long last_press = 0;                       // a frame
int between_presses = 0;

const kind_entry<obj_control_switcher> control_switcher{"obj_control_switcher", {{"pointer", &obj_control_switcher::pointer}}};

// The screens before a new game only need to know the device.
struct obj_foreword_control_switcher : instance {
    void begin_step() override { scr_update_input_type(); }
};
const kind_entry<obj_foreword_control_switcher> foreword_control_switcher{"obj_foreword_control_switcher"};

// Only developers' builds have them.
void open_or_close(const char* tool) {
    const kind* k = kind_named(tool);
    if (!k) return;
    if (instance* open = stage.first(tool)) stage.destroy(*open);
    else stage.create(*k, 0, 0, 0);
}

}  // namespace

void obj_control_switcher::begin_step() {
    if (talk_on_pressed()) {
        alarm[hold] = frames_until_skip;
        between_presses = static_cast<int>(stage.frame - std::exchange(last_press, stage.frame));
    }
    if (!talk_on_held()) alarm[hold] = -1, session.skip_dialog = 0;   // also when the release was seen by nobody
}

void obj_control_switcher::on_alarm(int which) {
    if (which == hold) session.skip_dialog = 1;
}

void obj_control_switcher::end_step() {
    const auto device = session.input_state;
    scr_update_input_type();
    if (session.input_state != device && talk_on_held()) alarm[hold] = frames_until_skip;       // nobody has heard that press
    if (!pointer) machine.mouse_shown = false;
    if (input.pressed(key::insert)) open_or_close("obj_debug_menu");
    if (input.pressed(key::f12)) open_or_close("obj_debug_gui");
}

void obj_control_switcher::room_start() {
    if (session.ende == 1) {               // the title was chosen in the pause menu over this room
        audio.stop_all();
        audio.play(sound_ui_forward, 10);
        go_to_room(::room_start);
    }
    alarm[guard] = guarded_frames;
}

bool room_takes_clicks() {
    const auto* control = stage.first<obj_control_switcher>();
    return !control || control->alarm[guard] == -1;
}

int frames_between_presses() { return between_presses; }

void hold_was_for_moving() {
    for (auto* control : stage.all<obj_control_switcher>()) control->alarm[hold] = -1;
    session.skip_dialog = 0;
}

bool talk_on_pressed(bool by_pointer) {
    return scr_input_check_action(action::pad_a) || scr_input_keyboard_action(key::space) || scr_input_keyboard_action(key::enter) ||
           (by_pointer && scr_input_mouse_action(mouse_button::left));
}

bool talk_on_held(bool by_pointer) {
    return scr_input_check_action_held(action::pad_a) || scr_input_keyboard_action_held(key::space) ||
           scr_input_keyboard_action_held(key::enter) || (by_pointer && scr_input_mouse_action_held(mouse_button::left));
}

bool line_reader::turns(double& line, int length, bool pressed, bool by_pointer) {
    const bool is_whole = line >= length, seen = has_seen_it(), runs = session.skip_dialog && talk_on_held(by_pointer);
    if (is_whole) ++stands_for;
    if (is_whole && (runs || (pressed && (turns_soon || seen)) || (turns_soon && stands_for > time_for_last_word))) return true;
    if (!pressed && !runs) return false;
    if (!runs) audio.play(sound_ui_forward, 8);
    else if (!audio.playing(sound_ui_quicknote2)) audio.play(sound_ui_quicknote2, 8);
    if (is_whole) turns_soon = true;
    else line = length, stands_for = pressed ? moment_to_see : 0;       // the next press counts, however soon it comes
    return false;
}
