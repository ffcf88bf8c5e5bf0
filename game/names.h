// What scripted plays know of the game by name: the game-state record, the settings and the session.
#pragma once

#include "engine/plays/play.h"

play_names game_names();
