// What is said in the game on the television, card by card, and where a press leads from there.
#pragma once

namespace chapter {
enum number { title, intro, walk, encounter, fight, ending, credits, count };
}

// The cards of the fight where something happens.
namespace fight_card {
enum number { blow = 4, cuffs_go_on = 7, will_break_free = 8, has_broken_free = 9, struggles_in_vain = 10, arrested = 11 };
}

struct game_card {
    int in = chapter::title, card = 0;
    int text = -1;                  // of the words of the game; -1: nothing is said
    int to_justice_man = -1;        // … if the hidden hero plays and hears something else
    int next = 0;                   // card; 0 with no next chapter: a press does nothing, the card passes by itself
    int lower = 0;                  // the card that follows the lower of two answers; 0: there is nothing to choose
    int next_chapter = 0;
};

// Nothing is said on a card that isn't there, and no press counts.
const game_card& card_of(int chapter, int number);
