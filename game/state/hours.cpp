#include "game/state/hours.h"

#include <cmath>

// A half unit is two minutes; four in each hour are one, or the hour would have 64.
int minutes_left(double units) {
    const double hour = std::floor(units / 16), within = units - hour * 16;
    const int shorter = (within >= 3) + (within >= 6) + (within >= 11) + (within >= 14);
    return static_cast<int>(hour * 60 + within * 4) - shorter;
}

std::string hours_and_minutes(int minutes) {
    return std::to_string(minutes / 60) + (minutes % 60 < 10 ? ":0" : ":") + std::to_string(minutes % 60);
}
