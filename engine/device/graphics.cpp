#include "engine/device/graphics.h"

#include <epoxy/gl.h>

#ifdef __SANITIZE_ADDRESS__
// Where the variables of a library's thread happen to begin 16 bytes into a page of memory, the search for leaks takes them to lie
// elsewhere, and crashes: once in some thousand runs with the drivers' libraries. It gets along without them.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }
#endif

std::unique_ptr<graphics_window> graphics_window::open(const char* title, int width, int height, unsigned sdl_flags,
                                                       std::string& why) {
    for (bool es : {false, true}) {
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, es ? SDL_GL_CONTEXT_PROFILE_ES : SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, es ? 0 : 3);
        SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
        auto made = std::make_unique<graphics_window>();
        made->embedded = es;
        made->window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                        SDL_WINDOW_OPENGL | sdl_flags);
        if (made->window) made->context = SDL_GL_CreateContext(made->window);
        if (made->context && epoxy_gl_version() >= (es ? 30 : 33)) return made;
        if (const char* said = SDL_GetError(); *said) why = said;
    }
    if (why.empty()) why = "OpenGL 3.3 or ES 3 is needed";
    return nullptr;
}

graphics_window::~graphics_window() {
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
}

texture_pages::texture_pages(int w, int h, int n, kind k) : width(w), height(h), layers(n), what(k) {
    glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D_ARRAY, name);
    for (auto [setting, value] : {std::pair{GL_TEXTURE_MIN_FILTER, GL_LINEAR},
                                  {GL_TEXTURE_MAG_FILTER, GL_LINEAR},
                                  {GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE},
                                  {GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE},
                                  {GL_TEXTURE_MAX_LEVEL, 0}})
        glTexParameteri(GL_TEXTURE_2D_ARRAY, setting, value);
    const int inside = k == cover ? GL_R8 : k == opaque ? GL_RGB8 : GL_RGBA8;
    const unsigned given = k == cover ? GL_RED : k == opaque ? GL_RGB : GL_RGBA;
    glTexImage3D(GL_TEXTURE_2D_ARRAY, 0, inside, w, h, n, 0, given, GL_UNSIGNED_BYTE, nullptr);
    if (k == cover)
        for (unsigned channel :
             {GL_TEXTURE_SWIZZLE_R, GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
            glTexParameteri(GL_TEXTURE_2D_ARRAY, channel, GL_RED);
}

texture_pages::~texture_pages() {
    glFinish();                              // the software renderer never frees what it has still to draw from
    glDeleteTextures(1, &name);
}

int texture_pages::longest_side() {
    int side = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &side);
    return side;
}

void texture_pages::write(int layer, int x, int y, int w, int h, const void* rows) {
    glBindTexture(GL_TEXTURE_2D_ARRAY, name);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, x, y, layer, w, h, 1, what == cover ? GL_RED : GL_RGBA, GL_UNSIGNED_BYTE,
                    rows);
}

drawing_target::drawing_target(int width, int height, texture_pages::kind k) : picture(width, height, 1, k) {
    glGenFramebuffers(1, &framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, picture.id(), 0, 0);
    glClearColor(0, 0, 0, k == texture_pages::opaque ? 1 : 0);
    glClear(GL_COLOR_BUFFER_BIT);
}

drawing_target::~drawing_target() { glDeleteFramebuffers(1, &framebuffer); }
