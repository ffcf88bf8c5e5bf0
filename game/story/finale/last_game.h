// The game at the bottom of the last mind. Stress flies at the detective from six sides, in time with one song; he turns a
// barrier with two arms, which holds off whatever comes along its line. Who is hit too often hears the song from its beginning.
// The stage around him is lit by the song, too: see stage_lights.cpp.
#pragma once

#include "game/common.h"
#include "game/story/finale/how_to.h"

struct obj_finalplug_system : instance {
    enum { waits, runs, is_over };
    int game = waits;
    int timer = 0;                  // frames since the song began
    int level = 0;                  // beats since then
    int _health = 6;
    int perfect = 1;                // 0: something has hit him in this visit
    int cloud = 0;                  // how the barrier lies: rises to the right, level, rises to the left
    int turn = 0;                   // frames until it lies there; below 0: it turns right
    double block_pitch = 1;         // of what is blocked; higher, the faster it follows

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void end_step() override;
    void draw() override;
    void draw_end() override { turns.draw(), again.draw(); }

    void wait_for_song();

private:
    enum { begins, goes_dark, leaves };         // alarms
    void begin_song();
    void fail();
    void end_song();
    void leave();

    void relax_pitches();
    void run_beats();
    void turn_barrier();
    void turn_to(int way);
    void draw_barrier() const;
    void draw_end_picture() const;

    enum { none = 0, left = 1, right = -1 };
    int kept = none;                // pressed while the barrier turned
    bool can_turn = false;
    bool has_turned = false;        // in this attempt
    bool has_failed = false;
    how_to turns{542, 543, 554}, again{561, 561, 561};
    double left_pitch = 0, right_pitch = 0;
    double blitz_index = 1;         // the cover at first, the flash at the end
};

// --- what flies at him: stress_balls.cpp ---
void send_ball(int direction);      // 1 to 6, from the left and clockwise
void burst_all_balls();

// --- the stage: stage_lights.cpp ---
void light_stage(int timer);        // whatever the song does there in this frame
void flash_distant_light();
void reset_stage_lights();
