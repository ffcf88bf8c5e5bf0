#include "game/casefile/town_map.h"

#include "game/casefile/page.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr int technician = person_count;                         // she has no card
struct sight { int who = nobody; story_flag known{}; };

struct place_on_map {
    int number;
    story_flag known;
    int name;                                                    // in uitext
    area::code pin;
    box where;
    std::array<sight, 3> seen;
};

// In the order of their drawings; where two overlap, the later one is pointed at.
constexpr place_on_map places[] = {
    {26, knows_goodman_house, 154, area::goodman_house, {1615, 687, 1720, 759}, {{{paul, saw_paul_at_goodman_house}, {robin, saw_robin_at_goodman_house}}}},
    {25, knows_caravan, 155, area::caravan, {1527, 721, 1610, 786}, {{{josh, saw_josh_at_caravan}}}},
    {24, knows_seans_house, 156, area::seans_house, {1423, 711, 1519, 797}, {{{olivia, saw_olivia_at_seans_house}, {sean, saw_sean_at_his_house}}}},
    {23, knows_gift_shop, 157, area::gift_shop, {1297, 729, 1367, 780}, {{{josh, saw_josh_at_gift_shop}, {sean, saw_sean_at_gift_shop}}}},
    {22, knows_rebeccas_house, 158, area::crimescene_house, {1211, 670, 1287, 770}, {{{ken, saw_ken_at_rebeccas}, {technician, saw_technician_at_rebeccas}}}},
    {18, knows_suco_house, 159, area::suco_house, {864, 479, 962, 562},
     {{{benji, saw_benji_at_suco_house}, {zach, saw_zach_at_suco_house}, {alex, saw_alex_at_suco_house}}}},
    {19, knows_cade_house, 160, area::cade_house, {955, 568, 1028, 623}, {{{zozi, saw_zozi_at_cade_house}, {eliot, saw_eliot_at_cade_house}}}},
    {20, knows_bar, 161, area::bar, {1010, 611, 1102, 692}, {{{reuben, saw_reuben_at_bar}, {josh, saw_josh_at_bar}, {alex, saw_alex_at_bar}}}},
    {21, knows_hostel, 162, area::hostel, {1115, 645, 1192, 755}, {{{adam, saw_adam_at_hostel}, {sean, saw_sean_at_hostel}}}},
};
constexpr int drawings_of_each = 5;
enum drawing { unknown, known, pointed_at, pointed_at_2, chosen };

int frame_of(const place_on_map& p, int drawing) { return 1 + drawings_of_each * static_cast<int>(&p - places) + drawing; }
bool is_known(const place_on_map& p) { return state.knowledge[p.known] != 0; }

void draw_place(const place_on_map& p, int drawing, double alpha = 1, int tint = white) {
    canvas.sprite(spr_note_map, frame_of(p, drawing), map_x, map_y, {.tint = tint, .alpha = alpha});
}

// --- the corner above the map -------------------------------------------------------------------------------------------

constexpr double corner_x = 1590, corner_y = 282, corner_width = 264;

// Both begin like this; the rows follow below.
double write_title(const std::string& title) {
    canvas.font(fonts.fontnotes);
    canvas.colour(ink::dark);
    canvas.align(across::centre, down::top);
    constexpr double separation = 40;
    canvas.text(corner_x, corner_y, title, {.separation = separation, .width = corner_width, .angle = paper_tilt});
    return corner_y + wrapped_height(canvas.font(), title, corner_width, separation);
}

void write_who_was_seen(const place_on_map& p) {
    constexpr double between = 46;
    double y = write_title(uitext[p.name]) + 2;
    canvas.font(fonts.fontnotessmall);
    canvas.colour(ink::pencil);
    write_on_paper(corner_x, y, uitext[163], corner_width);
    y += 62;
    canvas.align(across::left, down::top);
    for (const sight& s : p.seen) {
        if (s.who != nobody && state.knowledge[s.known] == 1) {
            const person_card* card = card_of_person(s.who);
            if (card) canvas.sprite(spr_note_char_thumbs, card->thumb, corner_x - 70, y);
            else canvas.sprite(spr_note_marry_thumb, 0, corner_x - 70, y);
            write_level(corner_x - 36, y, uitext[card ? card->short_name : 165]);
        }
        y += between;
    }
}

// Above the place, but not beyond the fold, nor on the next house. Down to Sean's that one stands lower and the last one higher:
// there a name begins where its house does.
void write_caption(const place_on_map& p, bool other_drawing) {
    constexpr double right_page = 880, width = 180, seans_house = 1423, air = 8;
    const std::string& name = uitext[p.name];
    canvas.font(fonts.fontnotessmall);
    canvas.colour(ink::dark);
    canvas.align(across::centre, down::bottom);
    const double half = std::min(width, width_of(name)) / 2;
    double x = (p.where.left + p.where.right) / 2, y = p.where.top - air;
    if (p.where.left < seans_house) x = std::max(x, std::max(right_page, p.where.left) + half);
    for (const place_on_map& other : places)
        if (other.where.left > p.where.left && box{x - half, y - 1, x + half, y}.overlaps(other.where)) y = other.where.top - air;
    write_twice(x, y, name, other_drawing, {.separation = 27, .width = width, .angle = paper_tilt});
}

void draw_pin(bool other_drawing) {
    for (const place_on_map& p : places)
        if (p.pin == state.general_location) canvas.sprite(spr_note_pin, other_drawing, (p.where.left + p.where.right) / 2 + 12, p.where.top + 10);
}

void draw_ground() {
    canvas.sprite(spr_note_map, 0, map_x, map_y);
    canvas.sprite(spr_note_map_circle, 0, map_x, map_y);
}

}  // namespace

double place_under_pointer() {
    std::vector<target> found;
    for (const place_on_map& p : places)
        if (is_known(p)) found.push_back({double(p.number), p.where});
    return target_under_pointer(found);
}

void draw_map_of_places(double pick, double mo, bool other_drawing) {
    draw_ground();
    const place_on_map* named = nullptr;
    for (const place_on_map& p : places) {
        if (!is_known(p)) {
            p.number == pick ? draw_place(p, unknown, 1, quorvin_red_color) : draw_place(p, unknown, .5);
        } else if (p.number == pick) {
            draw_place(p, chosen);
            write_who_was_seen(p);
        } else if (p.number == mo) {
            draw_place(p, pointed_at + other_drawing);
            named = &p;
        } else {
            draw_place(p, known);
        }
    }
    draw_pin(other_drawing);
    if (named) write_caption(*named, other_drawing);
    if (pick == 0) write_title(uitext[164]);
}

void draw_known_places() {
    draw_ground();
    for (const place_on_map& p : places) draw_place(p, is_known(p) ? known : unknown, is_known(p) ? 1 : .5);
}

void draw_places_of(const person_card& c) {
    constexpr double between = 40;
    struct row { const place_on_map* place; bool seen_there; };
    std::vector<row> rows;                                       // each has its place for good, whatever is found out first
    for (const place_on_map& p : places) {
        const bool her_own_house = c.who == nobody && p.number == 22;
        const auto* his = std::find_if(p.seen.begin(), p.seen.end(), [&](const sight& s) { return c.who != nobody && s.who == c.who; });
        if (her_own_house || his != p.seen.end()) rows.push_back({&p, her_own_house || state.knowledge[his->known] == 1});
    }
    if (std::ranges::none_of(rows, &row::seen_there)) return;
    double y = write_title(uitext[166]) + 8;
    canvas.colour(ink::pencil);
    canvas.font(fonts.fontnotessmall);
    for (const row& r : rows) {
        if (r.seen_there) write_on_paper(corner_x, y, uitext[r.place->name], corner_width, 0);
        y += between;
    }
}
