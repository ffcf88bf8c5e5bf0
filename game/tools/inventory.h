// The partner's bag lies open over the sleeping room: eighteen pockets, and whatever he has found in them. He lifts a thing out and
// thinks about it, or holds it out to the technician, if she has asked for something.
#pragma once

#include "game/shell/corner_button.h"
#include "game/tools/answers.h"

struct obj_inventory : instance {
    int inventory_active = 0;       // the thing that the cursor is on, or that was chosen last
    int lifted = nothing;           // the one that peeps out of its pocket
    int text = 0;                   // 1 while a scene about a thing plays: nothing else answers
    int in_hand = nothing;          // what it is about: he holds it before his eyes

    enum { nothing = -1 };

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    bool asked_to_close();
    void leave() const;
    void lift(int thing);
    int pointed_at();
    bool chosen();
    void take_out();
    void draw_thing_in_hand() const;

    corner_back_button back;
    menu_pointing hears;
    place_press hand;
    int pressed_on = nothing;
    bool closes = false;            // he was asked to, perhaps before presses count here
    double drift = 0, near = 0;      // near: from its pocket, 0, to his eyes, 1
};

// One of its eighteen pockets. Which thing it is for stands in a table beside it, and what he says about it.
struct pocket_facts;

struct obj_inv_pocket : instance {
    int pocket;                     // the thing that belongs there: state.item, from 0

    explicit obj_inv_pocket(const pocket_facts& its);
    void create() override;
    void step() override;
    void draw() override;
    int scene() const { return about; }             // what there is to say about it

private:
    const pocket_facts* facts;
    int about = -1;                 // chosen when the bag opens
};
