#include "game/mindsurf/surf.h"

namespace {

constexpr double goal = 1313, last_stretch = 1200, sprints_before = 1100;
constexpr int dive_in_frames = 120;
constexpr int lost_below = -2;

}  // namespace

surf_run::surf_run(const surf_start& from) : start(from), level(from.first_beat - 1) {
    if (is_final()) clock = {.cyclelenght = 16, .beat_seconds = .55, .cycle = 16};
    countdowncycle = clock.middle();
    board.countdown = from.countdown;
    board.bullet_level = from.bullet_level;
    board.easy = from.easy;
    board.barriers = from.barriers;
    if (from.subject == 0) board.centre_fills_from = 21;          // he has to see the first lines by themselves
    for (int i : {0, 1}) req[i] = from.bullet_level[from.level.needs[i].farbe] >= from.level.needs[i].bullet_level;
}

void surf_run::run_frame(const surf_input& now) {
    const bool beat = !winloose && clock.cycle == 0;
    if (!knows_turning()) board.untouched = 0;
    board.begin_step(beat);
    board.alarms();
    board.step(beat);

    ++time;
    const int beat_before = level;
    if (!winloose) run_clock(now.music);
    const bool turns = may_turn();
    if (turns && now.left) board.turn_left();
    if (turns && now.right) board.turn_right();
    if ((now.left || now.right) && !knows_turning() && time > dive_in_frames) board.stay();
    if (!winloose && level != beat_before) begin_beat();
    board.end_step();
}

bool surf_run::may_turn() const { return !start.nobsmode && !board.wait && !winloose && time > dive_in_frames && knows_turning(); }

bool surf_run::knows_turning() const {
    constexpr int explained = 32;
    return start.subject || level > explained;
}

// --- the clock ---------------------------------------------------------------------------------------------------------

void surf_run::run_clock(std::optional<double> music) {
    clock.scr_syncup(music);
    const int steps = clock.steps();

    for (int i = 0; i < steps; ++i) surf_on(i == 0);
    for (int i = 0; i < steps; ++i) count_down();
    const outcome how = board.countdown < lost_below ? lost : surfer_x >= goal ? won : running;

    if (clock.cycle <= clock.cyclelenght - 2) board.forget_combo();
    for (int i = 0; i < steps; ++i)
        if (clock.step()) ++level, countdowncycle = clock.middle();
    if (how) end(how);
}

void surf_run::surf_on(bool first) {
    surf += is_final() && first ? 1 : 2;
    if (surf % 6) return;
    const bool lasts = (1257 - surfer_x) / 4 < board.countdown - 50;
    if (first && !is_final() && !autocomplete && lasts && surfer_x < sprints_before) autocomplete = true, board.tell(happening::sprint);
    surfer_x += autocomplete && first ? 20 : surfer_x > last_stretch ? 2 : 1;
}

void surf_run::count_down() {
    if (--countdowncycle >= 0) return;
    countdowncycle = clock.middle();
    --board.countdown;
    board.tell(happening::tick);
}

void surf_run::end(outcome how) {
    winloose = how, time = 0;
    board.throw_all_off();
    board.tell(how == won ? happening::won : happening::lost);
}

// --- the beats ---------------------------------------------------------------------------------------------------------

void surf_run::begin_beat() {
    board.level = level;
    board.tell(happening::beat, 0, 0, level);
    if (start.nobsmode) return decide_without_play();
    if (const beat_row* row = start.level.at(level)) play_row(*row);
}

void surf_run::play_row(const beat_row& row) {
    for (const beat_action& a : row.actions) switch (a.does) {
        case beat_action::bullet: board.scr_newbullet(a.number, a.farbe); break;
        case beat_action::any_bullet: board.scr_randombullet(a.any, a.middle); break;
        case beat_action::help: clock.comeback = true, board.tell(happening::help, 0, 0, a.number); break;
        case beat_action::checkpoint: board.tell(happening::checkpoint, 0, 0, a.number); break;
        case beat_action::jump: level = a.number; break;
    }
}

// Two beats to read what is needed, two more to see whether it is there.
void surf_run::decide_without_play() {
    constexpr int ends_at = -75;
    const bool enough = req[0] && req[1];
    if (level == judged_at) ++level, board.tell(happening::judged, 0, 0, enough);
    if (level == ends_at) end(enough ? won : lost);
}
