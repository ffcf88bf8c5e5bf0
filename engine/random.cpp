#include "engine/random.h"

#include <chrono>
#include <random>

namespace {
std::mt19937_64 generator{1};
bool pinned = false;
}  // namespace

void seed_random(std::uint64_t seed) { generator.seed(seed); }

void seed_random_from_clock() {
    if (!pinned) seed_random(static_cast<std::uint64_t>(std::chrono::system_clock::now().time_since_epoch().count()));
}

void pin_random(std::uint64_t seed) {
    pinned = true;
    seed_random(seed);
}

// Worked out by hand, since the standard's distributions differ between libraries and a play must be repeatable.
double random_below(double end) { return static_cast<double>(generator() >> 11) * 0x1.0p-53 * end; }
double random_between(double from, double to) { return from + random_below(to - from); }

int random_whole(int from, int to) {
    if (to <= from) return from;
    return from + static_cast<int>(random_below(static_cast<double>(to) - from + 1));
}
