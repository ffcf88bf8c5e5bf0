#include "engine/device/devices.h"
#include "engine/device/hands.h"
#include "engine/device/pictures.h"
#include "engine/device/renderer.h"
#include "engine/device/speaker.h"
#include "engine/draw/canvas.h"
#include "engine/log.h"
#include "engine/machine.h"
#include "engine/stage/stage.h"

#include <chrono>
#include <dlfcn.h>
#include <malloc.h>
#include <thread>

namespace {

using steady = std::chrono::steady_clock;
constexpr auto most_behind = std::chrono::seconds(1);   // a machine that slept does not make up for the night

// Without a screen SDL draws where nobody sees it, which only those want who ask for it.
bool has_display() {
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy");
}

void learn_display(SDL_Window* window) {
    SDL_DisplayMode mode;
    if (SDL_GetCurrentDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(window)), &mode)) return;
    machine.display_width = mode.w, machine.display_height = mode.h;
}

void learn_language() {
    SDL_Locale* preferred = SDL_GetPreferredLocales();
    if (preferred && preferred->language) {
        machine.language = preferred->language;
        machine.region = preferred->country ? preferred->country : "";
    }
    SDL_free(preferred);
}

// The sprite spr_icon, if there is one.
void put_icon(SDL_Window* window, const content_folders& content) {
    const sprite icon = sprite_named("spr_icon");
    const auto found = icon ? read_pictures(content, icon) : std::nullopt;
    if (!found || found->pictures.empty()) return;
    const kept_picture& picture = found->pictures.front();
    std::vector<std::uint32_t> rgba;
    picture.unpack(rgba);
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(rgba.data(), picture.width, picture.height, 32, picture.width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

// What the game wishes of its window, as far as it has been done.
class window_keeper {
public:
    explicit window_keeper(SDL_Window* w) : window(w) {}

    void obey() {
        if (machine.full_screen != full) {
            full = machine.full_screen;
            SDL_SetWindowFullscreen(window, full ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
            width = height = 0;
            settles = frames_to_settle;
        }
        if (settles > 0 && --settles == 0) width = height = 0;
        if (!full && (machine.window_width != width || machine.window_height != height)) resize();
        if (machine.mouse_shown != mouse) SDL_ShowCursor((mouse = machine.mouse_shown) ? SDL_ENABLE : SDL_DISABLE);
        for (const std::string& page : std::exchange(machine.pages_to_open, {}))
            if ((!page.starts_with("https://") && !page.starts_with("http://")) || SDL_OpenURL(page.c_str()))
                log_line("The page " + page + " can't be opened");
    }

    void see(const SDL_WindowEvent& e) {
        switch (e.event) {
        case SDL_WINDOWEVENT_MINIMIZED:
        case SDL_WINDOWEVENT_HIDDEN: seen = false; break;
        case SDL_WINDOWEVENT_RESTORED:
        case SDL_WINDOWEVENT_SHOWN:
        case SDL_WINDOWEVENT_EXPOSED: seen = true; break;
        case SDL_WINDOWEVENT_SIZE_CHANGED:   // by the player's hand too
            if (!full) machine.window_width = width = e.data1, machine.window_height = height = e.data2;
            break;
        default: break;
        }
    }

    bool seen = true;

private:
    // As wished, or as large as there is room for in that shape; in the middle of the display with its bar.
    void resize() {
        width = machine.window_width, height = machine.window_height;
        SDL_Rect room{0, 0, width, height};
        int top = 0, left = 0, bottom = 0, right = 0;
        SDL_GetDisplayUsableBounds(std::max(0, SDL_GetWindowDisplayIndex(window)), &room);
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        const fitted f = fit_picture(width, height, room.w - left - right, room.h - top - bottom);
        if (f.width < width) machine.window_width = width = f.width, machine.window_height = height = f.height;
        SDL_SetWindowSize(window, width, height);
        SDL_SetWindowPosition(window, room.x + left + (room.w - left - right - width) / 2, room.y + top + (room.h - top - bottom - height) / 2);
    }

    static constexpr int frames_to_settle = 15;
    SDL_Window* window;
    bool full = false, mouse = true;
    int width = 0, height = 0;
    int settles = frames_to_settle;             // until the system has given it its bar
};

// Where the mouse finds the picture: SDL counts in its own units, which may be larger than pixels.
picture_place place_for_hands(SDL_Window* window, int pixel_width, int pixel_height) {
    int w = 1, h = 1;
    SDL_GetWindowSize(window, &w, &h);
    const fitted f = fit_picture(canvas.interface_width(), canvas.interface_height(), pixel_width, pixel_height);
    const double x = double(w) / pixel_width, y = double(h) / pixel_height;
    return {f.x * x, f.y * y, f.width * x, f.height * y, canvas.interface_width(), canvas.interface_height()};
}

// Pictures come and go in many sizes and from many threads: left to itself, the memory that they leave fills with holes.
void keep_memory_together() {
    mallopt(M_ARENA_MAX, 2);
    mallopt(M_MMAP_THRESHOLD, 128 << 10);
}

// Without a driver for graphics the X library would end the program with a few raw numbers.
int go_on_after_x_error(void*, void*) { return 0; }
void outlive_x_errors() {
    if (void* x = dlopen("libX11.so.6", RTLD_LAZY))
        if (auto set_handler = reinterpret_cast<void* (*)(decltype(&go_on_after_x_error))>(dlsym(x, "XSetErrorHandler")))
            set_handler(go_on_after_x_error);
}

}  // namespace

int run_in_window(const content_folders& content, const std::string& title,
                  const std::function<void(const input_sample&)>& frame) {
    keep_memory_together();
    outlive_x_errors();
    std::string why;
    std::unique_ptr<graphics_window> device;
    // Both stay until the program ends: graphics drivers leak memory when they are unloaded.
    if (SDL_Init(SDL_INIT_VIDEO) || SDL_GL_LoadLibrary(nullptr)) why = SDL_GetError();
    else if (!has_display()) why = "no screen found";
    else
        device = graphics_window::open(title.c_str(), machine.window_width, machine.window_height,
                                       SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI, why);
    if (!device) {
        log_line(title + " needs a display and a graphics driver with OpenGL 3.3 or ES 3. The system says: " + why);
        return 1;
    }
    SDL_Window* window = device->window;
    put_icon(window, content);
    SDL_GL_SetSwapInterval(1);
    learn_display(window);
    learn_language();
    if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER)) log_line(std::string("There are no gamepads: ") + SDL_GetError());
    speaker_open(content);

    {
        art_store store(content);
        renderer painter(device->embedded, store);
        window_keeper keeper(window);
        art.use(&store);

        auto due = steady::now();
        for (long n = 0; !machine.quit; ++n) {
            for (SDL_Event e; SDL_PollEvent(&e);) {
                if (e.type == SDL_QUIT) machine.quit = true;
                if (e.type == SDL_WINDOWEVENT) keeper.see(e.window);
                hands_event(e);
            }
            keeper.obey();
            int width = 1, height = 1;
            SDL_GL_GetDrawableSize(window, &width, &height);
            width = std::max(1, width), height = std::max(1, height);

            const room before = stage.current_room();
            frame(hands_sample(place_for_hands(window, width, height)));
            speaker_frame();
            // Nobody sees the frame in which a room is left.
            const bool to_be_seen = stage.current_room() == before && !canvas.keeps_last_picture();

            // A late frame is made up for: the next ones come at once, and are shown when there is time again.
            due += std::chrono::nanoseconds(1'000'000'000 / frames_a_second);
            due = std::max(due, steady::now() - most_behind);
            if (keeper.seen && to_be_seen && steady::now() < due + std::chrono::milliseconds(1000 / frames_a_second)) {
                painter.draw(0, width, height, .02);
                SDL_GL_SwapWindow(window);
            } else {
                store.update(0);
            }
            std::this_thread::sleep_until(due);
        }
        art.use(nullptr);
        canvas.lose_surfaces();
    }
    speaker_close();
    device.reset();
    SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER);
    return machine.exit_status;
}
