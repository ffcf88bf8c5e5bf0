// What moves by itself in dreams: clouds that wave, palms that sway, fog that drifts, lights that breathe. Each family is a file
// here, and each thing in it a row; where it stands is told by its room's map. Nobody can do anything with it.
//
//     constexpr waving rows[] = {{.kind = "obj_dream_alex_lie_cloud1", .waves = .2, .strength = .2}};
//     const decor_kinds<obj_waving> kinds(rows);
#pragma once

#include "game/common.h"

template <class Facts> struct obj_decor : instance {
    explicit obj_decor(const Facts& f) : facts(f) {}

protected:
    const Facts& facts;
};

template <class T, class Parent = instance> struct decor_kinds {
    template <class Rows> explicit decor_kinds(const Rows& rows) {
        for (const auto& f : rows) add_kind(f.kind, kind_of<Parent>(), [&f] { return std::make_unique<T>(f); });
    }
};
