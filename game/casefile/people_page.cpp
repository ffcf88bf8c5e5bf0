// Who is who: a column of faces, the card of the one that is chosen, and the town with its people.
#include "game/casefile/notes.h"
#include "game/casefile/page.h"
#include "game/casefile/person_sheet.h"
#include "game/casefile/town_map.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr double victim = 4.5, first_person = 5, last_person = 17;
double number_of(int card) { return card == 0 ? victim : 4 + card; }
int card_at(double number) { return number == victim ? 0 : static_cast<int>(number) - 4; }
bool is_person(double number) { return number >= victim && number <= last_person; }

bool face_is_known(int card) { return card == 0 ? state.inspectionlocked != 1 : may_be_shown(person_cards[card]); }

// They lie a little to the left and to the right by turns, and follow the edge of the paper.
std::pair<double, double> face_in_column(int card) {
    constexpr double x[card_count] = {288, 249, 288, 250, 289, 253, 292, 257, 294, 259, 297, 259, 299, 262};
    return {x[card], 309 + 48 * card};
}

// What stood on each card when he last looked at it. It isn't saved: who comes back another day has read everything.
std::array<found_out, card_count> read_info;
bool opened_before = false;

class people_page : public notes_page {
public:
    people_page() {
        for (int i = 0; i < card_count; ++i) info[i] = person_cards[i].info();
        if (!std::exchange(opened_before, true)) read_info = info;
    }
    double under_pointer() const override;
    void step(obj_notes& n) override;
    void draw(const obj_notes& n) const override;

private:
    static double beside(double from, heading d);
    bool is_new(int card) const { return face_is_known(card) && may_be_shown(person_cards[card]) && info[card] != read_info[card]; }
    void draw_face(const obj_notes& n, int card) const;
    void draw_card(double pick) const;

    std::array<found_out, card_count> info;                      // nothing changes while the file lies open
};

double people_page::under_pointer() const {
    constexpr double half = 23;
    std::vector<target> faces;
    for (int i = 0; i < card_count; ++i) {
        const auto [x, y] = face_in_column(i);
        if (face_is_known(i)) faces.push_back({number_of(i), {x - half, y - half, x + half, y + half}});
    }
    const double face = target_under_pointer(faces);
    return face ? face : place_under_pointer();
}

void people_page::step(obj_notes& n) {
    if (!n.pick && session.input_state == pad_mode) n.pick = victim;
    if (const heading d = n.pushed(); d != heading::none) n.choose(beside(n.pick, d));
    if (scr_input_mouse_action(mouse_button::left) && n.mo >= victim) n.choose(n.mo);
    if (is_person(n.pick)) read_info[card_at(n.pick)] = info[card_at(n.pick)];
}

// The column is a ring; from it the way leads right into the town. Keys go through all of it, one after the other.
double people_page::beside(double from, heading d) {
    const bool in_column = is_person(from);
    if (!from) return d == heading::back ? last_place : victim;
    switch (d) {
    case heading::right: return in_column ? first_place : std::min<double>(from + 1, last_place);
    case heading::left: return in_column ? from : from == first_place ? victim : from - 1;
    case heading::down: return !in_column ? from : from == victim ? first_person : from == last_person ? victim : from + 1;
    case heading::up: return !in_column ? from : from == victim ? last_person : from == first_person ? victim : from - 1;
    case heading::on: return from < first_person ? first_person : from == last_place ? victim : from + 1;
    case heading::back: return from < first_person ? last_place : from == first_person ? victim : from - 1;
    default: return from;
    }
}

void people_page::draw_face(const obj_notes& n, int card) const {
    const double number = number_of(card);
    const person_card& c = person_cards[card];
    if (!face_is_known(card)) return put_face_in_column(card, n.pick == number ? spr_note_char_thumbs2 : spr_note_char_thumbs, 0);
    if (n.pick == number) return put_face_in_column(card, spr_note_char_thumbs, c.thumb + 3);
    const bool pointed_at = n.mo == number;
    put_face_in_column(card, spr_note_char_thumbs, c.thumb + (pointed_at ? 1 + n.other_drawing() : 0));
    const auto [x, y] = face_in_column(card);
    if (is_new(card)) mark_as_new(x + 29, y - 2, n.other_drawing());
}

void people_page::draw_card(double pick) const {
    if (!is_person(pick)) return;
    const person_card& c = person_cards[card_at(pick)];
    if (!may_be_shown(c)) return;
    keep_hue();                 // photographs do
    draw_person_sheet(0, 0, c, info[card_at(pick)]);
    draw_places_of(c);
    canvas.no_shader();
}

void people_page::draw(const obj_notes& n) const {
    for (int i = 0; i < card_count; ++i) draw_face(n, i);
    draw_card(n.pick);
    draw_map_of_places(n.pick, n.mo, n.other_drawing());

    if (!is_person(n.mo) || n.mo == n.pick) return;              // over the card, on a strip of its own
    const auto [x, y] = face_in_column(card_at(n.mo));
    const std::string& name = uitext[person_cards[card_at(n.mo)].short_name];
    canvas.font(fonts.fontnotessmall);
    canvas.align(across::left, down::middle);
    canvas.colour(ink::paper);
    canvas.alpha(.9);
    canvas.rectangle(x + 31, y - 20, x + 48 + width_of(name), y + 18);
    canvas.alpha(1);
    canvas.colour(ink::dark);
    write_twice(x + 40, y, name, n.other_drawing(), {.angle = 3});
}

}  // namespace

// As large as fits beside the next one.
void put_face_in_column(int card, sprite s, int frame, double alpha) {
    constexpr double size = 1.28;
    const auto [x, y] = face_in_column(card);
    canvas.sprite(s, frame, x, y, {.xscale = size, .yscale = size, .alpha = alpha});
}

std::unique_ptr<notes_page> make_people_page() { return std::make_unique<people_page>(); }
