// The rooms that a save can lead into.
#pragma once

#include "engine/handles.h"

bool can_continue_in(room r);
bool can_return_to(room r);          // after an interrogation or a dive
bool can_restore_scene_in(room r);   // also in the middle of a scene
