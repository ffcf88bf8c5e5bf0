// What lies over the world while the player explores, one in every place and every mind: the dark around the detective's
// gaze, what he learns and finds, the buttons in the corners, the way into the pause menu, the case file and the partner's
// bag. It draws after everybody else. Others ask it for things, and are told things, by its fields.
#pragma once

#include "game/casefile/quick_notes.h"
#include "game/shell/corner_button.h"

// On a button with its middle there: no key does this. Only for who has used nothing but keys so far.
void mark_as_for_mouse(double x, double y, double alpha);

struct obj_enddraw : instance {
    // --- what others ask for -------------------------------------------------------------------------------------------
    int flash1 = 0, flash2 = 0, flash3 = 0;     // memory flashes (world/staging/flashes.h): frames left, 30 at their start
    int curtain = 0;                // hides a murder until he comes near: 1 in the bedroom, 2 and 3 on the street
    int newtopic = 0;               // a topic to be announced; known, and 0 again, when that is over
    int itemget = 0;                // a thing goes into the bag: its pocket + 1
    int stuff_request = 0;          // the partner's bag: 1 is asked for, 2 comes out, 3 lies open or goes away again
    int personclick = 0;            // 1 while somebody's menu is open,
    int pc_char = 0, pc_pick = 0;   // … whose, and the entry that is pointed at: 1 talk, 2 dive, 3 arrest
    int zoom = 0;                   // 2: the view closes in on the detective; 0 opens it again. 1 as usual

    // --- what others read ----------------------------------------------------------------------------------------------
    bool menu_hover = false, notes_hover = false, inventory_hover = false;      // a press there is not meant for the ground
    enum button { none, menu, case_file, bag };
    int active = none;              // the button that is held
    double spot = 0;                // where the cone of his gaze points, in degrees
    int mousemode = 0;              // the pointer: 0 free, 2 over something to look at, 4 over buttons, 1 and 3 on the way
    int qn_active = 0;              // the quick notes over the scene: 0 closed; a click is for them otherwise

    // Whoever opens something over the room sets one of these; it runs out when the room is awake again.
    enum { he_gets_free = 4,        // sounds go on, the player has the detective again
           sounds_go_on = 5,
           shatter_ends = 6 };      // for whoever distorts the picture: 10 frames, in which it fades

    void create() override;
    void on_alarm(int which) override;
    void room_start() override;
    void begin_step() override;
    void step() override;
    void draw_begin() override;
    void draw() override {}
    void draw_end() override;
    void room_end() override;

private:
    enum { pointer_is_on_thing, pointer_is_free, pointer_is_on_button, bag_moves };     // more alarms

    // --- enddraw.cpp: as a whole ---
    bool asked_to_pause(button clicked) const;
    void end_replay() const;
    void open_view();
    void close_in();

    // --- requests.cpp: what the buttons do ---
    bool may_ask_for(button b) const;
    button press_buttons();         // the one that was clicked
    void ask_for_bag();
    void take_bag_out();
    void open_bag();
    void put_bag_away();
    void ask_for_case_file();
    void get_back();

    // --- buttons.cpp: how they look, and the pointer ---
    void draw_buttons();
    void draw_button(button b, double alpha);
    void move_pointer();
    void draw_pointer() const;

    // --- world_layer.cpp: light and dark over the world ---
    void draw_street_lights();
    void draw_curtain();
    void point_cone();
    void draw_darkness();
    void cut_light(sprite shape, double x, double y, double darkness, const look& how);
    void write_choice() const;
    void rate_animal_mind() const;

    // --- announcements.cpp ---
    void announce_topic();
    void begin_topic();
    void move_card();
    void announce_item();

    double zoomfactor = 1;
    camera whole_view;              // before it closed in
    surface surf;                   // where the dark is put together
    std::array<corner_button, 3> corners;
    double street_drift = 0;
    bool press_is_old = false;      // it began in a menu over the room, or in a talk: no button is meant
    int waits_for_her = 0;          // frames, until she has time for the bag
    quick_notes notes;

    struct { double x = 0, y = 0, frame = 0, scale = 1, alpha = 1; } card;     // of the topic, from the view's middle
    int drawtopic = 0;              // frames since it was announced
    int shown_item = 0;
    double item_frame = 0;
};
