// The day's time is counted in units, 16 an hour, and told in hours and minutes.
#pragma once

#include <string>

int minutes_left(double units);
std::string hours_and_minutes(int minutes);     // "3:05"
