// Pictures come in texture groups. A group loads in the background and is asked for by name. A sprite that is drawn
// before its group is there loads alone and appears a moment later; one whose file is missing or broken draws as the
// stand-by sprite. An unknown or broken group is logged once and counts as ready: the game never waits for a file that
// cannot come.
#pragma once

#include "engine/handles.h"

#include <string>
#include <string_view>

enum class group_status { not_loaded, loading, in_memory, ready };

class art_groups {
public:
    group_status status(std::string_view group) const;
    void load(std::string_view group);      // to memory and on to the graphics device, from wherever it is
    void unload(std::string_view group);
    void stand_by(sprite s) { in_place = s; }   // shown in place of art that is not there
    sprite stand_by() const { return in_place; }

    // What loads the files: the real device, or for a windowless run one that has everything at once.
    struct loader {
        virtual ~loader() = default;
        virtual group_status status(std::string_view group) const = 0;
        virtual void load(std::string_view group) = 0;
        virtual void unload(std::string_view group) = 0;
    };
    void use(loader* l) { device = l; }     // nullptr: everything is there

private:
    loader* device = nullptr;
    sprite in_place;
};

extern art_groups art;
