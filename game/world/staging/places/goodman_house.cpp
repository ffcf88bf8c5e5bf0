// The Goodman house, all on one floor, as Paul sits in a wheelchair. Robin shows the detective round. Their bedroom is only open
// while the house is searched.
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

constexpr way_in ways_in[] = {
    {through_front_door, {}, {}, turned::right},
    {greeted, {}, {}, turned::right},
    {1, 949, 1091, turned::left},       // from the bathroom
    {2, 2456, 2373, turned::right},     // from the bedroom
    {4, 2875, 2560, turned::right},     // from Paul
};
constexpr host_node nodes[] = {{801, -1}, {1717, 0}, {2754, 1}};
constexpr host_spot robins[] = {
    {through_front_door, 801}, {greeted, 801}, {1, 801}, {2, 2754}, {3, 801, turned::right}, {4, 2754, turned::right},
};
constexpr beside_host beside_robin[] = {
    {0, turned::left, 622, 463}, {0, turned::right, 980, 1139},
    {1, turned::left, 1538, 1447}, {1, turned::right, 1896, 1937},
    {2, turned::left, 2575, 2416}, {2, turned::right, 2933, 3054},
};

constexpr resident robin_at_home{
    .who = robin, .look = [] { return int(look_of::robin); }, .y = 639, .nodes = nodes, .spots = robins, .from_him = 3,
    .guests = beside_robin,
    .greets = [] {
        return greeting(robin, {warrant_goodman_house, greeted_at_goodman_house, 362, 363, 364, 694}, {saw_paul_at_goodman_house});
    },
    .met_as = 1};

constexpr somebody people[] = {
    {.look = look_of::paul, .x = 3054, .y = 639, .layer = "Front", .face = turned::right, .met_as = 1, .first_gesture = 60,
     .here = [] { return is_home(paul); }},
};

void paul_is_heard_of() {
    int& known = state.person(paul).acquaintance();
    if (state.recent_encounter[person_table[paul].encounter] == 1) known = std::max<int>(known, acquaintance::heard_of);
}

constexpr place rows[] = {
    {.where = room_goodmanhouse_groundfloor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.goodmangroundfloor[0]; }, .ways_in = ways_in,
     .host = &robin_at_home, .people = people, .story = paul_is_heard_of},
    {.where = room_goodmanhouse_bathroom, .face = turned::left},
    {.where = room_goodmanhouse_bedroom, .face = turned::left},
};

}  // namespace

extern const std::span<const place> goodman_house_places{rows};
