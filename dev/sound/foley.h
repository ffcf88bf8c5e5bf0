// What noises are made of: air, falling weight, struck things, and many small sounds at once.
#pragma once

#include "instruments.h"

#include <span>
#include <utility>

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
        const double at = from + (to - from) * luck.roll();
        mix(into, make(), at);
    }
}

void clear_depths(samples& s, float hz);                    // what is felt more than heard
samples in_room(samples dry, room where, float away);      // longer by what the room answers

// Short scenes that come up again and again.
samples quiet(double seconds);
samples cloth(double seconds, float force, dice& luck);
samples paper(double seconds, float force, dice& luck);
samples rush(double seconds, float from, float to, float force, dice& luck, float loudest = .6f);  // something passes by
samples crash(stuff of, int pieces, double seconds, float low, float high, float force, dice& luck);
samples notes(instrument with, std::initializer_list<std::pair<float, double>> all, float force, double lasts = .5,
              float away = .12f, room where = room::chamber);

// How to make a noise, by the beginning of its name, so that variants share one. `peak` is how loud it gets.
struct noise {
    std::string_view name;
    float peak;
    samples (*make)(double seconds, dice& luck);
};
std::span<const noise> signals();
