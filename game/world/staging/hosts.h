// Who lives in a house with a doorbell lets the detective in and shows him round. He waits at fixed spots, his nodes, and goes
// from one to the next ahead of his guest (game/world/characters/npc.h). When he is out, nobody is at home.
#pragma once

#include "game/state/people.h"
#include "game/state/story_flags.h"
#include "game/world/staging/sides.h"

#include <span>

struct host_node {
    double x;
    int endpoint;                       // obj_hoststopper::endpoint
};
struct host_spot {                      // where he is when they have come in by that way
    int code;
    double x;
    turned face = turned::left;
    bool walks_in = false;              // on to the next node
};
struct beside_host {                    // where they stand after a talk with him, by where he stood and faced
    int node;
    turned face;
    double he, she;
};

struct greetings {                      // the scenes at the door
    story_flag permit, made;            // the house's search warrant; his first visit is made
    int at_first, again, coolly, to_search;
    int after_search = 0;               // 0: again
};

struct resident {
    person_code who;
    int (*look)();                      // look_of::…
    double y;
    std::span<const host_node> nodes;
    std::span<const host_spot> spots;
    int from_him;                       // the way in from a talk with him
    std::span<const beside_host> guests;
    int (*greets)() = nullptr;          // the scene at the door
    int met_as = 0;                     // what that means for this outing: state.recent_encounter
};

inline constexpr int through_front_door = -1, greeted = 0;      // ways in

void place_host(const resident& r, int came_by, bool scene_goes_on);
int greeting(person_code who, const greetings& g, std::initializer_list<story_flag> learned_at_first);
