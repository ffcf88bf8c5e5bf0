// The partner on the street and in the houses. She follows the detective, makes way for him, picks up what he drops, and
// looks at her phone when nothing happens.
#pragma once

#include "game/common.h"
#include "game/tools/answers.h"

struct obj_quorvin;
struct obj_stummel;

struct obj_dadar : instance {
    enum { standing, walking, turning, picks_up, takes_phone, on_phone, puts_phone_away, opens_door = 8, passes_door, bag = 10, slides = 30 };

    int dir = 1;                    // 1 faces right, -1 left
    int mode = standing;
    double moveto = 0;              // where she walks, 0 nowhere; works whatever movelock says
    double walkspeed = 10;
    int slowwalk = 0;
    int movelock = 0;               // 1: she doesn't follow
    int idle = 0;                   // frames she has stood

    void put_phone_away(bool with_sound = true);    // if it is out; she stands 7 frames later
    void slide();                   // let go after the run
    bool hides_something(double there) const;   // a person or a way, if she stood there

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    enum { turn_goes_on, has_picked_up, phone, footstep, door, looks_out };    // alarms
    static constexpr double through_it = 310;   // from one side of a door to the other

    // --- partner.cpp: where she goes, and why ---
    static bool he_looks();         // around, or at somebody's menu: she had better not stand there
    bool in_front(double distance) const;       // of him, and not so far behind his back
    bool is_squeezed() const;       // she stands in him
    std::optional<double> free_place() const;
    void go_to_target();
    void decide();
    bool make_way();
    bool fetch_butt();
    bool is_left_behind(const obj_quorvin& he);
    void follow();
    void think_of_leaving_phone();
    void take_phone();

    // --- partner_moves.cpp: how she does it ---
    void go(int side);              // at once, or after a turn
    void halt();
    void walk();
    double pace() const;
    bool go_through_door();
    bool pick_up_butt();
    bool has_gone_far_enough();
    void slide_on();
    void choose_pose();
    void make_steps();
    void show(sprite to_the_left, sprite to_the_right, double frame, double speed);

    bool is_spoken_to();

    place_press press;
    int tells_where = 0;            // frames for which she tells where she is spoken to: at her desk
    double delay = 0;               // while she stands it rises until she follows, and beside him it falls until she stops
    bool covering = false;          // she stands before a person or a door, or in him
    int wascovering = 1;            // how often she had to leave such a place: she keeps farther away each time
    ref<obj_stummel> butt;          // what she is about to pick up
};

void partner_stands_behind(double spot, double whom);       // him who talks to somebody from there
void partner_makes_way(double x);   // she leaves a door that somebody is about to use
