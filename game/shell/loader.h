// Changing rooms. Every way leads through room_loader, which brings the pictures that the next room needs and stays only
// as long as that takes. The last call in a frame wins; the frame runs to its end. Music is the caller's business.
#pragma once

#include "engine/handles.h"

void go_to_room(room target);      // built afresh, also while the same room sleeps under an overlay
void open_overlay(room overlay);   // this room sleeps beneath it, whole; stage.beneath() names it
void return_from_overlay();        // that room goes on where it was
