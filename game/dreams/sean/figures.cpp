// Those whom one meets in Sean's dreams: Rebecca, who throws his letter back at him; he in the storm; he and Olivia, who believes him.
#include "game/dreams/sean/sean.h"

#include "game/dreams/figures.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_x, double shadow_y, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_x = shadow_x, .shadow_y = shadow_y, .prompt = prompt};
}
constexpr talkable_facts from(talkable_facts t, reach right, reach left) { return t.at_its_right = right, t.at_its_left = left, t; }

// --- his letter: it bounces off the wall, and stays where it falls -----------------------------------------------------------

struct obj_dream_sean_truth_paperball : instance {
    void create() override {
        move(7, 211);
        gravity = .5;
    }
    void step() override {
        constexpr double wall = 680, floor = 836;
        if (x + hspeed < wall) hspeed *= -.25, vspeed = -2;
        if (y > floor) speed(0), gravity = 0;
        else image_angle -= 2 * hspeed;
    }
};
const kind_entry<obj_dream_sean_truth_paperball> letter{"obj_dream_sean_truth_paperball"};

void throws_it(instance& she) { stage.create<obj_dream_sean_truth_paperball>(she.x - 74, she.y - 32, "Instances_4"); }

// --- who stands there ----------------------------------------------------------------------------------------------------------

constexpr sprite pleads = spr_dream_sean_truth_sean_plead, laughs = spr_dream_sean_truth_sean_laugh, shrugs = spr_dream_sean_lie_sean_shrug,
                 shouts = spr_dream_sean_lie_sean_shout;

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_sean_truth_sean", .talk = from(talk(334, 160, 10, 194), {0, 250}, {-300, -100}),
     .gestures = {{1, {{0, 17, .25, pleads}, {4}}},
                  {3, {{0, 29, .2, laughs}, {3, 14, .2}, {3, 14, .2}, {3.8, 18, -.2}, {.frame = 0, .look = pleads}}}}},
    {.kind = "obj_dream_sean_truth_rebecca", .talk = from(talk(335, -160, 10, 169), {20, 300}, {-300, 0}),
     .gestures = {{1, {{0, 14, .2}, {as_it_is, 10}, {as_it_is, 12, .2}, {.lasts = 20, .also = throws_it}, {as_it_is, 15, .2}, {}}},
                  {7, {{8, 34, .2}, {8}}}}},

    {.kind = "obj_dream_sean_lie_sean", .talk = talk(326, -220, 10, 194, spr_prompt_dark),
     .gestures = {{1, {{0, 24, .2, shrugs}, {4}}}, {3, {{0, 43, .25, shouts}, {10, 15, -.2}, {7.8, 15, .2}}, 1}, {6, {{2.8, 10, -.2, shrugs}, {0}}}}},
    {.kind = "obj_dream_sean_lie_olivia", .talk = from(talk(327, 220, 5, 171, spr_prompt_dark), {0, 250}, {-300, 0}),
     .gestures = {{1, {{0, 34, .2}, {6}}}, {3, {{6, 24, -.2}, {0}}}}},
};
const dream_figures<> kinds(rows);

constexpr dream_figure in_the_storm[] = {
    {.kind = "obj_dream_sean_unc", .talk = {.scene = 332, .spot_right = 200, .spot_left = -200, .shadow_y = 60}},
};
struct obj_swaying_sean : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        sprite_index = wind() < 0 ? spr_dream_sean_unc1 : spr_dream_sean_unc2;
        image_speed = std::abs(wind()) * .005;
    }
};
const dream_figures<obj_swaying_sean> storm_kind(in_the_storm);

}  // namespace
