// How a mind is surfed: what comes at which beat, and with how much time it begins. Each has a file in content/minds/; the
// README there tells how it reads.
#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

enum class dive_music { ms1, ms2, final };              // also gives the beat
enum class dive_lesson { none, plain, dark };           // the rows before beat 0 belong to it

struct beat_action {
    enum what { bullet, any_bullet, help, checkpoint, jump } does = bullet;
    int number = 0;                 // a lane, a page, the checkpoint, or the beat after which it goes on
    int farbe = 0;                  // 1 purple, 2 red, 3 yellow, 4 cyan, 5 a dark orb
    std::array<int, 5> any{};       // one of these colours …
    bool middle = false;            // … on one of the middle lanes, else on one of the outer ones
};

struct beat_row { int beat = 0; std::vector<beat_action> actions; };

struct surf_level {
    dive_music music = dive_music::ms1;
    dive_lesson lesson = dive_lesson::none;
    int countdown = 0;
    int backfarbe1 = 0, backfarbe2 = 0;                 // of the backdrop: below, above
    struct need { int farbe = 1, bullet_level = 0; };   // 0: none
    std::array<need, 2> needs{};                        // what decides it where dives aren't played
    std::vector<beat_row> rows;                         // by beat

    const beat_row* at(int beat) const;
};

inline constexpr int subject_count = 23;
std::string_view name_of_mind(int subject);             // mind::subject

// What is wrong is added to `faults`, with file and row; the rest can be played.
surf_level read_level(const std::string& file, std::vector<std::string>& faults);
surf_level level_of(int subject);                       // read anew: a changed row counts from the next dive on

std::vector<std::string> check_minds(const std::string& folder);
