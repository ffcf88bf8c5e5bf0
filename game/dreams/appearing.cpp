// In a dream the detective isn't there until a scene lets him appear: this shows it, and hands over to him.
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

}  // namespace
