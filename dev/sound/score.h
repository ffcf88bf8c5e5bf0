// A piece of music while it is being played: bars, chords, and the tape on which every player leaves notes.
#pragma once

#include "instruments.h"

#include <array>
#include <string>
#include <string_view>
#include <vector>

struct chord {
    char sign;
    int root;                            // semitones above C
    std::array<int, 5> tones;            // the root first, then what gives the chord its colour
    bool has(int note) const;
};

struct written_note { int bar; double eighth, eighths; int note; };

struct score {
    // The sheet has a sign a bar for the chords, again and again. With bar lines it has the tune, too: `D D4-A4--B4..` is
    // a bar of D minor with a cell an eighth, where `-` holds the note and `.` is a rest.
    score(std::string_view name, double seconds, double beat, int eighths, std::string_view sheet, bool ring);

    const double seconds, beat;
    const int eighths;                   // in a bar: 8, or 5 where the bars last two seconds
    const int bars;
    std::string chords;                  // a sign a bar, again and again
    std::vector<written_note> tune;      // of its own, if it has one
    const bool ring;                     // the end goes on into the beginning
    double swing = 0;                    // by how much of itself every first eighth of a beat is longer
    dice luck;

    double at(int bar, double eighth) const;
    double bar_seconds() const { return at(1, 0); }
    const chord& chord_at(int bar) const;
    int second_stress() const { return eighths == 5 ? 3 : 4; }

    // The nearest tone of the bar's chord at or above `from`; `up` steps further up in the chord.
    int tone(int bar, int from, int up = 0) const;
    // A tune without chords, again and again: notes that hurt over the bar's chord give way to it.
    void sing(std::string_view bars);
    bool rests(int bar, double eighth) const;                // the tune does, from there to the bar's end

    // side: -1 is left, 1 is right. `away` is how much of it the room answers.
    void play(const samples& s, double at, float side = 0, float away = .3f);
    void hold(choir who, int note, double at, double seconds, double rise, double fall, float force, float away = .4f);

    stereo heard;
    samples sent;

private:
    void read(std::string_view sheet);
    void write(int bar, std::string_view cells);
    int fitted(const written_note& n, int rises, int from) const;
    template <class Sample> void lay(double at, std::size_t length, Sample sample);
};

// Somebody in the band, who plays from one bar to another.
struct player {
    std::string_view name;
    void (*play)(score&, int from, int to);
};
const player* find_player(std::string_view name);
