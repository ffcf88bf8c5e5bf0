// Marry takes things to the laboratory, and tells the next day what is in them. The scenes of the bag that hand them over stand in
// everywhere.cpp.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr int handing_over = 109, results = 640, last_day = 641;

// Where the results of each thing are told. Of some she can say more once Sean lies on her table.
struct result { int thing, step, with_sean_dead = 0; };
constexpr result told_at[] = {
    {1, 10, 17}, {2, 24}, {3, 31}, {4, 37}, {5, 168}, {6, 51}, {7, 57}, {8, 63}, {9, 70}, {10, 89}, {11, 100}, {12, 129, 122},
    {13, 31}, {14, 31, 135}, {15, 142}, {16, 148}, {17, 162, 155}};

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
constexpr int glove = 10, gym_bag = 11;

const action_chapter laboratory{
    {750, {learns_topic(24)}},                                       // the burn marks
    {970, {learns(knows_sean_wrote_blackmail)}},
    {751, {go_on_at(28, [] { return !state.knowledge[sean_found_dead]; })}},
    {755, {go_on_in(handing_over, 19)}},
    {981, {in_other_words(230)}},
    {756, {go_on_in(results, 2, [] { return state.marry == lab_work::ready; })}},

    {752, {{tells_results, where_results_are_told()}, wait(4)}},
    {753, {{gives_things_back, {{174}}, true}}},
    // The glove and the scorched one in the bag tell more about each other.
    {918, {go_on_after(95, [] { return has_seen(gym_bag) && !was_found_elsewhere(); })}},
    {919, {go_on_after(97)}},
    {754, {go_on_at(114, was_found_elsewhere)}},
    {920, {go_on_at(112, [] { return !has_seen(glove); })}},
};

}  // namespace
