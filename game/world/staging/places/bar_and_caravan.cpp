// Where people sit in the evening: Reuben's bar, in which Josh and Alex are overheard once, and Josh's caravan.
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

// --- the bar --------------------------------------------------------------------------------------------------------------

constexpr way_in into_bar[] = {
    {0, {}, {}, turned::left},
    {1, 2143, 2253, turned::left},      // from Reuben, who faced right
    {2, 1763, 1643, turned::right},     // … left
    {3, 2540, 2290, turned::right},     // from Josh, with Alex behind his back
    {4, 2247, 2137, turned::right},     // from Alex
};

enum { josh_is_in_bar = 4, alex_is_in_bar = 2 };            // state.recent_encounter

int& met(person_code who) { return state.recent_encounter[person_table[who].encounter]; }
bool two_friends_are_here() {
    const auto comes = [](person_code who, int met_here) { return !in_cell(who) && (!met(who) || met(who) == met_here); };
    const bool came_with_them = state.bar[0] == 0 || state.friends_in_bar() != friends_in_bar::not_overheard;
    return state.friends_in_bar() < friends_in_bar::have_left && state.day < 3 && came_with_them && comes(josh, josh_is_in_bar) && comes(alex, alex_is_in_bar);
}

constexpr somebody in_bar[] = {
    {.look = look_of::reuben, .x = 1953, .y = 637, .face = turned::right, .met_as = 1, .learned = saw_reuben_at_bar,
     .shadow = false, .here = [] { return state.reuben_in_bar() && is_home(reuben); }},
    {.look = look_of::josh_in_bar, .x = 2662, .y = 623, .met_as = josh_is_in_bar, .learned = saw_josh_at_bar, .here = two_friends_are_here},
    {.look = look_of::alex_in_bar, .x = 2437, .y = 602, .met_as = alex_is_in_bar, .learned = saw_alex_at_bar, .here = two_friends_are_here},
};

void they_are_overheard() {
    if (!two_friends_are_here()) met(josh) = met(alex) = 0;
    else if (state.friends_in_bar() == friends_in_bar::not_overheard) {
        state.friends_in_bar() = friends_in_bar::overheard;
        place_pair(3006, {}, turned::as_placed);
        overhear(753, 3283, 708);
    }
}

// --- the caravan ----------------------------------------------------------------------------------------------------------

constexpr way_in into_caravan[] = {{1, 840, 950, turned::left}};      // from Josh
constexpr somebody in_caravan[] = {
    {.look = look_of::josh_in_caravan, .x = 682, .y = 689, .face = turned::right, .met_as = 1, .shadow = false,
     .here = [] { return is_home(josh); }},
};

void josh_greets() {
    if (state.caravan[0] != through_front_door) return;
    state.caravan[0] = greeted;
    if (!is_home(josh)) return;
    const bool searching = state.knowledge[warrant_caravan] == warrant::search_under_way;
    begin_scene(searching ? 693 : state.person(josh).cooperation() > takes_it_amiss ? 360 : 361, busy::arrives);
}

constexpr place rows[] = {
    {.where = room_intherocks, .outside = night::is_shut_out, .way = []() -> int& { return state.bar[0]; }, .ways_in = into_bar,
     .people = in_bar, .arrival = they_are_overheard},
    {.where = room_caravan, .music_returns = true, .way = []() -> int& { return state.caravan[0]; }, .ways_in = into_caravan,
     .face = turned::left, .people = in_caravan, .arrival = josh_greets},
};

}  // namespace

extern const std::span<const place> bar_and_caravan_places{rows};
