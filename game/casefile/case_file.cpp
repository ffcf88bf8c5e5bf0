#include "game/casefile/case_file.h"

#include "game/common.h"
#include "game/shell/loader.h"
#include "game/state/state.h"

void open_case_file(int card) {
    audio.pause_all({session.music1, session.music2, session.music3});      // music goes on over the file
    audio.play(sound_open_notes, 10);
    state.notes[0] = card;
    open_overlay(room_notes);
}
