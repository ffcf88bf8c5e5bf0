// The saved game as text: one flat JSON object. All numbers but the factor itself are multiplied by session.blade.
#pragma once

#include "engine/handles.h"
#include "engine/store/json.h"

#include <optional>
#include <string>

enum save_kind {
    new_game_save = -1,       // before the first place
    place_save = 0,           // a place is entered, or left for an interrogation or a dive: goes on at its entrance
    scene_save = 1,           // goes on in the middle of an inspection or a scene
    interrogation_save = 2,   // goes on in the middle of an interrogation
};

std::string scr_save(save_kind kind);

// What comes back from disk may be damaged or foreign. Each value is checked; one that makes no sense counts as missing.
// What can't be gone on with changes nothing.
struct saved_place {
    save_kind kind;
    room where;                // none: saved before the first place
};
std::optional<saved_place> scr_load(const flat_record& save);    // the whole record
bool scr_load_continue_data(const flat_record& save);            // the factor and session.continuegame; false: no game to continue
bool scr_load2(const flat_record& save);                         // the scene: all of it or nothing
bool scr_load3(const flat_record& save);                         // the interrogation, likewise
