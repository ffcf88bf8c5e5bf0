#include "engine/stage/instance.h"

#include "engine/art/catalogue.h"
#include "engine/draw/canvas.h"
#include "engine/stage/kind.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {
constexpr double radian = std::numbers::pi / 180;
}

void instance::draw_self() const {
    if (sprite_index)
        canvas.sprite(sprite_index, image_index, x, y, {image_xscale, image_yscale, image_angle, image_blend, image_alpha});
}

double instance::speed() const { return std::hypot(hspeed, vspeed); }

double instance::direction() const {
    if (hspeed == 0 && vspeed == 0) return _heading;
    double degrees = std::atan2(-vspeed, hspeed) / radian;
    return degrees < 0 ? degrees + 360 : degrees;
}

void instance::move(double pixels, double degrees) {
    _heading = std::fmod(std::fmod(degrees, 360) + 360, 360);
    hspeed = pixels * std::cos(degrees * radian);
    vspeed = -pixels * std::sin(degrees * radian);
}

box instance::bounds_at(double px, double py) const {
    sprite shape = mask_index ? mask_index : sprite_index;
    if (!shape) return {px, py, px, py};
    const sprite_facts& f = facts(shape);
    double l = (f.mask.left - f.origin_x) * image_xscale, r = (f.mask.right - f.origin_x) * image_xscale;
    double t = (f.mask.top - f.origin_y) * image_yscale, b = (f.mask.bottom - f.origin_y) * image_yscale;
    return {px + std::min(l, r), py + std::min(t, b), px + std::max(l, r), py + std::max(t, b)};
}

std::string_view instance::kind_name() const { return _kind->name; }
bool instance::is(const kind& k) const { return _kind->descends_from(k); }
