// Those whom one meets in Adam's dreams. In his truth the light goes out on him, in his lie they all laugh until it tips over
// (light_goes_out.cpp, party.cpp).
#include "game/dreams/adam/adam.h"

#include "game/dreams/figures.h"
#include "game/dreams/music.h"

namespace {

constexpr talkable_facts talk(int scene, reach right, reach left, double spot, sprite prompt = spr_prompt) {
    return {.scene = scene, .at_its_right = right, .at_its_left = left, .spot_right = spot, .spot_left = spot, .prompt = prompt};
}

// --- truth ---------------------------------------------------------------------------------------------------------------------

constexpr dream_figure in_the_light[] = {
    {.kind = "obj_dream_adam_truth_adam", .talk = talk(242, {0, 300}, {-300, 0}, -220), .has_shadow = false},
};

struct obj_adam_in_the_light : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void step() override {
        obj_dream_figure::step();
        constexpr double three_frames = 30;
        idle = std::fmod(idle + 1, three_frames);
        image_index = frame_after(light_is_out_for());
    }

private:
    double idle = 0;
    double frame_after(double dark) const {
        if (dark < 1) return std::floor(idle / 10);
        if (dark < 9) return std::floor(dark) + 2;
        return dark < 14 ? 11 : dark < 15 ? 12 : dark < 16 ? 13 : dark < 17 ? 14 : 13;
    }
};
const dream_figures<obj_adam_in_the_light> truth_kinds(in_the_light);

// --- uncertainty -----------------------------------------------------------------------------------------------------------------

constexpr talkable_facts over(talkable_facts t, double shadow_y) { return t.shadow_y = shadow_y, t; }

constexpr dream_figure adam[] = {
    {.kind = "obj_dream_adam_unc_adam", .talk = over(talk(243, {0, 150}, {-300, -50}, 220), 152), .depth = 300,
     .gestures = {{1, {{as_it_is, 10, .2}, {2}}}, {3, {{as_it_is, 10, .2}, {4}}}}},
};
const dream_figures<> adam_kinds(adam);

constexpr dream_figure rival[] = {
    {.kind = "obj_dream_adam_unc_sean", .talk = over(talk(244, {50, 300}, {-150, 0}, -220), 179), .depth = 301,
     .gestures = {{1, {{as_it_is, 25, .2}, {4}}}, {3, {{as_it_is, 14, -.2}, {5, 14, .2}, {6}}}}},
};

// As long as he is there, so is the music: two layers in step, of which one is heard.
struct obj_dream_adam_unc_sean : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    int mu = 0;                         // 1: the second one, from the next time on
    void step() override {
        obj_dream_figure::step();
        keep_in_step(music_adamunc_a, music_adamunc_b, mu ? heard::second : heard::first);
    }
};
const kind_entry<obj_dream_adam_unc_sean, obj_dream_figure> any_rival{"obj_dream_adam_any_rival", {{"mu", &obj_dream_adam_unc_sean::mu}}};
const dream_figures<obj_dream_adam_unc_sean> rival_kinds(rival);

// --- lie -----------------------------------------------------------------------------------------------------------------------

// They stand in a row, and once it has tipped over each of them looks different.
struct guest { dream_figure figure; double afterwards; };

constexpr guest guests[] = {
    {{.kind = "obj_dream_adam_lie_adam", .talk = talk(245, {0, 200}, {-300, -50}, -160, spr_prompt_dark), .has_shadow = false, .depth = 394,
      .gestures = {{1, {{as_it_is, 24, .2}, {.frame = 3, .also = party_tips_over}}}}}, 5},
    {{.kind = "obj_dream_adam_lie_josh", .talk = talk(246, {50, 300}, {-200, 0}, -150, spr_prompt_dark), .has_shadow = false, .depth = 395,
      .gestures = {{1, {{as_it_is, 24, .2}, {5}}}, {3, {{as_it_is, 10, .2}, {2}}}}}, 7},
    {{.kind = "obj_dream_adam_lie_eliot", .has_shadow = false, .depth = 396}, 1},
    {{.kind = "obj_dream_adam_lie_sean", .has_shadow = false, .depth = 397}, 1},
    {{.kind = "obj_dream_adam_lie_reuben", .has_shadow = false, .depth = 398}, 1},
    {{.kind = "obj_dream_adam_lie_olivia", .has_shadow = false, .depth = 399}, 1},
};

struct obj_guest : obj_dream_figure {
    explicit obj_guest(const guest& g) : obj_dream_figure(g.figure), afterwards(g.afterwards) {}
    void step() override {
        obj_dream_figure::step();
        if (party_has_tipped_over()) image_index = afterwards, image_speed = 0;
    }

private:
    const double afterwards;
};
const bool guests_are_known = [] {
    for (const guest& g : guests) add_kind(g.figure.kind, kind_of<obj_dream_figure>(), [&g] { return std::make_unique<obj_guest>(g); });
    return true;
}();

}  // namespace
