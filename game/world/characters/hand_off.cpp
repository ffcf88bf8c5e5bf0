#include "game/world/characters/hand_off.h"

#include "game/mindsurf/dive.h"
#include "game/shell/loader.h"
#include "game/state/state.h"
#include "game/world/characters/looks.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/staging/roombuild.h"

namespace {

// The ways into a place that mean "beside this person", to his left or to his right, and what becomes of the story when the
// detective has talked to him there, or been in his mind.
struct way_back {
    int look;
    room from;
    int* way;
    int at_his_left, at_his_right;
    struct {
        int day = 0;                    // only then; 0 always
        int street_becomes = 0;         // on_street::…: the story goes on there,
        bool only_by_talk = false;      // … but not by a dive
        void (*notes)() = nullptr;      // what is known from now on
    } story = {};
};

constexpr int talk = 1;                     // obj_npc::pc_pick

void meet(person_code who) {
    int& known = state.person(who).acquaintance();
    known = std::max<int>(known, acquaintance::met);
}

constexpr way_back ways_back[] = {
    {look_of::ken, room_crimescene1, &state.way_into_murder_room(), 2, 3},
    {look_of::ken, room_street, &state.way_into_street(), into_street::left_of_ken, into_street::right_of_ken,
     {.day = 1, .street_becomes = on_street::ken_was_asked}},
    {look_of::ken, room_street, &state.way_into_street(), into_street::left_of_ken_on_third_day, into_street::right_of_ken_on_third_day,
     {.day = 3}},
    {look_of::ken, room_street, &state.way_into_street(), into_street::left_of_ken_on_fifth_day, into_street::right_of_ken_on_fifth_day,
     {.day = 5}},
    {look_of::josh, room_street, &state.way_into_street(), into_street::left_of_josh, into_street::right_of_josh,
     {.street_becomes = on_street::josh_was_asked}},
    {look_of::josh, room_giftshop, &state.in_gift_shop(), in_gift_shop::left_of_josh, in_gift_shop::right_of_josh,
     {.street_becomes = on_street::josh_was_asked, .only_by_talk = true}},
    {look_of::josh_in_caravan, room_caravan, &state.caravan[0], 1, 1},
    {look_of::josh_in_bar, room_intherocks, &state.bar[0], 3, 3},
    {look_of::reuben, room_intherocks, &state.bar[0], 2, 1, {.notes = [] { state.knowledge[saw_reuben_at_bar] = 1; }}},
    {look_of::alex_in_bar, room_intherocks, &state.bar[0], 4, 4},
    {look_of::eliot, room_street, &state.way_into_street(), into_street::left_of_eliot, into_street::right_of_eliot},
    {look_of::eliot, room_cadehouse_groundfloor, &state.cadehousegroundfloor[0], 4, 5},
    {look_of::adam, room_hostel_bedrooms, &state.hostelbedroom[0], 1, 1,
     {.notes = [] { meet(adam), state.knowledge[saw_adam_at_hostel] = 1; }}},
    {look_of::adam, room_cliffs, &state.adam_at_cliffs(), at_cliffs::was_talked_to, at_cliffs::was_talked_to, {.notes = [] { meet(adam); }}},
    {look_of::robin, room_goodmanhouse_groundfloor, &state.goodmangroundfloor[0], 3, 3},
    {look_of::paul, room_goodmanhouse_groundfloor, &state.goodmangroundfloor[0], 4, 4},
    {look_of::benji, room_sucohouse_firstfloor, &state.sucohousegroundfloor[0], 8, 8},
    {look_of::benji, room_sucohouse_kitchen, &state.sucohousekitchen[0], 2, 2},
    {look_of::benji, room_sucohouse_corridor, &state.sucohousefirstfloor[0], 5, 5},
    {look_of::benji, room_sucohouse_garden, &state.sucohousegarden[0], 3, 3},
    {look_of::alex, room_sucohouse_firstfloor, &state.sucohousegroundfloor[0], 5, 6, {.notes = [] { state.alex_towel = 1; }}},
    {look_of::alex_smoking, room_sucohouse_garden, &state.sucohousegarden[0], 1, 1, {.notes = [] { state.alex_towel = 0; }}},
    {look_of::zach, room_sucohouse_firstfloor, &state.sucohousegroundfloor[0], 3, 4},
    {look_of::zozi, room_cadehouse_groundfloor, &state.cadehousegroundfloor[0], 3, 3},
    {look_of::zozi_later, room_cadehouse_groundfloor, &state.cadehousegroundfloor[0], 3, 3},
    {look_of::zozi, room_cadehouse_firstfloor, &state.cadehousefirstfloor[0], 4, 4},
    {look_of::zozi_later, room_cadehouse_firstfloor, &state.cadehousefirstfloor[0], 4, 4},
    {look_of::olivia, room_seanhouse_groundfloor, &state.seanhousegroundfloor[0], 4, 4},
    {look_of::olivia_crying, room_seanhouse_groundfloor, &state.seanhousegroundfloor[0], 4, 4},
    {look_of::olivia, room_seanhouse_firstfloor, &state.seanhousefirstfloor[0], 3, 3},
    {look_of::olivia_crying, room_seanhouse_firstfloor, &state.seanhousefirstfloor[0], 3, 3},
    {look_of::olivia, room_seanhouse_kitchen, &state.seanhousekitchen[0], 1, 1},
    {look_of::olivia_crying, room_seanhouse_kitchen, &state.seanhousekitchen[0], 1, 1},
    {look_of::sean_at_home, room_seanhouse_groundfloor, &state.seanhousegroundfloor[0], 6, 6,
     {.notes = [] { meet(sean), state.knowledge[saw_sean_at_his_house] = 1; }}},
    {look_of::sean, room_cliffs, &state.sean_at_cliffs(), at_cliffs::was_talked_to, at_cliffs::was_talked_to, {.notes = [] { meet(sean); }}},
    {look_of::sean, room_hostel_lobby, &state.hostellobby[0], 4, 4, {.notes = [] { meet(sean); }}},
    {look_of::sean_in_gift_shop, room_giftshop, &state.in_gift_shop(), in_gift_shop::beside_sean, in_gift_shop::beside_sean,
     {.notes = [] { meet(sean); }}},
};

}  // namespace

void zoom_into_detective() {
    stage.write<obj_enddraw>(&obj_enddraw::zoom, 2);
    audio.play(sound_slowdown, 10);
    stage.layer_named("Front").effect = {.type = layer_effect::zoom_blur, .centre_x = .5, .centre_y = .65};
}

void fade_into_mind() { fade_out(.01); }

void leave_closed_in_view() {
    stage.clear_effects("Front");
    stage.write<obj_enddraw>(&obj_enddraw::zoom, 0);
    state.inspect = 0, state.wait = 0;
}

void note_way_back(const obj_npc& p) {
    const bool at_his_left = stage.read<obj_quorvin>(&obj_quorvin::x, p.x) < p.x, talks = p.pc_pick == talk;
    for (const way_back& w : ways_back) {
        if (w.look != p.character || w.from != stage.current_room() || (w.story.day && w.story.day != state.day)) continue;
        *w.way = at_his_left ? w.at_his_left : w.at_his_right;
        if (w.story.street_becomes && (talks || !w.story.only_by_talk)) {
            state.on_street() = w.story.street_becomes;
            state.murder_room() = murder_room::technician_works;
        }
        if (w.story.notes) w.story.notes();
        if (p.host != obj_npc::visitor) state.hostdir = p.dir;
        return;
    }
}

void hand_over(obj_npc& p) {
    audio.stop(session.music1);
    audio.stop(session.music2);
    note_way_back(p);
    leave_closed_in_view();
    if (p.pc_pick != talk) return begin_dive(person_table[facts_of(p).who].dream_subject);
    state.surfroom = stage.current_room();
    state.interrogate_person = facts_of(p).who;
    go_to_room(room_inter_intro);
}
