// Looks through the maps of the rooms: is there one for every room, and does the game know all that they place?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_maps(const std::string& folder);
