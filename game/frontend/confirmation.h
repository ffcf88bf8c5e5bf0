// Asks whether the player means it: a question in a black box in the middle of the view, with yes and no below it.
// Everything else grows dark. Without a pointer it starts on one of them: on no, where a yes takes something away.
#pragma once

#include "game/frontend/menu_input.h"

struct confirmation {
    enum answer { none, yes, no };

    int question = 0;                // in uitext; 0: nothing is asked
    answer marked = none;

    bool open() const { return question != 0; }
    void ask(int text, answer starts_on, menu_input& hears);
    void close() { question = 0; }

    void listen(menu_input& hears);           // marks an answer
    bool covers(double x, double y) const;    // the box lies there
    void draw();                              // in the current font

private:
    answer first = no;
    box whole, buttons[3];           // by answer, as they were drawn last
};
