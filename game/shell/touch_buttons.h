// The two buttons of the exploration screen for mouse and touch: the detective's gaze at the lower left, and at the lower
// right the one that lights up everything that can be touched.
#pragma once

#include "game/common.h"

struct obj_ui_button : instance {
    bool is_visible = true;         // shown and taking input
    bool interactable = true;
    bool hovered = false;           // the pointer is on it, with confirm down, just pressed or just released
    double camx = 0, camy = 0;
    double position_x = 0, position_y = 0;   // in the view
    double text_vertical_margin = 87;
    int button_ui_text_id = 0;
    sprite button_sprite = spr_ui_interactive_button;
    bool toggle = false;            // the interactables button switches rather than being held

    void create() override;
    void begin_step() override;
    void draw() override {}
    void draw_end() override;
    bool is_hovered() const;

protected:
    virtual void place() = 0;       // where the notch and the view leave it
    virtual bool wanted() const = 0;
    virtual bool lit() const = 0;
    virtual void released() {}
    virtual void entered() {}
    virtual void exited() {}        // the hover ended, whatever the reason

private:
    void leave();
    void look_around();
};

struct obj_ui_inspection_button : obj_ui_button {
    void create() override;
protected:
    void place() override;
    bool wanted() const override;
    bool lit() const override;
    void entered() override;
    void exited() override;
};

struct obj_ui_interactive_button : obj_ui_button {
    void create() override;
protected:
    void place() override;
    bool wanted() const override;
    bool lit() const override;
    void released() override;
    void entered() override;
    void exited() override;
};
