#include "engine/device/picture_pages.h"

#include "engine/log.h"
#include "engine/machine.h"
#include "engine/stage/stage.h"

#include <epoxy/gl.h>

#include <algorithm>

namespace {
constexpr int usual_width = 4096, usual_height = 2048;
constexpr int first_layers = 2, most_layers = 5;         // of 32 MB each
constexpr long soon = 20 * frames_a_second;
}  // namespace

const texture_pages* picture_pages::with(kept_picture& picture) {
    if (picture.place.since && picture.place.since == round) return pages.get();
    if (!pages || !find_room(picture)) {
        start_over(picture.width, picture.height);
        if (!find_room(picture)) {
            log_once("A picture of " + std::to_string(picture.width) + "x" + std::to_string(picture.height) +
                     " is too large for this graphics device");
            return nullptr;
        }
    }
    picture.place.since = round;
    picture.unpack(unpacked);
    pages->write(picture.place.layer, picture.place.x, picture.place.y, picture.width, picture.height, unpacked.data());
    return pages.get();
}

bool picture_pages::find_room(kept_picture& picture) {
    for (int layer = 0; layer < static_cast<int>(space.size()); ++layer) {
        stbrp_rect r{0, picture.width, picture.height, 0, 0, 0};
        if (!stbrp_pack_rects(&space[layer]->context, &r, 1)) continue;
        picture.place.layer = layer, picture.place.x = r.x, picture.place.y = r.y;
        return true;
    }
    return false;
}

void picture_pages::start_over(int width, int height) {
    batch.flush();                                       // what waits still lies there
    int largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    width = std::min(largest, std::max(width, pages ? pages->width : usual_width));
    height = std::min(largest, std::max(height, pages ? pages->height : usual_height));
    int layers = pages ? pages->layers : first_layers;
    if (pages && stage.frame - started < soon) layers = std::min(layers + 1, most_layers);
    if (!pages || width != pages->width || height != pages->height || layers != pages->layers) {
        pages.reset();
        pages = std::make_unique<texture_pages>(width, height, layers);
    }
    ++round;
    started = stage.frame;
    space.clear();
    for (int i = 0; i < layers; ++i) {
        space.push_back(std::make_unique<free_space>());
        space.back()->nodes.resize(width);
        stbrp_init_target(&space.back()->context, width, height, space.back()->nodes.data(), width);
    }
}
