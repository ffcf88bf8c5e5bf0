#include "engine/draw/canvas.h"
#include "engine/stage/stage.h"

namespace {

// A picture that a room's map places: scenery. It belongs to its layer and moves, fades and drifts with it.
struct picture : instance {
    void draw() override {
        if (!on()) return draw_self();
        // Measured from the middle of the view, so that wide displays see as much on both sides.
        const double slid = (stage.view.x + stage.view.width / 2 - 960) * (1 - on()->parallax);
        canvas.sprite(sprite_index, image_index, x + slid + on()->drift_x, y + on()->drift_y,
                      {image_xscale, image_yscale, image_angle, image_blend, image_alpha * on()->alpha});
    }
};
const kind_entry<picture> scenery{"picture", {
    {"sprite", &picture::sprite_index}, {"frame", &picture::image_index}, {"speed", &picture::image_speed},
    {"scale_x", &picture::image_xscale}, {"scale_y", &picture::image_yscale}, {"angle", &picture::image_angle},
    {"alpha", &picture::image_alpha},
}};

}  // namespace
