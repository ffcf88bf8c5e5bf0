// A whole-screen effect. It sits on a layer of the stage and changes everything drawn up to it.
#pragma once

struct layer_effect {
    enum what { none, zoom_blur, distort, shake } type = none;
    double centre_x = .5, centre_y = .5;  // zoom blur: as a share of the view
    double intensity = 0;                 // zoom blur: 0 to 1
    double focus_radius = 100;
    double amount = 0, scale = 1;         // distort
    double magnitude = 0, speed = 0;      // shake
};
