// The beat of a dive: frames counted down, held to the music. Its corrections come in the middle of a beat, where nothing
// on the board moves.
#pragma once

#include <optional>

struct beat_clock {
    int cyclelenght = 23;           // frames of a beat, less one
    double beat_seconds = .8;
    int cycle = 23;                 // frames left of this beat; bullets move in the frame after 0

    bool waitformusic = true;       // stands still
    bool catchupwithmusic = false;  // steps twice
    bool comeback = false;          // the music went on without the board: waits until they meet again
    bool has_begun = false;         // with the loop's first beat

    int middle() const { return cyclelenght / 2; }

    // Once a frame, before the clock steps. The music is where its loop is, in seconds; none: it doesn't play.
    void scr_syncup(std::optional<double> music);

    int steps() const { return waitformusic ? 0 : catchupwithmusic ? 2 : 1; }
    bool step();                    // true: a beat begins
};
