// Those whom the detective meets in dreams. A figure is a row:
//
//     constexpr dream_figure rows[] = {
//         {.kind = "obj_dream_ken_mascot", .talk = {.scene = 16, .shadow_y = 180}, .idles = {.frames = 8, .rests_on = {3, 7}}},
//     };
//     const dream_figures<> kinds(rows);
//
// One without a scene never answers. What a row can't say stands in a class of its own for that figure.
#pragma once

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
};

struct obj_dream_figure : obj_talkable {
    int mode = 0;                       // what a scene has it do

    explicit obj_dream_figure(const dream_figure& f) : obj_talkable(f.talk), row(f) {}
    void create() override;
    void on_alarm(int which) override;

protected:
    const dream_figure& row;
    bool has_the_word() const;          // its scene plays

private:
    bool rests_on(int frame) const;
};

template <class T = obj_dream_figure> struct dream_figures {
    template <class Rows> explicit dream_figures(const Rows& rows) {
        for (const dream_figure& f : rows) add_kind(f.kind, kind_of<T>(), [&f] { return std::make_unique<T>(f); });
    }
};
