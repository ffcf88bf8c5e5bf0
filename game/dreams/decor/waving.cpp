// Clouds, fog banks, veils and nerves: the picture itself waves.
#include "game/dreams/decor/decor.h"
#include "game/shell/helpers.h"

#include <optional>

namespace {

struct waving {
    const char* kind;
    double waves, strength;
    sprite look = {};                       // none: the one named like its kind
    std::optional<int> frame = {};          // it stays on this one
    std::optional<double> depth = {};       // its layer's otherwise
    double size = 1;
    double drifts = 0;                      // pixels a frame, and comes in again at the other side
    bool slips = false;                     // hidden; when somebody shows it and has it play, it plays once
    bool hidden = false;
};

constexpr sprite murder = spr_dream_alex_murder_cloud1;     // all of its scenery, piece by piece

constexpr waving rows[] = {
    {.kind = "obj_dream_alex_lie_cloud1", .waves = .2, .strength = .2},
    {.kind = "obj_dream_alex_lie_cloud3", .waves = .3, .strength = .3},
    {.kind = "obj_dream_alex_murder_cloud1", .waves = .6, .strength = .4, .look = murder, .frame = 1, .depth = 502},
    {.kind = "obj_dream_alex_murder_cloud2", .waves = .6, .strength = .6, .look = murder, .frame = 2, .depth = 501},
    {.kind = "obj_dream_alex_murder_cloud4", .waves = .3, .strength = .3, .look = murder, .frame = 12, .depth = 0},
    {.kind = "obj_dream_alex_murder_neurons", .waves = .1, .strength = .1, .depth = 599},
    {.kind = "obj_dream_cat_unc_front1", .waves = .3, .strength = .4},
    {.kind = "obj_dream_coop_lie_cloud2", .waves = .3, .strength = .2},
    {.kind = "obj_dream_coop_lie_clouds_back", .waves = .2, .strength = .2, .slips = true},
    {.kind = "obj_dream_coop_lie_clouds_front", .waves = .2, .strength = .2, .slips = true},
    {.kind = "obj_dream_coop_truth_clouds2", .waves = .4, .strength = .3},
    {.kind = "obj_dream_coop_truth_neurons", .waves = .7, .strength = .1},
    {.kind = "obj_dream_eliot_lie_fog2", .waves = .4, .strength = .5},
    {.kind = "obj_dream_eliot_lie_fog3", .waves = .6, .strength = .7},
    {.kind = "obj_dream_eliot_lie_fog4", .waves = .6, .strength = .8},
    {.kind = "obj_dream_zozi_lie_veil2", .waves = .7, .strength = .7},
    {.kind = "obj_dream_josh_unc_back1365", .waves = .4, .strength = .7},
    {.kind = "obj_dream_josh_unc_back2", .waves = .4, .strength = .2},
    {.kind = "obj_dream_olivia_back1", .waves = .6, .strength = .05, .depth = 702},
    {.kind = "obj_dream_olivia_back2", .waves = .7, .strength = .15, .depth = 701},
    {.kind = "obj_dream_paul_lie_clouds2", .waves = .2, .strength = .2, .depth = 40},
    {.kind = "obj_dream_paul_lie_clouds3", .waves = .5, .strength = .5, .depth = 30},
    {.kind = "obj_dream_reuben_lie_neurons", .waves = .6, .strength = .1},
    {.kind = "obj_dream_reuben_unc_negative", .waves = .4, .strength = .4, .hidden = true},
    {.kind = "obj_dream_robin_truth_smoke2", .waves = .4, .strength = .4},
    {.kind = "obj_dream_robin_unc_fog1", .waves = .6, .strength = .6},
    {.kind = "obj_dream_robin_unc_fog2", .waves = .5, .strength = .5},
    {.kind = "obj_dream_sean_lie_fog1", .waves = .2, .strength = .2, .depth = 502},
    {.kind = "obj_dream_sean_lie_fog1504", .waves = .6, .strength = .6, .size = 1.6},
    {.kind = "obj_dream_sean_lie_fog2", .waves = .4, .strength = .4, .depth = 501},
    {.kind = "obj_dream_zach_truth_clouds", .waves = .5, .strength = .4, .drifts = -.2},
    {.kind = "obj_dream_zach_unc_woods", .waves = .05, .strength = .2},
};

struct obj_waving : obj_decor<waving> {
    using obj_decor::obj_decor;

    void create() override {
        if (facts.look) sprite_index = facts.look;
        if (facts.depth) depth = *facts.depth;
        image_index = facts.frame.value_or(0);
        image_xscale = image_yscale = facts.size;
        visible = !facts.hidden && !facts.slips;
        hspeed = facts.drifts;
    }
    void step() override {
        if (facts.slips && image_index == 0) image_speed = 0;
        if (x <= xstart - once_round) x += once_round;
    }
    void draw() override {
        canvas.shader("Liquid", {{"WaveSize", facts.waves}, {"Speed", 1}, {"Intensity", facts.strength}, {"time", time_seconds()}});
        draw_self();
        if (facts.drifts) canvas.sprite(sprite_index, image_index, x + once_round, y);
        canvas.no_shader();
    }

private:
    static constexpr double once_round = 2640;          // the widest picture
};
const decor_kinds<obj_waving> kinds(rows);

}  // namespace
