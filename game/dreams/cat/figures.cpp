// Those whom one meets in the black cat's dreams: she, Sean, and Rebecca, who always had time.
#include "game/dreams/figures.h"
#include "game/state/state.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_y = 0, sprite prompt = spr_prompt) {
    return {.scene = scene, .spot_right = spot, .spot_left = spot, .shadow_y = shadow_y, .prompt = prompt};
}

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_cat_unc_cat", .talk = talk(766, 150, 0, spr_prompt_dark), .has_shadow = false,
     .gestures = {{1, {{0, 29, .2}, {5, 10}, {5, 24, -.2}, {0}}}}},
    {.kind = "obj_dream_cat_unc_sean", .talk = talk(765, -200, 188, spr_prompt_dark), .gestures = {{1, {{0, 34, .2}, {4.8, 23, -.2}, {0}}}}},

    // She scratches her, or holds out her hand and waits.
    {.kind = "obj_dream_cat_lie_rebecca", .talk = talk(777, 200, 162),
     .gestures = {{1, {{1, 4}, {2, 4}, {1, 4}, {0, 4}, {3, 4}, {4, 4}, {3, 4}, {0}}}, {2, {{3, 4}, {4}}}}},
    {.kind = "obj_dream_cat_lie_sean", .talk = talk(776, -200, 188, spr_prompt_dark), .gestures = {{1, {{1, 4}, {2, 15}, {1, 4}, {0}}}}},
    // She plays with her tail, until something moves in the bush.
    {.kind = "obj_dream_cat_lie_cat", .talk = talk(778, 150), .has_shadow = false,
     .gestures = {{0, {{0, 40, .2}}, 0}, {1, {{0, 20, .2}, {8, 3}, {9, 70}, {8, 3}}}}},
};
const dream_figures<> kinds(rows);

// In the dark she is there only when the chase is over.
constexpr int is_seen = 1;
void appears(instance& it) { it.visible = true; }
constexpr dream_figure in_the_dark[] = {
    {.kind = "obj_dream_cat_truth", .talk = {.scene = 370, .spot_right = 220, .spot_left = -220, .glows = 2}, .has_shadow = false,
     .gestures = {{is_seen, {{.frame = 0, .lasts = 4, .also = appears}, {1, 4}, {2, 4}, {3, 30, 0, {}, 10}, {2, 4}, {1, 4}, {0, 30, 0, {}, 10}}, 0}},
     .hidden = true},
};
const dream_figures<> dark_kind(in_the_dark);

struct obj_dream_cat_lie_bush : instance {
    enum { next_frame, rustles };       // alarms
    void create() override {
        visible = false;
        if (session.remember) sprite_index = spr_dream_cat_lie_bush_remember;
    }
    void on_alarm(int which) override {
        constexpr struct { int frame, lasts; } seen[] = {{0, 4}, {1, 4}, {2, 20}, {1, 4}, {0, 4}};
        if (which == rustles) at = 0;
        if (at == static_cast<int>(std::size(seen))) return void(visible = false);
        if (at == 0 || at == 3) audio.play(sound_soft_tap3, {.priority = 5, .gain = .5});
        visible = true;
        image_index = seen[at].frame, alarm[next_frame] = seen[at].lasts;
        ++at;
    }

private:
    int at = 0;
};
const kind_entry<obj_dream_cat_lie_bush> bush{"obj_dream_cat_lie_bush"};

}  // namespace
