// How the player answers the things of the world: by a press on the ground, by pointing in a small menu above somebody, by
// telling whether something is worth its time.
#pragma once

#include "game/common.h"

// A press that began while the place was free. One that answered a menu doesn't count for what lies beneath it.
class place_press {
public:
    void listen();                  // once a frame
    bool down() const { return ours && (begins || holds || ends); }     // also in the frame in which it ends
    bool begun() const { return ours && begins; }
    bool ended() const { return ours && ends; }

private:
    bool ours = false, begins = false, holds = false, ends = false;
};

// Arrows of the keyboard, stick or cross, each push once; and whether the pointer moved or clicked, so that it decides.
class menu_pointing {
public:
    bool left = false, right = false, up = false, down = false;
    bool by_pointer = false;
    bool arrows = true;             // false: they mean something else, only the pointer counts

    void begin() { listen(), last_x = -1; }     // a menu opens: arrows that are held already don't count
    void listen();                  // once a frame

private:
    std::array<bool, 4> held{};
    double last_x = -1, last_y = -1;
};

bool backed_out();                  // Backspace or the right button let go; B. Nobody else sees it

// Is it worth the time? A plate with the price has yes on its left half and no on its right; whoever asks draws it at x, y,
// with the frame that `marked` tells.
enum class answer { none, yes, no, back, beside };      // beside: a click that missed the plate
answer read_answer(menu_pointing& hears, int& marked, double x, double y, double size = 1);

bool affordable(double units);      // else it takes what is left of the day
void preview_price(double units);   // on the clock
void preview_nothing();
