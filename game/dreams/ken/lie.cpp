// Ken's lie: a hero with a fan, a mascot, and somebody who only pretends to be him.
#include "game/dreams/figures.h"

#include "game/state/state.h"

namespace {

constexpr talkable_facts talk(int scene, double spot_right = 160) {
    return {.scene = scene, .spot_right = spot_right, .shadow_y = 180, .prompt = spr_prompt_dark};
}

constexpr dream_figure others[] = {
    {.kind = "obj_dream_ken_impersonator", .talk = talk(15), .idles = {.frames = 10, .rests_on = {8, 8}, .rests = 15, .or_longer = 20}},
    {.kind = "obj_dream_ken_mascot", .talk = talk(16), .idles = {.frames = 8, .rests_on = {3, 7}}},
};
const dream_figures<> other_kinds(others);

constexpr dream_figure fans[] = {
    {.kind = "obj_dream_ken_fan", .talk = talk(17, -160), .idles = {.frames = 9, .rests_on = {4, 8}, .listens = false}},
};

// Trembles until somebody talks to her. Then she has seen everything, and opens the way out.
struct obj_dream_ken_fan : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;

    void step() override {
        obj_dream_figure::step();
        sprite_index = has_the_word() ? spr_dream_ken_qv_fan : spr_dream_ken_qv_fan_shake;
        if (highlight != talks || !state.inspect.free()) return;
        highlight = has_said_all;
        if (const kind* portal = kind_named("obj_backportal")) stage.create(*portal, 375, 807, "Front");
    }

private:
    enum { has_said_all = talks + 1 };
};
const kind_entry<obj_dream_ken_fan, obj_dream_figure> fan{"obj_dream_ken_any_fan"};
const dream_figures<obj_dream_ken_fan> fan_kinds(fans);

}  // namespace
