// What the partner may look into next: her board, over the police station. One task is chosen, and then confirmed. Whoever goes
// back without one may ask her again.
#include "game/dialogue/dialoge.h"
#include "game/dialogue/surroundings.h"
#include "game/shell/cover.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/answers.h"
#include "game/tools/clock.h"

namespace {

constexpr int tasks = 6, evening_off = 7, decide = 8;       // entries: a task is its number from 1

struct obj_lindatask : instance {
    int on = 0;                     // 1: it is shown, and the scene waits
    int pick = 0;                   // the entry that is lit
    int lockedin = 0;               // the chosen one
    int bw = 0;                     // 1: how it really was. Ken and the chief stand here
    double bw_flash1 = 1.5, bw_flash2 = 0;

    void create() override { depth = -100; }
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    menu_pointing hears;
    bool open = false;

    void move_pick();
    bool stands_there(int entry) const;
    void choose();
    void take_back();
    void give_task();
    void close(int scene_goes_on_at);
    void draw_row(int entry) const;
    void flash();
};
const kind_entry<obj_lindatask> board{"obj_lindatask", {{"on", &obj_lindatask::on}, {"pick", &obj_lindatask::pick},
    {"lockedin", &obj_lindatask::lockedin}, {"bw", &obj_lindatask::bw}}};

enum task_state { unknown, offered, half_done, under_way, reported };         // state.lindatask
int& state_of(int entry) { return state.lindatask[entry - 1]; }
bool in_two_stages(int entry) { return entry == 1 || entry == 3; }
bool may_choose(int entry) {
    if (entry == evening_off) return state_of(entry) != unknown;
    return entry >= 1 && entry <= tasks && (state_of(entry) == offered || state_of(entry) == half_done);
}

bool goes_back(int entry) { return entry == evening_off && !may_choose(entry); }         // never where the decision is: nobody says yes by mistake

constexpr double first_row = 118, row_height = 115;
constexpr std::array<double, 9> rows{0, 175, 290, 405, 520, 630, 750, 865, 980};       // by entry: their middles

}  // namespace

void obj_lindatask::step() {
    if (!on) return;
    if (!std::exchange(open, true)) hears.begin();
    hears.listen();
    const int before = pick;
    move_pick();
    if (pick != before && pick) audio.play(sound_ui_side, 3);
    if (!room_takes_clicks() || surroundings.take_clicks()) return;         // a press on the menu's button takes no evening off
    if (backed_out()) take_back();
    else if (scr_input_check_action(action::confirm)) choose();
}

bool obj_lindatask::stands_there(int entry) const { return entry != decide || lockedin; }

void obj_lindatask::move_pick() {
    constexpr int last = decide;
    constexpr box entries{456, first_row, 1464, first_row + last * row_height};
    if (hears.by_pointer) {
        const bool beside = !entries.contains(stage.pointer_x, stage.pointer_y);
        pick = beside ? 0 : 1 + static_cast<int>((stage.pointer_y - first_row) / row_height);
        if (!stands_there(pick)) pick = 0;
    }
    if (session.input_state == pad_mode && !pick)
        for (pick = 1; pick < evening_off && !may_choose(pick);) ++pick;
    const bool confirms = lockedin && pick == decide;       // it has come here by itself: whoever wants to come here, too, stays
    if (hears.up == hears.down || (confirms && hears.down)) return;
    do pick = hears.up ? (pick > 1 ? pick - 1 : last) : pick < last ? pick + 1 : 1;
    while (!stands_there(pick));
}

void obj_lindatask::choose() {
    use_action(action::confirm);
    if (pick == decide) return give_task();
    if (goes_back(pick)) return lockedin = 0, take_back();
    if (!may_choose(pick) || input.clicked_twice()) return;
    audio.play(sound_ui_forward, 2);
    lockedin = lockedin == pick ? 0 : pick;
    if (!lockedin || hears.by_pointer) return;
    pick = decide;
    hears.begin();                          // that she is to set to work is another question
}

constexpr int not_tonight = 1, she_sets_to_work = 10;             // steps of the scene

// First the mark, then the question itself.
void obj_lindatask::take_back() {
    audio.play(sound_resume, 2);
    if (const int chosen = std::exchange(lockedin, 0)) {
        if (pick == decide) pick = chosen;
        return;
    }
    constexpr int nothing = -1;
    state.currenttask = nothing;
    close(not_tonight);
}

void obj_lindatask::give_task() {
    if (lockedin == evening_off) {
        state.currenttask = evening_off;
    } else {
        state_of(lockedin) += in_two_stages(lockedin) ? 1 : 2;
        state.currenttask = lockedin - 1;
    }
    audio.play(sound_ui_forward, 2);
    close(lockedin == evening_off ? not_tonight : she_sets_to_work);
    stage.destroy(*this);
}

void obj_lindatask::close(int scene_goes_on_at) {
    on = pick = lockedin = 0, open = false;
    end_scene_wait(scene_goes_on_at);
    SaveGameData(scene_save);
}

// --- the picture ----------------------------------------------------------------------------------------------------------

namespace {

constexpr int ink = rgb(0x24, 0x33, 0x30), pale_ink = rgb(0x39, 0x4f, 0x4b), red_ink = rgb(0xea, 0x3d, 0x4d),
              tag_ink = rgb(0x26, 0x26, 0x26), pale_tag_ink = rgb(0x96, 0xac, 0xa8);
constexpr double middle = 960;

enum frame { plain = 0, chosen = 2, blank = 4, open_mark = 6, half_open_mark, done_mark, chosen_mark, completing_mark };

void write(double x, double y, const std::string& text, int colour, double widest) {
    canvas.colour(colour);
    write_level(x, y, text, squeeze(text, widest));
}

void write_tag(double x, double y, int word, int colour) {
    constexpr double tag_width = 145;
    canvas.font(fonts.fontsmall);
    write(x, y, uitext[word], colour, tag_width);
    canvas.font(fonts.fontmain);
}

void write_decision(double y, const std::string& word, bool lit) {
    write(middle, y, word, lit ? red_ink : pale_ink, 663);
    if (lit && session.input_state == pad_mode)
        canvas.sprite(session.font_sprites, 0, middle + width_of(word) / 2 + 30, y - 28, {.xscale = .6, .yscale = .6});
}

}  // namespace

void obj_lindatask::draw_row(int entry) const {
    constexpr int takes_one_evening = 559, takes_two = 560, is_under_way = 9, is_done = 546, is_decided = 7, back = 539;
    constexpr double title_x = 836, title_width = 663, mark_size = 1.1;
    const double y = rows[entry];
    const bool lit = pick == entry, is_chosen = lockedin == entry;
    const int so_far = entry == decide ? unknown : state_of(entry);
    const int plate = so_far == unknown ? blank : is_chosen ? chosen : plain;
    canvas.sprite(spr_lindatasks_andsw, plate + lit, middle, y);

    const int colour = is_chosen ? red_ink : lit ? ink : pale_ink;
    if (entry == decide || goes_back(entry)) return write_decision(y, uitext[entry == decide ? is_decided : back], lit);
    if (so_far == unknown) return write(middle, y, "???", colour, title_width);
    write(entry == evening_off ? middle : title_x, y, uitext[entry - 1], colour, title_width);
    if (entry == evening_off) return;

    const bool completes = !in_two_stages(entry) || so_far == half_done;
    const int mark = so_far >= under_way ? done_mark : is_chosen ? (completes ? completing_mark : chosen_mark)
                     : so_far == half_done ? half_open_mark : open_mark;
    const bool is_marked = in_two_stages(entry) || so_far >= under_way;           // one evening needs no counting
    if (is_marked) canvas.sprite(spr_lindatasks_andsw, mark, middle, y, {.xscale = mark_size, .yscale = mark_size});
    if (so_far >= under_way) write_tag(1357, y, so_far == reported ? is_done : is_under_way, pale_tag_ink);
    else if (!is_marked) write_tag(1324, y, takes_one_evening, colour);
    else write_tag(1324, y - 19, completes ? takes_one_evening : takes_two, is_chosen ? tag_ink : pale_tag_ink);
}

void obj_lindatask::draw() {
    if (on) stage.write<obj_ui_timer>(&obj_ui_timer::hidden, true);        // it hangs where the first row is
    if (!bw) return;
    canvas.sprite(spr_peopleshadow, 0, 1725, 793);
    canvas.sprite(spr_peopleshadow, 0, 1513, 812);
    canvas.sprite(spr_chief_ps, 0, 1725, 624);
    canvas.sprite(spr_ken_stand, 1, 1521, 650);
}

void obj_lindatask::draw_end() {
    if (on) {
        cover_view(black, .5);
        canvas.font(fonts.fontmain);
        canvas.align(across::centre, down::top);
        for (int entry = 1; entry <= decide; ++entry)
            if (stands_there(entry)) draw_row(entry);
        canvas.align(across::left, down::top);
        canvas.colour(white);
    }
    flash();
}

// Into black and white, and out of it.
void obj_lindatask::flash() {
    constexpr int pale = rgb(0xaf, 0xc4, 0xc1);
    constexpr double fades = .25;
    double& left = bw ? bw_flash1 : bw_flash2;
    if (left <= 0) return;
    if (bw) bw_flash2 = 1;
    left -= fades;
    cover_view(pale, left);
}
