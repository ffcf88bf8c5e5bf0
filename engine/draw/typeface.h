// What the letters on this machine look like, as far as measuring goes. The device answers (engine/device/letters.cpp);
// it needs no window, so that every run measures the same.
#pragma once

#include "engine/draw/text.h"

#include <string>
#include <vector>

// Families drawn as one: what the first lacks, the next one has. All measures are in shares of the font's size.
class typeface {
public:
    virtual ~typeface() = default;
    virtual double advance(char32_t c) = 0;        // from this letter to the next; kept once asked for
    double ascent = .8;                            // from the top of a line to the foot of its letters
    double line_height = 1.2;
    char32_t small_i = U'i';                       // a face without small letters needs a dotted capital for it in Turkish
    bool dots_on_the_line = false;                 // "…" as three full stops; Chinese faces have it at half height
};

// The same families give the same typeface, for as long as the program runs.
typeface& typeface_of(const std::vector<std::string>& families);
typeface& typeface_of(font f);
