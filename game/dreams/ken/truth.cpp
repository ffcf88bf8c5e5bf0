// Ken's truth: pink clouds sink at the right, and fog rises over the floor that he has mopped.
#include "game/dreams/drifter.h"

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

struct obj_ken_truth_spawner : instance {
    void create() override {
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
