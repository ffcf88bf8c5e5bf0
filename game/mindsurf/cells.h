// Where things are on the board of a dive. A cell's code, `feld`, says it:
//
//                 215 … 211                  0                the brain's centre
//                    23 22 12                11 22 33 44      the middles of its right, top, left and bottom side
//     315 … 311      33  0 11   111 … 115    12 23 34 41      its corners
//                    34 44 41                121 … 125        side, lane and distance from the brain
//
// Lanes are counted counter-clockwise, like the sides.
#pragma once

namespace cells {

enum side { right = 1, top, left, bottom };

inline constexpr int centre_x = 959, centre_y = 689, size = 126;
inline constexpr int entry = 5;                        // the distance at which bullets appear

constexpr int side_of(int feld) { return feld / 100; }             // of a lane's cell
constexpr int lane_of(int feld) { return feld / 10 % 10; }
constexpr int distance_of(int feld) { return feld % 10; }

constexpr int next_side(int side) { return side % 4 + 1; }          // counter-clockwise
constexpr int side_before(int side) { return (side + 2) % 4 + 1; }

// A quarter turn of the board gives each cell another one's place.
constexpr int turned_left(int feld) {
    if (feld >= 100) return next_side(side_of(feld)) * 100 + feld % 100;
    return feld ? next_side(feld / 10) * 10 + next_side(feld % 10) : 0;
}
constexpr int turned_right(int feld) { return turned_left(turned_left(turned_left(feld))); }

// Where a drill in the lane's first cell leaves its block: the side's middle, or the corner that the lane touches.
constexpr int behind(int lane_cell) {
    const int side = side_of(lane_cell), lane = lane_of(lane_cell);
    if (lane == 2) return 11 * side;
    return lane == 1 ? 10 * side + next_side(side) : 10 * side_before(side) + side;
}

struct spot { int x = 0, y = 0; };

constexpr spot spot_of(int feld) {
    if (!feld) return {centre_x, centre_y};
    const bool in_lane = feld >= 100;
    int i = in_lane ? 1 + distance_of(feld) : 1, j = in_lane ? lane_of(feld) - 2 : feld / 10 == feld % 10 ? 0 : -1;  // on the right side
    for (int side = in_lane ? side_of(feld) : feld / 10; side > right; --side) {
        const int was = i;
        i = j, j = -was;
    }
    return {centre_x + size * i, centre_y + size * j};
}

}  // namespace cells
