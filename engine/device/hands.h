// Keyboard, mouse, touch and gamepads, through SDL: gathers what happens and gives it out once a frame. SDL's game
// controllers have to be switched on.
#pragma once

#include "engine/input/controls.h"

union SDL_Event;

// Where the game's picture lies in the window, in the units of SDL's mouse events, and how large the interface on it is.
struct picture_place {
    double left = 0, top = 0, width = 1920, height = 1080;
    double interface_width = 1920, interface_height = 1080;
};

void hands_event(const SDL_Event& event);                   // every event of the window's queue
input_sample hands_sample(const picture_place& picture);    // once a frame: all since the last time
