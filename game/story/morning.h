// What a morning of the story is made of: the shot of the two in the car, the day's title, the ride into town. Its music
// goes through all of it, at first clear and then as from the car's radio.
#pragma once

#include <string>

// Whoever lets a morning begin calls this: the hotel's last light, the intro of a new game, a skip to a later day.
void start_morning_music();
void start_car_loop();            // unless the engine runs already

void draw_red_glow(double foot, double alpha);   // over the lower part of the picture, as wide as the view

inline constexpr int silent_ride = 9;
int ride_of_the_morning();        // 1 to 9: content/rides/ride1.txt …
std::string ride_name(int ride);  // of its file and of its sound group
