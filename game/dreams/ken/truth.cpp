// Ken's truth: pink clouds sink at the right, and fog rises over the floor. He mops away what he has left there himself, and then the
// murderer's footprints (game/actions/kens_mind.cpp).
#include "game/dreams/drifter.h"
#include "game/world/characters/npc.h"

namespace {

constexpr drifting cloud{.appears = .02, .holds = 500, .bends = .05}, fog{.appears = .05, .holds = 100};

struct obj_pink_clouds : obj_drifter {
    obj_pink_clouds() : obj_drifter(cloud) {}
    void create() override {
        obj_drifter::create();
        sprite_index = spr_dream_fog, image_index = random_whole(0, 1);
        move(pick({.5, .6, .45}), 260);
    }
};
const kind_entry<obj_pink_clouds, obj_drifter> clouds{"obj_pink_clouds"};

struct obj_dream_fog : obj_drifter {
    obj_dream_fog() : obj_drifter(fog) {}
    void create() override {
        obj_drifter::create();
        image_index = random_whole(2, 4);
        move(pick({.5, .7, .3}), 90);
    }
};
const kind_entry<obj_dream_fog, obj_drifter> puffs{"obj_dream_fog"};

struct obj_dream_ken_mop : instance {
    void step() override {
        const auto* ken = stage.first<obj_npc>();
        if (!ken) return;
        x = ken->x + 52 * ken->dir, y = ken->y + 164;
        image_angle = ken->mode == obj_npc::walking ? 12 * std::sin(stage.frame * .8) : 0;
        for (instance* left : stage.all("obj_vomit"))
            if ((left->image_alpha -= .02) <= 0) stage.destroy(*left);
    }
};
const kind_entry<obj_dream_ken_mop> mop{"obj_dream_ken_mop"};

// They lead away from her, and vanish in the order they were made.
struct obj_dream_ken_prints : instance {
    int mopped = 0;
    void step() override {
        if (mopped) clean_up_to += 12;
    }
    void draw() override {
        for (int i = 0; i < 11; ++i) {
            const double there = 590 + 104 * i, fresh = std::clamp((there - clean_up_to) / 100, 0., 1.);
            canvas.sprite(spr_dream_ken_print, 0, there, i % 2 ? 1037 : 1015, {.alpha = fresh * (.95 - .07 * i)});
        }
    }

private:
    double clean_up_to = 400;
};
const kind_entry<obj_dream_ken_prints> prints{"obj_dream_ken_prints", {{"mopped", &obj_dream_ken_prints::mopped}}};

struct obj_ken_truth_spawner : instance {
    void create() override {
        stage.create<obj_dream_ken_prints>(0, 0, "Back");
        for (auto [cx, cy] : {std::pair{1845., 842.}, {1855., 682.}, {1805., 992.}}) stage.create<obj_pink_clouds>(cx, cy, "Back");
        puff(6, 150);
        alarm[0] = 30 + random_below(10);
    }
    void on_alarm(int) override {
        stage.create<obj_pink_clouds>(1865, 542, "Back");
        puff(1, 150), puff(3, 200);
        alarm[0] = 150 + random_below(100);
    }
    void draw() override {}

private:
    static void puff(int count, double deep) {
        for (int i = 0; i < count; ++i) stage.create<obj_dream_fog>(100 + random_below(1300), 300 + random_below(deep), "Back");
    }
};
const kind_entry<obj_ken_truth_spawner> spawner{"obj_ken_truth_spawner"};

}  // namespace
