// Where the detective can leave the screen: doors, ways out, stairs, ladders. A hotspot is dark until it can be used. Then it
// shows an arrow, under the pointer with the button down, or with a pad when he stands before it. A click walks him there,
// and it does what it is for.
//
// Places are rows of data; each family of them (exits.h, entries.h, stairs.cpp) says what a click leads to.
#pragma once

#include "game/common.h"

#include <optional>

// With a pad he has to stand here: in pixels from the hotspot, the ends don't count.
struct pad_window {
    int facing = 0;                 // 1 right, -1 left, 0 either way
    double from = 0, to = 0;
};

struct hotspot_facts {
    const char* kind = "";
    sprite by_mouse, by_pad, by_playstation;    // the arrow, with the sign of the device
    sprite dark = spr_roomexit_mo;              // not seen, but hit by the pointer
    pad_window windows[2];
    bool minds_people = false;                  // a pad lights it only while no person is lit
    bool shown_on_request = true;               // by the button that lights up everything that can be touched
    double stands_at = -10;                     // where he walks to, from the hotspot
    std::optional<double> depth;                // its layer's otherwise
};

struct obj_hotspot : instance {
    enum { idle, walks_over, arrived = 3 };

    int mode = idle;                // others set it back to idle when nothing has come of it
    int mo = 0;                     // 1: it can be used now

    enum { acts, click_window };    // alarms

    explicit obj_hotspot(const hotspot_facts& f) : facts(&f) {}
    const hotspot_facts* facts;

    void create() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    virtual bool needs_control_with_pad() const { return false; }
    virtual void lights_up() {}     // it has just become usable
    virtual void activate();        // clicked: takes the detective and walks him over
    virtual void arrive() {}        // he is there; act() follows one frame later
    virtual void act() = 0;

    void look_alive();
    void look_dark();
    void walk_him_over();
};
