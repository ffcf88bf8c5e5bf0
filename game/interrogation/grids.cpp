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

int thing_beside(int cell, neighbour which) {
    const int row = (cell - 1) / in_row_of_things, column = (cell - 1) % in_row_of_things;
    switch (which) {
    case neighbour::right: return row * in_row_of_things + (column + 1) % in_row_of_things + 1;
    case neighbour::left: return row * in_row_of_things + (column + in_row_of_things - 1) % in_row_of_things + 1;
    case neighbour::below: return (cell - 1 + in_row_of_things) % things + 1;
    case neighbour::above: return (cell - 1 + things - in_row_of_things) % things + 1;
    }
    return cell;
}

// Rows of four stand between the cards of the rows of five. What lies on the edge of a long row leads to the edge of the short one.
int topic_beside(int cell, neighbour which) {
    const auto [row, column, length] = topic_place(cell);
    const int row_begins = cell - column, rows = std::size(rows_of_topics), last_row = topics - 4;
    switch (which) {
    case neighbour::right: return row_begins + (column + 1) % length;
    case neighbour::left: return row_begins + (column + length - 1) % length;
    case neighbour::below: return row == rows - 1 ? column + 1 : cell + (length == 5 && column < 4 ? 5 : 4);
    case neighbour::above: return row == 0 ? last_row + column + 1 : cell - (length == 5 && column > 0 ? 5 : 4);
    }
    return cell;
}

}  // namespace

int cells_in(grid g) { return g == grid::stuff ? things : topics; }

bool anything_in(grid g) {
    const auto is_there = [](int it) { return it != 0; };
    return g == grid::stuff ? std::any_of(state.item.begin(), state.item.end(), is_there)
                            : std::any_of(state.topic.begin() + 1, state.topic.end(), is_there);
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

int cell_beside(grid g, int cell, neighbour which) { return g == grid::stuff ? thing_beside(cell, which) : topic_beside(cell, which); }

box place_of_back_button() {
    const double x = 1920 + scr_get_horizontal_screen_padding() - right_safe_area() - 90, y = top_safe_area() + 100;
    return {x - 50, y - 50, x + 50, y + 50};
}
