#include "score.h"

#include <algorithm>
#include <stdexcept>

namespace {

// Everything keeps to the white keys from D, as the sounds of the interface do; only dreams and danger stray.
constexpr chord all_chords[] = {
    {'D', 2, {2, 5, 9, 0, 4}},           // D minor with its ninth, the home of everything
    {'F', 5, {5, 9, 0, 4, 7}},
    {'G', 7, {7, 11, 2, 5, 9}},
    {'A', 9, {9, 0, 4, 7, 11}},
    {'C', 0, {0, 4, 7, 11, 2}},
    {'E', 4, {4, 7, 11, 2, 9}},
    {'S', 2, {2, 7, 9, 0, 4}},           // neither major nor minor
    {'s', 9, {9, 2, 4, 7, 11}},          // wants to go home
    {'B', 10, {10, 2, 5, 9, 0}},
    {'g', 7, {7, 10, 2, 5, 9}},
    {'a', 9, {9, 1, 4, 7, 10}},          // danger before home
    {'b', 11, {11, 2, 5, 9, 4}},
    {'N', 3, {3, 7, 10, 2, 5}},          // a door that should not be there
    {'H', 4, {4, 8, 11, 2, 5}},          // the way to A
};

}  // namespace

bool chord::has(int note) const { return std::find(tones.begin(), tones.end(), (note % 12 + 12) % 12) != tones.end(); }

score::score(std::string_view name, double seconds, double beat, int eighths, std::string_view sheet, bool ring)
    : seconds(seconds), beat(beat), eighths(eighths), bars(static_cast<int>(seconds / (eighths * beat / 2) + .01)), ring(ring),
      luck(name) {
    const auto n = count(seconds);
    heard.left.resize(n), heard.right.resize(n), sent.resize(n);
    if (sheet.find('|') == sheet.npos) chords = sheet;
    else read(sheet);
}

namespace {
// What stands before the next bar line.
std::string_view next_bar(std::string_view& sheet) {
    const std::string_view cells = sheet.substr(0, sheet.find('|'));
    sheet.remove_prefix(std::min(cells.size() + 1, sheet.size()));
    return cells;
}
}  // namespace

void score::read(std::string_view sheet) {
    for (int bar = 0; bar < bars; ++bar) {
        if (sheet.empty()) throw std::runtime_error("the sheet has " + std::to_string(bar) + " bars of " + std::to_string(bars));
        const std::string_view cells = next_bar(sheet);
        chords += cells.front();
        write(bar, cells.substr(std::min<std::size_t>(2, cells.size())));
    }
}

void score::write(int bar, std::string_view cells) {
    static constexpr int white_keys[] = {9, 11, 0, 2, 4, 5, 7};              // from A
    int eighth = 0;
    for (std::size_t i = 0; i < cells.size(); ++i, ++eighth) {
        if (cells[i] == '-' && !tune.empty()) ++tune.back().eighths;
        if (cells[i] < 'A' || cells[i] > 'G') continue;
        int note = white_keys[cells[i] - 'A'];
        if (cells[i + 1] == '#') ++note, ++i;
        if (cells[i + 1] == 'b') --note, ++i;
        tune.push_back({bar, 1. * eighth, 1, note + 12 * (cells[++i] - '0' + 1)});
    }
    if (eighth && eighth != eighths)
        throw std::runtime_error("bar " + std::to_string(bar + 1) + " has " + std::to_string(eighth) + " eighths");
}

void score::sing(std::string_view all) {
    std::string_view rest = all;
    for (int bar = 0; bar < bars; ++bar) {
        if (rest.empty()) rest = all;
        write(bar, next_bar(rest));
    }
    int written = 0, given = 0;          // the note before
    for (written_note& n : tune) {
        const int rises = written ? n.note - written : 0;
        written = n.note;
        given = n.note = fitted(n, rises, given);
    }
}

// Where the tune rises it shall go on rising.
int score::fitted(const written_note& n, int rises, int from) const {
    const chord& c = chord_at(n.bar);
    auto is_black = [](int note) { return 0b010101001010 >> note % 12 & 1; };
    if (n.eighths <= 2 && n.eighth != 0 && n.eighth != second_stress()) {    // it only passes
        for (int off : {-1, 1})
            if (!c.has(n.note) && c.has(n.note + off) && is_black(n.note + off)) return n.note + off;
        return n.note;
    }
    for (bool same_way : {true, false})
        for (int off : {0, -1, 1, -2, 2, -3, 3}) {
            const int goes = from ? n.note + off - from : rises;
            if (c.has(n.note + off) && (!same_way || (goes > 0) - (goes < 0) == (rises > 0) - (rises < 0))) return n.note + off;
        }
    return n.note;
}

double score::at(int bar, double eighth) const {
    const double within = eighth - 2 * std::floor(eighth / 2);               // its beat
    return (bar * eighths + eighth + swing * std::min(within, 2 - within)) * beat / 2;
}

const chord& score::chord_at(int bar) const {
    const char sign = chords[static_cast<std::size_t>((bar % bars + bars) % bars) % chords.size()];
    for (const chord& c : all_chords)
        if (c.sign == sign) return c;
    return all_chords[0];
}

int score::tone(int bar, int from, int up) const {
    const chord& c = chord_at(bar);
    int note = from;
    for (;; ++note)
        if (c.has(note) && up-- <= 0) return note;
}

bool score::rests(int bar, double eighth) const {
    return std::none_of(tune.begin(), tune.end(), [&](const written_note& n) {
        return n.bar == bar && n.eighth + n.eighths > eighth;
    });
}

// `sample` gives the left, the right and what is sent to the room.
template <class Sample>
void score::lay(double at, std::size_t length, Sample sample) {
    const long n = sent.size();
    long to = std::lround(at * rate), i = 0;
    if (ring) to = (to % n + n) % n;
    else i = std::max(0l, -to), to += i;
    for (const long end = length; i < end && to < n; to = ring ? 0 : n) {
        const long run = std::min(end - i, n - to);
        for (long k = 0; k < run; ++k) {
            const auto [left, right, away] = sample(i + k);
            heard.left[to + k] += left, heard.right[to + k] += right, sent[to + k] += away;
        }
        i += run;
    }
}

void score::play(const samples& s, double at, float side, float away) {
    const float left = std::sqrt(.5f * (1 - side)), right = std::sqrt(.5f * (1 + side));
    lay(at, s.size(), [&](std::size_t i) { return std::array{s[i] * left, s[i] * right, s[i] * away}; });
}

void score::hold(choir who, int note, double at, double seconds, double rise, double fall, float force, float away) {
    const stereo& sound = held(who, note);
    const std::size_t last = sound.left.size() - 1, from = luck.roll() * last;     // it goes round a power of two
    const int length = count(seconds + fall), up = std::max(1, count(rise)), down = std::max(1, count(fall));
    lay(at, length, [&](int i) {
        const float coming = std::min(1.f, 1.f * i / up), going = std::min(1.f, 1.f * (length - i) / down);
        const float loud = force * coming * (2 - coming) * going * going * (3 - 2 * going);
        const float left = sound.left[(from + i) & last] * loud, right = sound.right[(from + i) & last] * loud;
        return std::array{left, right, (left + right) * .5f * away};
    });
}
