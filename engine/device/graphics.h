// The graphics device: a window or a hidden place to draw in, and the textures and targets that live there. OpenGL 3.3,
// or ES 3 where there is no more.
#pragma once

#include <SDL.h>

#include <cstddef>
#include <memory>
#include <string>

struct graphics_window {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    bool embedded = false;                   // it is ES

    // Nothing when there is no way to draw; `why` says what the system said.
    static std::unique_ptr<graphics_window> open(const char* title, int width, int height, unsigned sdl_flags,
                                                 std::string& why);
    graphics_window() = default;
    graphics_window(const graphics_window&) = delete;
    ~graphics_window();
};

// Pictures of one size, drawn from together.
class texture_pages {
public:
    enum kind { colour, opaque, cover };     // cover: one byte, white of that strength
    texture_pages(int width, int height, int layers, kind k = colour);
    texture_pages(const texture_pages&) = delete;
    ~texture_pages();

    static int longest_side();               // that the device can hold
    void write(int layer, int x, int y, int w, int h, const void* rows);
    unsigned id() const { return name; }
    std::size_t bytes() const { return std::size_t(width) * height * layers * (what == cover ? 1 : 4); }

    const int width, height, layers;

private:
    kind what;
    unsigned name = 0;
};

// A picture that can be drawn on, and then drawn from.
class drawing_target {
public:
    drawing_target(int width, int height, texture_pages::kind k);
    drawing_target(const drawing_target&) = delete;
    ~drawing_target();

    texture_pages picture;
    unsigned framebuffer = 0;
};
