// A piece of music while it is being played: bars, chords, and the tape on which every player leaves notes.
#pragma once

#include "instruments.h"

#include <array>
#include <string>
#include <string_view>

struct chord {
    char sign;
    int root;                            // semitones above C
    std::array<int, 5> tones;            // the root first, then what gives the chord its colour
    bool has(int note) const;
};

struct score {
    score(std::string_view name, double seconds, double beat, int eighths, std::string_view chords, bool ring);

    const double seconds, beat;
    const int eighths;                   // in a bar: 8, or 5 where the bars last two seconds
    const int bars;
    const std::string chords;            // a sign a bar, again and again
    const bool ring;                     // the end goes on into the beginning
    dice luck;

    double at(int bar, double eighth) const { return (bar * eighths + eighth) * beat / 2; }
    double bar_seconds() const { return at(1, 0); }
    const chord& chord_at(int bar) const;
    int second_stress() const { return eighths == 5 ? 3 : 4; }

    // The nearest tone of the bar's chord at or above `from`; `up` steps further up in the chord.
    int tone(int bar, int from, int up = 0) const;

    // side: -1 is left, 1 is right. `away` is how much of it the room answers.
    void play(const samples& s, double at, float side = 0, float away = .3f);
    void hold(choir who, int note, double at, double seconds, double rise, double fall, float force, float away = .4f);

    stereo heard;
    samples sent;

private:
    template <class Sample> void lay(double at, std::size_t length, Sample sample);
};

// Somebody in the band, who plays from one bar to another.
struct player {
    std::string_view name;
    void (*play)(score&, int from, int to);
};
const player* find_player(std::string_view name);
