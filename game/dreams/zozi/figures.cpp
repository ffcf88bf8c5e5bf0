// Those whom one meets in Zozi's dreams: Paul and he as founders; he, he again, and the giant that he has been; and at his wife's bed
// a doctor whom nobody has called.
#include "game/dreams/figures.h"

#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_x = 0, double shadow_y = 170, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_x = shadow_x, .shadow_y = shadow_y, .prompt = prompt};
}
constexpr talkable_facts tall(talkable_facts t) { return t.prompt_y = -450, t; }
constexpr talkable_facts from(talkable_facts t, reach right, reach left) { return t.at_its_right = right, t.at_its_left = left, t; }

// --- truth and lie: what their rows say ------------------------------------------------------------------------------------------

constexpr sprite stands = spr_dream_zozi_truth_zozi, hums = spr_dream_zozi_truth_zozi_idle;

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_zozi_truth_zozi", .talk = from(talk(322, 140, -20, 152), {0, 180}, {-300, -100}), .depth = 400,
     .gestures = {{1, {{1, 4, 0, stands}, {2, 4}, {1, 4}, {0}}}, {5, {{3, 4, 0, stands}, {5}}}, {7, {{4, 4, 0, stands}, {3, 4}, {0}}},
                  {10, {{0, 9, .2, hums}, {as_it_is, 9, -.2}, {.frame = 0, .look = stands}}}},
     .look = spr_own_dream_zozi_truth_zozi},
    {.kind = "obj_dream_zozi_truth_paul", .talk = from(talk(321, -140, 10, 152), {100, 300}, {-180, 0}), .depth = 401,
     .gestures = {{1, {{1, 2}, {2, 2}, {1, 2}, {0, 2}, {1, 2}, {2, 2}, {1, 2}, {0}}}, {5, {{3, 4}, {5}}}, {7, {{4, 4}, {3, 4}, {0}}}}},

    {.kind = "obj_dream_zozi_lie_zozi", .talk = talk(265, -220, 0, 0, spr_prompt_dark), .has_shadow = false,
     .gestures = {{1, {{0, 24, .2}, {3}}}, {3, {{5, 14, .2}, {6.8}}}, {5, {{6.8, 8, -.2}, {3}}}}},
};
const dream_figures<> kinds(rows);

// He is there all the time. One only sees him when he comes in.
void comes_in(instance& it) {
    it.visible = true;
    audio.play(sound_normaldoor, 3);
}
constexpr dream_figure doctors[] = {
    {.kind = "obj_dream_zozi_lie_doc", .talk = talk(266, 220, 0, 0, spr_prompt_dark), .has_shadow = false,
     .gestures = {{1, {{.frame = 0, .lasts = 24, .speed = .2, .also = comes_in}, {3}}}},
     .look = spr_own_dream_zozi_lie_doc, .hidden = true},
};
struct obj_doctor : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void draw() override {
        canvas.sprite(spr_dream_zozi_lie_doc, std::min(image_index, 3.), x, y);
        obj_dream_figure::draw();
    }
};
const dream_figures<obj_doctor> doctor_kinds(doctors);

// --- uncertainty: large ones -----------------------------------------------------------------------------------------------------

constexpr sprite large = spr_dream_zozi_unc_zozi_idle, walks = spr_dream_zozi_unc_zozi_walk;

constexpr dream_figure giants[] = {
    {.kind = "obj_dream_zozi_unc_biggabe",
     .talk = {.scene = 263, .spot_right = 220, .spot_left = 220, .shadow_y = 290, .shadow_size = 2, .prompt_y = -500},
     .gestures = {{1, {{0, 24, .2}, {4}}}, {4, {{4, 20, -.2}, {0}}}}},
};
const dream_figures<> giant_kinds(giants);

void looks_round(instance& it) { it.image_xscale = -it.image_xscale; }

constexpr gesture_row nods{1, {{0, 14, .2}, {2, 10, -.2}, {0}}},
    turns{4, {{.lasts = 4, .speed = as_it_is, .look = spr_dream_zozi_unc_zozi_turn, .also = one_soft_step},
              {.lasts = 4, .speed = as_it_is, .also = looks_round}, {.speed = as_it_is, .look = large}}};

constexpr dream_figure one[] = {{.kind = "obj_dream_zozi_unc_zozi1", .talk = tall(talk(262, -220, 0, 286)), .gestures = {nods, turns}}};
const dream_figures<> one_kind(one);

// The other one only comes when he is called, and goes again.
constexpr dream_figure other[] = {{.kind = "obj_dream_zozi_unc_zozi2", .talk = talk(-1, -220, 0, 286), .gestures = {nods, turns}}};

struct obj_other_zozi : obj_dream_figure {
    enum { walks_in = 7, walks_out = 9 };
    using obj_dream_figure::obj_dream_figure;

    void create() override {
        obj_dream_figure::create();
        x += view_width() - 1920;       // out of sight, however wide the picture
    }
    void step() override {
        obj_dream_figure::step();
        if (mode != walks_in && mode != walks_out) return;
        constexpr double pace = 8, his_place = 1407, out_of_sight = 2480;
        if (sprite_index != walks) take_pose(*this, walks, 0, .25);
        feet.walk_on(*this);
        x += mode == walks_in ? -pace : pace;
        if (mode == walks_in && x < his_place) mode = at_rest, take_pose(*this, large, 0, 0);
        if (x >= out_of_sight && mode == walks_out) stage.destroy(*this);
    }

private:
    soft_steps feet;
};
const dream_figures<obj_other_zozi> other_kind(other);

}  // namespace
