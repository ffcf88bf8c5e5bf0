// A rectangle: where something can be hit. Its right and bottom edges no longer belong to it.
#pragma once

struct box {
    double left = 0, top = 0, right = 0, bottom = 0;
    bool contains(double x, double y) const { return x >= left && x < right && y >= top && y < bottom; }
    bool overlaps(const box& b) const { return left < b.right && b.left < right && top < b.bottom && b.top < bottom; }
};
