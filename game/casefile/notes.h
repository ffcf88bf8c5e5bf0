// The case file on the detective's table: four pages under tabs, or one tutorial card in their place. The room beneath sleeps
// until it is closed. The pages have files of their own; here is what they share.
#pragma once

#include "game/casefile/page.h"
#include "game/shell/corner_button.h"
#include "game/shell/prompt_guard.h"

struct obj_notes : instance {
    enum { people, topics, today, help, page_count };
    int page = people;
    int tutorial_first = 0;         // the card on show, 0 the notebook
    int t_remember = 0;             // 1: it was chosen on the help page, and leads back there
    double mo = 0;                  // what the pointer is on; the tabs are 1 to 4
    double pick = 0;                // what is chosen on the page
    double sketch = 0;              // drawings move: a new one every ten frames

    void create() override;
    void step() override;
    void draw() override;
    void draw_end() override;
    void clean_up() override { pages[page]->turned_away(); }

    // --- for the pages ---------------------------------------------------------------------------------------------
    bool other_drawing() const { return static_cast<int>(sketch) % 2; }
    heading pushed();             // held, it counts again every five frames, after a longer first pause
    void choose(double number);
    void point_at(double number);
    void show_card(int number);     // and come back to the page

private:
    bool asked_to_go_on();
    void turn_to(int to);
    void use_notebook();
    void follow_pointer();
    void leave() const;
    void draw_tabs() const;

    std::array<std::unique_ptr<notes_page>, page_count> pages;
    static constexpr int has_turned = 1000;
    double pointer_x = 0, pointer_y = 0;
    int rests = has_turned;         // frames that the pointer has been still; until it moves again it turns one page at most
    heading last_push{};
    prompt_guard guard;             // of a card
    corner_button corner;
};

void scr_notes_mo_sound();           // something in the file is pointed at
