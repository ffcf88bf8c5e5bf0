// Actions that any scene may use.
#include "game/actions/forms.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/figures.h"
#include "game/shell/loader.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/inspectables/item.h"
#include "game/world/staging/roombuild.h"

namespace {

// The thing that is being inspected, if it is one.
const std::vector<instance*>& inspected() {
    static const std::vector<instance*> nothing;
    return state.inspect.kind_name.empty() ? nothing : figures(state.inspect.kind_name);
}

void used_up() {
    for (instance* it : inspected())
        if (auto* thing = dynamic_cast<obj_class_item*>(it)) {
            thing->gone = 1;
            if (thing->gonesprite) audio.play(sound_interact, 2);
        }
}

void may_be_looked_at_again() {
    for (instance* it : inspected())
        if (auto* thing = dynamic_cast<obj_class_item*>(it)) thing->on = obj_class_item::idle;
}

void he_stands_at_it() {
    for (const instance* it : inspected()) stage.write<obj_quorvin>(&obj_quorvin::x, it->x);
}

act looks_up(const gesture& how) {
    return {[=](obj_dialoge& d) {
        const bool dreaming = state.dreams == 1;
        if (dreaming) he_poses(spr_qv_dream_lookup, spr_qv_dream_lookup, how).run(d);
        else he_poses(spr_qv_lookup_left, spr_qv_lookup_right, how).run(d);
    }};
}

// Both turn only when they would have the other one behind them.
bool behind(const instance& him, int dir, const instance& who) { return dir == 1 ? who.x < him.x : who.x > him.x; }

void he_turns_to_partner(obj_dialoge& d) {
    const auto* he = stage.first<obj_quorvin>();
    const auto* she = stage.first<obj_dadar>();
    if (!he || !she || !behind(*he, he->dir, *she)) return;
    he_turns(9).run(d);
    d.wait(10);
}

void partner_turns_to_him(obj_dialoge& d) {
    const auto* he = stage.first<obj_quorvin>();
    auto* she = stage.first<obj_dadar>();
    if (!he || !she || !behind(*she, she->dir, *he)) return;
    state.wait = 0;
    she->sprite_index = she->dir == 1 ? spr_dadar_turn_left : spr_dadar_turn_right;
    she->image_index = 0, she->image_speed = 0;
    she->mode = obj_dadar::turning;
    she->alarm[0] = 3;
    d.wait(10);
}

void people_fidget() {
    for (obj_npc* p : stage.all<obj_npc>()) {
        p->idle = random_below(500);
        p->idle_ani = 1;
        p->alarm[obj_npc::gesture_goes_on] = 56;
    }
}

// --- the lab: he takes something out of the partner's bag for the technician ---------------------------------------------
constexpr int talk_with_technician = 109, bag_is_open = 24;

void hands_over_to_lab(obj_dialoge& d) {
    if (d.scene_trigger != talk_with_technician || d.next != bag_is_open) return d.go_to(talk_with_technician, bag_is_open);
    ask_for_bag();
    session.givetomarry = 1;
    d.wait_until([] { return !bag_is_asked_for(); });
}

void gives_chosen_item() {
    const int pocket = static_cast<int>(figure_field("obj_inventory", "inventory_active", -1));
    if (pocket >= 0 && pocket < static_cast<int>(state.item.size())) {
        state.item[pocket] = 0;
        state.lab[pocket] = lab_work::handed_in;
    }
    audio.play(sound_resume, 10);
    state.inspect = busy::chooses;
    return_from_overlay();
}

void gets_light_again() {
    stage.write<obj_roombuild>(&obj_roombuild::fadeout, 0);
    stage.write<obj_roombuild>(&obj_roombuild::fadein, 1);
}

// --- out into the street -------------------------------------------------------------------------------------------------
struct way_out {
    room from;
    int arrives_by;                                          // into_street::…
    int permit = -1;                                         // the house's search warrant
    person_code looked_for = nobody;                         // whoever was met elsewhere comes home while the detective is gone
};
constexpr way_out ways_out[] = {
    {room_treehouse, into_street::from_woods},
    {room_clearing, into_street::from_woods},
    {room_cliffs, into_street::from_woods},
    {room_overlook, into_street::from_woods},
    {room_lily_firstfloor, into_street::from_rebeccas_house},
    {room_rebeccas_garden, into_street::from_rebeccas_garden},
    {room_hostel_lobby, into_street::from_hostel, -1, adam},
    {room_intherocks, into_street::from_bar},
    {room_giftshop, into_street::from_gift_shop},
    {room_sucohouse_firstfloor, into_street::from_suco_house, warrant_suco_house, alex},
    {room_cadehouse_groundfloor, into_street::from_cade_house, warrant_cade_house, eliot},
    {room_seanhouse_groundfloor, into_street::from_seans_house, warrant_seans_house, sean},
    {room_caravan, into_street::from_caravan, warrant_caravan, josh},
    {room_goodmanhouse_groundfloor, into_street::from_goodman_house, warrant_goodman_house},
};

void leaves_for_street() {
    const room here = stage.current_room();
    for (const way_out& way : ways_out) {
        if (way.from != here) continue;
        state.way_into_street() = way.arrives_by;
        if (way.arrives_by == into_street::from_woods) woods_are_left();
        else audio.play(sound_normaldoor, 10);
        if (way.permit != -1 && state.knowledge[way.permit] == warrant::search_under_way) state.knowledge[way.permit] = warrant::searched;
        if (way.looked_for == nobody) continue;
        if (int& met = state.recent_encounter[person_table[way.looked_for].encounter]; met > met_at_home) met = 0;
        if (way.looked_for == sean) state.recent_encounter[encounter::coop] = 0;        // his dog was with him
    }
    if (here == room_intherocks && state.friends_in_bar() > 0) state.friends_in_bar() = friends_in_bar::have_left;
    if (here == room_giftshop && state.in_gift_shop() > 0) state.in_gift_shop() = in_gift_shop::left_alone;
    state.general_location = area::street;
    state.inspect = 0, state.wait = 0;
    go_to_room(room_street);
}

const action_chapter everywhere{
    // What the detective does between his lines. 101 and 102, 127 and 128 are the two ends of one pose.
    {101, {he_poses(spr_qv_think_left, spr_qv_think_right, {.still_after = 14}), wait(15)}},
    {102, {he_poses(spr_qv_think_left, spr_qv_think_right, {.frame = 2.8, .speed = -.2, .still_after = 13}), wait(15)}},
    {105, {he_poses(spr_qv_grab_up_left, spr_qv_grab_up_right, {.still_after = 24}), wait(24)}},
    {106, {he_poses(spr_qv_grab_middle_left, spr_qv_grab_middle_right, {.still_after = 24}), wait(24)}},
    {107, {he_poses(spr_qv_grab_down_left, spr_qv_grab_down_right, {.still_after = 24}), wait(24)}},
    {115, {he_poses(spr_qv_point_left, spr_qv_point_right, {.still_after = 65}), wait(10)}},
    {116, {he_poses(spr_qv_beard_left, spr_qv_beard_right, {.still_after = 60}), wait(10)}},
    {117, {he_poses(spr_qv_note_left, spr_qv_note_right, {.still_after = 70}), wait(10)}},
    {119, {he_poses(spr_qv_trans_left, spr_qv_trans_right, {.still_after = 10}), wait(10)}},
    {127, {looks_up({.still_after = 14}), wait(15)}},
    {128, {looks_up({.frame = 2.8, .speed = -.2, .still_after = 13}), wait(15)}},
    {138, {he_poses(spr_qv_door, spr_qv_door, {.speed = 0}), wait(30)}},
    {120, {{he_turns_to_partner}}},
    {125, {he_turns(15), wait(10)}},
    {133, {does(he_stands_at_it)}},
    {121, {does([] { state.wait = 1; })}},                   // keeps his pose

    // The thing he inspects.
    {103, {does(used_up)}},
    {112, {does(may_be_looked_at_again)}},

    {104, {{[](obj_dialoge& d) { d.sb_target = speaker::none; }}}},      // words without a bubble
    {980, {in_other_words(200)}},

    // The others.
    {118, {does(people_fidget), wait(10)}},
    {124, {figure_poses("obj_emilia", spr_emilia_wave, {.speed = .25}, 36), wait(4)}},
    {130, {partner_follows(false)}},                // the partner stays where she is …
    {131, {partner_follows(true)}},                  // … and follows again
    {132, {{partner_turns_to_him}}},
    {129, {does([] { state.at_station() = at_station::is_known; })}},

    // What he finds.
    {108, {finds_item(thing::lantern)}},
    {113, {finds_item(thing::note)}},
    {114, {finds_item(thing::keys)}},
    {139, {finds_item(thing::watch)}},
    {110, {learns_topic(topic::vomit)}},
    {111, {exit_portal(1665), learns_topic(topic::footprints)}},
    {134, {learns_topic(topic::bombo)}},
    {140, {learns_topic(topic::tea)}},

    // The lab.
    {135, {{hands_over_to_lab}}},
    {136, {does(gives_chosen_item), until_room_is_left()}},

    {137, {does(leaves_for_street), until_room_is_left()}},

    // Waiting, fading, asking for time.
    {314, {wait(20)}},
    {340, {wait(70)}},
    {311, {wait(200)}},
    {341, {does([] { state.wait = 1; })}},
    {327, {does([] { fade_out(.05); }), wait(40)}},
    {329, {does(gets_light_again), wait(20)}},
    {330, {ask_for_time(2)}},                                // 4 units
    {430, {ask_for_time(3)}},                                // 8 units
    {326, {ask_for_time(4)}},                                // 12 units
    {346, {ask_for_time(7)}},                                // all that is left of the day
    {349, {ask_for_nothing()}},                              // just yes or no, above his head
};

}  // namespace
