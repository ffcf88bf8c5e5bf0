// Looks through the things to look at: does each stand somewhere, and has it a flag of its own?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_things(const std::string& content_folder);
