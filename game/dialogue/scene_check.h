// Looks through all scenes before a player does: does each one hold what the game expects of it (content/scenes/plan.tsv),
// can every step be reached, does every way end? Faults come with file and row.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_scenes(const std::string& folder);
// Does it on whatever way it is played: &act::shows_him, &act::opens_way_out?
struct act;
bool scene_always(int scene, bool act::*kind_of_act);
std::vector<std::string> translations_that_wait();          // of those just checked: missing ones, and stale ones with file and row
