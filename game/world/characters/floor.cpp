#include "game/world/characters/floor.h"

namespace {

const kind_entry<obj_floorend> floorend{"obj_floorend"};
const kind_entry<obj_doortrigger_left> from_the_left{"obj_doortrigger_left"};
const kind_entry<obj_doortrigger_right> from_the_right{"obj_doortrigger_right"};

}  // namespace

void floor_mark::create() { mask_index = spr_floorend; }

bool floor_ends(const instance& who, double step) {
    const box here = who.bounds(), there = who.bounds_at(who.x + step, who.y);
    for (const obj_floorend* end : stage.all<obj_floorend>()) {
        const bool leaves_it = end->bounds().overlaps(here) && (end->x - who.x) * step < 0;
        if (end->bounds().overlaps(there) && !leaves_it) return true;
    }
    return false;
}

bool floor_reaches(double from, double to) {
    constexpr double elbow = 60;
    const auto ends = stage.all<obj_floorend>();
    return std::none_of(ends.begin(), ends.end(), [&](const obj_floorend* end) {
        return (end->x - from) * (to - from) > 0 && std::abs(end->x - from) < std::abs(to - from) + elbow;
    });
}

bool step_along_floor(instance& who, double step) {
    constexpr double shortest = 1;
    const double way = step < 0 ? -shortest : shortest;
    if (!floor_ends(who, step)) return who.x += step, true;
    while (!floor_ends(who, way)) who.x += way;
    return false;
}
