// What he finds in the houses, and what he makes of it, depending on what he knows already.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/world/characters/quorvin.h"
#include "game/world/staging/places.h"

namespace {

// Whoever killed Sean took it from his safe, and can't part with it.
bool bag_hangs_outside() {
    return state.knowledge[sean_found_dead] && !state.item[thing::gym_bag] && !state.lab[thing::gym_bag];
}

const action_chapter things{
    {567, {finds_item(thing::vial)}},
    {738, {finds_item(thing::mask)}},
    {791, {finds_item(thing::cat_food)}},
    {740, {finds_item(thing::glove)}},
    {741, {does([] { if (stage.current_room() == room_seanhouse_groundfloor) state.knowledge[found_gym_bag_at_seans] = 1; }),
           finds_item(thing::gym_bag)}},
    {749, {finds_item(thing::identity_card), learns(knows_seans_last_name)}},
    {743, {learns_topic(topic::wine_for_two)}},
    {971, {go_on_at(13, [] { return !bag_hangs_outside(); })}},
};

// --- what he has seen, and whom he knows -------------------------------------------------------------------------------------

bool has_seen_such_jars() { return state.crimescene[5] == 1 || state.crimescene[7] == 1; }
bool has_heard_of_the_wine() { return state.topic[topic::wine_for_two] != 0; }
bool has_met(person_code who) { return state.person(who).acquaintance() == acquaintance::met; }

const action_chapter what_he_knows{
    {638, {go_on_after(5, [] { return !has_seen_such_jars(); })}},
    {673, {go_on_after(6, has_seen_such_jars)}},
    {674, {go_on_after(9)}},
    {746, {go_on_after(8, has_seen_such_jars)}},
    {675, {go_on_after(6, [] { return has_met(zach) && !has_met(alex); }), go_on_after(10, [] { return !has_met(zach) && has_met(alex); }),
           go_on_after(14, [] { return has_met(zach) && has_met(alex); })}},
    {676, {go_on_after(16)}},
    {677, {go_on_after(6, [] { return state.knowledge[knows_cade_house] != 0; })}},
    {678, {go_on_after(8)}},
    {739, {go_on_at(12, [] { return state.person(eliot).mind() != 1; }), wait(6)}},
    {742, {go_on_at(14, has_heard_of_the_wine), wait(6)}},
    {744, {go_on_at(21, has_heard_of_the_wine), wait(6)}},
    {745, {go_on_at(14, [] { return state.seanhousegroundfloor[16] != 0; }), wait(6)}},
};

// --- the crate in Rebecca's garden: her key fits, and Sean's --------------------------------------------------------------------

bool has_rebeccas_keys() { return state.item[thing::keys] != 0; }
bool has_no_key() { return !state.item[thing::keys] && !state.item[thing::seans_keys]; }

void turns_her_key() {
    if (!has_rebeccas_keys()) return;
    set_figures("obj_i_rg_crate", "gone", 1);
    audio.play(sound_interact, 2);
}

void crate_opens() {
    state.crate_in_garden() = crate::opened;
    exchange("obj_i_rg_crate", "obj_i_rg_crate_opened");
}

void stun_gun_is_taken() {
    constexpr int stun_gun = 15;
    int& news = state.lindarecap[stun_gun];                  // for the partner
    news = std::max(news, 1);
    state.crate_in_garden() = crate::emptied;
    set_figures("obj_i_rg_crate_opened", "gone", 1);
}

const action_chapter garden_crate{
    {639, {go_on_after(14, has_no_key)}},
    {640, {does(turns_her_key), go_on_after(28, has_rebeccas_keys)}},
    {641, {go_on_after(32)}},
    {642, {does(crate_opens)}},
    {643, {finds_item(thing::stun_gun), does(stun_gun_is_taken)}},
};

// --- Sean's cabinet and his safe: after his death somebody has been there before him, unless Olivia sits in the cell --------------

void safe_comes_to_light() {
    const bool is_empty = state.knowledge[sean_found_dead];
    add_figure("obj_i_shg_safe_sw", 1512, 693, "Inspection", {{"gone", is_empty ? 1. : 0.}});
    state.knowledge[found_safe_at_seans] = 1;
}

bool olivia_looks_on() { return state.knowledge[sean_found_dead] && !in_cell(olivia); }
bool was_emptied_before_the_search() {
    return state.knowledge[sean_found_dead] && in_cell(olivia) && state.knowledge[warrant_seans_house] == warrant::search_under_way;
}

const action_chapter seans_safe{
    {757, {go_on_in(644, 4, olivia_looks_on)}},
    {758, {does(safe_comes_to_light), wait(6)}},
    {783, {he_poses(spr_qv_think_left, spr_qv_think_right, {.still_after = 14}), go_on_in(647, 3, was_emptied_before_the_search)}},
    {568, {does([] { if (scene_playing() == 644) state.knowledge[knows_sean_wrote_blackmail] = 1; })}},
};

}  // namespace
