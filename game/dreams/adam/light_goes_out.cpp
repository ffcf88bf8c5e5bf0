// Adam's truth: the light goes out, and Rebecca gets smaller until she is gone. One clock moves it all.
#include "game/dreams/adam/adam.h"

#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

struct obj_dream_adam_truth_draw : instance {
    int mode = 0;                       // 1: it runs
    double timer = 0;
    void on_alarm(int) override {
        if (session.remember) return;
        audio.play(sound_lightsout, 7);
        audio.gain(session.music1, 0, 1000);
    }
    void step() override {
        constexpr double last_frame = 8;
        if (mode) timer += .25;
        image_index = std::min(timer, last_frame);
    }
};
const kind_entry<obj_dream_adam_truth_draw> clock{"obj_dream_adam_truth_draw",
    {{"mode", &obj_dream_adam_truth_draw::mode}, {"timer", &obj_dream_adam_truth_draw::timer}}};

template <int last_frame> struct darkens : instance {
    void step() override { image_index = std::min<double>(light_is_out_for(), last_frame); }
};
const kind_entry<darkens<7>> one_thing{"obj_dream_adam_truth_obj1"};
const kind_entry<darkens<6>> another{"obj_dream_adam_truth_obj3"};

struct obj_dream_adam_truth_rebecca : instance {
    void step() override {
        constexpr double turned_away = 7, gone = 10;
        const double dark = light_is_out_for();
        image_index = std::min(dark, turned_away);
        if (dark <= turned_away) return;
        y -= 2;
        image_xscale = image_yscale -= .05;
        if (dark < gone) return;
        if (!session.remember) audio.stop(session.music1), session.music1 = audio.play(music_adam_truth, {.priority = 4, .gain = settings.musicgain});
        stage.destroy(*this);
    }
};
const kind_entry<obj_dream_adam_truth_rebecca> rebecca{"obj_dream_adam_truth_rebecca"};

}  // namespace

double light_is_out_for() { return stage.read<obj_dream_adam_truth_draw>(&obj_dream_adam_truth_draw::timer, 0); }
