// Those whom one meets in Zach's dreams: the detective as he knows him from his comics, the surfer he might have been, and he before
// the television.
#include "game/dreams/figures.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_y = 0, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_y = shadow_y, .prompt = prompt};
}

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_zach_truth_zach", .talk = talk(427, 200, 102, spr_prompt_dark),
     .gestures = {{1, {{0, 51, .2}, {10, 30}, {10, 11, .2}, {as_it_is, 30}, {1, 3}, {0}}}}},
    {.kind = "obj_dream_zach_truth_quorvin", .talk = talk(426, -200, 165, spr_prompt_dark),
     .gestures = {{0, {{0, 20, .2}}, 0}, {1, {{4, 45, .2}, {13, 10, .2}}, 1}}},

    {.kind = "obj_dream_zach_unc_surfer", .talk = talk(763, 190), .has_shadow = false,
     .gestures = {{1, {{1, 4}, {2}}}, {3, {{as_it_is, 45, .2}, {11, 20}, {12, 4}, {13}}}, {7, {{3, 4}, {2}}}}},
    {.kind = "obj_dream_zach_unc_bravezach", .has_shadow = false, .gestures = {{1, {{1, 4}, {2, 4}, {1, 4}, {0}}}}},

    {.kind = "obj_dream_zach_lie_zach", .talk = talk(761, -190), .has_shadow = false,
     .gestures = {{1, {{1, 4}, {2, 4}, {3, 3}, {2, 4}, {1, 4}, {0}}}}},
};
const dream_figures<> kinds(rows);

}  // namespace
