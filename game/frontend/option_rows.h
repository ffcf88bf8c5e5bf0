// The rows of the options menu in their order, with the numbers of their texts in uitext.
#pragma once

#include "game/shell/settings.h"

#include <algorithm>
#include <array>
#include <utility>

struct option_row {
    enum what { value, privacy, resume, reset, main_menu, achievements } does = value;
    double x = 0, y = 0;             // the upper edge; of an icon, which alone has an x, its middle. Options find their place
    option::row setting = option::count;
    int label = 0;
    std::array<int, 7> values{};     // by value; none: percent, or a window's size
    std::array<int, 4> explained{};  // by value; a single one for all
};

// The options stand one below the other. When there are more of them, they move closer together.
inline constexpr double option_row_height = std::min(50., 500. / int(option::count));
template <std::size_t n> consteval std::array<option_row, n> laid_out(std::array<option_row, n> rows) {
    double y = 250;
    for (option_row& row : rows)
        if (row.does == option_row::value) row.y = std::exchange(y, y + option_row_height);
    return rows;
}

// clang-format off
inline constexpr auto option_rows = laid_out(std::to_array<option_row>({
    {.does = option_row::privacy, .x = 732, .y = 195},
    {.does = option_row::resume, .x = 960, .y = 195, .label = 412},
    {.setting = option::language, .label = 450, .values = {452, 453, 454, 455, 456, 457, 535}, .explained = {451}},
    {.setting = option::master_volume, .label = 414, .explained = {415}},
    {.setting = option::music_volume, .label = 416, .explained = {417}},
    {.setting = option::input_type, .label = 418, .values = {497, 498, 499, 500}, .explained = {419, 420, 421, 422}},
    {.setting = option::window_mode, .label = 423, .values = {426, 427}, .explained = {425, 424}},
    {.setting = option::window_size, .label = 428, .explained = {429}},
    {.setting = option::speech_sounds, .label = 430, .values = {432, 434, 436, 438}, .explained = {431, 433, 435, 437}},
    {.setting = option::colour_blind, .label = 439, .values = {426, 441, 443, 445}, .explained = {0, 440, 442, 444}},
    {.setting = option::brain_surf, .label = 446, .values = {426, 448, 447}, .explained = {449}},
    {.setting = option::interactables_button, .label = 525, .values = {523, 524}, .explained = {526, 527}},
    {.does = option_row::reset, .y = 752, .label = 520, .explained = {521}},
    {.does = option_row::main_menu, .y = 806, .label = 458, .explained = {459}},
    {.does = option_row::achievements, .x = 1380, .y = 960},
}));
// clang-format on
