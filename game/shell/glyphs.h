// Texts that speak of controls name them by tags, such as "[INTERACT]". On the screen a tag is a gap in the text, with
// the sign of the control on the device of the moment drawn over it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// The text centred on x, from y down, broken at the width, with its signs; tilted by the angle about x and y. Font, colour
// and alpha are the caller's.
void draw_text_with_signs(double x, double y, std::string_view text, double width, double angle = 0);

// Tags become gaps: for measuring, and for texts that are shown without signs.
std::string scr_change_action_to_button(std::string_view text);
// The text as it is broken into lines, its tags still in it.
std::vector<std::string> scr_get_lines(std::string_view text, double width);
