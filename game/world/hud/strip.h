// A few words on a dark strip, over somebody or something.
#pragma once

inline constexpr double above_head = -310;      // from somebody

void tell_above(double x, double y, int text);  // in uitext
