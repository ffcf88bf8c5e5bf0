// Marry takes things to the laboratory, and tells the next day what is in them. The scenes of the bag that hand them over stand in
// everywhere.cpp.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr int handing_over = 109, results = 640, last_day = 641;

// Where the results of each thing are told. Of some she can say more once Sean lies on her table.
struct result { int thing, step, with_sean_dead = 0; };
constexpr result told_at[] = {
    {thing::note, 10, 17}, {thing::keys, 24}, {thing::photograph, 31}, {thing::vial, 37}, {thing::mask, 168}, {thing::watch, 51},
    {thing::cartridge, 57}, {thing::cat_food, 63}, {thing::stun_gun, 70}, {thing::glove, 89}, {thing::gym_bag, 100},
    {thing::seans_keys, 129, 122}, {thing::lighter, 31}, {thing::identity_card, 31, 135}, {thing::ring, 142}, {thing::cassette, 148},
    {thing::letter, 162, 155}};

bool sean_lies_on_her_table() { return state.knowledge[sean_found_dead] && state.day > 3; }

void tells_results(obj_dialoge& d) {
    for (const result& r : told_at)
        if (state.lab[r.thing] == lab_work::ready) d.go_on_at(r.with_sean_dead && sean_lies_on_her_table() ? r.with_sean_dead : r.step);
}

std::vector<landing> where_results_are_told() {
    std::vector<landing> all;
    for (const result& r : told_at) {
        all.push_back({r.step});
        if (r.with_sean_dead) all.push_back({r.with_sean_dead});
    }
    return all;
}

void gives_things_back(obj_dialoge& d) {
    constexpr int what_next = 174;
    for (int thing = 0; thing < static_cast<int>(state.lab.size()); ++thing) {
        if (state.lab[thing] != lab_work::ready) continue;
        state.lab[thing] = lab_work::given_back;
        finds_item(thing).run(d);
    }
    state.marry = lab_work::none;
    if (state.day < 5) return d.go_on_at(what_next);
    state.marrylock = 1;                        // what she took now nobody could wait for
    set_figures("obj_marry", "highlight", 4);
    d.go_to(last_day, 0);
}

bool was_found_elsewhere() { return !state.knowledge[found_gym_bag_at_seans]; }
bool has_seen(int thing) { return state.lab[thing] == lab_work::given_back; }

const action_chapter laboratory{
    {750, {learns_topic(topic::burn_marks)}},
    {970, {learns(knows_sean_wrote_blackmail)}},
    {751, {go_on_at(28, [] { return !state.knowledge[sean_found_dead]; })}},
    {755, {go_on_in(handing_over, 19)}},
    {981, {in_other_words(230)}},
    {756, {go_on_in(results, 2, [] { return state.marry == lab_work::ready; })}},

    {752, {{tells_results, where_results_are_told()}, wait(4)}},
    {753, {{gives_things_back, {{174}}, true}}},
    // The glove and the scorched one in the bag tell more about each other.
    {918, {go_on_after(95, [] { return has_seen(thing::gym_bag) && !was_found_elsewhere(); })}},
    {919, {go_on_after(97)}},
    {754, {go_on_at(114, was_found_elsewhere)}},
    {920, {go_on_at(112, [] { return !has_seen(thing::glove); })}},
};

}  // namespace
