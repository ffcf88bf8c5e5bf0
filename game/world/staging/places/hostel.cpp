// The hostel: a lobby, a kitchen and a locked staff room below, bedrooms and bathrooms above. Since the murder Adam sleeps here. Sean
// waits in the lobby, once.
#include "game/dialogue/figures.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

// --- the lobby ------------------------------------------------------------------------------------------------------------

enum { from_upstairs = 3 };
constexpr way_in into_lobby[] = {
    {0, {}, {}, turned::right},
    {1, 791, 937, turned::left},        // from the kitchen
    {2, 1447, 1572, turned::left},      // from the staff room
    {from_upstairs, 1658, 1761, turned::left},
    {4, 1413, 1543, turned::left},      // from Sean
};

bool sean_waits() { return state.sean_in_lobby() == sean_in_lobby::waits; }
bool sean_comes_now() {
    return state.sean_in_lobby() == sean_in_lobby::not_yet && state.hostellobby[0] == from_upstairs && !state.knowledge[sean_found_dead] &&
           state.person(sean).acquaintance() < acquaintance::met;
}
bool sean_is_here() { return (sean_waits() || sean_comes_now()) && !in_cell(sean); }
constexpr somebody in_lobby[] = {
    {.look = look_of::sean, .x = 1243, .y = 682, .layer = "Back", .face = turned::right, .met_as = 4, .learned = saw_sean_at_hostel,
     .here = sean_is_here},
};

void lobby_story() {
    constexpr double staff_door_x = 1552, door_y = 644;
    add_figure(state.knowledge[unlocked_hostel_staff_room] ? "obj_normaldoor" : "obj_lockedstaffdoor", staff_door_x, door_y, "Back");
    if (sean_is_here()) take_away({"obj_i_hl_calendar", "obj_i_hl_flyer", "obj_i_hl_laptop"});   // he leans on them
}

void meet_sean() {
    if (!sean_is_here() || sean_waits()) return;
    state.sean_in_lobby() = sean_in_lobby::waits;
    begin_scene(773, busy::arrives);
}

// --- upstairs, and the staff's rooms --------------------------------------------------------------------------------------

constexpr way_in into_upper_floor[] = {
    {0, {}, {}, turned::right},
    {1, 918, 1042, turned::left},       // from the bedrooms
    {2, 1494, 1610, turned::left},      // from the bathrooms
};
constexpr way_in into_staff_room[] = {
    {0, {}, {}, turned::left},
    {1, 695, 607, turned::right},       // from the toilet
};
constexpr way_in into_bath_hallway[] = {
    {0, {}, {}, turned::right},
    {1, 533, 641, turned::left},        // from the toilets …
    {2, 807, 918, turned::left},
    {3, 1085, 1186, turned::left},      // … and the shower
};

// --- the bedrooms ---------------------------------------------------------------------------------------------------------

constexpr way_in into_bedrooms[] = {
    {0, {}, {}, turned::left},
    {1, 553, 440, turned::right},       // from Adam
};
bool adam_is_here() { return state.adam_in_hostel() && is_home(adam); }
constexpr somebody in_bedrooms[] = {
    {.look = look_of::adam, .x = 688, .y = 649, .layer = "Back", .mask = spr_adam_sit_mask, .here = adam_is_here},
};

// His bag can be searched while he is out. What he has looked at isn't offered again.
void bag_and_television() {
    struct thing { int looked_at; const char* kind_name; };
    const thing bag = adam_is_here() ? thing{6, "obj_i_hb_sportsbag"} : thing{7, "obj_i_hb_sportsbag_s"};
    if (!state.hostelbedroom[bag.looked_at]) add_figure(bag.kind_name, 534, 761, "Inspect_Front");

    const bool on = state.adams_television_runs();
    if (on) add_figure("obj_tv_programm", 1178, 706, "Back");
    const thing television = on ? thing{9, "obj_i_hb_tv_on"} : thing{8, "obj_i_hb_tv"};
    if (!state.hostelbedroom[television.looked_at]) add_figure(television.kind_name, 1193, 717, "Inspect");
}

constexpr place rows[] = {
    {.where = room_hostel_lobby, .music_returns = true, .outside = night::is_shut_out,
     .way = []() -> int& { return state.hostellobby[0]; }, .ways_in = into_lobby,
     .people = in_lobby, .story = lobby_story, .arrival = meet_sean},
    {.where = room_hostel_firstfloor, .way = []() -> int& { return state.hostelfirstfloor[0]; }, .ways_in = into_upper_floor},
    {.where = room_hostel_staffroom, .way = []() -> int& { return state.hostelstaffroom[0]; }, .ways_in = into_staff_room},
    {.where = room_hostel_kitchen, .face = turned::left},
    {.where = room_hostel_bedrooms, .music_returns = true,
     .way = []() -> int& { return state.hostelbedroom[0]; }, .ways_in = into_bedrooms,
     .people = in_bedrooms, .story = bag_and_television},
    {.where = room_hostel_bathhallway, .way = []() -> int& { return state.hostelbathhallway[0]; }, .ways_in = into_bath_hallway},
    {.where = room_hostel_toilet1, .face = turned::left},
    {.where = room_hostel_toilet2, .face = turned::left},
    {.where = room_hostel_stafftoilet, .face = turned::left},
    {.where = room_hostel_shower, .face = turned::left},
};

}  // namespace

extern const std::span<const place> hostel_places{rows};
