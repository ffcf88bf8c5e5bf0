#include "waves.h"

#include <algorithm>
#include <array>
#include <stdexcept>

dice::dice(std::string_view seed) : state(1469598103934665603u) {
    for (char c : seed) state = (state ^ static_cast<unsigned char>(c)) * 1099511628211u;
    state |= 1;
    for (int i = 0; i < 8; ++i) next();
}

float line::operator()(float seconds) const {
    if (seconds <= points.front().at) return points.front().value;
    for (std::size_t i = 1; i < points.size(); ++i) {
        const point a = points[i - 1], b = points[i];
        if (seconds < b.at) return a.value + (b.value - a.value) * (seconds - a.at) / (b.at - a.at);
    }
    return points.back().value;
}

void filter::tune(float hz, float sharpness) {
    g = std::tan(turn / 2 * std::clamp(hz, 10.f, rate * .47f) / rate);
    k = 1 / sharpness;
    a = 1 / (1 + g * (g + k));
}

void filter::take(float in) {
    const float rest = in - second;
    band = a * (first + g * rest);
    low = second + g * band;
    high = in - k * band - low;
    first = 2 * band - first;
    second = 2 * low - second;
}

namespace {

// Half a circle in 1, 2, 4 … steps, one after the other: the one in n steps begins at n.
const std::vector<std::complex<float>>& turns_up_to(std::size_t steps) {
    constexpr std::size_t most = 1 << 17;
    static const auto all = [] {
        std::vector<std::complex<float>> v(2 * most);
        for (std::size_t i = 0; i < most; ++i) {
            const double angle = -M_PI * i / most;
            v[most + i] = std::complex<double>(std::cos(angle), std::sin(angle));
        }
        for (std::size_t i = most - 1; i > 0; --i) v[i] = v[2 * i];
        return v;
    }();
    if (steps > most) throw std::length_error("fourier: too long");
    return all;
}

// Halves first, so that most of the work is done on what is at hand.
void transform(std::complex<float>* all, std::size_t n, const std::complex<float>* turns) {
    constexpr std::size_t at_hand = 4096;
    if (n > at_hand) transform(all, n / 2, turns), transform(all + n / 2, n / 2, turns);
    for (std::size_t half = n > at_hand ? n / 2 : 1; half < n; half *= 2)
        for (std::size_t from = 0; from < n; from += 2 * half) {
            std::complex<float>*a = all + from, *b = a + half;
            const std::complex<float>* by = turns + half;
            for (std::size_t i = 0; i < half; ++i) {
                const std::complex<float> turned = b[i] * by[i];
                b[i] = a[i] - turned;
                a[i] += turned;
            }
        }
}

}  // namespace

void fourier(std::vector<std::complex<float>>& all, bool back) {
    const std::size_t n = all.size();
    for (std::size_t i = 1, j = 0; i < n; ++i) {
        std::size_t bit = n >> 1;
        for (; j & bit; bit >>= 1) j ^= bit;
        j ^= bit;
        if (i < j) std::swap(all[i], all[j]);
    }
    transform(all.data(), n, turns_up_to(n / 2).data());
    if (!back) return;
    std::reverse(all.begin() + 1, all.end());
    for (auto& x : all) x /= n;
}

float peak(const samples& s) {
    float most = 0;
    for (float x : s) most = std::max(most, std::abs(x));
    return most;
}

float loudness(const samples& s) {
    filter ear;
    ear.tune(150);
    double sum = 0;
    for (float x : s) {
        ear.take(x);
        sum += ear.high * ear.high;
    }
    return s.empty() ? 0 : static_cast<float>(std::sqrt(sum / s.size()));
}

void scale(samples& s, float by) {
    for (float& x : s) x *= by;
}

void mix(samples& into, const samples& what, double at, float gain) {
    const std::size_t from = count(at);
    if (into.size() < from + what.size()) into.resize(from + what.size());
    for (std::size_t i = 0; i < what.size(); ++i) into[from + i] += what[i] * gain;
}

void fade(samples& s, double in, double out) {
    const int n = static_cast<int>(s.size()), first = std::min(count(in), n), last = std::min(count(out), n);
    auto smooth = [](int i, int of) { return .5f - .5f * std::cos(turn / 2 * (i + .5f) / of); };
    for (int i = 0; i < first; ++i) s[i] *= smooth(i, first);
    for (int i = 0; i < last; ++i) s[n - 1 - i] *= smooth(i, last);
}

void close_ring(samples& s, double overlap) {
    const std::size_t over = count(overlap), rest = s.size() - over;
    double first = 1e-9, last = 1e-9, both = 0;              // what is alike adds up to more than what is not
    for (std::size_t i = 0; i < over; ++i) first += s[i] * s[i], last += s[rest + i] * s[rest + i], both += s[i] * s[rest + i];
    const float alike = std::clamp(static_cast<float>(both / std::sqrt(first * last)), 0.f, 1.f);
    for (std::size_t i = 0; i < over; ++i) {
        const float angle = turn / 4 * i / over, in = std::sin(angle), out = std::cos(angle);
        s[i] = (s[i] * in + s[rest + i] * out) / std::sqrt(1 + 2 * in * out * alike);
    }
    s.resize(rest);
}

namespace {

constexpr std::size_t longest_answer = 1 << 17;

// Both sides in one: the left as the real part, the right as the imaginary one.
std::vector<std::complex<float>> hear_room(float low_seconds, float high_seconds, float delay) {
    std::vector<std::complex<float>> both(2 * longest_answer);
    dice luck("room");
    const int from = count(delay), n = static_cast<int>(longest_answer);
    for (int side = 0; side < 2; ++side) {
        filter rumble, middle, top;
        rumble.tune(120), middle.tune(700), top.tune(3200);
        float energy = 0;
        samples all(longest_answer);
        for (int i = from; i < n; ++i) {
            const float t = (i - from) * instant;
            rumble.take(luck.noise());
            middle.take(rumble.high);
            top.take(middle.high);
            const float soft = std::min(1.f, t / .012f) * std::min(1.f, (n - i) / 8000.f);
            all[i] = soft * (middle.low * std::exp(-6.9f * t / low_seconds) +
                             top.low * std::exp(-6.9f * t / (.5f * (low_seconds + high_seconds))) +
                             .35f * top.high * std::exp(-6.9f * t / high_seconds));
            energy += all[i] * all[i];
        }
        for (int i = from; i < n; ++i) {
            const float x = .4f * all[i] / std::sqrt(energy);  // most of it lies where most of the music does
            both[i] += side ? std::complex<float>(0, x) : std::complex<float>(x, 0);
        }
    }
    fourier(both);
    return both;
}

const std::vector<std::complex<float>>& answer_of(room where) {
    static const std::array all{hear_room(.9f, .4f, .004f), hear_room(2.6f, 1.1f, .018f), hear_room(4.2f, 1.4f, .045f)};
    return all[static_cast<std::size_t>(where)];
}

}  // namespace

void answer(stereo& heard, const samples& sent, room where, bool ring) {
    const auto& of_room = answer_of(where);
    const std::size_t n = sent.size();
    std::vector<std::complex<float>> piece;
    for (std::size_t from = 0; from < n; from += longest_answer) {
        piece.assign(2 * longest_answer, 0);
        const std::size_t here = std::min(longest_answer, n - from);
        for (std::size_t i = 0; i < here; ++i) piece[i] = sent[from + i];
        fourier(piece);
        for (std::size_t i = 0; i < piece.size(); ++i) piece[i] *= of_room[i];
        fourier(piece, true);
        for (std::size_t i = 0, to = from; i < here + longest_answer; ++i, ++to) {
            if (to == n && !ring) break;
            if (to == n) to = 0;
            heard.left[to] += piece[i].real();
            heard.right[to] += piece[i].imag();
        }
    }
}
