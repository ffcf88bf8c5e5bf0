// Things that the detective can look at closely. In his gaze they glow, under the pointer they light up and tell what looking
// costs; then he walks over, and the thing's scene plays. One class does all of it: the several hundred kinds differ in data,
// which stands in content/things.tsv.
#pragma once

#include "game/common.h"
#include "game/tools/answers.h"

struct item_facts;                  // item_table.h

struct obj_class_item : instance {
    enum { idle, lit, walks_over = 2, turns_to_it = 4, talks_about_it = 5 };

    int on = idle;
    int gone = 0;                   // 1: used up; it stays so
    int theresprite = 0, gonesprite = 0;    // its picture before and after, 0 none
    double size = 1;
    double inter_x = 0;             // where he stands to look at it
    int d_trigger = 0;              // its scene
    int time = 0;                   // what it costs: a row of time_classes
    bool showing_confirmation = false;
    int hovered_inspect_confirmation = 0;   // 1 yes, 2 no
    plate_spot banner;              // yes is on its left, no on its right

    const item_facts* facts = nullptr;

    void begin_step() override;
    void step() override;
    void draw() override;
    void draw_gui() override;
    void room_end() override { close_banner(); }

    bool is_touched() const;                // by the pointer
    bool could_be_looked_at() const;        // whether or not he looks around just now
    void go_dark();                         // it isn't meant after all
    bool holds_pointer() const;             // it is on the open banner or on its way there, or rests where it has said no

private:
    enum { banner_is_new = 1 };     // alarm

    void remember_use() const;
    double price() const;           // in units of the day

    double away_from_gaze() const;  // in degrees
    void draw_badge(double scale_x, double scale_y) const;
    void light_up();

    void start();
    double beside_it() const;       // where he hides nothing of it
    void begin_scene();

    bool hand_has_settled();
    void open_banner();
    void close_banner();
    void draw_tail(double left, double top, double scale_x, double scale_y) const;
    void follow_hand();
    void hear_answer();
    void refuse();

    menu_pointing hears;
    double hand_x = 0, hand_y = 0;
    int rests = 0;                  // frames for which the hand has been there
    double hand_is_away = 0;        // from the banner, in pixels
    int patience = 0;               // frames for which the banner still waits for a hand on its way
    bool refused = false;           // after a no it asks again when the pointer has been elsewhere, or clicks
};

obj_class_item* pointed_item();                       // what the pointer or a pad's cursor is on; used up things don't count
obj_class_item* nearest_item(double x, double y);     // likewise

// The room's things as the player has left them, when he enters it: used up or not, and in a house under search those that
// are searched in place of the plain ones. Some rooms have things that come and go with the story; those are theirs to place.
void restore_items();
