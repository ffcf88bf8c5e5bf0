// What passes through a dream: pieces of a house that rise, fog that drifts by, weeds that grow on their way up.
#include "game/dreams/decor/decor.h"
#include "game/dreams/drifter.h"

namespace {

// --- round and round: out of the picture at one side, in again at the other --------------------------------------------------

struct rising { const char* kind; double pace, highest; };
constexpr rising pieces[] = {
    {"obj_dream_josh_lie_tile1", .4, -600},
    {"obj_dream_josh_lie_tile2", .5, -680},
    {"obj_dream_josh_lie_tile3", .15, -1100},
    {"obj_dream_josh_lie_tile4", .25, -700},
};

struct obj_rising : obj_decor<rising> {
    using obj_decor::obj_decor;
    void create() override { vspeed = -facts.pace; }
    void step() override {
        constexpr double below = 1100;
        if (y < facts.highest) y = below;
    }
};
const decor_kinds<obj_rising> piece_kinds(pieces);

// Fog in Reuben's bar, until somebody sees through it.
struct passing_fog { const char* kind; double slowest, fastest, weakest, strongest; bool in_front; };
constexpr passing_fog fogs[] = {
    {"obj_reuben_unc_fog", .8, .8, 1, 1, false},
    {"obj_reuben_unc_fog_top", .6, 1, .6, .8, true},
};

struct obj_passing_fog : obj_decor<passing_fog> {
    using obj_decor::obj_decor;
    void create() override {
        image_index = random_whole(0, 2);
        hspeed = -pick({facts.slowest, facts.fastest});
        image_alpha = pick({facts.weakest, (facts.weakest + facts.strongest) / 2, facts.strongest});
    }
    void step() override {
        constexpr double out_at_the_left = -660, out_at_the_right = 2688;          // of the widest picture
        if (x < out_at_the_left) x = out_at_the_right;
        depth = facts.in_front ? -99999 : -x;
    }
};
const decor_kinds<obj_passing_fog> fog_kinds(fogs);

// Round Eliot everything is fog: one picture that repeats itself.
struct obj_eliot_unc_background : instance {
    void step() override {
        constexpr double until_it_repeats = 432;
        if ((up += .25) > until_it_repeats) up = 0;
    }
    void draw() override { canvas.tiled(spr_dream_eliot_unc_fog, 0, -360, -up); }

private:
    double up = 0;
};
const kind_entry<obj_eliot_unc_background> all_round{"obj_eliot_unc_background"};

// --- weeds: they widen while they rise, grow thin again, and begin anew ------------------------------------------------------

struct weed { const char* kind; int frame; double pace; std::array<double, 3> already_up; double grows_thin, highest; };
constexpr weed weeds[] = {
    {"obj_dream_cat_unc_element1", 0, 1, {100, 300, 500}, 500, 700},
    {"obj_dream_cat_unc_element2", 1, .5, {100, 200, 400}, 450, 600},
};

struct obj_weed : obj_decor<weed> {
    using obj_decor::obj_decor;
    void create() override {
        sprite_index = spr_dream_cat_unc_element1, image_index = facts.frame;
        const int begins = random_whole(-2, 2);
        if (begins < 0) image_xscale = 0;
        else y -= facts.already_up[begins];
    }
    void step() override {
        constexpr double widens = .005;
        y -= facts.pace;
        const double up = ystart - y;
        if (up > facts.highest) y = ystart, image_xscale = 0;
        else image_xscale = std::clamp(image_xscale + (up > facts.grows_thin ? -widens : widens), 0., 1.);
    }
};
const decor_kinds<obj_weed> weed_kinds(weeds);

// --- fog that somebody sends down --------------------------------------------------------------------------------------------

struct falling_fog {
    const char* kind;
    drifting how;
    std::array<sprite, 2> looks;
    double slowest, fastest, towards;
    bool mirrored = false;                  // … or not, by chance
};
constexpr drifting eliots{.appears = .05, .holds = 0, .vanishes = .05, .weakest = .7, .size = 1};
constexpr drifting down_to(drifting how, double height) { return how.down_there = height, how; }
constexpr falling_fog falling[] = {
    {"obj_dream_eliot_lie_foginstance1", down_to(eliots, 1020), {spr_dream_eliot_lie_fog2, spr_dream_eliot_lie_fog3}, .2, .2, 205},
    {"obj_dream_eliot_lie_foginstance2", down_to(eliots, 1080),
     {spr_dream_eliot_lie_foginstance2, spr_dream_eliot_lie_foginstance2}, .2, .2, 270, true},
    {"obj_dreams_paul_lie_fog", {.appears = .05, .holds = 0, .vanishes = .05, .down_there = 887, .weakest = 1, .size = 1},
     {spr_dream_paul_lie_fog1, spr_dream_paul_lie_fog2}, .5, 1, 265},
};

struct obj_falling_fog : obj_drifter {
    explicit obj_falling_fog(const falling_fog& f) : obj_drifter(f.how), fog(f) {}
    void create() override {
        obj_drifter::create();
        sprite_index = fog.looks[random_whole(0, 1)];
        if (fog.mirrored) image_xscale = pick({-1., 1.});
        move(random_between(fog.slowest, fog.fastest), fog.towards);
    }

private:
    const falling_fog& fog;
};
const decor_kinds<obj_falling_fog, obj_drifter> falling_kinds(falling);

struct sends { const char* fog; double x, y; const char* layer; int first, every; double or_later; };
struct sender { const char* kind; std::array<sends, 2> what; };
constexpr sender senders[] = {
    {"obj_dream_eliot_lie_spawner", {{{"obj_dream_eliot_lie_foginstance2", 1622, 1034, "Instances_4", 1, 140, 50},
                                      {"obj_dream_eliot_lie_foginstance1", 1753, 942, "Instances_4", 1, 170, 80}}}},
    {"obj_dreams_paul_lie_spawner", {{{"obj_dreams_paul_lie_fog", 0, 0, "Back", 120, 100, 30}}}},       // from where it stands
};

struct obj_fog_sender : obj_decor<sender> {
    using obj_decor::obj_decor;
    void create() override {
        for (std::size_t i = 0; i < facts.what.size(); ++i)
            if (facts.what[i].fog) alarm[i] = facts.what[i].first;
    }
    void on_alarm(int which) override {
        const sends& s = facts.what[which];
        stage.create(*kind_named(s.fog), s.x ? s.x : x, s.y ? s.y : y, s.layer);
        alarm[which] = s.every + random_below(s.or_later);
    }
    void draw() override {}
};
const decor_kinds<obj_fog_sender> sender_kinds(senders);

}  // namespace
