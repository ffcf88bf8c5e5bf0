// What the game has to know of its content before a room can open.
#pragma once

#include <string>
#include <vector>

// Returns what was wrong, each with file and line; the rest is usable.
std::vector<std::string> read_content(const std::string& folder);
