// Those whom one meets in Eliot's dreams: he and Gracie by the fire, Gracie as tall as the weather, and a father who has time.
#include "game/dreams/eliot/eliot.h"
#include "game/dreams/figures.h"
#include "game/dreams/music.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_y = 152, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_y = shadow_y, .prompt = prompt};
}
constexpr talkable_facts from(talkable_facts t, reach right, reach left) { return t.at_its_right = right, t.at_its_left = left, t; }

// --- truth: whoever rests is lit by the fire ---------------------------------------------------------------------------------

constexpr dream_figure by_the_fire[] = {
    {.kind = "obj_dream_eliot_truth_eliot", .talk = talk(253, 220),
     .gestures = {{1, {{0, 14, .2, spr_dream_eliot_truth_eliot_startle}, {.look = spr_dream_eliot_truth_eliot_startle2}}, -1, 3},
                  {4, {{0, 36, .25, spr_dream_eliot_truth_eliot_pickup}, {0, 0, .25, spr_dream_eliot_truth_eliot_torch}}, -1, 6}}},
    {.kind = "obj_dream_eliot_truth_gracie", .talk = talk(254, -220),
     .gestures = {{1, {{0, 50, .2, spr_dream_eliot_truth_gracie_yell}, {.look = spr_dream_eliot_truth_gracie}}},
                  {3, {{0, 14, .2, spr_dream_eliot_truth_gracie_grin}, {1, 10}, {0, 5}, {.look = spr_dream_eliot_truth_gracie}}},
                  {7, {{0, 14, .2, spr_dream_eliot_truth_gracie_turn}, {.look = spr_dream_eliot_truth_gracie_turn2}}, -1, 9}},
     .look = spr_own_dream_eliot_truth_gracie},
};

struct obj_by_the_fire : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        if (mode != moves && image_speed == 0) image_index = frame_by_the_fire();
    }
};
const dream_figures<obj_by_the_fire> fire_kinds(by_the_fire);

// --- uncertainty: what she's smiling at --------------------------------------------------------------------------------------

constexpr dream_figure giants[] = {
    {.kind = "obj_dream_eliot_unc_gracie",
     .talk = {.scene = 256, .at_its_left = {-500, -100}, .spot_right = -450, .spot_left = -450, .prompt_x = -250, .prompt_y = -320,
              .prompt = spr_prompt_dark},
     .has_shadow = false,
     .gestures = {{1, {{0, 34, .2}, {6, 9, -.2}, {7, 13, .2}, {as_it_is, 12, -.2}, {4, 7, .2}, {as_it_is, 6, -.2}, {7, 7, .2},
                       {as_it_is, 6, -.2}, {4}}, -1, 10}}},
};

struct obj_tall_gracie : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        keep_in_step(music_eliot_unc_a, music_eliot_unc_b, mode == at_rest ? heard::first : heard::both);
    }
};
const dream_figures<obj_tall_gracie> giant_kinds(giants);

// --- the others --------------------------------------------------------------------------------------------------------------

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_eliot_unc_eliot", .talk = from(talk(257, 220, 152, spr_prompt_dark), {120, 300}, {-180, 0}),
     .gestures = {{1, {{as_it_is, 14, .2}, {as_it_is, 8, -.2}, {0}}}}},

    {.kind = "obj_dream_eliot_lie_zozi", .talk = from(talk(259, 220), {0, 250}, {-300, -50}),
     .gestures = {{1, {{0, 29, .2, spr_dream_eliot_lie_zozi}, {7, 14, -.2}, {4, 16, .2}}, 1},
                  {4, {{0, 44, .2, spr_dream_eliot_lie_zozi2}, {8}}, -1, 5}},
     .look = spr_own_dream_eliot_lie_zozi},
    {.kind = "obj_dream_eliot_lie_eliot", .talk = from(talk(260, -220, 156), {50, 300}, {-200, 0}),
     .gestures = {{1, {{0, 64, .2, spr_dream_eliot_lie_eliot1}, {4.8, 25, -.2}, {0}}},
                  {4, {{0, 0, .25, spr_dream_eliot_lie_eliot2}}, -1, 5}}},
};
const dream_figures<> kinds(rows);

}  // namespace
