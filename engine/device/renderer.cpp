#include "engine/device/renderer.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"
#include "engine/stage/stage.h"

#include <algorithm>
#include <cmath>

namespace {

std::uint32_t ink(int colour, double alpha) {
    alpha = std::clamp(alpha, 0.0, 1.0);
    auto part = [&](int shift) { return static_cast<std::uint32_t>(std::lround((colour >> shift & 255) * alpha)) << shift; };
    return part(0) | part(8) | part(16) | static_cast<std::uint32_t>(std::lround(255 * alpha)) << 24;
}

void fill(quad& q, std::uint32_t colour) { std::fill(std::begin(q.colours), std::end(q.colours), colour); }

constexpr double most_tiles = 100000;

}  // namespace

fitted fit_picture(double iw, double ih, int width, int height) {
    const double scale = std::min(width / std::max(1.0, iw), height / std::max(1.0, ih));
    fitted f;
    f.width = std::clamp(static_cast<int>(std::lround(iw * scale)), 1, std::max(1, width));
    f.height = std::clamp(static_cast<int>(std::lround(ih * scale)), 1, std::max(1, height));
    f.x = (width - f.width) / 2, f.y = (height - f.height) / 2;
    return f;
}

void renderer::draw(unsigned framebuffer, int width, int height, double patience) {
    ask_for_art(patience);
    batch.calls = batch.drawn = 0;
    window = framebuffer, window_height = height;
    place = fit_picture(canvas.interface_width(), canvas.interface_height(), width, height);
    for (auto* target : {&view, &other_view})
        if (!*target || (*target)->picture.width != place.width || (*target)->picture.height != place.height)
            *target = std::make_unique<drawing_target>(place.width, place.height, texture_pages::opaque);

    batch.onto(window, 0, 0, width, height);
    batch.clear(0, 0, 0, 1);
    interface_begun = false;
    onto_view();
    batch.clear(0, 0, 0, 1);
    for (const mark& m : canvas.marks()) draw(m);
    batch.flush();
    std::erase_if(surfaces, [](auto& s) { return !canvas.exists({s.first}); });
}

void renderer::ask_for_art(double patience) {
    for (const mark& m : canvas.marks())
        if (m.what_sprite) store.find(m.what_sprite);
    if (art.stand_by()) store.find(art.stand_by());
    store.update(patience);
}

// --- where to draw ----------------------------------------------------------------------------------------------------

void renderer::onto_view() {
    drawing_on = floor::view;
    on = {canvas.view_x(), canvas.view_y(), canvas.view_width(), canvas.view_height(), place.width / canvas.view_width(), place.height / canvas.view_height()};
    batch.onto(view->framebuffer, 0, 0, place.width, place.height);
}

void renderer::onto_interface() {
    drawing_on = floor::interface;
    interface_begun = true;
    const double w = canvas.interface_width(), h = canvas.interface_height();
    on = {0, 0, w, h, place.width / w, place.height / h};
    batch.onto(window, place.x, window ? place.y : window_height - place.y - place.height, place.width, place.height);
}

void renderer::onto_surface(const mark& m) {
    const int w = static_cast<int>(m.x2), h = static_cast<int>(m.y2);
    drawing_on = w > 0 && h > 0 ? floor::surface : floor::nowhere;
    if (drawing_on == floor::nowhere) return;
    batch.flush();
    std::unique_ptr<drawing_target>& target = surfaces[m.surface_index];
    if (!target || target->picture.width != w || target->picture.height != h)
        target = std::make_unique<drawing_target>(w, h, texture_pages::colour);
    surface_now = m.surface_index;
    on = {0, 0, double(w), double(h), 1, 1};
    batch.onto(target->framebuffer, 0, 0, w, h);
}

// --- what to draw -----------------------------------------------------------------------------------------------------

void renderer::draw(const mark& m) {
    switch (m.type) {
    case mark::interface_begins: return onto_interface();
    case mark::onto_surface: return onto_surface(m);
    case mark::onto_view: return interface_begun ? onto_interface() : onto_view();
    default: break;
    }
    if (drawing_on == floor::nowhere) return;
    switch (m.type) {
    case mark::picture:
    case mark::stretched: return draw_sprite(m);
    case mark::tiled: return draw_tiles(m);
    case mark::rectangle: return draw_rectangle(m);
    case mark::text: return letters.write(on, m, canvas.words(m), canvas.shader(m), ink(m.how.tint, m.how.alpha));
    case mark::clear: return clear(m);
    case mark::effect: return apply_effect(canvas.effect(m));
    case mark::composed_view: return draw_composed_view(m);
    case mark::drawn_surface: {
        auto from = surfaces.find(m.surface_index);
        if (from == surfaces.end()) return;
        if (drawing_on == floor::surface && surface_now == m.surface_index) return log_once("A surface can't be drawn onto itself");
        const texture_pages& p = from->second->picture;
        return draw_picture(m, *from->second, m.x, m.y, p.width * m.how.xscale, p.height * m.how.yscale, canvas.shader(m));
    }
    default: return;
    }
}

void renderer::draw_sprite(const mark& m) {
    const sprite s = m.what_sprite;
    bool lost = false;
    sprite_pictures* f = store.find(s, &lost);
    if (lost) return draw_lost(m);
    if (!f) return;
    const sprite_facts& its = facts(s);
    if (m.type == mark::stretched) draw_frame(m, *f, s, m.x, m.y, 0, 0, m.x2 / its.width, m.y2 / its.height);
    else draw_frame(m, *f, s, m.x, m.y, its.origin_x, its.origin_y, m.how.xscale, m.how.yscale);
}

void renderer::draw_frame(const mark& m, sprite_pictures& its, sprite s, double x, double y, double origin_x, double origin_y, double x_scale, double y_scale) {
    const sprite_pictures::frame& f = its.frames[m.frame % its.frames.size()];
    if (f.picture < 0) return;
    kept_picture& picture = its.pictures[f.picture];
    const texture_pages* pages = pictures.with(picture);
    if (!pages) return;

    const float page_w = float(pages->width), page_h = float(pages->height), frame_w = float(its.width), frame_h = float(its.height);
    const float page_x = float(picture.place.x), page_y = float(picture.place.y), picture_w = float(picture.width), picture_h = float(picture.height);
    const float from_left = float(f.left), from_top = float(f.top);
    quad q;
    q.layer = float(picture.place.layer);
    q.frame = {(page_x - from_left) / page_w, (page_y - from_top) / page_h, frame_w / page_w, frame_h / page_h};
    q.inner = {(page_x + .5f) / page_w, (page_y + .5f) / page_h, (page_x + picture_w - .5f) / page_w, (page_y + picture_h - .5f) / page_h};
    // Only what there is to see; but a shader may move things into the frame's empty borders.
    if (!canvas.shader(m)) q.part = {from_left / frame_w, from_top / frame_h, (from_left + picture_w) / frame_w, (from_top + picture_h) / frame_h};
    // One look takes in two texels each way.
    const double texels = its.width / std::max(1., double(s.width())) / std::max(1e-6, std::min(std::abs(x_scale) * on.x_scale, std::abs(y_scale) * on.y_scale));
    q.grid = float(std::clamp(std::ceil(texels / 2 - .25), 1.0, 6.0));

    const turned turn(m.how.angle);
    const double w = s.width(), h = s.height();
    const double left = (q.part.left * w - origin_x) * x_scale, top = (q.part.top * h - origin_y) * y_scale;
    const double across = (q.part.right - q.part.left) * w * x_scale, upright = (q.part.bottom - q.part.top) * h * y_scale;
    q.x = float(on.pixel_x(x + turn.x(left, top))), q.y = float(on.pixel_y(y + turn.y(left, top)));
    q.right_x = float(turn.x(across, 0) * on.x_scale), q.right_y = float(turn.y(across, 0) * on.y_scale);
    q.down_x = float(turn.x(0, upright) * on.x_scale), q.down_y = float(turn.y(0, upright) * on.y_scale);
    fill(q, ink(m.how.tint, m.how.alpha));
    batch.add({pages, canvas.shader(m), m.mixing}, q);
}

// Art that will never come: the stand-by sprite takes its place, or a faint plate of its size.
void renderer::draw_lost(const mark& m) {
    const sprite instead = art.stand_by();
    bool lost = instead == m.what_sprite;
    sprite_pictures* f = instead && !lost ? store.find(instead, &lost) : nullptr;
    const sprite_facts& its = facts(m.what_sprite);
    const bool stretched = m.type == mark::stretched;
    const double xs = stretched ? m.x2 / its.width : m.how.xscale, ys = stretched ? m.y2 / its.height : m.how.yscale;
    const double ox = stretched ? 0 : its.origin_x, oy = stretched ? 0 : its.origin_y;
    if (f) {
        const double w = double(its.width) / instead.width(), h = double(its.height) / instead.height();
        return draw_frame(m, *f, instead, m.x, m.y, ox / w, oy / h, xs * w, ys * h);
    }
    mark plate = m;
    plate.x = m.x - ox * xs, plate.y = m.y - oy * ys;
    plate.x2 = plate.x + its.width * xs, plate.y2 = plate.y + its.height * ys;
    std::fill(std::begin(plate.corners), std::end(plate.corners), rgb(128, 128, 128));
    plate.how.alpha = std::min(1.0, m.how.alpha) * .3;
    draw_rectangle(plate);
}

void renderer::draw_tiles(const mark& m) {
    const sprite_facts& its = facts(m.what_sprite);
    const double w = std::abs(its.width * m.how.xscale), h = std::abs(its.height * m.how.yscale);
    if (!(w * on.x_scale >= 1 && h * on.y_scale >= 1) || on.width / w * on.height / h > most_tiles) return;
    sprite_pictures* f = store.find(m.what_sprite);
    if (!f) return;
    // The first tile that reaches into the picture from the left and from above, by its origin.
    const double before_x = m.how.xscale > 0 ? its.origin_x * m.how.xscale : w + its.origin_x * m.how.xscale;
    const double before_y = m.how.yscale > 0 ? its.origin_y * m.how.yscale : h + its.origin_y * m.how.yscale;
    const double first_x = m.x + std::floor((on.left - (m.x - before_x)) / w) * w;
    const double first_y = m.y + std::floor((on.top - (m.y - before_y)) / h) * h;
    for (int row = 0; first_y - before_y + row * h < on.top + on.height; ++row)
        for (int column = 0; first_x - before_x + column * w < on.left + on.width; ++column)
            draw_frame(m, *f, m.what_sprite, first_x + column * w, first_y + row * h, its.origin_x, its.origin_y, m.how.xscale, m.how.yscale);
}

void renderer::draw_rectangle(const mark& m) {
    const double left = on.pixel_x(m.x), top = on.pixel_y(m.y), right = on.pixel_x(m.x2), bottom = on.pixel_y(m.y2);
    if (!(right > left && bottom > top)) return;
    quad q;                                  // thin lines do not fall between the pixels of a small window
    q.x = float(std::round(left)), q.y = float(std::round(top));
    q.right_x = std::max(1.f, float(std::round(right)) - q.x), q.down_y = std::max(1.f, float(std::round(bottom)) - q.y);
    const int order[] = {0, 1, 3, 2};
    for (int i = 0; i < 4; ++i) q.colours[i] = ink(m.corners[order[i]], m.how.alpha);
    batch.add({nullptr, canvas.shader(m), m.mixing}, q);
}

void renderer::draw_picture(const mark& m, const drawing_target& from, double x, double y, double w, double h, const shader_use* shader) {
    const turned turn(m.how.angle);
    quad q;
    q.layer = 0;
    q.x = float(on.pixel_x(x)), q.y = float(on.pixel_y(y));
    q.right_x = float(turn.x(w, 0) * on.x_scale), q.right_y = float(turn.y(w, 0) * on.y_scale);
    q.down_x = float(turn.x(0, h) * on.x_scale), q.down_y = float(turn.y(0, h) * on.y_scale);
    const float edge_x = .5f / float(from.picture.width), edge_y = .5f / float(from.picture.height);
    q.inner = {edge_x, edge_y, 1 - edge_x, 1 - edge_y};
    fill(q, ink(m.how.tint, m.how.alpha));
    batch.add({&from.picture, shader, m.mixing}, q);
}

void renderer::draw_composed_view(const mark& m) {
    if (drawing_on == floor::view) {         // into itself: from a copy
        mark copy;
        copy.mixing = blend::none;
        batch.onto(other_view->framebuffer, 0, 0, place.width, place.height);
        const plane here = on;
        on = {0, 0, 1, 1, double(place.width), double(place.height)};
        draw_picture(copy, *view, 0, 0, 1, 1, nullptr);
        on = here;
        batch.onto(view->framebuffer, 0, 0, place.width, place.height);
    }
    draw_picture(m, drawing_on == floor::view ? *other_view : *view, m.x, m.y, m.x2, m.y2, canvas.shader(m));
}

void renderer::clear(const mark& m) {
    const std::uint32_t c = ink(m.how.tint, m.how.alpha);
    if (drawing_on != floor::interface)
        return batch.clear(float(c & 255) / 255, float(c >> 8 & 255) / 255, float(c >> 16 & 255) / 255, float(c >> 24) / 255);
    quad q;                                  // not the bars beside it
    q.right_x = float(place.width), q.down_y = float(place.height);
    fill(q, c);
    batch.add({nullptr, nullptr, blend::none}, q);
}

void renderer::apply_effect(const layer_effect& e) {
    if (drawing_on != floor::view || e.type == layer_effect::none) return;
    const shader_use how = as_shader(e, canvas.view_width(), canvas.view_height(), stage.frame);
    std::swap(view, other_view);
    batch.onto(view->framebuffer, 0, 0, place.width, place.height);
    mark whole;
    whole.mixing = blend::none;
    draw_picture(whole, *other_view, on.left, on.top, on.width, on.height, &how);
    batch.flush();                           // while `how` is there
}
