// A run through somebody's mind, computed without a screen: the clock, the beat table, the countdown and the way to the flag,
// on top of the board. It reads where the music is and what the player presses, a frame at a time, and tells what happened:
//
//     surf_run run(begin_surfing(state.whose_mind()));
//     run.run_frame({.music = audio.position(m_fast), .left = pressed});
//     for (const happening& h : run.board.happened) …
#pragma once

#include "game/mindsurf/beat_clock.h"
#include "game/mindsurf/board.h"
#include "game/mindsurf/level.h"

#include <optional>

// What the game says before the first frame.
struct surf_start {
    int subject = 0;                // mind::subject
    surf_level level;
    int first_beat = 0;
    int countdown = 0;
    std::array<int, 5> bullet_level{0, 2, 2, 2, 2};     // by farbe
    bool easy = false;
    bool barriers = false;          // he has met dark orbs, or will now
    bool nobsmode = false;          // the strength of his bullets decides, without play
};

struct surf_input {
    std::optional<double> music;    // where its loop is, in seconds; none: it doesn't play
    bool left = false, right = false;
};

inline constexpr int judged_at = -78;       // the beat at which a run without play tells whether his bullets are strong enough

struct surf_run {
    enum outcome { running, won, lost };

    explicit surf_run(const surf_start& from);
    void run_frame(const surf_input& now);

    brain_board board;              // its countdown, its `happened`
    beat_clock clock;
    surf_start start;

    int level = 0;                  // the beat's number
    int time = 0;                   // frames; anew from the end of the run
    outcome winloose = running;
    double surfer_x = 300;
    bool autocomplete = false;      // he sprints: the countdown lasts to the flag in any case
    std::array<bool, 2> req{};      // the bullets are strong enough: level.needs

    bool is_final() const { return start.level.music == dive_music::final; }
    bool may_turn() const;

private:
    bool knows_turning() const;
    void run_clock(std::optional<double> music);
    void surf_on(bool first);        // of this frame
    void count_down();
    void begin_beat();
    void play_row(const beat_row& row);
    void decide_without_play();
    void end(outcome how);

    int surf = 0;                   // the way so far: six make a step
    int countdowncycle = 0;
};

// The start of a dive into this mind, by the game's record, which also notes what comes only once.
surf_start begin_surfing(int subject);
