// Letters as pictures, for whoever draws texts. Measuring is in engine/draw/typeface.h.
#pragma once

#include "engine/draw/typeface.h"

#include <vector>

struct letter_picture {
    int width = 0, height = 0;
    int left = 0, top = 0;                   // of the picture, seen from the pen on the foot line; top is upwards
    std::vector<unsigned char> cover;        // row by row, 0 to 255
};

// The letter at this height and width of the font, in pixels.
letter_picture draw_letter(typeface& face, char32_t c, double pixel_width, double pixel_height);
