#include "game/interrogation/grids.h"

#include "game/shell/input_actions.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

constexpr int things = 18, in_row_of_things = 6, topics = 31;
constexpr double of_four[] = {637, 853, 1065, 1280}, of_five[] = {527, 744, 958, 1176, 1388};
constexpr double rows_of_topics[] = {237, 352, 467, 583, 697, 812, 928};

struct place_in_rows { int row, column, row_length; };

place_in_rows topic_place(int cell) {
    int row = 0, column = cell - 1;
    for (; column >= 4 + row % 2; ++row) column -= 4 + row % 2;
    return {row, column, 4 + row % 2};
}

bool is_full(grid g, int cell) { return what_is_in(g, cell) != not_there; }

}  // namespace

int cells_in(grid g) { return g == grid::stuff ? things : topics; }

int what_is_in(grid g, int cell) { return g == grid::stuff ? state.item[cell - 1] : state.topic[cell]; }

int first_full_cell(grid g) {
    for (int cell = 1; cell <= cells_in(g); ++cell)
        if (is_full(g, cell)) return cell;
    return 0;
}

int first_to_ask(grid g) {
    for (int cell = 1; cell <= cells_in(g); ++cell)
        if (what_is_in(g, cell) == can_be_asked) return cell;
    return 0;
}

cell_centre centre_of(grid g, int cell) {
    if (g == grid::stuff) return {481. + 192 * ((cell - 1) % in_row_of_things), 363. + 183 * ((cell - 1) / in_row_of_things)};
    const auto [row, column, length] = topic_place(cell);
    return {length == 5 ? of_five[column] : of_four[column], rows_of_topics[row]};
}

int cell_under_pointer(grid g) {
    const double half = g == grid::stuff ? 60 : 50;
    for (int cell = 1; cell <= cells_in(g); ++cell)
        if (const auto [x, y] = centre_of(g, cell); scr_input_mouse_over(x - half, y - half, x + half, y + half)) return cell;
    return 0;
}

// To the sides it goes on in the row, then to what lies nearest further that way, and from the edge back to the row's other end; up
// and down to what lies nearest there, in the next row or behind a gap, and from the last row on to the first.
int cell_beside(grid g, int cell, neighbour which) {
    const cell_centre from = centre_of(g, cell);
    const bool sideways = which == neighbour::right || which == neighbour::left;
    const double on = which == neighbour::right || which == neighbour::below ? 1 : -1;
    const auto away = [&](int to) {
        constexpr double once_round = 10000, another_row = 2000;
        const auto [x, y] = centre_of(g, to);
        const double ahead = on * (sideways ? x - from.x : y - from.y);
        const double aside = sideways ? std::abs(y - from.y) + (y != from.y ? another_row : 0) : std::abs(x - from.x);
        return aside + (ahead < 0 ? ahead + once_round : ahead);
    };
    int next = cell;
    for (int other = 1; other <= cells_in(g); ++other) {
        const auto [x, y] = centre_of(g, other);
        const bool lies_there = sideways ? x != from.x && (y == from.y || on * (x - from.x) > 0) : y != from.y;
        if (is_full(g, other) && lies_there && (next == cell || away(other) < away(next))) next = other;
    }
    return next;
}

box place_of_back_button() {
    const double x = 1920 + scr_get_horizontal_screen_padding() - right_safe_area() - 90, y = top_safe_area() + 100;
    return {x - 50, y - 50, x + 50, y + 50};
}
