// The ride into town: he and Dadar talk, seen from in front. Everything follows the ride's file and one clock; holding a
// button cuts it short. car_scene.cpp runs it, car_scene_picture.cpp shows it.
#pragma once

#include "game/common.h"
#include "game/shell/hold_to_skip.h"
#include "game/story/ride.h"

struct obj_car_scene : instance {
    int scene = 0;                 // which ride
    int time = 0;                  // its clock; stands at 0 until `start`
    int start = 0;

    double pos = 1;                // his head: rests at 1 (his window), 5 (the road) and 9 (Dadar); halves in between
    int up = 0;                    // which way it turns
    int qv_flaps = 0, dadar_flaps = 0;   // the mouths' shapes; 0 is closed

    int lights = 0;                // how far a lamp has passed, in frames; 0: none does
    double frontlight = 0, sidelight = 0, backlight = 0;

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    ride script;
    std::size_t next_keyframe = 0;
    hold_to_skip skip{hold_to_skip::any_button, 5};         // before the first line: so it runs by itself

    void fire(const ride_keyframe& k);
    void leave();

    void pass_light();
    void turn_head();
    void draw_light_in_car() const;
    void draw_in_light(sprite s, double x, double y, bool strips = true) const;
    void draw_detective() const;
    void draw_mouths() const;
    void draw_seats() const;
    void draw_subtitle() const;
};
