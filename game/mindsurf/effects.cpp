#include "game/mindsurf/effects.h"

#include "game/mindsurf/system.h"

namespace {

using cells::spot;

const kind_entry<obj_passing> passing{"obj_passing"};
const kind_entry<obj_eye_lock> eye_lock{"obj_eye_lock"};

double around(double far) { return random_between(-far, far); }
double flip() { return pick({0., 180.}); }

obj_passing* let_fly(sprite what, spot from, double scatter, const where& at) {
    auto* it = stage.create<obj_passing>(from.x + around(scatter), from.y + around(scatter), at);
    it->sprite_index = what;
    return it;
}

void scale(instance& it, double by) { it.image_xscale = it.image_yscale = by; }

// --- a line clears -----------------------------------------------------------------------------------------------------

// Light runs along the line, both ways.
void shine_along(const happening& h, bool is_final) {
    constexpr double angles[]{0, 0, 90, 135, 45};       // by mode
    const double line = angles[h.number];
    for (int i = 0; i < 3; ++i) {
        obj_passing* s = let_fly(spr_backshine, h.at, 50, 1100);
        const double speed = is_final ? pick({9., 10., 15., 20., 40., 60.}) : pick({2., 4., 5., 6., 7., 9.});
        s->move(speed, flip() + line), s->friction = speed * .02;
        s->image_alpha = is_final ? pick({.5, .8, 1.}) : pick({.15, .18, .2});
        scale(*s, random_between(.5, 1));
        s->lasts = random_whole(30, 49), s->fades = .005, s->additive = true;
    }
    for (int i = 0; i < 7; ++i) {
        obj_passing* s = let_fly(spr_particles2, h.at, 50, -180);
        const double speed = pick({3., 5., 7., 8., 9., 10., 14.});
        s->move(speed, flip() + line), s->friction = speed * .01;
        scale(*s, random_between(.12, .25));
        s->farbe = h.farbe, s->lasts = random_whole(30, 49), s->fades = .25, s->additive = true;
    }
    obj_passing* flare = let_fly(spr_flare, h.at, 0, "Back");
    flare->image_alpha = .25, flare->image_angle = flip() + line, flare->farbe = h.farbe;
    flare->lasts = 15, flare->swells = .02, flare->fades = .01, flare->additive = true;
}

void burst(const happening& h) {
    if (h.number == 3) burst_into_shards(h.at.x, h.at.y, 5, 1, random_below(360));
    else burst_into_shards(h.at.x, h.at.y, h.number == 2 ? 3 : 0, .7, random_below(360));
}

// Whether a turn was good, for the eyes, too: light where its bullet fits, dark smoke where another colour was lost for it.
void show_how_well_it_lies(const happening& h) {
    constexpr int lost = 0, fits = 2;
    const bool had_a_choice = h.feld;
    if (!had_a_choice || (h.number != lost && h.number < fits)) return;
    if (h.number == lost) {
        for (int i = 0; i < 4; ++i) {
            obj_passing* s = let_fly(spr_smog, h.at, 15, -80);
            s->move(random_between(1, 3), random_below(360));
            s->image_blend = rgb(0x20, 0x20, 0x28), s->image_alpha = .8, s->lasts = 8, s->fades = .04;
            scale(*s, random_between(.5, .9));
        }
        return;
    }
    obj_passing* flare = let_fly(spr_flare, h.at, 0, -80);
    scale(*flare, .4 + .1 * h.number);
    flare->image_alpha = .7, flare->image_angle = random_below(360), flare->farbe = h.farbe;
    flare->lasts = 8, flare->fades = .05, flare->additive = true;
}

// --- what falls off ------------------------------------------------------------------------------------------------------

constexpr double water = 1043;

// A bullet that the end of the run throws off the board, down to the wave.
struct obj_outbullet : instance {
    int farbe = 0;

    void create() override {
        sprite_index = spr_outbullet, image_speed = 0, image_alpha = .6, gravity = .25;
        spin = pick({1., 3., 5., -1., -3., -5.});
    }
    void step() override {
        constexpr double out_of_sight = 1100;
        if (y > out_of_sight) return stage.destroy(*this);
        image_angle += spin;
        if (y > water && !std::exchange(has_splashed, true)) splash();
    }
    void draw() override { scr_tinting(farbe), draw_self(), canvas.no_shader(); }

private:
    void splash() const {
        obj_passing* s = let_fly(spr_brainwave_splat, {static_cast<int>(x), static_cast<int>(water)}, 0, -199);
        s->image_xscale = 1 + around(.1), s->image_yscale = random_between(.9, 1.2), s->image_speed = .5, s->lasts = 26;
        constexpr double only_begun = 5. / frames_a_second;     // many fall in together: one splash is heard
        for (const mixer::heard& v : audio.voices_now())
            if (v.what == sound_splash && v.position < only_begun) return;
        audio.play(sound_splash, 3);
    }
    double spin = 0;
    bool has_splashed = false;
};
const kind_entry<obj_outbullet> outbullet{"obj_outbullet"};

void throw_off(const happening& h, bool turned_right) {
    auto* b = stage.create<obj_outbullet>(h.at.x, h.at.y, 900);
    constexpr double by_side[]{0, 0, 90, 180};
    b->farbe = h.farbe, b->image_angle = by_side[cells::side_of(h.feld)];
    b->move(random_between(10, 20), pick({30., 40., 60.}) * (turned_right ? -1 : 1));
}

// --- a barrier takes a dark orb ------------------------------------------------------------------------------------------

struct obj_darkblock_destroy : instance {
    void create() override { sprite_index = spr_darkblock_destroy, image_speed = .5, alarm[0] = 8; }
    void on_alarm(int) override {
        shatter_on_barrier(*this);
        audio.play(sound_match_black, 5);
        stage.destroy(*this);
    }
};
const kind_entry<obj_darkblock_destroy> darkblock_destroy{"obj_darkblock_destroy"};

}  // namespace

void obj_passing::step() {
    image_angle = along_its_flight ? direction() : image_angle + spin;
    if (++age <= lasts) image_alpha += swells;
    else image_alpha -= fades;
    if (swells) image_xscale = 1 + image_alpha;
    if (image_alpha <= 0 || y > ends_below) stage.destroy(*this);
}

void obj_passing::draw() {
    if (additive) canvas.blending(blend::add);
    scr_tinting(farbe);
    draw_self();
    canvas.no_shader();
    canvas.blending(blend::normal);
}

void obj_eye_lock::create() {
    depth = -150, image_speed = .25;
    const surf_run* run = surfing();
    stays = !run || run->winloose != surf_run::won;
    sprite_index = !run ? spr_eye_wake_ed : stays ? spr_eye_lock : spr_lock_open;
    alarm[0] = stays ? 44 : 48;
}

void obj_eye_lock::on_alarm(int) {
    image_speed = 0;
    if (!stays) stage.destroy(*this);
}

void explode() {
    obj_passing* e = let_fly(spr_explode, {cells::centre_x, cells::centre_y}, 0, -151);
    e->image_angle = 45, e->image_speed = .5, e->lasts = 32;
}

void burst_into_shards(double x, double y, int shards, double size, double angle, sprite shard, sprite spark) {
    const spot at{static_cast<int>(x), static_cast<int>(y)};
    const double apart = shards > 3 ? 50 : 60;
    for (int i = 0; i < shards; ++i) {
        obj_passing* s = let_fly(shard, at, 3, -79);
        s->image_angle = angle + apart * i + (i ? random_below(apart) : 0), s->lasts = 6;
        scale(*s, size);
    }
    obj_passing* s = let_fly(spark, at, 3, -80);
    s->image_angle = random_below(360), s->image_xscale = pick({1., -1.}), s->image_speed = .25, s->lasts = 15;
}

void shatter_on_barrier(const instance& orb, sprite shard, sprite spark) {
    constexpr struct { double angle, scale; } shards[]{{280, .6}, {300, .8}, {310, 1}, {320, .8}, {340, .6}};
    for (const auto& s : shards) {
        obj_passing* flies = let_fly(shard, {static_cast<int>(orb.x), static_cast<int>(orb.y)}, 3, -79);
        flies->image_angle = orb.image_angle + s.angle + random_below(20), flies->lasts = 6;
        scale(*flies, s.scale);
    }
    burst_into_shards(orb.x, orb.y, 0, 1, 0, shard, spark);
}

void leave_smog(spot at) {
    for (int i = 0; i < 2; ++i) {
        obj_passing* s = let_fly(spr_smog, at, 20, 990);
        s->move(.01, random_below(360)), s->image_alpha = random_between(.1, .5), s->lasts = 0, s->fades = .01;
        scale(*s, random_between(.3, 1));
    }
}

void throw_debris(const mind_drill& d, const brain_board& board) {
    constexpr int first = 3, every = 7, half_a_cell = cells::size / 2;
    constexpr struct { int x, y; double flies; } sides[]{{}, {-1, 0, 0}, {0, 1, 90}, {1, 0, 180}, {0, -1, 270}};
    if ((board.frame - d.since) % every != first) return;
    const auto& side = sides[cells::side_of(d.feld)];
    const spot at = board.place_of(d.feld);
    obj_passing* bit = let_fly(spr_brainbit, {at.x + side.x * half_a_cell, at.y + side.y * half_a_cell}, 5, "Back");
    bit->move(random_between(16, 30), pick({0., 5., 10., 15., -5., -10., -15.}) + side.flies);
    bit->gravity = .5, bit->image_index = random_whole(0, 2), bit->spin = pick({-40., -10., -5., -3., -2., 2., 3., 5., 10., 40.});
    bit->lasts = 90, bit->ends_below = 1150;
}

// The strongest blocks drip in time with their look.
void drip(const mind_block& b, const brain_board& board) {
    constexpr int settled = 8, round = 20;
    const long age = board.frame - b.since - settled;
    if (b.level < 3 || b.mode || age < 0 || (age % round != 12 && age % round != 16)) return;
    obj_passing* drop = let_fly(spr_braindrop, board.place_of(b.feld), 5, -80);
    drop->move(random_between(1, 6), pick({260., 265., 270., 275., 280., 300., 320., 350., 260., 270., 240., 190.}));
    drop->gravity = .25, drop->image_index = b.farbe - 1, drop->along_its_flight = true, drop->lasts = 200, drop->ends_below = 1000;
}

void show_effects(const happening& h, const surf_run& run) {
    switch (h.is) {
    case happening::shines: shine_along(h, run.is_final()); break;
    case happening::bursts: burst(h); break;
    case happening::implanted: show_how_well_it_lies(h); break;
    case happening::thrown_off: throw_off(h, run.board.last_turning); break;
    case happening::absorbed: {
        constexpr double by_side[]{0, 0, 90, 180};
        stage.create<obj_darkblock_destroy>(h.at.x, h.at.y, -60)->image_angle = by_side[cells::side_of(h.feld)];
        break;
    }
    default: break;
    }
}
