// From a person's menu into the interrogation or into his mind, and how the detective finds himself beside him afterwards.
#pragma once

#include "game/world/characters/npc.h"

void zoom_into_detective();
void fade_into_mind();
void leave_closed_in_view();                // the next room opens as usual, and nothing holds the player
void note_way_back(const obj_npc& p);       // for the place that he will return to
void hand_over(obj_npc& p);                 // leaves the room
