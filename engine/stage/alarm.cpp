#include "engine/stage/alarm.h"

#include "engine/stage/stage.h"

#include <algorithm>

alarm_counter& alarm_counter::operator=(double frames) {
    left = frames < 0 ? -1 : static_cast<int>(std::min(frames, 2e9));
    set_in = stage.frame;
    return *this;
}

bool alarm_counter::count() {
    if (left <= 0 || set_in == stage.frame) return false;
    return --left == 0;
}
