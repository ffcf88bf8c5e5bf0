// What was explained, to be read again, and the dreams that were seen: five columns of rows.
#include "game/casefile/cards.h"
#include "game/casefile/notes.h"
#include "game/casefile/page.h"
#include "game/casefile/remembered_dreams.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/dreams.h"
#include "game/state/state.h"

namespace {

constexpr int first_row = 4, first_dream = 25, last_row = 70;
constexpr int cards_by_slot[] = {8, 9, 11, 2, 13, 3, 4, 5, 22, 6, 23, 24, 17, 16, 26, 27, 19, 18, 25, 20, 21};   // state.t_unlocked

struct column { int first, rows; double x, y, last_x, last_y; };         // they follow the tilt of the paper
constexpr column columns[] = {{4, 16, 244, 335, 259, 868}, {20, 5, 530, 329, 533, 470}, {25, 16, 818, 322, 828, 855},
                              {41, 16, 1105, 316, 1116, 848}, {57, 14, 1375, 310, 1387, 771}};
constexpr int column_count = 5;

int column_of(int row) {
    int c = column_count - 1;
    while (row < columns[c].first) --c;
    return c;
}

std::pair<double, double> place_of_row(int row) {
    const column& c = columns[column_of(row)];
    const double down = double(row - c.first) / (c.rows - 1);
    return {c.x + down * (c.last_x - c.x), c.y + down * (c.last_y - c.y)};
}

int row_beside(int row, heading d) {
    const int at = column_of(row), line = row - columns[at].first;
    const auto in_column = [&](int other) {
        if (other < 0 || other >= column_count) return row;
        return columns[other].first + std::min(line, columns[other].rows - 1);
    };
    switch (d) {
    case heading::right: return in_column(at + 1);
    case heading::left: return in_column(at - 1);
    case heading::down: return line + 1 < columns[at].rows ? row + 1 : row;
    case heading::up: return line ? row - 1 : row;
    case heading::on: return std::min(row + 1, last_row);
    case heading::back: return std::max(row - 1, first_row);
    default: return row;
    }
}

bool is_open(int row) { return row < first_dream ? state.t_unlocked[row - first_row] == 1 : dream_is_known(row - first_dream); }

std::string name_of_row(int row) {
    constexpr int first_card_name = 324, not_yet = 345;
    if (!is_open(row)) return uitext[not_yet];
    return row < first_dream ? uitext[first_card_name + row - first_row] : name_of_dream(row - first_dream);
}

// What was explained is ticked off.
void draw_tick(double x, double y) {
    constexpr double size = .5, tick_lies_lower = 9 * size;
    constexpr int ticked = 1;
    canvas.sprite(spr_note_map_check, ticked, x - 26, y + 1 + tick_lies_lower, {.xscale = size, .yscale = size});
}

// Whose dreams they are: a face beside his first one in each column.
void draw_dreamer(int row, double x, double y) {
    const int number = row - first_dream;
    if (number % 3 && row != columns[column_of(row)].first) return;
    const dreamer& of = dreamers[number / 3];
    const bool has_card = of.who != nobody;
    const int face = has_card ? card_of_person(of.who)->thumb : of.subject == mind::coop ? 2 : of.subject == mind::cat ? 3 : 0;
    canvas.sprite(has_card ? spr_note_char_thumbs : spr_note_faces, face, x - 27, y + 1, {.xscale = .74, .yscale = .74});
}

class help_page : public notes_page {
public:
    double under_pointer() const override;
    void step(obj_notes& n) override;
    void draw(const obj_notes& n) const override;
};

bool is_row(double number) { return number >= first_row && number <= last_row; }

double help_page::under_pointer() const {
    constexpr double sign = 38, wide = 230, half = 17.5;
    std::vector<target> rows;
    for (int row = first_row; row <= last_row; ++row) {
        const auto [x, y] = place_of_row(row);
        if (is_open(row) || !by_finger()) rows.push_back({double(row), {x - sign, y - half, x + wide, y + half}});
    }
    return target_under_pointer(rows);
}

void help_page::step(obj_notes& n) {
    if (session.input_state == pad_mode && !is_row(n.mo)) n.mo = first_row;
    if (const heading d = n.pushed(); d != heading::none) n.point_at(is_row(n.mo) ? row_beside(static_cast<int>(n.mo), d) : first_row);

    // A finger covers the rows that it touches: it may slide on, and means the one where it is lifted.
    const bool touches = by_finger() && scr_input_mouse_action(mouse_button::left);
    const bool lifts = by_finger() && scr_input_mouse_action_released(mouse_button::left);
    const int row = is_row(n.mo) ? static_cast<int>(n.mo) : 0;
    if (!row || !is_open(row) || touches || !(lifts || scr_input_check_action(action::confirm))) return;
    audio.play(sound_ui_forward, 10);
    if (row < first_dream) n.show_card(cards_by_slot[row - first_row]);
    else remember_dream(row - first_dream, row);
}

void help_page::draw(const obj_notes& n) const {
    constexpr double room = 222;
    constexpr int greyed = rgb(0xb1, 0xb0, 0x9e);
    canvas.font(fonts.fontnotessmall);
    canvas.align(across::left, down::top);
    for (int row = first_row; row <= last_row; ++row) {
        const auto [x, y] = place_of_row(row);
        const bool under = n.mo == row, open = is_open(row);
        if (under) {
            canvas.colour(rgb(0xfb, 0xf8, 0xee));
            canvas.rectangle(x - 12, y - 19, x + room + 10, y + 19);
        }
        if (open) row < first_dream ? draw_tick(x, y) : draw_dreamer(row, x, y);         // what is still to come stays faint
        canvas.colour(open ? (under ? quorvin_red_color : ink::dark) : under ? ink::grey : greyed);
        const std::string name = name_of_row(row);
        write_level(x, y, name, squeeze(name, room));
    }
}

}  // namespace

std::unique_ptr<notes_page> make_help_page() { return std::make_unique<help_page>(); }
