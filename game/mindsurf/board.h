// The board of a dive: what lies and moves on it, and what a frame does to it. It knows neither stage nor screen nor sound:
// whoever shows it looks at its pieces and at what `happened`. The clock, the countdown and the way to the flag are surf.h's.
//
// Bullets come in along the lanes, a cell a beat, and drill into the brain; each leaves a block in the ring. Three blocks of a
// colour in a line clear. A dark orb wipes all blocks off, unless the quarter of the brain that it meets has a barrier.
#pragma once

#include "game/mindsurf/cells.h"

#include <array>
#include <vector>

inline constexpr int dark_orb = 5;                      // the farbe that is no colour

struct mind_bullet {
    int feld = 0;                   // a lane's cell; the board turns without it
    int farbe = 0;                  // 1 purple, 2 red, 3 yellow, 4 cyan, 5 a dark orb
};

struct mind_drill {
    int feld = 0;                   // where its bullet reached the brain; turns with the board
    int farbe = 0;
    int start_angle = 0, start_turn = 0;
    long since = 0;                 // frames, like all times here
    long implants = 0;              // put off while the board turns
    long ends = -1;                 // known once it has implanted
};

struct centre_bullet {              // follows a clearing and fills the middle again
    int farbe = 0;
    long since = 0, implants = 0;
};

struct mind_block {
    enum state { normal, clearing, wiped };
    int feld = 0;                   // the centre or a cell of the ring
    int farbe = 0;
    bool fresh = true;              // until the next beat, and no part of any line
    int level = 1;                  // 1 to 3: how often the same colour came on top
    bool replaced = false;          // another one lay here
    int mode = 0;                   // the direction of its line: 0 none, 1 row, 2 column, 3 falling, 4 rising
    state check = normal;
    int start_angle = 0, start_turn = 0;
    long since = 0;
    long changed = 0;               // when it began to clear or was wiped
};

struct brain_quarter {              // in the order of their names: right, down, left, up
    int position = 0;               // the side that it faces now, counted the same way
    bool barrier = false;
    long struck = -1000;            // when a bullet last drilled into it or broke on it
};

struct happening {
    enum what {
        drilling,                   // a drill has begun, or the centre bullet is about to arrive
        implanted,                  // number: how well it lies. 0: another colour is lost for it; else its
                                // level, and 3 if it fills a line
        line,                       // full, and the first of its series
        clearing,                   // a block begins to; number: its mode
        shines, bursts,             // … and goes on; number: its mode, and what level is left
        points,                     // number: added to the countdown
        combo,                      // number: levels cleared together, 4 or more
        wipes, absorbed,            // a dark orb: all blocks go, or a barrier does
        thrown_off,                 // a bullet that the end of the run catches
        turned_left, turned_right,
        stays,                      // he can't turn it yet
        arrived,                    // … and come to rest
        beat, tick,                 // tick: the countdown went down
        help, checkpoint,           // number: of the page; of the checkpoint
        judged,                     // without play: whether the bullets are strong enough, shortly before the end
        sprint, won, lost
    } is;
    int feld = 0, farbe = 0, number = 0;
    cells::spot at;                 // where, if somewhere on the board
};

struct brain_board {
    std::vector<mind_bullet> bullets;
    std::vector<mind_drill> drills;
    std::vector<centre_bullet> centre_bullets;
    std::vector<mind_block> blocks;                     // the oldest first, one a cell
    std::array<brain_quarter, 4> quarters{{{0}, {1}, {2}, {3}}};
    int turn = 0;                   // degrees, counter-clockwise
    int wait = 0;                   // 1 while it turns left, 2 right: bullets go on, but nothing drills, implants or clears
    int last_turning = 0;           // 0 left, 1 right
    int combocount = 0;             // levels of the blocks cleared in this beat
    int countdown = 0;
    int untouched = 0;              // frames since it was last turned
    long frame = 0;
    std::vector<happening> happened;                    // in this frame

    // --- what the game says about this run ---
    std::array<int, 5> bullet_level{};                  // by farbe: what a cleared block is worth
    bool easy = false;
    bool barriers = false;                              // clearings raise them: he knows dark orbs
    int centre_fills_from = -1000;                      // the beat from which clearings are followed by a centre bullet
    int level = 0;                                      // the beat's number
    bool decided = false;                               // it is won or lost: nothing implants any more

    // --- a frame, in this order; `beat`: the clock showed 0 ---
    void begin_step(bool beat);
    void alarms();
    void step(bool beat);
    void end_step();

    void scr_newbullet(int lane, int farbe);            // an orb comes only while there is a barrier for it
    void scr_randombullet(const std::array<int, 5>& of, bool middle);
    void turn_left();
    void turn_right();
    void stay();                                        // it only trembles: he hasn't learned to turn it
    void forget_combo();                                // once its points are counted
    void throw_all_off();

    cells::spot place_of(int feld) const;               // of what turns with the board, on the way, too
    int darkness() const;                               // of the brain while blocks are wiped: 0, 1 half, 2 dark
    double asleep() const;                              // up to 1: nobody has turned it for a long time, and its blocks grow pale
    const mind_block* block_at(int feld) const;
    brain_quarter& facing(int side);

    void tell(happening::what is, int feld = 0, int farbe = 0, int number = 0);

private:
    struct reward { long due = 0; cells::spot at; int farbe = 0, punkte = 0; };

    void find_lines(const mind_block& middle);
    void raise_barriers(int middle);
    void begin_series(const mind_block& middle);
    void start_clearing(mind_block& b);
    void go_on_clearing();
    void pay(const reward& r);
    void go_on_turning();
    void send_centre_bullet();
    void drill(mind_drill& d);
    void implant(mind_block b);
    bool fills_line(const mind_block& b) const;
    void wipe();
    void reach_brain(const mind_bullet& b);
    void rename_cells(int (*turned)(int), int positions);
    mind_block* find_block(int feld);

    std::vector<reward> rewards;
    long series_until = -1;         // a line is full, and its centre bullet not yet sent
    int farbspeicher = 0;           // … of this colour
    long wipe_began = -1000;
    int rest = 0;                   // the angle at which the cells have the names they have
};
