// What each room needs to be drawn, as names of texture groups (the column "group" of content/art/*.tsv). Some of it hangs on
// the state of the game: ask when the room is about to be entered.
#pragma once

#include "game/common.h"

using group_names = std::vector<std::string_view>;

struct room_textures {
    group_names groups;
    bool keeps_all = false;           // an overlay: the room beneath needs its own again
    bool leaves_minds = false;        // what minds or interrogations share may go
    bool drops_preloaded = false;     // what was loaded ahead and never used, too
};
room_textures textures_of(room target);

enum class stay { in_room, in_minds, always };
stay stay_of(std::string_view group);    // how long it is kept

// What to load ahead for a room that comes soon.
group_names scr_texture_preloading(room next);
