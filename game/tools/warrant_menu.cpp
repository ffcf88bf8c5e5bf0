// Emilia's list: which house may be searched? One stands in the police station, closed until a scene opens it and waits. The scene
// goes on after that step with a warrant, and behind its step 9 without one.
#include "game/tools/warrant_menu.h"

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
#include "game/tools/scene_answers.h"

namespace {

struct house {
    double y;                                           // of its row
    int name;                                           // in uitext
    int warrant;                                        // a story flag
    int known = -1;                                     // … and another; none: everybody knows it
};
constexpr std::array<house, 5> houses{{{290, 10, warrant_suco_house, knows_suco_house}, {405, 11, warrant_cade_house, knows_cade_house},
    {520, 12, warrant_seans_house, knows_seans_house}, {630, 13, warrant_caravan}, {750, 14, warrant_goodman_house, knows_goodman_house}}};

bool is_known(const house& h) { return h.known == -1 || state.knowledge[h.known] == 1; }
bool may_be_searched(const house& h) { return is_known(h) && state.knowledge[h.warrant] < warrant::searched; }

struct obj_sw_menu : instance {
    enum { confirm = 6, cancel };

    int on = 0;                     // 1: open
    int pick = 0;                   // what is lit: a row from 1 on, confirm, cancel, 0 nothing
    int lockedin = 0;               // the row that is marked

    void create() override;
    void step() override;
    void draw() override {}
    void draw_end() override;

private:
    bool was_open = false;
    menu_pointing hears;

    int under_pointer() const;
    void point();
    void press();
    void issue();
    void close(bool without_warrant);
    void draw_row(int row) const;
    void draw_button(int which, double cx, const std::string& word) const;
};
const kind_entry<obj_sw_menu> sw_menu{"obj_sw_menu", {{"on", &obj_sw_menu::on}, {"pick", &obj_sw_menu::pick},
    {"lockedin", &obj_sw_menu::lockedin}}};

void obj_sw_menu::create() {
    depth = 0;                      // over the place, below the clock
    for (int row = 1; row <= static_cast<int>(houses.size()); ++row)
        if (state.knowledge[houses[row - 1].warrant] == warrant::taken) lockedin = row;
}

// --- choosing ----------------------------------------------------------------------------------------------------------

void obj_sw_menu::step() {
    if (on && !was_open) hears.begin(), pick = 0;
    was_open = on;
    if (!on) return;
    point();
    if (!room_takes_clicks() || surroundings.take_clicks()) return;         // a press on the menu's button is no cancel
    if (backed_out()) return close(true);
    if (scr_input_check_action(action::confirm)) use_action(action::confirm), press();
}

int obj_sw_menu::under_pointer() const {
    constexpr double left = 456, right = 1464, top = 232, a_row = 115, buttons = 922, bottom = 1037;
    const double px = stage.pointer_x, py = stage.pointer_y;
    if (px <= left || px >= right || py < top || py >= bottom) return 0;
    if (py >= buttons) return px < 960 ? confirm : cancel;
    return std::min(5, 1 + static_cast<int>((py - top) / a_row));
}

void obj_sw_menu::point() {
    const int before = pick;
    hears.listen();
    if (hears.by_pointer) pick = under_pointer();
    const bool arrows = hears.left || hears.right || hears.up || hears.down;
    if (!pick) pick = arrows || session.input_state == pad_mode;
    else if (hears.up) pick = pick == 1 ? int(cancel) : pick - 1;
    else if (hears.down) pick = pick == cancel ? 1 : pick + 1;
    else if (hears.left && pick == cancel) pick = confirm;
    else if (hears.right && pick == confirm) pick = cancel;
    if (pick != before) audio.play(sound_ui_side, 3);
}

void obj_sw_menu::press() {
    if (pick == 0 && !hears.by_pointer) return;         // the second half of a double click
    if (pick == 0 || pick == cancel) return close(true);
    if (pick == confirm) return issue();
    if (input.clicked_twice()) return;
    if (!may_be_searched(houses[pick - 1])) return void(audio.play(sound_ui_soft_click, 7));        // it was heard, but there is nothing to do
    audio.play(sound_ui_forward, 2);
    lockedin = lockedin == pick ? 0 : pick;
    if (lockedin && !hears.by_pointer) pick = confirm;
}

void obj_sw_menu::issue() {
    for (const house& h : houses)
        if (state.knowledge[h.warrant] == warrant::taken) state.knowledge[h.warrant] = warrant::none;
    if (lockedin) state.knowledge[houses[lockedin - 1].warrant] = warrant::taken;
    close(!lockedin);
}

void obj_sw_menu::close(bool without_warrant) {
    constexpr int nothing_issued = 9, as_it_was = 14;
    const bool one_is_issued = std::any_of(std::begin(houses), std::end(houses), [](const house& h) { return state.knowledge[h.warrant] == warrant::taken; });
    audio.play(sound_ui_forward, 2);
    on = 0;
    if (auto* d = stage.first<obj_dialoge>()) go_on_at(*d, !without_warrant ? d->next : one_is_issued ? as_it_was : nothing_issued);
    SaveGameData(place_save);
}

// --- the picture -------------------------------------------------------------------------------------------------------

constexpr int plain = rgb(0x39, 0x4f, 0x4b), lit = rgb(0x24, 0x33, 0x30), red = rgb(234, 61, 77);

void obj_sw_menu::draw_end() {
    if (!on) return;
    cover_view(black, .5);
    canvas.font(fonts.fontmain);
    canvas.align(across::centre, down::top);
    for (int row = 1; row <= static_cast<int>(houses.size()); ++row) draw_row(row);
    draw_button(confirm, 708, uitext[7]);
    draw_button(cancel, 1212, uitext[539]);
    canvas.colour(white);
}

void obj_sw_menu::draw_row(int row) const {
    enum { plate = 0, plate_marked = 2, plate_unknown = 4, open_house = 11, searched_house, marked_house };      // of spr_lindatasks_andsw
    const house& h = houses[row - 1];
    const bool known = is_known(h), marked = known && lockedin == row, under_cursor = pick == row;
    const double size = under_cursor ? 1.1 : 1;
    canvas.sprite(spr_lindatasks_andsw, (!known ? plate_unknown : marked ? plate_marked : plate) + under_cursor, 960, h.y,
                  {.xscale = size, .yscale = size});
    canvas.colour(marked ? red : under_cursor ? lit : plain);
    if (!known) return write_level(960, h.y, "???");
    const int mark = state.knowledge[h.warrant] == warrant::searched ? searched_house : marked ? marked_house : open_house;
    canvas.sprite(spr_lindatasks_andsw, mark, 960, h.y, {.xscale = 1.1, .yscale = 1.1});
    write_level(836, h.y, uitext[h.name]);
}

void obj_sw_menu::draw_button(int which, double cx, const std::string& word) const {
    const bool under_cursor = pick == which;
    const double size = under_cursor ? 1.1 : 1;
    canvas.sprite(spr_lindatasks_andsw, 4 + under_cursor, cx, 980, {.xscale = .5 * size, .yscale = size});
    canvas.colour(under_cursor ? lit : plain);
    write_level(cx, 980, word);
}

}  // namespace

bool some_house_may_be_searched() { return std::any_of(std::begin(houses), std::end(houses), may_be_searched); }
