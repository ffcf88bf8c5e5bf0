// The detective, as the player moves him through a place or a mind. He walks on a horizontal line: by keys, by pointer, by
// pad, or to a spot where others want him (walk_to.h). In inspection mode he looks around, and things glow in his gaze.
#pragma once

#include "game/common.h"

struct obj_quorvin : instance {
    enum { standing, walking, turning, smoking };

    int dir = 1;                    // 1 faces right, -1 left
    int mode = standing;
    int control = 1;                // 1 the player steers him
    double moveto = 0;              // where he walks by himself, 0 nowhere
    int poscheck = 0;               // 1: a scene waits until he is there
    int slowwalk = 0;
    int sprint = 0;                 // 0 no, 1 gathers speed, 2 takes the partner along, 3 and 4 runs, 5 slides to a stop
    int shadow = 1;

    // --- inspection mode ---
    int inspection = 0;
    double angle = 0;               // where he looks, in degrees; straight ahead outside the mode
    double s_alph = .7;             // what the mode takes from the dark around his gaze: 0.7 outside, 0 in it
    double gamepad_cursor_x = 0, gamepad_cursor_y = 0;    // from the point 480 ahead of him and 120 above him
    bool wants_to_toggle_inspection_mode = false;         // asked for by the touch button,
    bool skip_logic = false;                              // which is no way to go

    double eye_y() const { return y - 80; }
    double cursor_x() const { return x + 480 * dir + gamepad_cursor_x; }
    double cursor_y() const { return y - 120 + gamepad_cursor_y; }
    double pointed_x() const;       // the pointer, or with a pad the cursor
    double pointed_y() const;
    bool faces(double thing_x) const { return dir == 1 ? x < thing_x : x >= thing_x; }

    // His alarms. Scenes use those for poses.
    enum { turn_ends, footstep, pose_rests, pose_rests_too, stands_still, gets_free, sprint_goes_on };

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
};
