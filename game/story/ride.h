// A drive into town, as its file in content/rides/ has it: who says what, how mouths and heads move, when a lamp passes,
// which subtitle stands when. The README there tells how such a file reads.
#pragma once

#include "engine/handles.h"

#include <string>
#include <vector>

struct ride_keyframe {
    enum what { clip, qv_flaps, dadar_flaps, turn_up, turn_down, light_sweep } happens = clip;
    int frame = 0;
    int shape = 0;                  // of a mouth
    sound spoken;                   // in a clip
};

struct ride_subtitle {
    int text = 0;                   // in carsubs
    int first = 0, end = 0;         // frames; the end no longer shows it
    bool open(int time) const { return first <= time && time < end; }
};

struct ride {
    std::vector<ride_keyframe> keyframes;    // by frame; those of one frame in the order of their rows
    std::vector<ride_subtitle> subtitles;
    int end = 0;
};

// What is wrong is added to `faults`, with file and line; the rest can be played.
ride read_ride(const std::string& file, std::vector<std::string>& faults);
