// The ways into the woods. The opening between the trees on the street offers those that he knows (woods_entry.cpp); then his
// partner walks ahead on the travel screen (fasttravel.cpp), and the day pays for it when they arrive.
#pragma once

#include "game/common.h"
#include "game/state/story_flags.h"

#include <optional>

struct woods_way {
    int price;                              // units of the day
    std::optional<story_flag> told = {};    // somebody has told him of it; none: he goes and looks where he gets
    room leads_to = {};
};
constexpr int longest_way = 12;
constexpr woods_way woods_ways[] = {        // by session.woods_way
    {longest_way}, {4, way_to_overlook, room_overlook}, {8, way_to_treehouse, room_treehouse}, {4, way_to_cliffs, room_cliffs},
};

int name_of_woods_way(int way);             // in uitext
void arrive_in_woods(const woods_way& by);
