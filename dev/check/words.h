// Looks through the short texts of the game's screens: is every row whole, and in every language?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_words(const std::string& folder);
// Other letters than English ones are damaged where an editor has saved them in the old way of its system.
std::vector<std::string> check_letters(const std::string& folder);
