#include "game/shell/prompt_guard.h"

#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"

namespace {

constexpr int a_surprise = 5;       // frames: nobody has seen it yet
constexpr int hand_has_rested = 12; // … and whoever presses again after that isn't hurrying through lines

long last_heard = -1;               // the last frame in which anything listened,
bool too_early = false;             // … and whether some of it still had to be read

}  // namespace

void prompt_guard::begin(int read_in) {
    reading_time = read_in;
    shown = hand_rests = 0, marked = never;
    pressed_x = input.pointer_x, pressed_y = input.pointer_y;
    swallows_yes = swallows_no = read_in != nothing_to_read;       // what is still held was meant for what came before
    last_heard = stage.frame, too_early = swallows_yes;
    began_x = input.pointer_x, began_y = input.pointer_y;
}

// A hand that goes on at the pace of its last presses hasn't noticed anything yet; but nobody is kept waiting for long. A pointer
// that has come over from elsewhere means what it presses.
bool prompt_guard::too_early_to_confirm() const {
    constexpr double elsewhere = 40;
    if (reading_time == nothing_to_read) return false;
    if (reads_on()) return true;
    const bool has_come = session.input_state == mouse_mode && std::hypot(input.pointer_x - pressed_x, input.pointer_y - pressed_y) > elsewhere;
    if (has_come) return shown <= a_surprise;
    return shown < reading_time || (hand_rests < hand_has_rested && !is_old_news());
}

void prompt_guard::press_only_marked() { marked = shown, pace = frames_between_presses(); }

// Now he has to see the mark. Whoever goes on at the pace of his lines hasn't, unless that leaves him time to look; one who answers
// presses sooner than he reads.
bool prompt_guard::reads_on() const {
    constexpr int time_to_look = 30, goes_on_for = 45;
    return marked != never && shown - marked < goes_on_for && hand_rests < time_to_look && hand_rests > .6 * pace;
}

void prompt_guard::listen(bool can_be_answered) {
    ++shown, ++hand_rests;
    if (scr_input_check_action(action::confirm)) {
        swallows_yes = can_be_answered && too_early_to_confirm();
        hand_rests = 0;
        pressed_x = input.pointer_x, pressed_y = input.pointer_y;
    }
    if (scr_input_check_action(action::back) || scr_input_check_action(action::back_by_mouse))
        swallows_no = can_be_answered && reading_time != nothing_to_read && shown <= a_surprise;

    if (std::exchange(last_heard, stage.frame) != stage.frame) too_early = false;
    prompt_guard next = *this;          // whoever sees that it is ready presses in the next frame
    ++next.shown, ++next.hand_rests;
    too_early |= can_be_answered && next.too_early_to_confirm();

    if (swallows_yes) use_action(action::confirm), swallows_yes = scr_input_check_action_held(action::confirm);
    if (!swallows_no) return;
    use_action(action::back), use_action(action::back_by_mouse);
    swallows_no = scr_input_check_action_held(action::back) || scr_input_check_action_held(action::back_by_mouse);
}

bool prompt_guard::hand_stays(double trembles) const { return std::hypot(input.pointer_x - began_x, input.pointer_y - began_y) <= trembles; }

bool prompt_guard::takes_press() { return last_heard != stage.frame || !too_early; }
