// Those whom one meets in Robin's other dreams: she and Paul with a sea between them, and six burglars, of whom one was really there.
#include "game/dreams/figures.h"
#include "game/world/staging/particles.h"

namespace {

// --- uncertainty -----------------------------------------------------------------------------------------------------------------

void spray(instance&) {
    if (auto* motes = stage.first<obj_particles_indoor>()) burst(motes->em2, motes->type_line, 40);
}

constexpr dream_figure at_the_sea[] = {
    {.kind = "obj_dream_robin_unc_robin", .talk = {.scene = 354, .spot_right = -220, .spot_left = -220}, .has_shadow = false,
     .gestures = {{0, {{0, 10, .2}}, 0},
                  {1, {{3, 20, .2}, {.lasts = 35, .speed = .2, .also = spray}, {14, 10, .2}}, 2},
                  {3, {{10, 3}}}}},
    {.kind = "obj_dream_robin_unc_paul", .talk = {.scene = 353, .spot_right = 220, .spot_left = 220}, .has_shadow = false,
     .gestures = {{1, {{0, 19, .2}, {2}}}}},
};
const dream_figures<> sea_kinds(at_the_sea);

// --- lie: burglars. They twitch, and slip away when somebody looks ------------------------------------------------------------------

void goes(instance& it) { it.visible = false; }
void comes(instance& it) { it.visible = true; }

constexpr gesture_row twitches{0, {{0, 60, 0, {}, 60}, {1, 2}, {2, 2}, {1, 2}}, 0}, fidgets{0, {{0, 30, 0, {}, 60}, {1, 2}, {2, 2}, {1, 2}}, 0};
constexpr int is_gone = 6;

constexpr dream_figure burglars[] = {
    {.kind = "obj_dream_robin_lie_burglar1",
     .talk = {.scene = 758, .at_its_left = {-250, 0}, .spot_right = -170, .spot_left = -170}, .has_shadow = false,
     .gestures = {twitches, {4, {{0, 18, .25, spr_dream_robin_lie_burglar1_c}, {.also = goes}}, -1, is_gone},
                  {7, {{.frame = 4, .lasts = 16, .speed = -.25, .look = spr_dream_robin_lie_burglar1_c, .also = comes},
                       {.frame = 0, .look = spr_dream_robin_lie_burglar1_a}}}}},
    {.kind = "obj_dream_robin_lie_burglar2", .has_shadow = false,
     .gestures = {fidgets, {4, {{0, 18, .25, spr_dream_robin_lie_burglar2_b}, {.also = goes}}, -1, is_gone}}},
    {.kind = "obj_dream_robin_lie_burglar3", .has_shadow = false,
     .gestures = {twitches, {4, {{0, 11, .25, spr_dream_robin_lie_burglar3_b}, {.also = goes}}, -1, is_gone}}},
    {.kind = "obj_dream_robin_lie_burglar4", .has_shadow = false,
     .gestures = {fidgets, {4, {{0, 18, .25, spr_dream_robin_lie_burglar4_b}, {.also = goes}}, -1, is_gone}}},
    {.kind = "obj_dream_robin_lie_burglar5", .has_shadow = false,
     .gestures = {twitches, {4, {{3.75, 14, -.25, spr_dream_robin_lie_burglar5_a}, {}}, -1, is_gone},
                  {7, {{0, 11, .25, spr_dream_robin_lie_burglar5_a}, {.frame = 0, .look = spr_dream_robin_lie_burglar5_c}}}}},
};
const dream_figures<> burglar_kinds(burglars);

// The last one comes from under the rug.
constexpr dream_figure last_one[] = {
    {.kind = "obj_dream_robin_lie_burglar6",
     .talk = {.scene = 759, .at_its_left = {-250, 0}, .spot_right = -170, .spot_left = -170}, .has_shadow = false,
     .gestures = {twitches, {4, {{.frame = 0, .lasts = 11, .speed = .25, .also = comes}, {.frame = 0, .look = spr_dream_robin_lie_burglar6_c}}}},
     .hidden = true},
};
struct obj_last_burglar : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void draw() override {
        if (plays(twitches.asked)) canvas.sprite(spr_dream_robin_lie_burglar6_b, 0, x, y);
        obj_dream_figure::draw();
    }
};
const dream_figures<obj_last_burglar> last_kind(last_one);

// A pair of eyes over the whole room.
struct obj_dream_robin_lie_eyes : instance {
    void create() override { image_speed = .5, alarm[0] = 12; }
    void on_alarm(int which) override {
        if (which == 2) return stage.destroy(*this);
        constexpr double wide_open = 5.5;
        image_index = wide_open, image_speed = which ? -.5 : 0;
        alarm[which + 1] = which ? 11 : 25;
    }
};
const kind_entry<obj_dream_robin_lie_eyes> eyes{"obj_dream_robin_lie_eyes"};

}  // namespace
