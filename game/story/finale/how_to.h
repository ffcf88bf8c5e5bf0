// A line at the bottom of the picture that tells whoever does nothing what he can do.
#pragma once

struct how_to {
    int by_hand, by_pad, by_touch;  // texts: with mouse or keys, with a pad, with a finger
    double shown = 0;

    void step(bool helps);
    void draw() const;
};
