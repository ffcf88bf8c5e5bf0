// How a room inside a mind is found, and the rooms of the finale: a row a room, in places/dreams.cpp and places/finale.cpp.
// Nobody comes in there by a door. Music begins, and a scene has the word at once; in a dream the detective stays out of sight
// until it lets him appear:
//
//     {.where = room_zozi_truth, .opening = 64, .music1 = {music_zozi_truth}},
//
// Who and what is in the dream stands on its map. The game saves when he enters, and goes on from the beginning of the dream.
// A dream that is seen again from the case file neither saves nor brings its music.
#pragma once

#include "game/common.h"
#include "game/world/staging/places.h"

struct track {                          // in one of the three channels of the music
    sound what;
    double loud = 1;                    // 0: somebody in the room lets it be heard later
    double rises = 0;                   // so many milliseconds, from silence
    bool loops = true;
    double priority = 4;
};
constexpr track silent(track t) { return t.loud = 0, t; }
constexpr track once(track t) { return t.loops = false, t; }

struct vision {
    room where;
    bool (*when)() = nullptr;           // for a room with several rows: the first that applies

    int opening = -1;                   // the scene,
    int (*from_step)() = nullptr;       // and where it begins; none: at the beginning
    const char* begun_by = nullptr;     // a kind that has the word instead of the scene, or brings it itself

    track music1 = {}, music2 = {}, music3 = {};
    int channels_end = 3;               // so many of them fall silent before, from the first on

    double dark = 2;                    // obj_roombuild::fadein,
    std::optional<double> dark_again = {};      // and when the dream is seen again
    bool in_mind = true;
    bool he_is_seen = false;
    turned face = turned::right;
    double marker = busy::arrives;

    void (*set_up)() = nullptr;         // what the row can't say
    void (*takes_over)() = nullptr;     // … only when somebody has the word
};

const vision* vision_of(room r);        // none for rooms in town
double set_up_vision(const vision& v);  // tells how dark the picture begins
