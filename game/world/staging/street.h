// What only the street has: the car, the ends of the first night's way, and figures that scenes move.
#pragma once

#include "game/common.h"

// The detective's car. Its engine is heard as long as he is on the street.
struct obj_mindmobile : instance {
    int mode = 0;                   // 1: somebody sits in it
    double ani = 0;

    void step() override;
    void draw() override;
    void clean_up() override;
};

// Here the street ends for today. He is told so, and walks back.
struct obj_letsnotgothisway : instance {
    int on = 0;                     // 1 while he is beyond it

    void on_alarm(int which) override;
    void step() override;
    void draw() override {}

protected:
    virtual bool beyond(double where) const = 0;
    virtual int scene() const = 0;

private:
    enum { refuses };               // alarm
    void stop_him();
};
struct obj_letsnotgothisway_left : obj_letsnotgothisway {
    bool beyond(double where) const override { return where < x; }
    int scene() const override;
};
struct obj_letsnotgothisway_right : obj_letsnotgothisway {
    void step() override;
    bool beyond(double where) const override { return where > x; }
    int scene() const override;
};

// Zach comes along with his board.
struct obj_surfer_zach : instance {
    enum { waits, comes, stands, goes };
    int mode = waits;

    void create() override;
    void step() override;
    void draw() override;
};

// The view follows it in the scene of the last morning; a scene sets it going.
struct obj_camera : instance {
    void step() override;
    void draw() override {}
};
