// Those whom one meets in Alex's dreams: a mother whom he has made up, he and Zach in one machine, he and Kaia behind a white fence.
#include "game/dreams/figures.h"
#include "game/state/state.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_y, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_y = shadow_y, .prompt = prompt};
}
constexpr talkable_facts from(talkable_facts t, reach right, reach left) { return t.at_its_right = right, t.at_its_left = left, t; }
constexpr talkable_facts small(talkable_facts t) { return t.prompt_y = -160, t; }

constexpr sprite listens = spr_dream_alex_unc_zach1, thinks = spr_dream_alex_unc_zach2;

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_alex_truth_alex", .talk = talk(436, -140, 156, spr_prompt_dark),
     .gestures = {{0, {{0, 15, .2}}, 0}, {1, {{3, 31, .2}, {9, 55}, {8, 5}}}}},

    {.kind = "obj_dream_alex_unc_alex", .talk = talk(423, 200, 149), .gestures = {{1, {{0, 36, .2}, {7}}}}},
    {.kind = "obj_dream_alex_unc_zach", .talk = talk(424, -200, 102),
     .gestures = {{1, {{0, 21, .2, listens}, {4}}}, {4, {{4, 19, -.2, listens}, {0}}}, {6, {{0, 21, .2, thinks}, {4}}}}, .frame = 4},

    {.kind = "obj_dream_alex_lie_alex", .talk = small(from(talk(781, -200, 115), {0, 300}, {-200, 0})),
     .gestures = {{1, {{2, 4}, {4, 4}, {5, 4}, {4}}}, {6, {{3, 4}, {1, 4}, {0, 4}, {1}}}}, .frame = 1},
    {.kind = "obj_dream_alex_lie_kaia", .talk = from(talk(780, 200, 165), {0, 200}, {-300, 0}),
     .gestures = {{1, {{3, 4}, {4, 4}, {5, 3}, {4, 15}, {3, 4}, {0}}}, {7, {{1, 4}, {2, 20}, {1, 4}, {0}}}}},
};
const dream_figures<> kinds(rows);

// Asked for her name, she fades away, and her voice with her.
constexpr int fades = 1;
constexpr dream_figure mother[] = {
    {.kind = "obj_dream_alex_mother", .has_shadow = false, .gestures = {{0, {{0, 16, .25}}, 0}, {fades, {{4, 3}, {4, 16, .25}, {5, 12, .25}}, 2}}},
};
struct obj_made_up : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        if (!plays(fades) || (image_alpha -= .005) > 0) return;
        if (!session.remember) audio.stop(session.music2);          // her voice; else it is the town's
        stage.destroy(*this);
    }
    void draw() override {
        canvas.sprite(spr_peopleshadow, 0, x + 7, y + 158, {.alpha = image_alpha});
        obj_dream_figure::draw();
    }
};
const dream_figures<obj_made_up> mother_kind(mother);

}  // namespace
