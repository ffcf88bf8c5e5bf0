// The street. What it has in store changes with the days, and with whom he has talked to there.
#include "game/dialogue/figures.h"
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/staging/places.h"
#include "game/world/staging/street.h"

namespace {

using namespace on_street;

bool goes_on(std::initializer_list<int> any_of) {
    return std::find(any_of.begin(), any_of.end(), state.on_street()) != any_of.end();
}

constexpr way_in ways_in[] = {
    {into_street::at_the_car, {}, {}, turned::right},
    {into_street::left_of_ken, 11150, 11040, turned::right},
    {into_street::right_of_ken, 11450, 11600, turned::left},
    {into_street::left_of_josh, 11498, 11300, turned::right},
    {into_street::right_of_josh, 11824, 11950, turned::left},
    {into_street::from_rebeccas_house, 12104, 12200, turned::left},
    {into_street::from_hostel, 9690, 9852, turned::left},
    {into_street::from_cade_house, 4817, 4661, turned::right},
    {into_street::fourth_morning, 9687, 9853, turned::left},
    {into_street::left_of_eliot, 8638, 8485, turned::right},
    {into_street::right_of_eliot, 8997, 9161, turned::left},
    {into_street::third_morning, 13918, 13712, turned::right},
    {into_street::right_of_ken_on_third_day, 15000, 15159, turned::left},
    {into_street::left_of_ken_on_third_day, 14642, 14483, turned::right},
    {into_street::from_seans_house, 17846, 18039, turned::left},
    {into_street::from_gift_shop, 13740, 13901, turned::left},
    {into_street::from_caravan, 20567, 20661, turned::left},
    {into_street::from_goodman_house, 22208, 22350, turned::left},
    {into_street::from_rebeccas_garden, 12708, 12888, turned::left},
    {into_street::from_suco_house, 2666, 2561, turned::right},
    {into_street::from_bar, 7441, 7313, turned::right},
    {into_street::from_woods, 19353, 19494, turned::left},
    {into_street::last_morning, 4255, 4055, turned::right},
    {into_street::last_morning_alex_in_cell, 6181, 5981, turned::right},
    {into_street::fifth_morning, 14020, 13800, turned::right},
    {into_street::left_of_ken_on_fifth_day, 15096, 14876, turned::right},
    {into_street::right_of_ken_on_fifth_day, 15456, 15556, turned::left},
};

// --- what the day brings --------------------------------------------------------------------------------------------------

bool sean_is_to_be_found() { return state.day == 3 && !state.seans_body_found() && !state.sean_is_safe(); }
bool body_lies_there() { return state.day == 3 && (state.seans_body_found() || sean_is_to_be_found()); }

bool has_hardly_begun() {               // he has been in nobody's mind but Ken's, and arrested nobody
    if (state.person(ken).arrested() || state.coop == coop::mind_is_seen) return false;
    for (int who = sean; who < person_count; ++who)
        if (state.person(who).mind() || state.person(who).arrested()) return false;
    return true;
}

void begin_day(int way, int what) { state.way_into_street() = way, state.on_street() = what; }

void day_brings() {
    state.general_location = area::street;
    if (state.knowledge[sean_found_dead] && state.seans_body_found()) state.sean_was_found() = 1;
    if (state.day == 6) state.way_into_street() = in_cell(alex) ? into_street::last_morning_alex_in_cell : into_street::last_morning;
    else if (state.day == 4 && !state.eliot_came_by()) begin_day(into_street::fourth_morning, eliot_comes_by);
    else if (sean_is_to_be_found()) begin_day(into_street::third_morning, sean_lies_there);
    else if (state.day == 3 && !state.knowledge[sean_found_dead]) state.olivia_crying = 0;
    else if (state.day == 2 && !state.zach_came_by() && has_hardly_begun()) begin_day(into_street::at_the_car, zach_comes_by);
}

// --- who and what is there ------------------------------------------------------------------------------------------------

constexpr double people_y = 820;
constexpr somebody people[] = {
    {.look = look_of::ken, .x = 11298, .y = people_y, .face = turned::right, .turned_after = into_street::left_of_ken, .met_as = 2,
     .here = [] { return goes_on({morning_of_the_murder, everybody_still_there, ken_was_asked}); }},
    {.look = look_of::josh, .x = 11660, .y = people_y, .turned_after = into_street::right_of_josh, .met_as = 2,
     .here = [] { return goes_on({morning_of_the_murder, everybody_still_there, josh_was_asked}); }},
    {.look = look_of::eliot, .x = 8815, .y = people_y, .face = turned::right, .turned_after = into_street::left_of_eliot, .met_as = 2,
     .here = [] { return goes_on({eliot_comes_by}); }},
    {.look = look_of::ken, .x = 14821, .y = people_y, .face = turned::right, .turned_after = into_street::left_of_ken_on_third_day, .met_as = 1,
     .here = [] { return goes_on({sean_lies_there}) && state.incellonthursday != ken; }},
    {.look = look_of::ken, .x = 15276, .y = people_y, .turned_after = into_street::right_of_ken_on_fifth_day, .here = [] { return state.day == 5 && !in_cell(ken); }},
};

void place_technician(double x, double y, int does) {
    stage.create<obj_marry>(x, y, "Instances", [=](obj_marry& she) { she.mode = does; });
    state.recent_encounter[encounter::technician] = 2;
}

void close_ways_of_first_night() {
    take_away({"obj_garden_entry", "obj_giftshop_entry"});
    if (!state.tutorial[lesson::doors]) take_away({"obj_crimescene_entry"});   // the barrier at the right shows it
}

void open_whole_street() {
    take_away({"obj_letsnotgothisway_left", "obj_letsnotgothisway_right", "obj_justeen"});
    for (obj_floorend* end : stage.all<obj_floorend>())
        if (end->x > 1000 && end->x < 20000) stage.destroy(*end);
}

void park_car() {
    const bool last_day = state.day == 6;
    for (obj_mindmobile* car : stage.all<obj_mindmobile>()) {
        if (!last_day && goes_on({car_is_gone, josh_was_asked, ken_was_asked, ordinary})) {
            stage.destroy(*car);
            continue;
        }
        car->mode = !goes_on({first_night});
        if (goes_on({sean_lies_there})) car->x = 13024;
        if (last_day) car->x = 4006;
    }
}

void stage_seans_murder() {
    constexpr double body_x = 16066, body_y = 801, beside_body = 15613, below_blood = 16130, technician_y = 790;
    const bool murdered = state.knowledge[sean_found_dead] || body_lies_there(), keys_are_taken = state.streets[39];
    if (!murdered) take_away({"obj_i_cs_street_seanskeys"});
    if (!murdered || keys_are_taken) take_away({"obj_street_key_shine"});
    if (body_lies_there()) {
        add_figure("obj_seans_corpse", body_x, body_y, "Back");
        if (!state.seans_body_searched()) add_figure("obj_i_cs_street_sean", body_x, body_y, "Investigation");
        take_away({"obj_glitter"});
        state.streets[4] = 1;                   // nobody looks at the statue now
        place_technician(beside_body, technician_y, obj_marry::by_the_body);
    } else if (state.day > 3) {
        if (state.knowledge[sean_found_dead]) add_figure("obj_bloodonbombo", 16296, 736, "Instances");
        if (state.seans_body_found()) place_technician(below_blood, technician_y, obj_marry::by_the_body_later);
    }
}

void story() {
    if (goes_on({first_night})) close_ways_of_first_night();
    else open_whole_street();
    park_car();
    if (goes_on({morning_of_the_murder, everybody_still_there})) {
        place_technician(11877, 818, obj_marry::waits);
        take_away({"obj_i_cs_street_gnomes"});  // she stands before them
    }
    if (state.day == 5) stage.create<obj_emilia_street>(15030, people_y, "Instances");
    if (goes_on({sean_lies_there}) && state.incellonthursday == ken) stage.create<obj_emilia_street>(14821, people_y, "Instances");
    if (state.day < 4) take_away({"obj_i_cs_street_jeep"});
    stage_seans_murder();
}

// --- the scenes that wait there -------------------------------------------------------------------------------------------

void begin_once(int scene, int& has_been) { has_been = 1, begin_scene(scene, busy::story); }

void find_sean() {
    const bool with_emilia = state.incellonthursday == ken;
    constexpr double meets_him_at = 14110;
    for (obj_emilia_street* she : stage.all<obj_emilia_street>()) she->x = meets_him_at;
    for (obj_npc* he : stage.all<obj_npc>()) he->x = meets_him_at, he->dir = -1;
    state.lindarecap[1] = 1;
    state.knowledge[sean_found_dead] = 1;       // that he has met him the scene notes down: it asks first
    state.reubensroom[9] = 0;                   // outside the attic's window there may be something new
    hang(curtain::before_sean);
    begin_once(with_emilia ? 727 : 336, state.seans_body_found());
}

void begin_last_day() {
    const double y = stage.read<obj_quorvin>(&obj_quorvin::y, people_y);
    const bool alex_is_safe = in_cell(alex);
    const double x = alex_is_safe ? 6277 : stage.read<obj_quorvin>(&obj_quorvin::x, 4255);
    stage.create<obj_camera>(x, y, "Instances");
    stage.view.follow = "obj_camera";
    take_away({"obj_ui_timer"});                // no time is left, and none is needed
    if (!alex_is_safe) hang(curtain::before_alex);
    begin_scene(747, busy::story, alex_is_safe ? 14 : 0);
}

void arrival() {
    if (goes_on({first_night})) begin_scene(22, busy::story);
    else if (goes_on({morning_of_the_murder})) begin_scene(66, busy::story);
    else if (state.day == 6) begin_last_day();
    else if (state.day == 5 && !state.saturday_has_begun()) begin_once(751, state.saturday_has_begun());
    else if (state.day == 4 && !state.eliot_came_by()) {
        state.knowledge[knows_where_eliot_is] = 1;
        state.person(eliot).acquaintance() = acquaintance::met;
        int& knows_zozi = state.person(zozi).acquaintance();
        knows_zozi = std::max<int>(knows_zozi, acquaintance::heard_of);
        begin_once(319, state.eliot_came_by());
    } else if (sean_is_to_be_found()) find_sean();
    else if (goes_on({zach_comes_by}) && !state.zach_came_by()) {
        stage.create<obj_surfer_zach>(stage.read<obj_quorvin>(&obj_quorvin::x, 0) + 1000, 844, "Instances");
        begin_once(750, state.zach_came_by());
    }
}

constexpr place rows[] = {
    {.where = room_street, .music = town_to_run_in, .music_returns = true,
     .silent = [] { return state.day == 6 || sean_is_to_be_found(); },
     .outside = night::is_heard, .outdoors = true, .way = []() -> int& { return state.way_into_street(); }, .ways_in = ways_in,
     .dark_after_load = 1, .people = people, .day_brings = day_brings, .story = story, .arrival = arrival},
};

}  // namespace

extern const std::span<const place> street_places{rows};
