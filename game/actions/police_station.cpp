// Arrests, the cell, and the list of houses that may be searched.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/loader.h"
#include "game/tools/arrest_menu.h"
#include "game/tools/warrant_menu.h"
#include "game/world/characters/person_menu.h"

namespace {

// --- arrests -----------------------------------------------------------------------------------------------------------

void asks_whom(obj_dialoge& d) {
    stage.create<obj_arrestmenu>(stage.view.x + stage.view.width / 2 - 960, -50, "Front");
    state.ci_y += question_y;                   // there he is asked again
    d.wait_until([] { return !stage.read<obj_arrestmenu>(&obj_arrestmenu::open, 0); });
}

void music_holds_its_breath() {
    audio.gain(session.music2, 0);
    audio.gain(session.music1, 0, 2000);
}

void takes_him_away() {
    woods_are_left();
    searches_are_over();
    state.inspect = 0, state.wait = 0;
    go_to_room(room_arresting);
}

bool sean_is_dead() { return state.knowledge[sean_found_dead] == 1; }

const action_chapter arrests{
    {763, {does(music_holds_its_breath), wait(6), go_on_at(10, sean_is_dead)}},         // one murder, or two
    {764, {go_on_after(11)}},
    {765, {does(takes_him_away), until_room_is_left()}},
    {795, {set("obj_emilia_street", "mode", 1), wait(20)}},                             // she nods
    {863, {{asks_whom, {{15, 752}}}}},
};

// --- the cell ----------------------------------------------------------------------------------------------------------

void door_falls_shut_or_opens() {
    for (instance* door : figures("obj_celldoor")) door->image_index = door->image_index == 0;
    audio.play(sound_celldoor, 5);
}

// Everybody is there as the record has it now, and whoever was to be brought in comes in. He still stands by the cell.
void station_begins_again() {
    int& way = state.at_station();
    if (way == at_station::is_known) way = at_station::from_the_cell;
    state.inspect = 0;
    go_to_room(stage.current_room());
}

bool sat_there_on_thursday(person_code who) { return state.incellonthursday == who; }

const action_chapter cell{
    {770, {does(door_falls_shut_or_opens), wait(20)}},
    {771, {does([] { state.currentlyincell = nobody; }), does(station_begins_again), until_room_is_left()}},
    {772, {does(station_begins_again), until_room_is_left()}},
    {774, {set("obj_captive", "mode", 1), wait(30)}},                                   // the prisoner reacts
    {776, {go_on_in(692, 0)}},                                                          // may he go?
    {781, {go_on_in(677, 0)}},                                                          // he may
    {792, {go_on_after(83, [] { return sat_there_on_thursday(reuben) || sat_there_on_thursday(josh); }),      // no party
           does([] { if (sat_there_on_thursday(olivia)) state.knowledge[told_of_sean_and_alex] = 1; }),
           go_on_after(100, [] { return sat_there_on_thursday(olivia); })}},
    {793, {go_on_after(127)}},
    {859, {go_on_after(8, [] { return state.currentlyincell == ken; })}},
    {860, {go_on_after(9)}},
    {982, {go_on_at(50, [] { return state.currentlyincell != nobody; })}},
};

// --- searches ----------------------------------------------------------------------------------------------------------

void explains_warrants(obj_dialoge& d) {
    constexpr int house_searches = 20, its_slot = 19;       // the card; in state.t_unlocked
    if (!state.t_unlocked[its_slot]) open_card(house_searches).run(d);
}

constexpr int no_house_is_left = 18;
void asks_which_house(obj_dialoge& d) {
    if (!some_house_may_be_searched()) return d.go_to(no_house_is_left);
    set_figures("obj_sw_menu", "on", 1);
    d.wait_until([] { return !figure_field("obj_sw_menu", "on", 0); });
}

const action_chapter searches{
    {735, {{asks_which_house, {{no_house_is_left, 607}}}}},
    {736, {set("obj_emilia", "highlight", 0)}},                                         // she can be spoken to again
    {737, {{explains_warrants}}},
};

}  // namespace
