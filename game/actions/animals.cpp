// The black cat and Coop: they can't be questioned, but they have heads.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/mindsurf/dive.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/quorvin.h"
#include "game/world/staging/music.h"

namespace {

void cat_has_a_home() {
    state.item[thing::cat_food] = 0;
    state.blackcatquest = black_cat::lives_in_shop;
    stage.write<obj_quorvin>(&obj_quorvin::inspection, 0);
    add_figure("obj_indoorcat", 378, 397, "Instances");
}

void dreams_come_closer() {
    set_figures("obj_indoorcat", "mode", 10);
    set_figures("obj_coop_sleep", "mode", 1);
    zoom_into_detective();
}

void dive_into(int animal) {
    stop_music();
    leave_closed_in_view();
    begin_dive(animal);
}

void dive_into_cat() {
    state.in_gift_shop() = in_gift_shop::from_the_cat;
    dive_into(mind::cat);
}

void dive_into_coop() {
    state.coop = std::max<int>(state.coop, coop::was_met);
    if (stage.current_room() == room_cliffs) state.sean_at_cliffs() = at_cliffs::comes_from_coop;
    else state.seanhousegroundfloor[0] = 5;
    dive_into(mind::coop);
}

const action_chapter animals{
    {582, {learns_topic(topic::black_cat)}},
    {583, {he_poses(spr_qv_surf_left, spr_qv_surf_right, {.still_after = 36}), wait(86)}},          // into a mind …
    {584, {he_poses(spr_qv_surf_left, spr_qv_surf_right, {.frame = 7.8, .speed = -.2, .still_after = 35}), wait(35)}},   // … and out
    {585, {set("obj_outsidecat", "mode", 4), wait(30)}},     // she runs
    {633, {does(cat_has_a_home)}},
    // A dive, in this order.
    {634, {he_poses(spr_qv_surf_left, spr_qv_surf_right, {.still_after = 39}), wait(35)}},
    {635, {does(dreams_come_closer), wait(12)}},
    {636, {all_goes_pale(), wait(16)}},
    {637, {does(dive_into_cat), until_room_is_left()}},
    {707, {does(dive_into_coop), until_room_is_left()}},
    {790, {go_on_after(10, [] { return !state.topic[topic::black_cat] || state.item[thing::cat_food]; })}},      // her bowl, and nothing to put in
};

}  // namespace
