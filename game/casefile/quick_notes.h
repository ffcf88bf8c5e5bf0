// Quick notes: while somebody whom the detective knows is spoken of, a small case file offers his card. It opens over the
// scene and closes with any press. Who is spoken of stands in session.qn.
//
// The exploration screen has one of these. Rooms without it place an obj_quicknotes.
#pragma once

#include "game/casefile/cards.h"
#include "game/common.h"

bool somebody_is_spoken_of();

class quick_notes {
public:
    enum { closed, opening, shown, closing };

    int active() const { return state_now; }      // while it is not closed, clicks are not for the scene
    void step();
    void draw_dim() const;                         // behind the cards, in front of everything else
    void draw() const;

private:
    static bool take_any_press();
    void open();
    void close();
    bool asked_to_open() const;
    void draw_button() const;
    void draw_cards() const;

    int state_now = closed;
    int fade = 0;                                  // frames
    int count = 0;                                 // cards on the table
    std::array<std::string, card_count> info;      // as it was when they were laid there
    double image_timer = 0;
};

struct obj_quicknotes : instance {
    quick_notes notes;

    void create() override { depth = -10; }
    void step() override { notes.step(); }
    void draw() override {}
    void draw_end() override { notes.draw_dim(), notes.draw(); }
};
