// The player's options. They live apart from the game save, in a file of their own, and outlive new games.
#pragma once

#include "game/shell/language.h"

#include <array>
#include <iterator>
#include <string>

struct window_measure { int width, height; };
inline constexpr std::array<window_measure, 21> window_sizes{{
    {1024, 576}, {1024, 640}, {1024, 768}, {1280, 720}, {1280, 800}, {1280, 960}, {1366, 768},
    {1400, 1050}, {1440, 1080}, {1536, 864}, {1600, 900}, {1680, 1050}, {1920, 1080}, {1920, 1200},
    {2048, 1536}, {2224, 1668}, {2560, 1440}, {2560, 1600}, {2732, 2048}, {3840, 2160}, {4096, 2160},
}};

// The settings file keeps options by their place here: append only, just before `count`. Each has its row in option_table.
namespace option {
enum row {                 // what can be chosen is counted from 1:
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

struct option_facts {
    option::row which;
    int first;                     // what somebody finds who never played
    int most;                      // the highest that can be chosen; the lowest is 1
    bool put_back = true;          // by the menu's reset
};
inline constexpr option_facts option_table[] = {
    {option::brain_surf, 3, 3},
    {option::master_volume, 17, 21},
    {option::music_volume, 17, 21},
    {option::input_type, 1, 3, false},
    {option::window_mode, 1, 2, false},
    {option::window_size, 13, int(window_sizes.size()), false},
    {option::speech_sounds, 4, 4},
    {option::colour_blind, 1, 4},
    {option::language, 1, last_language, false},     // the system's, in truth: scr_set_default_language()
    {option::interactables_button, 1, 2},
};

consteval std::array<int, option::count> first_choices() {
    std::array<int, option::count> first{};
    for (const option_facts& o : option_table) first[o.which] = o.first;
    return first;
}
consteval bool each_option_has_its_row() {
    for (int i = 0; i < option::count; ++i)
        if (i >= static_cast<int>(std::size(option_table)) || option_table[i].which != i) return false;
    return true;
}
static_assert(each_option_has_its_row(), "option_table has a row for every option, in their order");

struct game_settings {
    std::array<int, option::count> menupoints = first_choices();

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

window_measure window_of(int chosen);   // a row of these; the one of the design's own size is as wide as the view
int least_of(option::row which);    // the values that the player can choose: from this
int most_of(option::row which);     // to this one

// Whoever changes an option calls this: it takes effect at once.
void apply_option(option::row which);

// The options of somebody who never played, in the language of his system. Once a process, before anything is written
// on the screen.
void begin_with_first_settings();

void SaveGameSettingsData();
void LoadGameSettingsData();       // without a file, or with one that makes no sense, everything stays as it is

std::string scr_save_settings();   // the file's text
