// Something on the stage: the base of every object kind. A kind overrides the handlers it needs; the stage calls them
// in the order written here. Fields are open to everybody, as kinds read and write each other's.
#pragma once

#include "engine/box.h"
#include "engine/handles.h"
#include "engine/stage/alarm.h"

#include <array>
#include <string>

struct kind;
struct layer;

struct instance {
    double x = 0, y = 0;
    double xstart = 0, ystart = 0;

    sprite sprite_index;         // at first the sprite named like the kind, if there is one
    sprite mask_index;           // where the pointer hits it; none: as sprite_index
    double image_index = 0;      // real; its whole part is shown; wraps at both ends
    double image_speed = 0;      // frames a game frame, may be negative
    double image_xscale = 1, image_yscale = 1;
    double image_angle = 0;
    int image_blend = 0xffffff;
    double image_alpha = 1;

    double depth = 0;            // larger is farther; the layer's until set
    bool visible = true;         // an invisible instance does everything but draw
    bool persistent = false;     // moves along to every room

    double hspeed = 0, vspeed = 0;
    double gravity = 0, gravity_direction = 270;
    double friction = 0;

    std::array<alarm_counter, 10> alarm;

    virtual ~instance() = default;

    virtual void create() {}
    virtual void destroy() {}        // removed by somebody
    virtual void clean_up() {}       // gone for whatever reason, the end of its room included
    virtual void room_start() {}     // also when a sleeping room wakes
    virtual void room_end() {}

    virtual void begin_step() {}
    virtual void on_alarm(int) {}
    virtual void step() {}
    virtual void end_step() {}

    virtual void draw_begin() {}
    virtual void draw() { draw_self(); }
    virtual void draw_end() {}
    virtual void draw_gui() {}

    void draw_self() const;

    // Speed and direction are another view of hspeed and vspeed; the direction survives a stop.
    double speed() const;
    double direction() const;
    void speed(double pixels) { move(pixels, direction()); }
    void direction(double degrees) { move(speed(), degrees); }
    void move(double pixels, double degrees);

    box bounds() const { return bounds_at(x, y); }
    box bounds_at(double px, double py) const;   // its mask, were it there
    bool hit(double px, double py) const { return bounds().contains(px, py); }

    const kind& what() const { return *_kind; }
    const layer* on() const { return _layer; }   // none: it was made at a depth, or has come along from another room
    std::string_view kind_name() const;
    bool is(const kind& k) const;
    bool alive() const { return _alive; }
    long id() const { return _id; }

private:
    friend class stage_floor;
    const kind* _kind = nullptr;
    layer* _layer = nullptr;
    long _id = 0;
    bool _alive = true;
    double _heading = 0;
};
