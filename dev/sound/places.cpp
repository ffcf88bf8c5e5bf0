/*
 * Makes the sounds that go on in a loop. make_place finds a recipe by its exact name, has it play
 * for longer than wanted and lets close_ring work the surplus in, so that the end runs into the
 * beginning. For this the recipes draw slow changes of pitch and level from tide and sway, which
 * come round after the wanted time, not after the longer time that the recipes are handed. The
 * finished ring is then brought to the loudness of its entry.
 */
#include "foley.h"
#include "makers.h"

#include <algorithm>
#include <stdexcept>
#include <tuple>

namespace {

// A recipe gets the ring and the overlap together as n, so n - overlap is the ring. That holds
// only for entries with this default; those with short_overlap must not reckon so.
constexpr double overlap = 1.5;          // made longer by this, and then closed to a ring
constexpr double short_overlap = .05;    // of what has pauses

// A slow coming and going, a whole number of times in the ring.
line tide(double seconds, int times, float low, float high, float first = 0) {
    std::vector<line::point> all;
    const int points = 12 * times;
    // Twelve points a wave, carried on past the ring to cover the overlap. With 30 seconds and 4
    // waves there are 48 points .625 apart, and i runs to 51, which is 31.875 seconds where 31.5
    // are needed. Point 48 has the value of point 0 again.
    for (int i = 0; i <= static_cast<int>(points * (1 + overlap / seconds)) + 1; ++i) {
        all.push_back({seconds * i / points, low + (high - low) * (.5f - .5f * std::cos(turn * (i / 12.f + first)))});
    }
    return line(std::move(all));
}

// A pitch that sways, so that the ring closes after a whole number of waves.
float whole(double seconds, float hz) { return std::round(hz * seconds) / seconds; }
// Both ends move by the same small amount, so that the middle pitch makes whole waves in the ring.
// For 10.5 seconds and 73 to 78 the middle of 75.5 gives 792.75 waves; 793 need 75.524, and off is
// .024.
line sway(double seconds, int times, float low, float high) {
    const float middle = (low + high) / 2, off = whole(seconds, middle) - middle;
    return tide(seconds, times, low + off, high + off);
}

samples engine(double seconds, float hz, dice& luck) {
    samples s = glide(seconds, sway(seconds - overlap, 2, hz, hz * 1.03f), .3f, 9);
    // The throb at half the pitch has to close with the ring as well, hence whole: 74 gives about
    // 37 a second.
    const float stroke = whole(seconds - overlap, hz / 2);
    filter hood, road;
    hood.tune(420), road.tune(110);
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = i * instant;
        // The loudness swings between .6 and 1. hood passes its low part on to road, which keeps
        // the high part of that, so what is left lies between the two tunings.
        hood.take(s[i] * (.8f + .2f * std::sin(turn * stroke * t)));
        road.take(hood.low);
        s[i] = road.high;
    }
    mix(s, air(seconds, 210, .1f, .7f, luck));
    return s;
}

samples crackling(double seconds, int a_second, float force, dice& luck) {
    samples s(count(seconds));
    scatter(s, 0, seconds - .1, seconds * a_second, luck, [&] {
        // Three rolls multiplied make soft cracks common and hard ones rare: three times .5 is
        // .125, and three times .9 is .73. The .06 keeps the softest from vanishing.
        const float hard = luck.roll() * luck.roll() * luck.roll();
        return click(luck.roll(900, 4200), force * (.06f + hard));
    });
    return s;
}

// Keys, now and then a space, seldom the end of a line.
samples typing(double seconds, dice& luck) {
    samples s(count(seconds));
    for (double at = .02; at < seconds - .15; at += luck.roll(.075f, .17f)) {
        if (luck.chance(.1f)) at += luck.roll(.08f, .22f);
        const float force = luck.roll(.6f, 1);
        mix(s, knock(stuff::tin, luck.roll(1500, 1900), .34f * force), at);
        mix(s, click(luck.roll(2600, 3400), .3f * force), at + .004);
        mix(s, knock(stuff::timber, luck.roll(210, 260), .3f * force), at + .006);
        mix(s, click(1700, .1f * force), at + .05);
    }
    return s;
}

samples under_water(samples s) {
    filter water, again;
    water.tune(420, 1.2f), again.tune(600);
    for (float& x : s) water.take(x), again.take(water.low), x = again.low;
    return s;
}

struct place { std::string_view name; float loud; samples (*make)(double, dice&); double overlaps = overlap; };
const place places[] = {
    {"sound_3doorswaves", .05f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 4, 350, 900), tide(n - overlap, 4, .12f, .6f), .5f, luck);
         mix(s, air(n, tide(n - overlap, 3, 1800, 3200, .3f), tide(n - overlap, 3, 0, .16f, .3f), .5f, luck));
         return s;
     }},
    {"sound_campfire_loop", .05f, [](double n, dice& luck) {
         samples s = air(n, 260, tide(n - overlap, 9, .2f, .34f), .5f, luck);
         mix(s, air(n, tide(n - overlap, 13, 600, 1100), tide(n - overlap, 11, .04f, .1f), .5f, luck));
         mix(s, crackling(n, 11, .25f, luck));
         return s;
     }},
    {"sound_carscene_loop", .04f, [](double n, dice& luck) {
         samples s = engine(n, 74, luck);
         mix(s, air(n, tide(n - overlap, 3, 420, 560), tide(n - overlap, 2, .16f, .24f), .5f, luck));
         // No bump starts in the overlap, and the first one at 1.7 lies behind the opening 1.5
         // seconds of the ring.
         for (double at = 1.7; at < n - overlap; at += 4.1) mix(s, thud(62, .12f), at), mix(s, thud(62, .1f), at + .17);
         return s;
     }},
    {"sound_mindmobile", .045f, [](double n, dice& luck) {
         samples s = engine(n, 58, luck);
         for (double at = 0; at < n; at += .125) mix(s, knock(stuff::tin, luck.roll(700, 760), .015f), at);
         return s;
     }},
    {"sound_eyeloop", .05f, [](double n, dice& luck) {
         samples s = glide(n, sway(n - overlap, 2, 73, 78), .3f, 5);
         mix(s, glide(n, sway(n - overlap, 2, 110, 103), .14f, 4));
         mix(s, air(n, tide(n - overlap, 4, 500, 1400), .22f, 4, luck));
         return s;
     }},
    {"sound_firestorm", .08f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 5, 180, 420), tide(n - overlap, 7, .5f, .9f), .5f, luck);
         mix(s, air(n, tide(n - overlap, 4, 900, 2600), tide(n - overlap, 9, .1f, .3f), .6f, luck));
         mix(s, crackling(n, 24, .5f, luck));
         return s;
     }},
    {"sound_hellloop", .07f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 5, 140, 300), .5f, .6f, luck);
         for (float hz : {55.f, 58.3f, 82.4f, 87.3f}) mix(s, glide(n, sway(n - overlap, 3, hz, hz * 1.02f), .1f, 7));
         mix(s, air(n, tide(n - overlap, 7, 500, 900), tide(n - overlap, 5, 0, .5f), 9, luck));
         mix(s, air(n, tide(n - overlap, 5, 1100, 700), tide(n - overlap, 6, 0, .35f), 12, luck));
         return s;
     }},
    {"sound_mashine_loop", .06f, [](double n, dice& luck) {
         samples s = engine(n, 55, luck);
         // This beat goes on through the overlap, so it stays in step over the seam only if the
         // ring is a whole number of beats: 24 seconds hold 32 of .75.
         for (double at = 0; at < n; at += .75) {
             mix(s, knock(stuff::iron, 140, .12f), at);
             mix(s, thud(50, .3f), at);
             mix(s, air(.3, 3200, {{0, 0}, {.05f, .1f}, {.3f, 0}}, .6f, luck), at + .4);
         }
         return s;
     }},
    {"sound_night", .03f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 5, 280, 520), tide(n - overlap, 4, .03f, .09f), .5f, luck);
         mix(s, air(n, tide(n - overlap, 3, 1500, 2300), tide(n - overlap, 5, .01f, .04f), .5f, luck));
         for (auto [hz, gap, force] : {std::tuple{4100.f, .83, .03f}, {3700.f, 1.27, .018f}})       // crickets
             for (double at = .2; at < n - .3; at += gap * luck.roll(.9f, 1.3f))
                 for (int i = 0; i < 4; ++i) mix(s, glide(.03, hz, {{0, 0}, {.008f, force}, {.03f, 0}}), at + .045 * i);
         // Fixed times: in a ring shorter than about 25 seconds the last call is cut off or
         // missing.
         for (double at : {9., 9.75, 24.}) {                                                        // an owl
             samples call = glide(.55, {{0, 345}, {.1f, 372}, {.55f, 340}}, {{0, 0}, {.1f, .05f}, {.4f, .04f}, {.55f, 0}}, 2);
             mix(s, in_room(std::move(call), room::far, 1.2f), at);
         }
         return s;
     }},
    {"sound_pen_loop", .03f, [](double n, dice& luck) {
         samples s(count(n));
         for (double at = .03; at < n - .3;) {
             const float length = luck.roll(.05f, .14f), high = luck.roll(2200, 3600);
             mix(s, air(length, {{0, high}, {length, high * luck.roll(.75f, 1.3f)}},
                        {{0, 0}, {length * .2f, 1}, {length * .7f, .7f}, {length, 0}}, .9f, luck), at);
             at += (length * luck.roll(1, 1.5f));
             if (luck.chance(.17f)) at += luck.roll(.1f, .25f);
         }
         return s;
     }, short_overlap},
    {"sound_quake", .08f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 7, 50, 85), tide(n - overlap, 9, .9f, 1.6f), .7f, luck);
         mix(s, air(n, 240, tide(n - overlap, 11, .1f, .3f), .6f, luck));
         scatter(s, 0, n - .3, 40, luck, [&] { return knock(stuff::stone, luck.roll(300, 1300), luck.roll(.04f, .2f)); });
         return s;
     }},
    {"sound_reality_loop", .045f, [](double n, dice& luck) {
         samples s = glide(n, sway(n - overlap, 3, 146, 150), tide(n - overlap, 4, .1f, .2f), 3);
         mix(s, glide(n, sway(n - overlap, 5, 155, 152), tide(n - overlap, 3, .05f, .18f), 3));
         mix(s, air(n, tide(n - overlap, 3, 900, 2400), .5f, 11, luck));
         return s;
     }},
    {"sound_trainloop", .06f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 2, 110, 150), .8f, .6f, luck);
         mix(s, air(n, 700, tide(n - overlap, 4, .05f, .12f), .5f, luck));
         for (double at = 0; at < n; at += .8)               // over the joints of the rails
             for (double axle : {0., .13, .4, .53}) {
                 mix(s, thud(85, .3f), at + axle);
                 mix(s, knock(stuff::iron, 420, .025f), at + axle);
             }
         return s;
     }},
    {"sound_typewriter", .035f, [](double n, dice& luck) { return typing(n, luck); }, short_overlap},
    {"sound_typewriter_u", .04f, [](double n, dice& luck) {
         samples s = under_water(typing(n, luck));
         // Two low filters take away much of the level. It is made up before the bubbles come in,
         // or they would be raised fourfold too.
         scale(s, 4);
         scatter(s, 0, n - .3, n * 1.5, luck, [&] { return bubble(luck.roll(250, 600), .1f); });
         return s;
     }, short_overlap},
    {"sound_underwater2", .05f, [](double n, dice& luck) {
         samples s = air(n, tide(n - overlap, 3, 90, 170), tide(n - overlap, 4, .6f, 1), .6f, luck);
         mix(s, air(n, tide(n - overlap, 5, 300, 520), tide(n - overlap, 3, .03f, .12f), 5, luck));
         for (double at = 1; at < n - 1.6; at += luck.roll(1.2f, 3.4f))
             for (int i = luck.pick(4); i >= 0; --i) mix(s, bubble(luck.roll(220, 520), luck.roll(.03f, .1f)), at + .09 * i);
         return s;
     }},
};

}  // namespace

samples make_place(const wanted& w) {
    dice luck(w.name);
    for (const place& p : places) {
        if (p.name != w.name) continue;
        samples s = p.make(w.seconds + p.overlaps, luck);
        s.resize(count(w.seconds + p.overlaps));
        clear_depths(s, 60);
        close_ring(s, p.overlaps);
        // The smaller factor wins, so a spiky sound stays quieter than its entry asks and no peak
        // passes .5. For loud .05, a loudness of .02 and a peak of .4 the factors are 2.5 and
        // 1.25, and 1.25 is taken. Measured after close_ring, since joining the ends can change
        // both.
        scale(s, std::min(p.loud / std::max(loudness(s), 1e-6f), .5f / peak(s)));
        return s;
    }
    throw std::runtime_error("places.cpp knows no such place");
}
