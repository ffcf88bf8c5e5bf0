// Those who always do the same, and things that turn or hover.
#include "game/dreams/decor/decor.h"
#include "game/dreams/gestures.h"

namespace {

struct loop { const char* kind; gesture_row moves; };

void a_wave_breaks(instance&) { audio.play(pick({sound_waves1, sound_waves2}), 3); }

constexpr loop rows[] = {
    // Zozi's wife on her bed.
    {"obj_dream_zozi_lie_elisa", {0, {{0, 39, .1}, {as_it_is, 60, 0, {}, 5}, {as_it_is, 39, -.1}, {as_it_is, 60, 0, {}, 5}}, 0}},
    {"obj_dream_dadar_unc_waves", {0, {{0, 100, .2}, {.frame = 20, .lasts = 5, .speed = .2, .also = a_wave_breaks}}, 0}},
    // The sea on television: now and then a wave.
    {"obj_dream_zach_lie_waves", {0, {{0, 60, .25, spr_dream_zach_lie_waves_loop, 30}, {0, 48, .25, spr_dream_zach_lie_waves},
                                      {0, 120, .25, spr_dream_zach_lie_waves_loop, 30}}, 1}},
};

struct obj_loop : obj_decor<loop> {
    using obj_decor::obj_decor;
    void create() override { moving.begin(*this, facts.moves); }
    void on_alarm(int which) override { moving.on_alarm(*this, which); }

private:
    gesture_player moving{0};
};
const kind_entry<obj_loop> any_loop{"obj_dream_loop"};
const decor_kinds<obj_loop, obj_loop> kinds(rows);

// Heads over Zozi that blink, bob and rock.
constexpr loop heads[] = {
    {"obj_dreams_zozi_unc_head1", {0, {{0, 160, 0, {}, 160}, {0, 6, .5}, {as_it_is, 6, 0}, {as_it_is, 6, -.5}}, 0}},
    {"obj_dreams_zozi_unc_head2", {0, {{0, 60, 0, {}, 60}, {0, 8, .5}, {as_it_is, 6, 0}, {as_it_is, 8, -.5}, {0, 160, 0, {}, 160}}, 1}},
};

struct obj_floating_head : obj_loop {
    explicit obj_floating_head(const loop& l) : obj_loop(l), bobs(&l == heads) {}
    void step() override {
        constexpr double once_round = 360, far = 1.15;
        age = std::fmod(age + 1, once_round);
        const double out = far * std::sin(age * 3.14159265 / 180);
        if (bobs) y = ystart + 1.5 * out;
        else image_angle = out;
    }

private:
    const bool bobs;
    double age = 0;
};
const decor_kinds<obj_floating_head, obj_loop> head_kinds(heads);

// --- in nobody's dream in particular -----------------------------------------------------------------------------------------

struct obj_floating_chair : instance {
    void create() override { on_alarm(0); }
    void on_alarm(int) override {
        vspeed = vspeed < 0 ? .1 : -.1;
        alarm[0] = 60;
    }
};
const kind_entry<obj_floating_chair> chair{"obj_floating_chair"};

struct obj_fogball : instance {
    void create() override {
        image_angle = random_below(360);
        turns = .1 * pick({-3, -2, -1, 1, 2, 3});
    }
    void step() override { image_angle += turns; }

private:
    double turns = 0;
};
const kind_entry<obj_fogball> ball{"obj_fogball"};

}  // namespace
