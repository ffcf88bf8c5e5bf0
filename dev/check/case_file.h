// Opens the case file in every language, with all that can stand in it, and looks whether the letters keep to their places: on
// the paper, on their own side of the fold, off each other, and not squeezed until nobody can read them.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_case_file();
