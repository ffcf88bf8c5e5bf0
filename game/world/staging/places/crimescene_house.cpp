// The house of the first murder: its entrance floor and bathroom, the garden, and upstairs the murder room and a bedroom.
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/hud.h"
#include "game/world/staging/places.h"

namespace {

// --- the entrance floor ---------------------------------------------------------------------------------------------------

bool murder_room_is_new() { return state.murder_room() == murder_room::not_seen; }
bool ken_is_new() { return !state.ken_met_at_rebeccas(); }

constexpr way_in into_entrance_floor[] = {
    {0, 480, 424, turned::right},       // from the street
    {1, 673, 517, turned::right},       // from the bathroom
    {2, 3135, 3234, turned::left},      // down the stairs
};
constexpr somebody on_entrance_floor[] = {
    {.look = look_of::ken, .x = 3017, .y = 616, .locked = true, .here = ken_is_new},
    {.look = look_of::ken, .x = 1690, .y = 616, .locked = true,
     .here = [] { return !ken_is_new() && murder_room_is_new() && state.lindafirstfloor[0] == 1; }},
};

void way_back_opens() {                 // once the murder room has been seen
    audio.stop(sound_mindmobile);
    if (murder_room_is_new()) take_away({"obj_lilys_exit"});
}

void meet_ken() {
    if (!ken_is_new()) return;
    state.ken_met_at_rebeccas() = 1;
    state.knowledge[saw_ken_at_rebeccas] = 1;
    state.person(ken).acquaintance() = acquaintance::met;
    stage.write<obj_dadar>(&obj_dadar::movelock, 1);
    begin_scene(41, busy::arrives);
    send_quorvin(640);                  // there is no room for two on the doormat
}

// His is the only door in the hall that lights up before the stairs are in sight.
void bathroom_arrival() {
    constexpr int wrong_door = 433;
    if (murder_room_is_new()) begin_scene(wrong_door, busy::hears_remark);
}

// --- the garden -----------------------------------------------------------------------------------------------------------

void crate_may_be_open() {
    if (state.crate_in_garden() == crate::opened) exchange("obj_i_rg_crate", "obj_i_rg_crate_opened");
}

// --- the murder room ------------------------------------------------------------------------------------------------------

constexpr way_in into_murder_room[] = {
    {0, 2281, 2382, turned::left},      // up the stairs
    {1, 1728, 1856, turned::left},      // from the bedroom
    {2, 2075, 1728, turned::right},     // from Ken, who faced left
    {3, 2416, 2100, turned::left},      // from Ken, who faced right
};
constexpr somebody in_murder_room[] = {
    {.look = look_of::ken, .x = 2240, .y = 650, .layer = "Back", .turned_after = 3,
     .here = [] { return state.murder_room() == murder_room::body_lies_there || state.murder_room() == murder_room::ken_was_approached; }},
};

void body_is_taken_away() {
    if (state.murder_room() >= murder_room::body_is_gone) take_away({"obj_i_cs_victim"});
    if (state.murder_room() == murder_room::technician_works)
        stage.create<obj_marry>(485, 648, "Back", [](obj_marry& she) { she.mode = obj_marry::photographs; });
}

void find_body() {
    for (voice v : {session.music1, session.music2}) audio.stop(v);
    session.music1 = audio.play(music_corpse, {.priority = 5, .gain = settings.musicgain});
    hang(curtain::before_rebecca);
    begin_scene(18, busy::story);
}

// What was seen in his mind can be asked now; the detective says so.
bool comes_from_kens_mind() {
    person_record& his = state.person(ken);
    const bool stands_beside_him = state.way_into_murder_room() == 2 || state.way_into_murder_room() == 3;
    return stands_beside_him && his.mind() == 1 && state.topic[topic::vomit] && !his.asked(topic::vomit) && !his.asked(topic::footprints);
}

// He waits where the stairs come up.
void ken_steps_aside() {
    constexpr int by_the_stairs = 0;
    if (state.way_into_murder_room() != by_the_stairs) return;
    for (obj_npc* he : stage.all<obj_npc>()) he->moveto = 2040;
}

void murder_room_arrival() {
    if (murder_room_is_new()) return find_body();
    ken_steps_aside();
    if (comes_from_kens_mind() && !std::exchange(state.tutorial[lesson::minds_bring_topics], 1)) return begin_scene(788, busy::story);
    person_record& his = state.person(ken);
    if (state.tutorial[lesson::talking_waits] || his.questioned() != 1 || his.mind() > 0) return;
    state.tutorial[lesson::talking_waits] = 1;
    show_card(14);
}

constexpr place rows[] = {
    {.where = room_lily_firstfloor, .on_first_night = town, .outside = night::is_shut_out,
     .way = []() -> int& { return state.lindafirstfloor[0]; }, .ways_in = into_entrance_floor, .dark_after_load = 1,
     .people = on_entrance_floor, .day_brings = [] { state.general_location = area::crimescene_house; },
     .story = way_back_opens, .arrival = meet_ken},
    {.where = room_lilys_bath, .on_first_night = town, .face = turned::left, .arrival = bathroom_arrival},
    {.where = room_rebeccas_garden, .music = town, .outdoors = true, .face = turned::right, .story = crate_may_be_open},
    {.where = room_crimescene1, .music_returns = true,
     .way = []() -> int& { return state.way_into_murder_room(); }, .ways_in = into_murder_room, .dark_after_load = 1,
     .people = in_murder_room, .story = body_is_taken_away, .arrival = murder_room_arrival},
    {.where = room_lilys_room1, .face = turned::left, .dark_after_load = 1},
};

}  // namespace

extern const std::span<const place> crimescene_house_places{rows};
