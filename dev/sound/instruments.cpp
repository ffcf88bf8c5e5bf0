#include "instruments.h"

#include <algorithm>
#include <array>
#include <mutex>

// Each partial is worked out for many moments at once: from two of its swings follows the next.
samples strike(float hz, const std::vector<partial>& partials, double seconds) {
    constexpr int abreast = 16;
    constexpr float silent = 9;          // times its seconds
    samples out(count(seconds) + abreast);
    for (const partial& p : partials) {
        if (p.ratio * hz > rate * .42f) continue;
        const double less = 1 / (p.seconds * rate), angle = 2 * M_PI * p.ratio * hz / rate;
        auto swing = [&](int i) -> float { return p.level * std::exp(-less * i) * std::sin(angle * i); };
        float last[abreast], now[abreast];
        for (int i = 0; i < abreast; ++i) last[i] = swing(i + 1 - abreast), now[i] = swing(i + 1);
        const float back = std::exp(-2 * less * abreast), on = 2 * std::exp(-less * abreast) * std::cos(angle * abreast);
        const std::size_t length = std::min<double>(out.size() - abreast, silent * p.seconds * rate);
        for (std::size_t from = 0; from < length; from += abreast)
            for (int i = 0; i < abreast; ++i) {
                out[from + i] += now[i];
                const float next = on * now[i] - back * last[i];
                last[i] = now[i];
                now[i] = next;
            }
    }
    out.resize(count(seconds));
    return out;
}

namespace {

samples with_peak(samples s, float to) {
    scale(s, to / std::max(peak(s), 1e-6f));
    return s;
}

// A struck note is damped when the finger leaves it.
samples played(float hz, const std::vector<partial>& partials, double seconds, double damping, float attack, float force) {
    samples s = strike(hz, partials, seconds + damping);
    fade(s, attack, damping);
    return with_peak(std::move(s), force);
}

// One turn of a wave made of overtones, for notes that last.
samples one_turn(int overtones, float (*level)(int)) {
    samples wave(4096);
    for (int k = 1; k <= overtones; ++k)
        for (std::size_t i = 0; i < wave.size(); ++i) wave[i] += level(k) * std::sin(turn * (k * i % 4096) / 4096);
    return with_peak(std::move(wave), 1);
}

// `apart` is the distance in semitones of a second player, `waver` the depth of the vibrato.
samples blown(const samples& wave, float note, double seconds, float apart, float waver, const line& loud) {
    samples out(count(seconds));
    for (float second : {0.f, apart}) {
        float at = second ? 1000 : 0;
        const float step = pitch_of(note + second) * 4096 / rate;
        for (std::size_t i = 0; i < out.size(); ++i) {
            const float t = i * instant;
            at += step * (1 + waver * std::min(1.f, t * 2) * std::sin(turn * 5.1f * t));
            if (at >= 4096) at -= 4096;
            out[i] += wave[static_cast<std::size_t>(at)] * loud(t);
        }
        if (apart == 0) break;
    }
    return out;
}

int overtones_below(float hz, float note) { return std::clamp(static_cast<int>(hz / pitch_of(note)), 1, 40); }

void soften(samples& s, const line& hz) {
    filter f;
    for (std::size_t i = 0; i < s.size(); ++i) {
        if (i % 32 == 0) f.tune(hz(i * instant));
        f.take(s[i]);
        s[i] = f.low;
    }
}

}  // namespace

samples piano(float note, double seconds, float force) {
    const float hz = pitch_of(note), lasts = 1.5f * std::pow(220 / hz, .5f), stiff = 1 + 3e-4f;
    std::vector<partial> all;
    for (int k = 1; k <= 16 && k * hz < 9000; ++k) {
        const float n = k, ratio = n * std::sqrt((1 + 3e-4f * n * n) / stiff);
        const float level = std::pow(n, -.75f) * std::exp(-n * hz / (1300 + 3600 * force)) * (.3f + std::abs(std::sin(n * .42f)));
        all.push_back({ratio, .6f * level, lasts / (1 + .35f * n)});
        all.push_back({ratio * 1.0006f, .4f * level, 2.6f * lasts / (1 + .2f * n)});
    }
    samples s = played(hz, all, std::min(seconds, 4. * lasts), .25, .006f, force);
    dice luck("felt");
    filter felt;
    felt.tune(420, 1);
    for (int i = 0; i < 1600 && i < static_cast<int>(s.size()); ++i) {
        felt.take(luck.noise());
        s[i] += .05f * force * felt.band * std::exp(-i / 350.f) * std::min(1.f, i / 60.f);
    }
    return s;
}

samples bell(float note, double seconds, float force) {
    static const std::vector<partial> all{{.5f, .25f, 2.4f}, {1, 1, 1.9f}, {1.002f, .5f, 1.5f}, {1.19f, .22f, 1.1f},
                                          {1.5f, .12f, .9f}, {2, .5f, 1}, {2.51f, .18f, .6f}, {3.01f, .2f, .5f},
                                              {4.1f, .12f, .3f}, {5.4f, .08f, .2f}};
    return played(pitch_of(note), all, seconds, .6, .003f, force);
}

samples toy(float note, double seconds, float force) {
    static const std::vector<partial> all{{1, 1, .7f}, {1.003f, .4f, .9f}, {2, .12f, .4f}, {5.4f, .12f, .06f},
                                          {6.3f, .06f, .04f}};
    return played(pitch_of(note), all, std::min(seconds, 2.2), .2, .001f, force);
}

samples wood(float note, double seconds, float force) {
    static const std::vector<partial> all{{1, 1, .16f}, {2.01f, .06f, .08f}, {3.98f, .22f, .035f}, {9.6f, .06f, .01f}};
    return played(pitch_of(note), all, std::min(seconds, .7), .1, .0012f, force);
}

samples strings(float note, double seconds, float force) {
    const float hz = pitch_of(note);
    std::vector<partial> all;
    for (int k = 1; k <= 24 && k * hz < 9000; ++k) {
        const float n = k;
        all.push_back({n * (1 + 5e-5f * n * n), std::abs(std::sin(n * .7f)) * std::pow(n, -.9f) * std::exp(-n * hz / 4200),
                       1.1f * std::pow(200 / hz, .3f) / (1 + .3f * n)});
    }
    return played(hz, all, std::min(seconds, 3.), .12, .002f, force);
}

samples bass(float note, double seconds, float force) {
    const float hz = pitch_of(note);
    std::vector<partial> all;
    for (int k = 1; k <= 16; ++k) {
        const float n = k;
        all.push_back({n, (k == 1 ? .7f : 1.1f) * std::exp(-n * hz / 900) / n, 1.2f / (1 + .4f * n)});
    }
    return played(hz, all, std::min(seconds, 2.5), .09, .007f, force);
}

samples reed(float note, double seconds, float force) {
    static const samples wave = one_turn(9, [](int k) -> float { return (k % 2 ? 1.f : .22f) * std::pow(k, -1.15f); });
    samples s = blown(wave, note, seconds + .18, 0, .004f, {{0, 0}, {.09f, .8f}, {.3f, 1}, {seconds, .75f}, {seconds + .17, 0}});
    soften(s, 2800);
    return with_peak(std::move(s), force);
}

samples lead(float note, double seconds, float force) {
    const int most = overtones_below(9000, note);
    static const std::array waves = [] {
        std::array<samples, 41> all;
        for (int n = 1; n <= 40; ++n) all[n] = one_turn(n, [](int k) { return 1.f / k; });
        return all;
    }();
    samples s = blown(waves[most], note, seconds + .2, .09f, .002f,
                      {{0, 0}, {.006f, 1}, {.12f, .62f}, {seconds, .5f}, {seconds + .19, 0}});
    soften(s, {{0, 6500}, {.2f, 2800}, {seconds + .2, 1400}});
    return with_peak(std::move(s), force);
}

samples hum(float note, double seconds, float force) {
    static const samples wave = one_turn(12, [](int k) -> float { return std::pow(k, -1.2f); });
    samples s = blown(wave, note, seconds + .05, .06f, 0, {{0, 0}, {.02f, 1}, {seconds, .8f}, {seconds + .05, 0}});
    soften(s, {{0, 950}, {seconds, 420}});
    return with_peak(std::move(s), force);
}

samples chip(float note, double seconds, float force) {
    static const samples wave = one_turn(12, [](int k) { return std::sin(turn / 8 * k) / k; });
    return with_peak(blown(wave, note, seconds + .02, 0, .003f,
                           {{0, 0}, {.003f, 1}, {.08f, .6f}, {seconds, .45f}, {seconds + .02, 0}}), force);
}

samples chip_bass(float note, double seconds, float force) {
    static const samples wave = one_turn(9, [](int k) { return k % 2 ? (k % 4 == 1 ? 1.f : -1.f) / (k * k) : 0; });
    return with_peak(blown(wave, note, seconds + .02, 0, 0, {{0, 0}, {.004f, 1}, {seconds, .9f}, {seconds + .02, 0}}), force);
}

samples kick(float force) {
    samples s(count(.32));
    float angle = 0;
    for (std::size_t i = 0; i < s.size(); ++i) {
        const float t = i * instant;
        angle += turn * (46 + 110 * std::exp(-t * 38)) / rate;
        s[i] = force * std::sin(angle) * std::exp(-t * 11) * std::min(1.f, t / .002f);
    }
    fade(s, 0, .05);
    return s;
}

namespace {
samples burst(double seconds, float hz, float sharpness, const line& loud, float force, bool above) {
    static dice luck("drums");
    dice own = luck;                     // each stroke is the same one, as from a box
    samples s(count(seconds));
    filter f;
    f.tune(hz, sharpness);
    for (std::size_t i = 0; i < s.size(); ++i) {
        f.take(own.noise());
        s[i] = (above ? f.high : f.band) * loud(i * instant);
    }
    return with_peak(std::move(s), force);
}
}  // namespace

samples clap(float force) {
    return burst(.22, 1350, 1.6f, {{0, 0}, {.001f, .7f}, {.009f, .1f}, {.01f, .8f}, {.019f, .1f}, {.02f, 1}, {.06f, .3f},
                                   {.2f, 0}}, force, false);
}
samples hat(float force) { return burst(.05, 7200, .8f, {{0, 0}, {.001f, 1}, {.012f, .25f}, {.048f, 0}}, force, true); }
samples brush(float force) { return burst(.3, 3300, .6f, {{0, 0}, {.035f, .7f}, {.05f, 1}, {.11f, .3f}, {.29f, 0}}, force,
                                          false); }
samples tick(float note, float force) {
    return played(pitch_of(note), {{1, 1, .012f}, {2.7f, .5f, .006f}, {4.3f, .3f, .004f}}, .06, .02, .0005f, force);
}

namespace {

constexpr std::size_t round_trip = 1 << 17;

struct colour {
    float width;                         // of the lowest tone, in semitones
    std::vector<partial> (*partials)(float hz);
};

std::vector<partial> fading_overtones(float hz, float fall, float soft) {
    std::vector<partial> all;
    for (int k = 1; k <= 24; ++k) {
        const float n = k;
        all.push_back({n, std::pow(n, -fall) * std::exp(-n * hz / soft), 0});
    }
    return all;
}

std::vector<partial> sung_overtones(float hz) {
    auto all = fading_overtones(hz, .6f, 4000);
    for (partial& p : all) {
        auto throat = [f = p.ratio * hz](float at, float wide) { return std::exp(-(f - at) * (f - at) / (2 * wide * wide)); };
        p.level *= .05f + throat(560, 180) + .6f * throat(980, 180) + .25f * throat(2700, 350) + .1f * throat(3500, 400);
    }
    return all;
}

const colour& colour_of(choir who) {
    static const std::array<colour, 5> all{{
        {.45f, [](float hz) { return fading_overtones(hz, 1.05f, 2600); }},
        {.4f, sung_overtones},
        {.05f, [](float) { return std::vector<partial>{{1, 1, 0}, {2, .1f, 0}, {2.98f, .22f, 0}, {5.1f, .05f, 0}}; }},
        {2.6f, [](float) { return std::vector<partial>{{1, 1, 0}, {2, .6f, 0}, {3.02f, .3f, 0}, {5.3f, .2f, 0}}; }},
        {.3f, [](float hz) { return fading_overtones(hz, .9f, 420); }},
    }};
    return all[static_cast<std::size_t>(who)];
}

// Each tone is a narrow heap of many, all out of step: so nothing beats, and the end meets the beginning.
stereo bloom(const colour& c, float hz) {
    dice luck("bloom");
    std::vector<std::complex<float>> tones(round_trip);
    const float a_hertz = round_trip * instant;
    for (const partial& p : c.partials(hz)) {
        const float middle = p.ratio * hz * a_hertz;
        const float wide = std::max(1.f, middle * (std::exp2(c.width / 12) - 1) * std::pow(p.ratio, -.3f) / 2);
        const int from = std::max(8, static_cast<int>(middle - 4 * wide)), to = static_cast<int>(middle + 4 * wide);
        for (int i = from; i <= to && i < static_cast<int>(round_trip * 2 / 5); ++i) {
            const float off = (i - middle) / wide;
            const float level = p.level * std::exp(-off * off) / std::sqrt(wide);
            tones[i] += std::polar(level, luck.roll(0, turn));
            tones[round_trip - i] += std::polar(level, luck.roll(0, turn));
        }
    }
    fourier(tones, true);
    stereo s{samples(round_trip), samples(round_trip)};
    double energy = 0;
    for (auto& t : tones) energy += std::norm(t);
    const float even = .2f / std::sqrt(energy / 2 / round_trip);
    for (std::size_t i = 0; i < round_trip; ++i) {           // the sides are not so far apart that one side alone would do
        s.left[i] = (tones[i].real() + .35f * tones[i].imag()) * even;
        s.right[i] = (tones[i].imag() + .35f * tones[i].real()) * even;
    }
    return s;
}

}  // namespace

const stereo& held(choir who, int note) {
    struct place { std::once_flag made; stereo sound; };
    static std::array<std::array<place, 128>, 5> all;
    place& p = all[static_cast<std::size_t>(who)][static_cast<std::size_t>(note)];
    std::call_once(p.made, [&] { p.sound = bloom(colour_of(who), pitch_of(note)); });
    return p.sound;
}
