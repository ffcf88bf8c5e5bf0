// A round button with a word above it, as they stand in the corners of the exploration screen, the case file and the bag.
// While it is held it turns red, moves, and its word wobbles.
#pragma once

#include "game/common.h"
#include "game/shell/helpers.h"

class corner_button {
public:
    struct appearance {
        int word = 0;                       // in uitext
        sprite idle;
        int frame = 0;                      // of idle
        sprite held;
        int ink = pale_color, held_ink = quorvin_red_color;
        int held_tint = quorvin_red_color;
        bool on_paper = false;
        double narrow = 1, low = 1;         // the word, where it would be too long
    };
    // Once a frame: true when the pointer lets go on it, after it was pressed there. A press from before doesn't count.
    bool clicked(bool pointer_is_on_it);
    bool held() const { return pressed && under_pointer; }

    void draw(const appearance& a, double x, double y, bool is_held, double alpha = 1);
    void write_word(const appearance& a, double x, double y, bool is_held, double alpha = 1);

private:
    bool pressed = false, under_pointer = false;
    double held_frame = 0, stretch = 0;
};

// The one that leads back, at the lower right.
class corner_back_button {
public:
    bool clicked();                         // once a frame
    bool held() const { return button.held(); }
    void draw(double alpha = 1);

private:
    corner_button button;
};

// The one that leads to the pause menu where the exploration screen isn't: at the upper left, or below if a clock hangs there. Only
// fingers need it: everybody else has a key for that.
class corner_menu_button {
public:
    explicit corner_menu_button(bool below = false) : below(below) {}
    bool is_touched() const;                // a press there means nothing else
    bool clicked();                         // once a frame
    void draw();

private:
    box zone() const;

    bool below;
    corner_button button;
};
