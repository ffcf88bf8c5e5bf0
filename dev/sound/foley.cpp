#include "foley.h"

#include <algorithm>

samples air(double seconds, const line& hz, const line& loud, float sharpness, dice& luck) {
    samples s(count(seconds));
    filter gap, again;
    float even = 1;                      // a low gap lets less of the noise through
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = i * instant;
        if (i % 32 == 0) gap.tune(hz(t), sharpness), again.tune(hz(t), .7f), even = 1.6f * std::sqrt(2000 / hz(t));
        gap.take(luck.noise());
        again.take(gap.band);
        s[i] = again.band * loud(t) * even;
    }
    return s;
}

samples glide(double seconds, const line& hz, const line& loud, int overtones) {
    samples s(count(seconds));
    float at = 0, step = 0, level = 0;
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = i * instant;
        if (i % 16 == 0) step = turn * hz(t) / rate;
        level = loud(t);
        at = std::fmod(at + step, turn);
        for (int k = 1; k <= overtones && k * step < 2.6f; ++k)
            s[i] += level * std::sin(k * at) / k;
    }
    return s;
}

samples thud(float hz, float force) {
    dice luck("thud");
    samples s = glide(.3, {{0, hz * 2.2f}, {.03f, hz * 1.2f}, {.3f, hz * .8f}},
                      {{0, 0}, {.003f, force * .8f}, {.05f, force * .4f}, {.2f, 0}});
    mix(s, air(.12, hz * 6, {{0, 0}, {.002f, force * 1.5f}, {.03f, force * .5f}, {.12f, 0}}, .6f, luck));
    return s;
}

samples click(float hz, float force) {
    dice luck("click");
    samples s = strike(hz, {{1, force, .006f}, {1.7f, force * .6f, .004f}, {2.9f, force * .3f, .003f}}, .04);
    mix(s, air(.01, 5000, {{0, force * .5f}, {.009f, 0}}, .7f, luck));
    return s;
}

samples bubble(float hz, float force) {
    const float lasts = 30 / hz;
    return glide(lasts, {{0, hz}, {lasts, hz * 1.9f}}, {{0, 0}, {lasts * .1f, force}, {lasts * .4f, force * .4f}, {lasts, 0}});
}

// Something sticks and slips, again and again.
samples creak(double seconds, const line& hz, float force, dice& luck) {
    samples slips(count(seconds));
    for (float at = 0; at < seconds;) {
        slips[std::min(slips.size() - 1, static_cast<std::size_t>(at * rate))] = luck.roll(.5f, 1);
        at += luck.roll(.85f, 1.15f) / hz(at);
    }
    samples s(slips.size());
    for (auto [ring, level] : {std::pair{430.f, 1.f}, {980.f, .7f}, {2100.f, .35f}}) {
        filter wood;
        wood.tune(ring, 9);
        for (std::size_t i = 0; i < s.size(); ++i) wood.take(slips[i]), s[i] += wood.band * level;
    }
    scale(s, force / std::max(peak(s), 1e-6f));
    fade(s, .03, .06);
    return s;
}

samples knock(stuff of, float hz, float force) {
    static const std::vector<partial> timber{{1, 1, .045f}, {1.6f, .6f, .03f}, {2.4f, .4f, .02f}, {3.7f, .3f, .012f},
                                             {5.9f, .15f, .006f}},
        iron{{1, 1, .5f}, {1.52f, .7f, .4f}, {2.32f, .6f, .3f}, {3.13f, .5f, .22f}, {4.6f, .4f, .12f}, {6.7f, .3f, .06f},
             {9.1f, .2f, .03f}},
        tin{{1, 1, .09f}, {1.37f, .7f, .08f}, {2.21f, .6f, .06f}, {3.4f, .5f, .03f}},
        glass{{1, 1, .22f}, {2.3f, .5f, .12f}, {3.9f, .3f, .06f}}, stone{{1, 1, .014f}, {1.9f, .7f, .009f}, {3.3f, .5f, .006f}};
    const std::vector<partial>* rings[] = {&timber, &iron, &tin, &glass, &stone};
    samples s = strike(hz, *rings[static_cast<int>(of)], of == stuff::iron ? 1.6 : of == stuff::glass ? .7 : .3);
    fade(s, .0006, .05);
    scale(s, force / std::max(peak(s), 1e-6f));
    return s;
}

void clear_depths(samples& s, float hz) {
    filter floor;
    floor.tune(hz);
    for (float& x : s) floor.take(x), x = floor.high;
}

samples in_room(samples dry, room where, float away) {
    const double rings = where == room::chamber ? .5 : where == room::hall ? 1.4 : 2.4;
    dry.resize(dry.size() + count(rings));
    stereo both{dry, dry};
    scale(dry, away);
    answer(both, dry, where, false);
    return std::move(both.left);
}

samples quiet(double seconds) { return samples(count(seconds)); }

samples cloth(double seconds, float force, dice& luck) {
    std::vector<line::point> folds{{0, 0}};
    for (float at = .02f; at < seconds; at += luck.roll(.03f, .09f)) folds.push_back({at,
        force * (.06f + luck.roll() * luck.roll())});
    folds.push_back({seconds, 0});
    return air(seconds, luck.roll(1500, 2600), line(std::move(folds)), .5f, luck);
}

samples paper(double seconds, float force, dice& luck) {
    const float end = seconds;
    samples s = air(seconds, {{0, 2400}, {end * .6f, 5200}, {end, 3800}},
                    {{0, 0}, {end * .3f, force * .5f}, {end * .6f, force}, {end, 0}}, .6f, luck);
    scatter(s, 0, seconds * .8, seconds * 60, luck, [&] { return click(luck.roll(2500, 6000), force * .25f * luck.roll()); });
    return s;
}

samples rush(double seconds, float from, float to, float force, dice& luck, float loudest) {
    const float end = seconds, top = end * loudest;
    return air(seconds, {{0, from}, {end, to}}, {{0, 0}, {top * .5f, force * .25f}, {top, force}, {end, 0}}, 1.6f, luck);
}

samples crash(stuff of, int pieces, double seconds, float low, float high, float force, dice& luck) {
    samples s = quiet(seconds);
    for (int i = 0; i < pieces; ++i) {
        const double at = seconds * .7 * luck.roll() * luck.roll();
        mix(s, knock(of, luck.roll(low, high), force * luck.roll(.2f, 1) * (1 - at / seconds)), at);
    }
    return s;
}

// Notes of the interface, on wood: {note, when}.
samples notes(instrument with, std::initializer_list<std::pair<float, double>> all, float force, double lasts, float away,
              room where) {
    samples s;
    for (auto [note, at] : all) mix(s, with(note, lasts, force), at);
    return in_room(std::move(s), where, away);
}
