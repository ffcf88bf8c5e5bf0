// The black cat's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char *chase = "obj_dream_cat_truth_draw", *first_spot = "obj_dream_cat_truth_firstspot", *from_below = "obj_dream_cat_truth_sean";
enum { it_is_over = 4, runs_right = 5, has_arrived = 7 };                                  // of the chase

act until_chase_is(int mode) {
    return until([=] { return figure_field(chase, "mode", mode) == mode; });
}

const action_chapter truth{
    {623, {gestures(first_spot, 1), gestures(from_below, 1), until_chase_is(it_is_over)}},  // after them
    {625, {play(sound_firstpunch, 10), wait(40)}},
    {626, {play(sound_punchback, 10), wait(30)}},
    {627, {play(sound_tasersound, 10), set("obj_dream_cat_truth_secondspot", "stop", 1), wait(20)}},
    {628, {play(sound_zozi_leaves, 10), wait(30)}},
    {629, {set(chase, "timer", 0), gestures(chase, runs_right), until_chase_is(has_arrived)}},
};

void something_in_the_bush() {
    constexpr int rustles = 1, frames = 15;
    for (instance* it : figures("obj_dream_cat_lie_bush")) it->alarm[rustles] = frames;
    set_figures("obj_dream_cat_lie_cat", "mode", 1);
}

const action_chapter others{
    {899, {gestures("obj_dream_cat_unc_sean", 1), wait(10)}},
    {901, {gestures("obj_dream_cat_unc_cat", 1), wait(10)}},
    {922, {gestures("obj_dream_cat_lie_rebecca", 1), wait(20)}},
    {987, {gestures("obj_dream_cat_lie_rebecca", 2), wait(10)}},
    {924, {gestures("obj_dream_cat_lie_sean", 1), wait(20)}},
    {925, {play(sound_miau, 10)}},
    {926, {does(something_in_the_bush), wait(5)}},
    {631, {play(sound_miau, 10)}},
};

}  // namespace
