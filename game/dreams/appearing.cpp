// In a dream the detective isn't there until a scene lets him appear: this shows it, and hands over to him. Out of the partner's
// dives he floats, feet first.
#include "game/world/characters/quorvin.h"

namespace {

struct obj_qv_dream_start : instance {
    int dir = 1;                        // which way he will face: 1 right, -1 left

    void create() override {
        constexpr int appears = 66;
        image_speed = .25;
        alarm[0] = appears;
        audio.play(sound_dreamdoor, 6);
    }
    void step() override { image_xscale = dir; }
    void on_alarm(int) override {
        for (obj_quorvin* he : stage.all<obj_quorvin>())
            he->x = x, he->y = y, he->dir = dir, he->visible = true, he->control = 1;
        stage.destroy(*this);
    }
};
const kind_entry<obj_qv_dream_start> start{"obj_qv_dream_start", {{"dir", &obj_qv_dream_start::dir}}};

struct obj_qvfloat : instance {
    void create() override {
        image_speed = .07;
        gravity = .13, gravity_direction = 90;
    }
    void step() override {
        constexpr double upside_down = 180;
        const double to_go = std::min(image_angle, upside_down - image_angle);      // slowly at both ends
        if (image_angle < upside_down) image_angle += to_go < 10 ? .25 : to_go < 20 ? 1 : 3;
        if (image_index >= 6) image_index = 6, image_speed = 0;
    }
};
const kind_entry<obj_qvfloat> floats{"obj_qvfloat"};

}  // namespace
