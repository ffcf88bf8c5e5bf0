// The Suco house, the largest in town. Benji shows the detective round, also through kitchen and garden. Zach sits downstairs; Alex
// smokes in the garden, or sits downstairs in a towel. The three bedrooms are only open while the house is searched.
#include "game/dialogue/figures.h"
#include "game/shell/save_manager.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/staging/places.h"

namespace {

int benji_looks() { return look_of::benji; }

// --- the ground floor -----------------------------------------------------------------------------------------------------

constexpr way_in into_ground_floor[] = {
    {through_front_door, {}, {}, turned::right},
    {greeted, {}, {}, turned::right},
    {1, 776, 645, turned::right},       // from the bathroom
    {2, 1543, 1446, turned::right},     // down the stairs
    {3, 1620, 1489, turned::right},     // from Zach, who faced left
    {4, 1978, 2230, turned::left},      // … right; she stands behind Benji
    {5, 2211, 1960, turned::right},     // from Alex, who faced left; likewise
    {6, 2569, 2700, turned::left},      // … right
    {7, 2520, 2640, turned::left},      // from the kitchen; Alex may sit before its door
    {8, {}, {}, turned::right},         // from Benji
};
constexpr host_node nodes_below[] = {{994, -1}, {2093, 1}};
constexpr host_spot benjis_below[] = {
    {through_front_door, 994}, {greeted, 994}, {1, 994}, {2, 1351, turned::right, true}, {3, 2093}, {4, 2093},
    {5, 2093, turned::right}, {6, 2093, turned::right}, {7, 2691, turned::left, true}, {8, 994},
};
constexpr beside_host beside_benji_below[] = {
    {0, turned::left, 815, 684}, {0, turned::right, 1173, 1434}, {1, turned::left, 1914, 1783}, {1, turned::right, 2272, 2403},
};
constexpr resident benji_on_ground_floor{
    .who = benji, .look = benji_looks, .y = 642, .nodes = nodes_below, .spots = benjis_below, .from_him = 8,
    .guests = beside_benji_below,
    .greets = [] {
        return greeting(benji, {warrant_suco_house, greeted_at_suco_house, 418, 419, 420, 726},
                        {saw_benji_at_suco_house, told_of_alex_and_zach});
    },
    .met_as = 1};

constexpr somebody on_ground_floor[] = {
    {.look = look_of::alex, .x = 2390, .y = 583, .face = turned::right, .met_as = 1, .learned = saw_alex_at_suco_house,
     .shadow = false, .here = [] { return state.alex_indoors() && is_home(alex); }},
    {.look = look_of::zach, .x = 1799, .y = 643, .face = turned::right, .met_as = 1, .learned = saw_zach_at_suco_house,
     .here = [] { return state.zach_indoors() && is_home(zach); }},
};

// --- upstairs -------------------------------------------------------------------------------------------------------------

constexpr way_in into_upper_floor[] = {
    {0, 658, 559, turned::right},       // from the bathroom
    {1, 1206, 1325, turned::left},      // from Alex's room
    {2, {}, {}, turned::left},          // up the stairs
    {3, 2584, 2750, turned::left},      // from Benji's room
    {4, 3386, 3526, turned::left},      // from Zach's room
    {5, {}, {}, turned::right},         // from Benji
};
constexpr host_node nodes_above[] = {{907, -1}, {1661, 0}, {3072, 1}};
constexpr host_spot benjis_above[] = {
    {0, 907}, {1, 1661}, {2, 2097, turned::left, true}, {3, 3072}, {4, 3072, turned::right}, {5, 907},
};
constexpr beside_host beside_benji_above[] = {
    {0, turned::left, 728, 597}, {0, turned::right, 1086, 1217},
    {1, turned::left, 1482, 1351}, {1, turned::right, 1840, 1971},
    {2, turned::left, 2893, 2762}, {2, turned::right, 3251, 3382},
};
constexpr resident benji_on_upper_floor{.who = benji, .look = benji_looks, .y = 599, .nodes = nodes_above, .spots = benjis_above,
                                        .from_him = 5, .guests = beside_benji_above};

// --- the kitchen ----------------------------------------------------------------------------------------------------------

constexpr way_in into_kitchen[] = {
    {0, {}, {}, turned::left},
    {1, 501, 401, turned::right},       // from the garden
    {2, {}, {}, turned::right},         // from Benji
};
constexpr host_node node_in_kitchen[] = {{728, 2}};
constexpr host_spot benjis_in_kitchen[] = {{0, 1250, turned::left, true}, {1, 401, turned::right, true}, {2, 728}};
constexpr beside_host beside_benji_in_kitchen[] = {{0, turned::left, 549, 430}, {0, turned::right, 907, 1030}};
constexpr resident benji_in_kitchen{.who = benji, .look = benji_looks, .y = 612, .nodes = node_in_kitchen, .spots = benjis_in_kitchen,
                                    .from_him = 2, .guests = beside_benji_in_kitchen};

// Where it all ends, if it ends badly: long ago, in black and white. The picture still shivers.
bool it_was_long_ago() {
    if (state.day != 6) return false;
    save_or_restore_place();
    stage.write<obj_quorvin>(&obj_quorvin::visible, false);
    take_away({"obj_dadar", "obj_ui_timer"});
    audio.pause(session.music1);
    audio.play(sound_reality_loop, 5, true);
    session.bw = 1;
    shatter_picture(sound_shatter);
    add_figure("obj_npc", 1161, 635, "Instances", {{"character", look_of::ken}, {"dir", -1}});
    add_figure("obj_zach_end", 1520, 593, "Front");
    add_figure("obj_benji_end", 706, 622, "Instances");
    add_figure("obj_chief", 828, 405, "Instances");
    begin_scene(749, busy::story);
    return true;
}

// --- the garden -----------------------------------------------------------------------------------------------------------

constexpr way_in into_garden[] = {
    {0, {}, {}, turned::left},
    {1, 575, 696, turned::left},        // from Alex
    {2, 575, 696, turned::left},
    {3, {}, {}, turned::right},         // from Benji
};
constexpr host_node node_in_garden[] = {{960, 2}};
constexpr host_spot benjis_in_garden[] = {
    {0, 1399, turned::left, true}, {1, 960, turned::right}, {2, 960, turned::right}, {3, 960},
};
constexpr beside_host beside_benji_in_garden[] = {{0, turned::left, 781, 660}, {0, turned::right, 1139, 1260}};
constexpr resident benji_in_garden{.who = benji, .look = benji_looks, .y = 801, .nodes = node_in_garden, .spots = benjis_in_garden,
                                   .from_him = 3, .guests = beside_benji_in_garden};
constexpr somebody in_garden[] = {
    {.look = look_of::alex_smoking, .x = 396, .y = 803, .face = turned::right, .met_as = 1, .learned = saw_alex_at_suco_house,
     .first_gesture = 200, .here = [] { return state.alex_in_garden() && is_home(alex); }},
};

constexpr place rows[] = {
    {.where = room_sucohouse_firstfloor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.sucohousegroundfloor[0]; }, .ways_in = into_ground_floor,
     .host = &benji_on_ground_floor, .people = on_ground_floor},
    {.where = room_sucohouse_corridor, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.sucohousefirstfloor[0]; }, .ways_in = into_upper_floor, .host = &benji_on_upper_floor},
    {.where = room_sucohouse_kitchen, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.sucohousekitchen[0]; }, .ways_in = into_kitchen, .dark_after_load = 1,
     .taken_over = it_was_long_ago, .host = &benji_in_kitchen},
    {.where = room_sucohouse_garden, .music = town, .music_returns = true, .outside = night::is_heard,
     .way = []() -> int& { return state.sucohousegarden[0]; }, .ways_in = into_garden, .host = &benji_in_garden, .people = in_garden},
    {.where = room_sucohouse_guestsbathroom, .face = turned::left},
    {.where = room_sucohouse_bathroom, .face = turned::left},
    {.where = room_sucohouse_alexs_room, .face = turned::left},
    {.where = room_sucohouse_benjis_room, .face = turned::left},
    {.where = room_sucohouse_zachs_room, .face = turned::left},
};

}  // namespace

extern const std::span<const place> suco_house_places{rows};
