// Samples and what can be done to them: the ground that the band, the voices and the noises stand on.
#pragma once

#include <cmath>
#include <complex>
#include <cstdint>
#include <initializer_list>
#include <string_view>
#include <vector>

constexpr int rate = 32000;              // samples a second, everywhere
constexpr float instant = 1.f / rate;    // from one sample to the next
constexpr float turn = 6.2831853f;

using samples = std::vector<float>;
struct stereo { samples left, right; };

inline int count(double seconds) { return static_cast<int>(std::lround(seconds * rate)); }

// Random numbers that come out the same whatever else is made, and in whatever order.
class dice {
public:
    explicit dice(std::string_view seed);
    float roll() { return static_cast<float>(next() >> 40) * 0x1p-24f; }           // 0 to 1
    float roll(float from, float to) { return from + (to - from) * roll(); }
    float noise() { return roll(-1, 1); }
    int pick(int n) { return static_cast<int>(roll() * static_cast<float>(n)); }
    bool chance(float of_one) { return roll() < of_one; }

private:
    std::uint64_t next() {
        state ^= state << 13, state ^= state >> 7, state ^= state << 17;
        return state;
    }
    std::uint64_t state;
};

// A line through points of (seconds, value), level before the first and after the last.
class line {
public:
    struct point { double at; float value; };
    line(float level) : points{{0, level}} {}
    line(std::initializer_list<point> through) : points(through) {}
    explicit line(std::vector<point> through) : points(std::move(through)) {}
    float operator()(float seconds) const;

private:
    std::vector<point> points;
};

// Lets pass what is below, around and above a pitch. A sharpness of 0.7 is none, 10 rings.
class filter {
public:
    void tune(float hz, float sharpness = .7f);
    void take(float in);
    float low = 0, band = 0, high = 0;

private:
    float g = 0, k = 1, a = 1, first = 0, second = 0;
};

void fourier(std::vector<std::complex<float>>& all, bool back = false);  // the length is a power of two

float peak(const samples& s);
float loudness(const samples& s);        // root mean square of what the ear takes notice of
void scale(samples& s, float by);
void mix(samples& into, const samples& what, double at = 0, float gain = 1);   // grows as far as is needed
void fade(samples& s, double in, double out);
// The end of the recording is laid over its beginning, so that what is left goes round without a seam.
void close_ring(samples& s, double overlap);

// What a room answers: noise that dies away, the high notes first.
enum class room { chamber, hall, far };
// Adds a room's answer to what was sent there. In a ring the answer to the end is heard at the beginning.
void answer(stereo& heard, const samples& sent, room where, bool ring);
