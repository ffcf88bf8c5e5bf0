// What a menu hears, whatever the device. A direction that is held goes on step by step after a longer first pause, however fast
// others are tapped.
// After anything else that did something the menu rests for a moment, so that one press never does two things.
#pragma once

#include "game/common.h"
#include "game/shell/prompt_guard.h"

class menu_input {
public:
    bool up = false, down = false, left = false, right = false;   // one step that way
    bool confirm = false, back = false, menu = false;             // pressed in this frame
    bool pointing = false;           // the pointer moved or was used: it tells what is chosen. Otherwise keys do

    void begin_frame(bool any_device = false);   // true: left and right count on devices that are not in use, too
    void end_frame();
    void moved();                    // a direction did something
    void accept();                   // anything else did
    void question_comes_up();        // it has to be read before it is answered
    void press_only_marked();        // … and nothing was marked: now he sees what the next press will say
    void window_changes();           // under a pointer that nobody moves

    bool resting() const { return delay > 0; }
    // A choice is made: on a pad by the press, otherwise by letting go, so that a finger may still slide off.
    bool chosen() const;
    bool backed() const;

private:
    bool steps(bool& before, bool held);
    void forget();

    prompt_guard guard;
    bool held_up = false, held_down = false, held_left = false, held_right = false;
    bool goes_on = false;            // the last step came from a direction that was held
    int delay = 0, next_step = 0, window_settles = 0;    // frames
    double last_x = -1, last_y = -1;
    // Pressed in this menu, and nothing has come of it yet.
    bool confirm_open = false, back_open = false;
};
