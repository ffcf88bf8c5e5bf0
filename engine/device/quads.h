// Gathers four-cornered pictures and hands them to the graphics device in as few calls as it can.
#pragma once

#include "engine/device/graphics.h"
#include "engine/device/shaders.h"

#include <cstdint>
#include <vector>

struct rect_uv { float left = 0, top = 0, right = 1, bottom = 1; };
struct area_uv { float left = 0, top = 0, width = 1, height = 1; };

// A picture's place on its page in texels, as shares of the page. What may be looked at ends in the middle of its outer
// texels, so that no neighbour shines in.
inline area_uv on_page(const texture_pages& p, double x, double y, double w, double h) {
    return {float(x / p.width), float(y / p.height), float(w / p.width), float(h / p.height)};
}
inline rect_uv within(const texture_pages& p, double x, double y, double w, double h) {
    return {float((x + .5) / p.width), float((y + .5) / p.height), float((x + w - .5) / p.width), float((y + h - .5) / p.height)};
}

struct quad {
    float x = 0, y = 0;                      // its first corner, in pixels of the target
    float right_x = 0, right_y = 0;          // from there along its upper edge
    float down_x = 0, down_y = 0;            // … and along its left one
    float layer = -1;                        // of the pages; -1: plain white
    float grid = 1;                          // looks at so many places across and down for each pixel
    rect_uv part;                            // of the frame
    area_uv frame;                           // the whole frame on its page
    rect_uv inner;                           // what may be looked at there
    std::uint32_t colours[4] = {};           // top left, top right, bottom left, bottom right; multiplied by alpha
};

struct paint {
    const texture_pages* pages = nullptr;    // none: whatever is there
    const shader_use* shader = nullptr;
    blend mixing = blend::normal;
};

class quad_batch {
public:
    explicit quad_batch(bool embedded);
    ~quad_batch();

    // Where to draw from now on: a rectangle of a framebuffer, its lower left corner first. The window's own has its
    // rows upside down.
    void onto(unsigned framebuffer, int x, int y, int width, int height);
    void clear(float r, float g, float b, float a);
    void add(const paint& p, const quad& q);
    void flush();

    int calls = 0, drawn = 0;                // since somebody set them to 0

private:
    struct corner {
        float x, y, spot_x, spot_y, layer, grid;
        area_uv frame;
        rect_uv inner;
        std::uint32_t colour;
    };

    shader_shelf shaders;
    std::vector<corner> waiting;             // four a quad
    std::size_t numbered = 0;                // quads for which there are corner numbers on the device
    bool small = false;                      // some of them look at more than one place for a pixel
    paint now;
    float to_clip[4] = {};
    unsigned array = 0, buffer = 0, numbers = 0;
};
