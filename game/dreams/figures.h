// Those whom the detective meets in dreams. A figure is a row:
//
//     constexpr dream_figure rows[] = {
//         {.kind = "obj_dream_josh_unc_grandpa", .talk = {.scene = 248, .spot_right = 160}, .gestures = {{1, {{0, 50, .2}, {0}}}}},
//     };
//     const dream_figures<> kinds(rows);
//
// One without a scene never answers. A scene has it move by writing the number of a gesture into `mode`: an action is a row in
// game/actions/, {407, {gestures("obj_dream_josh_unc_grandpa", 1), wait(20)}}. A gesture with the number 0 is what it does when nothing is
// asked for. What a row can't say stands in a class of its own for that figure.
//
// A whole dream is: its room in game/state/dreams.h, a row in game/world/staging/places/dreams.cpp for how it begins, a map in
// content/rooms/ with everybody and everything in it, a file here in the folder of that mind, its actions in game/actions/, and its
// scenes in content/scenes/. What only moves by itself needs no more than a row in decor/.
#pragma once

#include "game/dreams/gestures.h"
#include "game/world/characters/talkable.h"

#include <optional>

// It runs through its frames by itself, and stays on some of them for a while.
struct idle_loop {
    int frames = 0;                     // none: it stands still
    std::array<int, 2> rests_on{-1, -1};
    double rests = 5, or_longer = 10;   // game frames, and up to so many more
    bool listens = true;                // while it talks, it stays where it rests
};

struct dream_figure {
    const char* kind = "";
    talkable_facts talk;
    bool has_shadow = true;
    std::optional<double> depth = {};   // its layer's otherwise
    idle_loop idles = {};
    std::initializer_list<gesture_row> gestures = {};
    double frame = 0, speed = 0;        // how it stands there at first
    sprite look = {};                   // none: the one named like its kind
    bool hidden = false;
};

struct obj_dream_figure : obj_talkable {
    enum { at_rest = asked_gestures::at_rest, moves = asked_gestures::moves };
    int mode = at_rest;                 // or the gesture that is asked for; `moves` while one plays

    explicit obj_dream_figure(const dream_figure& f) : obj_talkable(f.talk), row(f) {}
    void create() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    const dream_figure& row;
    bool aimed_at() const override { return visible && obj_talkable::aimed_at(); }      // whoever hides can't be talked to
    bool has_the_word() const;          // its scene plays
    bool plays(int gesture) const { return moving.playing() && moving.playing()->asked == gesture; }

private:
    enum { next_frame, next_pose };     // alarms
    bool rests_on(int frame) const;
    void go_on_idling();
    asked_gestures moving{next_pose};
};

template <class T = obj_dream_figure> struct dream_figures {
    template <class Rows> explicit dream_figures(const Rows& rows) {
        constexpr bool plain = std::is_same_v<T, obj_dream_figure>;
        if (kind& k = kind_of<T>(); !k.parent) k.parent = plain ? &kind_of<obj_talkable>() : &kind_of<obj_dream_figure>();
        for (const dream_figure& f : rows) add_kind(f.kind, kind_of<T>(), [&f] { return std::make_unique<T>(f); });
    }
};
