#include "engine/device/quads.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cstddef>

quad_batch::quad_batch(bool embedded) : shaders(embedded) {
    glGenVertexArrays(1, &array);
    glGenBuffers(1, &buffer);
    glGenBuffers(1, &numbers);
    glBindVertexArray(array);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, numbers);
    struct field { int count; unsigned type; std::size_t at; };
    const field fields[] = {{4, GL_FLOAT, offsetof(corner, x)},
                            {2, GL_FLOAT, offsetof(corner, layer)},
                            {4, GL_FLOAT, offsetof(corner, frame)},
                            {4, GL_FLOAT, offsetof(corner, inner)},
                            {4, GL_UNSIGNED_BYTE, offsetof(corner, colour)}};
    unsigned place = 0;
    for (const field& f : fields) {
        glVertexAttribPointer(place, f.count, f.type, f.type == GL_UNSIGNED_BYTE, sizeof(corner),
                              reinterpret_cast<const void*>(f.at));
        glEnableVertexAttribArray(place++);
    }
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DITHER);
    glEnable(GL_BLEND);
}

quad_batch::~quad_batch() {
    glDeleteBuffers(1, &buffer);
    glDeleteBuffers(1, &numbers);
    glDeleteVertexArrays(1, &array);
}

void quad_batch::onto(unsigned framebuffer, int x, int y, int width, int height) {
    flush();
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glViewport(x, y, width, height);
    const float up = framebuffer ? 1 : -1;
    to_clip[0] = 2.f / float(width), to_clip[1] = up * 2.f / float(height), to_clip[2] = -1, to_clip[3] = -up;
}

void quad_batch::clear(float r, float g, float b, float a) {
    waiting.clear();                         // nobody will see it
    glClearColor(r, g, b, a);
    glClear(GL_COLOR_BUFFER_BIT);
}

void quad_batch::add(const paint& p, const quad& q) {
    const bool same_pages = !p.pages || !now.pages || p.pages == now.pages;
    if (!waiting.empty() && (!same_pages || p.shader != now.shader || p.mixing != now.mixing)) flush();
    if (waiting.empty()) now = p;
    else if (p.pages) now.pages = p.pages;
    small = small || q.grid > 1;
    const rect_uv& part = q.part;
    auto add_corner = [&](float across, float along, std::uint32_t colour) {
        waiting.push_back({q.x + q.right_x * across + q.down_x * along, q.y + q.right_y * across + q.down_y * along,
                           across ? part.right : part.left, along ? part.bottom : part.top, q.layer, q.grid,
                           q.frame, q.inner, colour});
    };
    add_corner(0, 0, q.colours[0]), add_corner(1, 0, q.colours[1]);
    add_corner(0, 1, q.colours[2]), add_corner(1, 1, q.colours[3]);
}

void quad_batch::flush() {
    if (waiting.empty()) return;
    switch (now.mixing) {
    case blend::normal: glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA); break;
    case blend::add: glBlendFuncSeparate(GL_ONE, GL_ONE, GL_ZERO, GL_ONE); break;
    case blend::subtract: glBlendFuncSeparate(GL_ZERO, GL_ONE_MINUS_SRC_COLOR, GL_ZERO, GL_ONE); break;
    case blend::none: glBlendFunc(GL_ONE, GL_ZERO); break;
    }
    static const shader_use shrunk{"shrunk", {}};
    shaders.use(small && !now.shader ? &shrunk : now.shader, to_clip);
    glBindTexture(GL_TEXTURE_2D_ARRAY, now.pages ? now.pages->id() : 0);
    glBindVertexArray(array);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<std::ptrdiff_t>(waiting.size() * sizeof(corner)), waiting.data(),
                 GL_STREAM_DRAW);
    const std::size_t quads = waiting.size() / 4;
    if (quads > numbered) {
        numbered = std::max<std::size_t>(quads * 2, 4096);
        std::vector<std::uint32_t> all;
        for (std::uint32_t first = 0; first < numbered * 4; first += 4)
            for (std::uint32_t n : {0, 1, 2, 2, 1, 3}) all.push_back(first + n);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<std::ptrdiff_t>(all.size() * sizeof(std::uint32_t)),
                     all.data(), GL_STATIC_DRAW);
    }
    glDrawElements(GL_TRIANGLES, static_cast<int>(quads * 6), GL_UNSIGNED_INT, nullptr);
    ++calls, drawn += static_cast<int>(quads);
    small = false;
    waiting.clear();
    now = {};
}
