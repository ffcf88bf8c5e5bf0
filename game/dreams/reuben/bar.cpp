// Reuben's uncertainty: he and Alex, with a counter and a lot of fog between them.
#include "game/dreams/figures.h"

namespace {

constexpr talkable_facts talk(int scene) {
    return {.scene = scene, .spot_right = -200, .spot_left = -200, .shadow_y = 192, .prompt = spr_prompt_dark};
}
constexpr sprite nods = spr_dream_reuben_unc_reuben;

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_reuben_unc_alex", .talk = talk(584), .gestures = {{1, {{1, 4}, {2, 4}, {3}}}, {4, {{2, 4}, {1, 4}, {0}}}}},
    {.kind = "obj_dream_reuben_unc_reuben", .talk = talk(583),
     .gestures = {{1, {{1, 4, 0, nods}, {2, 4}, {1, 4}, {0}}}, {5, {{0, 34, .2, spr_dream_reuben_unc_reuben_shy}, {7}}}}},
};
const dream_figures<> kinds(rows);

}  // namespace
