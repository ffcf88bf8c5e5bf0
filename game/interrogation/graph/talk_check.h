// Walks every way through the interrogations before a player does: each has to end, with what was asked noted down.
#pragma once

#include "game/shell/translations.h"

#include <string>
#include <vector>

std::vector<std::string> check_talks(const std::string& folder);
int talk_lines();                   // how many were checked
int free_talk_line();               // a number that no line has yet
said_lines said_in_talks();
