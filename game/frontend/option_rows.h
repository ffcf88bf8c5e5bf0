// The rows of the options menu in their order, with the numbers of their texts in uitext.
#pragma once

#include "game/shell/settings.h"

#include <array>

struct option_row {
    enum what { value, privacy, resume, reset, main_menu, achievements } does = value;
    double x = 0, y = 0;             // the upper edge; of an icon, which alone has an x, its middle
    option::row setting = option::count;
    int label = 0;
    std::array<int, 7> values{};     // by value; none: percent, or a window's size
    std::array<int, 4> explained{};  // by value; a single one for all
};

// clang-format off
inline constexpr option_row option_rows[]{
    {.does = option_row::privacy, .x = 732, .y = 195},
    {.does = option_row::resume, .x = 960, .y = 195, .label = 412},
    {.y = 250, .setting = option::language, .label = 450, .values = {452, 453, 454, 455, 456, 457, 535}, .explained = {451}},
    {.y = 300, .setting = option::master_volume, .label = 414, .explained = {415}},
    {.y = 350, .setting = option::music_volume, .label = 416, .explained = {417}},
    {.y = 400, .setting = option::input_type, .label = 418, .values = {497, 498, 499, 500}, .explained = {419, 420, 421, 422}},
    {.y = 450, .setting = option::window_mode, .label = 423, .values = {426, 427}, .explained = {425, 424}},
    {.y = 500, .setting = option::window_size, .label = 428, .explained = {429}},
    {.y = 550, .setting = option::speech_sounds, .label = 430, .values = {432, 434, 436, 438}, .explained = {431, 433, 435, 437}},
    {.y = 600, .setting = option::colour_blind, .label = 439, .values = {426, 441, 443, 445}, .explained = {0, 440, 442, 444}},
    {.y = 650, .setting = option::brain_surf, .label = 446, .values = {426, 448, 447}, .explained = {449}},
    {.y = 700, .setting = option::interactables_button, .label = 525, .values = {523, 524}, .explained = {526, 527}},
    {.does = option_row::reset, .y = 752, .label = 520, .explained = {521}},
    {.does = option_row::main_menu, .y = 806, .label = 458, .explained = {459}},
    {.does = option_row::achievements, .x = 1380, .y = 960},
};
// clang-format on
