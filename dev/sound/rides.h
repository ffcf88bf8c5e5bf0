// What is said in the car: by whom, and when the mouth is closed in the middle of it.
#pragma once

#include <array>
#include <span>
#include <string_view>

struct ride_line {
    struct pause { int from, to; };      // in frames after the line's start, 30 a second
    std::string_view sound, speaker;
    std::array<pause, 7> pauses;         // those that aren't needed are 0
};
std::span<const ride_line> ride_lines();
