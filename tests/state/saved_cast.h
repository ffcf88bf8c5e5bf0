// Those who are saved in the middle of a scene, for tests that need no more of them than their fields. A kind that the game
// has already is taken as it is.
#pragma once

#include "engine/stage/stage.h"

struct saved_actor : instance {
    double dir = 0, control = 0, inspection = 0, s_alph = 0, movelock = 0;
    double tasktrigger = 0, recap = 0, trainingtrigger = 0, stand = 0, highlight = 0;
    double scene_trigger = -1, next = 0, sb_time = 0;
};
inline const kind_entry<saved_actor> saved_actor_kind{"saved_actor", {
    {"dir", &saved_actor::dir}, {"control", &saved_actor::control}, {"inspection", &saved_actor::inspection}, {"s_alph", &saved_actor::s_alph},
    {"movelock", &saved_actor::movelock}, {"tasktrigger", &saved_actor::tasktrigger}, {"recap", &saved_actor::recap},
    {"trainingtrigger", &saved_actor::trainingtrigger}, {"stand", &saved_actor::stand}, {"highlight", &saved_actor::highlight},
    {"scene_trigger", &saved_actor::scene_trigger}, {"next", &saved_actor::next}, {"sb_time", &saved_actor::sb_time}}};

inline const kind& saved_kind(const char* name) {
    if (const kind* k = kind_named(name)) return *k;
    return add_kind(name, kind_of<saved_actor>(), [] { return std::make_unique<saved_actor>(); });
}
