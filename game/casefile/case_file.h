// The case file: the detective's notebook, or one card that explains something, in a room of its own over the sleeping one.
//
//     open_case_file();            // the notebook
//     open_case_file(11);          // a card; content/ and tutorial_cards.h tell which
//
// It pauses every sound. Whoever opens it lets them go on when his room wakes: the exploration screen does so by its alarms.
#pragma once

void open_case_file(int card = 0);

// The day that he waits for on the page of the day, 0 the next morning. Whoever ends the day leads there and sets it back.
inline int skipto = 0;
