// The whole view in one colour, for pictures that come out of the dark or go into it.
#pragma once

void cover_view(int colour, double alpha = 1);
