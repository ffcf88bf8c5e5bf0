// The thirteen people who can be questioned, and the several numberings by which the game knows them.
#pragma once

#include "game/state/codes.h"

#include <array>
#include <string_view>

enum person_code { ken, sean, zozi, eliot, paul, robin, adam, benji, alex, zach, reuben, olivia, josh, person_count,
                   final_confrontation = person_count, nobody = -1 };

// person_record::cooperation(), once it has suffered.
inline constexpr int speaks_no_more = -3, takes_it_amiss = -2;

namespace acquaintance {
enum level { none, heard_of, met };
}

// person_record::shown() and asked(), where 1 is done with: there is something new to say about it.
inline constexpr int may_be_asked_again = 2;

// What the detective has done with a person; the numbering is that of the save.
struct person_record {
    std::array<int, 54> entry{};

    int& questioned() { return entry[0]; }            // 0 no, 1 first talk, 2 second talk
    int& mind() { return entry[1]; }                  // 0 no dive, -1 begun, 1 cleared
    int& shown(int item) { return entry[2 + item]; }  // thing::…
    int& asked(int topic) { return entry[19 + topic]; }  // topic::…
    int& cooperation() { return entry[51]; }          // takes_it_amiss and below: answers differently
    int& acquaintance() { return entry[52]; }         // acquaintance::…
    int& arrested() { return entry[53]; }             // 0 never, 1 arrested, 2 talked with in the cell since
    int& operator[](int i) { return entry[i]; }
};

struct person_numbers {
    std::string_view name;          // as it stands in saves, kinds and sprites
    int dream_subject;              // state.whose_mind() during a dive
    int encounter;                  // place in state.recent_encounter
    int recap;                      // place in state.lindarecap, -1 none
};

inline constexpr std::array<person_numbers, person_count> person_table{{
    {.name = "ken", .dream_subject = mind::ken, .encounter = 0, .recap = -1},
    {.name = "sean", .dream_subject = mind::sean, .encounter = 4, .recap = 2},
    {.name = "zozi", .dream_subject = mind::zozi, .encounter = 6, .recap = 3},
    {.name = "eliot", .dream_subject = mind::eliot, .encounter = 13, .recap = 4},
    {.name = "paul", .dream_subject = mind::paul, .encounter = 9, .recap = 6},
    {.name = "robin", .dream_subject = mind::robin, .encounter = 8, .recap = 7},
    {.name = "adam", .dream_subject = mind::adam, .encounter = 3, .recap = 8},
    {.name = "benji", .dream_subject = mind::benji, .encounter = 10, .recap = 9},
    {.name = "alex", .dream_subject = mind::alex, .encounter = 11, .recap = 10},
    {.name = "zach", .dream_subject = mind::zach, .encounter = 12, .recap = 11},
    {.name = "reuben", .dream_subject = mind::reuben, .encounter = 7, .recap = 5},
    {.name = "olivia", .dream_subject = mind::olivia, .encounter = 5, .recap = 12},
    {.name = "josh", .dream_subject = mind::josh, .encounter = 1, .recap = 13},
}};
