// After a cleared mind one of the four colours grows stronger: which one, and is the player sure? There is no other way out.
#include "game/mindsurf/dive.h"
#include "game/mindsurf/system.h"
#include "game/platform/store.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/answers.h"

#include <optional>

namespace {

constexpr int strongest = 6, never_reached = 5;

struct colour_row { int farbe; int game_state::*level; double y; };
constexpr colour_row rows[]{{2, &game_state::farbe2level, 348}, {1, &game_state::farbe1level, 478}, {3, &game_state::farbe3level, 608},
                            {4, &game_state::farbe4level, 738}};
constexpr int row_count = 4;
bool can_grow(int row) { return state.*rows[row].level < never_reached; }
bool pointer_on_row(int row) { return scr_input_mouse_over(718, rows[row].y - 48, 1177, rows[row].y + 50); }
bool pointer_on_button() { return scr_input_mouse_over(900, 808, 1020, 902); }

bool confirmed_by_hand() { return scr_check_input_button_ui_pressed(key::enter, key::space, mouse_button::none, pad_button::a); }

struct obj_lvlup_draw : instance {
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

private:
    enum { calms_down, leaves };    // alarms
    struct swaying { double offset; bool rises; double calm, jolted; };

    void sway();
    void jolt();
    void light(std::optional<int> row);
    void choose();
    void ask();
    void cancel();
    void grow();
    void draw_titles() const;
    void draw_row(int row) const;

    std::optional<int> pick, picked;            // rows: lit, and chosen for the question
    bool confirm_mo = false;                    // the button is lit
    bool jolted = false, is_over = false;
    std::array<swaying, 4> sways{{{1, false, .03, .3}, {0, true, .05, .5}, {-1, false, .03, .3}, {2, true, .02, .2}}};
    int age = 0;
    menu_pointing hears;
};
const kind_entry<obj_lvlup_draw> lvlup_draw{"obj_lvlup_draw"};

void obj_lvlup_draw::create() {
    image_speed = .2;
    state.dreams = 1;
    if (session.input_state == pad_mode) pick = 0;
    hears.begin();
}

void obj_lvlup_draw::on_alarm(int which) {
    if (which == calms_down) return void(jolted = false);
    if (std::all_of(std::begin(rows), std::end(rows), [](auto& r) { return state.*r.level == strongest; }))
        scr_store_collect_achievement(achievement::all_colours_full);
    state.dreams = 0;
    go_to_room(state.surfroom);
}

void obj_lvlup_draw::step() {
    ++age;
    sway();
    if (is_over) return;
    hears.listen();
    picked ? ask() : choose();
}

void obj_lvlup_draw::sway() {
    constexpr double farthest = 4;
    for (swaying& s : sways) {
        s.offset += (s.rises ? 1 : -1) * (jolted ? s.jolted : s.calm);
        if (std::abs(s.offset) > farthest) s.rises = s.offset < 0;
    }
}

void obj_lvlup_draw::jolt() {
    audio.stop(sound_ui_side);
    audio.play(sound_ui_side, 10);
    jolted = true, alarm[calms_down] = 5;
    for (swaying& s : sways) s.rises = !s.rises;
}

void obj_lvlup_draw::light(std::optional<int> row) {
    if (row && row != pick) jolt();
    pick = row;
}

void obj_lvlup_draw::choose() {
    if (session.input_state == pad_mode && !pick) light(0);
    if (hears.by_pointer) {
        std::optional<int> under;
        for (int row = 0; row < row_count; ++row)
            if (can_grow(row) && pointer_on_row(row)) under = row;
        light(under);
    }
    if (hears.down != hears.up) light((pick.value_or(hears.down ? row_count - 1 : 0) + (hears.down ? 1 : row_count - 1)) % row_count);

    const bool clicked = scr_input_mouse_action_released(mouse_button::left) && pick && pointer_on_row(*pick);
    if (!pick || !can_grow(*pick) || !(clicked || confirmed_by_hand())) return;
    picked = std::exchange(pick, {});
    hears.begin();                          // he is asked whether he is sure
    confirm_mo = false;
    audio.play(sound_ui_forward, 10);
    audio.play(sound_inspect_mo2, 6);
}

void obj_lvlup_draw::ask() {
    const bool lit = session.input_state == pad_mode || pointer_on_button();
    if (lit && !confirm_mo && session.input_state != pad_mode) jolt();
    confirm_mo = lit;
    const bool clicked = scr_input_mouse_action(mouse_button::left);
    if (confirmed_by_hand() || (clicked && lit)) return grow();
    if (clicked || backed_out() || hears.up || hears.down) cancel();
}

void obj_lvlup_draw::cancel() {
    audio.play(sound_resume, 10);
    const std::optional<int> before = std::exchange(picked, {});
    if (session.input_state == pad_mode) pick = before;
}

void obj_lvlup_draw::grow() {
    audio.play(sound_ui_forward, 10);
    mark_mind_cleared(state.whose_mind());
    audio.stop(session.music1);
    int& level = state.*rows[*picked].level;
    if (++level == never_reached) level = strongest;
    is_over = true, alarm[leaves] = 2;
}

void obj_lvlup_draw::draw() {
    const double x1 = sways[0].offset, x2 = sways[1].offset, x3 = sways[2].offset, x4 = sways[3].offset;
    canvas.sprite(spr_lvlup_back2, 0, 960 + x1, 540 + x2);
    canvas.sprite(spr_lvlup_back3, 0, 960 + x3, 540 + x1);
    canvas.sprite(spr_lvlup_back4, 0, 960 + x2, 540 + x4);
    canvas.sprite(spr_lvlup_back5, 0, 960 + x4, 540 + x3);
    draw_titles();
    for (int row = 0; row < row_count; ++row) draw_row(row);
    if (picked) canvas.sprite(spr_confirm, confirm_mo, 960, 855);
}

void obj_lvlup_draw::draw_titles() const {
    constexpr int title = 493, remark = 494, explained = 495, are_you_sure = 496;
    const double y = in_chinese() ? 120 : 94;
    canvas.align(across::centre, down::top);
    canvas.font(fonts.fontmelobig);
    if (picked) {
        constexpr int there_and_back = 40;
        const int phase = age % there_and_back;
        scr_draw_text(960, y, uitext[are_you_sure]);
        canvas.alpha(.025 * std::min(phase, there_and_back - phase));
        scr_draw_text(962, y + 4, uitext[are_you_sure]);
    } else {
        scr_draw_text(960, y, uitext[title]);
        canvas.font(fonts.fontmain);
        canvas.alpha(.85);
        constexpr double in_the_head = 760;
        for (auto [words, high] : {std::pair{remark, 218}, {explained, 256}})
            write_level(960, high, uitext[words], squeeze(uitext[words], in_the_head));
    }
    canvas.alpha(1);
}

void obj_lvlup_draw::draw_row(int row) const {
    const colour_row& r = rows[row];
    const bool lit = pick == row, chosen = picked == row, bright = lit || chosen;
    enum { empty_lit, plain, filled, filled_lit, next_chosen };
    scr_tinting(r.farbe);
    canvas.sprite(spr_lvlup_bullet0, bright, 732, r.y);
    for (int i = 0; i < 1 + bright && settings.cbmode; ++i) canvas.sprite(spr_cbmode, r.farbe + 3, 630, r.y - 4);
    const int marks_filled = std::min(state.*r.level - 2, 3);       // besides the bullet's own
    for (int mark = 0; mark < 3; ++mark) {
        const double x = 937 + 72 * mark;
        if (mark < marks_filled) canvas.sprite(spr_lvlup_bullet1, bright ? filled_lit : filled, x, r.y);
        else if (mark == marks_filled && lit) canvas.sprite(spr_lvlup_bullet_ani, image_index, x, r.y);
        else canvas.sprite(spr_lvlup_bullet1, !bright ? plain : mark == marks_filled ? next_chosen : empty_lit, x, r.y);
    }
    canvas.no_shader();
}

}  // namespace
