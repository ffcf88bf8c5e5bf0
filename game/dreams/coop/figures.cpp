// Those whom one meets in Coop's dreams: Rebecca, Sean, and he himself.
#include "game/dreams/figures.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/staging/particles.h"
#include "game/world/staging/roombuild.h"

namespace {

constexpr talkable_facts talk(int scene, double spot, double shadow_y, reach right = {0, 300}, reach left = {-300, 0}) {
    return {.scene = scene, .at_its_right = right, .at_its_left = left, .spot_right = spot, .spot_left = spot, .shadow_y = shadow_y};
}

template <int count> void sparks(instance&) {
    if (auto* motes = stage.first<obj_particles_indoor>()) burst(motes->em1, motes->type_spark, count);
}
constexpr pose with_sparks(int frame, void (*how_many)(instance&)) { return {.frame = static_cast<double>(frame), .lasts = 3, .also = how_many}; }

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_coop_truth_coop", .talk = talk(597, 200, 72), .speed = .25},
    // She builds a lantern, and shows how it goes out.
    {.kind = "obj_dream_coop_truth_rebecca", .talk = talk(595, 200, 152),
     .gestures = {{1, {{1, 4}, {2, 30}, {.frame = 3, .lasts = 4, .heard = sound_cloth2, .priority = 6}, {4, 40}, {5, 3}, {6, 4}, {7, 4}, {6, 40},
                       with_sparks(8, sparks<20>), {9, 3}, with_sparks(10, sparks<25>), {11, 3}, with_sparks(12, sparks<20>), {13, 3},
                       with_sparks(14, sparks<15>), {15, 3}, {16}}, -1, 18},
                  {19, {{17, 3}, {18, 4}, {19}}, -1, 22}}},
    {.kind = "obj_dream_coop_truth_sean", .talk = talk(596, -200, 176, {0, 250}, {-300, -70}),
     .gestures = {{1, {{1, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 4}, {2, 4}, {3, 4}, {4, 4},
                       {3, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 4}, {1, 4}, {0}}, -1, 28}}},

    // He sways, slower and slower.
    {.kind = "obj_dream_coop_unc_sean", .talk = talk(599, -180, 172, {0, 300}, {-200, 0}),
     .gestures = {{1, {{1, 4}, {2, 4}, {3, 3}, {4, 3}, {5, 3}, {4, 3}, {3, 4}, {4, 4}, {5, 4}, {4, 4}, {3, 5}, {4, 5}, {5, 6}, {4, 6}, {3, 7}, {4, 7},
                       {5, 8}, {4}}, -1, 19},
                  {20, {{2, 4}, {1, 4}, {0}}}}},
};
const dream_figures<> kinds(rows);

// She wants to go for a walk. Whoever knows the way already hears something else.
constexpr dream_figure wants_out[] = {
    {.kind = "obj_dream_coop_unc_rebecca", .talk = talk(600, 210, 0, {0, 250}, {-250, 0}), .has_shadow = false,
     .gestures = {{0, {{1, 4}, {2, 15}, {1, 4}, {0, 15}}, 0}}},
};
struct obj_rebecca_with_shoes : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    int scene() override { return state.knowledge[way_to_treehouse] ? 601 : 600; }
};
const dream_figures<obj_rebecca_with_shoes> wants_out_kind(wants_out);

// --- lie: he trots in, and in the middle of the picture everything turns into sausages ----------------------------------------------

constexpr dream_figure glitching[] = {{.kind = "obj_dream_coop_lie_sean", .talk = talk(783, -200, 188), .frame = 2}};
struct obj_glitching_sean : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void create() override {
        obj_dream_figure::create();
        on_alarm(slips);
    }
    void on_alarm(int which) override {
        if (which != slips) return obj_dream_figure::on_alarm(which);
        constexpr struct { int frame, lasts; } seen[] = {{1, 4}, {0, 60}, {1, 4}, {2, 50}};
        if (at == 0) {
            audio.play(sound_cloudglitch, 5);
            for (const char* clouds : {"obj_dream_coop_lie_clouds_back", "obj_dream_coop_lie_clouds_front"})
                for (instance* it : stage.all(clouds)) it->image_index = it->image_speed = .5;
        }
        image_index = seen[at].frame, alarm[slips] = seen[at].lasts;
        at = (at + 1) % static_cast<int>(std::size(seen));
    }
    void draw() override {
        obj_dream_figure::draw();
        canvas.sprite(spr_dream_coop_lie_leash, image_index, x, y);
    }

private:
    enum { slips = 2 };                 // an alarm
    int at = 0;
};
const dream_figures<obj_glitching_sean> glitching_kind(glitching);

struct obj_dream_coop_lie_draw : instance {
    int mode = 0;                       // 1: sausages
    void step() override {
        if (mode) size = std::max(size - .5, 1.);
    }
    void draw() override {
        const double now = 2 * (mode ? size : 1);
        canvas.sprite(spr_dream_coop_lie_back, mode, 960, 540, {.xscale = now, .yscale = now});
    }

private:
    double size = 3;
};
const kind_entry<obj_dream_coop_lie_draw> picture{"obj_dream_coop_lie_draw", {{"mode", &obj_dream_coop_lie_draw::mode}}};

constexpr int has_come = 1;
constexpr dream_figure coop[] = {
    {.kind = "obj_dream_coop_lie_coop",
     .talk = {.scene = 784, .spot_right = -150, .spot_left = -150, .shadow_y = 55, .prompt_y = -200, .prompt = spr_prompt_dark},
     .gestures = {{has_come, {{6, 4}, {7, 4}, {8, 4}, {9, 4}, {8, 4}, {10, 4}, {8, 4}, {9, 4}, {8, 4}, {10, 4}, {8, 4}, {9, 4}, {8, 4}, {10, 4},
                              {8, 4}, {9, 4}, {8, 4}, {7, 4}, {6, 50}}, 1}},         // he is lively while Sean isn't himself
     .speed = .2},
};
struct obj_trotting_coop : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void create() override {
        obj_dream_figure::create();
        locked = 1;                     // until he sits: nobody walks over to where he no longer is
    }
    void step() override {
        obj_dream_figure::step();
        if (mode != at_rest) return;
        constexpr double pace = 9, middle = 960, last_frame = 5;
        x -= pace;
        if (image_index >= last_frame) image_index = 0;
        if (const int foot = static_cast<int>(image_index); foot != last_foot && (last_foot = foot, foot == 1 || foot == 3))
            audio.play(pick({sound_soft_tap1, sound_soft_tap2, sound_soft_tap3}), 4);
        if (x <= middle) arrive();
    }

private:
    int last_foot = 0;
    void arrive() {
        mode = has_come, locked = 0;
        stage.write<obj_dream_coop_lie_draw>(&obj_dream_coop_lie_draw::mode, 1);
        if (!session.remember) session.music1 = audio.play(music_coop_lie, {.priority = 4, .gain = settings.musicgain});
        stage.write<obj_roombuild>(&obj_roombuild::fadein, .8);
        stage.create(*kind_named("obj_dream_coop_lie_sean"), x + 367, y - 124, "Back");
        for (const char* clouds : {"obj_dream_coop_lie_clouds_back", "obj_dream_coop_lie_clouds_front"})
            for (instance* it : stage.all(clouds)) it->visible = true;
    }
};
const dream_figures<obj_trotting_coop> coop_kind(coop);

}  // namespace
