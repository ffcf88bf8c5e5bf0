// Draws texts. Letters are kept as pictures at the very size they have on the screen, so that they are sharp in every
// window.
#pragma once

#include "engine/device/letters.h"
#include "engine/device/plane.h"
#include "engine/device/quads.h"

#include <map>
#include <string_view>
#include <tuple>

class writer {
public:
    explicit writer(quad_batch& onto) : batch(onto), pages(side, side, 1, texture_pages::cover) {}

    void write(const plane& on, const mark& text, std::string_view words, const shader_use* shader,
               std::uint32_t colour);

private:
    struct kept_letter { int x = 0, y = 0, width = 0, height = 0, left = 0, top = 0; };
    using letter_key = std::tuple<typeface*, char32_t, int, int>;
    const kept_letter& find(const letter_key& key);

    static constexpr int side = 2048;
    quad_batch& batch;
    texture_pages pages;
    std::map<letter_key, kept_letter> kept;
    int next_x = 0, next_y = 0, row_height = 0;
};
