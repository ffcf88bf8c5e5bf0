// How a line looks and sounds: its letters, its bubble, and where that stands beside the speaker.
#pragma once

#include "game/dialogue/dialoge.h"

font letters_of(const obj_dialoge& d);                        // animals speak in signs
std::string fitted_into_bubble(std::string_view words);       // broken into lines, in the current font
bool fits_into_bubble(std::string_view words);                // there is room for so much
void draw_bubble(obj_dialoge& d, voice typing);               // also gives the typing its pitch
