// How somebody in a dream moves: pose after pose, each for so many game frames. A gesture is written as a row:
//
//     {1, {{1, 4}, {2, 4}, {3, 24}, {0}}}                 frame 1 for 4 game frames, 2 for 4, 3 for 24; then it rests on 0
//     {3, {{0, 29, .2}, {7, 14, -.2}, {.speed = 0}}}      from frame 0 on at .2, from 7 back; it rests wherever that ends
//     {6, {{0, 9, .2}, {2, 30, .5}}, .again_from = 1}     the second one over and over, until something else is asked for
//
// Scenes ask for it by its number (figures.h). What only moves by itself is a row as well (decor/loops.cpp).
#pragma once

#include "game/common.h"

#include <initializer_list>

inline constexpr double as_it_is = -1000;

struct pose {
    double frame = as_it_is;
    double lasts = 0;                   // game frames; 0: the end, it stays like that
    double speed = 0;                   // frames a game frame
    sprite look = {};                   // none: as it is
    double or_longer = 0;               // up to so many game frames more, by chance
    sound heard = {};
    double priority = 5;
    void (*also)(instance&) = nullptr;  // what else happens with it
};

struct gesture_row {
    int asked;                          // by this number
    std::initializer_list<pose> poses;
    int again_from = -1;                // which pose follows the last one; -1: none, it is over
    int rests_in = 0;                   // `mode` afterwards
};

// For whoever moves like that. He hands on his alarm, and a gesture that begins takes the place of the last one.
class gesture_player {
public:
    explicit gesture_player(int alarm) : next_pose(alarm) {}

    void begin(instance& it, const gesture_row& g);
    void on_alarm(instance& it, int which);
    const gesture_row* playing() const { return now; }         // nullptr: it is over, or none was ever asked for

private:
    void take(instance& it, const pose* p);

    int next_pose;
    const gesture_row* now = nullptr;
    const pose* at = nullptr;
};

// For whoever is asked for a gesture: its number is written into his `mode`.
class asked_gestures {
public:
    enum { at_rest = 0, moves = -1 };   // what else `mode` can be

    explicit asked_gestures(int alarm) : player(alarm) {}
    void step(instance& it, int& mode, std::initializer_list<gesture_row> rows);
    void on_alarm(instance& it, int& mode, int which);
    const gesture_row* playing() const { return player.playing(); }

private:
    void come_to_rest(int& mode) const;

    gesture_player player;
    int afterwards = at_rest;
};

void one_soft_step(instance&);          // for `also`

// Whoever walks through a dream: his steps are heard when his feet come down, on frames 1 and 5.
class soft_steps {
public:
    void walk_on(instance& it);         // each frame

private:
    int silent = 0;
};
