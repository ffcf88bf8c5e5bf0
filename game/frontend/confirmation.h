// Asks whether the player means it: a question in a black box in the middle of the view, with yes and no below it.
// Everything else grows dark.
#pragma once

#include "game/frontend/menu_input.h"

struct confirmation {
    enum answer { none, yes, no };

    int question = 0;                // in uitext; 0: nothing is asked
    answer marked = none;

    bool open() const { return question != 0; }
    void ask(int text);
    void close() { question = 0; }

    void listen(menu_input& hears);           // marks an answer
    bool covers(double x, double y) const;    // the box lies there
    void draw();                              // in the current font

private:
    box whole, buttons[3];           // by answer, as they were drawn last
};
