// Sparks, shards, smoke and splashes of a dive. None of them matters to the run.
#pragma once

#include "game/common.h"
#include "game/mindsurf/surf.h"

// A picture that flies for a while, fades and is gone.
struct obj_passing : instance {
    int lasts = 30;                 // frames
    double fades = 1;               // after that, alpha a frame
    double swells = 0;              // before that, with its width
    double spin = 0;                // degrees a frame
    int farbe = 0;                  // red art in the colour of these bullets
    bool additive = false;
    bool along_its_flight = false;
    double ends_below = 2000;       // in the room

    void create() override { image_speed = 0; }
    void step() override;
    void draw() override;

private:
    int age = 0;
};

// The eye that closes over a lost dive, the lock that opens over a won one.
struct obj_eye_lock : instance {
    void create() override;
    void on_alarm(int which) override;

private:
    bool stays = true;
};

void show_effects(const happening& h, const surf_run& run);
void explode();
void leave_smog(cells::spot at);
void throw_debris(const mind_drill& d, const brain_board& board);
void drip(const mind_block& b, const brain_board& board);

void burst_into_shards(double x, double y, int shards, double scale, double angle, sprite shard = spr_effect2, sprite spark = spr_effect1);
void shatter_on_barrier(const instance& orb, sprite shard = spr_effect2, sprite spark = spr_effect1);    // away from it
