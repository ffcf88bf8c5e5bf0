// Robin's truth: she kicks a log away, and Paul flinches each time. A scene that waits for her goes on when she lets it.
#include "game/dreams/figures.h"

namespace {

// --- he ------------------------------------------------------------------------------------------------------------------------

constexpr int lies_under_it = 2;             // the tree that the log held up

constexpr dream_figure paul[] = {
    {.kind = "obj_dream_robin_truth_paul", .has_shadow = false, .depth = 20,
     .gestures = {{0, {{0, 40, 0, {}, 20}, {2.75, 8, -.25}}, 0}, {1, {{3, 5}, {4, 5}}},         // blinks; flinches
                  {lies_under_it, {{5, 40, 0, {}, 20}, {7.75, 8, -.25}}, 0}}},
};
const dream_figures<> paul_kind(paul);

void he_flinches(instance&) {
    for (instance* he : stage.all("obj_dream_robin_truth_paul")) static_cast<obj_dream_figure*>(he)->mode = 1;
}

void tree_comes_down() {
    constexpr int without_log = 1;
    for (instance* woods : stage.all("picture")) woods->image_index = without_log;
    for (instance* he : stage.all("obj_dream_robin_truth_paul")) static_cast<obj_dream_figure*>(he)->mode = lies_under_it;
    audio.play(sound_fall, 10);
}

// --- she -----------------------------------------------------------------------------------------------------------------------

constexpr int walks = 1, kicks = 2;

void one_kick(instance&) { audio.play(pick({sound_kick1, sound_kick2}), 6); }

constexpr dream_figure robin[] = {
    {.kind = "obj_dream_robin_truth_robin", .talk = {.scene = 366, .spot_right = 150, .spot_left = 150, .shadow_y = 124}, .depth = 30,
     .gestures = {{kicks, {{2, 5, 0, spr_dream_robin_truth_robin}, {3, 4}, {4, 4}, {3, 40}, {.frame = 5, .lasts = 3, .also = one_kick},
                           {.frame = 1, .lasts = 4, .also = he_flinches}, {6, 4}, {1, 50}}, -1, kicks},
                  {11, {{7, 5, 0, spr_dream_robin_truth_robin}, {8}}, -1, 13}}},
};

struct obj_kicking_robin : obj_dream_figure {
    int is_waited_for = 0;              // a scene sets it, and she clears it
    int stop = 0;                       // 1: not another kick
    using obj_dream_figure::obj_dream_figure;

    void on_alarm(int which) override {
        if (which != lets_go) return obj_dream_figure::on_alarm(which);
        is_waited_for = 0;
        if (stop) tree_comes_down();
    }
    void step() override {
        const bool may_stop = mode == kicks || mode == at_rest;
        if (may_stop && stop && is_waited_for && alarm[lets_go] < 0) mode = at_rest, alarm[lets_go] = 10;
        obj_dream_figure::step();
        if (mode == walks) walk();
    }

private:
    enum { lets_go = 2 };               // an alarm
    soft_steps feet;
    void walk() {
        constexpr double pace = 5, beside_him = 950;
        if (sprite_index != spr_dream_robin_truth_robin_walk) take_pose(*this, spr_dream_robin_truth_robin_walk, 0, .2);
        feet.walk_on(*this);
        if ((x -= pace) > beside_him) return;
        x = beside_him, mode = at_rest, alarm[lets_go] = 20;
        take_pose(*this, spr_dream_robin_truth_robin, 0, 0);
    }
};
const kind_entry<obj_kicking_robin, obj_dream_figure> any_robin{"obj_kicking_robin",
    {{"waited_for", &obj_kicking_robin::is_waited_for}, {"stop", &obj_kicking_robin::stop}}};
const dream_figures<obj_kicking_robin> robin_kind(robin);

// The shadow behind him grows wheels.
struct obj_dream_robin_truth_morph : instance {
    void create() override { visible = false; }
    void step() override {
        constexpr double last_frame = 7;
        if (image_index >= last_frame) image_speed = 0;
    }
};
const kind_entry<obj_dream_robin_truth_morph> shadow{"obj_dream_robin_truth_morph"};

}  // namespace
