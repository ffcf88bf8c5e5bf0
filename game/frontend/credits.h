// Looks through content/credits.tsv, as the roll reads it.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_credits(const std::string& file);
