// The options: opened from the title, or in play as the pause menu over the sleeping room. Every change counts at once; the
// file is written when the menu is left. options.cpp runs it, options_picture.cpp shows it, option_rows.h lists the rows.
#pragma once

#include "game/common.h"
#include "game/frontend/confirmation.h"
#include "game/frontend/option_rows.h"

struct obj_mainmenu : instance {
    bool noresume = false;               // opened from the title
    std::vector<const option_row*> available_settings;
    int current_selection = -1;          // one of them, or -1
    confirmation popup;

    const option_row* selected() const { return current_selection < 0 ? nullptr : available_settings[current_selection]; }

    void create() override;
    void begin_step() override;
    void step() override;
    void end_step() override;
    void room_end() override;
    void draw() override;

private:
    menu_input hears;
    int listed_for = 0;                  // the device: session.input_state
    bool mouse_on_left = false, mouse_on_right = false;   // of the middle of the values
    int selected_before = -1;
    double icon_frame = 0;               // of the chosen icon
    double wiggle = 0;                   // the chosen row has just grown by this

    bool offers(const option_row& row) const;
    void list_rows();
    void select();
    void change(const option_row& row);
    void act(const option_row& row);
    void ask(int question);
    void answer();
    void reset();
    void resume();
    void back_to_title();
    bool clicked_beside() const;

    void draw_row(const option_row& row, bool chosen) const;
    void draw_value(const option_row& row, bool chosen, double grown) const;
    void draw_icon(const option_row& row, bool chosen) const;
    void draw_resume_label(const option_row& row, bool chosen) const;
};

// Where things are, for the pointer and for the picture. Of the middle 1920 of the view.
namespace options_layout {
constexpr double rows_left = 680, rows_width = 554, row_height = option_row_height;
constexpr double clipboard_left = 612, clipboard_right = 1308;
constexpr double values_middle = 1120;
}
box place_of(const option_row& row);
int value_of(const option_row& row);       // as the menu shows it
bool can_go_down(const option_row& row);
bool can_go_up(const option_row& row);
