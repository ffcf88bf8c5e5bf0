// The red glow of the detective's eyes, for rooms in which he enters a mind. It comes up with his pose and goes with it.
#include "game/world/characters/quorvin.h"

namespace {

struct obj_qv_eyes : instance {
    int mode = 0;                   // 1: they glow; at 0 they may still be fading

    void create() override {
        depth = 0;
        visible = false;
    }
    void step() override {
        constexpr double pose_is_taken = 3;
        const bool wanted = stage.read<obj_quorvin>(&obj_quorvin::image_index, 0) >= pose_is_taken;
        if (wanted && mode == 0) light_up();
        if (!wanted && mode == 1) fade();
        if (mode == 1 && image_index > 15.6) image_index = 4;
        if (mode == 0 && visible && image_index < 1) go_out();
    }
    void clean_up() override { audio.stop(sound_eyeloop); }

private:
    void light_up() {
        mode = 1;
        visible = true;
        image_speed = .25;
        audio.stop(sound_eyeloop);           // the last glow may still fade
        audio.gain(audio.play(sound_eyeloop, {.priority = 5, .loop = true, .gain = 0}), .6, 1000);
    }
    void fade() {
        mode = 0;
        image_speed = -.25;
        audio.gain(sound_eyeloop, 0, 1000);
    }
    void go_out() {
        visible = false;
        image_index = image_speed = 0;
        audio.stop(sound_eyeloop);
    }
};

const kind_entry<obj_qv_eyes> eyes{"obj_qv_eyes", {{"mode", &obj_qv_eyes::mode}}};

}  // namespace
