// The saved game. There is one; it is written by itself at many moments and goes on where it was. Everybody saves and
// loads by these calls, nobody else touches the file.
#pragma once

#include "game/state/game_save.h"

void SaveGameData(save_kind kind);

// A place that is entered calls this once, when everybody stands where he belongs. It saves; after a load it doesn't, but
// puts back the scene that was saved. True: such a scene goes on now, and the place starts none of its own.
// An interrogation calls it first of all, and restore_interrogation() last of all.
bool save_or_restore_place();
bool restore_interrogation();
bool restoring_scene();       // before that call: will it put a scene back?

// --- from the title to the saved place ------------------------------------------------------------------------------
void LoadContinueGameData();  // session.continuegame: is there a game that can go on? False also for a damaged one
room ContinueRoom();          // loads everything and tells where the game goes on; none for one saved before its first place
bool LoadGameData(int kind);  // 0: loads everything and goes there; 1: only the scene; 2: only the interrogation
void begin_place_again();     // as it was saved, but without the scene that went on in it

void draw_blade();            // a new game masks the numbers of its saves with a new factor
