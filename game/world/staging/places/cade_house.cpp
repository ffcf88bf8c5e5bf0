// The Cade house: Zozi shows the detective round. The rooms upstairs are only open while the house is searched.
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

int zozi_looks() { return state.knowledge[sean_found_dead] ? look_of::zozi_later : look_of::zozi; }

// --- the ground floor -----------------------------------------------------------------------------------------------------

constexpr way_in into_ground_floor[] = {
    {through_front_door, {}, {}, turned::right},
    {greeted, {}, {}, turned::right},
    {1, 2343, 2464, turned::left},      // from the bathroom
    {2, 2456, 2373, turned::right},     // down the stairs
    {4, 1193, 1072, turned::right},     // from Eliot, who faced left
    {5, 1551, 1672, turned::left},      // … right
};
constexpr host_node nodes_below[] = {{897, -1}, {1909, 0}, {2899, 1}};
constexpr host_spot zozi_below[] = {
    {through_front_door, 897}, {greeted, 897},
    {1, 1909, turned::right}, {2, 2410, turned::left, true}, {3, 1909, turned::right}, {4, 897, turned::right}, {5, 897, turned::right},
};
constexpr beside_host beside_zozi_below[] = {
    {0, turned::left, 734, 639}, {0, turned::right, 1059, 1187},
    {1, turned::left, 1744, 1687}, {1, turned::right, 2081, 2168},
    {2, turned::left, 2742, 2555}, {2, turned::right, 3084, 3145},
};

int zozi_greets() {
    const int scene = greeting(zozi, {warrant_cade_house, greeted_at_cade_house, 267, 268, 269, 629, 785},
                               {knows_where_eliot_is, saw_zozi_at_cade_house});
    if (scene == 267 && !state.knowledge[sean_found_dead]) state.knowledge[met_zozi_with_glasses] = 1;
    return scene;
}

constexpr resident zozi_on_ground_floor{.who = zozi, .look = zozi_looks, .y = 645, .nodes = nodes_below, .spots = zozi_below,
                                        .from_him = 3, .guests = beside_zozi_below, .greets = zozi_greets};

constexpr somebody on_ground_floor[] = {
    {.look = look_of::eliot, .x = 1372, .y = 643, .turned_after = 5, .met_as = 1, .learned = saw_eliot_at_cade_house,
     .here = [] { return state.eliot_at_home() && is_home(eliot); }},
};

// --- upstairs -------------------------------------------------------------------------------------------------------------

constexpr way_in into_upper_floor[] = {
    {0, {}, {}, turned::left},          // up the stairs
    {1, 2375, 2276, turned::right},     // from the attic
    {2, 2436, 2539, turned::left},      // from Eliot's room
    {3, 1291, 1212, turned::right},     // from Zozi's room
};
constexpr host_node nodes_above[] = {{574, -1}, {1904, 1}};
constexpr host_spot zozi_above[] = {
    {0, 1250, turned::right, true}, {1, 1904, turned::right}, {2, 1904, turned::right}, {3, 1904}, {4, 1566, turned::right},
};
constexpr beside_host beside_zozi_above[] = {
    {0, turned::left, 410, 736}, {0, turned::right, 736, 874}, {1, turned::left, 1741, 1570}, {1, turned::right, 2083, 2199},
};
constexpr resident zozi_on_upper_floor{.who = zozi, .look = zozi_looks, .y = 650, .nodes = nodes_above, .spots = zozi_above,
                                       .from_him = 4, .guests = beside_zozi_above};

void no_bed_before_murder() {
    if (!state.knowledge[sean_found_dead]) take_away({"obj_i_gr_bed"});
}

constexpr place rows[] = {
    {.where = room_cadehouse_groundfloor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.cadehousegroundfloor[0]; }, .ways_in = into_ground_floor,
     .host = &zozi_on_ground_floor, .people = on_ground_floor},
    {.where = room_cadehouse_firstfloor, .music_returns = true,
     .way = []() -> int& { return state.cadehousefirstfloor[0]; }, .ways_in = into_upper_floor, .host = &zozi_on_upper_floor},
    {.where = room_cadehouse_bathroom, .face = turned::left},
    {.where = room_cadehouse_eliotsroom, .face = turned::left},
    {.where = room_cadehouse_gabesroom, .face = turned::left, .story = no_bed_before_murder},
    {.where = room_attic, .face = turned::left},
};

}  // namespace

extern const std::span<const place> cade_house_places{rows};
