// The clock at the top of the screen: how much of the day is left, and what it would cost to do what is offered. It never
// takes time itself. Whoever offers something sets `choice` and `cost_info` while the player weighs it (answers.h),
// and takes the price off state.time when he agrees.
#pragma once

#include "game/common.h"

int minutes_for(double units);      // that the clock loses; for all_that_is_left what it shows

struct obj_ui_timer : instance {
    static constexpr double all_that_is_left = 99;

    bool hidden = false;            // the screen shows something that it would disturb
    bool makes_room = false;        // somebody speaks where it stands; prices and running hands are shown all the same
    int choice = 0;                 // 1: a price is shown
    double cost_info = 0;           // in units of the day, or all_that_is_left

    std::string clock = "8:00";     // what it shows: hours and minutes that are left
    int cost_show = 0;              // the price in minutes

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override {}
    void draw_end() override;

private:
    void tell_time();
    void draw_clock(double x, double y, double text_y) const;
    void say_what_it_is(double x, double y);

    double last_time = 0;
    double shown = 1;               // 0 to 1
    double hands = 0;               // where they stand, in minutes that are left
    int explains = 0;               // frames for which it still tells what it shows
    int mode = 0;                   // 1: its hands run, as time has been spent
};
