// The interrogation as it is seen. Nothing here decides anything: it draws what stands in the record and in the interview.
#pragma once

#include "game/interrogation/interview.h"

// A line begins, or the language has changed: breaks its words into rows, and finds a place for its bubble.
void lay_out_line(interview& i);

void draw_behind(const interview& i);       // Draw: what moves behind the two
void draw_interview(interview& i);          // Draw End: everything else; the figures' poses move on
