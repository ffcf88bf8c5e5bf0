#include "foley.h"
#include "makers.h"

#include <algorithm>
#include <stdexcept>

namespace {

// --- small scenes that come up more than once -----------------------------------------------------------------------------

samples quiet(double seconds) { return samples(static_cast<std::size_t>(count(seconds))); }

// Notes of the interface, on wood: {note, when}.
samples notes(instrument with, std::initializer_list<std::pair<float, double>> all, float force, double lasts = .5, float away = .12f) {
    samples s;
    for (auto [note, at] : all) mix(s, with(note, lasts, force), at);
    return in_room(std::move(s), room::chamber, away);
}

samples cloth(double seconds, float force, dice& luck) {
    std::vector<line::point> folds{{0, 0}};
    for (float at = .02f; at < static_cast<float>(seconds); at += luck.roll(.03f, .09f)) folds.push_back({at, force * luck.roll(.15f, 1)});
    folds.push_back({static_cast<float>(seconds), 0});
    return air(seconds, luck.roll(1500, 2600), line(std::move(folds)), .5f, luck);
}

samples paper(double seconds, float force, dice& luck) {
    const float end = static_cast<float>(seconds);
    samples s = air(seconds, {{0, 2400}, {end * .6f, 5200}, {end, 3800}}, {{0, 0}, {end * .3f, force * .5f}, {end * .6f, force}, {end, 0}}, .6f, luck);
    scatter(s, 0, seconds * .8, static_cast<int>(seconds * 60), luck, [&] { return click(luck.roll(2500, 6000), force * .25f * luck.roll()); });
    return s;
}

samples step(float hz, float force, float heel, dice& luck) {
    samples s = thud(hz * luck.roll(.92f, 1.08f), force);
    if (heel > 0) mix(s, click(luck.roll(1500, 1900), heel));
    mix(s, air(.11, luck.roll(1800, 2600), {{0, 0}, {.02f, force * .3f}, {.1f, 0}}, .6f, luck), .035);
    return s;
}

samples rush(double seconds, float from, float to, float force, dice& luck, float loudest = .6f) {
    const float end = static_cast<float>(seconds), top = end * loudest;
    return air(seconds, {{0, from}, {end, to}}, {{0, 0}, {top * .5f, force * .25f}, {top, force}, {end, 0}}, 1.6f, luck);
}

// A mind opens or closes: everything slides, with air around it.
samples drift(double seconds, float from, float to, float force, dice& luck, float loudest = .6f) {
    const float end = static_cast<float>(seconds), top = end * loudest;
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

samples crash(stuff of, int pieces, double seconds, float low, float high, float force, dice& luck) {
    samples s = quiet(seconds);
    for (int i = 0; i < pieces; ++i) {
        const double at = seconds * .7 * static_cast<double>(luck.roll() * luck.roll());
        mix(s, knock(of, luck.roll(low, high), force * luck.roll(.2f, 1) * static_cast<float>(1 - at / seconds)), at);
    }
    return s;
}

samples broken_signal(double seconds, dice& luck) {
    samples s = quiet(seconds);
    for (double at = 0; at < seconds;) {
        const double lasts = static_cast<double>(luck.roll(.015f, .06f));
        if (luck.chance(.4f)) mix(s, air(lasts, luck.roll(800, 5000), .5f, 3, luck), at);
        else if (luck.chance(.8f)) mix(s, glide(lasts, luck.roll(90, 900), .22f, 9), at);
        at += lasts;
    }
    return s;
}

samples sparks(double seconds, int times, float force, dice& luck) {
    samples s = glide(seconds, 100, {{0, 0}, {.02f, force * .3f}, {static_cast<float>(seconds) * .8f, force * .2f}, {static_cast<float>(seconds), 0}}, 20);
    const samples hum = s;
    for (std::size_t i = 0; i < s.size(); ++i) s[i] *= std::sin(static_cast<float>(i) * .0021f) > luck.roll(-.4f, .9f) ? 1 : .15f;
    scatter(s, 0, seconds * .9, times, luck, [&] { return air(.02, luck.roll(3000, 7000), {{0, force}, {.019f, 0}}, .8f, luck); });
    return s;
}

samples steps_off(int times, double apart, float louder, float hz, dice& luck) {
    samples s;
    float force = .5f;
    for (int i = 0; i < times; ++i, force *= louder) mix(s, step(hz, force, force * .3f, luck), apart * i);
    return s;
}

samples doorbell(std::initializer_list<std::pair<float, double>> all, instrument with) { return notes(with, all, .4f, 1.2, .35f); }

samples retro(std::initializer_list<std::pair<float, double>> all, double lasts) {
    samples s;
    for (auto [note, at] : all) mix(s, chip(note, lasts, .4f), at);
    return s;
}

// --- the noises: by the beginning of their names, so that variants share one; `peak` is how loud it gets --------------------------
struct noise { std::string_view name; float peak; samples (*make)(double seconds, dice& luck); };
const noise noises[] = {
    // steps, clothes, doors
    {"sound_conc_hard", .3f, [](double, dice& luck) { return step(95, .5f, .35f, luck); }},
    {"sound_conc_soft", .2f, [](double, dice& luck) { return step(80, .4f, .05f, luck); }},
    {"sound_soft_tap", .12f, [](double, dice& luck) { return step(210, .3f, 0, luck); }},
    {"sound_click_noise", .16f, [](double, dice&) { return click(2100, .5f); }},
    {"sound_stairs", .3f, [](double n, dice& luck) {
         samples s;
         for (int i = 0; i < 5; ++i) mix(s, step(110, .4f, .1f, luck), .29 * i), mix(s, knock(stuff::timber, luck.roll(170, 230), .35f), .29 * i);
         mix(s, creak(.3, {{0, 60}, {.3f, 95}}, .1f, luck), .62);
         s.resize(static_cast<std::size_t>(count(n)));
         return s;
     }},
    {"sound_cloth_mo", .16f, [](double n, dice& luck) { return cloth(n, .5f, luck); }},
    {"sound_cloth", .2f, [](double n, dice& luck) { return cloth(n, .5f, luck); }},
    {"sound_slide", .25f, [](double n, dice& luck) { return air(n, {{0, 1500}, {.5f, 900}}, {{0, 0}, {.03f, .6f}, {.2f, .4f}, {.6f, 0}}, 1.2f, luck); }},
    {"sound_zozi_leaves", .25f, [](double, dice& luck) { return steps_off(4, .26, .68f, 90, luck); }},
    {"sound_moving", .22f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (int i = 0; i < 14; ++i) mix(s, step(210, .25f * std::pow(.87f, static_cast<float>(i)), 0, luck), .075 * i);
         mix(s, cloth(1, .4f, luck), .1);
         return s;
     }},
    {"sound_fasttravel", .2f, [](double n, dice& luck) {
         const float end = static_cast<float>(n);
         samples s = air(n, {{0, 300}, {end * .3f, 700}, {end * .55f, 380}, {end * .8f, 800}, {end, 300}},
                         {{0, 0}, {1, .3f}, {end * .3f, .5f}, {end * .55f, .25f}, {end * .8f, .5f}, {end - 2, .2f}, {end, 0}}, .6f, luck);
         for (auto [note, at] : {std::pair{62.f, 1.6}, {69.f, 2.8}, {71.f, 3.2}, {67.f, 4.}, {69.f, 4.8}, {64.f, 6.}, {65.f, 6.4}, {62.f, 7.2}})
             mix(s, in_room(piano(note, 1.6, .16f), room::hall, .6f), at);
         return s;
     }},
    {"sound_normaldoor", .3f, [](double n, dice& luck) {
         samples s = quiet(n);
         mix(s, knock(stuff::tin, 900, .2f), .02), mix(s, click(1500, .3f), .09);
         mix(s, creak(.5, {{0, 45}, {.25f, 90}, {.5f, 60}}, .13f, luck), .18);
         mix(s, thud(85, .6f), 1.05), mix(s, knock(stuff::timber, 180, .4f), 1.05), mix(s, click(1300, .3f), 1.1);
         return s;
     }},
    {"sound_celldoor", .4f, [](double, dice& luck) {
         samples s = thud(70, .6f);
         mix(s, knock(stuff::iron, 190, .5f), .01), mix(s, knock(stuff::iron, 430, .25f), .03);
         mix(s, click(1100, .4f), .3), mix(s, knock(stuff::tin, 700, .2f), .31);
         (void)luck;
         return in_room(std::move(s), room::chamber, .4f);
     }},
    {"sound_kicking_in_door", .45f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at : {.25, 1.65, 3.05}) {
             mix(s, cloth(.2, .25f, luck), at - .15);
             mix(s, thud(72, .8f), at), mix(s, knock(stuff::timber, 150, .5f), at), mix(s, knock(stuff::tin, 600, .12f), at + .03);
         }
         mix(s, crash(stuff::timber, 16, .8, 200, 900, .5f, luck), 3.06);
         mix(s, thud(60, .7f), 3.5), mix(s, knock(stuff::timber, 130, .5f), 3.5);
         return s;
     }},
    {"sound_doorbell_cade", .25f, [](double, dice&) { return doorbell({{81, 0}, {77, .55}}, bell); }},
    {"sound_doorbell_goodman", .25f, [](double, dice&) { return doorbell({{74, 0}, {81, .3}, {79, .6}}, bell); }},
    {"sound_doorbell_josh", .18f, [](double, dice&) {
         samples s;
         for (int i = 0; i < 22; ++i) mix(s, knock(stuff::tin, 1180, .4f), .035 * i + (i > 10 ? .2 : 0));
         return in_room(std::move(s), room::chamber, .2f);
     }},
    {"sound_doorbell_sean", .25f, [](double, dice&) { return doorbell({{69, 0}, {74, .4}}, wood); }},
    {"sound_doorbell_suco", .25f, [](double, dice&) { return doorbell({{77, 0}, {81, .28}, {79, .56}, {72, .84}}, bell); }},

    // things
    {"sound_interact", .25f, [](double, dice& luck) {
         samples s = cloth(.18, .25f, luck);
         mix(s, notes(wood, {{62, 0}, {69, .07}}, .4f), .02);
         return s;
     }},
    {"sound_grab2", .35f, [](double, dice& luck) {
         samples s = cloth(.3, .6f, luck);
         mix(s, thud(95, .4f), .08);
         return s;
     }},
    {"sound_grab", .3f, [](double, dice& luck) {
         samples s = notes(toy, {{74, .1}, {77, .2}, {81, .3}, {86, .42}}, .35f, 1.1, .4f);
         mix(s, cloth(.3, .2f, luck));
         return s;
     }},
    {"sound_searchingstuff", .25f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at : {0., 1.25}) {
             mix(s, air(.28, {{0, 420}, {.28f, 700}}, {{0, 0}, {.05f, .8f}, {.27f, 0}}, 1, luck), at);
             mix(s, knock(stuff::timber, luck.roll(190, 240), .5f), at + .28);
             for (int i = 0; i < 3; ++i) mix(s, paper(static_cast<double>(luck.roll(.18f, .3f)), .5f, luck), at + .35 + .22 * i);
         }
         mix(s, knock(stuff::timber, 170, .6f), 2.4);
         return s;
     }},
    {"sound_lightswitch", .25f, [](double, dice&) {
         samples s = click(1400, .5f);
         mix(s, click(900, .5f), .045);
         return s;
     }},
    {"sound_lightsout", .35f, [](double n, dice& luck) {
         samples s = thud(65, .7f);
         mix(s, knock(stuff::iron, 240, .2f));
         mix(s, glide(n, {{0, 120}, {1, 38}}, {{0, .2f}, {1, 0}}, 6));
         (void)luck;
         return s;
     }},
    {"sound_rattle", .2f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at = 0; at < n - .2; at += static_cast<double>(luck.roll(.03f, .06f))) mix(s, knock(stuff::tin, luck.roll(900, 1700), luck.roll(.15f, .4f)), at);
         return s;
     }},
    {"sound_chair_crash", .35f, [](double, dice& luck) {
         samples s = crash(stuff::timber, 7, .5, 190, 620, .5f, luck);
         mix(s, thud(90, .5f)), mix(s, knock(stuff::timber, 210, .6f));
         return s;
     }},
    {"sound_smoke", .14f, [](double n, dice& luck) {
         samples s = quiet(n);
         mix(s, click(2400, .25f), .1), mix(s, air(.16, 4200, {{0, 0}, {.01f, .5f}, {.15f, 0}}, .7f, luck), .12);
         mix(s, air(.7, 700, {{0, 0}, {.1f, .14f}, {.6f, .1f}, {.7f, 0}}, .6f, luck), .2), mix(s, click(1500, .25f), .95);
         mix(s, air(1, {{0, 1300}, {1, 2300}}, {{0, 0}, {.5f, .16f}, {.95f, .12f}, {1, 0}}, 1.2f, luck), 1.15);
         mix(s, air(2.1, {{0, 1500}, {2, 650}}, {{0, 0}, {.25f, .4f}, {1.2f, .2f}, {2.1f, 0}}, .9f, luck), 2.9);
         return s;
     }},
    {"sound_miau", .25f, [](double n, dice&) {
         samples s = glide(n, {{0, 520}, {.15f, 760}, {.4f, 700}, {.7f, 470}}, {{0, 0}, {.08f, .3f}, {.35f, .4f}, {.68f, 0}}, 14);
         samples out(s.size());
         filter mouth, nose;
         const line open{{0, 900}, {.2f, 1900}, {.4f, 1500}, {.7f, 700}};
         for (std::size_t i = 0; i < s.size(); ++i) {
             if (i % 32 == 0) mouth.tune(open(static_cast<float>(i) / rate), 3), nose.tune(3300, 4);
             mouth.take(s[i]), nose.take(s[i]);
             out[i] = mouth.band + .3f * nose.band + .1f * s[i];
         }
         return out;
     }},

    // blows, falls, an arrest
    {"sound_kick", .4f, [](double, dice& luck) {
         samples s = thud(luck.roll(78, 92), .7f);
         mix(s, cloth(.14, .4f, luck));
         return s;
     }},
    {"sound_firstpunch", .4f, [](double, dice& luck) {
         samples s = rush(.2, 700, 1800, .3f, luck, .9f);
         mix(s, thud(105, .7f), .18), mix(s, air(.06, 1500, {{0, .8f}, {.05f, 0}}, .6f, luck), .18);
         mix(s, steps_off(3, .21, .7f, 85, luck), .42), mix(s, cloth(.4, .25f, luck), .3);
         return s;
     }},
    {"sound_punchback", .42f, [](double, dice& luck) {
         samples s = rush(.16, 900, 2300, .35f, luck, .9f);
         mix(s, thud(95, .8f), .14), mix(s, air(.07, 1300, {{0, .9f}, {.06f, 0}}, .6f, luck), .14);
         mix(s, cloth(.3, .3f, luck), .24), mix(s, thud(65, .4f), .6);
         return s;
     }},
    {"sound_stab", .35f, [](double, dice& luck) {
         samples s = rush(.12, 2500, 5200, .25f, luck, .9f);
         mix(s, air(.13, {{0, 1900}, {.12f, 500}}, {{0, .7f}, {.12f, 0}}, .8f, luck), .1);
         mix(s, thud(120, .45f), .1);
         return s;
     }},
    {"sound_fall", .4f, [](double, dice& luck) {
         samples s = cloth(.45, .35f, luck);
         mix(s, thud(62, .8f), .42), mix(s, thud(80, .4f), .6), mix(s, cloth(.3, .25f, luck), .5);
         return s;
     }},
    {"sound_arrested", .35f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at = .2; at < 4.6; at += static_cast<double>(luck.roll(.35f, .6f))) {
             mix(s, cloth(static_cast<double>(luck.roll(.2f, .5f)), luck.roll(.2f, .45f), luck), at);
             if (luck.chance(.6f)) mix(s, step(85, luck.roll(.3f, .6f), .1f, luck), at + .1);
         }
         mix(s, thud(75, .6f), 4.5), mix(s, knock(stuff::timber, 160, .35f), 4.5);
         for (double from : {5.35, 5.8}) {                   // two cuffs, the second closes at 5.8
             for (int i = 0; i < 7; ++i) mix(s, click(2900, .3f), from - .16 + .022 * i);
             mix(s, knock(stuff::tin, 1500, .4f), from), mix(s, click(1800, .5f), from);
         }
         mix(s, steps_off(4, .42, .72f, 85, luck), 6.5);
         return s;
     }},

    // outside
    {"sound_intro_car", .3f, [](double n, dice& luck) {
         const line near{{0, .02f}, {1, .12f}, {1.7f, .7f}, {1.95f, .8f}, {2.5f, .25f}, {4, 0}};
         samples s = air(n, {{0, 500}, {1.6f, 1100}, {2.2f, 700}, {4, 350}}, near, .5f, luck);
         mix(s, glide(n, {{0, 92}, {1.6f, 90}, {2.2f, 74}, {4, 72}}, near, 10), 0, .35f);
         return s;
     }},
    {"sound_trainstopp", .4f, [](double n, dice& luck) {
         samples s = air(n, {{0, 900}, {.3f, 420}, {2, 150}}, {{0, .1f}, {.17f, 1}, {.8f, .6f}, {2.1f, 0}}, .5f, luck);
         for (float hz : {1860.f, 2490.f}) mix(s, glide(1.7, {{0, hz}, {1.2f, hz * .97f}, {1.7f, hz * .8f}}, {{0, 0}, {.2f, .07f}, {1.2f, .05f}, {1.7f, 0}}, 2), .15);
         double at = .2, apart = .07;
         for (; at < 1.7; at += apart, apart *= 1.18) mix(s, thud(80, .45f), at);
         mix(s, air(.6, 3600, {{0, 0}, {.04f, .35f}, {.6f, 0}}, .6f, luck), 1.75);
         return s;
     }},
    {"sound_waves", .2f, [](double n, dice& luck) {
         samples s = air(n, {{0, 350}, {1.1f, 900}, {1.7f, 2200}, {4, 1300}}, {{0, 0}, {.9f, .3f}, {1.5f, .8f}, {2.4f, .3f}, {4, 0}}, .5f, luck);
         mix(s, air(n, 180, {{0, 0}, {1.3f, .6f}, {2.2f, .1f}, {3, 0}}, .7f, luck));
         return s;
     }},
    {"sound_splash", .25f, [](double, dice& luck) {
         samples s = air(.5, {{0, 700}, {.1f, 1900}, {.5f, 900}}, {{0, 0}, {.012f, .8f}, {.12f, .3f}, {.5f, 0}}, .6f, luck);
         for (int i = 0; i < 4; ++i) mix(s, bubble(luck.roll(350, 900), .25f), .1 + .07 * i);
         return s;
     }},
    {"sound_bubbles", .18f, [](double n, dice& luck) {
         samples s = quiet(n);
         scatter(s, 0, n * .7, 12, luck, [&] { return bubble(luck.roll(260, 900), luck.roll(.15f, .5f)); });
         return s;
     }},
    {"sound_blub1", .22f, [](double, dice&) { return bubble(240, .5f); }},
    {"sound_blub2", .2f, [](double, dice&) { return bubble(360, .5f); }},

    // machines and current
    {"sound_mashine_slam", .45f, [](double, dice& luck) {
         samples s = thud(48, .9f);
         mix(s, knock(stuff::iron, 105, .4f)), mix(s, knock(stuff::iron, 270, .2f));
         mix(s, air(.8, 3200, {{0, 0}, {.1f, .2f}, {.8f, 0}}, .6f, luck), .12);
         return in_room(std::move(s), room::hall, .4f);
     }},
    {"sound_moan", .3f, [](double n, dice& luck) {
         const float hz = luck.roll(62, 100), bend = luck.roll(.7f, 1.35f), end = static_cast<float>(n);
         samples s = glide(n, {{0, hz}, {end * .4f, hz * bend}, {end, hz * .9f}}, {{0, 0}, {end * .3f, .3f}, {end, 0}}, 8);
         mix(s, creak(n, {{0, hz * .5f}, {end, hz * .8f}}, .12f, luck));
         return s;
     }},
    {"sound_steam", .22f, [](double n, dice& luck) { return air(n, {{0, 3000}, {.3f, 4600}, {1.9f, 2600}}, {{0, 0}, {.04f, .7f}, {.6f, .4f}, {1.9f, 0}}, .6f, luck); }},
    {"sound_grinding", .35f, [](double n, dice& luck) {
         samples s = creak(n, {{0, 22}, {.5f, 34}, {1, 18}}, .4f, luck);
         mix(s, air(n, {{0, 180}, {1, 320}}, {{0, 0}, {.08f, 1}, {.8f, .8f}, {1, 0}}, .8f, luck));
         return s;
     }},
    {"sound_voltage", .18f, [](double n, dice& luck) { return sparks(n, 40, .4f, luck); }},
    {"sound_tasersound", .25f, [](double n, dice& luck) {
         samples s = sparks(n, 0, .5f, luck);
         for (double at = 0; at < n - .05; at += .031) mix(s, click(3300, .5f), at);
         return s;
     }},
    {"sound_powerdown", .3f, [](double n, dice&) { return glide(n, {{0, 220}, {1.9f, 32}}, {{0, 0}, {.05f, .4f}, {1.2f, .3f}, {1.95f, 0}}, 5); }},
    {"sound_unplug", .35f, [](double n, dice& luck) {
         samples s = click(700, .6f);
         mix(s, thud(90, .5f)), mix(s, sparks(.2, 6, .4f, luck), .02);
         mix(s, glide(n - .1, {{0, 180}, {.9f, 36}}, {{0, .25f}, {1, 0}}, 5), .05);
         return s;
     }},
    {"sound_typewriter_puke", .3f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at = 0, apart = .09; at < 1.45; at += apart, apart = std::max(.012, apart * .93))
             mix(s, knock(stuff::tin, luck.roll(1200, 2000), luck.roll(.2f, .45f)), at), mix(s, knock(stuff::timber, luck.roll(190, 290), .3f), at);
         mix(s, knock(stuff::timber, 140, .5f), 1.5), mix(s, bell(93, .35, .15f), 1.52);
         return s;
     }},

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
    {"sound_shatter", .4f, [](double n, dice& luck) {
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
         for (int i = 0; i < 5; ++i) mix(s, rush(.3, 2400, 500, .5f, luck, .15f), .12 * i), mix(s, bubble(300 + 60 * static_cast<float>(i), .2f), .12 * i);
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
         for (auto [note, at] : {std::pair{74.f, 0.}, {81.f, 1.2}, {83.f, 1.6}, {79.f, 2.4}, {81.f, 3.2}}) mix(s, in_room(toy(note, 1.6, .3f), room::hall, .7f), at);
         return s;
     }},

    // the board of a dive
    {"sound_acid", .2f, [](double n, dice& luck) {
         samples s = air(n, {{0, 5200}, {.5f, 3000}}, {{0, 0}, {.03f, .4f}, {.5f, 0}}, .7f, luck);
         scatter(s, 0, .4, 14, luck, [&] { return bubble(luck.roll(500, 1300), .2f); });
         return s;
     }},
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
    {"sound_inflate", .2f, [](double n, dice&) { return glide(n, {{0, 150}, {.35f, 420}}, {{0, 0}, {.1f, .4f}, {.38f, 0}}, 2); }},
    {"sound_softimpact", .25f, [](double, dice&) { return thud(90, .5f); }},
    {"sound_match_black", .3f, [](double, dice& luck) {
         samples s = thud(110, .5f);
         mix(s, crash(stuff::stone, 12, .4, 500, 1600, .4f, luck));
         return s;
     }},
    {"sound_match_purple", .26f, [](double, dice&) { return notes(wood, {{62, 0}, {69, .05}, {74, .1}}, .4f, .5, .3f); }},
    {"sound_match_red", .26f, [](double, dice&) { return notes(wood, {{65, 0}, {72, .05}, {77, .1}}, .4f, .5, .3f); }},
    {"sound_match_blue", .26f, [](double, dice&) { return notes(wood, {{67, 0}, {74, .05}, {79, .1}}, .4f, .5, .3f); }},
    {"sound_match_yellow", .26f, [](double, dice&) { return notes(wood, {{69, 0}, {76, .05}, {81, .1}}, .4f, .5, .3f); }},
    {"sound_combo1", .28f, [](double, dice&) { return notes(toy, {{74, 0}, {77, .06}, {81, .12}, {86, .18}}, .35f, .6, .3f); }},
    {"sound_combo2", .3f, [](double, dice&) { return notes(toy, {{74, 0}, {77, .06}, {81, .12}, {86, .18}, {89, .24}, {93, .3}}, .35f, .8, .4f); }},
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
    {"sound_surf_speedy", .2f, [](double n, dice& luck) { return air(n, {{0, 900}, {.4f, 2200}, {1.6f, 1500}}, {{0, 0}, {.25f, .6f}, {1.1f, .45f}, {1.6f, 0}}, .6f, luck); }},
    {"sound_wipe", .28f, [](double n, dice& luck) { return rush(n, 3800, 500, .8f, luck, .3f); }},
    {"sound_win", .35f, [](double n, dice&) {
         samples s = notes(toy, {{74, 0}, {76, .1}, {77, .2}, {81, .3}, {84, .4}, {86, .5}}, .3f, 1.4, .5f);
         mix(s, chord_of(choir::voices, {53, 60, 64, 69, 72}, n - .5, .06, 1.5, .4f), .5), mix(s, kick(.5f), .5);
         return s;
     }},
    {"sound_surfed", .35f, [](double n, dice&) {
         samples s = chord_of(choir::bows, {50, 57, 62, 65, 69}, n, .1, 2, .3f);
         for (auto [note, at] : {std::pair{74.f, 0.}, {81.f, .3}, {83.f, .4}, {79.f, .6}, {81.f, .8}}) mix(s, in_room(lead(note, .22, .25f), room::hall, .5f), at);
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
         for (auto [note, at] : {std::pair{74.f, .0}, {81.f, .3}, {83.f, .4}, {79.f, .6}}) mix(s, in_room(piano(note, 1.4, .3f), room::hall, .5f), at);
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
         s.resize(static_cast<std::size_t>(count(n)));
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

samples make_noise(const wanted& w) {
    dice luck(w.name);
    const noise* best = nullptr;
    for (const noise& n : noises)
        if (w.name.starts_with(n.name) && (!best || n.name.size() > best->name.size())) best = &n;
    if (!best) throw std::runtime_error("noises.cpp knows no such noise");
    samples s = best->make(w.seconds, luck);
    s.resize(static_cast<std::size_t>(count(w.seconds)));
    fade(s, .001, std::min(.4, w.seconds / 4));
    scale(s, best->peak / std::max(peak(s), 1e-6f));
    return s;
}
