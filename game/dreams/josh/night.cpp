// The night round the giant: fog that sinks and comes again, hills that breathe apart, a flickering moon.
#include "game/dreams/decor/decor.h"

namespace {

struct sinking_fog { const char* kind; int frame; double thickest, first_pace; };
constexpr sinking_fog fogs[] = {
    {"obj_dream_bombo_fog_red", 0, .5, .01},
    {"obj_dream_bombo_fog_black1", 1, .75, .01},
    {"obj_dream_bombo_fog_black2", 2, .5, .001},
};

struct obj_sinking_fog : obj_decor<sinking_fog> {
    using obj_decor::obj_decor;
    void create() override {
        sprite_index = spr_dream_bombo_fog_red, image_index = facts.frame;
        appear(facts.first_pace);
    }
    void step() override {
        constexpr double sinks = .25, widens = .1;
        y += sinks;
        image_alpha += thickens, image_xscale += thickens * widens;
        if (image_alpha >= facts.thickest) thickens = -std::abs(thickens);
        if (image_alpha <= 0) y = ystart, appear(.01);
    }

private:
    void appear(double fastest) {
        image_alpha = 0, image_xscale = 1;
        thickens = pick({fastest, .0025, .002, .005});
    }
    double thickens = 0;                // in a frame
};
const decor_kinds<obj_sinking_fog> fog_kinds(fogs);

// Up to some strength, down to nothing, and up to another one.
struct flicker {
    double pace, now = 0, most = random_between(.5, 1);
    void go_on() {
        now += pace;
        if (now >= most) pace = -std::abs(pace);
        if (now <= 0) now = 0, pace = std::abs(pace), most = random_between(.5, 1);
    }
};

struct obj_bombo_dream_draw : instance {
    void step() override { hills.go_on(), far_light.go_on(); }
    void draw() override {
        canvas.sprite(spr_dream_back_bombo2, 0, 0, 0, {.alpha = far_light.now});
        canvas.sprite(spr_dream_back_bombo3, 0, 0, hills.now * 10);
        canvas.sprite(spr_dream_back_bombo4, 0, 0, -hills.now * 10);
    }
    void draw_end() override {
        canvas.blending(blend::add);
        canvas.sprite(spr_moonlight, 0, 636, 0, {.alpha = hills.now * .2});
        canvas.blending(blend::normal);
    }

private:
    flicker hills{.01}, far_light{.025};
};
const kind_entry<obj_bombo_dream_draw> night{"obj_bombo_dream_draw"};

}  // namespace
