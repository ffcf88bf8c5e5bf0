// The clock at the top of the screen: how much of the day is left, and what it would cost to do what is offered. It never
// takes time itself. Whoever offers something sets `choice` and `cost_info` while the player weighs it (world/answers.h),
// and takes the price off state.time when he agrees.
#pragma once

#include "game/common.h"

struct obj_ui_timer : instance {
    int choice = 0;                 // 1: a price is shown
    double cost_info = 0;           // in units of the day; all_that_is_left for the whole rest

    static constexpr double all_that_is_left = 99;
};
