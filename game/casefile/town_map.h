// The town on the right page: nine places, drawn once he knows them, and who was seen where. The people page lets them be
// chosen; the page of the day only shows them.
#pragma once

#include "game/casefile/cards.h"

inline constexpr double map_x = 1307, map_y = 634;              // its middle
inline constexpr int first_place = 18, last_place = 26;         // as the people page numbers them, from left to right

double place_under_pointer();                                   // 0: none
void draw_map_of_places(double pick, double mo, bool other_drawing);
void draw_known_places();
void draw_places_of(const person_card& c);                      // where this person was seen, in the corner above the map
