#include "game/casefile/person_sheet.h"

#include "game/casefile/page.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

struct sheet {
    double x, y;

    void write(double dx, double dy, const std::string& text) const {
        canvas.text(x + dx, y + dy, text, {.angle = paper_tilt});
    }
    // A line each. The paper of the quick notes is narrow.
    void write_facts(double dx, double dy, const std::string& facts) const {
        constexpr double between = 34, room = 396;
        canvas.text(x + dx, y + dy, facts, {.separation = between, .xscale = squeeze(facts, room), .angle = paper_tilt});
    }
    void put(sprite s, int frame, double dx, double dy) const { canvas.sprite(s, frame, x + dx, y + dy); }
    // A word, and behind it a box that is ticked or not. Answers where its middle is.
    double write_ticked(double dx, double dy, const std::string& text, bool done) const {
        write(dx, dy, text);
        const double box_x = dx + text_width(canvas.font(), text) / 2 + 30, box_y = dy + 22;
        put(spr_note_map_check, done, box_x, done ? box_y + 9 : box_y);
        return box_x;
    }
};

// What a mind asks for, without play: a mark in the colour of the bullet, and its level.
void draw_needs(const sheet& on, const person_card& c, double box_x) {
    constexpr struct { int frame; double dx, dy; } marks[] = {{}, {2, 36, 9}, {4, 46, -8}, {6, 47, -29}, {8, 37, -49}};
    constexpr double needs_y = 690, small = .75;                 // beside their marks, which lie close together
    for (const auto& need : c.needs) {
        if (!need.place) continue;
        const auto& m = marks[need.place];
        on.put(spr_note_map_check, m.frame + (settings.cbmode ? 1 : 0), box_x, needs_y);
        canvas.text(on.x + box_x + m.dx, on.y + needs_y + m.dy, uitext[need.level], {.xscale = small, .yscale = small});
    }
}

}  // namespace

void draw_photograph(double x, double y, const person_card& c) {
    canvas.sprite(spr_note_char, portrait_on(c), x, y);
    if (c.who == nobody || state.currentlyincell != c.who) return;
    canvas.font(fonts.fontnotessmall);
    canvas.colour(white);
    canvas.align(across::centre, down::middle);
    canvas.text(x, y + 59, uitext[149], {.angle = 2});
}

void draw_person_sheet(double x, double y, const person_card& c, const std::string& info) {
    const sheet on{x, y};
    draw_photograph(x + 595, y + 469, c);
    canvas.align(across::centre, down::top);
    canvas.colour(ink::dark);
    canvas.font(fonts.fontnotessmall);
    if (in_chinese()) {                                             // on the photograph's white rim
        const std::string name = latin_name_on(c);
        canvas.text(x + 594, y + 549, name, {.xscale = squeeze(name, 196), .angle = paper_tilt});
    }
    canvas.font(fonts.fontnotes);
    on.write(579, 287, name_on(c));
    const bool is_dead = c.who == nobody || (c.who == sean && state.knowledge[sean_found_dead]);
    if (is_dead) {                                                  // nothing is left to be done
        canvas.colour(ink::pencil);
        canvas.font(fonts.fontnotessmall);
        return on.write_facts(575, 618, info);
    }
    person_record& his = state.person(c.who);
    on.write_ticked(560, 614, uitext[28], his.questioned());
    const double box_x = on.write_ticked(562, 668, uitext[81], his.mind() > 0);
    canvas.colour(ink::pencil);
    canvas.font(fonts.fontnotessmall);
    if (settings.nobsmode && his.mind() == -1) draw_needs(on, c, box_x);
    on.write_facts(581, 734, info);
}
