// What flies at the detective in the last game. It comes in pulses and rests between them. Once it rests just before the
// barrier: if that lies across its way by then, or gets there in time, it bursts on it; else the next pulse hits him.
#include "game/mindsurf/effects.h"
#include "game/story/finale/last_game.h"

namespace {

// x between the two ends of `reach`: there the barrier meets it. Whoever is past the second one has come through.
struct flight { double x, y, direction; struct { double outer, inner; } reach; int held_off_by; };
constexpr flight flights[] = {
    {-196, 518, 0, {808, 830}, 1},          // from the left
    {385, -114, -44, {850, 880}, 2},        // … and clockwise
    {1670, -114, -136, {1250, 1168}, 0},
    {2095, 518, 180, {1300, 1200}, 1},
    {1675, 1150, 136, {1250, 1168}, 2},
    {390, 1167, 46, {850, 880}, 0},
};

// A pulse: from that frame on it has this speed and look.
constexpr int pulse_takes = 29, rests_until = 10;
struct pulse_step { int cycle; double speed; int frame; };
constexpr pulse_step pulse[] = {{4, 1, 1},   {7, 2, 2},    {8, 3, 2},    {9, 4, 2},   {10, 5, 3},  {11, 6, 3}, {12, 15, 5},
                                {13, 22, 6}, {14, 24, 7},  {15, 24, 8},  {16, 22, 9}, {17, 15, 10}, {18, 6, 4}, {19, 5, 4},
                                {20, 4, 4},  {21, 3, 3},   {22, 2, 3},   {23, 1, 2},  {26, 0, 0}};

struct obj_fp_stressball : instance {
    int dir = 1;
    int cycle = 0;                          // frames of the pulse
    int done = 0;                           // 1: it bursts

    void create() override;
    void on_alarm(int) override { stage.destroy(*this); }
    void step() override;
    void burst();

private:
    const flight& way() const { return flights[dir - 1]; }
    bool is_past(double at) const { return way().reach.outer < way().reach.inner ? x >= at : x <= at; }
    void hit_him();
};
const kind_entry<obj_fp_stressball> stressball{"obj_fp_stressball", {{"dir", &obj_fp_stressball::dir}}};

// It stays on the barrier for a moment, then it is in pieces.
struct obj_fp_darkblock_destroy : instance {
    void create() override;
    void on_alarm(int) override;
};
const kind_entry<obj_fp_darkblock_destroy> blocked{"obj_fp_darkblock_destroy"};

void play_unless_heard(sound what, double gain = 1) {
    if (!audio.playing(what)) audio.play(what, {.priority = 5, .gain = gain});
}

void obj_fp_stressball::create() {
    image_speed = 0, image_alpha = 0;
    direction(way().direction);
    image_angle = way().direction + 180;
}

void obj_fp_stressball::step() {
    image_alpha = std::min(image_alpha + .1, 1.);       // a wide display shows where it comes from
    if (done) return;
    cycle = (cycle + 1) % pulse_takes;
    const auto now = std::ranges::find(pulse, cycle, &pulse_step::cycle);
    if (now != std::end(pulse)) move(now->speed, way().direction), image_index = now->frame;
    if (cycle >= rests_until || x == way().reach.outer || !is_past(way().reach.outer)) return;
    if (is_past(way().reach.inner)) return hit_him();
    if (stage.read<obj_finalplug_system>(&obj_finalplug_system::cloud, -1) != way().held_off_by) return;
    stage.create<obj_fp_darkblock_destroy>(x, y, "Instances_1")->image_angle = image_angle;
    stage.destroy(*this);
}

void obj_fp_stressball::burst() {
    constexpr int takes = 13;
    done = 1;
    sprite_index = spr_fp_darkblock_explode, image_index = 3, image_speed = .5;
    speed(0);
    alarm[0] = takes;
}

void obj_fp_stressball::hit_him() {
    burst();
    if (auto* game = stage.first<obj_finalplug_system>()) game->perfect = 0, --game->_health;
    play_unless_heard(sound_pb_breakout, .4);
}

void obj_fp_darkblock_destroy::create() {
    constexpr double higher = .2, highest = 3;
    constexpr int stays = 8;
    alarm[0] = stays, image_speed = .5;
    auto* game = stage.first<obj_finalplug_system>();
    if (!game) return;
    audio.stop(sound_blockstress);
    audio.play(sound_blockstress, {.priority = 5, .gain = .3, .pitch = game->block_pitch});
    if (game->block_pitch < highest) game->block_pitch += higher;
}

void obj_fp_darkblock_destroy::on_alarm(int) {
    shatter_on_barrier(*this, spr_upgraded_block_effect_finalplug, spr_effekt1_finalplug);
    play_unless_heard(sound_match_black);
    stage.destroy(*this);
}

}  // namespace

void send_ball(int direction) {
    const flight& f = flights[direction - 1];
    stage.create<obj_fp_stressball>(f.x, f.y, "Instances_1", [direction](obj_fp_stressball& b) { b.dir = direction; });
}

void burst_all_balls() {
    for (auto* ball : stage.all<obj_fp_stressball>()) ball->burst();
}
