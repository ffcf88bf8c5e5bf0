// Sean's uncertainty: a storm that turns round and round, and in it everybody whom he once ran away from. They come up out of the
// ground, stand there for a while, and sink back.
#include "game/dreams/sean/sean.h"

#include "game/dreams/decor/decor.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

constexpr double strongest = 100;

// --- the crowd -----------------------------------------------------------------------------------------------------------------

struct somebody { const char* kind; int at_most; double rests_at, depth, speed; std::array<sprite, 3> turns = {}; };
constexpr somebody crowd[] = {
    {"obj_dream_sean_unc_crowd1", 6, 800, 500, .25},
    {"obj_dream_sean_unc_crowd2", 8, 764, 550, .25},
    {"obj_dream_sean_unc_crowd3", 6, 804, 500, .5, {spr_dream_sean_unc_crowd3_1, spr_dream_sean_unc_crowd3_2, spr_dream_sean_unc_crowd3_3}},
    {"obj_dream_sean_unc_crowd4", 7, 764, 550, .5, {spr_dream_sean_unc_crowd4_1, spr_dream_sean_unc_crowd4_2, spr_dream_sean_unc_crowd4_3}},
    {"obj_dream_sean_unc_crowd5", 4, 804, 500, .25},
    {"obj_dream_sean_unc_crowd6", 6, 804, 500, .25},
};
constexpr double under_ground = 940;

struct obj_somebody : obj_decor<somebody> {
    using obj_decor::obj_decor;
    enum { sinks, turns };              // alarms

    void create() override {
        depth = facts.depth;
        image_index = random_whole(0, 5), image_speed = facts.speed;
        image_xscale = pick({-1., 1.});
        alarm[sinks] = 130 + random_below(1000);
        if (facts.turns[0]) sprite_index = facts.turns[0], alarm[turns] = 1 + random_below(300);
    }
    void on_alarm(int which) override {
        if (which == sinks) return void(goes = true);
        const bool turning = side % 2;
        if (!turning && image_index >= 1) return void(alarm[turns] = 1);        // first he finishes what he does
        constexpr int to_the_other_side = 4;                // and there for a while
        side = (side + 1) % 4;
        const bool in_between = side % 2;
        take(facts.turns[in_between ? 1 : side]);
        alarm[turns] = in_between ? to_the_other_side : 1 + random_below(300);
    }
    void step() override {
        constexpr double pace = 5;
        y = goes ? y + pace : std::max(y - pace, facts.rests_at);
        if (goes && y >= under_ground) stage.destroy(*this);
    }

private:
    bool goes = false;
    int side = 0;                       // 0, 2: looks here or there; 1, 3: turns
    void take(sprite s) { sprite_index = s, image_index = 0; }
};
const decor_kinds<obj_somebody> crowd_kinds(crowd);

// One of them throws chairs about.
void hear_chairs(const instance& one) {
    const int frame = static_cast<int>(one.image_index);
    if ((frame != 12 && frame != 36) || audio.playing(sound_chair_crash1) || audio.playing(sound_chair_crash2)) return;
    const bool soft = pick({true, false});
    audio.play(soft ? sound_chair_crash1 : sound_chair_crash2,
               {.priority = 1, .gain = soft ? random_between(.05, .2) : random_between(.1, .3), .pitch = random_between(.8, 1.2)});
}

// Two of them fly: up in an arc, and down again out of the picture.
struct thrown { const char* kind; double depth, spins; };
constexpr thrown flying[] = {{"obj_dream_sean_unc_crowd7", 500, 0}, {"obj_dream_sean_unc_crowd8", 550, .1}};

struct obj_thrown : obj_decor<thrown> {
    using obj_decor::obj_decor;
    void create() override {
        depth = facts.depth, image_speed = .1;
        image_xscale = pick({-1., 1.});
        move(random_between(20, 22), (image_xscale > 0 ? 110 : 30) + random_below(40));
        gravity = .75;
    }
    void step() override {
        constexpr double last_frame = 6, out_of_sight = 1200;
        spun += facts.spins;
        image_angle = direction() + (image_xscale > 0 ? 180 : 0) + spun;
        if (image_index >= last_frame) image_index = last_frame, image_speed = 0;
        x += .01 * wind();
        if (y > out_of_sight) stage.destroy(*this);
    }

private:
    double spun = 0;
};
const decor_kinds<obj_thrown> flying_kinds(flying);

// --- fog: balls that rise with the wind, pillars that bend to it -----------------------------------------------------------------

struct fog_ball { const char* kind; int first_frame; double faster, appears, vanishes; };
constexpr fog_ball balls[] = {{"obj_dream_sean_unc_fogball_back", 0, 1, .05, .01}, {"obj_dream_sean_unc_fogball_front", 2, 2, .02, .02}};

struct obj_wind_ball : obj_decor<fog_ball> {
    double strongest_alpha = 1;
    using obj_decor::obj_decor;
    void create() override {
        image_index = facts.first_frame + random_whole(0, 1);
        image_alpha = 0, image_angle = random_below(360);
        vspeed = -2 - random_below(facts.faster);
        turns = pick({.5, .25, -.5, -.25});
    }
    void step() override {
        image_alpha += fades ? -facts.vanishes : facts.appears;
        fades |= image_alpha > strongest_alpha;
        image_xscale += .01, image_yscale += .01, image_angle += turns;
        hspeed = .02 * wind();
        if (image_alpha <= 0) stage.destroy(*this);
    }

private:
    bool fades = false;
    double turns = 0;
};
const decor_kinds<obj_wind_ball> ball_kinds(balls);

struct obj_dream_sean_unc_fogball_spawner : instance {
    void create() override { depth = 999, vspeed = -2, alarm[0] = alarm[1] = 1; }
    void on_alarm(int which) override {
        const bool front = which == 1;
        const double age = 1 - image_alpha;
        stage.create(*kind_named(balls[which].kind), x, y, "Instances_3", [&](instance& it) {
            auto& ball = static_cast<obj_wind_ball&>(it);
            ball.strongest_alpha = image_alpha - (front ? .25 * age : 0);
            ball.image_xscale = ball.image_yscale = .5 + age;
        });
        alarm[which] = front ? 40 + random_below(40) : 30 + random_below(15);
    }
    void step() override {
        image_alpha -= .0005;
        hspeed = .02 * wind();
        if (image_alpha <= 0 || y < 0) stage.destroy(*this);
    }
    void draw() override {}
};
const kind_entry<obj_dream_sean_unc_fogball_spawner> spawner{"obj_dream_sean_unc_fogball_spawner"};

struct pillar { const char* kind; double alpha; sprite stands, bends; };
constexpr pillar pillars[] = {
    {"obj_dream_sean_unc_fogpillar1", .55, spr_dream_sean_unc_fog1, spr_dream_sean_unc_fog2},
    {"obj_dream_sean_unc_fogpillar2", .4, spr_dream_sean_unc_fogb1, spr_dream_sean_unc_fogb2},
};

struct obj_pillar : obj_decor<pillar> {
    using obj_decor::obj_decor;
    void create() override {
        image_alpha = facts.alpha, image_speed = .2;
        image_index = random_whole(1, 4), sprite_index = facts.stands;
    }
    void step() override {
        constexpr double bent = 7.7;
        const bool bending = sprite_index == facts.bends;
        if (bending && image_index > bent) sprite_index = facts.stands, image_index = 1, leans = !leans, image_xscale = leans ? -1 : 1;
        const bool pushed = leans ? wind() < 2 * gives_way : wind() > -2 * gives_way;
        if (sprite_index == facts.stands && pushed) sprite_index = facts.bends, image_index = 0;
    }

private:
    const double gives_way = random_below(30);
    bool leans = false;
};
const decor_kinds<obj_pillar> pillar_kinds(pillars);

struct obj_dream_sean_unc_net : instance {
    void create() override { depth = 1199; }
    void step() override {
        constexpr double calm = 20;
        const bool blows = std::abs(wind()) > calm;
        sprite_index = !blows ? spr_dream_sean_unc_back3 : wind() < 0 ? spr_dream_sean_unc_back5 : spr_dream_sean_unc_back4;
        if (blows) image_speed = .0025 * std::abs(wind());
    }
};
const kind_entry<obj_dream_sean_unc_net> net{"obj_dream_sean_unc_net"};

// --- the storm -------------------------------------------------------------------------------------------------------------------

particle_type_ref rain(particle_type how) {
    how.sprite = spr_rain_particle;
    how.angle = {90, 90}, how.angle_follows_flight = true;
    return std::make_shared<particle_type>(how);
}

struct obj_dream_sean_unc_draw : instance {
    double wind = strongest;

    void create() override {
        alarm[turns] = 180 + random_below(20), alarm[fogs] = 60;
        const particle_region sky{-1000, 3000, -100, -100, region_shape::line};
        session.indoorsys = make_particles(-1000.);
        session.backsys = make_particles(stage.layer_named("back_particles").depth);
        stream(make_emitter(session.indoorsys, sky), heavy, 8);
        stream(make_emitter(session.backsys, sky), light, 20);
        if (session.remember) return;
        for (voice v : {session.music1, session.music2, session.music3}) audio.stop(v);
    }
    void on_alarm(int which) override {
        if (which == turns) return void(towards = wind > 0 ? -1 : 1);
        for (double from : {557., 1345.}) stage.create<obj_dream_sean_unc_fogball_spawner>(from, 751, "Instances_3");
        alarm[fogs] = 20;
    }
    void step() override {
        blow();
        for (auto [drops, leans] : {std::pair{heavy, .01}, {light, .001}}) {
            const double down = 270 + .3 * wind;
            drops->direction = {down - 5, down + 5}, drops->direction_turn = leans * wind;
        }
        stage.layer_named("Backgrounds_1").hspeed = .02 * wind;
        stage.layer_named("Backgrounds_2").hspeed = .01 * wind;
        fill_up_crowd();
        for (const instance* one : stage.all("obj_dream_sean_unc_crowd5")) hear_chairs(*one);
        if (!session.remember) sound_from_both_sides();
    }
    void draw() override {
        constexpr double calm = 40;
        const double passes = std::abs(wind) * .0025;
        if (std::abs(wind) >= calm) {
            if ((grass += passes) >= 4) grass = 1;
            people = std::fmod(people + (wind > 0 ? passes : 3 - passes), 3);
        }
        canvas.sprite(spr_dream_sean_unc_grass, std::abs(wind) < calm ? 0 : grass, 1045, 838, {.xscale = wind <= -calm ? -1. : 1.});
        canvas.sprite(spr_dream_sean_unc_poepleleft, people, -274, 721);
        canvas.sprite(spr_dream_sean_unc_peopleright, people, 1214, 684);
        canvas.blending(blend::add);
        const double size = .75 + .0025 * std::abs(wind);
        canvas.sprite(spr_light_red, 0, 960, 810, {.xscale = size, .yscale = size, .alpha = .3});
        canvas.blending(blend::normal);
    }

private:
    enum { turns, fogs };               // alarms
    int towards = 0;                    // 1: to the right; 0: it rests at one end
    double grass = 1, people = 0;
    particle_type_ref heavy = rain({.size = {.05, .8}, .life = {30, 30}, .speed = {150, 200}}),
                      light = rain({.size = {.02, .1}, .alpha = {.5, .5, .5}, .life = {120, 120}, .speed = {27, 30}});

    void blow() {                       // fastest in the middle
        if (!towards) return;
        wind += towards * (.5 + 5 * (1 - std::min(std::abs(wind) / strongest, 1.)));
        if (std::abs(wind) < strongest) return;
        wind = towards * strongest, towards = 0;
        alarm[turns] = 90 + random_below(20);
    }
    static void fill_up_crowd() {       // one of each kind a frame
        const auto one_more = [](const char* kind, int at_most, double from) {
            if (static_cast<int>(stage.all(kind).size()) < at_most) stage.create(*kind_named(kind), -50 + random_below(2020), from, "Instances_2");
        };
        for (const somebody& s : crowd) one_more(s.kind, s.at_most, under_ground);
        for (const thrown& t : flying) one_more(t.kind, 1, 800);
    }
    void sound_from_both_sides() {      // two tracks in step: the wind carries one away
        if (!audio.playing(session.music1)) {
            audio.stop(session.music2);
            session.music1 = audio.play(music_sean_unc_left, 5);
            session.music2 = audio.play(music_sean_unc_right, 5);
        }
        audio.gain(session.music1, std::clamp(.7 - .005 * wind, 0., 1.) * settings.musicgain);
        audio.gain(session.music2, std::clamp(.7 + .01 * wind, 0., 1.) * settings.musicgain);
    }
};
const kind_entry<obj_dream_sean_unc_draw> storm{"obj_dream_sean_unc_draw", {{"wind", &obj_dream_sean_unc_draw::wind}}};

}  // namespace

double wind() { return stage.read<obj_dream_sean_unc_draw>(&obj_dream_sean_unc_draw::wind, 0); }
