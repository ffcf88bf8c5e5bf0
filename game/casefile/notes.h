// The case file on the detective's table: four pages under tabs, or one tutorial card in their place. The room beneath sleeps
// until it is closed. Here is what the pages share; each of them has its row in notes.cpp.
#pragma once

#include "game/shell/corner_button.h"

struct obj_notes : instance {
    enum { people, topics, today, help, page_count };
    int page = people;
    int tutorial_first = 0;         // the card on show, 0 the notebook
    int t_remember = 0;             // 1: it was chosen on the help page, and leads back there
    double mo = 0;                  // what the pointer is on; the tabs are 1 to 4, what a page has comes after them
    double pick = 0;                // what is chosen on the page
    double sketch = 0;              // drawings move: a new one every ten frames

    bool points_at(const box& what, double id);     // also notes it in `mo`, and lets it be heard

    void create() override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    bool asked_to_go_on();
    void turn_to(int to);
    void turn_pages();
    void leave() const;
    void draw_tabs() const;
    void draw_heading() const;

    int seen = 0;                   // frames that this card has been on show
    corner_button corner;
};

void scr_notes_mo_sound();           // something in the file is pointed at
