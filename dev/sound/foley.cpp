#include "foley.h"

#include <algorithm>

samples air(double seconds, const line& hz, const line& loud, float sharpness, dice& luck) {
    samples s(static_cast<std::size_t>(count(seconds)));
    filter gap, again;
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = static_cast<float>(i) / rate;
        if (i % 32 == 0) gap.tune(hz(t), sharpness), again.tune(hz(t), .7f);
        gap.take(luck.noise());
        again.take(gap.band);
        s[i] = again.band * loud(t) * 1.6f;
    }
    return s;
}

samples glide(double seconds, const line& hz, const line& loud, int overtones) {
    samples s(static_cast<std::size_t>(count(seconds)));
    float at = 0, step = 0, level = 0;
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = static_cast<float>(i) / rate;
        if (i % 16 == 0) step = turn * hz(t) / rate;
        level = loud(t);
        at = std::fmod(at + step, turn);
        for (int k = 1; k <= overtones && static_cast<float>(k) * step < 2.6f; ++k)
            s[i] += level * std::sin(static_cast<float>(k) * at) / static_cast<float>(k);
    }
    return s;
}

samples thud(float hz, float force) {
    dice luck("thud");
    samples s = glide(.3, {{0, hz * 2.2f}, {.03f, hz * 1.2f}, {.3f, hz * .8f}}, {{0, 0}, {.003f, force}, {.07f, force * .5f}, {.28f, 0}});
    mix(s, air(.12, hz * 5, {{0, 0}, {.002f, force * .6f}, {.03f, force * .2f}, {.12f, 0}}, .7f, luck));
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
    samples slips(static_cast<std::size_t>(count(seconds)));
    for (float at = 0; at < static_cast<float>(seconds);) {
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
    static const std::vector<partial> timber{{1, 1, .045f}, {1.6f, .6f, .03f}, {2.4f, .4f, .02f}, {3.7f, .3f, .012f}, {5.9f, .15f, .006f}},
        iron{{1, 1, .5f}, {1.52f, .7f, .4f}, {2.32f, .6f, .3f}, {3.13f, .5f, .22f}, {4.6f, .4f, .12f}, {6.7f, .3f, .06f}, {9.1f, .2f, .03f}},
        tin{{1, 1, .09f}, {1.37f, .7f, .08f}, {2.21f, .6f, .06f}, {3.4f, .5f, .03f}},
        glass{{1, 1, .22f}, {2.3f, .5f, .12f}, {3.9f, .3f, .06f}}, stone{{1, 1, .014f}, {1.9f, .7f, .009f}, {3.3f, .5f, .006f}};
    const std::vector<partial>& rings = of == stuff::timber ? timber : of == stuff::iron ? iron : of == stuff::tin ? tin : of == stuff::glass ? glass : stone;
    samples s = strike(hz, rings, of == stuff::iron ? 1.6 : of == stuff::glass ? .7 : .3);
    fade(s, .0006, .05);
    scale(s, force / std::max(peak(s), 1e-6f));
    return s;
}

samples in_room(samples dry, room where, float away) {
    const double rings = where == room::chamber ? .5 : where == room::hall ? 1.4 : 2.4;
    dry.resize(dry.size() + static_cast<std::size_t>(count(rings)));
    stereo both{dry, dry};
    scale(dry, away);
    answer(both, dry, where, false);
    return std::move(both.left);
}
