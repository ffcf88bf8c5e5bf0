// Where the cells of the two grids lie, for the hand as for the eye: six things in each of three rows, and the topics in seven
// rows of four and five by turns. Cells count from 1, row by row.
#pragma once

#include "game/common.h"

enum class grid { stuff, topics };
enum class neighbour { right, left, below, above };

struct cell_centre { double x, y; };
cell_centre centre_of(grid g, int cell);
int cells_in(grid g);

enum { not_there, can_be_asked, was_asked };            // as state.item and state.topic have it during a talk
int what_is_in(grid g, int cell);
int first_full_cell(grid g);                            // with what the detective has, whether it can still be asked or not; 0: none
int first_to_ask(grid g);                               // … and can still be asked; 0: none

int cell_under_pointer(grid g);                         // 0: none
int cell_beside(grid g, int cell, neighbour which);     // the next one that way with something in it; beyond the last it begins anew
box place_of_back_button();
