// Texts that speak of controls name them by tags, such as "[INTERACT]". On the screen a tag is a gap in the text, with
// the sign of the control on the device of the moment drawn over it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// The whole of it: the text centred on x, broken at the width, signs included. Tilted by the angle, about x and y.
void draw_text_with_signs(double x, double y, std::string_view text, double width, double angle = 0);

// --- its steps, for screens that lay out a text themselves -----------------------------------------------------------
std::string scr_change_action_to_button(std::string_view text);           // tags become gaps
std::vector<std::string> scr_get_lines(std::string_view text, double width);  // tags stay, and count as their gaps
int scr_input_string_pos(std::string_view text);                          // of the first tag, from 1; 0: there is none

// Draws the signs over a text whose gaps the caller has drawn, centred on `centre`.
void scr_input_draw_text_transformed_notes(double y, std::string_view text, double xscale, double yscale, double angle,
                                           double width, double centre, double slant_origin);
