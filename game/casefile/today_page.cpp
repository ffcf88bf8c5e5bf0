// Where things stand: the day, who sits in the cell, what the partner and the laboratory are at, what may be searched, how good
// the bullets are. And he can wait here until the day is over, or, who plays once more, for a later one.
#include "game/casefile/cards.h"
#include "game/casefile/case_file.h"
#include "game/casefile/notes.h"
#include "game/casefile/page.h"
#include "game/casefile/person_sheet.h"
#include "game/casefile/town_map.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/hours.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"

namespace {

constexpr double earlier = 5, wait_button = 6, later = 7;
constexpr target controls[] = {{earlier, {388, 344, 431, 410}}, {wait_button, {442, 336, 641, 409}}, {later, {651, 339, 683, 405}}};
constexpr int enough = 120;                 // the button has been held for so long
constexpr int last_day = 5, day_names = 168, tonight = 177;

// Out in the town and in its houses: where the evening can find him.
bool can_wait_in(room r) {
    constexpr room nobody_waits_in[] = {room_policestation, room_overlook, room_sucohouse_zachs_room};
    return can_restore_scene_in(r) && std::ranges::count(nobody_waits_in, r) == 0;
}
bool may_wait() { return state.day > 0 && state.day <= last_day && can_wait_in(stage.beneath()); }

class today_page : public notes_page {
public:
    double under_pointer() const override;
    void step(obj_notes& n) override;
    void draw(const obj_notes& n) const override;
    void turned_away() override { let_go(); }

private:
    bool offers(double c) const;
    void change_day(obj_notes& n);
    void hold_button(obj_notes& n);
    void wait_it_out();
    void let_go() { held = false, audio.stop(sound_firestorm); }
    void draw_wait_row(const obj_notes& n) const;

    int until = 0;                          // the day that he waits for, 0 the end of this one
    int pressed_for = 0;
    bool held = false;
    int says_hold = 0;                      // after a mere click: so many frames more
    double stepped = 0;                     // the arrow that was pressed last,
    int gives_way = 0;                      // … for so many frames more. Meanwhile nothing here takes a press
};

// --- waiting ------------------------------------------------------------------------------------------------------------

// Whoever has finished a case may pass whole days over.
bool today_page::offers(double c) const {
    if (!may_wait()) return false;
    if (c == wait_button) return true;
    if (!settings.secondplay) return false;
    return c == earlier ? until > 0 : until < last_day && state.day != last_day;
}

double today_page::under_pointer() const {
    std::vector<target> offered;
    for (const target& c : controls)
        if (offers(c.number)) offered.push_back(c);
    return target_under_pointer(offered);
}

void today_page::step(obj_notes& n) {
    if (!may_wait()) return;
    change_day(n);
    hold_button(n);
}

void today_page::change_day(obj_notes& n) {
    gives_way = std::max(0, gives_way - 1);
    const heading d = n.pushed();
    const bool clicked = !gives_way && scr_input_mouse_action(mouse_button::left);
    const bool back = d == heading::left || d == heading::back || (clicked && n.mo == earlier);
    const bool on = d == heading::right || d == heading::on || (clicked && n.mo == later);
    const int tomorrow = state.day + 1;
    if (back && offers(earlier)) until = until == tomorrow ? 0 : until - 1;
    else if (on && offers(later)) until = until == 0 ? tomorrow : until + 1;
    else return;
    if (held) let_go();
    stepped = back ? earlier : later, gives_way = 5;
    says_hold = 0;
    audio.stop(sound_ui_forward);
    audio.play(sound_ui_forward, 3);
}

// It has to be held for a second and a half: a whole day is not to be lost by a slip.
void today_page::hold_button(obj_notes& n) {
    constexpr int begins = 30, falls_from = 80, reading_time = 120;
    const bool clicked = scr_input_mouse_action(mouse_button::left);
    const bool pressed = !gives_way && (clicked ? n.mo == wait_button : scr_input_check_action(action::confirm));
    if (pressed) {
        held = true;
        pressed_for = std::max(pressed_for, begins);
        audio.play(sound_firestorm, 3, true);
    }
    says_hold = std::max(0, says_hold - 1);
    if (held && !scr_input_check_action_held(action::confirm)) let_go(), says_hold = reading_time;
    if (held) pressed_for += pressed ? 1 : 2;
    else pressed_for = n.mo == wait_button ? std::max(0, std::min(pressed_for, falls_from) - 2) : 0;
    if (pressed_for >= enough) wait_it_out();
}

void today_page::wait_it_out() {
    let_go();
    state.time = 0;
    skipto = until;
    state.wait = 0;
    audio.play(sound_resume, 10);
    return_from_overlay();
}

// --- the picture --------------------------------------------------------------------------------------------------------

constexpr double left = 280, cell_x = 538, cell_y = 562;

void write_row(double x, double y, const std::string& text, double room) {
    canvas.align(across::left, down::top);
    canvas.font(fonts.fontnotes);
    canvas.colour(ink::dark);
    write_on_paper(x, y, text, room);
}

void write_day() {
    if (state.day < 0 || state.day > last_day) return;
    const std::string& today = uitext[day_names + state.day];
    write_row(left, 276, today, 250);
    constexpr int days_left = 174, left_on_first_day = 153, none_left = 175;
    if (state.day == 0) return;
    write_row(left + 270, 271, uitext[days_left] + uitext[state.day == last_day ? none_left : left_on_first_day + 1 - state.day], 290);
}

// What waiting costs: the rest of the day.
void write_price(double x, double y) {
    canvas.colour(quorvin_red_color);
    canvas.align(across::left, down::top);
    write_level(x, y, '-' + hours_and_minutes(minutes_left(std::max(0., state.time))));
}

constexpr double still_reads_well = .75;            // of its width

// In smaller letters where it is much too long, rather than in very narrow ones.
double fitted(const std::string& text, double room) {
    canvas.font(fonts.fontnotes);
    if (squeeze(text, room) < still_reads_well) canvas.font(fonts.fontnotessmall);
    return squeeze(text, room);
}

void today_page::draw_wait_row(const obj_notes& n) const {
    constexpr double middle = 540, y = 372;
    canvas.colour(ink::dark);
    canvas.align(across::left, down::top);
    if (!may_wait()) {
        constexpr int not_here = 241, what_tonight_is_for = 557;
        const std::string& instead = uitext[state.day == 0 ? what_tonight_is_for : not_here];
        return write_level(216, y, instead, fitted(instead, 600));
    }
    write_level(212, y, uitext[176], fitted(uitext[176], settings.secondplay ? 168 : 220));

    const bool under = n.mo == wait_button || session.input_state == pad_mode;
    if (pressed_for) {
        canvas.colour(held ? ink::dark : ink::light);
        canvas.alpha(held ? .35 : .8);
        const box& b = controls[1].where;                        // from both ends, until they meet
        const double filled = (b.right - b.left) / 2 * pressed_for / enough;
        canvas.rectangle(b.left, b.top, b.left + filled, b.bottom);
        canvas.rectangle(b.right - filled, b.top, b.right, b.bottom);
        canvas.alpha(1);
    }
    const double leans = held ? random_between(-1, 1) : !gives_way ? 0 : stepped == earlier ? 4 : -4, size = under || held ? 1 : .95;
    canvas.sprite(spr_note_wait, 0, middle, y, {.xscale = size, .yscale = size, .angle = leans, .alpha = under || held ? 1 : .7});
    for (double c : {earlier, later}) {
        if (!offers(c)) continue;
        const bool pushed = gives_way && c == stepped;
        const int idle = c == earlier ? 1 : 4, lit = n.mo == c && !pushed ? 1 + n.other_drawing() : 0;
        canvas.sprite(spr_note_wait, idle + lit, middle + (!pushed ? 0 : c == earlier ? -7 : 7), y);
    }

    canvas.colour(under ? ink::dark : ink::grey);
    canvas.align(across::centre, down::top);
    canvas.font(fonts.fontnotes);
    constexpr int is_to_be_held = 523;
    const std::string &when = uitext[until ? day_names + until : tonight], &hold = uitext[is_to_be_held];
    const auto write = [&](const std::string& text, double lower = 0, double size = 1) {
        write_level(middle, y + lower, text, size * squeeze(text, 178 / size), size);
    };
    if (held) {
        canvas.align(down::middle);
        canvas.text(middle, y, when, {.xscale = squeeze(when, 178), .angle = random_between(-2, 4)});
        canvas.align(down::top);
    } else if (says_hold) {
        write(hold);
    } else if (!under) {
        write(when);
    } else if (const std::string both = when + " (" + hold + ')'; squeeze(both, 178) >= still_reads_well) {
        write(both);                                        // Chinese is short
    } else {
        write(when, -14, .7), write('(' + hold + ')', 14, .7);
    }
    const double beside = offers(later) ? 140 : 110;
    const bool by_pad = session.input_state == pad_mode;
    if (!until && (under || says_hold)) write_price(middle + beside + (by_pad ? 72 : 22), y);
    if (by_pad) canvas.sprite(session.font_sprites, 0, middle + beside, y - 28, {.xscale = .6, .yscale = .6});
}

void draw_cell() {
    const person_card* c = card_of_person(state.currentlyincell);
    if (state.currentlyincell == nobody || !c) return;
    draw_photograph(cell_x, cell_y, *c);
    write_row(left, 712, uitext[178] + uitext[c->short_name], 540);
}

void write_task(int face, double y, const std::string& text) {
    canvas.sprite(spr_note_faces, face, left - 16, y + 26);
    canvas.align(across::left, down::top);
    canvas.font(fonts.fontnotes);
    canvas.colour(ink::dark);
    canvas.text(left + 24, y, text, {.separation = 44, .width = 530, .angle = paper_tilt});
}

void write_who_is_at_work() {
    constexpr int partner = 0, laboratory = 1, evening_off = 6, at_the_lab = 36;
    constexpr int names_in_lab[] = {15, 16, 17, 18, 19, 21, 22, 23, 24, 25, 27, 29, 30, 31, 32, 33, 34, 35};
    if (state.currenttask >= 0) write_task(partner, 784, uitext[std::min(state.currenttask, evening_off)]);
    for (std::size_t i = 0; i < std::size(names_in_lab); ++i)
        if (state.lab[i] > lab_work::none && state.lab[i] < lab_work::given_back)
            return write_task(laboratory, 906, uitext[at_the_lab] + between_words() + uitext[names_in_lab[i]]);
}

void draw_stamp(double x, double y) {
    constexpr double size = .8, above = 30;
    const std::string& searched = uitext[180];
    canvas.font(fonts.fontnotessmall);
    canvas.align(across::centre, down::top);
    const double wide = size * squeeze(searched, 110);
    canvas.colour(ink::paper);                           // roofs are as dark as the word
    write_edge(x, y - above, searched, wide, size);
    canvas.sprite(spr_note_map_sw_alreadysearched, 0, x, y);
    canvas.colour(quorvin_red_color);
    write_level(x, y - above, searched, wide, size);
}

void draw_warrants() {
    struct house { story_flag warrant; int arrow; double x, y; };
    constexpr house houses[] = {{warrant_suco_house, 0, 921, 504}, {warrant_cade_house, 1, 976, 584}, {warrant_seans_house, 5, 1456, 744},
                                {warrant_caravan, 6, 1587, 764}, {warrant_goodman_house, 7, 1660, 716}};
    bool any = false;
    for (const house& h : houses) {
        const int so_far = state.knowledge[h.warrant];
        if (so_far == warrant::searched) draw_stamp(h.x, h.y);
        if (so_far == warrant::none || so_far == warrant::searched) continue;
        canvas.sprite(spr_note_map_sw_arrows, h.arrow, map_x, map_y);
        any = true;
    }
    if (!any) return;
    constexpr double y = 430;
    canvas.sprite(spr_note_sw, 0, map_x, y);
    canvas.font(fonts.fontnotessmall);
    canvas.colour(ink::dark);
    canvas.align(across::centre, down::top);
    write_level(map_x, y, uitext[179], squeeze(uitext[179], 165));
}

// Their levels mean nothing to him before he has won his first: in the first mind.
void draw_bullets() {
    if (state.person(ken).mind() <= 0 && state.day == 0) return;
    struct bullet { int level, first_mark; };
    const bullet bullets[] = {{state.farbe1level, 8}, {state.farbe2level, 11}, {state.farbe3level, 5}, {state.farbe4level, 2}};
    constexpr double x = 1010, y = 930;
    constexpr int lowest = 2;
    keep_hue();
    for (const bullet& b : bullets)
        if (b.level > lowest) canvas.sprite(spr_note_mindbullets, b.first_mark + std::min(b.level, 5) - lowest - 1, x, y);
    canvas.sprite(spr_note_mindbullets, settings.cbmode ? 1 : 0, x, y);
    canvas.no_shader();
}

void today_page::draw(const obj_notes& n) const {
    canvas.sprite(spr_note_police, 0, 530, 670);
    write_day();
    draw_wait_row(n);
    draw_cell();
    write_who_is_at_work();
    draw_known_places();
    draw_warrants();
    draw_bullets();
}

}  // namespace

std::unique_ptr<notes_page> make_today_page() { return std::make_unique<today_page>(); }
