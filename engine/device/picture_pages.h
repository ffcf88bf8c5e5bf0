// The pictures that lie on the graphics device: each comes when it is first drawn. When the pages are full, all start
// over, with more room if that was soon.
#pragma once

#include "engine/device/pictures.h"
#include "engine/device/quads.h"

#include <stb/stb_rect_pack.h>

#include <memory>
#include <vector>

class picture_pages {
public:
    explicit picture_pages(quad_batch& b) : batch(b) {}

    // The pages, with the picture on them at picture.place; nullptr when it is too large for the device.
    const texture_pages* with(kept_picture& picture);
    std::size_t bytes() const { return pages ? pages->bytes() : 0; }

private:
    struct free_space {
        stbrp_context context;
        std::vector<stbrp_node> nodes;
    };
    bool find_room(kept_picture& picture);
    void start_over(int width, int height);

    quad_batch& batch;
    std::unique_ptr<texture_pages> pages;
    std::vector<std::unique_ptr<free_space>> space;      // by layer
    std::vector<std::uint32_t> unpacked;
    long round = 0;                                      // starts over
    long started = 0;                                    // … in this frame
};
