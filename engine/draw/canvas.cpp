#include "engine/draw/canvas.h"

#include <algorithm>
#include <cmath>
#include <tuple>

drawing_canvas canvas;

namespace {
// The whole part, wrapped at both ends. Counters that climb by fractions may fall a hair short of a whole number.
int shown_frame(sprite s, double frame) {
    int frames = s.frames();
    int whole = static_cast<int>(std::floor(frame + 1e-9)) % frames;
    return whole < 0 ? whole + frames : whole;
}
}  // namespace

void drawing_canvas::begin_frame(double x, double y, double w, double h) {
    record.clear(), texts_drawn.clear(), shaders_used.clear(), effects_used.clear();
    vx = x, vy = y, vw = w, vh = h;
    ink = white, opacity = 1, letters = usual_letters;
    halign = across::left, valign = down::top, mixing = ::blend::normal, shader_now = -1;
    nothing_new = false;
}

void drawing_canvas::begin_interface() { add(mark::interface_begins); }

mark& drawing_canvas::add(mark::what type) {
    mark m;
    m.type = type;
    m.halign = halign, m.valign = valign, m.mixing = mixing;
    m.letters = letters, m.shader = shader_now;
    record.push_back(m);
    return record.back();
}

void drawing_canvas::shader(std::string_view name, std::initializer_list<std::pair<const char*, double>> values) {
    shader_use use{std::string(name), {}};
    for (auto& [n, v] : values) use.values.emplace_back(n, v);
    shader_now = static_cast<int>(shaders_used.size());
    shaders_used.push_back(std::move(use));
}

void drawing_canvas::sprite(::sprite s, double frame, double x, double y, const look& how) {
    if (!s || !(how.alpha > 0)) return;
    mark& m = add(mark::picture);
    m.what_sprite = s, m.frame = shown_frame(s, frame);
    m.x = x, m.y = y, m.how = how;
}

void drawing_canvas::stretched(::sprite s, double frame, double x, double y, double w, double h, const look& how) {
    if (!s || !(how.alpha > 0)) return;
    mark& m = add(mark::stretched);
    m.what_sprite = s, m.frame = shown_frame(s, frame);
    m.x = x, m.y = y, m.x2 = w, m.y2 = h, m.how = how;
}

void drawing_canvas::tiled(::sprite s, double frame, double x, double y, const look& how) {
    if (!s || !(how.alpha > 0)) return;
    mark& m = add(mark::tiled);
    m.what_sprite = s, m.frame = shown_frame(s, frame);
    m.x = x, m.y = y, m.how = how;
}

void drawing_canvas::rectangle(double left, double top, double right, double bottom) {
    rectangle(left, top, right, bottom, ink, ink, ink, ink);
}

void drawing_canvas::rectangle(double left, double top, double right, double bottom, int tl, int tr, int br, int bl) {
    if (!(opacity > 0)) return;
    mark& m = add(mark::rectangle);
    m.x = std::min(left, right), m.y = std::min(top, bottom);
    m.x2 = std::max(left, right), m.y2 = std::max(top, bottom);
    m.how.alpha = opacity;
    m.corners[0] = tl, m.corners[1] = tr, m.corners[2] = br, m.corners[3] = bl;
}

void drawing_canvas::outline(double left, double top, double right, double bottom) {
    rectangle(left, top, right, top + 1);
    rectangle(left, bottom - 1, right, bottom);
    rectangle(left, top + 1, left + 1, bottom - 1);
    rectangle(right - 1, top + 1, right, bottom - 1);
}

void drawing_canvas::text(double x, double y, std::string_view what, const text_look& how) {
    if (what.empty() || !(opacity > 0)) return;
    mark& m = add(mark::text);
    m.x = x, m.y = y;
    m.how = {how.xscale, how.yscale, how.angle, ink, opacity};
    m.separation = how.separation, m.wrap = how.width;
    m.words = static_cast<int>(texts_drawn.size());
    texts_drawn.emplace_back(what);
}

void drawing_canvas::clear(int c, double a) {
    mark& m = add(mark::clear);
    m.how.tint = c, m.how.alpha = a;
}

surface drawing_canvas::make_surface(int w, int h) {
    auto unused = std::find(surfaces.begin(), surfaces.end(), std::pair{0, 0});
    if (unused == surfaces.end()) unused = surfaces.insert(surfaces.end(), {0, 0});
    *unused = {std::max(1, w), std::max(1, h)};
    return {static_cast<int>(unused - surfaces.begin()) + 1};
}

bool drawing_canvas::exists(surface s) const { return surface_size(s).first > 0; }

std::pair<int, int> drawing_canvas::surface_size(surface s) const {
    return s && s.index <= static_cast<int>(surfaces.size()) ? surfaces[s.index - 1] : std::pair{0, 0};
}

void drawing_canvas::free(surface s) {
    if (exists(s)) surfaces[s.index - 1] = {0, 0};
}

void drawing_canvas::onto(surface s) {
    mark& m = add(mark::onto_surface);
    m.surface_index = s.index;
    std::tie(m.x2, m.y2) = surface_size(s);
}
void drawing_canvas::back() { add(mark::onto_view); }

void drawing_canvas::draw(surface s, double x, double y, const look& how) {
    if (!exists(s) || !(how.alpha > 0)) return;
    mark& m = add(mark::drawn_surface);
    m.surface_index = s.index, m.x = x, m.y = y, m.how = how;
}

void drawing_canvas::lose_surfaces() { std::fill(surfaces.begin(), surfaces.end(), std::pair{0, 0}); }

void drawing_canvas::draw_view(double x, double y, double w, double h) {
    mark& m = add(mark::composed_view);
    m.x = x, m.y = y, m.x2 = w, m.y2 = h;
}

void drawing_canvas::apply(const layer_effect& e) {
    add(mark::effect).words = static_cast<int>(effects_used.size());
    effects_used.push_back(e);
}

const layer_effect& drawing_canvas::effect(const mark& m) const { return effects_used[m.words]; }

const mark* drawing_canvas::drew(::sprite s) const {
    auto found = std::find_if(record.rbegin(), record.rend(), [&](const mark& m) { return m.what_sprite == s; });
    return found == record.rend() ? nullptr : &*found;
}

bool drawing_canvas::wrote(std::string_view text) const {
    return std::any_of(texts_drawn.begin(), texts_drawn.end(), [&](auto& t) { return t.find(text) != std::string::npos; });
}
