// The partner's bag lies open over the sleeping room. Its pockets are things of their own in this room; here is what they share:
// the bag, the pad's cursor and the way back.
#pragma once

#include "game/shell/corner_button.h"

struct obj_inventory : instance {
    int inventory_active = 0;       // the item whose pocket the cursor is on, or that was chosen last
    int text = 0;                   // 1 while a scene about an item plays: nothing else answers

    void create() override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    bool asked_to_close();
    void leave() const;

    corner_button back;
    double drift = 0;
};
