// Those whom one meets in Paul's dreams: he before the smoke, Zozi with the tea, and a family that sits down to dinner.
#include "game/dreams/figures.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, reach right = {0, 300}, reach left = {-300, 0}, sprite prompt = spr_prompt) {
    return {.scene = scene, .at_its_right = right, .at_its_left = left, .spot_right = spot, .spot_left = spot, .prompt = prompt};
}
constexpr talkable_facts over(talkable_facts t, double shadow_x, double shadow_y) { return t.shadow_x = shadow_x, t.shadow_y = shadow_y, t; }

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_paul_truth_paul", .talk = over(talk(351, 160), 10, 194),
     .gestures = {{0, {{0, 15, .2}}, 0}, {1, {{3, 30, .2}, {9, 10, .2}}, 1}}},       // stands there; reaches into the smoke

    {.kind = "obj_dream_paul_unc_zozi", .talk = over(talk(368, -260), 0, 159), .gestures = {{1, {{1, 5}, {2, 5}, {1, 5}, {0}}}}},
    {.kind = "obj_dream_paul_unc_paul", .talk = {.shadow_y = 168}, .gestures = {{1, {{1, 5}, {2, 5}, {3, 5}, {2, 5}, {1, 5}, {0}}, -1, 7}}},

    {.kind = "obj_dream_paul_lie_paul", .talk = talk(358, 150, {0, 180}, {-300, 0}, spr_prompt_dark), .has_shadow = false,
     .gestures = {{1, {{0, 9, .2}, {2}}}, {3, {{2.8, 9, -.2}, {0}}}}},
    {.kind = "obj_dream_paul_lie_rebecca", .talk = talk(356, 150, {50, 300}, {-150, 0}), .has_shadow = false,
     .gestures = {{1, {{2, 5}, {4, 5}, {5, 5}, {4}}, -1, 5}, {6, {{3, 5}, {1, 5}, {0, 5}, {1}}}}, .frame = 1},
    {.kind = "obj_dream_paul_lie_robin", .talk = talk(357, -150, {50, 200}, {-100, 0}), .has_shadow = false},
};
const dream_figures<> kinds(rows);

}  // namespace
