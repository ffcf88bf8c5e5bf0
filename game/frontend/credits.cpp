// After the case its makers roll by (content/credits.tsv). Whoever holds a button makes them run.
#include "game/frontend/credits.h"

#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "game/common.h"
#include "game/shell/hold_to_skip.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

// --- what is written there -----------------------------------------------------------------------------------------------

// How a block looks. A mark stands between its header and its rows; those of a title begin above it.
struct block_look { std::string_view name; bool large; sprite mark; int frame; double size, below_mark; bool is_title; };
constexpr block_look looks[] = {
    {"plain", false, {}, 0, 0, 0, false},
    {"large", true, {}, 0, 0, 0, false},
    {"title", true, {}, 0, 0, 0, true},
    {"maker", true, spr_logos, 0, .3, 280, false},
    {"porter", true, spr_logos, 1, .3, 280, false},
    {"partner 1", true, spr_logos_2, 0, 1, 270, false},
    {"partner 2", true, spr_logos_2, 1, 1, 270, false},
    {"partner 3", true, spr_logos_2, 2, 1, 270, false},
};

struct credit { std::string job, name; };
struct credit_block { const block_look* look; std::string header; std::vector<credit> rows; };

struct credit_text {
    std::vector<credit_block> blocks;
    std::vector<std::string> faults;
};

credit_text read_credits(const std::string& file) {
    credit_text text;
    read_rows(file, text.faults, [&](const std::string& line, int row) {
        if (line.front() == '#') return;
        const auto fault = [&](const std::string& what) { text.faults.push_back(at_row(file, row, what)); };
        const auto cells = cells_of(line);
        const auto cell = [&](std::size_t i) { return i < cells.size() ? cells[i] : ""; };
        if (cells.size() > 3) fault("a row has up to three cells");
        if (cell(0).empty() && !text.blocks.empty()) {
            text.blocks.back().rows.push_back({cell(1), cell(2)});
            return;
        }
        const auto look = std::ranges::find(looks, cell(0), &block_look::name);
        if (look == std::end(looks)) fault("no block looks like \"" + cell(0) + '"');
        text.blocks.push_back({look == std::end(looks) ? looks : look, cell(1), {}});
    });
    return text;
}

// --- the roll ------------------------------------------------------------------------------------------------------------

constexpr double slowest = 3;       // pixels a frame

struct obj_credits : instance {
    double progress = 0;            // pixels
    double p_speed = 10;            // … a frame

    void create() override;
    void step() override;
    void draw() override;

private:
    static bool is_held();
    void play_on();
    void write(double x, double y, std::string_view text) const;
    double draw_block(const credit_block& b, double y, double line) const;     // where the next one begins
    std::vector<credit_block> blocks;
    double length = 0;              // of the whole roll
    bool song_ends = false;
};
const kind_entry<obj_credits> credits{"obj_credits", {{"progress", &obj_credits::progress}, {"p_speed", &obj_credits::p_speed}}};

void obj_credits::create() {
    credit_text text = read_credits(content_folder() + "/credits.tsv");
    for (const std::string& fault : text.faults) log_line(fault);
    blocks = std::move(text.blocks);
}

bool obj_credits::is_held() {
    if (session.input_state == pad_mode) return scr_input_check_action_held(action::pad_a) || scr_input_check_action_held(action::pad_start);
    return scr_input_mouse_action_held(mouse_button::left) || scr_input_keyboard_action_held(key::space) ||
           scr_input_keyboard_action_held(key::enter);
}

// The ending's own song is shorter than the roll. The next one begins with that phrase from which it ends with the roll.
void obj_credits::play_on() {
    constexpr double last_bars = 4.4, phrase = 12.8;
    const sound song = audio.what(session.music1);
    if (!song_ends && song == music_final_mindsurf && audio.position(session.music1) > song.seconds() - last_bars) {
        song_ends = true;           // in a dive it goes round
        audio.gain(session.music1, 0, 1000 * last_bars);
    }
    const double left = (length - progress) / slowest / frames_a_second;
    if (song || length == 0 || left < phrase) return;
    const double from = std::round((music_credits.seconds() - left) / phrase) * phrase;
    session.music1 = audio.play(music_credits, {.priority = 5, .gain = settings.musicgain, .offset = std::max(0., from)});
}

void obj_credits::step() {
    constexpr double slower = 8, runs = 10, faster = 2, fastest = 100;
    if (is_held()) {
        p_speed = std::max(p_speed, runs);
        if (p_speed < fastest) p_speed += faster;
    } else p_speed = std::max(p_speed > slowest ? p_speed - slower : p_speed, slowest);
    progress += p_speed;
    play_on();
}

void obj_credits::write(double x, double y, std::string_view text) const {
    const double on_screen = y - progress;
    if (on_screen > -50 && on_screen < 2200) scr_draw_text(x, on_screen, text);
}

double obj_credits::draw_block(const credit_block& b, double y, double line) const {
    constexpr double middle = 960, jobs = 500, names = 1200, above_mark = 200, between_rows = 20;
    y += 3 * line;
    canvas.font(b.look->large ? fonts.fontmainbig : fonts.fontmain);
    canvas.align(across::centre, down::top);
    write(middle, y, b.header);
    y += 2 * line;
    if (b.look->mark) {
        y += above_mark;
        canvas.sprite(b.look->mark, b.look->frame, middle, y - progress, {.xscale = b.look->size, .yscale = b.look->size});
        y += b.look->below_mark;
    }
    if (b.look->is_title) y -= 4 * line;
    canvas.font(fonts.fontmain);
    canvas.align(across::left, down::top);
    for (const credit& c : b.rows) {
        write(jobs, y, c.job);
        write(names, y, c.name);
        y += line + between_rows;
    }
    return y;
}

void obj_credits::draw() {
    constexpr double out_of_sight = -100;
    canvas.font(fonts.fontmain);
    const double line = height_of(" ");
    canvas.colour(rgb(0xb6, 0xde, 0xd6));
    canvas.align(across::centre, down::top);
    write(960, 960, uitext[357]);
    write(960, 1960, uitext[358]);
    double y = 2460;
    for (const credit_block& b : blocks) y = draw_block(b, y, line);
    canvas.align(across::left);
    canvas.colour(white);
    length = y - out_of_sight;
    constexpr double thanked = 1060, first_names = 1560, fades = 40;       // between them the foot of the picture is free
    const double told = std::clamp(std::min(progress - thanked, first_names - progress) / fades, 0., 1.);
    if (told > 0 && !is_held()) write_hold_to_skip(told);
    if (y - progress >= out_of_sight || stage.leaving()) return;
    audio.stop_all();
    go_to_room(room_resolution);
}

}  // namespace

std::vector<std::string> check_credits(const std::string& file) { return read_credits(file).faults; }
