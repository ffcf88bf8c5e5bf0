// Sean's house. Olivia shows the detective round; in the kitchen she does the dishes. Sean sits before his television as long as he
// lives. Their bedroom is only open while the house is searched.
#include "game/dialogue/figures.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

int olivia_looks() { return state.olivia_crying ? look_of::olivia_crying : look_of::olivia; }

// --- the ground floor -----------------------------------------------------------------------------------------------------

constexpr way_in into_ground_floor[] = {
    {through_front_door, {}, {}, turned::right},
    {greeted, {}, {}, turned::right},
    {2, 988, 1072, turned::left},       // down the stairs
    {3, 1882, 2035, turned::left},      // from the kitchen
    {5, 2427, 2127, turned::right},     // from Coop's mind
    {6, 2893, 2785, turned::right},     // from Sean
};
constexpr host_node nodes_below[] = {{750, -1}, {2280, 1}};
constexpr host_spot olivias_below[] = {
    {through_front_door, 750}, {greeted, 750}, {2, 1136, turned::left, true}, {3, 1949, turned::right, true},
    {4, 1953, turned::right}, {5, 2280, turned::right}, {6, 2280, turned::right},
};
constexpr beside_host beside_olivia_below[] = {
    {0, turned::left, 571, 412}, {0, turned::right, 929, 1088}, {1, turned::left, 2101, 2010}, {1, turned::right, 2459, 2580},
};

int olivia_greets() {
    const int scene = greeting(olivia, {warrant_seans_house, greeted_at_seans_house, 341, 342, 343, 637}, {saw_olivia_at_seans_house});
    constexpr int warrant_is_shown = 637;
    if (scene == warrant_is_shown) {
        int& hers = state.person(olivia).cooperation();
        hers = std::min(hers, takes_it_amiss);
        state.person(sean).cooperation() = speaks_no_more;
    }
    return scene;
}

constexpr resident olivia_on_ground_floor{.who = olivia, .look = olivia_looks, .y = 633, .nodes = nodes_below, .spots = olivias_below,
                                          .from_him = 4, .guests = beside_olivia_below, .greets = olivia_greets};

constexpr somebody on_ground_floor[] = {
    {.look = look_of::sean_at_home, .x = 3102, .y = 664, .layer = "Front", .met_as = 1, .depth = 40, .mask = spr_sean_sitting_mask,
     .here = [] { return state.sean_at_home() && is_home(sean); }},
};

// Behind his cabinet is a safe. Once the cabinet has been searched it stays aside, with the safe in sight.
void place_cabinet_and_safe() {
    constexpr double y = 693;
    const bool found = state.seanhousegroundfloor[16], searched = state.seanhousegroundfloor[17];
    const bool dead = state.knowledge[sean_found_dead], searching = state.knowledge[warrant_seans_house] == warrant::search_under_way;
    if (!dead && !searching && !found) return;              // as the room has it
    take_away({"obj_i_shg_cabinet"});
    add_figure("obj_i_shg_cabinet_sw", 1422, y, "Inspection");
    if (!found) return;
    const char* safe = searching || searched ? "obj_i_shg_safe_sw" : dead ? "obj_i_shg_safe_after" : "obj_i_shg_safe_before";
    const bool somebody_was_faster = dead && searching;
    add_figure(safe, 1512, y, "Inspection", {{"gone", somebody_was_faster}});
}

void ground_floor_story() {
    const bool coop_is_out = state.recent_encounter[encounter::coop] == 2;
    if (coop_is_out || !is_home(olivia)) take_away({"obj_coop_sleep"});
    place_cabinet_and_safe();
}

// --- the kitchen and upstairs ---------------------------------------------------------------------------------------------

constexpr way_in into_kitchen[] = {
    {0, {}, {}, turned::left},
    {1, 1173, 1014, turned::right},     // from Olivia
};
constexpr somebody in_kitchen[] = {
    {.look = look_of::olivia, .x = 1352, .y = 634, .here = [] { return is_home(olivia) && !state.olivia_crying; }},
    {.look = look_of::olivia_crying, .x = 1352, .y = 634, .here = [] { return is_home(olivia) && state.olivia_crying; }},
};

constexpr way_in into_upper_floor[] = {
    {0, 988, 1092, turned::left},       // from the bathroom
    {1, {}, {}, turned::left},          // up the stairs
    {2, 2124, 2236, turned::left},      // from the bedroom
};
constexpr host_node nodes_above[] = {{1347, -1}, {1969, 1}};
constexpr host_spot olivias_above[] = {{0, 1347}, {1, 1681, turned::left, true}, {2, 1969, turned::right}, {3, 1969, turned::right}};
constexpr beside_host beside_olivia_above[] = {
    {0, turned::left, 1188, 1109}, {0, turned::right, 1526, 1685}, {1, turned::left, 1790, 1699}, {1, turned::right, 2148, 2269},
};
constexpr resident olivia_on_upper_floor{.who = olivia, .look = olivia_looks, .y = 635, .nodes = nodes_above, .spots = olivias_above,
                                         .from_him = 3, .guests = beside_olivia_above};

constexpr place rows[] = {
    {.where = room_seanhouse_groundfloor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.seanhousegroundfloor[0]; }, .ways_in = into_ground_floor,
     .host = &olivia_on_ground_floor, .people = on_ground_floor, .story = ground_floor_story},
    {.where = room_seanhouse_kitchen, .music_returns = true,
     .way = []() -> int& { return state.seanhousekitchen[0]; }, .ways_in = into_kitchen, .people = in_kitchen},
    {.where = room_seanhouse_firstfloor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.seanhousefirstfloor[0]; }, .ways_in = into_upper_floor, .host = &olivia_on_upper_floor},
    {.where = room_seanhouse_bathroom, .face = turned::left},
    {.where = room_seanhouse_bedroom, .face = turned::left},
};

}  // namespace

extern const std::span<const place> seans_house_places{rows};
