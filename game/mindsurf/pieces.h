// The pieces on the board, drawn from the run as it stands: they are no instances of their own.
#pragma once

void make_piece_painters();         // once a run: they draw between the other things of the room

// How far the brain and its blocks swing when they come to rest, by the frames that are left of it.
struct swing { double angle = 0, yscale = 1; };
