// Lets the mixer be heard, through OpenAL. The mixer's time is the game's; the speaker follows it. Without a sound card
// or a sound's file there is silence, said once in the log, and the game goes on.
//
// How long a sound lasts is what its manifest says. A file that is a little longer rings out, a shorter one is followed
// by silence, and a loop repeats at its own file's end.
#pragma once

#include "engine/device/devices.h"

#include <vector>

void speaker_open(const content_folders& content);
void speaker_frame();                  // after each frame of the game
void speaker_close();

// In place of speaker_open(), for tests: there is no sound card, and whoever asks gets the next samples, left
// and right in turn, 44100 of each a second.
void speaker_listen(const content_folders& content);
std::vector<float> speaker_hear(int samples);
