// What is being drawn on: its own measure, and how that falls on the target's pixels.
#pragma once

#include <cmath>

struct plane {
    double left = 0, top = 0, width = 1, height = 1;
    double x_scale = 1, y_scale = 1;         // pixels to a unit

    double pixel_x(double x) const { return (x - left) * x_scale; }
    double pixel_y(double y) const { return (y - top) * y_scale; }
};

// A turn in degrees counter-clockwise, where y grows downwards.
struct turned {
    explicit turned(double degrees) {
        if (degrees == 0) return;
        cosine = std::cos(degrees * 3.14159265358979323846 / 180),
        sine = std::sin(degrees * 3.14159265358979323846 / 180);
    }
    double x(double px, double py) const { return px * cosine + py * sine; }
    double y(double px, double py) const { return py * cosine - px * sine; }
    double cosine = 1, sine = 0;
};
