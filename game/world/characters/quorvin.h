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
    static constexpr double walking_speed = 10;
    double movespeed = walking_speed;       // grows when he runs
    enum { no_sprint, gathers_speed, takes_her_along, off_the_ground, runs, slides };
    int sprint = no_sprint;
    int idle = 0;                   // frames he has stood; below 0 he smokes later
    int smoke = 0;                  // frames of his cigarette
    int shadow = 1;
    bool led_by_keys = false;       // the arrows have led him last, and nobody has touched the mouse since

    // --- inspection mode ---
    int inspection = 0;
    double angle = 0;               // where he looks, in degrees; straight ahead outside the mode
    double s_alph = .7;             // how dark it is around his gaze: 0.7 outside the mode, 0 in it
    double gamepad_cursor_x = 0, gamepad_cursor_y = 0;    // from the point 480 ahead of him and 120 above him
    bool gaze_rests = false;        // since he has looked at something, until the stick leads it on: a late press looks at nothing
    bool wants_to_toggle_inspection_mode = false;         // asked for by the touch button,
    bool skip_logic = false;                              // which is no way to go

    double eye_y() const { return y - 160; }
    double cursor_x() const { return x + 480 * dir + gamepad_cursor_x; }
    double cursor_y() const { return y - 120 + gamepad_cursor_y; }
    double pointed_x() const;       // the pointer, or with a pad the cursor
    double pointed_y() const;
    bool faces(double thing_x) const { return dir == 1 ? x < thing_x : x >= thing_x; }

    void turn();                    // half round; takes 8 frames
    void rest_gaze_on(double at_x, double at_y);            // where he has just looked: what lies beside it comes next
    void follow_hand() { pointer_leads = pointer_calls = true; }         // though its press began on a button
    void hear_hold() { held_since_talk = 1; }                            // what the press was meant for is over: held on, it leads him

    // His alarms. Scenes use those for poses.
    enum { turn_ends, footstep, pose_rests, pose_rests_too, stands_still, gets_free, sprint_goes_on };

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

private:
    // --- quorvin.cpp: how he moves ---
    enum push { up, pressed, held, released };

    void move();
    void listen();
    void go_to_target();
    void steer();
    void follow_pointer();
    bool is_driven() const;         // something makes him walk on
    const instance* hidden_from(double spot, double wide = 85) const;       // whom he would hide if he stood there
    double led_to() const;          // by the pointer
    void set_off(int side);         // at once, or after a turn
    void halt();
    void turn_to_passed();
    void walk();
    bool may_stroll() const;
    void drift();
    void pass_time();
    void put_out_cigarette();
    void drop_butt() const;
    push& key_to(int side) { return side == 1 ? rightbutton : leftbutton; }
    bool wants(int side) const { const push p = side == 1 ? rightbutton : leftbutton; return p == pressed || p == held; }

    push leftbutton = up, rightbutton = up;
    bool pointer_leads = false;     // held since it was pressed on the ground
    bool pointer_calls = false;     // … and he hasn't answered yet
    int held_since_talk = 0;        // frames; 0: the press is none that was meant for a talk or a menu
    bool steps_aside = false;       // let go right before somebody, he walks on until that one can be seen
    double lastmousex = 0;
    double hand_x = 0, hand_y = 0;  // where the pointer was when the arrows led him last

    // --- quorvin_sprint.cpp ---
    void run();
    bool may_run() const;
    bool wants_to_run() const;
    void gather_speed();
    void go_on_sprinting();
    void slide_to_a_stop();

    // --- quorvin_gaze.cpp: inspection mode ---
    void answer_toggle(bool asked);
    void switch_inspection(int on);
    void refuse(int scene);
    bool aims_behind() const;
    void mirror_gaze();
    void move_cursor();
    void snap_cursor(double view_centre);
    void look();
    void draw_head() const;

    bool inspectionturn = false;    // he turns because he aims behind himself
    double target_x = 0, target_y = 0;       // where the cursor glides to
    double hspeed_n = 0, vspeed_n = 0;
    double pushed_right = 0, pushed_down = 0;       // by the stick, last

    // --- quorvin_looks.cpp: what is seen and heard of him ---
    void choose_pose();
    void pose_in_town();
    void pose_in_dreams();
    void pose_in_sprint();
    void show(sprite s, double speed);
    void show_still(sprite s, int frame);
    void make_steps();
};

// With a pad or by keys alone, people and doors answer that he stands before and faces; otherwise those under the pointer.
bool he_points_by_standing();
