#include "game/world/staging/particles.h"

#include "game/dialogue/figures.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_particles_indoor> particles_indoor{"obj_particles_indoor"};

// --- where they drift -----------------------------------------------------------------------------------------------------

using motes = obj_particles_indoor;
constexpr auto red = &motes::type_red, white = &motes::type_white, gray = &motes::type_gray, spark = &motes::type_spark,
               line = &motes::type_line, sharp = &motes::type_sharp, blured = &motes::type_blured, small = &motes::type_small;
constexpr auto em1 = &motes::em1, em2 = &motes::em2, em3 = &motes::em3, em4 = &motes::em4;
constexpr auto square = region_shape::rectangle, oval = region_shape::ellipse, diamond = region_shape::diamond;
constexpr auto dense = region_spread::gaussian, hollow = region_spread::inverse_gaussian;

struct source {
    room where;
    particle_emitter motes::*name;
    particle_region region;             // from left to right, from top to bottom
    particle_type_ref motes::*what = nullptr;       // none: somebody throws them in
    int one_in = 0;                     // one in so many frames
    int at_once = 0;
};
constexpr source sources[] = {
    {room_josh_truth, em1, {0, 1920, 0, 1080, square, dense}, small, 20},
    {room_josh_truth, em2, {0, 1920, 0, 1080, square, dense}, blured, 30},
    {room_josh_truth, em3, {0, 1920, 0, 1080, square, dense}, sharp, 40},
    {room_hostel_kitchen, em1, {176, 395, 480, 691}, white, 20},
    {room_seanhouse_firstfloor, em1, {200, 502, 430, 736}, white, 20},
    {room_seanhouse_bathroom, em1, {225, 606, 434, 803}, white, 15},
    {room_adam_lie, em1, {587, 1320, 163, 907, square, hollow}},
    {room_reuben_lie, em1, {0, 1920, 0, 1080}, white, 7},
    {room_coop_truth, em1, {1064, 1090, 592, 680, diamond}},
    {room_eliot_truth, em1, {893, 948, 926, 961}, spark, 10},
    {room_paul_truth, em1, {0, 1920, 400, 1080}, red, 7},
    {room_cat_truth, em1, {2225, 2761, 99, 579}, gray, 21},
    {room_cat_truth, em2, {489, 1372, 306, 394}, gray, 21},
    {room_sean_truth, em1, {229, 498, 361, 876}, white, 30},
    {room_sean_truth, em3, {1036, 1277, 294, 729}, red, 30},
    {room_coop_unc, em1, {52, 1050, 63, 830, oval, dense}, red, 20},
    {room_dadar_unc, em1, {1156, 1209, 821, 865, oval, dense}, red, 5},
    {room_coop_lie, em1, {0, 1920, 0, 1080, oval, hollow}, white, 5},
    {room_robin_unc, em1, {0, 1920, 0, 1080, square, hollow}, line, 5},
    {room_robin_unc, em2, {1151, 1243, 603, 664}},
    {room_paul_unc, em1, {769, 1326, 62, 454, square, dense}, white, 10},
    {room_hostel_bedrooms, em1, {1476, 1713, 392, 566}, red, 30},
    {room_hostel_bedrooms, em3, {96, 282, 497, 698}, white, 30},
    {room_treehouse_int, em1, {457, 647, 624, 890}, white, 30},
    {room_treehouse_int, em3, {1073, 1265, 428, 613}, red, 30},
    {room_sucohouse_kitchen, em1, {243, 568, 387, 832, square, dense}, white, 20},
    {room_sucohouse_kitchen, em2, {243, 1300, 280, 832}, gray, 20},
    {room_cadehouse_eliotsroom, em1, {695, 959, 511, 642, square, dense}, red, 30},
    {room_cadehouse_eliotsroom, em2, {282, 409, 483, 664}, white, 30},
    {room_cadehouse_gabesroom, em1, {297, 467, 376, 618, square, dense}, white, 40},
    {room_goodmanhouse_bedroom, em1, {526, 809, 436, 691, square, dense}, red, 25},
    {room_caravan, em1, {488, 613, 490, 603, square, dense}, white, 50},
    {room_caravan, em2, {752, 909, 457, 573}, red, 50},
    {room_sucohouse_guestsbathroom, em1, {508, 684, 377, 657, square, dense}, white, 30},
    {room_sucohouse_benjis_room, em1, {326, 684, 535, 710}, white, 20},
    {room_sucohouse_zachs_room, em1, {278, 1286, 348, 825}, gray, 5},
    {room_sucohouse_alexs_room, em1, {377, 484, 419, 598}, white, 40},
    {room_sucohouse_corridor, em2, {408, 3639, 282, 824}, gray, 5},
    {room_attic, em1, {172, 331, 514, 664, square, dense}, white, 20},
    {room_attic, em2, {1246, 1459, 580, 697, square, dense}, red, 30},
    {room_attic, em3, {613, 886, 514, 736, square, dense}, red, 15},
    {room_attic, em4, {229, 1648, 343, 862}, gray, 5},
    {room_rozozozadhotel, em1, {272, 1228, 4, 138}, red, 20, 20},
    {room_lilys_bath, em1, {557, 707, 390, 529}, white, 20},
    {room_sucohouse_bathroom, em1, {472, 747, 416, 799}, white, 20},
    {room_giftshop, em1, {646, 888, 402, 583}, white, 35},
    {room_cadehouse_groundfloor, em1, {247, 523, 454, 792}, white, 20},
    {room_cadehouse_groundfloor, em2, {1973, 2137, 623, 784}, red, 20},
    {room_cadehouse_groundfloor, em3, {2969, 3039, 354, 438}, red, 30},
    {room_cadehouse_groundfloor, em4, {456, 3350, 319, 810}, gray, 2},
    {room_cadehouse_firstfloor, em1, {284, 493, 449, 708}, white, 20},
    {room_cadehouse_firstfloor, em2, {189, 2751, 383, 859}, gray, 5},
    {room_crimescene1, em1, {151, 409, 440, 655}, white, 10},
    {room_crimescene1, em2, {1023, 1140, 512, 539}, red, 30},
    {room_crimescene1, em3, {2285, 2422, 320, 549}, red, 15},
    {room_crimescene1, em4, {178, 2658, 334, 799}, gray, 2},
    {room_seanhouse_groundfloor, em1, {877, 1098, 327, 545}, white, 35},
    {room_seanhouse_groundfloor, em3, {295, 3220, 350, 854}, gray, 6},
    {room_seanhouse_kitchen, em1, {991, 1238, 422, 634}, red, 30},
    {room_seanhouse_kitchen, em3, {119, 341, 591, 824}, white, 35},
    {room_lily_firstfloor, em1, {105, 504, 364, 664}, white, 10},
    {room_lily_firstfloor, em3, {2469, 2889, 334, 631}, red, 15},
    {room_lily_firstfloor, em4, {105, 3474, 292, 838}, gray, 2},
    {room_lilys_room1, em1, {321, 507, 414, 632}, white, 30},
    {room_lilys_room1, em4, {323, 1507, 354, 835}, gray, 12},
    {room_interrogation, em1, {200, 1720, 200, 880}, gray, 12},
    {room_interrogation, em2, {200, 1720, 200, 880}, red, 22},
    {room_interrogation, em3, {200, 1720, 200, 880}, white, 22},
    {room_3doors, em1, {200, 1720, 200, 880}, gray, 12},
    {room_3doors, em2, {33, 1880, 160, 422}, white, 12},
    {room_reuben_truth, em1, {637, 1403, 501, 711, square, dense}, red, 10},
    {room_benji_truth, em1, {}},                 // under the train, when it comes
    {room_benji_truth, em2, {400, 1920, 0, 1080}},
    {room_policestation, em2, {120, 300, 500, 800}, white, 11},
    {room_policestation_final2, em1, {683, 1360, 589, 605}, white, 0, 500},
    {room_policestation_final2, em2, {120, 300, 500, 800}, white, 11},
    {room_policestation_final, em2, {57, 444, 342, 879}, red, 10},
    {room_dream_bombo, em1, {602, 888, 78, 326}, red, 15},
    {room_dream_bombo, em2, {1347, 1492, 560, 879}, white, 20},
    {room_street, em1, {15150, 16295, 0, 600}, white, 20},
    {room_street, em2, {15500, 16912, 0, 250, square, dense}, white, 15},
    {room_street, em3, {13610, 14456, 317, 386}, red, 25},
    {room_street, em4, {6977, 7188, 499, 697}, red, 40},
};

// --- what they are --------------------------------------------------------------------------------------------------------

struct colours {
    int red = rgb(0xe2, 0x3c, 0x4c), white = rgb(0xb5, 0xd2, 0xcd), gray = rgb(0x6a, 0x82, 0x7d);
};
colours colours_of(room r) {
    constexpr int dim_white = rgb(0x66, 0x60, 0x4f), orange = rgb(0xf2, 0x83, 0x67);
    if (r == room_dadar_unc || r == room_coop_lie) return {rgb(0x83, 0xb4, 0xdb), dim_white, orange};
    if (r == room_paul_truth || r == room_paul_unc || r == room_cat_truth) return {rgb(0xad, 0x4f, 0x59), dim_white, orange};
    if (r == room_reuben_truth || r == room_adam_lie || r == room_coop_unc) return {.red = rgb(0x5c, 0xdb, 0xee)};
    if (r == room_dream_bombo) return {.red = rgb(0xe7, 0x4a, 0x5e), .white = rgb(0xaf, 0x90, 0x3c)};
    if (r == room_sean_truth) return {.red = rgb(0xf5, 0x46, 0x40), .white = rgb(0x9e, 0x86, 0xac)};
    return {};
}

particle_type_ref make(const particle_type& t) { return std::make_shared<particle_type>(t); }

particle_type mote(int colour, double brightest, double longest_life) {
    return {.xscale = 2, .yscale = 2, .colour = colour, .alpha = {0, brightest, 0}, .life = {60, longest_life}, .speed = {.1, .2},
            .direction = {0, 360}};
}

void make_motes(motes& m, room r) {
    const colours tint = colours_of(r);
    m.type_red = make(mote(tint.red, 1, 300));
    m.type_white = make(mote(tint.white, 1, 300));
    m.type_gray = make(mote(tint.gray, .5, 600));
    m.type_red->additive = m.type_white->additive = true;
}

void let_motes_fly_from_hand(motes& m) {            // room_adam_lie: they are there at once, and faster
    for (auto* t : {m.type_red.get(), m.type_white.get(), m.type_gray.get()}) t->alpha[0] = 1, t->speed = {.2, 4};
}

void let_motes_stream_away(motes& m) {              // room_paul_truth
    m.type_red->speed = m.type_white->speed = {.5, 4};
    m.type_gray->speed = {.2, 4};
    m.type_red->gravity = .4, m.type_red->gravity_direction = 0;
}

// room_benji_truth: sparks under the train, wind, and its smoke.
void make_train(motes& m) {
    for (auto* t : {m.type_red.get(), m.type_white.get()}) {
        t->direction = {20, 90}, t->direction_turn = random_between(-10, 10);
        t->life = {2, 4}, t->speed = {50, 100};
        std::fill_n(t->alpha, 3, 1);
    }
    particle_type& wind = *m.type_gray;
    wind.colour = rgb(0xad, 0x9f, 0x6b), wind.xscale = 4;
    wind.direction = {180, 180}, wind.life = {20, 40}, wind.speed = {20, 30}, wind.alpha[1] = 1;
    m.type_smoke = make({.sprite = spr_dream_benji_truth_smoke, .random_frame = true, .size = {.6, .6}, .size_growth = .01,
                         .alpha = {0, .1, 0}, .life = {120, 240}, .speed = {8, 15}, .speed_growth = -.01, .direction = {170, 190}});
    m.type_smokeball = make({.sprite = spr_dream_benji_truth_smokeball, .size = {.6, .6}, .size_growth = .01, .alpha = {0, .5, 0},
                             .life = {60, 120}, .speed = {3, 5}, .speed_growth = -.001, .direction = {100, 230},
                             .angle = {-110, -110}, .angle_follows_flight = true});
}

void make_bubbles(motes& m) {                       // room_josh_truth
    const auto bubble = [](sprite s, span_of size, double growth, double longest_life) {
        return make({.sprite = s, .size = size, .size_growth = growth, .alpha = {0, .5, 0}, .additive = true, .life = {100, longest_life},
                     .speed = {.1, 2}, .direction = {90, 90}});
    };
    m.type_sharp = bubble(spr_particles2, {.05, .3}, .001, 300);
    m.type_blured = bubble(spr_particles1, {.05, .3}, .001, 300);
    m.type_small = bubble({}, {3, 3}, 0, 400);
}

void make_own_types(motes& m, room r) {
    if (r == room_adam_lie) let_motes_fly_from_hand(m);
    if (r == room_paul_truth) let_motes_stream_away(m);
    if (r == room_benji_truth) make_train(m);
    if (r == room_josh_truth) make_bubbles(m);
    if (r == room_robin_unc)
        m.type_line = make({.sprite = spr_line_particle, .alpha = {1, 1, 0}, .life = {20, 90}, .speed = {1, 5}, .direction = {0, 360},
                            .direction_turn = 2, .direction_wiggle = .5, .angle_follows_flight = true, .gravity = .05, .gravity_direction = 180});
    if (r == room_coop_truth)
        m.type_spark = make({.xscale = 3, .yscale = 3, .colour = rgb(0x1b, 0x1b, 0x1b), .alpha = {1, 1, .3}, .life = {30, 70},
                             .speed = {2, 8}, .speed_growth = -.2, .direction = {-40, 0}, .gravity = .2, .gravity_direction = -30});
    if (r == room_eliot_truth)
        m.type_spark = make({.xscale = 3, .yscale = 3, .colour = rgb(0xe9, 0xa8, 0xfc), .end_colour = rgb(0xcf, 0x4d, 0xf6),
                             .alpha = {1, 1, .3}, .life = {60, 220}, .speed = {.1, .2}, .direction = {45, 135},
                             .direction_turn = random_between(-10, 10), .gravity = .2, .gravity_direction = 90});
}

double depth_in(room r) {
    constexpr double before_everything = -1000;
    return r == room_adam_lie ? 650 : r == room_cat_truth ? 100 : r == room_robin_unc ? 480 : before_everything;
}

void open_sources(motes& m, room r) {
    for (const source& s : sources) {
        if (s.where != r) continue;
        m.*s.name = make_emitter(session.indoorsys, s.region);
        if (!s.what) continue;
        if (s.one_in) stream(m.*s.name, m.*s.what, -s.one_in);
        if (s.at_once) {
            const double dark_at_first = std::exchange((m.*s.what)->alpha[0], 1);
            burst(m.*s.name, m.*s.what, s.at_once);
            (m.*s.what)->alpha[0] = dark_at_first;
        }
    }
}

// Over the street where Sean lies they are red.
void redden_street(motes& m) {
    const bool zozi_or_sean_in_cell = state.currentlyincell == sean || state.currentlyincell == zozi;
    if (!state.seans_body_found() && (state.day != 3 || zozi_or_sean_in_cell)) return;
    stream(m.em1, m.type_red, -15);
    stream(m.em2, m.type_red, -10);
}

void follow_train(motes& m) {
    const instance* train = first_figure("obj_dream_benji_truth_train");
    const double mode = figure_field("obj_dream_benji_truth_train", "mode", 0);
    if (train && mode >= 1 && mode <= 3) {
        for (auto* t : {m.type_red.get(), m.type_white.get()}) t->direction_turn = random_between(-10, 10);
        const bool whole = train->sprite_index == spr_dream_benji_truth_train;
        region(m.em1, {train->x - (whole ? 600 : 200), train->x - (whole ? 200 : 0), train->y + 640, train->y + 650});
        burst(m.em1, m.type_smokeball, 1);
        burst(m.em1, m.type_red, 18);
    }
    const instance* benji = first_figure("obj_dream_benji_truth_benji");
    if (benji && benji->sprite_index == spr_dream_benji_truth_benji_wind) {
        burst(m.em1, m.type_smoke, 1);
        burst(m.em1, m.type_smokeball, 1);
        burst(m.em2, m.type_gray, 20);
    }
}

// While he presses somebody hard, everything rushes past them.
void follow_tension(motes& m) {
    for (auto* t : {m.type_red.get(), m.type_white.get(), m.type_gray.get()}) {
        if (state.tension == 0) t->speed = {.1, .2};
        else t->direction = {180, 180}, t->direction_turn = 0, t->speed = {6, 11};
    }
}

}  // namespace

void obj_particles_indoor::create() {
    const room here = stage.current_room();
    if (!exists(session.indoorsys)) session.indoorsys = make_particles(depth_in(here));
    make_motes(*this, here);
    make_own_types(*this, here);
    open_sources(*this, here);
    if (here == room_street) redden_street(*this);
}

void obj_particles_indoor::step() {
    const room here = stage.current_room();
    if (here == room_benji_truth) return follow_train(*this);
    for (auto* t : {type_red.get(), type_white.get(), type_gray.get()}) t->direction = {0, 360}, t->direction_turn = random_between(2, 7);
    if (here == room_interrogation) follow_tension(*this);
    if (here == room_eliot_truth) type_spark->direction_turn = random_between(-10, 10);
    constexpr int eye_is_open = 4;
    if (here == room_reuben_truth)
        automatic_drawing(session.indoorsys, figure_field("obj_reuben_truth_draw", "mode", 0) == eye_is_open);
}

bool something_drifts_in(room r) {
    return std::any_of(std::begin(sources), std::end(sources), [=](const source& s) { return s.where == r; });
}
