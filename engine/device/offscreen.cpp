#include "engine/device/devices.h"
#include "engine/device/renderer.h"
#include "engine/log.h"

#include <epoxy/gl.h>

#include <optional>

struct offscreen_renderer::inside {
    explicit inside(const content_folders& content) : art(content) {}

    std::unique_ptr<graphics_window> device;           // never shown; the others live on it
    art_store art;
    std::optional<renderer> painter;
    std::unique_ptr<drawing_target> sheet;
};

offscreen_renderer::offscreen_renderer(const content_folders& content) : in(std::make_unique<inside>(content)) {
    std::string why;
    if (!SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    // Both stay until the program ends: graphics drivers leak memory when they are unloaded.
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) || SDL_GL_LoadLibrary(nullptr)) why = SDL_GetError();
    else in->device = graphics_window::open("", 16, 16, SDL_WINDOW_HIDDEN, why);
    if (in->device) in->painter.emplace(in->device->embedded, in->art);
    else log_line("Pictures can't be drawn on this machine: " + why);
}

offscreen_renderer::~offscreen_renderer() {
    if (in->device) SDL_GL_MakeCurrent(in->device->window, in->device->context);
}

bool offscreen_renderer::save_picture(const std::string& file, int width, int height) {
    if (!in->device || width < 1 || height < 1) return false;
    SDL_GL_MakeCurrent(in->device->window, in->device->context);
    if (!in->sheet || in->sheet->picture.width != width || in->sheet->picture.height != height)
        in->sheet = std::make_unique<drawing_target>(width, height, texture_pages::colour);
    constexpr double all_it_takes = 60;      // seconds
    in->painter->draw(in->sheet->framebuffer, width, height, all_it_takes);

    std::vector<std::uint32_t> rgba(std::size_t(width) * height);
    glBindFramebuffer(GL_FRAMEBUFFER, in->sheet->framebuffer);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rgba.data());
    if (write_picture(file, width, height, rgba)) return true;
    log_line(file + ": can't be written");
    return false;
}
