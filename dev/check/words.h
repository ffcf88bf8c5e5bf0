// Looks through the short texts of the game's screens: is every row whole, and in every language?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_words(const std::string& folder);
