// The player's options. They live apart from the game save, in a file of their own, and outlive new games.
#pragma once

#include <array>
#include <string>

namespace option {
enum row {                 // counted from 1, as the menu shows them:
    brain_surf,            // 1 dives are decided without play, 2 easier, 3 normal
    master_volume,         // 1 to 21: 0 to 100 %
    music_volume,          // 1 to 21: 0 to 100 %
    input_type,            // 1 automatic, 2 Xbox-style signs, 3 PlayStation-style signs, 4 a handheld's mouse and keys
    window_mode,           // 1 windowed, 2 full screen
    window_size,           // a row of window_sizes
    speech_sounds,         // 1 silent, 2 typewriter, 3 voices, 4 both
    colour_blind,          // 1 none, 2 symbols, 3 filter, 4 both
    language,              // 1 to 7, see language.h
    interactables_button,  // 1 lights up while held, 2 switches
    count
};
}

struct game_settings {
    std::array<int, option::count> menupoints{3, 17, 17, 1, 1, 13, 4, 1, 1, 1};

    // What follows from the options; apply_option() keeps it in step.
    int nobsmode = 0;              // dives are decided without play
    double musicgain = 0.8;        // what every start or fade of music aims at
    int gamepad_locked = 0;        // 0 signs by the pad, 1 Xbox-style, 2 PlayStation-style, 3 no pads at all
    int speechsounds = 3;          // 0 silent, 1 typewriter, 2 voices, 3 both
    int cbmode = 0, cbfilter = 0;  // colour-blind symbols, colour-blind filter

    int secondplay = 0;            // a case has been finished
    double language = 0;           // of no effect; kept as the file has it
};

extern game_settings settings;

struct window_measure { int width, height; };
inline constexpr std::array<window_measure, 21> window_sizes{{
    {1024, 576}, {1024, 640}, {1024, 768}, {1280, 720}, {1280, 800}, {1280, 960}, {1366, 768},
    {1400, 1050}, {1440, 1080}, {1536, 864}, {1600, 900}, {1680, 1050}, {1920, 1080}, {1920, 1200},
    {2048, 1536}, {2224, 1668}, {2560, 1440}, {2560, 1600}, {2732, 2048}, {3840, 2160}, {4096, 2160},
}};

window_measure window_of(int chosen);   // a row of these; the one of the design's own size is as wide as the view
int least_of(option::row which);    // the values that the player can choose: from this
int most_of(option::row which);     // to this one

// Whoever changes an option calls this: it takes effect at once. A number that the option doesn't have changes nothing.
void apply_option(option::row which);

// The options of somebody who never played, in the language of his system. Once a process, before anything is written
// on the screen.
void begin_with_first_settings();

void SaveGameSettingsData();
void LoadGameSettingsData();       // without a file, or with one that makes no sense, everything stays as it is

std::string scr_save_settings();   // the file's text
