// What stands above somebody whose menu is open: talk, dive, arrest; then the question whether it's worth the time. Beside a
// dive stands how hard it will be.
#pragma once

#include "game/mindsurf/dive.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"

inline constexpr double menu_y = -260;          // the menu, from the person
inline constexpr double question_y = -330;      // the question, which leaves his face free

// What it takes, in units of the day; a dive: dive_takes.
inline constexpr int all_day = 1000;
int price_of_talk(const obj_npc& p);

void draw_person_menu(const obj_npc& p);

// A mind is as hard as the colours of the bullets that count in it are weak.
struct mind_strength {
    std::array<int game_state::*, 3> counted{};
    int hard = 0, medium = 0, easy = 0;         // below these sums; 0: it never is
};
// In a box at this place, its words `words_y` from there. session.difficulty tells it to the dive: 0 to 3.
void draw_difficulty(const mind_strength& of, double x, double y, double words_y);
