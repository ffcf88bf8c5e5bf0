// Looks through all scenes before a player does: does each one hold what the game expects of it (content/scenes/plan.tsv),
// can every step be reached, does every way end? Faults come with file and row.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_scenes(const std::string& folder);
int scenes_written();               // of those just checked …
int scenes_planned();               // … and in the plan
