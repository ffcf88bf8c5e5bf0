// Small things that many objects share.
#pragma once

inline constexpr int quorvin_red_color = 5316088;   // #f81d51: the detective, danger, what is chosen
inline constexpr int pale_color = 15790567;         // #e7f1f0: signs and labels

double time_seconds();                 // since the game started; drives shaders
double frac_time();                    // swings between 1 and 0 and back, once in two seconds
double scr_ease(double t, double n = 2);   // 0 to 1, slow at both ends
double direction_to(double x, double y, double to_x, double to_y);   // degrees counter-clockwise from the right, 0 to 360
void scr_uiside();                     // the next note of the tune that menus play under the pointer
