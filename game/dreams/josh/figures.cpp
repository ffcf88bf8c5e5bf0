// Josh's truth: his grandfather tells him of Bombo. And his lie: somebody in the city who waits for him.
#include "game/dreams/figures.h"

namespace {

constexpr reach near{0, 200}, far{50, 300};             // of the two, whoever stands farther away is talked to across the other
constexpr reach near_left{-300, -50}, far_left{-200, 0};

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_josh_unc_josh",
     .talk = {.scene = 247, .at_its_right = near, .at_its_left = near_left, .shadow_y = 158, .prompt = spr_prompt_dark},
     .gestures = {{1, {{0, 75, .2}, {0}}}, {3, {{1, 3, as_it_is}, {9, 24, .2}, {0}}}}},
    {.kind = "obj_dream_josh_unc_grandpa",
     .talk = {.scene = 248, .at_its_right = far, .at_its_left = far_left, .shadow_x = -10, .prompt = spr_prompt_dark},
     .gestures = {{1, {{0, 50, .2}, {0}}}}},

    {.kind = "obj_dream_josh_lie_boyfriend",
     .talk = {.scene = 249, .at_its_right = near, .at_its_left = near_left, .shadow_y = 152, .prompt = spr_prompt_dark},
     .gestures = {{1, {{0, 18, .2}, {2}}}}},
    {.kind = "obj_dream_josh_lie_josh",
     .talk = {.scene = 250, .at_its_right = far, .at_its_left = far_left, .shadow_y = 152},
     .gestures = {{1, {{0, 28, .25, spr_dream_josh_lie_josh_scratch}, {4, 15, .25}, {4, 15, .25}, {3.75, 14, -.25},
                       {.frame = 0, .look = spr_dream_josh_lie_josh_hang}}},
                  {6, {{1, 11, .25}, {2}}}}},
};
const dream_figures<> kinds(rows);

}  // namespace
