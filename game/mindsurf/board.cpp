#include "game/mindsurf/board.h"

#include "engine/machine.h"
#include "engine/random.h"

#include <algorithm>
#include <cmath>

namespace {

struct line { int end, middle, other_end, mode; };
constexpr line lines[] = {
    {23, 22, 12, 1}, {33, 0, 11, 1}, {34, 44, 41, 1},
    {23, 33, 34, 2}, {22, 0, 44, 2}, {12, 11, 41, 2},
    {23, 0, 41, 3}, {34, 0, 12, 4},
};

constexpr int drill_frames = 16, drill_ends_after = 8, centre_frames = 28, centre_tries_again = 5, series_frames = 5, points_come_after = 2;
constexpr int shines_after = 4, bursts_after = 7, wiped_after = 20;
constexpr int highest_level = 3;

}  // namespace

// --- the frame ---------------------------------------------------------------------------------------------------------

void brain_board::begin_step(bool beat) {
    happened.clear();
    ++frame, ++untouched;
    if (beat)
        for (mind_block& b : blocks) b.fresh = false;
    if (!wait)
        for (const mind_block& b : blocks)
            if (!b.fresh && b.check == mind_block::normal) find_lines(b);
    for (mind_block& b : blocks)
        if (b.mode && b.check == mind_block::normal) start_clearing(b);
}

void brain_board::alarms() {
    if (wait) go_on_turning();
    go_on_clearing();

    const std::size_t owed = rewards.size();
    std::erase_if(rewards, [this](const reward& r) { return r.due == frame && (pay(r), true); });
    if (rewards.size() < owed && combocount > highest_level) tell(happening::combo, 0, 0, combocount);

    for (mind_drill& d : drills)
        if (d.ends < 0 && d.implants == frame) drill(d);
    std::erase_if(drills, [this](const mind_drill& d) { return d.ends == frame; });
    send_centre_bullet();
}

void brain_board::step(bool beat) {
    std::erase_if(blocks, [this](const mind_block& b) { return b.check == mind_block::wiped && frame - b.changed + 1 == wiped_after; });
    if (beat)
        for (mind_bullet& b : bullets) --b.feld;
    if (!wait) std::erase_if(bullets, [this](const mind_bullet& b) { return cells::distance_of(b.feld) == 1 && (reach_brain(b), true); });
}

void brain_board::end_step() {
    if (turn % 90 == 0) wait = 0;
}

// --- bullets -----------------------------------------------------------------------------------------------------------

void brain_board::scr_newbullet(int lane, int farbe) {
    if (farbe == dark_orb) {
        if (easy && level > 0 && random_whole(0, 1)) return;
        const auto flying = std::count_if(bullets.begin(), bullets.end(), [](auto& b) { return b.farbe == dark_orb; });
        if (flying >= std::count_if(quarters.begin(), quarters.end(), [](auto& q) { return q.barrier; })) return;
    }
    bullets.push_back({lane * 10 + cells::entry, farbe});
}

void brain_board::scr_randombullet(const std::array<int, 5>& of, bool middle) {
    const int farbe = of[random_whole(0, 4)];
    scr_newbullet(middle ? pick({12, 22, 32}) : pick({11, 13, 21, 23, 33, 31}), farbe);
}

void brain_board::reach_brain(const mind_bullet& b) {
    constexpr int angle_from[]{0, 0, 90, 180};          // by side
    const int side = cells::side_of(b.feld);
    brain_quarter& met = facing(side);
    met.struck = frame;
    if (b.farbe == dark_orb && met.barrier) return met.barrier = false, tell(happening::absorbed, b.feld, b.farbe);
    drills.push_back({.feld = b.feld, .farbe = b.farbe, .start_angle = angle_from[side], .start_turn = turn, .since = frame,
                      .implants = frame + drill_frames});
    tell(happening::drilling, b.feld, b.farbe);
}

void brain_board::drill(mind_drill& d) {
    if (wait) return void(++d.implants);
    d.ends = frame + drill_ends_after;
    if (decided) return;
    if (d.farbe == dark_orb) return wipe();
    implant({.feld = cells::behind(d.feld), .farbe = d.farbe, .start_angle = d.start_angle});
}

void brain_board::send_centre_bullet() {
    if (series_until == frame && level >= centre_fills_from)
        centre_bullets.push_back({.farbe = farbspeicher, .since = frame, .implants = frame + centre_frames});

    constexpr int heard_after = 20;
    for (centre_bullet& c : centre_bullets) {
        if (c.since + heard_after == frame) tell(happening::drilling, 0, c.farbe);
        if (c.implants != frame) continue;
        if (wait) c.implants += centre_tries_again;
        else if (!decided) implant({.farbe = c.farbe});
    }
    std::erase_if(centre_bullets, [this](const centre_bullet& c) { return c.implants == frame; });
}

// --- blocks ------------------------------------------------------------------------------------------------------------

// What lies there is replaced; the same colour makes it stronger.
void brain_board::implant(mind_block b) {
    b.start_turn = turn, b.since = frame;
    bool is_lost = false;
    if (const mind_block* old = block_at(b.feld)) {
        b.replaced = true, is_lost = old->check == mind_block::normal && old->farbe != b.farbe;
        if (!old->fresh && old->farbe == b.farbe) b.level = std::min(old->level + 1, highest_level);
        std::erase_if(blocks, [&](const mind_block& it) { return it.feld == b.feld; });
    }
    blocks.push_back(b);
    tell(happening::implanted, b.feld, b.farbe, fills_line(b) ? highest_level : is_lost ? 0 : b.level);
}

bool brain_board::fills_line(const mind_block& b) const {
    return std::any_of(std::begin(lines), std::end(lines), [&](const line& l) {
        const int all[]{l.end, l.middle, l.other_end};
        return std::count(std::begin(all), std::end(all), b.feld) && std::all_of(std::begin(all), std::end(all), [&](int feld) {
            const mind_block* it = block_at(feld);
            return it && it->farbe == b.farbe && it->check == mind_block::normal;
        });
    });
}

void brain_board::find_lines(const mind_block& middle) {
    for (const line& l : lines) {
        if (l.middle != middle.feld) continue;
        mind_block* ends[]{find_block(l.end), find_block(l.other_end)};
        const bool full = std::all_of(std::begin(ends), std::end(ends), [&](auto* b) { return b && !b->fresh && b->farbe == middle.farbe; });
        if (!full) continue;
        find_block(l.middle)->mode = ends[0]->mode = ends[1]->mode = l.mode;
        if (barriers) raise_barriers(l.middle);
        if (series_until < frame) begin_series(middle);
    }
}

void brain_board::raise_barriers(int middle) {
    if (middle) facing(middle / 10).barrier = true;
    else for (brain_quarter& q : quarters) q.barrier = true;
}

void brain_board::begin_series(const mind_block& middle) {
    farbspeicher = middle.farbe;
    series_until = frame + series_frames;
    tell(happening::line, middle.feld, middle.farbe);
}

void brain_board::start_clearing(mind_block& b) {
    if (easy && b.level > 1) ++b.level;
    combocount += b.level--;
    b.check = mind_block::clearing, b.changed = frame;
    rewards.push_back({frame + points_come_after, place_of(b.feld), b.farbe, bullet_level[b.farbe] + 1});
    tell(happening::clearing, b.feld, b.farbe, b.mode);
}

void brain_board::go_on_clearing() {
    for (const mind_block& b : blocks) {
        if (b.check != mind_block::clearing) continue;
        if (frame - b.changed == shines_after) tell(happening::shines, b.feld, b.farbe, b.mode);
        if (frame - b.changed == bursts_after) tell(happening::bursts, b.feld, b.farbe, b.level);
    }
    std::erase_if(blocks, [this](const mind_block& b) { return b.check == mind_block::clearing && frame - b.changed == bursts_after; });
}

double brain_board::asleep() const {
    constexpr double left_alone = 25 * frames_a_second;
    return std::clamp((untouched - left_alone) / frames_a_second, 0., 1.);
}

// A brain that sleeps clears by chance, too, but gives hardly any time for it: nobody surfs it by looking on.
void brain_board::pay(const reward& r) {
    int punkte = r.punkte;
    for (int more_than = highest_level; more_than <= 9; ++more_than)
        if (combocount > more_than) punkte = punkte * 3 / 2;
    if (asleep() > 0) punkte = 1;
    countdown += punkte;
    happened.push_back({happening::points, 0, r.farbe, punkte, r.at});
}

void brain_board::forget_combo() {
    if (rewards.empty()) combocount = 0;
}

void brain_board::wipe() {
    tell(happening::wipes);
    for (mind_block& b : blocks) {
        wipe_began = frame;
        if (b.check == mind_block::normal) b.check = mind_block::wiped, b.changed = frame;
    }
}

int brain_board::darkness() const {
    const long shown = frame - wipe_began + 1;          // frames of the wipe, this one included
    if (shown < 2 || shown >= wiped_after) return 0;
    return shown < 4 || shown >= wiped_after - 2 ? 1 : 2;
}

void brain_board::throw_all_off() {
    for (const mind_bullet& b : bullets) happened.push_back({happening::thrown_off, b.feld, b.farbe, 0, cells::spot_of(b.feld)});
    bullets.clear(), blocks.clear(), rewards.clear();
    decided = true;
}

// --- turning -----------------------------------------------------------------------------------------------------------

// The cells have their new names at once, while what is seen needs four frames.
void brain_board::turn_left() {
    wait = 1, last_turning = 0, untouched = 0;
    rename_cells(cells::turned_left, 3);
    rest = (rest + 90) % 360;
    if (turn % 90 == 0) turn += 20;
    tell(happening::turned_left);
}

void brain_board::turn_right() {
    wait = 2, last_turning = 1, untouched = 0;
    rename_cells(cells::turned_right, 1);
    rest = (rest + 270) % 360;
    if (turn % 90 == 0) turn = (turn + 340) % 360;
    tell(happening::turned_right);
}

void brain_board::stay() { tell(happening::stays); }

void brain_board::rename_cells(int (*turned)(int), int positions) {
    for (mind_block& b : blocks) b.feld = turned(b.feld);
    for (mind_drill& d : drills) d.feld = turned(d.feld);
    for (brain_quarter& q : quarters) q.position = (q.position + positions) % 4;
}

void brain_board::go_on_turning() {
    constexpr int angles[]{0, 20, 45, 70, 90};          // of a quarter turn
    const int quarter = turn / 90 * 90, at = static_cast<int>(std::find(std::begin(angles), std::end(angles), turn - quarter) - angles);
    turn = (quarter + angles[wait == 1 ? at + 1 : at - 1]) % 360;
    if (turn % 90 == 0) tell(happening::arrived);
}

// --- where things are --------------------------------------------------------------------------------------------------

cells::spot brain_board::place_of(int feld) const {
    const cells::spot at = cells::spot_of(feld);
    const double lag = (turn - rest) * 3.14159265358979 / 180;
    const double dx = at.x - cells::centre_x, dy = at.y - cells::centre_y;
    return {cells::centre_x + static_cast<int>(std::lround(dx * std::cos(lag) + dy * std::sin(lag))),
            cells::centre_y + static_cast<int>(std::lround(dy * std::cos(lag) - dx * std::sin(lag)))};
}

const mind_block* brain_board::block_at(int feld) const {
    const auto found = std::find_if(blocks.begin(), blocks.end(), [feld](const mind_block& b) { return b.feld == feld; });
    return found == blocks.end() ? nullptr : &*found;
}
mind_block* brain_board::find_block(int feld) { return const_cast<mind_block*>(block_at(feld)); }

brain_quarter& brain_board::facing(int side) {
    const int position = (5 - side) % 4;                // sides are counted the other way round
    return *std::find_if(quarters.begin(), quarters.end(), [position](const brain_quarter& q) { return q.position == position; });
}

void brain_board::tell(happening::what is, int feld, int farbe, int number) { happened.push_back({is, feld, farbe, number, place_of(feld)}); }
