// Where the detective can leave the screen: doors, ways out, stairs, ladders. A hotspot is dark until it can be used. Then it
// lights up: under the pointer with the button down, or by pad and keys when he stands before it. A click walks him there, and it
// does what it is for.
//
// The places are rows of data, a kind of object each. A family of them shares a class that says what a click leads to:
//
//     constexpr hotspot_facts holes[] = {{.kind = "obj_mouse_hole", .lit = SIGNS(mouse_hole), .windows = {{0, -90, 90}}}, …};
//     struct obj_hole : obj_hotspot { using obj_hotspot::obj_hotspot; void act() override { go_to_room(room_cellar); } };
//     const hotspot_kinds<obj_hole> kinds(holes);
#pragma once

#include "game/tools/answers.h"

#include <optional>

// Its lit picture, with the sign of the device.
struct device_signs { sprite mouse, pad, playstation; };
#define SIGNS(name) {spr_##name##_mo, spr_##name##_xb, spr_##name##_ps}

// With a pad he has to stand here: in pixels from the hotspot, the ends don't count.
struct pad_window {
    int facing = 0;                 // 1 right, -1 left, 0 either way
    double from = 0, to = 0;
};

struct hotspot_facts {
    const char* kind = "";
    device_signs lit;
    std::array<pad_window, 2> windows;
    bool minds_others = false;      // a pad lights it only while nobody is lit
    bool under_pointer = false;     // lights up as soon as the pointer is there, without a press
    double stands_at = -10;         // where he walks to, from the hotspot
    std::optional<double> depth;    // its layer's otherwise
};

struct note { int* where = nullptr; int what = 0; };         // what the next room has to know of how he comes

struct obj_hotspot : instance {
    enum { idle, walks_over, arrived = 3 };

    int mode = idle;                // others set it back to idle when nothing has come of a click
    int mo = 0;                     // 1: it can be used now

    // With a pad one press means one thing: he stands before one, and perhaps nearer than to this by so much.
    static bool one_is_before_him();
    static bool one_is_nearer_than(const instance& it, double by = 0);

    explicit obj_hotspot(const hotspot_facts& f) : facts(f) {}

    virtual bool is_asking() const { return false; }        // the player has to answer something

    void create() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    enum { acts, click_window };    // alarms
    const hotspot_facts& facts;

    virtual void lights_up() {}     // it has just become usable
    virtual void activate();        // clicked: takes the detective and walks him over
    virtual void arrive() {}        // he is there; act() follows in the next frame
    virtual void act() = 0;
    virtual void call_it_off();     // he doesn't want to: he is free, and it can be clicked again
    void stand_before_it();         // his back to us, for whatever is asked there

    virtual bool closed() const { return false; }       // it would lead nowhere now
    virtual bool comes_soon() const;                    // he can't yet, but a click counts already: he slides to a stop

    bool in_window() const;
    bool clicked();                 // pressed and let go within half a second, or taken with a pad

private:
    bool he_may_leave() const;
    bool he_may_come() const;
    bool usable() const;
    void look();

    place_press press;
    bool called_early = false;      // … and is remembered
};

// A kind of object for every row. The rows are hotspot_facts, or have them as their member `place`.
template <class T> struct hotspot_kinds {
    template <class Rows> explicit hotspot_kinds(const Rows& rows) {
        for (const auto& row : rows) {
            const char* name;
            if constexpr (requires { row.place; }) name = row.place.kind;
            else name = row.kind;
            add_kind(name, kind_of<T>(), [&row] { return std::make_unique<T>(row); });
        }
    }
};
