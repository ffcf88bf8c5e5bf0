#include "engine/device/renderer.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"
#include "engine/stage/stage.h"

#include <algorithm>
#include <cmath>

namespace {

std::uint32_t ink(int colour, double alpha) {
    alpha = std::clamp(alpha, 0.0, 1.0);
    auto part = [&](int shift) {
        return static_cast<std::uint32_t>(std::lround((colour >> shift & 255) * alpha)) << shift;
    };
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

// --- where to draw --------------------------------------------------------------------------------------------------

void renderer::onto_view() {
    drawing_on = floor::view;
    const double w = canvas.view_width(), h = canvas.view_height();
    on = {canvas.view_x(), canvas.view_y(), w, h, place.width / w, place.height / h};
    batch.onto(view->framebuffer, 0, 0, place.width, place.height);
}

void renderer::onto_interface() {
    drawing_on = floor::interface;
    interface_begun = true;
    const double w = canvas.interface_width(), h = canvas.interface_height();
    on = {0, 0, w, h, place.width / w, place.height / h};
    batch.onto(window, place.x, window ? place.y : window_height - place.height - place.y, place.width, place.height);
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

// --- what to draw ---------------------------------------------------------------------------------------------------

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
        if (drawing_on == floor::surface && surface_now == m.surface_index)
            return log_once("A surface can't be drawn onto itself");
        const texture_pages& p = from->second->picture;
        return draw_picture(m, *from->second, m.x, m.y, p.width * m.how.xscale, p.height * m.how.yscale,
                            canvas.shader(m));
    }
    default: return;
    }
}

renderer::stance renderer::stance_of(const mark& m) {
    const sprite_facts& its = facts(m.what_sprite);
    if (m.type == mark::stretched) return {m.x, m.y, 0, 0, m.x2 / its.width, m.y2 / its.height};
    return {m.x, m.y, double(its.origin_x), double(its.origin_y), m.how.xscale, m.how.yscale};
}

void renderer::draw_sprite(const mark& m) {
    bool lost = false;
    if (sprite_pictures* f = store.find(m.what_sprite, &lost)) draw_frame(m, *f, m.what_sprite, stance_of(m));
    else if (lost) draw_lost(m);
}

void renderer::draw_frame(const mark& m, sprite_pictures& its, sprite s, const stance& at) {
    const sprite_pictures::frame& f = its.frames[m.frame % its.frames.size()];
    if (f.picture < 0) return;
    kept_picture& picture = its.pictures[f.picture];

    quad q;
    // Only what there is to see; but a shader may move things into the frame's empty borders.
    const shader_use* shader = canvas.shader(m);
    if (!shader) {
        const float w = float(its.width), h = float(its.height);
        q.part = {float(f.left) / w, float(f.top) / h, float(f.left + picture.width) / w, float(f.top + picture.height) / h};
    }
    // One look takes in two texels each way.
    const double pixels = s.width() * std::min(std::abs(at.x_scale) * on.x_scale, std::abs(at.y_scale) * on.y_scale);
    q.grid = float(std::clamp(std::ceil(its.width / std::max(1e-6, pixels) / 2 - .25), 1.0, 6.0));

    const turned turn(m.how.angle);
    const double w = s.width() * at.x_scale, h = s.height() * at.y_scale;
    const double left = q.part.left * w - at.origin_x * at.x_scale, top = q.part.top * h - at.origin_y * at.y_scale;
    const double across = (q.part.right - q.part.left) * w, upright = (q.part.bottom - q.part.top) * h;
    q.x = float(on.pixel_x(at.x + turn.x(left, top))), q.y = float(on.pixel_y(at.y + turn.y(left, top)));
    q.right_x = float(turn.x(across, 0) * on.x_scale), q.right_y = float(turn.y(across, 0) * on.y_scale);
    q.down_x = float(turn.x(0, upright) * on.x_scale), q.down_y = float(turn.y(0, upright) * on.y_scale);
    if (!is_seen(q)) return;                 // most of the street isn't
    const texture_pages& pages = pictures.with(picture);
    q.layer = float(picture.place.layer);
    q.frame = on_page(pages, picture.place.x - f.left, picture.place.y - f.top, its.width, its.height);
    q.inner = within(pages, picture.place.x, picture.place.y, picture.width, picture.height);
    fill(q, ink(m.how.tint, m.how.alpha));
    batch.add({&pages, shader, m.mixing}, q);
}

bool renderer::is_seen(const quad& q) const {
    const auto [left, right] = std::minmax({0.f, q.right_x, q.down_x, q.right_x + q.down_x});
    const auto [top, bottom] = std::minmax({0.f, q.right_y, q.down_y, q.right_y + q.down_y});
    return q.x + right > 0 && q.x + left < on.width * on.x_scale && q.y + bottom > 0 && q.y + top < on.height * on.y_scale;
}

// Art that will never come: the stand-by sprite takes its place, or a faint plate of its size.
void renderer::draw_lost(const mark& m) {
    const sprite_facts& its = facts(m.what_sprite);
    stance at = stance_of(m);
    const sprite instead = art.stand_by();
    if (sprite_pictures* f = instead != m.what_sprite ? store.find(instead) : nullptr) {
        const double w = double(its.width) / instead.width(), h = double(its.height) / instead.height();
        return draw_frame(m, *f, instead, {at.x, at.y, at.origin_x / w, at.origin_y / h, at.x_scale * w, at.y_scale * h});
    }
    mark plate = m;
    plate.x = at.x - at.origin_x * at.x_scale, plate.y = at.y - at.origin_y * at.y_scale;
    plate.x2 = plate.x + its.width * at.x_scale, plate.y2 = plate.y + its.height * at.y_scale;
    std::fill(std::begin(plate.corners), std::end(plate.corners), rgb(128, 128, 128));
    plate.how.alpha = std::min(1.0, m.how.alpha) * .3;
    draw_rectangle(plate);
}

void renderer::draw_tiles(const mark& m) {
    stance at = stance_of(m);
    const double w = std::abs(m.what_sprite.width() * at.x_scale), h = std::abs(m.what_sprite.height() * at.y_scale);
    if (!(w * on.x_scale >= 1 && h * on.y_scale >= 1) || on.width / w * on.height / h > most_tiles) return;
    sprite_pictures* f = store.find(m.what_sprite);
    if (!f) return;
    // From the first tile that reaches into the picture; `before` is how far a tile reaches left and up from its origin.
    const double before_x = at.origin_x * at.x_scale + (at.x_scale < 0 ? w : 0);
    const double before_y = at.origin_y * at.y_scale + (at.y_scale < 0 ? h : 0);
    const double first_x = m.x + std::floor((on.left - m.x + before_x) / w) * w;
    const double first_y = m.y + std::floor((on.top - m.y + before_y) / h) * h;
    for (int row = 0; at.y = first_y + row * h, at.y - before_y < on.top + on.height; ++row)
        for (int column = 0; at.x = first_x + column * w, at.x - before_x < on.left + on.width; ++column)
            draw_frame(m, *f, m.what_sprite, at);
}

void renderer::draw_rectangle(const mark& m) {
    const double left = on.pixel_x(m.x), top = on.pixel_y(m.y), right = on.pixel_x(m.x2), bottom = on.pixel_y(m.y2);
    if (!(right > left && bottom > top)) return;
    quad q;                                  // thin lines do not fall between the pixels of a small window
    q.x = float(std::round(left)), q.y = float(std::round(top));
    q.right_x = std::max(1.f, float(std::round(right)) - q.x);
    q.down_y = std::max(1.f, float(std::round(bottom)) - q.y);
    const int order[] = {0, 1, 3, 2};
    for (int i = 0; i < 4; ++i) q.colours[i] = ink(m.corners[order[i]], m.how.alpha);
    batch.add({nullptr, canvas.shader(m), m.mixing}, q);
}

void renderer::draw_picture(const mark& m, const drawing_target& from, double x, double y, double w, double h,
                            const shader_use* shader) {
    const turned turn(m.how.angle);
    quad q;
    q.layer = 0;
    q.x = float(on.pixel_x(x)), q.y = float(on.pixel_y(y));
    q.right_x = float(turn.x(w, 0) * on.x_scale), q.right_y = float(turn.y(w, 0) * on.y_scale);
    q.down_x = float(turn.x(0, h) * on.x_scale), q.down_y = float(turn.y(0, h) * on.y_scale);
    q.inner = within(from.picture, 0, 0, from.picture.width, from.picture.height);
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
        return batch.clear(float(c & 255) / 255, float(c >> 8 & 255) / 255, float(c >> 16 & 255) / 255,
                           float(c >> 24) / 255);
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
