// Props that sway and lights that breathe: from where they stand slowly there, and slowly back.
#include "game/dreams/decor/decor.h"
#include "game/shell/helpers.h"

#include <optional>

namespace {

struct swaying {
    const char* kind;
    double pace = .005;                     // of the way, in a frame
    double right = 0, down = 0;             // pixels, at the far end
    double grows = 0;
    double shines = 0;                      // a light: so strong at the far end, and dark at the near one
    sprite look = {};                       // none: the one named like its kind
    int frame = 0;
    std::optional<double> depth = {};       // its layer's otherwise
    double size = 1;
    double begins = 0;                      // so far on its way
    double ease = 2;
};

constexpr sprite murder = spr_dream_alex_murder_cloud1, palms = spr_dream_dadar_unc_palm1;

constexpr swaying rows[] = {
    {.kind = "obj_coop_truth_light", .shines = .4, .size = 2},
    {.kind = "obj_reuben_unc_light", .shines = 1},
    {.kind = "obj_zach_unc_light", .shines = 1, .size = 2},
    {.kind = "obj_dream_alex_lie_fence", .right = 4, .down = 8},
    {.kind = "obj_dream_alex_murder_cloud3", .grows = .02, .look = murder, .frame = 3, .depth = 500},
    {.kind = "obj_dream_alex_murder_tile1", .down = 8, .look = murder, .frame = 5, .depth = 350},
    {.kind = "obj_dream_alex_murder_tile2", .pace = .01, .down = 8, .look = murder, .frame = 6, .depth = 330},
    {.kind = "obj_dream_alex_murder_tile3", .pace = .0025, .right = 4, .down = 6, .look = murder, .frame = 7, .depth = 330},
    {.kind = "obj_dream_alex_murder_tile4", .down = 9, .look = murder, .frame = 8, .depth = 360},
    {.kind = "obj_dream_alex_murder_tile5", .pace = .0025, .down = 9, .look = murder, .frame = 9, .depth = 320},
    {.kind = "obj_dream_alex_murder_tile6", .right = 3, .down = 8, .look = murder, .frame = 10, .depth = 330},
    {.kind = "obj_dream_alex_murder_tile7", .right = 10, .down = 20, .look = murder, .frame = 13, .depth = 310},
    {.kind = "obj_dream_cat_tiles2", .pace = .01, .right = 4, .down = 6},
    {.kind = "obj_dream_cat_tiles3", .pace = .0025, .right = 4, .down = 10},
    {.kind = "obj_dream_coop_truth_wall1", .down = 20, .begins = .3},
    {.kind = "obj_dream_coop_truth_wall2", .down = -20, .ease = 2.5},
    {.kind = "obj_dream_coop_truth_wall3", .down = 20},
    {.kind = "obj_dream_dadar_unc_palm1", .right = 4, .down = 8, .look = palms},
    {.kind = "obj_dream_dadar_unc_palm2", .right = 6, .down = 12, .look = palms, .frame = 1},
    {.kind = "obj_dream_dadar_unc_palm3", .right = 5, .down = 15, .look = palms, .frame = 2},
    {.kind = "obj_dream_dadar_unc_palm4", .pace = .0025, .right = 6, .down = 9, .look = palms, .frame = 3},
    {.kind = "obj_dream_zach_unc_fence1", .right = -2, .down = -8},
};

struct obj_swaying : obj_decor<swaying> {
    using obj_decor::obj_decor;

    void create() override {
        if (facts.look) sprite_index = facts.look;
        if (facts.depth) depth = *facts.depth;
        image_index = facts.frame;
        image_xscale = image_yscale = facts.size;
        on_its_way = facts.begins;
    }
    void step() override {
        on_its_way += facts.pace;
        if (on_its_way > 2) on_its_way = 0;
        const double out = scr_ease(on_its_way < 1 ? on_its_way : 2 - on_its_way, facts.ease);
        x = xstart + facts.right * out, y = ystart + facts.down * out;
        if (facts.grows) image_xscale = image_yscale = facts.size + facts.grows * out;
        if (facts.shines) image_alpha = facts.shines * out;
    }
    void draw() override {
        if (facts.shines) canvas.blending(blend::add);
        draw_self();
        canvas.blending(blend::normal);
    }

private:
    double on_its_way = 0;                  // 1 at the far end, 2 back again
};
const decor_kinds<obj_swaying> kinds(rows);

}  // namespace
