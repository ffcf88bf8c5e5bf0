#include "game/mindsurf/beat_clock.h"

#include <cmath>

void beat_clock::scr_syncup(std::optional<double> music) {
    constexpr double heard_later = .025, in_the_middle = .4;      // seconds: of the sound, into each beat of the music
    constexpr double loose = .03, tight = .01, rounding = 1e-6;

    if (music && !has_begun) has_begun = true, waitformusic = false;
    if (!has_begun) return;

    const double t = music.value_or(0) - heard_later;
    const double early = std::floor(t / beat_seconds) * beat_seconds + in_the_middle - t;   // below 0: late
    const bool in_step = std::abs(early) <= loose + rounding;

    if (cycle != middle()) {
        const bool near = std::abs(cycle - middle()) <= 2;
        if (music && !comeback && near && std::abs(early) < tight - rounding) cycle = middle();
        catchupwithmusic = false;
    } else if (!music) {
        waitformusic = true;
    } else if (comeback) {
        waitformusic = !in_step;
        comeback = !in_step;
    } else {
        waitformusic = !in_step && early > 0;
        catchupwithmusic = !in_step && early < 0;
    }
}

bool beat_clock::step() {
    if (--cycle >= 0) return false;
    cycle = cyclelenght;
    return true;
}
