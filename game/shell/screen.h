// How much the player sees: always 1920 by 1080, the space in which everything is laid out, and up to 360 more on either
// side of a wide display. Rooms stand in the middle of the view: a fixed one shows x from -padding to 1920 + padding.
#pragma once

#include "game/common.h"

inline double view_width() { return canvas.interface_width(); }   // 1920 to 2640; a room may zoom, this stays
inline double view_height() { return canvas.interface_height(); }

double scr_get_horizontal_screen_padding();                       // what a wide display shows on each side
// A block of this width stands in the middle of the view: where is the point that lies `left` from its edge?
double scr_get_horizontal_center_screen(double left = 0, double width = 1920);

void keep_hue();          // until canvas.no_shader(): what is drawn has its own colours also under the filter for the colour-blind

// What to keep off the edges: there a display has its notch or its round corners.
double left_safe_area();
double right_safe_area();
double top_safe_area();
double bottom_safe_area();

void scr_update_cameras_and_viewports();                          // by the shape of the display; rooms opened from now on have it
