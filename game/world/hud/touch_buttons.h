// The two buttons of the exploration screen for mouse and touch: the detective's gaze at the lower left, and at the lower
// right the one that lights up everything that can be touched. A gamepad is only shown what opens his eyes. The exploration screen makes them once; from then on they
// come along to every room and show themselves where that screen is.
#pragma once

#include "game/common.h"

#include <optional>

bool pressed_on_a_button();         // of the screen: it isn't meant for what lies beneath
bool tapped_on_shown_thing();       // a finger, and it may still become a way to go

struct obj_ui_button : instance {
    bool is_visible = true;         // shown and taking input
    bool interactable = true;
    bool hovered = false;           // the pointer is on it, with confirm down, just pressed or just released
    bool press_is_old = false;      // it began in a menu over the room
    bool clicked_again = false;     // the last press was the second half of a double click, which undoes nothing
    double position_x = 0, position_y = 0;   // in the view
    int button_ui_text_id = 0;
    sprite button_sprite;

    void create() override;
    void begin_step() override;
    void draw() override {}
    void draw_end() override;

protected:
    virtual void place() = 0;       // where the view and its notches leave it
    virtual bool wanted() const = 0;
    virtual bool rests_here() const { return false; }       // grey: he would only say why not
    virtual bool lit() const = 0;
    virtual int pad_sign() const { return -1; }             // what a gamepad does it with, of session.font_sprites; -1: not shown there
    virtual bool lets_go() const { return false; }          // the hand rests on it, but means something else
    virtual void released() {}      // unless it was clicked_again
    virtual void entered() {}
    virtual void exited() {}        // the pointer left, was lifted, or the button was hidden under it

private:
    bool can_be_seen() const;
    bool is_hovered() const;
};

struct obj_ui_inspection_button : obj_ui_button {
    void create() override;
    void begin_step() override;

protected:
    void place() override;
    bool wanted() const override;
    bool rests_here() const override;
    bool lit() const override;
    int pad_sign() const override { return lit() || rests_here() ? -1 : 9; }       // his gaze may go where it stands
    bool lets_go() const override { return finger_rests >= a_tap; }
    void released() override;
    void entered() override;
    void exited() override;

private:
    friend bool tapped_on_shown_thing();
    void notice_thumb();
    void notice_shown_thing();
    void notice_way_out();

    static constexpr int a_tap = 12;
    int finger_rests = 0, touched_for = 0;          // frames: on the button, anywhere
    std::optional<double> shown_thing;              // that the finger came down on: its x
    bool lit_for_thing = false;                     // … and he has opened his eyes for it: nobody has pressed the button
};

struct obj_ui_interactive_button : obj_ui_button {
    bool toggle = false;            // one press switches the light on, the next one off: as the option says

    void create() override;
    void begin_step() override;
    void on_alarm(int which) override;
    void room_start() override { forget(); }
    bool is_remembered() const;     // what was lit can still be clicked, as long as he stays near and keeps his eyes shut
    void forget() { seen_from = nowhere; }

protected:
    void place() override;
    bool wanted() const override;
    bool lit() const override;
    void released() override;
    void entered() override;
    void exited() override;

private:
    enum { stays_on };              // an alarm
    static constexpr double nowhere = -1e9;
    double seen_from = nowhere;     // where he stood
    void switch_off();
};
