// Draws the canvas's record of a frame: the room onto the composed view; the interface, with the composed view in it,
// onto the window. The composed view has as many pixels as the window shows of it, so that all is as sharp as it can be.
#pragma once

#include "engine/device/art_store.h"
#include "engine/device/picture_pages.h"
#include "engine/device/plane.h"
#include "engine/device/quads.h"
#include "engine/device/writing.h"

#include <map>
#include <memory>

// The largest part of a window that has the interface's shape, in its middle.
struct fitted { int x = 0, y = 0, width = 1, height = 1; };
fitted fit_picture(double interface_width, double interface_height, int width, int height);

class renderer {
public:
    renderer(bool embedded, art_store& art) : store(art), batch(embedded), letters(batch), pictures(batch) {
        store.fit(texture_pages::longest_side());
    }

    // Onto a framebuffer of that size; 0 is the window's own. Waits so many seconds at most for art that loads alone.
    void draw(unsigned framebuffer, int width, int height, double patience);

    int calls() const { return batch.calls; }          // of the graphics device in the last frame
    int quads() const { return batch.drawn; }
    std::size_t bytes() const { return pictures.bytes(); }

private:
    enum class floor { view, interface, surface, nowhere };
    struct stance { double x, y, origin_x, origin_y, x_scale, y_scale; };

    void ask_for_art(double patience);
    void onto_view();
    void onto_interface();
    void onto_surface(const mark& m);
    void draw(const mark& m);
    static stance stance_of(const mark& m);
    void draw_sprite(const mark& m);
    void draw_tiles(const mark& m);
    void draw_frame(const mark& m, sprite_pictures& its, sprite s, const stance& at);
    bool is_seen(const quad& q) const;                 // any of it
    void draw_lost(const mark& m);
    void draw_rectangle(const mark& m);
    void draw_picture(const mark& m, const drawing_target& from, double x, double y, double w, double h,
                      const shader_use* shader);
    void draw_composed_view(const mark& m);
    void clear(const mark& m);
    void apply_effect(const layer_effect& e);

    art_store& store;
    quad_batch batch;
    writer letters;
    picture_pages pictures;
    std::unique_ptr<drawing_target> view, other_view;   // the other one: what an effect is made from
    std::map<int, std::unique_ptr<drawing_target>> surfaces;
    plane on;
    floor drawing_on = floor::view;
    bool interface_begun = false;
    int surface_now = 0;
    unsigned window = 0;
    int window_height = 0;
    fitted place;
};
