// In a dream the detective is out of sight until a scene shows him, and it has no way out until somebody opens one. Are both sure
// to happen in every dream, in whatever order he talks to those whom he meets there?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_dreams();        // after the scenes were read
