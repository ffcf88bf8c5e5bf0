#include "tests/mindsurf/players.h"

#include <algorithm>

namespace {

constexpr int ring[]{11, 12, 22, 23, 33, 34, 44, 41}, centre = 8;
constexpr int lines[][3]{{1, 2, 3}, {3, 4, 5}, {5, 6, 7}, {7, 0, 1}, {0, 8, 4}, {2, 8, 6}, {1, 8, 5}, {3, 8, 7}};
constexpr int beats_ahead = 4;

int place_in_ring(int feld) { return static_cast<int>(std::find(std::begin(ring), std::end(ring), feld) - ring); }

struct coming { int place = 0, side = 0, farbe = 0; };          // as the board stands now

// The brain as it will be, as far as he can tell.
struct outlook {
    std::array<int, 9> farbe{}, level{};
    std::array<bool, 4> barrier{};                              // by side, counter-clockwise from the right
    const std::array<int, 5>* worth = nullptr;
    bool grows_barriers = false;

    void put(int place, int colour) {
        level[place] = farbe[place] == colour ? std::min(level[place] + 1, 3) : 1;
        farbe[place] = colour;
    }

    void meet(const coming& c, int quarters) {                  // after so many quarter turns to the left
        if (c.farbe != dark_orb) return put((c.place + 16 - 2 * quarters) % 8, c.farbe);
        bool& met = barrier[(c.side + 8 - quarters) % 4];
        if (!met) farbe = {}, level = {};
        met = false;
    }

    double together(int colour, int combo, int blocks) const {  // the points of so many blocks
        double points = ((*worth)[colour] + 1) * blocks;
        for (int more_than = 3; more_than <= 9; ++more_than) points *= combo > more_than ? 1.5 : 1;
        return points;
    }

    double clear() {                                            // what it brings
        std::array<bool, 9> goes{};
        int colour = 0, combo = 0;
        for (const auto& l : lines) {
            if (!farbe[l[0]] || farbe[l[0]] != farbe[l[1]] || farbe[l[0]] != farbe[l[2]]) continue;
            for (int place : l) goes[place] = true;
            if (!colour) colour = farbe[l[0]];
            if (grows_barriers && l[1] != centre) barrier[l[1] / 2] = true;
            if (grows_barriers && l[1] == centre) barrier.fill(true);
        }
        for (int i = 0; i < 9; ++i) combo += goes[i] * level[i];
        double brings = 0;
        for (int i = 0; i < 9; ++i)
            if (goes[i]) brings += together(farbe[i], combo, 1), farbe[i] = level[i] = 0;
        if (colour) put(centre, colour);
        return brings;
    }

    double promise() const {                                    // of lines that lack one block
        constexpr double likely = .2;
        double p = 0;
        for (const auto& l : lines)
            for (int i = 0; i < 3; ++i) {
                const int a = l[i], b = l[(i + 1) % 3];
                if (farbe[a] && farbe[a] == farbe[b]) p += likely * together(farbe[a], level[a] + level[b] + 1, 3);
            }
        return p;
    }
};

using beats = std::array<std::vector<coming>, beats_ahead + 1>;

// The best that can come of it, and how far to turn for the next bullets.
double best_from(const outlook& now, const beats& to_come, int beat, int* quarters) {
    while (beat <= beats_ahead && to_come[beat].empty()) ++beat;
    if (beat > beats_ahead) return now.promise();
    double best = -1;
    for (int turned : {0, 1, 3, 2}) {                           // of equal ways the shortest
        outlook then = now;
        for (const coming& c : to_come[beat]) then.meet(c, turned);
        const double brings = then.clear() + best_from(then, to_come, beat + 1, nullptr);
        if (brings <= best) continue;
        best = brings;
        if (quarters) *quarters = turned;
    }
    return best;
}

outlook look_at(const brain_board& board) {
    outlook seen{.worth = &board.bullet_level, .grows_barriers = board.barriers};
    for (const mind_block& b : board.blocks) {
        const int place = b.feld ? place_in_ring(b.feld) : centre;
        if (b.check == mind_block::normal) seen.farbe[place] = b.farbe, seen.level[place] = b.level;
    }
    for (const mind_drill& d : board.drills)
        if (d.ends < 0 && d.farbe != dark_orb) seen.put(place_in_ring(cells::behind(d.feld)), d.farbe);
    for (const centre_bullet& c : board.centre_bullets) seen.put(centre, c.farbe);
    for (const brain_quarter& q : board.quarters) seen.barrier[(4 - q.position) % 4] = q.barrier;
    return seen;
}

int plan(const brain_board& board) {
    beats to_come;
    for (const mind_bullet& b : board.bullets) {
        const int first_cell = b.feld / 10 * 10 + 1;
        to_come[cells::distance_of(b.feld) - 1].push_back({place_in_ring(cells::behind(first_cell)), cells::side_of(b.feld) - 1, b.farbe});
    }
    int quarters = 0;
    best_from(look_at(board), to_come, 1, &quarters);
    return quarters;
}

}  // namespace

surf_input simple_player::hands(const surf_run& run) {
    constexpr int looks_at = 5, hand_needs = 4;                 // frames into the beat; between two presses
    if (rest > 0) --rest;
    if (run.clock.cycle == run.clock.cyclelenght - looks_at && planned_for != run.level && !run.board.wait)
        planned_for = run.level, turns_left = plan(run.board);
    if (!turns_left || rest || !run.may_turn()) return {};
    rest = hand_needs;
    const bool to_the_right = turns_left == 3;
    turns_left = to_the_right ? 0 : turns_left - 1;
    return {.left = !to_the_right, .right = to_the_right};
}
