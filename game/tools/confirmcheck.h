// The yes or no that a scene waits for, and what yes costs of the day. It pays, saves where that is worth it, and tells the
// scene where to go on. Scenes open it with ask_for_time() and ask_for_nothing() (game/actions/forms.h).
#pragma once

#include "game/tools/answers.h"

struct obj_confirmcheck : instance {
    // What yes costs: 0 nothing, 1 to 6 for 2, 4, 8, 12, 16 and 32 units, 7 all that is left. Set by whoever asks.
    enum { nothing = 0, all_that_is_left = 7 };
    int cost = nothing;
    int pick = 0;                   // the answer that is lit: 0 none, 1 yes, 2 no

    void create() override;
    void destroy() override;
    void step() override;
    void draw() override {}
    void draw_end() override;

private:
    void say_yes();
    void say_no();
    void close(sound with);

    menu_pointing hears;
    double halo_a = -1;
};
