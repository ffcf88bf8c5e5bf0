#include "game/interrogation/graph/pose_moves.h"

#include "engine/rows.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double tolerance = 1e-6;      // frames climb by fractions

std::optional<std::pair<double, double>> numbers_around(std::string_view word, std::string_view between) {
    const std::size_t at = word.find(between);
    if (at == word.npos) return {};
    const auto first = number_in<double>(word.substr(0, at)), second = number_in<double>(word.substr(at + between.size()));
    return first && second ? std::optional(std::pair(*first, *second)) : std::nullopt;
}

bool read_condition(std::string_view word, pose_move& m) {
    using c = pose_move::condition;
    const bool of_timer = word.starts_with('t');
    if (of_timer) word.remove_prefix(1);
    if (const auto range = numbers_around(word, "..")) {
        m.when.push_back({of_timer, c::from, range->first});
        m.when.push_back({of_timer, c::below, range->second});
        return true;
    }
    constexpr struct { std::string_view sign; decltype(c::how) how; } signs[] = {{"<=", c::up_to}, {">=", c::from}, {"<", c::below}, {">", c::above}};
    for (const auto& s : signs) {
        if (!word.starts_with(s.sign)) continue;
        const auto bound = number_in<double>(word.substr(s.sign.size()));
        if (bound) m.when.push_back({of_timer, s.how, *bound});
        return bound.has_value();
    }
    return false;
}

// Words that stand alone.
bool read_word(std::string_view word, pose_move& m) {
    if (word == "twice") return m.loop && (m.loop->twice = true);
    if (word.starts_with("t=")) {
        const auto then = number_in<double>(word.substr(2));
        if (!then || !m.loop) return false;
        m.loop->timer = *then;
        return true;
    }
    if (word.starts_with('+') || word.starts_with('-')) {
        const auto step = number_in<double>(word.substr(1));
        m.step = word.front() == '-' ? -step.value_or(0) : step.value_or(0);
        return step.has_value();
    }
    if (word.starts_with('=')) return (m.set = number_in<double>(word.substr(1))).has_value();
    if (word.starts_with('t') && word.find("->") != word.npos) return (m.timer_back = numbers_around(word.substr(1), "->")).has_value();
    if (const auto ring = numbers_around(word, "->")) {
        m.loop = {ring->first, ring->second};
        return true;
    }
    if (const auto key = numbers_around(word, ":")) {
        m.at.push_back(*key);
        return true;
    }
    return read_condition(word, m);
}

std::optional<pose_move> read_move(std::string_view text) {
    pose_move m;
    const auto words = words_of(text);
    for (std::size_t i = 0; i < words.size(); ++i) {
        const bool takes_another = words[i] == "else" || words[i] == "not" || words[i] == "as";
        if (!takes_another) {
            if (!read_word(words[i], m)) return {};
            continue;
        }
        if (i + 1 == words.size()) return {};
        const std::string &what = words[i], &value = words[++i];
        if (what == "as") {
            m.looks_like = value;
            continue;
        }
        const auto number = number_in<double>(value);
        if (!number) return {};
        if (what == "else") m.otherwise = *number;
        else m.when.push_back({false, pose_move::condition::not_at, *number});
    }
    return m;
}

bool holds(const pose_move::condition& c, const pose_clock& now) {
    const double beyond = (c.of_timer ? now.timer : now.frame) - c.bound;
    switch (c.how) {
    case c.below: return beyond < -tolerance;
    case c.up_to: return beyond <= tolerance;
    case c.from: return beyond >= -tolerance;
    case c.above: return beyond > tolerance;
    case c.not_at: return std::abs(beyond) > tolerance;
    }
    return false;
}

void go_round(const pose_move& m, pose_clock& clock) {
    const bool there = m.step < 0 ? clock.frame <= m.loop->reached + tolerance : clock.frame >= m.loop->reached - tolerance;
    if (!there) return;
    clock.frame = m.loop->back;
    if (m.loop->timer >= 0) clock.timer = m.loop->timer;
    if (m.loop->twice) --clock.rounds;
}

void apply(const pose_move& m, pose_clock& clock) {
    if (m.loop && m.loop->twice && clock.rounds <= 0) return;
    clock.frame = m.set.value_or(clock.frame + m.step);
    if (m.loop) go_round(m, clock);
    const double now = clock.timer;
    for (const auto& [when, frame] : m.at)
        if (std::abs(when - now) < tolerance) clock.frame = frame;
    if (m.timer_back && std::abs(m.timer_back->first - now) < tolerance) clock.timer = m.timer_back->second;
}

}  // namespace

std::optional<std::vector<pose_move>> read_moves(std::string_view text) {
    std::vector<pose_move> all;
    for (const std::string& part : cells_of(text, ';')) {
        const auto m = read_move(part);
        if (!m) return {};
        all.push_back(*m);
    }
    return all;
}

std::string_view move_on(const std::vector<pose_move>& moves, pose_clock& clock) {
    std::string_view looks_like;
    for (const pose_move& m : moves)
        if (m.loop && m.loop->twice && clock.frame < m.loop->back - tolerance) clock.rounds = 2;
    for (const pose_move& m : moves) {
        const bool now = std::all_of(m.when.begin(), m.when.end(), [&](const auto& c) { return holds(c, clock); });
        if (now && !m.looks_like.empty()) looks_like = m.looks_like;
        else if (now) apply(m, clock);
        else if (m.otherwise) clock.frame = *m.otherwise;
    }
    return looks_like;
}
