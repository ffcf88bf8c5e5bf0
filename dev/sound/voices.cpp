/*
 * Builds spoken sounds from arithmetic, with no recordings. A sound's name is read as words, which
 * pick or generate a row of moments, and speak turns that row into samples by sending throat
 * pulses and noise through tuned resonances. make_voice tries three ways in order: snippets from
 * the word tables, lines of the rides as murmured sentences, and murmuring for other names. Each
 * way draws its chances from one dice passed by reference, so adding or moving a draw changes what
 * follows it. Levels are set after speak, since its output has no fixed loudness.
 */
#include "makers.h"
#include "rides.h"

#include <algorithm>
#include <stdexcept>

namespace {

struct speaker {
    std::string_view name;
    float hz;                            // of the voice at rest
    float lively = 1;                    // how far it moves from there
    // Resonances are divided by it: at 1.45 the 740 Hz of an a drops to about 510.
    float throat = 1;                    // 1 is a man's, a woman's and a child's are shorter
    // Here air is noise that follows the voice, unlike a moment's air, which sounds in silence
    // too. The roughness is added to that of the gesture and moods.
    float air = .1f, rough = 0;
    float pace = 1;
};
constexpr speaker speakers[] = {
    {"qv", 104, .8f, 1, .12f, .1f, .95f},          {"dadar", 208, 1.2f, .86f, .12f, 0, 1.1f},
    {"adam", 118, .8f, 1.02f, .2f},                {"alex", 126, .9f, .97f, .08f, .25f},
    {"benji", 152, 1.3f, .94f, .15f, 0, 1.1f},     {"boyfriend", 122, 1, .98f},
    {"chief", 88, .7f, 1.06f, .1f, .2f, .85f},     {"eliot", 140, 1.1f, .95f, .16f, .05f},
    {"emilia", 226, 1.3f, .84f, .1f, 0, 1.15f},    {"gracie", 178, 1.4f, .88f, .18f, .35f},
    {"grandpa", 98, 1, 1.03f, .25f, .3f, .8f},     {"josh", 130, 1.1f, .99f, .1f, .12f},
    {"justine", 218, 1, .85f, .2f, 0, .9f},        {"kaia", 186, .7f, .88f, .1f, .08f},
    {"kenneth", 146, 1.6f, .98f, .08f, 0, 1.1f},   {"killer", 66, 1.2f, 1.16f, .2f, .6f, .8f},
    {"marry", 214, 1.1f, .86f, .14f, 0, 1.05f},    {"olivia", 202, .9f, .87f, .22f},
    {"rebecca", 196, 1.2f, .86f, .08f, .05f},      {"reuben", 112, .7f, 1, .12f, .05f, .9f},
    {"robin", 176, 1.1f, .91f, .1f, .2f, 1.05f},   {"sean", 94, 1.3f, 1.05f, .06f, .3f},
    {"teenzach", 188, 1.2f, .88f},                 {"youngalex", 262, 1.2f, .78f},
    {"youngjosh", 274, 1.3f, .77f},                {"youngpaul", 256, 1.3f, .79f, .14f},
    {"youngrobin", 268, 1.2f, .78f},               {"younrebecca", 276, 1.2f, .77f},
    {"zach", 158, 1.1f, .94f, .14f},               {"zozi", 114, 1.1f, 1.02f, .16f, .15f, .9f},
    {"bombo", 46, 1, 1.45f, .1f, .45f, .6f},       {"smoke", 72, .7f, 1.2f, .75f, .2f, .7f},
    {"mother", 204, 1.5f, .87f, .1f, 0, 1.15f},
};

// What the mouth does at a moment; in between it moves from one to the next.
struct moment {
    // Times must ascend, and speak needs at least two moments, as it reads the first pair at once.
    // Gesture times are multiplied by the wanted seconds before they get there.
    float at;                            // in a gesture a part of the whole, otherwise seconds
    char shape;                          // a vowel; v as in but, m with closed lips
    float pitch, loud;                   // semitones from the voice at rest; 1 is usual
    float air = 0, hiss = 0;             // breath through the throat, and at the teeth
};
using moments = std::vector<moment>;

// What is meant, by the sounds in a name: the first word that is known tells it.
struct gesture { std::string_view words; moments how; };
// Words must be spelled as words_of leaves them, so yell stands here as yel. Rows are tried in
// order for each word, so a row with pairs such as hm_hm has to stay above the row that knows hm
// alone.
const gesture gestures[] = {
    {"uh_uhm uh_um uh_uh uhuh nu_uh", {{0, 'v', 3, 0}, {.06f, 'v', 3, 1}, {.3f, 'v', 2, .9f}, {.42f, 'v', 0, 0},
                                       {.52f, 'v', -1, 0}, {.58f, 'v', -1, 1}, {.85f, 'm', -3, .7f}, {1, 'm', -4, 0}}},
    {"m_hm u_hm hm_hm ah_hu ja_uh", {{0, 'm', -1, 0}, {.1f, 'm', -1, .9f}, {.34f, 'm', -2, .8f}, {.44f, 'm', 0, .1f, .5f},
                                     {.56f, 'm', 2, 1}, {.8f, 'm', 5, .8f}, {1, 'm', 5, 0}}},
    {"hm hum hem m em um uhm ehm", {{0, 'm', 0, 0, .4f}, {.14f, 'm', 1, 1, .1f}, {.45f, 'm', 1, 1}, {.8f, 'm', -1, .6f},
                                    {1, 'm', -2, 0}}},
    {"oh ooh", {{0, 'o', 1, 0}, {.1f, 'o', 3, 1}, {.45f, 'o', 1, 1}, {.8f, 'u', -2, .6f}, {1, 'u', -3, 0}}},
    {"oho uhoh", {{0, 'o', 0, 0}, {.08f, 'o', 0, .9f}, {.3f, 'o', 0, .6f}, {.4f, 'o', 3, 0, .4f}, {.5f, 'o', 5, 1},
                  {.8f, 'u', 2, .7f}, {1, 'u', 0, 0}}},
    {"aha", {{0, 'v', 0, 0}, {.08f, 'v', 0, .8f}, {.25f, 'v', 0, .6f}, {.36f, 'a', 3, .1f, .5f}, {.5f, 'a', 5, 1},
             {.8f, 'a', 2, .7f}, {1, 'a', 0, 0}}},
    {"ah", {{0, 'a', 0, 0}, {.1f, 'a', 2, 1}, {.5f, 'a', 0, .9f}, {.8f, 'v', -2, .5f}, {1, 'v', -3, 0}}},
    {"ha hah ho yo", {{0, 'a', 2, 0, .6f}, {.14f, 'a', 4, .5f, .5f}, {.25f, 'a', 3, 1}, {.6f, 'a', 0, .8f}, {1, 'v', -3, 0}}},
    {"he", {{0, 'e', 2, 0, .6f}, {.15f, 'e', 4, .6f, .4f}, {.3f, 'e', 3, 1}, {.65f, 'e', 1, .6f}, {1, 'e', 0, 0}}},
    {"eh", {{0, 'e', 0, 0}, {.1f, 'e', 1, 1}, {.55f, 'e', -1, .8f}, {1, 'v', -3, 0}}},
    {"uh u", {{0, 'v', 0, 0}, {.12f, 'v', 1, 1}, {.6f, 'v', 0, .8f}, {1, 'v', -1, 0}}},
    {"huh hu huch hugh", {{0, 'v', 0, 0, .7f}, {.2f, 'v', 1, .5f, .5f}, {.35f, 'v', 2, 1}, {.7f, 'v', 1, .7f},
                          {1, 'v', 0, 0, .2f}}},
    {"no", {{0, 'm', 1, 0}, {.15f, 'm', 1, .7f}, {.3f, 'o', 2, 1}, {.7f, 'o', -1, .8f}, {1, 'u', -3, 0}}},
    {"yeah ja", {{0, 'i', 0, 0}, {.12f, 'i', 1, .8f}, {.4f, 'e', 1, 1}, {.7f, 'a', -1, .7f}, {1, 'a', -3, 0}}},
    {"tuh tah tha tach teh pah", {{0, 'a', 2, 0, 0, 0}, {.02f, 'a', 2, 0, .6f, 1}, {.14f, 'a', 3, .2f, .8f, .1f},
                                  {.28f, 'a', 3, 1, .3f}, {.6f, 'a', -1, .6f, .3f}, {1, 'v', -4, 0, .2f}}},
    {"tsk tse tsah tsa ts tzu", {{0, 'e', 0, 0}, {.02f, 'e', 0, 0, .2f, 1}, {.3f, 'e', 0, 0, .2f, .6f},
                                 {.42f, 'e', 1, .6f, .4f}, {.65f, 'e', -1, .5f, .3f}, {1, 'v', -3, 0}}},
    {"sigh breath", {{0, 'v', 0, 0, .1f}, {.2f, 'v', 0, 0, .5f}, {.32f, 'v', 0, 0, .1f}, {.42f, 'a', 0, .3f, .8f},
                     {.6f, 'a', -2, .3f, .9f}, {1, 'v', -6, 0, 0}}},
    {"huf uf hmpf smirk", {{0, 'm', 0, 0, .2f}, {.15f, 'm', 1, .5f, 1}, {.4f, 'v', 0, .3f, .9f}, {1, 'v', -2, 0, 0}}},
    {"yawn", {{0, 'v', -2, 0, .2f}, {.3f, 'a', 2, .2f, .8f}, {.5f, 'a', 5, .7f, .5f}, {.75f, 'a', 0, .6f, .5f}, {1, 'm', -5, 0}}},
    {"hick", {{0, 'i', 4, 0}, {.08f, 'i', 8, 1}, {.3f, 'v', 12, .7f}, {.36f, 'v', 12, 0}, {1, 'v', 12, 0}}},
    {"scream shout yel", {{0, 'a', 6, 0, .2f}, {.08f, 'a', 11, 1, .2f}, {.6f, 'a', 12, 1, .3f}, {.85f, 'a', 8, .7f, .4f},
                          {1, 'v', 4, 0}}},
    {"horor scared shocked amazed surprised", {{0, 'v', 6, 0, 0}, {.1f, 'v', 6, 0, .9f}, {.3f, 'a', 8, 0, .5f},
                                               {.38f, 'a', 8, .9f, .3f}, {.7f, 'a', 6, .6f, .3f}, {1, 'v', 4, 0}}},
};
// The same, where a mouth repeats itself: a laugh, sobbing, growling.
struct repeated { std::string_view words; char shape; float a_second, from, to, closed, air, rough; };
constexpr repeated repeats[] = {
    {"haha laugh laughs longlaugh", 'a', 5.2f, 5, 0, 0, .35f, 0},
    {"hehe heheha", 'e', 5.6f, 5, 2, 0, .3f, 0},
    {"darklaugh", 'o', 4, -2, -5, .1f, .3f, .3f},
    {"cry wep weping wimper", 'u', 3.4f, 7, 3, .25f, .45f, 0},
    {"sufer", 'v', 2.2f, 4, -2, .4f, .35f, .2f},
    {"clear", 'v', 3.2f, -2, -3, .2f, .5f, .9f},
    {"grunt hr gr", 'm', 2, -2, -5, .8f, .1f, .8f},
    {"ar arg argh urg urgh ugh uch rah har huar", 'a', 1.4f, 2, -4, .8f, .2f, .8f},
    {"puke", 'o', 1.6f, 0, -5, .4f, .4f, 1},
};

// How it is meant.
struct mood { std::string_view words; float pitch, loud, rising = 0, air = 0, rough = 0; };
// Words that already chose a gesture count here again: scream picks its moments above and is also
// raised by 2 semitones here.
constexpr mood moods[] = {
    {"question unsure curious", 1, 1, 9},
    {"confused intrieged interested listening", 1, 1, 4},
    {"angry agresive mad", 1, 1.45f, -3, 0, .3f},
    {"anoyed grumpy dislike negative spiteful", -1, 1.1f, -3, 0, .12f},
    {"loud strong shout big scream yel", 2, 1.5f, 0, 0, .1f},
    {"harsh strict mean confrontational", -1, 1.25f, -2, 0, .15f},
    {"shocked shock surprised surprise suprised startled alerted", 5, 1.3f, 3, .1f},
    {"sad sorow pityful disapointed wep weping", -1, .75f, -3, .2f},
    {"quiet subtle veryshort", -1, .6f, 0, .1f},
    {"soft smoth calm tame weak", 0, .7f, -1, .2f},
    {"positive happy hapy excited bright cute girly funy sily", 3, 1.05f, 2},
    {"realize realizing learning understanding understand", 2, 1, -4},
    {"cocky smirky snarky condesending confident", 0, 1.1f, 3},
    {"serious dark dep heavy cold dry", -3, .9f, -1},
    {"worried woried wory concerned fear distresed stresed troubled scared", 2, .85f, 2, .2f},
    {"tired indiferent uninterested notinterested", -2, .7f, -3, .2f},
    {"thinking hesitant hesitating", -1, .8f, 1},
    {"high", 5, 1.2f},
    {"crazy", 4, 1.3f, 4, 0, .3f},
    {"nasal", 2, 1},
    {"strugling strained rough", 0, 1, -1, 0, .4f},
};

bool is_in(std::string_view words, std::string_view word) {
    // The spaces around both make it match whole words, so uh is not found inside huh. An empty
    // word becomes two spaces, which the singly spaced lists don't contain.
    return (' ' + std::string(words) + ' ').find(' ' + std::string(word) + ' ') != std::string::npos;
}

// Names are written as people speak: ohhh is oh.
std::vector<std::string> words_of(std::string_view name) {
    // Starting with one empty word keeps back() valid from the first letter on.
    std::vector<std::string> all(1);
    for (char c : name) {
        // An underscore at the end or next to another leaves an empty word, which no table
        // matches. Digits are dropped before letters are compared, so hmm_2 gives hm and an empty
        // word.
        if (c == '_') all.emplace_back();
        else if (!std::isdigit(static_cast<unsigned char>(c)) && (all.back().empty() || all.back().back() != c)) all.back() += c;
    }
    return all;
}

// --- the mouth ---------------------------------------------------------------------------------------------------------
struct tube { float first, second, third; };
tube tube_of(char shape) {
    switch (shape) {
    case 'a': return {740, 1180, 2500};
    case 'e': return {540, 1750, 2500};
    case 'i': return {300, 2150, 2900};
    case 'o': return {480, 860, 2400};
    case 'u': return {330, 820, 2250};
    case 'm': return {270, 1000, 2150};
    // Here v lands, and so does a letter without a row of its own.
    default: return {610, 1220, 2450};
    }
}

// A filter with feedback from its last two results, which rings at one frequency. Tuning changes
// only the factors and keeps those results, so it can be retuned in the middle of a sound without
// a jump to silence.
class resonance {
public:
    void tune(float hz, float wide) {
        // A wider band gives a smaller r and so a shorter ring. For a positive width r stays below
        // 1, without which the feedback would grow instead of dying away.
        const float r = std::exp(-turn / 2 * wide / rate);
        // The frequency is held below half the sample rate, where short throats could otherwise
        // push it. The input factor makes the gain 1 at 0 Hz, so five in a row don't change the
        // level of the lowest tones.
        back2 = -r * r, back1 = 2 * r * std::cos(turn * std::min(hz, rate * .46f) / rate), in = 1 - back1 - back2;
    }
    float operator()(float x) {
        const float y = in * x + back1 * last + back2 * before;
        before = last, last = y;
        return y;
    }

private:
    float in = 1, back1 = 0, back2 = 0, last = 0, before = 0;
};

// The last moment's time decides the length. Every 32 samples the position between two moments is
// worked out anew and pitch, loudness and filters follow it; the throat pulse and the noise are
// made for each sample.
samples speak(const speaker& who, const moments& how, float rough, dice& luck) {
    constexpr int stride = 32;           // the mouth is slow
    samples out(count(how.back().at));
    resonance throat[5];
    filter lips, teeth;
    teeth.tune(4200, .8f);
    // Index of the moment being approached; starting at 1 keeps the one before it valid.
    std::size_t next = 1;
    float phase = 0, before = 0, pushed = 0, wander = 0, loud = 0, air = 0, hiss = 0, hz = who.hz, growl = 0, uneven = 1;
    rough = std::min(1.f, rough + who.rough);
    for (std::size_t i = 0; i < out.size(); ++i) {
        if (i % stride == 0) {
            const float t = i * instant;
            while (next + 1 < how.size() && t >= how[next].at) ++next;
            // The loop above stops at the last moment, so there is a pair even at the very end,
            // and it can pass several moments that fall within one stride.
            const moment &a = how[next - 1], &b = how[next];
            // The smallest divisor guards against two moments at the same time. Smoothing starts
            // and ends each move gently: a quarter of the way in time is .0625 * 2.5, about .16 of
            // the way in value.
            const float part = std::clamp((t - a.at) / std::max(b.at - a.at, 1e-4f), 0.f, 1.f),
                smooth = part * part * (3 - 2 * part);
            auto between = [&](float from, float to) { return from + (to - from) * smooth; };
            // Follows the noise slowly, so pitch drifts by parts of a semitone instead of
            // jittering.
            wander += .06f * (luck.noise() * .5f - wander);
            // Twelve semitones double the frequency. For a voice of 104 Hz with lively .8, a pitch
            // of 5 becomes 4 semitones, about 131 Hz before drift and vibrato.
            hz = who.hz * std::exp2((between(a.pitch, b.pitch) * who.lively + wander + .12f * std::sin(turn * 5 * t)) / 12);
            loud = between(a.loud, b.loud), air = between(a.air, b.air), hiss = between(a.hiss, b.hiss);
            const tube from = tube_of(a.shape), to = tube_of(b.shape);
            // Runs from 0 for open to 1 for closed lips. It widens the resonances, which makes
            // them weaker and an m duller than a vowel.
            const float closed = between(a.shape == 'm', b.shape == 'm'), shorter = 1 / who.throat;
            throat[0].tune(between(from.first, to.first) * shorter, 75 + 60 * closed);
            throat[1].tune(between(from.second, to.second) * shorter, 95 + 250 * closed);
            throat[2].tune(between(from.third, to.third) * shorter, 140 + 250 * closed);
            // The upper two don't depend on the shape, only on the size of the throat.
            throat[3].tune(3400 * shorter, 220), throat[4].tune(4300 * shorter, 300);
            lips.tune(between(a.shape == 'm' ? 850 : 6500, b.shape == 'm' ? 850 : 6500));
        }
        // Counts parts of one vibration. Taking off 1 instead of setting 0 keeps the remainder, so
        // the pitch isn't rounded to whole samples.
        phase += hz / rate;
        // Strength is drawn once per vibration, not per sample, which is heard as an uneven voice
        // rather than as noise.
        if (phase >= 1) phase -= 1, uneven = 1 + (.05f + .5f * rough) * luck.noise();
        // Air through the throat in one vibration: it swells from 0 to 1 until .42, falls back to
        // 0 by .6 and rests. The fall is quicker and ends abruptly, which gives the voice its
        // overtones.
        const float flow = phase < .42f  ? .5f - .5f * std::cos(turn / 2 * phase / .42f)
                           : phase < .6f ? std::cos(turn / 4 * (phase - .42f) / .18f)
                                         : 0;
        growl += (24 + 10 * rough) / rate;
        // At full roughness the voice dips to .45 of its strength in each beat; at 0 it is left
        // alone.
        const float tremble = 1 - rough * .55f * (.5f + .5f * std::sin(turn * growl));
        const float noise = luck.noise();
        // The change of the flow, and the change of that change. The second holds more high tones,
        // and its share grows with loudness.
        const float push = flow - before, edge = push - pushed;  // who speaks up sounds brighter, not only louder
        float x = (push + (2.5f + 3.5f * loud) * edge) * 9 * loud * uneven * tremble;
        // The moment's breath sounds even where loud is 0, as a sigh needs; the speaker's own
        // breath pulses with the flow and falls silent with the voice.
        x += noise * (.07f * air + who.air * .16f * loud * flow);
        // Both must be stored after their use above, or the differences would be 0.
        before = flow, pushed = push;
        for (resonance& r : throat) x = r(x);
        lips.take(x);
        // Hiss arises at the teeth, so it skips the throat's resonances and is mixed in behind the
        // lips.
        teeth.take(noise);
        out[i] = lips.low + .1f * hiss * teeth.high;
    }
    fade(out, .004, .012);
    return out;
}

// --- sentences ---------------------------------------------------------------------------------------------------------
// A murmur: syllables in phrases, the melody falls, and rises where something is asked.
moments murmur(const speaker& who, double seconds, std::vector<std::pair<float, float>> pauses, bool asks, float loud,
               dice& luck) {
    const float end = seconds;
    // The end is treated as one more pause, so the last phrase goes through the same loop. Pauses
    // must come in order of time.
    pauses.emplace_back(end, end);
    moments all{{0, 'm', 0, 0}};
    float from = .03f;
    for (auto [silent, again] : pauses) {
        const float length = silent - from - .04f;
        // At pace 1 a phrase from .03 to a pause at 2 seconds has 1.93 seconds, times 4.6 makes 9
        // syllables. A phrase too short for one still gets one.
        const int syllables = std::max<int>(1, std::lround(length * 4.6f * who.pace));
        // A pause that begins within .3 seconds of the end already closes the sentence, so its
        // phrase gets the final melody too.
        const bool last = silent >= end - .3f;
        const float step = length / syllables;
        float at = from;
        for (int i = 0; i < syllables; ++i) {
            const float part = (i + .5f) / syllables;
            const bool stressed = i % 3 == 0 || luck.chance(.2f), ends = i == syllables - 1;
            // The middle line sinks from about 2.5 to -1.5 semitones over a phrase; stress and
            // chance are laid on top.
            float pitch = 2.5f - 4 * part + (stressed ? 2 : 0) + luck.roll(-1, 1);
            // A phrase before a pause stays a little up, as if more is to come; the last one
            // drops, or climbs for a question.
            if (ends) pitch = last ? asks ? 6.f : -4.5f : 1.5f;
            const float force = loud * (stressed ? 1 : .72f) * (ends && !asks ? .8f : 1);
            // Letters that occur twice are twice as likely. The number picked from must match the
            // length of this string.
            const char vowel = "aoevaeuoiv"[luck.pick(10)];
            const bool hissed = luck.chance(.16f);
            // Each syllable opens from nearly closed lips, which stands for a consonant. The first
            // of a phrase starts from silence, the others keep a little voice so that they run
            // together.
            all.push_back({at + .01f, 'm', pitch - 1, i == 0 ? 0 : force * luck.roll(.12f, .4f), 0, hissed ? .5f : 0});
            all.push_back({at + step * .38f, vowel, pitch, force});
            // The vowel sinks by .7 as it ends, except at a question's end, where subtracting -2
            // lets it climb on.
            all.push_back({at + step * .74f, vowel, pitch - (ends && asks ? -2.f : .7f), force * .8f});
            at += step;
        }
        all.push_back({silent - .02f, 'm', all.back().pitch, 0});
        // A second silent moment holds the quiet until speech resumes; without it the next
        // syllable would fade in across the whole pause.
        if (silent < end) all.push_back({again, 'm', 0, 0});
        from = again;
    }
    all.push_back({end, 'm', 0, 0});
    return all;
}

bool is_question(std::string_view name) {
    // Looks for parts of the name and not for whole words, since names run words together, as in
    // areyou. An iknow anywhere overrules them: what follows is then told, not asked.
    auto has = [&](std::string_view word) { return name.find(word) != std::string_view::npos; };
    for (std::string_view word : {"how", "what", "who", "why", "amia", "areyou", "didyou", "would"})
        if (has(word)) return !has("iknow");
    return false;
}

const speaker& speaker_of(std::string_view name) {
    // The name has to match exactly. The reference points into the constant table, so callers may
    // keep it.
    for (const speaker& s : speakers)
        if (s.name == name) return s;
    throw std::runtime_error("voices.cpp knows no speaker '" + std::string(name) + "'");
}

// --- short sounds ----------------------------------------------------------------------------------------------------------
moments again_and_again(const repeated& r, float seconds, dice& luck) {
    moments all{{0, r.shape, r.from, 0, r.air}};
    // At least one, however short: .7 seconds at 5.2 a second is 3.64, so 4 repeats of .175
    // seconds each.
    const int times = std::max<int>(1, std::lround(seconds * r.a_second));
    for (int i = 0; i < times; ++i) {
        // The first is on time, later ones come up to .12 of a step late, so the beat isn't
        // mechanical.
        const float step = seconds / times, at = step * (i + luck.roll(0, i ? .12f : 0));
        // Part never reaches 1: of 4 repeats the last has .75, so it is at .625 of the loudness
        // before chance, and a fall from 5 to 0 has come to 1.25.
        const float part = 1.f * i / times, loud = (1 - .5f * part) * luck.roll(.8f, 1);
        const float pitch = r.from + (r.to - r.from) * part + luck.roll(-.8f, .8f);
        // One burst: up quickly with little breath, a weaker middle, then breath while the voice
        // mostly or wholly stops.
        all.push_back({at + step * .22f, r.shape, pitch + 1, loud, r.air * .4f});
        all.push_back({at + step * .55f, r.shape, pitch, loud * .75f, r.air * .5f});
        all.push_back({at + step * .9f, r.shape, pitch - 1, r.closed * loud * .4f, r.air});
    }
    all.push_back({seconds, r.shape, r.to, 0});
    return all;
}

samples snippet(const wanted& w) {
    // The caller has checked for the eight letters of snippet_ that are cut off here.
    const std::string_view name = std::string_view(w.name).substr(8);
    const speaker& who = speaker_of(name.substr(0, name.find('_')));
    // With no underscore after the speaker, npos + 1 is 0 and the speaker's name itself is read as
    // the words.
    const auto words = words_of(name.substr(name.find('_') + 1));
    const float seconds = w.seconds;
    dice luck(w.name);

    moments how;
    float rough = 0;
    // The leftmost known word decides; later ones can only add their mood.
    for (std::size_t i = 0; i < words.size() && how.empty(); ++i) {
        // Stays empty at the last word, which has no partner.
        const std::string pair = i + 1 < words.size() ? words[i] + '_' + words[i + 1] : "";
        for (const gesture& g : gestures)
            if (how.empty() && (is_in(g.words, words[i]) || (!pair.empty() && is_in(g.words, pair)))) {
                // A copy, as the times are stretched and moods are added below, and the table must
                // keep its parts of a whole.
                how = g.how;
                for (moment& m : how) m.at *= seconds;
            }
        for (const repeated& r : repeats)
            if (how.empty() && is_in(r.words, words[i])) how = again_and_again(r, seconds, luck), rough = r.rough;
        if (how.empty() && (words[i] == "mutering" || words[i] == "paranoid")) how = murmur(who, seconds, {}, false, .7f, luck);
    }
    // The hm is taken by its position as the third row, so rows put above it would change this
    // sound.
    if (how.empty())                     // no more than its mood is known
        for (moment m : gestures[2].how) m.at *= seconds, how.push_back(m);

    float loud = 1;
    for (const std::string& word : words)
        for (const mood& m : moods) {
            if (!is_in(m.words, word)) continue;
            // This sets only the final level; how bright the voice is follows from the loudness in
            // the moments.
            loud *= m.loud, rough += m.rough;
            for (moment& at : how) {
                const float part = at.at / seconds;
                // Rising grows with the square of the time, so it is felt near the end: a
                // question's 1 + 9 gives 3.25 semitones halfway and 10 at the end. Breath goes
                // with loudness and leaves silent moments silent.
                at.pitch += m.pitch + m.rising * part * part, at.air += m.air * at.loud;
            }
        }
    samples s = speak(who, how, rough, luck);
    const float now = loudness(s);
    // The smaller gain wins. With a loudness of .05 and a usual mood it would be 1.5, but a peak
    // of .4 permits just 1.25.
    scale(s, std::min(.075f * std::clamp(loud, .45f, 1.45f) / now, .5f / peak(s)));
    return s;
}

// Dulls the voice first, so both the direct sound and what is sent into the room lack the high
// tones. Dry and away weigh these two against each other.
samples heard_far(samples s, room where, float dry, float away, float highest) {
    filter wall;
    wall.tune(highest);
    for (float& x : s) wall.take(x), x = wall.low;
    stereo both{s, s};
    scale(both.left, dry), scale(both.right, dry);
    samples sent = s;
    scale(sent, away);
    answer(both, sent, where, false);
    // The fade takes at most a quarter of the sound: .2 seconds for one of .8, and .3 from 1.2
    // seconds on.
    fade(both.left, 0, std::min(.3, s.size() * instant / 4.));
    // A member of a local isn't moved by a plain return, so without this it would be copied.
    return std::move(both.left);
}

}  // namespace

samples make_voice(const wanted& w) {
    dice luck(w.name);
    if (w.name.starts_with("snippet_")) {
        samples s = snippet(w);
        if (w.name.find("_thought_") != std::string::npos) s = heard_far(std::move(s), room::hall, .6f, .9f, 2400);
        return s;
    }
    for (const ride_line& line : ride_lines()) {
        if (line.sound != w.name) continue;
        // Pauses are given in thirtieths of a second: 45 to 60 is from 1.5 to 2 seconds. Those
        // whose end is 0 are left out.
        std::vector<std::pair<float, float>> pauses;
        for (const auto& p : line.pauses)
            if (p.to) pauses.emplace_back(p.from / 30.f, p.to / 30.f);
        const speaker& who = speaker_of(line.speaker);
        // The whole melody is drawn before speak draws its first noise, as arguments are evaluated
        // before the call.
        samples s = speak(who, murmur(who, w.seconds, pauses, is_question(w.name), 1, luck), 0, luck);
        scale(s, std::min(.07f / loudness(s), .5f / peak(s)));
        return s;
    }
    // The giant keeps his own voice even when the sound loops.
    const bool giant = w.name.starts_with("sound_bombo"), talks_on = w.loop;
    const speaker& who = speaker_of(giant ? "bombo" : talks_on ? "mother" : "smoke");
    std::vector<std::pair<float, float>> pauses;
    // Only looped talk gets pauses, none starting in the last 2 seconds. They start at least 1.6
    // seconds apart and last .5 at most, so they can't overlap.
    for (float at = luck.roll(1.5f, 3); talks_on && at < w.seconds - 2; at += luck.roll(1.6f, 3.6f)) pauses.emplace_back(at,
        at + luck.roll(.2f, .5f));
    // Speech ends .4 seconds early, and the resize below adds that time back as silence in which
    // the room can ring out.
    samples s = speak(who, murmur(who, w.seconds - .4, pauses, false, 1, luck), 0, luck);
    s.resize(count(w.seconds));
    if (talks_on) s = heard_far(std::move(s), room::chamber, 1, .5f, 900);
    else
        s = heard_far(std::move(s), room::far, .8f, 1.2f, giant ? 1800 : 5000);
    // Levelled only after the room, whose answer changes both loudness and peak.
    scale(s, std::min(.09f / loudness(s), .5f / peak(s)));
    return s;
}
