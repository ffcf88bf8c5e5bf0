// What noises are made of: air, falling weight, struck things, and many small sounds at once.
#pragma once

#include "instruments.h"

// Air that rushes through a gap: noise around a pitch. The sharper, the more it whistles.
samples air(double seconds, const line& hz, const line& loud, float sharpness, dice& luck);
// A tone that glides, with overtones that fall off as 1, 1/2, 1/3 …
samples glide(double seconds, const line& hz, const line& loud, int overtones = 1);
samples thud(float hz, float force);                       // something heavy
samples click(float hz, float force);                      // something small and hard
samples bubble(float hz, float force);
samples creak(double seconds, const line& hz, float force, dice& luck);

enum class stuff { timber, iron, tin, glass, stone };
samples knock(stuff of, float hz, float force);

// Many small sounds at chance moments.
template <class Make>
void scatter(samples& into, double from, double to, int times, dice& luck, Make make) {
    for (int i = 0; i < times; ++i) {
        const double at = from + (to - from) * static_cast<double>(luck.roll());
        mix(into, make(), at);
    }
}

samples in_room(samples dry, room where, float away);      // longer by what the room answers
