// The pictures that lie on the graphics device: each comes when it is first drawn. When the pages are full, the oldest one
// starts over. A frame that needs more than all of them gets another.
#pragma once

#include "engine/device/pictures.h"
#include "engine/device/quads.h"

#include <stb/stb_rect_pack.h>

#include <memory>
#include <vector>

class picture_pages {
public:
    explicit picture_pages(quad_batch& b) : batch(b) {}

    // The pages, with the picture on them at picture.place. None is too large for the device: the store has read it smaller.
    const texture_pages& with(kept_picture& picture);
    std::size_t bytes() const { return pages ? pages->bytes() : 0; }

private:
    struct page {
        stbrp_context context;           // its free space
        std::vector<stbrp_node> nodes;
        long since = 0;                  // no two begin at the same count
        long begun = 0;                  // in this frame
    };
    bool find_room(kept_picture& picture);
    void make_room(int width, int height);
    void make_pages(int width, int height, int layers);
    void begin(page& p);

    quad_batch& batch;
    std::unique_ptr<texture_pages> pages;
    std::vector<std::unique_ptr<page>> space;            // by layer
    std::vector<std::uint32_t> unpacked;
    long times_begun = 0;
};
