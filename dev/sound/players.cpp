#include "score.h"

#include <algorithm>

namespace {

// Nobody strikes to the thousandth of a second.
double loose(score& s, double by = .008) { return by * s.luck.noise(); }

int root(const score& s, int bar, int lowest) { return lowest + ((s.chord_at(bar).root - lowest) % 12 + 12) % 12; }

void echo(score& s, const samples& note, double at, float side, double later, float again = .4f) {
    s.play(note, at, side);
    samples fainter = note;
    for (int i = 1; i <= 3; ++i) {
        scale(fainter, again);
        side = -side;
        s.play(fainter, at + later * i, side, .6f);
    }
}

// --- the theme: eight notes that come back in everything -------------------------------------------------------------
struct theme_note { int note; double eighth, eighths, in_five; };
constexpr theme_note the_theme[] = {{62, 0, 3, 0}, {69, 3, 1, 3}, {71, 4, 2, 5}, {67, 6, 2, 8},
                                    {69, 8, 3, 10}, {64, 11, 1, 13}, {65, 12, 2, 15}, {62, 14, 4, 18}};
constexpr int its_answer[] = {62, 69, 71, 67, 69, 72, 67, 69};

// A piece that has a tune of its own has that instead.
void own_tune(score& s, int from, int to, instrument with, int higher, float force, float side, float away) {
    for (const written_note& n : s.tune) {
        if (n.bar < from || n.bar >= to) continue;
        const bool lingers = n.eighths > 3, stress = n.eighth == 0 || n.eighth == s.second_stress() || lingers;
        const float up = 1.3f + .02f * (n.note - 69), loud = force * up * (stress ? 1 : s.luck.roll(.74f, .86f));
        const double at = s.at(n.bar, n.eighth) + loose(s);
        s.play(with(n.note + higher, n.eighths * s.beat / 2 * 1.1, loud), at, side, away);
        if (with == piano && lingers && s.luck.chance(.35f)) {               // the finger slides there from the next key
            samples slip = piano(n.note + higher - 1, .1, loud * .33f);
            slip.resize(count(.09));
            fade(slip, 0, .03);
            s.play(slip, at - .07, side, away);
        }
    }
}

// Goes along under the tune where that lingers.
void second(score& s, int from, int to, instrument with, int higher, float force, float side, float away) {
    for (const written_note& n : s.tune) {
        if (n.bar < from || n.bar >= to || n.eighths < 2) continue;
        int below = n.note - 3;
        while (!s.chord_at(n.bar).has(below)) --below;
        s.play(with(below + higher, n.eighths * s.beat / 2 * 1.1, force), s.at(n.bar, n.eighth) + loose(s, .015), side, away);
    }
}

void theme(score& s, int from, int to, instrument with, int higher, float force, float side, float away) {
    if (!s.tune.empty()) return own_tune(s, from, to, with, higher, force, side, away);
    const bool five = s.eighths == 5;
    const int lasts = five ? 4 : 2, phrase = 4 * lasts;
    for (int bar = from; bar + lasts <= to; ++bar) {
        const int within = (bar - from) % phrase;
        if (within != 0 && within != phrase / 2) continue;
        for (int i = 0; i < 8; ++i) {
            const theme_note& n = the_theme[i];
            const double eighth = five ? n.in_five : n.eighth, held = five ? 2.6 : n.eighths;
            const int here = bar + static_cast<int>(eighth) / s.eighths;
            int note = within ? its_answer[i] : n.note;
            if (note == 71 && s.chord_at(here).has(10)) --note;      // the white key would hurt
            if (note == 64 && s.chord_at(here).has(3)) --note;
            const float stress = i == 0 || i == 4 ? 1 : .8f;
            s.play(with(note + higher, held * s.beat / 2 * 1.1, force * stress), s.at(bar, eighth) + loose(s), side, away);
        }
    }
}

// --- keys and strings ----------------------------------------------------------------------------------------------------
void keys(score& s, int from, int to) {
    static constexpr double in_four[4][2] = {{2, -1}, {3, 6}, {2, 5}, {4, -1}},
        in_five[4][2] = {{3, -1}, {0, 3}, {3, -1}, {1, 3}};
    for (int bar = from; bar < to; ++bar) {
        const int low = root(s, bar, 38);
        s.play(piano(low, s.bar_seconds(), s.luck.roll(.3f, .38f)), s.at(bar, 0) + loose(s), -.25f);
        if (s.eighths == 8 && s.luck.chance(.4f))
            s.play(piano(s.tone(bar, low + 6), 1.2, .2f), s.at(bar, 4) + loose(s), -.2f);
        for (double eighth : (s.eighths == 5 ? in_five : in_four)[bar % 4]) {
            if (eighth < 0) continue;
            const float force = s.luck.roll(.16f, .26f);
            double rolled = 0;
            for (int step : {0, 2, 4}) {
                s.play(piano(s.tone(bar, 57, step), 1.6, force), s.at(bar, eighth) + rolled + loose(s, .004), .15f, .4f);
                rolled += s.luck.roll(.012f, .03f);
            }
        }
        const bool own = !s.tune.empty();
        if (own ? s.rests(bar, s.eighths - 3) && s.luck.chance(.4f) : bar % 4 == 3 && s.luck.chance(.7f)) {
            static constexpr int falling[] = {81, 79, 76, 74, 72, 69, 67};   // a few notes on the way to the next line
            const int first = s.luck.pick(4);
            for (int i = 0; i < 3; ++i)
                s.play(piano(own ? s.tone(bar, 67, 5 - first % 3 - i) : falling[first + i], 1.2, .17f),
                       s.at(bar, s.eighths - 3 + i) + loose(s), .35f, .5f);
        }
    }
}

void broken(score& s, int from, int to, instrument with, int lowest, int notes_an_eighth, float force, float away) {
    static constexpr int steps[] = {0, 2, 4, 5, 7, 5, 4, 2};
    for (int bar = from; bar < to; ++bar)
        for (int i = 0; i < s.eighths * notes_an_eighth; ++i) {
            if (i && s.luck.chance(.16f)) continue;
            const float stress = i == 0 ? 1 : s.luck.roll(.6f, .85f);
            s.play(with(s.tone(bar, lowest, steps[i % 8]), 1.5 * s.beat, force * stress),
                   s.at(bar, 1. * i / notes_an_eighth) + loose(s, .006), i % 2 ? .3f : -.3f, away);
        }
}

void sparse(score& s, int from, int to, instrument with, int lowest, int every, float force) {
    for (int bar = from; bar < to; ++bar) {
        if ((bar - from) % every) continue;
        const double eighth = s.luck.pick(3) * 2;
        s.play(with(s.tone(bar, lowest, s.luck.pick(3)), 5, force), s.at(bar, eighth) + loose(s), s.luck.roll(-.6f, .6f), 1.3f);
        if (s.luck.chance(.45f))
            s.play(with(s.tone(bar, lowest, s.luck.pick(3)), 5, force * .55f), s.at(bar, eighth + 3), s.luck.roll(-.6f, .6f),
                   1.3f);
    }
}

// --- what lies under and over everything ----------------------------------------------------------------------------------
void chords(score& s, int from, int to, choir who, int lowest, float force, float away) {
    for (int bar = from; bar < to; ++bar) {
        int lasts = 1;                   // a chord that stays is not struck again
        while (bar + lasts < to && s.chord_at(bar + lasts).sign == s.chord_at(bar).sign && lasts < 4) ++lasts;
        auto one = [&](int note, float loud) {
            s.hold(who, note, s.at(bar, 0) - .25, lasts * s.bar_seconds(), 1.1, 1.5, force * loud, away);
        };
        one(root(s, bar, 43), .7f);
        for (int step : {0, 2, 4}) one(s.tone(bar, lowest, step), 1);
        one(s.tone(bar, lowest, 6), .6f);
        bar += lasts - 1;
    }
}

void swells(score& s, int from, int to, choir who, int lowest, float force) {
    for (int bar = from; bar < to; bar += 2) {
        const double lasts = 2.5 * s.bar_seconds();
        for (int step : {0, 3})
            s.hold(who, s.tone(bar, lowest, step + s.luck.pick(2)), s.at(bar, 0), lasts * .55, lasts * .5, lasts * .5, force,
                   .7f);
    }
}

void slow_notes(score& s, int from, int to, choir who, int lowest, float force) {
    static constexpr int steps[] = {0, 3, 1, 4, 2, 5, 3, 6};
    const int stride = s.eighths == 5 ? 5 : 4;
    for (int i = 0, bar = from; bar < to; ++bar)
        for (int eighth = 0; eighth < s.eighths; eighth += stride, ++i) {
            if (s.luck.chance(.2f)) continue;
            s.hold(who, s.tone(bar, lowest, steps[i % 8]), s.at(bar, eighth) + loose(s, .02), .5, .12, 2.8,
                   force * s.luck.roll(.6f, 1), .9f);
        }
}

void deep(score& s, int from, int to) {
    for (int bar = from; bar < to; bar += 2) {
        const double lasts = std::min(2, to - bar) * s.bar_seconds();
        s.hold(choir::depth, 38, s.at(bar, 0) - .4, lasts, 1.2, 1.6, .28f, .2f);
        s.hold(choir::depth, 45, s.at(bar, 0) - .4, lasts, 2.2, 1.6, .2f, .2f);
    }
}

// --- below ------------------------------------------------------------------------------------------------------------------
void walk(score& s, int from, int to) {
    for (int bar = from; bar < to; ++bar) {
        const int low = root(s, bar, 33), next = root(s, bar + 1, 33), half = s.second_stress();
        const double eighth = s.beat / 2;
        s.play(bass(low, 2.6 * eighth, .5f), s.at(bar, 0) + loose(s), 0, .05f);
        s.play(bass(s.tone(bar, low + 5), 1.8 * eighth, .4f), s.at(bar, half) + loose(s), 0, .05f);
        if (bar % 2 == 0 && s.luck.chance(.5f)) s.play(bass(low, .8 * eighth, .26f), s.at(bar, half - 1), 0, .05f);
        if (next != low && s.luck.chance(.7f))
            s.play(bass(next + (next > low ? -2 : 2), .8 * eighth, .4f), s.at(bar, s.eighths - 1) + loose(s), 0, .05f);
    }
}

void pulse(score& s, int from, int to, int notes_an_eighth, float force) {
    for (int bar = from; bar < to; ++bar)
        for (int i = 0; i < s.eighths * notes_an_eighth; ++i) {
            const bool stress = i == 0 || i == s.second_stress() * notes_an_eighth;
            s.play(hum(root(s, bar, 33), .55 * s.beat / 2 / notes_an_eighth, force * (stress ? 1 : .62f)),
                   s.at(bar, 1. * i / notes_an_eighth), 0, .08f);
        }
}

void engine_bass(score& s, int from, int to) {
    static constexpr int sixteenths[] = {0, 3, 6, 10, 12, 14}, steps[] = {0, 0, 12, 0, 7, 12};
    for (int bar = from; bar < to; ++bar)
        for (int i = 0; i < 6 && sixteenths[i] < 2 * s.eighths; ++i)
            s.play(hum(root(s, bar, 33) + steps[i], .3 * s.beat, i == 0 ? .52f : .42f), s.at(bar, sixteenths[i] / 2.), 0, .04f);
}

// --- skins, wood and tin ------------------------------------------------------------------------------------------------------
template <class Stroke>
void strokes(score& s, int from, int to, std::initializer_list<double> eighths, Stroke stroke, float side = 0, float away = .1f) {
    for (int bar = from; bar < to; ++bar)
        for (double eighth : eighths)
            if (eighth < s.eighths) s.play(stroke(bar, eighth), s.at(bar, eighth), side, away);
}

void brushes(score& s, int from, int to) {
    for (int bar = from; bar < to; ++bar)
        for (int eighth = 0; eighth < s.eighths; ++eighth) {
            const bool answer = s.eighths == 5 ? eighth == 3 : eighth % 4 == 2;
            if (!answer && s.luck.chance(.5f)) continue;
            s.play(brush(answer ? .3f : .1f), s.at(bar, eighth) - .03 + loose(s), answer ? .2f : -.3f, .25f);
        }
}

void ticking(score& s, int from, int to, int notes_an_eighth, float force) {
    for (int bar = from; bar < to; ++bar)
        for (int i = 0; i < s.eighths * notes_an_eighth; ++i) {
            const bool stress = i == 0 || i == s.second_stress() * notes_an_eighth;
            s.play(hat(force * (stress ? 1 : s.luck.roll(.4f, .6f))), s.at(bar, 1. * i / notes_an_eighth), .35f, .12f);
        }
}

void clock(score& s, int from, int to) {
    for (int beat = 0, beats = (to - from) * s.eighths / 2; beat < beats; ++beat)
        s.play(tick(beat % 2 ? 79 : 84, beat % 2 ? .16f : .22f), s.at(from, beat * 2), beat % 2 ? .4f : -.4f, .5f);
}

void heart(score& s, int from, int to) {
    for (int beat = 0, beats = (to - from) * s.eighths / 2; beat < beats; beat += 2) {
        s.play(kick(.42f), s.at(from, beat * 2), 0, .3f);
        s.play(kick(.26f), s.at(from, beat * 2 + .75), 0, .3f);
    }
}

void wheels(score& s, int from, int to) {
    for (int beat = 0, beats = (to - from) * s.eighths / 2; beat < beats; ++beat)
        for (double eighth : {0., .4, 1., 1.4})
            s.play(brush(eighth == 0 ? .2f : .12f), s.at(from, beat * 2 + eighth), eighth < 1 ? -.4f : .4f, .35f);
}

void hammer(score& s, int from, int to) {
    static const std::vector<partial> iron{{1, 1, .3f}, {1.53f, .6f, .2f}, {2.31f, .5f, .16f}, {3.9f, .3f, .09f},
                                           {5.2f, .15f, .05f}};
    for (int bar = from; bar < to; ++bar) {
        samples blow = strike(110, iron, 1);
        fade(blow, .002, .2);
        scale(blow, .13f);
        s.play(blow, s.at(bar, 0), -.3f, .8f);
        s.play(kick(.4f), s.at(bar, 0), 0, .4f);
        s.play(brush(.12f), s.at(bar, s.second_stress()), .4f, .8f);
    }
}

// The bright figure over a dive: eight sixteenths that turn round, each with its echo.
void figure(score& s, int from, int to, instrument with, int lowest, float force) {
    static constexpr int steps[] = {0, 4, 2, 5, 3, 7, 5, 2};
    static constexpr int sixteenths[] = {0, 2, 3, 5, 6, 8, 11, 14};
    for (int bar = from; bar < to; ++bar)
        for (int i = 0; i < 8; ++i) {
            if ((bar % 4 == 3 && i > 5) || sixteenths[i] >= 2 * s.eighths) continue;
            echo(s, with(s.tone(bar, lowest, steps[(i + bar % 2 * 3) % 8]), .22 * s.beat, force * (i ? .75f : 1)),
                 s.at(bar, sixteenths[i] / 2.), .35f, .75 * s.beat, .34f);
        }
}

template <choir who>
samples sung(float note, double seconds, float force) {
    samples s = held(who, static_cast<int>(note)).left;
    s.resize(count(seconds + .5));
    fade(s, .14, .5);
    scale(s, force);
    return s;
}

constexpr player everybody[] = {
    {"keys", keys},
    {"arpeggio", [](score& s, int a, int b) { broken(s, a, b, piano, 57, 1, .22f, .5f); }},
    {"fingers", [](score& s, int a, int b) { broken(s, a, b, strings, 50, 1, .25f, .3f); }},
    {"musicbox", [](score& s, int a, int b) { broken(s, a, b, toy, 74, 1, .13f, .6f); }},
    {"mallets", [](score& s, int a, int b) { broken(s, a, b, wood, 62, 1, .2f, .4f); }},
    {"bell", [](score& s, int a, int b) { sparse(s, a, b, bell, 74, 2, .1f); }},
    {"drops", [](score& s, int a, int b) { sparse(s, a, b, toy, 81, 1, .08f); }},

    {"theme", [](score& s, int a, int b) { theme(s, a, b, piano, 12, .38f, .1f, .5f); }},
    {"theme_bell", [](score& s, int a, int b) { theme(s, a, b, bell, 12, .17f, .3f, 1.1f); }},
    {"theme_toy", [](score& s, int a, int b) { theme(s, a, b, toy, 12, .2f, -.2f, .7f); }},
    {"theme_reed", [](score& s, int a, int b) { theme(s, a, b, reed, 0, .12f, -.1f, .6f); }},
    {"theme_strings", [](score& s, int a, int b) { theme(s, a, b, strings, 0, .34f, .1f, .4f); }},
    {"theme_lead", [](score& s, int a, int b) { theme(s, a, b, lead, 12, .26f, 0, .5f); }},
    {"theme_chip", [](score& s, int a, int b) { theme(s, a, b, chip, 12, .26f, 0, 0); }},
    {"second_reed", [](score& s, int a, int b) { second(s, a, b, reed, 0, .1f, .3f, .6f); }},
    {"second_strings", [](score& s, int a, int b) { second(s, a, b, strings, 0, .26f, -.3f, .4f); }},
    {"second_voices", [](score& s, int a, int b) { second(s, a, b, sung<choir::voices>, 0, .24f, -.2f, .8f); }},
    {"theme_voices", [](score& s, int a, int b) { theme(s, a, b, sung<choir::voices>, 0, .3f, 0, .8f); }},
    {"theme_bows", [](score& s, int a, int b) { theme(s, a, b, sung<choir::bows>, 0, .3f, .15f, .6f); }},

    {"pad", [](score& s, int a, int b) { chords(s, a, b, choir::bows, 53, .1f, .5f); }},
    {"voices", [](score& s, int a, int b) { chords(s, a, b, choir::voices, 55, .1f, .8f); }},
    {"glass", [](score& s, int a, int b) { slow_notes(s, a, b, choir::glass, 69, .2f); }},
    {"breath", [](score& s, int a, int b) { swells(s, a, b, choir::air, 62, .12f); }},
    {"drone", deep},

    {"bass", walk},
    {"pulse", [](score& s, int a, int b) { pulse(s, a, b, 1, .4f); }},
    {"fast_pulse", [](score& s, int a, int b) { pulse(s, a, b, 2, .4f); }},
    {"engine_bass", engine_bass},

    {"brushes", brushes},
    {"hat", [](score& s, int a, int b) { ticking(s, a, b, 1, .17f); }},
    {"fast_hat", [](score& s, int a, int b) { ticking(s, a, b, 2, .14f); }},
    {"clock", clock},
    {"heart", heart},
    {"wheels", wheels},
    {"hammer", hammer},
    {"kick", [](score& s, int a, int b) { strokes(s, a, b, {0, 2, 4, 6},
                                                  [](int, double at) { return kick(at == 0 ? .62f : .54f); }, 0, .03f); }},
    {"half_kick", [](score& s, int a, int b) { strokes(s, a, b, {0, 2.5, 5},
                                                       [](int, double at) { return kick(at == 0 ? .62f : .48f); }, 0, .03f); }},
    {"clap", [](score& s, int a, int b) { strokes(s, a, b, {2, 6}, [](int, double) { return clap(.42f); }, .05f, .25f); }},
    {"half_clap", [](score& s, int a, int b) { strokes(s, a, b, {4}, [](int, double) { return clap(.42f); }, .05f, .4f); }},
    {"figure", [](score& s, int a, int b) { figure(s, a, b, lead, 69, .22f); }},
    {"dark_figure", [](score& s, int a, int b) { figure(s, a, b, lead, 57, .22f); }},
    {"soft_figure", [](score& s, int a, int b) { figure(s, a, b, toy, 74, .14f); }},
    {"lights", [](score& s, int a, int b) {  // what the lamps of the last stage flash to
         strokes(s, a, b, {0}, [](int, double) { return kick(.6f); }, 0, .5f);
         strokes(s, a, b, {.5, 2, 3}, [](int, double at) { return tick(at == 2 ? 74 : 81, .2f); }, .3f, .8f);
     }},

    {"chip_figure", [](score& s, int a, int b) { figure(s, a, b, chip, 69, .2f); }},
    {"chip_bass", [](score& s, int a, int b) {
         for (int bar = a; bar < b; ++bar)
             for (int i = 0; i < 8; ++i)
                 s.play(chip_bass(root(s, bar, 45) + (i % 2 ? 12 : 0), .35 * s.beat, .13f), s.at(bar, i), 0, 0);
     }},
    {"chip_drums", [](score& s, int a, int b) {
         strokes(s, a, b, {0, 4}, [](int, double) { return kick(.4f); }, 0, 0);
         strokes(s, a, b, {2, 6}, [](int, double) { return hat(.2f); }, 0, 0);
         strokes(s, a, b, {1, 3, 5, 7}, [](int, double) { return hat(.07f); }, 0, 0);
     }},
};

}  // namespace

const player* find_player(std::string_view name) {
    for (const player& p : everybody)
        if (p.name == name) return &p;
    return nullptr;
}
