// The question of the last day: whom does he arrest? Thirteen cards and a way back, over the place where it is asked. A pick notes
// down state.currentlyarresting and lets the scene go on; its card stays in sight while the scene asks whether he is sure.
#pragma once

#include "game/tools/answers.h"

struct obj_arrestmenu : instance {
    static constexpr int cards = 14, back_card = 14;

    int pick = 0;                   // the card that is lit: 1 to 14 in rows of seven, 0 none
    int open = 1;                   // 0: chosen

    void create() override;
    void step() override;
    void draw() override {}
    void draw_end() override;

private:
    menu_pointing hears;

    int card_under_pointer() const;
    void point();
    void choose();
    void go_back();
    void draw_card(int card, double cx, double cy, bool lit) const;
};
