// Many small short-lived pictures: dust, rain, sparks. A system has a depth and belongs to the room that made it: it
// falls asleep and ends with it. Handles may outlive their system; every call on a dead one does nothing.
#pragma once

#include "engine/handles.h"

#include <memory>

struct span_of { double from = 0, to = 0; };

// How one kind of particle looks and flies. Shared between systems; may be changed at any time. Speed, direction, life,
// size and alpha are taken at birth; growth, turning and gravity are read from here while it flies.
struct particle_type {
    ::sprite sprite;                 // none: a small square
    bool animated = false;           // runs through its frames
    bool stretched = false;          // … once over its life
    bool random_frame = false;
    double frame = 0;
    span_of size{1, 1};
    double size_growth = 0, size_wiggle = 0;
    double xscale = 1, yscale = 1;
    int colour = 0xffffff, end_colour = -1;         // -1: stays
    double alpha[3] = {1, 1, 1};                    // at its start, middle and end
    bool additive = false;
    span_of life{30, 30};                           // frames
    span_of speed;
    double speed_growth = 0, speed_wiggle = 0;
    span_of direction;
    double direction_turn = 0, direction_wiggle = 0;
    span_of angle;
    double angle_turn = 0;
    bool angle_follows_flight = false;
    double gravity = 0, gravity_direction = 270;
};
using particle_type_ref = std::shared_ptr<particle_type>;

enum class region_shape { rectangle, ellipse, diamond, line };
enum class region_spread { even, gaussian, inverse_gaussian };

struct particle_region {
    double left = 0, right = 0, top = 0, bottom = 0;
    region_shape shape = region_shape::rectangle;
    region_spread spread = region_spread::even;
};

struct particle_system {           // a handle; -1 is none
    long id = -1;
    friend bool operator==(particle_system, particle_system) = default;
};
struct particle_emitter {
    long system = -1;
    int index = -1;
};

particle_system make_particles(double depth);
bool exists(particle_system s);
void destroy(particle_system& s);                  // with its emitters; the handle becomes none
void clear(particle_system s);                     // its particles; emitters go on
void depth(particle_system s, double depth);
void position(particle_system s, double x, double y);
void automatic_update(particle_system s, bool on);
void automatic_drawing(particle_system s, bool on);
void update(particle_system s);
void draw(particle_system s);
int particles_alive(particle_system s);

particle_emitter make_emitter(particle_system s, const particle_region& region);
void region(particle_emitter e, const particle_region& region);
// rate n: n a frame; rate -n: one with a chance of 1 in n a frame; 0: none. A new stream replaces the old one.
void stream(particle_emitter e, particle_type_ref type, double rate);
void burst(particle_emitter e, particle_type_ref type, int count);
void burst(particle_system s, double x, double y, particle_type_ref type, int count);
