// What a menu hears, whatever the device. After an input that did something it rests for a moment: a direction that is
// held goes on step by step, and one press never does two things.
#pragma once

#include "game/common.h"

class menu_input {
public:
    bool up = false, down = false, left = false, right = false;   // held
    bool confirm = false, back = false, menu = false;             // pressed in this frame
    bool pointing = false;           // the pointer moved or was used: it tells what is chosen. Otherwise keys do

    void begin_frame(bool any_device = false);   // true: left and right count on devices that are not in use, too
    void end_frame();
    void accept();                   // it did something

    bool resting() const { return delay > 0; }
    // A choice is made: on a pad by the press, otherwise by letting go, so that a finger may still slide off.
    bool chosen() const;
    bool backed() const;

private:
    void forget();

    int delay = 0;                   // frames
    double last_x = -1, last_y = -1;
    // Pressed in this menu, and nothing has come of it yet.
    bool confirm_open = false, back_open = false;
};
