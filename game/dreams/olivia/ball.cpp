// Olivia's lie: a ball at which she and Rebecca are the best of friends. They are one picture, and turn together.
#include "game/dreams/figures.h"

namespace {

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_olivia_lie_oandr", .talk = {.scene = 340, .spot_right = 220, .spot_left = -220, .prompt = spr_prompt_dark},
     .has_shadow = false, .gestures = {{1, {{0, 14, .2}, {as_it_is, 13, -.2}, {0}}}, {4, {{3, 10}, {as_it_is, 15, .25}, {0}}}}},
};
const dream_figures<> kinds(rows);

}  // namespace
