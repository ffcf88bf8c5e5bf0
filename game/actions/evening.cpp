// The evenings: the day is over, the partner goes through it at her desk, reports and is sent off again, they train, and he leaves
// for the hotel.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/mindsurf/dive.h"
#include "game/shell/loader.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/partner_at_desk.h"

namespace {

constexpr int recap = 53, her_tasks = 54;               // scenes
constexpr int without_board = 17;                       // her tasks' last part: on the last day, or on the street

act sits_down() { return set("obj_dadar_ps", "stand", obj_dadar_ps::shall_sit); }
bool on_the_street() { return stage.current_room() == room_street; }

// --- the end of the day -----------------------------------------------------------------------------------------------------

void day_is_used_up() {
    state.general_location = area::police_station;
    state.on_street() = on_street::ordinary, state.way_into_street() = into_street::at_the_car;
    state.inspect = 0, state.wait = 0;
    woods_are_left();
    searches_are_over();
    go_to_room(room_onehourlater);
}

void he_leaves_for_the_hotel() {
    for (int& news : state.lindarecap)
        if (news == 1) news = 2;                         // too late to be told
    audio.play(sound_normaldoor, 10);
    go_to_room(room_rozozozadhotel);
}

const action_chapter end_of_day{
    {576, {does([] { audio.gain(session.music1, 0, 1000); }), wait(40)}},
    {577, {does(day_is_used_up), until_room_is_left()}},
    {365, {does(he_leaves_for_the_hotel), until_room_is_left()}},
};

// --- what she tells ---------------------------------------------------------------------------------------------------------

enum { due = 1, told };                                  // state.lindarecap
enum { under_way = 3, reported };                        // state.lindatask

template <std::size_t n> bool none_is(const std::array<int, n>& all, int what) { return std::count(all.begin(), all.end(), what) == 0; }

// A block of her talk. What is due in it is told once; otherwise she goes on with the next one.
act block(int& entry, int when, int then, int next_block) {
    return go_on_at(next_block, [=, &entry] {
        if (entry != when) return true;
        entry = then;
        return false;
    });
}
act news(int which, int next_block) { return block(state.lindarecap[which], due, told, next_block); }
act report(int task, int next_block) { return block(state.lindatask[task], under_way, reported, next_block); }

const action_chapter news_of_the_day{
    {709, {go_on_at(464, [] { return none_is(state.lindarecap, due); }), wait(10)}},
    {710, {news(0, 56)}},                                // the first night
    {711, {go_on_at(611)}},
    {712, {news(1, 91)}},                                // Sean's death
    {713, {news(2, 110)}},                               // the first talks: Sean,
    {714, {news(3, 132)}},                               // Zozi,
    {715, {news(4, 159)}},                               // Eliot,
    {716, {news(5, 186)}},                               // Reuben,
    {717, {news(6, 213)}},                               // Paul,
    {718, {news(7, 257)}},                               // Robin,
    {719, {news(8, 281)}},                               // Adam,
    {720, {news(9, 329)}},                               // Benji,
    {721, {news(10, 351)}},                              // Alex,
    {866, {go_on_after(350, [] { return !state.knowledge[agreed_with_alex]; })}},
    {722, {news(11, 373)}},                              // Zach,
    {723, {news(12, 400)}},                              // Olivia,
    {724, {news(13, 417)}},                              // Josh
    {725, {news(14, 433)}},                              // the cassette, shown around
    {726, {news(15, 464)}},                              // the stun gun
};

// Once she reports she is free again.
bool nothing_to_report() {
    if (none_is(state.lindatask, under_way)) return true;
    state.currenttask = -1;
    return false;
}

const action_chapter what_she_found_out{
    {727, {go_on_at(607, nothing_to_report), wait(10)}},
    {728, {report(0, 500)}},                             // the computer
    {729, {learns_topic(topic::parcels)}},
    {730, {report(1, 518)}},                             // the accident
    {731, {report(2, 538)}},                             // Kaia
    {732, {report(3, 569)}},                             // Gracie
    {733, {report(4, 585)}},                             // Elisa's death
    {734, {report(5, 602)}},                             // the camp
    // On the last morning she tells it on the street.
    {861, {go_on_after(31, nothing_to_report)}},
    {862, {go_on_in(recap, 465)}},
};

// Two of her tasks take her two evenings.
bool nothing_is_half_done() {
    constexpr int half_done = 2, tasks = 6;
    const bool works = state.currenttask >= 0 && state.currenttask < tasks;
    if (!works || state.lindatask[state.currenttask] != half_done) return true;
    state.currenttask = -1;
    return false;
}

// The questions that he has come upon and not answered.
bool has(int thing) { return state.item[thing] || state.lab[thing]; }
constexpr struct { int step; bool (*is_open)(); } questions[] = {
    {700, [] { return state.topic[topic::footprints] && !state.knowledge[knows_footprints_are_adams]; }},
    {704, [] { return has(thing::note) && !state.knowledge[knows_sean_wrote_blackmail] && state.person(sean).mind() <= 0; }},
    {708, [] { return state.topic[topic::burn_marks] && !has(thing::stun_gun); }},
    {712, [] { return has(thing::keys) && !state.crate_in_garden() && !state.knowledge[unlocked_hostel_staff_room]; }},
    {716, [] { return state.topic[topic::tea] > 0; }},
    {720, [] { return state.topic[topic::safe] && !state.knowledge[found_safe_at_seans]; }},
    {724, [] { return state.topic[topic::forest_fire] && !state.topic[topic::lake]; }},
    {728, [] { return state.seans_body_searched() > 0; }},                               // Sean's body was looked at
};
enum { cell_is_silent = 732, cell_has_talked = 736 };    // her remarks on somebody who sits there

bool somebody_new_in_cell() {
    const int noticed = std::exchange(state.lindaincell, state.currentlyincell);
    return state.currentlyincell != nobody && state.currentlyincell != noticed;
}

// Another one each evening, in turn. Whoever has come into the cell goes before them: he sits a few steps away.
void recalls_a_question(obj_dialoge& d) {
    const bool can_still_be_answered = state.day > 0 && state.day < 5;
    if (!can_still_be_answered || on_the_street()) return;
    if (somebody_new_in_cell()) {
        constexpr int has_talked = 2;
        return d.go_on_at(state.person(state.currentlyincell).arrested() == has_talked ? cell_has_talked : cell_is_silent);
    }
    std::vector<int> open;
    for (const auto& q : questions)
        if (q.is_open()) open.push_back(q.step);
    if (open.empty()) return;
    const auto next = std::upper_bound(open.begin(), open.end(), state.lindaopen);
    state.lindaopen = next == open.end() ? open.front() : *next;
    d.go_on_at(state.lindaopen);
}

std::vector<landing> questions_steps() {
    std::vector<landing> all{{cell_is_silent}, {cell_has_talked}};
    for (const auto& q : questions) all.push_back({q.step});
    return all;
}

// Whoever hasn't asked Paul can still do so tomorrow. Only where he can't she has done it for him: then what Paul has said can be put
// to Zozi, though the detective has asked him about that before.
void tells_what_paul_knows(obj_dialoge& d) {
    constexpr int is_left_to_him = 780, he_has_asked = 790;
    int& who_asked = state.knowledge[asked_paul_about_cake];
    if (who_asked == 1) return d.go_on_at(he_has_asked);
    if (state.paul_can_be_asked()) return d.go_on_at(is_left_to_him);
    who_asked = 2;
    if (int& asked = state.person(zozi).asked(topic::zozi_and_reuben)) asked = may_be_asked_again;
}

void ends_with_a_look_ahead(obj_dialoge& d) {
    constexpr int first_night = 620, next = 10, on_the_way = 690;
    d.go_on_at(on_the_street() ? on_the_way : first_night + next * std::clamp(state.day, 0, 5));
}

const action_chapter how_she_ends{
    {950, {{ends_with_a_look_ahead, {{620}, {630}, {640}, {650}, {660}, {670}, {690}}, true}}},      // by the day
    {951, {go_on_at(611, nothing_is_half_done)}},
    {953, {{recalls_a_question, questions_steps()}}},
    {954, {go_on_at(690, [] { return !a_task_is_open(); })}},
    {973, {{tells_what_paul_knows, {{780}, {790}}}}},
};

// --- what she does next -----------------------------------------------------------------------------------------------------

void would_like_a_task(obj_dialoge& d) {
    if (on_the_street()) return d.go_to(her_tasks, without_board);
    if (!state.lindatasktalk) stage.write<obj_dadar_ps>(&obj_dadar_ps::tasktrigger, 1);
}

void shows_her_board(obj_dialoge& d) {
    constexpr int nothing_to_do = 21;
    if (state.day >= 5) return d.go_on_at(without_board);
    if (!a_task_is_open()) return d.go_on_at(nothing_to_do);
    set_figures("obj_lindatask", "on", 1);
    d.wait_until([] { return !figure_field("obj_lindatask", "on", 0); });
}

// They have trained enough once she has shown him her own mind.
void would_like_to_train(obj_dialoge& d) {
    const bool trains = state.lindaquest < mind::dadar && !state.lindasurftraining;
    if (on_the_street()) partner_follows(true).run(d);
    else if (trains) stage.write<obj_dadar_ps>(&obj_dadar_ps::trainingtrigger, 1);
    else sits_down().run(d);
}

const action_chapter tasks{
    {358, {{would_like_a_task, {{without_board, her_tasks}}}}},
    {350, {{shows_her_board, {{1}, {without_board}, {21}}}}},
    {359, {{would_like_to_train}}},
    {352, {sits_down()}},
};

// --- training: two dive into nobody's mind. How they come out again stands in training.cpp --------------------------------------

bool her_own_mind_is_next() { return state.lindaquest + 1 == mind::dadar; }
bool he_knows_how() { return state.lindaquest > 0; }
bool an_even_day() { return state.day > 0 && state.day % 2 == 0; }

const action_chapter training{
    {952, {go_on_at(30, he_knows_how), go_on_at(40, an_even_day), go_on_at(20, her_own_mind_is_next)}},
    {985, {go_on_at(20, he_knows_how)}},
    {353, {set("obj_dadar_ps", "stand", obj_dadar_ps::dives), play(sound_cloth1, 3), does([] { audio.gain(session.music1, 0, 500); }), wait(55)}},
    {354, {he_poses(spr_qv_surf_left, spr_qv_surf_right, {.still_after = 39}), wait(35)}},
    {355, {does(zoom_into_detective), wait(12)}},
    {356, {all_goes_pale(), wait(16)}},
    {364, {all_goes_pale(), wait(45)}},
    {357, {does([] { begin_dive(state.lindaquest + 1); }), until_room_is_left()}},
    {363, {sits_down()}},
};

}  // namespace
