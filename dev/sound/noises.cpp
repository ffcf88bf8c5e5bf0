/*
 * Turns a row of the manifest into a sound that happens once. make_noise looks through the table
 * below and through signals() for the longest name that the wanted name begins with, and runs that
 * entry's recipe on dice set up from the wanted name. A recipe layers short sounds at fixed or
 * rolled times and only has to get their balance right. Length, closing fade and final peak are
 * settled afterwards, alike for all recipes, so a recipe may end early or run over.
 */
#include "foley.h"
#include "makers.h"

#include <algorithm>
#include <stdexcept>

namespace {

// The thud carries the weight, and a stone knock at 4.5 to 6 times hz gives the hard sole; for 95
// that is about 428 to 570. A heel of 0 leaves out the click and also its roll, which shifts all
// later rolls of the same dice. The scuff of air comes .035 seconds behind.
samples step(float hz, float force, float heel, dice& luck) {
    samples s = thud(hz * luck.roll(.92f, 1.08f), force * .7f);
    mix(s, knock(stuff::stone, hz * luck.roll(4.5f, 6), force * .6f));
    if (heel > 0) mix(s, click(luck.roll(1500, 1900), heel));
    mix(s, air(.11, luck.roll(1800, 2600), {{0, 0}, {.02f, force * .3f}, {.1f, 0}}, .6f, luck), .035);
    return s;
}

samples sparks(double seconds, int times, float force, dice& luck) {
    samples s = glide(seconds, 100, {{0, 0}, {.02f, force * .3f}, {seconds * .8f, force * .2f}, {seconds, 0}}, 20);
    // A gate that flickers: the threshold is rolled anew for each sample between -.4 and .9. Where
    // the slow sine is above .9 the hum passes whole, below -.4 it is cut to .15, and in between
    // it is chopped at random, which makes the rasp. One roll a sample also means that the length
    // decides where the dice stand afterwards.
    for (std::size_t i = 0; i < s.size(); ++i) s[i] *= std::sin(i * .0021f) > luck.roll(-.4f, .9f) ? 1 : .15f;
    // Snaps of .02 seconds keep out of the last tenth, so that with the .2 seconds used by
    // sound_unplug the latest still ends in time: .18 + .02.
    scatter(s, 0, seconds * .9, times, luck,
            [&] { return air(.02, luck.roll(3000, 7000), {{0, force}, {.019f, 0}}, .8f, luck); });
    return s;
}

// The force is multiplied by louder after each step, so a value below 1 walks away and one above 1
// would come nearer. Four steps at .68 have .5, .34, .23 and .16.
samples steps_off(int times, double apart, float louder, float hz, dice& luck) {
    samples s;
    float force = .5f;
    for (int i = 0; i < times; ++i, force *= louder) mix(s, step(hz, force, force * .3f, luck), apart * i);
    return s;
}

samples doorbell(std::initializer_list<std::pair<float, double>> all, instrument with) {
    return notes(with, all, .4f, 1.2, .35f);
}

// Each entry has the beginning of a name, the peak the finished sound is scaled to, and the
// recipe, which gets the wanted seconds and the dice. Recipes that leave the seconds unnamed have
// a length of their own, and make_noise cuts it or fills it up.
constexpr noise things[] = {
    // steps, clothes, doors
    {"sound_conc_hard", .3f, [](double, dice& luck) { return step(95, .5f, .35f, luck); }},
    {"sound_conc_soft", .2f, [](double, dice& luck) { return step(80, .4f, .05f, luck); }},
    {"sound_soft_tap", .12f, [](double, dice& luck) { return step(210, .3f, 0, luck); }},
    {"sound_click_noise", .16f, [](double, dice&) { return click(2100, .5f); }},
    {"sound_stairs", .3f, [](double n, dice& luck) {
         samples s;
         for (int i = 0; i < 5; ++i) {
             mix(s, step(110, .4f, .1f, luck), .29 * i);
             mix(s, knock(stuff::timber, luck.roll(170, 230), .35f), .29 * i);
         }
         mix(s, creak(.3, {{0, 60}, {.3f, 95}}, .1f, luck), .62);
         s.resize(count(n));
         return s;
     }},
    {"sound_cloth_mo", .16f, [](double n, dice& luck) { return cloth(n, .5f, luck); }},
    {"sound_cloth", .2f, [](double n, dice& luck) { return cloth(n, .5f, luck); }},
    {"sound_slide", .25f, [](double n, dice& luck) {
         return air(n, {{0, 1500}, {.5f, 900}}, {{0, 0}, {.03f, .6f}, {.2f, .4f}, {.6f, 0}}, 1.2f, luck);
     }},
    {"sound_zozi_leaves", .25f, [](double, dice& luck) { return steps_off(4, .26, .68f, 90, luck); }},
    {"sound_moving", .22f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (int i = 0; i < 14; ++i) mix(s, step(210, .25f * std::pow(.87f, i), 0, luck), .075 * i);
         mix(s, cloth(1, .4f, luck), .1);
         return s;
     }},
    {"sound_fasttravel", .2f, [](double n, dice& luck) {
         // The swells sit at fractions of the length, but the final fade begins 2 seconds before
         // the end. Its point comes after the one at .8 only in a sound of more than 10 seconds,
         // and only then do the points run in order.
         const float end = n;
         samples s = air(n, {{0, 300}, {end * .3f, 700}, {end * .55f, 380}, {end * .8f, 800}, {end, 300}},
                         {{0, 0}, {1, .3f}, {end * .3f, .5f}, {end * .55f, .25f}, {end * .8f, .5f}, {end - 2, .2f}, {end, 0}},
                             .6f, luck);
         mix(s, notes(piano, {{62, 1.6}, {69, 2.8}, {71, 3.2}, {67, 4.}, {69, 4.8}, {64, 6.}, {65, 6.4}, {62, 7.2}},
                      .4f, 1.6, .6f, room::hall));
         return s;
     }},
    {"sound_normaldoor", .3f, [](double n, dice& luck) {
         samples s = quiet(n);
         mix(s, knock(stuff::tin, 900, .2f), .02), mix(s, click(1500, .3f), .09);
         mix(s, creak(.5, {{0, 45}, {.25f, 90}, {.5f, 60}}, .13f, luck), .18);
         mix(s, thud(85, .6f), 1.05), mix(s, knock(stuff::timber, 180, .4f), 1.05), mix(s, click(1300, .3f), 1.1);
         return s;
     }},
    {"sound_celldoor", .4f, [](double, dice&) {
         samples s = thud(70, .6f);
         mix(s, knock(stuff::iron, 190, .5f), .01), mix(s, knock(stuff::iron, 430, .25f), .03);
         mix(s, click(1100, .4f), .3), mix(s, knock(stuff::tin, 700, .2f), .31);
         return in_room(std::move(s), room::chamber, .4f);
     }},
    {"sound_kicking_in_door", .45f, [](double n, dice& luck) {
         samples s = quiet(n);
         for (double at : {.25, 1.65, 3.05}) {
             mix(s, cloth(.2, .25f, luck), at - .15);
             mix(s, thud(72, .8f), at), mix(s, knock(stuff::timber, 150, .5f), at);
             mix(s, knock(stuff::tin, 600, .12f), at + .03);
         }
         mix(s, crash(stuff::timber, 16, .8, 200, 900, .5f, luck), 3.06);
         mix(s, thud(60, .7f), 3.5), mix(s, knock(stuff::timber, 130, .5f), 3.5);
         return s;
     }},
    {"sound_doorbell_cade", .25f, [](double, dice&) { return doorbell({{81, 0}, {77, .55}}, bell); }},
    {"sound_doorbell_goodman", .25f, [](double, dice&) { return doorbell({{74, 0}, {81, .3}, {79, .6}}, bell); }},
    {"sound_doorbell_josh", .18f, [](double, dice&) {
         samples s;
         // Two bursts: strokes 0 to 10 end at .35, and the .2 added from stroke 11 on puts the
         // next at .585.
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
         // Two rounds alike: a slide of .28 seconds that ends in a knock, then three papers .22
         // apart. The last paper starts at 2.04 and lasts .3 at most, so it is over before the
         // closing knock at 2.4.
         for (double at : {0., 1.25}) {
             mix(s, air(.28, {{0, 420}, {.28f, 700}}, {{0, 0}, {.05f, .8f}, {.27f, 0}}, 1, luck), at);
             mix(s, knock(stuff::timber, luck.roll(190, 240), .5f), at + .28);
             for (int i = 0; i < 3; ++i) mix(s, paper(luck.roll(.18f, .3f), .5f, luck), at + .35 + .22 * i);
         }
         mix(s, knock(stuff::timber, 170, .6f), 2.4);
         return s;
     }},
    {"sound_lightswitch", .25f, [](double, dice&) {
         samples s = click(1400, .5f);
         mix(s, click(900, .5f), .045);
         return s;
     }},
    {"sound_lightsout", .35f, [](double n, dice&) {
         samples s = thud(65, .7f);
         mix(s, knock(stuff::iron, 240, .2f));
         mix(s, glide(n, {{0, 120}, {1, 38}}, {{0, .2f}, {1, 0}}, 6));
         return s;
     }},
    {"sound_rattle", .2f, [](double n, dice& luck) {
         samples s = quiet(n);
         // Stops .2 seconds early to let the last knocks ring out. With .2 seconds or less nothing
         // is mixed in, and the sound stays silent.
         for (double at = 0; at < n - .2; at += luck.roll(.03f, .06f))
             mix(s, knock(stuff::tin, luck.roll(900, 1700), luck.roll(.15f, .4f)), at);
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
             // The mouth opens and closes slowly, so setting it every 32 samples is enough. As 0
             // counts too, both filters are tuned before their first sample.
             if (i % 32 == 0) mouth.tune(open(i * instant), 3), nose.tune(3300, 4);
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
         for (double at = .2; at < 4.6; at += luck.roll(.35f, .6f)) {
             mix(s, cloth(luck.roll(.2f, .5f), luck.roll(.2f, .45f), luck), at);
             if (luck.chance(.6f)) mix(s, step(85, luck.roll(.3f, .6f), .1f, luck), at + .1);
         }
         mix(s, thud(75, .6f), 4.5), mix(s, knock(stuff::timber, 160, .35f), 4.5);
         for (double from : {5.35, 5.8}) {                   // two cuffs, the second closes at 5.8
             // Seven clicks of the ratchet, from .16 to .028 seconds before the cuff shuts; for
             // the first cuff that is 5.19 to 5.322.
             for (int i = 0; i < 7; ++i) mix(s, click(2900, .3f), from - .16 + .022 * i);
             mix(s, knock(stuff::tin, 1500, .4f), from), mix(s, click(1800, .5f), from);
         }
         mix(s, steps_off(4, .42, .72f, 85, luck), 6.5);
         return s;
     }},

    // outside
    {"sound_intro_car", .3f, [](double n, dice& luck) {
         // Wind and motor share this curve and so swell and fade as one. The motor's pitch drops
         // from 90 to 74 between 1.6 and 2.2, around the loudest moment at 1.95, as it does when a
         // car drives past.
         const line near{{0, .02f}, {1, .12f}, {1.7f, .7f}, {1.95f, .8f}, {2.5f, .25f}, {4, 0}};
         samples s = air(n, {{0, 500}, {1.6f, 1100}, {2.2f, 700}, {4, 350}}, near, .5f, luck);
         mix(s, glide(n, {{0, 92}, {1.6f, 90}, {2.2f, 74}, {4, 72}}, near, 10), 0, .35f);
         return s;
     }},
    {"sound_trainstopp", .4f, [](double n, dice& luck) {
         samples s = air(n, {{0, 900}, {.3f, 420}, {2, 150}}, {{0, .1f}, {.17f, 1}, {.8f, .6f}, {2.1f, 0}}, .5f, luck);
         const line brakes{{0, 0}, {.2f, .07f}, {1.2f, .05f}, {1.7f, 0}};
         for (float hz : {1860.f, 2490.f}) mix(s, glide(1.7, {{0, hz}, {1.2f, hz * .97f}, {1.7f, hz * .8f}}, brakes, 2), .15);
         double at = .2, apart = .07;
         // Each gap is 1.18 times the one before, so the train slows down: thuds at .2, .27, .353
         // and so on, ten in all, the last at about 1.54. The order of the two steps matters, as
         // at has to move by the old gap first.
         for (; at < 1.7; at += apart, apart *= 1.18) mix(s, thud(80, .45f), at);
         mix(s, air(.6, 3600, {{0, 0}, {.04f, .35f}, {.6f, 0}}, .6f, luck), 1.75);
         return s;
     }},
    {"sound_waves", .2f, [](double n, dice& luck) {
         samples s = air(n, {{0, 350}, {1.1f, 900}, {1.7f, 2200}, {4, 1300}},
                         {{0, 0}, {.9f, .3f}, {1.5f, .8f}, {2.4f, .3f}, {4, 0}}, .5f, luck);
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
         // A bend below 1 lets the voice sag and one above 1 lets it rise first: from 80 with 1.35
         // it climbs to 108 and ends at 72.
         const float hz = luck.roll(62, 100), bend = luck.roll(.7f, 1.35f), end = n;
         samples s = glide(n, {{0, hz}, {end * .4f, hz * bend}, {end, hz * .9f}}, {{0, 0}, {end * .3f, .3f}, {end, 0}}, 8);
         mix(s, creak(n, {{0, hz * .5f}, {end, hz * .8f}}, .12f, luck));
         return s;
     }},
    {"sound_steam", .22f, [](double n, dice& luck) {
         return air(n, {{0, 3000}, {.3f, 4600}, {1.9f, 2600}}, {{0, 0}, {.04f, .7f}, {.6f, .4f}, {1.9f, 0}}, .6f, luck);
     }},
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
    {"sound_powerdown", .3f, [](double n, dice&) {
         return glide(n, {{0, 220}, {1.9f, 32}}, {{0, 0}, {.05f, .4f}, {1.2f, .3f}, {1.95f, 0}}, 5);
     }},
    {"sound_unplug", .35f, [](double n, dice& luck) {
         samples s = click(700, .6f);
         mix(s, thud(90, .5f)), mix(s, sparks(.2, 6, .4f, luck), .02);
         mix(s, glide(n - .1, {{0, 180}, {.9f, 36}}, {{0, .25f}, {1, 0}}, 5), .05);
         return s;
     }},
    {"sound_typewriter_puke", .3f, [](double n, dice& luck) {
         samples s = quiet(n);
         // The keys speed up, each gap .93 of the last. The floor of .012 is what ends the loop:
         // without it all gaps together come to .09 / .07, about 1.29, and at would never reach
         // 1.45.
         for (double at = 0, apart = .09; at < 1.45; at += apart, apart = std::max(.012, apart * .93)) {
             mix(s, knock(stuff::tin, luck.roll(1200, 2000), luck.roll(.2f, .45f)), at);
             mix(s, knock(stuff::timber, luck.roll(190, 290), .3f), at);
         }
         mix(s, knock(stuff::timber, 140, .5f), 1.5), mix(s, bell(93, .35, .15f), 1.52);
         return s;
     }},

};

}  // namespace

samples make_noise(const wanted& w) {
    dice luck(w.name);
    // The longest fitting name wins, whatever the order of the table: sound_kicking_in_door also
    // begins with sound_kick, and sound_grab2 with sound_grab. If the same name stood in both
    // tables, the one in things would win, as it is searched first and only a longer name replaces
    // it.
    const noise* best = nullptr;
    for (std::span<const noise> all : {std::span<const noise>(things), signals()})
        for (const noise& n : all)
            if (w.name.starts_with(n.name) && (!best || n.name.size() > best->name.size())) best = &n;
    // Ends up as one line among the faults in main.cpp; the other sounds are still made.
    if (!best) throw std::runtime_error("noises.cpp knows no such noise");
    samples s = best->make(w.seconds, luck);
    clear_depths(s, 60);
    s.resize(count(w.seconds));
    // The closing fade takes a quarter of the sound but .4 seconds at most: .05 of .2 seconds, .4
    // of 3.
    fade(s, .001, std::min(.4, w.seconds / 4));
    // Comes last because the steps above can change the peak. The floor of 1e-6 keeps a silent
    // sound from dividing by zero.
    scale(s, best->peak / std::max(peak(s), 1e-6f));
    return s;
}
