// The cards that explain the game. Each opens once, over the room, when its subject first matters; from then on the case file
// lists it. They are known by their numbers:
//
//      2 people            8 walking       14 now his mind         20 house searches    26 the case file
//      3 to 6, 22 the      9 doors         15 out of time          21 the last day      27 quick notes
//        first dive       11 looking       16 three doors          23, 24 later dives
//                         13 after a talk  17 without dives        18 the aim of it all 25 running
#pragma once

struct tutorial_card;

const tutorial_card* card_numbered(int number);     // nullptr: there is none
void unlock_card(int number);                       // … and the one that belongs to it, for the list
bool card_is_unlocked(int number);                  // it was on show once
int page_after(int number, bool from_list);         // some have a second page; 0: none

// In the middle of the paper. `frame` runs on: the pictures move.
void draw_tutorial_card(const tutorial_card& card, double frame);
