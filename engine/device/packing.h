// Finds room for many pictures on a few pages of one size.
#pragma once

#include <vector>

struct packed_place { int layer = 0, x = 0, y = 0; };

struct page_plan {
    int width = 0, height = 0, layers = 0;
    std::vector<packed_place> places;        // by picture
};

struct picture_size { int width, height; };
page_plan plan_pages(const std::vector<picture_size>& pictures);
