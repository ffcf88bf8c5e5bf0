#include "game/mindsurf/pieces.h"

#include "game/mindsurf/effects.h"
#include "game/mindsurf/system.h"
#include "game/shell/settings.h"

namespace {

using cells::spot;

// Bullets glide to their next cell in the last frames of a beat.
constexpr int gliding_frames = 5, step_of_glide = cells::size / 6;

struct way { int angle; int x, y; };                    // of a bullet, by side; towards the brain
constexpr way ways[]{{}, {0, -1, 0}, {90, 0, 1}, {180, 1, 0}};
const way& way_of(const mind_bullet& b) { return ways[cells::side_of(b.feld)]; }

int glide(int cycle) { return cycle < gliding_frames ? (gliding_frames - cycle) * step_of_glide : 0; }
spot ahead(const mind_bullet& b, int by) {
    const spot at = cells::spot_of(b.feld);
    return {at.x + way_of(b).x * by, at.y + way_of(b).y * by};
}

// --- bullets -----------------------------------------------------------------------------------------------------------

// Its tail grows in the first frames of a beat and shrinks while it glides.
void draw_trail(const mind_bullet& b, const beat_clock& clock) {
    constexpr sprite tails[]{{}, spr_schweif_lila, spr_schweif, spr_schweif_gelb, spr_schweif_blau};   // by farbe
    constexpr int behind = 57, longest = 5;
    const int into_beat = clock.cyclelenght - clock.cycle;
    const int frame = clock.cycle < longest ? clock.cycle : std::min(into_beat + 1, longest);
    const spot at = ahead(b, glide(clock.cycle) - behind);
    const look how{.angle = static_cast<double>(way_of(b).angle)};
    canvas.sprite(tails[b.farbe], frame, at.x, at.y, how);
    if (!into_beat) canvas.sprite(tails[b.farbe], 0, at.x, at.y, how);
}

void draw_orb(const mind_bullet& b, const surf_run& run) {
    constexpr int crouches = 10;
    constexpr int poses[crouches + 1]{5, 4, 4, 3, 3, 2, 2, 1, 1, 0, 0};
    const int cycle = run.clock.cycle;
    const spot at = ahead(b, glide(cycle));
    const look how{.angle = static_cast<double>(way_of(b).angle)};
    if (cycle > crouches) canvas.sprite(spr_darkorb, run.board.frame * .25, at.x, at.y, how);
    if (cycle == run.clock.cyclelenght) canvas.sprite(spr_darkorb_move, 5, at.x, at.y, how);
    if (cycle <= crouches) canvas.sprite(spr_darkorb_move, poses[cycle], at.x, at.y, how);
}

// In the cell where it appears it comes out of a streak.
void draw_streak(const mind_bullet& b, int cycle) {
    const spot at = ahead(b, -glide(cycle));
    const bool from_right = cells::side_of(b.feld) == cells::right, from_above = cells::side_of(b.feld) == cells::top;
    canvas.sprite(spr_schweif, 0, at.x, at.y, {.xscale = from_right ? -1. : 1., .angle = from_above ? -90. : 0., .alpha = 1.5 - .05 * cycle});
}

void draw_bullet(const mind_bullet& b, const surf_run& run) {
    if (b.farbe == dark_orb) return draw_orb(b, run);
    const spot at = ahead(b, glide(run.clock.cycle));
    scr_tinting(b.farbe);
    if (cells::distance_of(b.feld) == cells::entry) draw_streak(b, run.clock.cycle);
    if (settings.cbmode) canvas.sprite(spr_cbmode, b.farbe - 1, at.x, at.y);
    else canvas.sprite(spr_brainbullet, 0, at.x, at.y, {.angle = static_cast<double>(way_of(b).angle)});
    canvas.no_shader();
}

// --- what sits in the brain ----------------------------------------------------------------------------------------------

void draw_drill(const mind_drill& d, const brain_board& board) {
    constexpr int nearer = 20, bores = 16;
    const spot cell = board.place_of(d.feld);
    const double dx = cell.x - cells::centre_x, dy = cell.y - cells::centre_y, share = 1 - nearer / std::hypot(dx, dy);
    const long bored = board.frame - d.implants + bores;                        // it stands still while the brain turns
    scr_tinting(d.farbe);
    canvas.sprite(d.farbe == dark_orb ? spr_darkblock_drill : spr_braindrill, static_cast<double>(bored) / 3, cells::centre_x + dx * share,
                  cells::centre_y + dy * share, {.angle = static_cast<double>(d.start_angle + board.turn - d.start_turn)});
    canvas.no_shader();
}

// By the frames left of it, after a turn to the right; to the left it swings the other way.
struct block_swing { double angle, after_right, after_left; };
constexpr block_swing block_swings[]{{0, 1, 1}, {.8, .95, .95}, {1.6, .92, .92}, {.8, .95, .95}, {0, 1, 1}, {-.8, 1.01, 1.02}, {-1.6, 1.05, 1.04},
    {-2.4, 1.08, 1.05}, {-1.6, 1.05, 1.03}, {-.8, 1.02, 1.01}, {0, 1, 1}, {.7, 1, 1}, {.7, 1.02, 1.01}, {1.4, 1.03, 1.02}, {1.4, 1.03, 1.03},
    {2.1, 1.04, 1.05}};

swing swing_of_blocks(const obj_system& room) {
    const brain_board& board = room.run->board;
    if (room.settles < 0 || board.wait) return {};
    const block_swing& s = block_swings[room.settles];
    return board.last_turning ? swing{s.angle, s.after_right} : swing{-s.angle, s.after_left};
}

struct appearance { sprite what; double frame = 0; };

appearance look_of(const mind_block& b, long now) {
    constexpr sprite clearing[]{{}, spr_brainbullet_horizontal, spr_brainbullet_vertikal, spr_brainbullet_diagonal2, spr_brainbullet_diagonal1};
    constexpr int grows = 8;
    if (b.mode) return {clearing[b.mode], std::min(now - b.changed, 3l) * 1.};
    const long age = now - b.since;
    if (age < grows) return {b.replaced ? spr_brainleakupgrade : spr_brainblock_i, age * .5};
    return {spr_brainleak, 1 + (age - grows) * .25};
}

void draw_block(const mind_block& b, const obj_system& room) {
    const brain_board& board = room.run->board;
    const spot at = board.place_of(b.feld);
    const swing s = swing_of_blocks(room);
    look how{.yscale = s.yscale, .angle = b.mode ? 0 : b.start_angle + board.turn - b.start_turn + s.angle};
    constexpr double smallest[]{1, 1, 1, 1.1}, jitter[]{0, 0, .1, .2};         // by level: strong ones tremble
    how.alpha = 1 - .6 * board.asleep();
    if (b.level > 1) how.xscale = smallest[b.level] + random_below(jitter[b.level]), how.yscale = smallest[b.level] + random_below(jitter[b.level]);

    const double wiped = b.check == mind_block::wiped ? (board.frame - b.changed + 1) * .5 : 0;
    scr_tinting(b.farbe);
    if (wiped < 5) {
        const appearance a = look_of(b, board.frame);
        canvas.sprite(a.what, a.frame, at.x, at.y, how);
        if (b.level > 1) {
            const double glow = b.level == 2 ? 1 : random_between(1.3, 1.6);
            canvas.blending(blend::add);
            canvas.sprite(spr_particles1, 0, at.x, at.y, {.xscale = glow, .yscale = glow, .alpha = how.alpha * (b.level == 2 ? .3 : .7)});
            canvas.blending(blend::normal);
        }
        if (settings.cbmode && !b.fresh) canvas.sprite(spr_cbmode, b.farbe + 3, at.x, at.y);
    }
    if (wiped > 0) canvas.sprite(spr_darkblock_wipe, wiped, at.x, at.y, how);
    canvas.no_shader();
}

void draw_centre_bullet(const centre_bullet& c, long now) {
    constexpr double lower_edge = 1080;
    scr_tinting(c.farbe);
    canvas.sprite(spr_centerbullet, (now - c.since) * .5, cells::centre_x, lower_edge, {.xscale = c.since % 2 ? 1. : -1.});
    canvas.no_shader();
}

// --- at their depths -----------------------------------------------------------------------------------------------------

struct obj_trails : instance {
    void draw() override {
        const surf_run* run = surfing();
        if (!run || settings.cbmode) return;
        for (const mind_bullet& b : run->board.bullets)
            if (b.farbe != dark_orb) draw_trail(b, run->clock);
    }
};
const kind_entry<obj_trails> trails{"obj_trails"};

struct obj_pieces : instance {
    void step() override {
        const surf_run* run = surfing();
        if (!run || run->winloose) return;
        const int cycle = run->clock.cycle;
        for (const mind_bullet& b : run->board.bullets)
            if (b.farbe == dark_orb && cycle <= gliding_frames + 1) leave_smog(ahead(b, cycle ? glide(cycle - 1) : 0));
        for (const mind_drill& d : run->board.drills) throw_debris(d, run->board);
        for (const mind_block& b : run->board.blocks) drip(b, run->board);
    }
    void draw() override {
        const obj_system* room = surfing_room();
        if (!room) return;
        const brain_board& board = room->run->board;
        for (const mind_block& b : board.blocks) draw_block(b, *room);
        for (const mind_drill& d : board.drills) draw_drill(d, board);
        for (const mind_bullet& b : board.bullets) draw_bullet(b, *room->run);
    }
};
const kind_entry<obj_pieces> pieces{"obj_pieces"};

struct obj_centerbullet : instance {
    void draw() override {
        if (const surf_run* run = surfing())
            for (const centre_bullet& c : run->board.centre_bullets) draw_centre_bullet(c, run->board.frame);
    }
};
const kind_entry<obj_centerbullet> centerbullet{"obj_centerbullet"};

}  // namespace

void make_piece_painters() {
    stage.create<obj_trails>(0, 0, 100);
    stage.create<obj_pieces>(0, 0, -60);
    stage.create<obj_centerbullet>(0, 0, "Front");
}
