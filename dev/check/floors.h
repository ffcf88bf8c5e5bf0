// The folders of game/ and of engine/ are floors of a house, which the README names from the ground up: no file includes one from
// a floor above its own.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_floors(const std::string& home);
