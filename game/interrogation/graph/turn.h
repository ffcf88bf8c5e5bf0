// What the story makes of a line that has been read. The one place where interrogations change the record.
#pragma once

#include "game/interrogation/graph/talk_book.h"

struct talk_turn {
    int next = to_menu;             // a line, or one of talk_ends
    int reveals = 0;                // a topic that is announced first
    int gives = 0;                  // a thing that the detective gets, from 1
    bool tense = false, calm = false;
    bool music_goes_over = false, music_fades = false;
    bool new_path = false;
    sound heard;
};

talk_turn turn_after(int line, int thought);        // thought: of a choice, 0 the upper, 1 the lower
