// Those whom one meets in Benji's dreams: he on a trolley, his two boys beside the tracks; he and Kaia in a light that keeps changing.
#include "game/dreams/benji/benji.h"

#include "game/dreams/figures.h"

namespace {

// --- truth -------------------------------------------------------------------------------------------------------------------

constexpr talkable_facts beside(int scene, double how_near, double left) {
    return {.scene = scene, .at_its_right = {0, how_near}, .at_its_left = {left, 0}, .prompt = spr_prompt_dark};
}
constexpr dream_figure boys[] = {
    {.kind = "obj_dream_benji_truth_zach", .talk = beside(428, 150, -300), .has_shadow = false,
     .gestures = {{0, {{0, 20, 0, {}, 20}, {1, 5}, {2, 5}, {3, 5}, {4, 20, 0, {}, 20}, {3, 5}, {2, 5}, {1, 5}}, 0}}},
    {.kind = "obj_dream_benji_truth_alex", .talk = beside(429, 100, -190), .has_shadow = false,
     .gestures = {{0, {{0, 40, 0, {}, 20}, {1, 5}, {2, 40, 0, {}, 20}, {1, 5}}, 0}}},
};
const dream_figures<> boy_kinds(boys);

constexpr int slides_in = 1, in_the_wind = 6;
constexpr sprite stops = spr_dream_benji_truth_benji_stop;

constexpr dream_figure benji[] = {
    {.kind = "obj_dream_benji_truth_benji",
     .talk = {.scene = 430, .at_its_left = {-200, 0}, .spot_right = -160, .spot_left = -160, .prompt = spr_prompt_dark}, .has_shadow = false,
     .gestures = {{4, {{0, 12, .25, stops}, {3}}, -1, 5},
                  {in_the_wind, {{0, 90, .5, spr_dream_benji_truth_benji_wind}, {0, 20, .2, spr_dream_benji_truth_benji_windend}, {3, 60, 0, stops},
                                 {as_it_is, 12, -.25}, {0, 12}, {0, 4, 0, spr_dream_benji_truth_benji_lookleft},
                                 {0, 0, .1, spr_dream_benji_truth_benji_endloop}}, -1, 12}},
     .look = spr_dream_benji_truth_benji_start},
};

// He comes racing down from the upper left, a little too far, and back.
struct obj_racing_benji : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        if (mode != slides_in) return;
        constexpr double place_x = 1046, place_y = 698, too_far = 40, seen_from = 700, last_frame = 11.75;
        const double pace = overshot ? -2 : 20;
        x += pace, y += pace;
        if (x > seen_from) image_index = std::min(image_index + .25, last_frame);
        if (!overshot && x >= place_x + too_far) overshot = true, x = place_x + too_far, y = place_y + too_far;
        if (!overshot || x > place_x) return;
        x = place_x, y = place_y;
        if (image_index >= last_frame) mode = at_rest;
    }

private:
    bool overshot = false;
};
const dream_figures<obj_racing_benji> benji_kind(benji);

// --- uncertainty: blue or pink, as the light is --------------------------------------------------------------------------------

constexpr dream_figure guests[] = {
    {.kind = "obj_dream_benji_unc_benji", .talk = {.scene = 431, .spot_right = -190, .spot_left = -190}, .has_shadow = false,
     .gestures = {{1, {{0, 35, .2}, {7}}}, {2, {{7, 5, .2}, {0}}}}},
    {.kind = "obj_dream_benji_unc_kaia", .talk = {.scene = 432, .spot_left = 160, .shadow_y = 60},
     .gestures = {{1, {{0, 30, .2}, {6}}}, {2, {{6, 30, .2}, {12}}}, {3, {{12, 10, .2}, {14}}}}},
};
struct obj_coloured_guest : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        const bool is_benji = &row == guests;
        sprite_index = light_is_pink() ? (is_benji ? spr_dream_benji_unc_benji_pink : spr_dream_benji_unc_kaia_pink)
                                       : (is_benji ? spr_dream_benji_unc_benji_blau : spr_dream_benji_unc_kaia_blau);
    }
};
const dream_figures<obj_coloured_guest> guest_kinds(guests);

}  // namespace
