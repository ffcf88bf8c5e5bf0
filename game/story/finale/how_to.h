// A line at the bottom of the picture that tells whoever does nothing what he can do.
#pragma once

struct how_to {
    int by_hand, by_pad;            // texts: with mouse or keys, with a pad
    double shown = 0;

    void step(bool helps);
    void draw() const;
};
