// The brain in the middle of the board: four quarters that turn, twitch when they are hit, carry barriers and go dark, and
// what stands before and behind them.
#include "game/mindsurf/pieces.h"
#include "game/mindsurf/system.h"
#include "game/shell/helpers.h"

namespace {

enum quarter { right, down, left, up };

struct quarter_facts { sprite look, dark; double barrier_angle, intensity; };
constexpr quarter_facts quarters[]{{spr_brain_right, spr_brain_right_black, -90, .4}, {spr_brain_down, spr_brain_down_black, 180, .3},
                                   {spr_brain_left, spr_brain_left_black, 90, .4}, {spr_brain_up, spr_brain_up_black, 0, .3}};

// By the frames left of a swing: how high the brain stands, and how far each quarter leans after a turn to the right.
struct quarter_swing { double yscale, up, down, left, right, right_after_left; };
constexpr quarter_swing swings[]{{1, 0, 0, 0, 0, 0}, {.99, 1, .8, .5, .3, -.3}, {.98, 2, 1.6, 1, .6, -.6}, {.99, 1, .8, .5, .3, -.3},
    {1, 0, 0, 0, 0, 0}, {1.01, -1, -.8, -.5, -.3, .3}, {1.02, -2, -1.6, -1, -.6, .6}, {1.03, -3, -2.4, -1.5, -1, 1},
    {1.02, -2, -1.6, -1, -.6, .6}, {1.01, -1, -.8, -.5, -.3, .3}, {1, 0, 0, 0, 0, 0}, {1, 1, .7, .5, .3, -.3}, {1, 1, .7, .5, .3, -.3},
    {1, 2, 1.4, 1, .3, -.6}, {1.01, 2, 1.4, 1, .6, -.6}, {1.01, 3, 2.1, 1.5, .6, -1}};

swing swing_of(quarter which, const obj_system& room) {
    const brain_board& board = room.run->board;
    if (room.settles < 0 || board.wait) return {};
    const quarter_swing& s = swings[room.settles];
    if (which == right) return {board.last_turning ? s.right : s.right_after_left, s.yscale};
    const double leans = which == up ? s.up : which == down ? s.down : s.left;
    return {board.last_turning ? leans : -leans, s.yscale};
}

constexpr int hit_frames = 12;                          // six pictures, two frames each
double hit_picture(const brain_quarter& q, long now) {  // 0: at rest
    const long age = now - q.struck;
    return age < hit_frames ? 1 + age * .5 : 0;
}

template <quarter which> struct obj_brain : instance {
    void create() override { depth = -51 - (which == right ? 3 : which == up ? 2 : which == down); }
    void step() override;
    void draw() override;

private:
    void show_barrier(bool stands);

    double twitch = 8;              // calms down at the start, too
    double barrier_index = 0;       // 1 to 10 it grows, and from 6 on stands; 11 to 16 it breaks
    double grown = 0, drifted = 0;  // after a win
};

template <quarter which> void obj_brain<which>::show_barrier(bool stands) {
    if (stands) {
        barrier_index += .5;
        if (barrier_index == 11) barrier_index = 6;
        if (barrier_index >= 17) barrier_index = 0;
    } else if (barrier_index > 0) {
        barrier_index = std::max(barrier_index, 11.) + .5;
        if (barrier_index >= 16) barrier_index = 0;
    }
}

template <quarter which> void obj_brain<which>::step() {
    const surf_run* run = surfing();
    if (!run) return;
    const brain_board& board = run->board;
    const brain_quarter& me = board.quarters[which];
    const bool turned_left = std::any_of(board.happened.begin(), board.happened.end(), [](auto& h) { return h.is == happening::turned_left; });

    constexpr double strongest = 8;
    if (me.struck == board.frame) depth = -54;          // whoever is hit comes before the others
    else if (std::any_of(board.quarters.begin(), board.quarters.end(), [&](auto& q) { return q.struck == board.frame; })) depth = std::min(depth + 1, -51.);
    show_barrier(me.barrier);
    if (hit_picture(me, board.frame) || board.darkness() == 2 || turned_left) twitch = strongest;
    else twitch = std::max(twitch - .25, 1.);
    if (run->winloose == surf_run::won) grown += .001, drifted += .5;
}

template <quarter which> void obj_brain<which>::draw() {
    const obj_system* room = surfing_room();
    if (!room) return;
    const brain_board& board = room->run->board;
    const brain_quarter& me = board.quarters[which];
    const quarter_facts& facts = quarters[which];
    const swing s = swing_of(which, *room);
    constexpr int outward[4][2]{{1, 0}, {0, 1}, {-1, 0}, {0, -1}};              // by position
    const double at_x = x + drifted * outward[me.position][0], at_y = y + drifted * outward[me.position][1];
    look how{.xscale = 1 + grown, .yscale = s.yscale + grown, .angle = board.turn + s.angle};

    how.angle += facts.barrier_angle;
    canvas.sprite(spr_stress_barrier, barrier_index, at_x, at_y, how);
    how.angle -= facts.barrier_angle;
    const int dark = board.darkness();
    canvas.shader("Liquid", {{"WaveSize", twitch}, {"Speed", 1}, {"Intensity", facts.intensity}, {"time", time_seconds()}});
    canvas.sprite(dark ? facts.dark : facts.look, dark ? dark - 1 : hit_picture(me, board.frame), at_x, at_y, how);
    canvas.no_shader();
}

const kind_entry<obj_brain<right>> brain_right{"obj_brain_right"};
const kind_entry<obj_brain<down>> brain_down{"obj_brain_down"};
const kind_entry<obj_brain<left>> brain_left{"obj_brain_left"};
const kind_entry<obj_brain<up>> brain_up{"obj_brain_up"};

// --- before it ---------------------------------------------------------------------------------------------------------

constexpr int last_call = 10;                           // the countdown that alarms

// A frame that lifts with each beat and swells while time is short.
struct object_brain_front : instance {
    void create() override { sprite_index = spr_brain_front, image_speed = 0; }
    void step() override {
        const surf_run* run = surfing();
        if (!run) return;
        const int into_beat = run->clock.cyclelenght - run->clock.cycle;
        image_index = into_beat == 1 || into_beat == 2 ? 2 : run->clock.cycle <= 1 || into_beat < 5 ? 1 : 0;
        constexpr int swelling_frames = 30;
        swollen = std::clamp(swollen + (run->board.countdown <= last_call && run->winloose != surf_run::won ? 1 : -1), 0, swelling_frames);
        image_xscale = image_yscale = 1 + .002 * swollen;
    }

private:
    int swollen = 0;
};
const kind_entry<object_brain_front> brain_front{"object_brain_front"};

// --- behind it ---------------------------------------------------------------------------------------------------------

struct obj_backbrain : instance {
    void create() override { sprite_index = spr_backbrain; }
    void draw() override {
        const surf_run* run = surfing();
        if (!run || run->winloose == surf_run::won) return;
        image_angle = run->board.turn;
        draw_self();
    }
};
const kind_entry<obj_backbrain> backbrain{"obj_backbrain"};

// Shines out from behind a quarter that is hit; from all four after a win.
struct obj_backlight : instance {
    void draw() override {
        const surf_run* run = surfing();
        if (!run) return;
        const bool won = run->winloose == surf_run::won;
        canvas.blending(blend::add);
        for (const brain_quarter& q : run->board.quarters) {
            const double f = hit_picture(q, run->board.frame);
            const double size = 1 - .02 * f;
            if (won || (f && !run->board.darkness()))
                canvas.sprite(spr_backlight, 0, x, y, {.xscale = size, .yscale = size, .angle = -90. * q.position, .alpha = .7 - .1 * f});
        }
        canvas.blending(blend::normal);
    }
};
const kind_entry<obj_backlight> backlight{"obj_backlight"};

// Glows slowly; a shadow falls over it while time is short. In the last dives a swirl flares with the beat.
struct obj_brain_back : instance {
    void create() override { depth = 2000; }
    void step() override {
        const surf_run* run = surfing();
        if (!run) return;
        ++age;
        shadow = std::clamp(shadow + (run->board.countdown <= last_call ? .05 : -.05), 0., 1.);
        constexpr int half_beat = 8, beat = 16;
        if (run->clock.cycle == half_beat) swirl = .4;
        if (run->clock.cycle == beat) swirl = .6;
        swirl = std::max(swirl - .05, .1);
    }
    void draw() override {
        const surf_run* run = surfing();
        const bool last_dives = run && run->is_final();
        constexpr int there_and_back = 198;
        const int phase = age % there_and_back;
        canvas.sprite(spr_brain_back, 0, x, y);
        canvas.sprite(spr_brain_back1, last_dives ? 3 : 1, x, y, {.alpha = .01 * std::min(phase + 1, there_and_back - phase)});
        canvas.sprite(spr_brain_back1, 2, x, y, {.alpha = shadow});
        if (!last_dives) return;
        canvas.blending(blend::add);
        canvas.sprite(spr_brain_twirl, 0, x, y + 200, {.angle = 2. * age, .alpha = swirl});
        canvas.blending(blend::normal);
    }

private:
    int age = 0;
    double shadow = 0, swirl = .2;
};
const kind_entry<obj_brain_back> brain_back{"obj_brain_back"};

struct obj_brain_stand : instance {
    void create() override { sprite_index = spr_brain_stand, image_speed = .5; }
    void draw() override {
        draw_self();
        const surf_run* run = surfing();
        if (!run) return;
        const double centre_y = y - 190;
        auto glow = [&](double xscale, double yscale, double angle, double alpha) {
            canvas.sprite(spr_brain_center, 0, x, centre_y, {.xscale = xscale, .yscale = yscale, .angle = angle, .alpha = alpha});
        };
        if (run->winloose == surf_run::won) {
            ++turned;
            const double grown = .01 * turned;
            glow(.4 + grown / 2, .75 + grown / 2, turned + 180, .7);
            canvas.blending(blend::add);
            glow(.2 + grown, .5 + grown, 2 * turned, .7);
        } else if (run->is_final()) {
            canvas.blending(blend::add);
            glow(.2, .5, 0, .05 * run->clock.cycle);
        }
        canvas.blending(blend::normal);
    }

private:
    int turned = 0;
};
const kind_entry<obj_brain_stand> brain_stand{"obj_brain_stand"};

}  // namespace
