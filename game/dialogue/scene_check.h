// Looks through all scenes before a player does: does each one hold what the game expects of it (content/scenes/plan.tsv),
// can every step be reached, does every way end? Faults come with file and row.
#pragma once

#include "game/shell/translations.h"

#include <string>
#include <vector>

std::vector<std::string> check_scenes(const std::string& folder);
// Does it on whatever way it is played: &act::shows_him, &act::opens_way_out?
struct act;
bool scene_always(int scene, bool act::*kind_of_act);
said_lines said_in_scenes();        // by those just checked
