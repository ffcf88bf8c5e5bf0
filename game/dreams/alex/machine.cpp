// Alex's uncertainty: a press that never stops. Slowly at both ends, fast between them; on the way down it slams, and somebody moans.
#include "game/common.h"
#include "game/state/state.h"

namespace {

struct obj_dream_steam : instance {
    void create() override {
        image_speed = 1, depth = 300;
        image_xscale = image_yscale = random_between(.5, 1);
        image_alpha = random_between(.5, 1);
    }
    void step() override {
        constexpr double last_frame = 10;
        if (image_index >= last_frame) stage.destroy(*this);
    }
};
const kind_entry<obj_dream_steam> steam{"obj_dream_steam"};

// How fast the piston goes from a height on, and how much its gears turn with it.
struct band { double from, pace, turns_up, turns_down; };
constexpr band bands[] = {
    {-1e9, 2.5, .6, .6}, {25, 5, .7, .7}, {50, 10, .85, .85}, {75, 15, 1, 1}, {100, 20, 1, 1}, {125, 30, 1, 1}, {150, 40, 1, 1},
    {300, 30, 1, 1}, {325, 20, 1, 1}, {350, 15, 1, .85}, {375, 10, .85, .7}, {400, 5, .7, .6}, {425, 2.5, .6, 0},
};
constexpr double highest = 450;

// The frame shakes after a slam, less and less.
constexpr double shakes[] = {0, 2, 2.5, 1.5, .5, -.5, -1.5, -1.25, -.25, .75, .125, .6};

struct obj_alex_dream_unc_draw : instance {
    void create() override {
        if (!session.remember) audio.play(sound_mashine_loop, {.priority = 3, .loop = true, .gain = .05});
    }
    void on_alarm(int) override { rests = false; }
    void step() override {
        if (!rests) rises ? rise() : fall();
        if (shaking && ++shaking == static_cast<int>(std::size(shakes))) shaking = 0;
        if (shaking == 2) audio.play(pick({sound_moan1, sound_moan2, sound_moan3, sound_moan4}), {.priority = 11, .gain = .25});
    }
    void draw() override {
        const double hit = shakes[shaking];
        canvas.sprite(spr_dream_back_alex_unc1, 0, -360, -std::abs(hit * .5));
        canvas.sprite(spr_dream_back_alex_unc6, 0, -hit, -hit);
        canvas.sprite(spr_dream_back_alex_unc6, 0, 1920 + hit, hit, {.xscale = -1});
        canvas.sprite(spr_dream_back_alex_unc2, 0, 960, -20 - up);
        canvas.sprite(spr_dream_back_alex_unc5, 0, 960, 600 + 2 * hit);
        for (double side : {1., -1.}) canvas.sprite(spr_dream_back_alex_unc4, gears, 960, 0, {.xscale = side});
    }

private:
    double up = 0, gears = 0;
    bool rises = true, rests = false;
    int shaking = 0;

    static const band& at(double height) {
        const band* now = bands;
        for (const band& b : bands)
            if (height >= b.from) now = &b;
        return *now;
    }
    void rise() {
        for (const band* b = &at(up); b != std::end(bands); ++b)         // it may reach the next one in the same frame
            if (b == &at(up)) up += b->pace, gears += b->turns_up;
        if (up >= highest) rests = true, rises = false, alarm[0] = 2;
    }
    void fall() {
        const band& b = at(up);
        const bool was_above = up >= slams_below;
        up -= b.pace, gears -= b.turns_down;
        if (was_above && up < slams_below) slam();
        if (up < 0) rests = true, rises = true, alarm[0] = 4;
    }
    static constexpr double slams_below = 60;
    void slam() {
        shaking = 1;
        audio.play(sound_mashine_slam, {.priority = 5, .gain = .1});
        for (auto [sx, sy, angle] : {std::array{845., 695., 95.}, {1090, 690, -30}, {875, 695, 80}, {1050, 690, 10}})
            stage.create<obj_dream_steam>(sx, sy, "Back")->image_angle = angle + random_below(15);
    }
};
const kind_entry<obj_alex_dream_unc_draw> machine{"obj_alex_dream_unc_draw"};

struct obj_alaex_dream_motor : instance {
    void create() override { image_speed = 1.25; }
};
const kind_entry<obj_alaex_dream_motor> motor{"obj_alaex_dream_motor"};

}  // namespace
