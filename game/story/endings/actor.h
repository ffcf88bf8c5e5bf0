// Those who act in the last scenes. Nobody can click them: scenes ask for their gestures by number, as in dreams.
//
//     constexpr actor_row rows[] = {{.kind = "obj_benji_end", .gestures = {{0, {{0, 20, .1}}, 0}}}};
//     const actors<> kinds(rows);
#pragma once

#include "game/dreams/gestures.h"

#include <optional>

struct actor_row {
    const char* kind = "";
    std::optional<double> depth = {};           // its layer's otherwise
    std::optional<double> shadow_y = {};        // none: no shadow
    double shadow_x = 0;
    std::initializer_list<gesture_row> gestures = {};
    sprite look = {};                           // at first; none: the one named like its kind
};

struct obj_actor : instance {
    enum { at_rest = asked_gestures::at_rest };
    int mode = at_rest;                         // or the gesture that is asked for

    explicit obj_actor(const actor_row& r) : row(r) {}
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

protected:
    const actor_row& row;

private:
    asked_gestures moving{0};
};

template <class T = obj_actor> struct actors {
    template <class Rows> explicit actors(const Rows& rows) {
        if (kind& k = kind_of<T>(); !k.parent && !std::is_same_v<T, obj_actor>) k.parent = &kind_of<obj_actor>();
        for (const actor_row& r : rows) add_kind(r.kind, kind_of<T>(), [&r] { return std::make_unique<T>(r); });
    }
};
