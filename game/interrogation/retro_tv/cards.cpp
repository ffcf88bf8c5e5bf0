#include "game/interrogation/retro_tv/cards.h"

#include <algorithm>
#include <iterator>

namespace {

using namespace chapter;

constexpr game_card cards[] = {
    {.in = intro, .card = 1, .text = 1, .to_justice_man = 37, .next = 2},
    {.in = intro, .card = 2, .text = 2, .next = 3},
    {.in = intro, .card = 3, .text = 3, .next = 4},
    {.in = intro, .card = 4, .text = 4, .next = 5},
    {.in = intro, .card = 5, .text = 5, .next = 6, .lower = 8},
    {.in = intro, .card = 6, .text = 6, .next = 7},
    {.in = intro, .card = 7, .text = 7, .to_justice_man = 38, .next_chapter = walk},
    {.in = intro, .card = 8, .text = 8, .next_chapter = credits},

    {.in = encounter, .card = 1, .text = 10, .next = 2},
    {.in = encounter, .card = 2, .text = 11, .next = 3},
    {.in = encounter, .card = 3, .text = 12, .to_justice_man = 42, .next = 4},
    {.in = encounter, .card = 4, .text = 13, .next = 5},
    {.in = encounter, .card = 5, .text = 14, .next = 6},
    {.in = encounter, .card = 6, .text = 15, .to_justice_man = 43, .next = 7},
    {.in = encounter, .card = 7, .text = 16, .next_chapter = fight},

    {.in = fight, .card = 0},
    {.in = fight, .card = 1, .text = 18, .next = 2},
    {.in = fight, .card = 2, .text = 19, .next = 3, .lower = 6},
    {.in = fight, .card = 3, .text = 20, .next = 4},
    {.in = fight, .card = fight_card::blow},
    {.in = fight, .card = 5, .text = 21, .next = 12},
    {.in = fight, .card = 6, .text = 22, .next = 7},
    {.in = fight, .card = fight_card::cuffs_go_on},
    {.in = fight, .card = fight_card::will_break_free},
    {.in = fight, .card = fight_card::has_broken_free, .text = 23, .next = 12},
    {.in = fight, .card = fight_card::struggles_in_vain},
    {.in = fight, .card = fight_card::arrested, .text = 24, .next_chapter = ending},
    {.in = fight, .card = 12, .text = 25, .next = 2},

    {.in = ending, .card = 1, .text = 26, .to_justice_man = 39, .next = 2},
    {.in = ending, .card = 2, .text = 27, .next = 3},
    {.in = ending, .card = 3, .text = 28, .next = 4},
    {.in = ending, .card = 4, .text = 29, .to_justice_man = 40, .next = 5},
    {.in = ending, .card = 5, .text = 30, .to_justice_man = 41, .next = 6},
    {.in = ending, .card = 6, .text = 31, .next = 7},
    {.in = ending, .card = 7, .text = 32, .to_justice_man = 44, .next = 8},
    {.in = ending, .card = 8, .text = 33, .to_justice_man = 45, .next_chapter = credits},
};

constexpr game_card nothing{};

}  // namespace

const game_card& card_of(int chapter, int number) {
    const auto found = std::find_if(std::begin(cards), std::end(cards),
                                    [&](const game_card& c) { return c.in == chapter && c.card == number; });
    return found == std::end(cards) ? nothing : *found;
}
