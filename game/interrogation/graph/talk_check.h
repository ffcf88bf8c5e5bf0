// Walks every way through the interrogations before a player does: each has to end, with what was asked noted down.
#pragma once

#include "game/shell/translations.h"

#include <string>
#include <vector>

std::vector<std::string> check_talks(const std::string& folder);
std::vector<int> talk_lines();      // the numbers of all that can be said, in the order of their rows: as the talks go
int free_talk_line();               // a number that no line has yet
said_lines said_in_talks();
