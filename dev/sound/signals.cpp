// What nobody could hear in the street: minds, the board of a dive, the interface, the retro game.
#include "foley.h"

namespace {

// A mind opens or closes: everything slides, with air around it.
samples drift(double seconds, float from, float to, float force, dice& luck, float loudest = .6f) {
    const float end = seconds, top = end * loudest;
    samples s = rush(seconds, from * 4, to * 4, force * 1.2f, luck, loudest);
    for (float apart : {1.f, 1.006f, 1.498f, 2.009f})
        mix(s, glide(seconds, {{0, from * apart}, {end, to * apart}}, {{0, 0}, {top, force * .22f / apart}, {end, 0}}, 3));
    return s;
}

samples chord_of(choir who, std::initializer_list<int> all, double seconds, double rise, double fall, float force) {
    samples s = quiet(seconds);
    for (int note : all) {
        samples one = held(who, note).left;
        while (one.size() < s.size()) one.insert(one.end(), one.begin(), one.end());
        one.resize(s.size());
        fade(one, rise, fall);
        mix(s, one, 0, force);
    }
    return s;
}

// Three blocks of a colour in a row: what one dives for has to shine out of the music.
samples cleared(float lowest) {
    samples s = notes(wood, {{lowest, 0}, {lowest + 7, .05}, {lowest + 12, .1}}, .4f, .5, .3f);
    mix(s, notes(toy, {{lowest + 19, .1}, {lowest + 24, .15}}, .2f, .45, .3f));
    return s;
}

samples broken_signal(double seconds, dice& luck) {
    samples s = quiet(seconds);
    for (double at = 0; at < seconds;) {
        const double lasts = luck.roll(.015f, .06f);
        if (luck.chance(.4f)) mix(s, air(lasts, luck.roll(800, 5000), .5f, 3, luck), at);
        else if (luck.chance(.8f)) mix(s, glide(lasts, luck.roll(90, 900), .22f, 9), at);
        at += lasts;
    }
    return s;
}

samples retro(std::initializer_list<std::pair<float, double>> all, double lasts) {
    samples s;
    for (auto [note, at] : all) mix(s, chip(note, lasts, .4f), at);
    return s;
}

constexpr noise all[] = {
    // minds and dreams
    {"sound_bs_dive", .35f, [](double n, dice& luck) { return drift(n, 420, 65, .5f, luck, .35f); }},
    {"sound_dive_reverse", .32f, [](double n, dice& luck) { return drift(n, 70, 440, .5f, luck, .6f); }},
    {"sound_slowdown", .3f, [](double n, dice& luck) { return drift(n, 330, 82, .5f, luck, .3f); }},
    {"sound_dreamdoor", .28f, [](double n, dice& luck) {
         samples s = drift(n, 147, 294, .35f, luck, .7f);
         mix(s, notes(toy, {{86, 0}, {81, .12}, {77, .24}}, .15f, 1, .8f), 1.1);
         return s;
     }},
    {"sound_portalopens", .28f, [](double n, dice& luck) { return drift(n, 110, 294, .5f, luck, .7f); }},
    {"sound_portal", .32f, [](double n, dice& luck) {
         samples s = drift(n, 294, 587, .4f, luck, .45f);
         mix(s, chord_of(choir::glass, {74, 81, 86}, n, .4, 1.6, .5f));
         return s;
     }},
    {"sound_swoosh", .3f, [](double n, dice& luck) { return rush(n, 400, 2600, .8f, luck, .55f); }},
    {"sound_flash", .32f, [](double n, dice& luck) {
         samples s = rush(.3, 800, 5200, .5f, luck, .95f);
         mix(s, chord_of(choir::glass, {81, 88, 93}, n - .28, .003, .75, .8f), .28);
         mix(s, thud(55, .5f), .28);
         return s;
     }},
    {"sound_shatter", .3f, [](double n, dice& luck) {
         samples s = air(.5, {{0, 3600}, {.4f, 5200}}, {{0, .8f}, {.05f, .4f}, {.5f, 0}}, .6f, luck);
         mix(s, thud(60, .6f)), mix(s, crash(stuff::glass, 46, n, 1300, 5200, .4f, luck));
         return s;
     }},
    {"sound_bad_shift", .35f, [](double n, dice& luck) {
         samples s = rush(.7, 300, 3600, .5f, luck, .97f);
         mix(s, glide(n - .7, {{0, 160}, {.8f, 41}}, {{0, .6f}, {.85f, 0}}, 7), .68), mix(s, broken_signal(.3, luck), .7);
         return s;
     }},
    {"sound_cloudglitch", .22f, [](double n, dice& luck) { return broken_signal(n * .6, luck); }},
    {"sound_error", .2f, [](double n, dice& luck) { return broken_signal(n, luck); }},
    {"sound_eyeopen", .3f, [](double n, dice& luck) { return drift(n, 60, 190, .6f, luck, .7f); }},
    {"sound_eyeclose", .3f, [](double n, dice& luck) { return drift(n, 190, 55, .6f, luck, .3f); }},
    {"sound_flowers", .25f, [](double n, dice& luck) {
         samples s = creak(n, {{0, 30}, {3, 120}}, .12f, luck);
         static constexpr float climbing[] = {74, 76, 77, 79, 81, 83, 84, 86, 88, 89, 91, 93};
         for (int i = 0; i < 12; ++i) mix(s, in_room(toy(climbing[i], .6, .16f), room::hall, .5f), .15 + .2 * i);
         return s;
     }},
    {"sound_bloat", .3f, [](double n, dice& luck) {
         samples s = creak(n, {{0, 40}, {1.5f, 210}}, .3f, luck);
         mix(s, glide(n, {{0, 70}, {1.5f, 165}}, {{0, 0}, {1, .35f}, {1.6f, 0}}, 4));
         return s;
     }},
    {"sound_bombo_transform", .42f, [](double n, dice& luck) {
         samples s = air(n, {{0, 70}, {2, 110}, {3.2f, 60}}, {{0, 0}, {.5f, 1.2f}, {2.5f, 1}, {3.2f, 0}}, .7f, luck);
         scatter(s, .2, n - .3, 45, luck, [&] { return knock(stuff::stone, luck.roll(250, 1200), luck.roll(.1f, .5f)); });
         mix(s, glide(n, {{0, 36}, {2.4f, 73}}, {{0, 0}, {1.8f, .4f}, {3.1f, 0}}, 8));
         return s;
     }},
    {"sound_bowdown", .3f, [](double n, dice& luck) {
         samples s = creak(2.6, {{0, 75}, {1.3f, 38}, {2.6f, 20}}, .3f, luck);
         mix(s, glide(n, {{0, 98}, {3, 49}}, {{0, 0}, {1, .25f}, {3.3f, 0}}, 6));
         mix(s, thud(50, .6f), 2.6);
         return s;
     }},
    {"sound_robin_lie_sc1", .3f, [](double, dice& luck) {
         samples s;
         for (int i = 0; i < 5; ++i) {
             mix(s, rush(.3, 2400, 500, .5f, luck, .15f), .12 * i);
             mix(s, bubble(300 + 60 * i, .2f), .12 * i);
         }
         return s;
     }},
    {"sound_robin_lie_sc2", .3f, [](double, dice& luck) {
         samples s = rush(1.2, 300, 2600, .5f, luck, .97f);
         mix(s, thud(70, .6f), 1.18), mix(s, bubble(260, .3f), 1.18);
         return s;
     }},
    {"sound_robin_lie_sc3", .35f, [](double n, dice& luck) {
         samples s = drift(n, 55, 78, .6f, luck, .3f);
         mix(s, chord_of(choir::voices, {50, 51, 57}, n, .35, 1.8, .6f));
         return s;
     }},
    {"sound_realize", .32f, [](double n, dice&) {
         samples s = chord_of(choir::bows, {50, 57, 60, 64, 65}, n, .5, 1.6, .5f);
         mix(s, bell(62, 2.2, .3f)), mix(s, thud(45, .3f));
         return s;
     }},
    {"sound_meet", .3f, [](double n, dice&) {
         samples s = chord_of(choir::voices, {53, 57, 60, 64}, n, 1.4, 2.4, .35f);
         mix(s, notes(toy, {{74, 0}, {81, 1.2}, {83, 1.6}, {79, 2.4}, {81, 3.2}}, .3f, 1.6, .7f, room::hall));
         return s;
     }},

    // the board of a dive
    {"sound_blockstress", .3f, [](double, dice&) {
         samples s = thud(160, .5f);
         mix(s, wood(62, .2, .4f));
         return s;
     }},
    {"sound_drill", .2f, [](double n, dice& luck) {
         samples s = glide(n, {{0, 110}, {.3f, 185}, {.5f, 150}}, {{0, 0}, {.04f, .3f}, {.42f, .3f}, {.53f, 0}}, 12);
         mix(s, air(n, {{0, 1800}, {.5f, 3200}}, {{0, 0}, {.05f, .2f}, {.45f, .2f}, {.53f, 0}}, 1.5f, luck));
         return s;
     }},
    {"sound_inflate", .32f, [](double n, dice&) {           // its pitch tells how well the block has come to lie
         samples s = glide(n, {{0, 150}, {.35f, 420}}, {{0, 0}, {.1f, .2f}, {.38f, 0}}, 2);
         mix(s, wood(74, .25, .4f), .09);
         return s;
     }},
    {"sound_match_black", .3f, [](double, dice& luck) {
         samples s = thud(110, .5f);
         mix(s, crash(stuff::stone, 12, .4, 500, 1600, .4f, luck));
         return s;
     }},
    {"sound_match_purple", .42f, [](double, dice&) { return cleared(62); }},
    {"sound_match_red", .42f, [](double, dice&) { return cleared(65); }},
    {"sound_match_blue", .42f, [](double, dice&) { return cleared(67); }},
    {"sound_match_yellow", .42f, [](double, dice&) { return cleared(69); }},
    {"sound_combo1", .28f, [](double, dice&) { return notes(toy, {{74, 0}, {77, .06}, {81, .12}, {86, .18}}, .35f, .6, .3f); }},
    {"sound_combo2", .3f, [](double, dice&) { return notes(toy, {{74, 0}, {77, .06}, {81, .12}, {86, .18}, {89, .24}, {93, .3}},
                                                           .35f, .8, .4f); }},
    {"sound_turn", .16f, [](double n, dice& luck) {
         samples s = rush(n, 900, 1700, .5f, luck, .5f);
         mix(s, click(900, .3f), n * .55);
         return s;
     }},
    {"sound_fp_turn", .2f, [](double n, dice& luck) {
         samples s = rush(n, 500, 1500, .6f, luck, .5f);
         mix(s, wood(57, .15, .3f), n * .4);
         return s;
     }},
    {"sound_surf_speedy", .2f, [](double n, dice& luck) {
         return air(n, {{0, 900}, {.4f, 2200}, {1.6f, 1500}}, {{0, 0}, {.25f, .6f}, {1.1f, .45f}, {1.6f, 0}}, .6f, luck);
     }},
    {"sound_wipe", .28f, [](double n, dice& luck) { return rush(n, 3800, 500, .8f, luck, .3f); }},
    {"sound_win", .35f, [](double n, dice&) {
         samples s = notes(toy, {{74, 0}, {76, .1}, {77, .2}, {81, .3}, {84, .4}, {86, .5}}, .3f, 1.4, .5f);
         mix(s, chord_of(choir::voices, {53, 60, 64, 69, 72}, n - .5, .06, 1.5, .4f), .5), mix(s, kick(.5f), .5);
         return s;
     }},
    {"sound_surfed", .35f, [](double n, dice&) {
         samples s = chord_of(choir::bows, {50, 57, 62, 65, 69}, n, .1, 2, .3f);
         mix(s, notes(lead, {{74, 0}, {81, .3}, {83, .4}, {79, .6}, {81, .8}}, .25f, .22, .5f, room::hall));
         mix(s, kick(.6f));
         return s;
     }},

    // the interface: short wooden notes, all of one scale
    {"sound_ui_g", .2f, [](double, dice&) { return notes(wood, {{67, 0}}, .4f); }},
    {"sound_ui_a", .2f, [](double, dice&) { return notes(wood, {{69, 0}}, .4f); }},
    {"sound_ui_b", .2f, [](double, dice&) { return notes(wood, {{71, 0}}, .4f); }},
    {"sound_ui_c", .2f, [](double, dice&) { return notes(wood, {{72, 0}}, .4f); }},
    {"sound_ui_d", .2f, [](double, dice&) { return notes(wood, {{74, 0}}, .4f); }},
    {"sound_ui_e", .2f, [](double, dice&) { return notes(wood, {{76, 0}}, .4f); }},
    {"sound_ui_forward", .26f, [](double, dice&) { return notes(wood, {{62, 0}, {69, .055}}, .4f); }},
    {"sound_ui_side", .18f, [](double, dice&) { return notes(wood, {{69, 0}}, .4f, .15); }},
    {"sound_ui_soft_click", .14f, [](double, dice&) { return notes(wood, {{57, 0}}, .4f, .08); }},
    {"sound_ui_notes_mo1", .13f, [](double, dice&) { return notes(wood, {{74, 0}}, .4f, .15); }},
    {"sound_ui_notes_mo2", .13f, [](double, dice&) { return notes(wood, {{76, 0}}, .4f, .15); }},
    {"sound_ui_notes_mo3", .13f, [](double, dice&) { return notes(wood, {{77, 0}}, .4f, .15); }},
    {"sound_ui_quicknote1", .2f, [](double, dice& luck) {
         samples s = paper(.3, .3f, luck);
         mix(s, notes(wood, {{69, 0}, {74, .06}}, .3f), .1);
         return s;
     }},
    {"sound_ui_quicknote2", .18f, [](double, dice& luck) {
         samples s = paper(.25, .3f, luck);
         mix(s, notes(wood, {{74, 0}, {69, .06}}, .3f), .04);
         return s;
     }},
    {"sound_inspect_mo1", .15f, [](double, dice&) { return notes(wood, {{74, 0}, {81, .04}}, .4f, .2); }},
    {"sound_inspect_mo2", .15f, [](double, dice&) { return notes(wood, {{76, 0}, {81, .04}}, .4f, .2); }},
    {"sound_resume", .22f, [](double, dice&) { return notes(wood, {{69, 0}, {62, .06}}, .4f, .25); }},
    {"sound_pause", .25f, [](double, dice&) { return notes(wood, {{69, 0}, {65, .08}, {62, .16}}, .4f, .3, .2f); }},
    {"sound_note", .22f, [](double n, dice& luck) { return paper(n, .6f, luck); }},
    {"sound_open_notes", .28f, [](double, dice& luck) {
         samples s = cloth(.25, .3f, luck);
         mix(s, paper(.4, .5f, luck), .18), mix(s, knock(stuff::timber, 210, .35f), .5), mix(s, wood(62, .3, .25f), .5);
         return s;
     }},
    {"sound_woodspopup", .22f, [](double, dice& luck) {
         samples s = paper(.16, .25f, luck);
         mix(s, notes(wood, {{62, 0}, {67, .05}}, .35f, .25), .03);
         return s;
     }},
    {"sound_topic_unlock", .32f, [](double n, dice&) {
         samples s = chord_of(choir::glass, {62, 69, 74}, n, .5, 1.8, .4f);
         mix(s, notes(piano, {{74, .0}, {81, .3}, {83, .4}, {79, .6}}, .3f, 1.4, .5f, room::hall));
         return s;
     }},
    {"sound_topic_stored", .28f, [](double, dice& luck) {
         samples s = thud(100, .4f);
         mix(s, paper(.12, .3f, luck)), mix(s, notes(wood, {{62, 0}, {74, .06}}, .35f), .02);
         return s;
     }},
    {"sound_title_hit", .42f, [](double n, dice& luck) {
         samples s = thud(46, .8f);
         for (float note : {38.f, 50.f, 57.f, 62.f, 65.f, 76.f}) mix(s, piano(note, 2.2, .3f));
         mix(s, air(.5, 2600, {{0, .2f}, {.4f, 0}}, .6f, luck));
         s.resize(count(n));
         return in_room(std::move(s), room::hall, .4f);
     }},

    // the retro game
    {"sound_pb_ui_forward", .16f, [](double, dice&) { return retro({{81, 0}}, .06); }},
    {"sound_pb_goodsound", .2f, [](double, dice&) { return retro({{74, 0}, {81, .07}, {86, .14}, {93, .21}}, .12); }},
    {"sound_pb_breakout", .22f, [](double, dice&) { return retro({{81, 0}, {74, .05}, {69, .1}, {62, .15}, {57, .2}}, .06); }},
    {"sound_pb_cuff", .2f, [](double, dice&) { return retro({{93, 0}, {91, .05}, {93, .1}, {91, .15}, {62, .26}}, .05); }},
    {"sound_pb_baton", .25f, [](double n, dice& luck) {
         samples s = air(n, {{0, 2400}, {.25f, 400}}, {{0, .6f}, {.28f, 0}}, .6f, luck);
         for (std::size_t i = 0; i < s.size(); ++i) s[i] = s[i - i % 6];  // noise as such a game has it
         return s;
     }},
    {"sound_pb_tension", .2f, [](double, dice&) {
         samples s = chip_bass(38, .09, .5f);
         mix(s, chip_bass(38, .09, .35f), .16);
         return s;
     }},
};

}  // namespace

std::span<const noise> signals() { return all; }
