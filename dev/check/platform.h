// The names that online services have for what the game tells them, and the addresses of its pages: can each table be read?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_platform(const std::string& folder);
