// What the screen of an interrogation consists of; screen.cpp puts it together.
#pragma once

#include "game/common.h"
#include "game/interrogation/interview.h"

void draw_line(const interview& i);             // what is said, or the two thoughts
void draw_menu(const interview& i);             // the three ways on, or a grid
void draw_caption(const interview& i);          // above a grid, with its way back
void draw_figures(interview& i);                // their poses move on
void draw_announcement(const interview& i);     // a topic that has been learned, a thing that was handed over

void draw_light_behind_thoughts(const interview& i);
void draw_foreground(const interview& i);
void draw_black_out(const interview& i);
