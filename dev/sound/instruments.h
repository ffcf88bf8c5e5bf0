// The band's instruments. Notes are numbered in semitones, with 60 for the middle C.
#pragma once

#include "waves.h"

inline float pitch_of(float note) { return 440 * std::exp2((note - 69) / 12); }

// Something that is struck and rings: what sounds in it, each with how long it takes to die down to a third.
struct partial { float ratio, level, seconds; };
samples strike(float hz, const std::vector<partial>& partials, double seconds);

// A note with a peak of about `force`; it may ring on a little after its `seconds`.
using instrument = samples (*)(float note, double seconds, float force);
samples piano(float note, double seconds, float force);   // with felt between hammer and string
samples bell(float note, double seconds, float force);
samples toy(float note, double seconds, float force);     // a musical box
samples wood(float note, double seconds, float force);    // bars struck with a soft mallet
samples strings(float note, double seconds, float force); // plucked with a finger
samples bass(float note, double seconds, float force);
samples reed(float note, double seconds, float force);
samples lead(float note, double seconds, float force);
samples hum(float note, double seconds, float force);     // of a machine
samples chip(float note, double seconds, float force);    // of a retro game
samples chip_bass(float note, double seconds, float force);

samples kick(float force);
samples clap(float force);
samples hat(float force);
samples brush(float force);
samples tick(float note, float force);

// Sounds that go on for as long as one likes: many players at once, no two quite alike.
enum class choir { bows, voices, glass, air, depth };
const stereo& held(choir who, int note);                  // goes round without a seam
