// Dreams that were seen can be seen again. A dream that is remembered plays like the first time, but nothing of it counts:
// afterwards the game's record is what it was. The way out of its room leads back to the help page.
#pragma once

#include <string>

inline constexpr int dream_count = 46;

bool dream_is_known(int number);            // 0 … 45, person by person: truth, uncertainty, lie
std::string name_of_dream(int number);
void remember_dream(int number, int row);   // row: of the help page, for the way back
int wake_from_remembered_dream();           // which row it was
