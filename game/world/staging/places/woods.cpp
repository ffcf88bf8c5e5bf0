// The woods: clearing, overlook, cliffs and treehouse, each a place by itself, and the house up in the tree. Coming there makes
// its way known.
#include "game/world/staging/woods.h"

#include "game/dialogue/figures.h"
#include "game/platform/store.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

using namespace way_known;

void knows_the_way(story_flag way) {
    state.knowledge[way] = was_there;
    const auto seen = [](story_flag f) { return state.knowledge[f] == was_there; };
    if (seen(way_to_clearing) && seen(way_to_cliffs) && seen(way_to_treehouse) && seen(way_to_overlook))
        scr_store_collect_achievement(achievement::woods_explored);
}

// --- clearing and overlook ------------------------------------------------------------------------------------------------

void arrive_at_clearing() {
    constexpr std::array visits{653, 654, 655};
    int& been_there = state.visits_to_clearing();
    begin_scene(visits[std::clamp(been_there, 0, 2)], busy::arrives);
    been_there = std::min(been_there + 1, 2);
    knows_the_way(way_to_clearing);
}

void arrive_at_overlook() {
    if (!std::exchange(state.overlook_seen(), 1)) begin_scene(state.knowledge[way_to_overlook] == told_of ? 657 : 658, busy::arrives);
    knows_the_way(way_to_overlook);
}

// --- the cliffs: a meeting lasts until he leaves the woods ------------------------------------------------------------------

using namespace at_cliffs;

int& with_sean() { return state.sean_at_cliffs(); }
int& with_adam() { return state.adam_at_cliffs(); }
bool sean_is_here() { return with_sean() >= has_begun && with_sean() <= comes_from_coop; }
bool adam_is_here() { return with_adam() == has_begun || with_adam() == was_talked_to; }

bool may_be_met(person_code who) {
    return state.person(who).cooperation() > speaks_no_more && !in_cell(who) && !state.recent_encounter[person_table[who].encounter];
}
bool sean_is_due() {
    return state.person(sean).acquaintance() < acquaintance::met && may_be_met(sean) && !state.recent_encounter[encounter::coop] &&
           with_sean() == not_yet && !state.knowledge[sean_found_dead];
}
bool adam_is_due() { return state.day > 1 && state.person(adam).acquaintance() == acquaintance::met && may_be_met(adam) && with_adam() == not_yet; }

constexpr somebody sean_with_coop{.look = look_of::sean, .x = 782, .y = 818, .layer = "Back", .met_as = 3, .here = sean_is_here};
constexpr somebody adam_by_himself{.look = look_of::adam, .x = 1499, .y = 776, .layer = "Back", .met_as = 3, .here = adam_is_here};
constexpr somebody at_the_cliffs[] = {sean_with_coop, adam_by_himself};

// Back from a talk or a dive he stands beside him whom he left last.
void stands_where_he_was() {
    if (with_adam() == was_talked_to) place_pair(1319, 1199, turned::right);
    else if (with_sean() == was_talked_to) place_pair(602, 482, turned::right);
    else if (with_sean() == comes_from_coop) place_pair(1024, 904, turned::right);
}

void coop_sleeps_beside_him() {
    if (!sean_is_here()) return;
    add_figure("obj_coop_sleep", 1204, 893, "Back");
    state.recent_encounter[encounter::coop] = 2;
}

void meet(int& how_far, const somebody& who, int scene) {
    how_far = has_begun;
    place_somebody(who);
    begin_scene(scene, busy::arrives);
}

void arrive_at_cliffs() {
    const person_code waits = who_waits_at_cliffs();
    if (waits == sean) {
        meet(with_sean(), sean_with_coop, 730);
        state.person(sean).acquaintance() = acquaintance::met;
        coop_sleeps_beside_him();
    } else if (waits == adam) {
        meet(with_adam(), adam_by_himself, 731);
    }
    knows_the_way(way_to_cliffs);
}

// --- the treehouse --------------------------------------------------------------------------------------------------------

constexpr way_in to_the_treehouse[] = {{0, {}, {}, turned::right}, {1, 1638, 1779, turned::left}};     // 1: down the ladder

void arrive_at_treehouse() {
    if (!std::exchange(state.treehouse_seen(), 1)) begin_scene(state.knowledge[way_to_treehouse] == told_of ? 648 : 649, busy::arrives);
    knows_the_way(way_to_treehouse);
}

void climb_up() {
    if (!std::exchange(state.treehouse_seen_inside(), 1)) begin_scene(650, busy::arrives);
}

constexpr place rows[] = {
    {.where = room_clearing, .outside = night::is_heard, .outdoors = true, .face = turned::right, .arrival = arrive_at_clearing},
    {.where = room_overlook, .outside = night::is_heard, .outdoors = true, .face = turned::right, .arrival = arrive_at_overlook},
    {.where = room_cliffs, .music_returns = true, .outside = night::is_heard, .outdoors = true, .face = turned::right,
     .people = at_the_cliffs, .day_brings = stands_where_he_was, .story = coop_sleeps_beside_him, .arrival = arrive_at_cliffs},
    {.where = room_treehouse, .outside = night::is_heard, .outdoors = true, .way = []() -> int& { return state.treehouse[3]; },
     .ways_in = to_the_treehouse, .arrival = arrive_at_treehouse},
    {.where = room_treehouse_int, .face = turned::right, .arrival = climb_up},
};

}  // namespace

extern const std::span<const place> woods_places{rows};

person_code who_waits_at_cliffs() { return sean_is_due() ? sean : adam_is_due() ? adam : nobody; }
