// Lights that flicker, crackle and breathe.
#include "game/common.h"

namespace {

struct obj_dream_zach_lie_tvlight : instance {
    void create() override { depth = 180, alarm[0] = next(); }
    void on_alarm(int) override {
        image_alpha = random_below(1);
        alarm[0] = next();
    }

private:
    static double next() { return 10 + random_below(50); }
};
const kind_entry<obj_dream_zach_lie_tvlight> television{"obj_dream_zach_lie_tvlight"};

// Nerves: first one hears it crackle, then a pair of them lights up.
struct obj_dream_zach_lie_neurons : instance {
    void create() override { depth = 640, alarm[crackles] = 30; }
    void on_alarm(int which) override {
        if (which == lights_up) return void(light1 = light2 = 1);
        alarm[crackles] = 160 + random_below(90);
        alarm[lights_up] = 50;
        audio.play(pick({sound_voltage1, sound_voltage2}), 5);
        pair = pick({0, 2, 4, 6});
    }
    void step() override { light1 = std::max(light1 - .025, 0.), light2 = std::max(light2 - .05, 0.); }
    void draw() override {
        draw_self();
        canvas.sprite(spr_dream_zach_lie_synapses, pair, x, y, {.alpha = light1});
        canvas.sprite(spr_dream_zach_lie_synapses, pair + 1, x, y, {.alpha = light2});
    }

private:
    enum { crackles, lights_up };       // alarms
    int pair = 0;
    double light1 = 0, light2 = 0;
};
const kind_entry<obj_dream_zach_lie_neurons> crackling{"obj_dream_zach_lie_neurons"};

// From one strength to the other and back.
struct breath {
    double weakest, strongest, pace, now;
    void go_on() {
        now += pace;
        if (now >= strongest || now <= weakest) now = std::clamp(now, weakest, strongest), pace = -pace;
    }
};

struct obj_dream_olivia_lie_light : instance {
    void create() override { depth = 10; }
    void step() override { a1.go_on(), a2.go_on(); }
    void draw() override {
        canvas.sprite(spr_dream_olivia_lie_lights, 0, 0, 0, {.alpha = a1.now});
        canvas.sprite(spr_dream_olivia_lie_lights, 0, 150, 0, {.alpha = a2.now});
    }

private:
    breath a1{.5, 1, -.001, 1}, a2{.25, .5, .0025, .25};
};
const kind_entry<obj_dream_olivia_lie_light> window_light{"obj_dream_olivia_lie_light"};

// Four layers of nerves behind Zozi and Paul, slow at both ends.
struct obj_dream_zozi_truth_draw : instance {
    void step() override {
        const double to_the_nearer_end = std::min(timer, end - timer);
        timer += (rises ? 1 : -1) * (.5 + .01 * to_the_nearer_end);
        if (timer >= end) timer = end, rises = false;
        if (timer <= 0) timer = 0, rises = true;
    }
    void draw() override {
        const double t = timer;
        canvas.sprite(spr_dream_zozi_truth_synapse1, 0, 1050, 0, {.alpha = 1 - .0002 * t});
        canvas.sprite(spr_dream_zozi_truth_synapse2, 0, -498, 0, {1 - .00002 * t, 1 - .0001 * t, 0, white, .8 + .0002 * t});
        canvas.sprite(spr_dream_zozi_truth_synapse3, 0, 600, 0, {.98 + .00002 * t, .9 + .0001 * t, 0, white, .5 + .001 * t});
        canvas.sprite(spr_dream_zozi_truth_synapse3, 0, 1800, 0, {1.05 - .00005 * t, 1.2 - .0002 * t, 0, white, 1 - .0004 * t});
    }

private:
    static constexpr double end = 1000;
    double timer = 0;
    bool rises = true;
};
const kind_entry<obj_dream_zozi_truth_draw> nerves{"obj_dream_zozi_truth_draw"};

// A frame round the picture that shimmers: twice, once turned and once upside down. Slowly enough for anybody's eyes.
struct obj_rahmen : instance {
    void step() override {
        if (stage.frame % 10 == 0) turned = random_between(.2, .3), flipped = random_between(.2, .3);
    }
    void draw() override {
        canvas.sprite(spr_dreams_ken_unc_front, 0, x, y, {.angle = 180, .alpha = turned});
        canvas.sprite(spr_dreams_ken_unc_front, 0, x, y, {.yscale = -1, .alpha = flipped});
    }

private:
    double turned = .25, flipped = .25;
};
const kind_entry<obj_rahmen> shimmer{"obj_rahmen"};

}  // namespace
