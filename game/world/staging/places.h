// How a room is found when somebody enters it: a row a room, in places/, a file a house. Ten steps read the rows, always in
// the same order (places.cpp):
//
//      1 the music              6 inside or outside
//      2 the night's sounds     7 who is there
//      3 what the day brings    8 what comes and goes with the story
//      4 where they stand       9 things as he has left them
//      5 save, or go on        10 the scene that waits here
//
// What a row can't say stands in small functions beside it. A room without a row can be walked through all the same. Minds and
// the finale have smaller rows of their own: visions.h.
#pragma once

#include "game/common.h"
#include "game/state/story_flags.h"
#include "game/world/staging/hosts.h"
#include "game/world/staging/music.h"

#include <optional>
#include <span>

// By which way he has come. The place that he comes from has noted it down, in state.way_into_street() and the like.
struct way_in {
    int code;
    std::optional<double> he, she;      // where the two stand; otherwise as the room places them
    turned face = turned::as_placed;
};

inline constexpr double before_furniture = 50;      // a depth

struct somebody {
    int look;                           // look_of::…
    double x, y;
    const char* layer = "Instances";
    turned face = turned::left;
    int turned_after = -1;              // after this way in he faces the other side: he was just talked to from there
    int met_as = 0;                     // what that means for this outing: state.recent_encounter
    std::optional<story_flag> learned = {};     // … and for the case
    bool locked = false;                // can't be clicked
    std::optional<double> depth = {};   // just behind the detective otherwise
    double first_gesture = 0;           // after so many frames; 0: some time
    bool shadow = true;
    sprite mask = {};                   // where he sits, and his picture is larger than what can be clicked
    bool (*here)() = nullptr;           // today; none: always
};

enum class night { as_before, is_heard, is_shut_out };

struct place {
    room where;
    tune music = town_indoors;
    std::optional<tune> on_first_night; // the street's goes on
    bool music_returns = false;         // after something else has played
    bool (*silent)() = nullptr;         // no music today, for now
    night outside = night::as_before;
    bool outdoors = false;

    int& (*way)() = nullptr;            // the way in; none: there is only one
    std::span<const way_in> ways_in = {};
    turned face = turned::as_placed;    // after every other way
    double dark_after_load = 2;         // when a saved scene goes on: obj_roombuild::fadein

    bool (*taken_over)() = nullptr;     // something else plays here today: nobody is placed, and the row saves
    const resident* host = nullptr;     // while he is out, nobody is there
    std::span<const somebody> people = {};
    void (*day_brings)() = nullptr;
    void (*story)() = nullptr;
    void (*arrival)() = nullptr;        // not when a saved scene goes on
};

const place* place_of(room r);          // none for a room that has no row
double set_up_place(room r);            // the ten steps; tells how dark the picture begins

// --- for the functions of rows -------------------------------------------------------------------------------------------
void begin_scene(int scene, double marker, int step = 0);   // busy::…
void show_card(int card);               // of the case file, over the room

bool in_cell(person_code who);
void place_somebody(const somebody& who, int came_by = -1);
void place_pair(std::optional<double> he, std::optional<double> she, turned face);
void overhear(int scene, double x, double y);    // he listens there, unseen, until it ends
void take_away(std::initializer_list<const char*> kinds);
void exchange(const char* kind_name, const char* by);       // another kind takes its place
