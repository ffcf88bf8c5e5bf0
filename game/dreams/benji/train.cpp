// Benji's truth: the last train. It races in, brakes, and carries him along a little.
#include "game/common.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char* benji = "obj_dream_benji_truth_benji";

struct obj_dream_benji_truth_train : instance {
    enum { waits, is_asked, races, brakes, stands };
    int mode = waits;

    void create() override { sprite_index = spr_own_dream_benji_truth_train, depth = 399, visible = false; }
    void on_alarm(int) override {       // it is here
        sprite_index = spr_dream_benji_truth_train;
        x = 2370, y = 306;
        audio.stop(sound_trainloop);
        constexpr int in_the_wind = 6;
        set_figures(benji, "mode", in_the_wind);
        mode = brakes;
    }
    void step() override {
        if (mode == races) x -= 110;
        if (mode == is_asked) {
            mode = races, visible = true, alarm[0] = 5;
            audio.play(sound_trainstopp, 10);
        }
        if (mode == brakes) brake();
        image_xscale = 1 + .005 * pace;
    }

private:
    double pace = 20;
    void brake() {
        x -= pace;
        for (instance* he : figures(benji)) he->x -= pace;
        pace = pace > 4 ? pace * .7 : pace - .2;
        if (pace >= .5) return;
        mode = stands, x = std::floor(x);
        for (instance* he : figures(benji)) he->x = std::floor(he->x);
    }
};
const kind_entry<obj_dream_benji_truth_train> train{"obj_dream_benji_truth_train", {{"mode", &obj_dream_benji_truth_train::mode}}};

struct obj_dream_benji_truth_draw : instance {
    void create() override { stage.layer_named("Backgrounds_2").alpha = .3; }
    void draw() override {}
};
const kind_entry<obj_dream_benji_truth_draw> haze{"obj_dream_benji_truth_draw"};

}  // namespace
