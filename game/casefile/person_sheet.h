// What the detective has written about somebody: photograph, name, what was done with him, what was found out. On the left
// page of the case file it lies at 0, 0; the quick notes lay up to three beside each other.
#pragma once

#include "game/casefile/cards.h"

void draw_person_sheet(double x, double y, const person_card& c, const std::string& info);

void draw_photograph(double x, double y, const person_card& c);     // whoever sits in the cell has it written across
