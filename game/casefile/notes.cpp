#include "game/casefile/notes.h"

#include "game/casefile/remembered_dreams.h"
#include "game/casefile/tutorial_cards.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/save_manager.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_notes> notes{"obj_notes", {{"page", &obj_notes::page}, {"tutorial_first", &obj_notes::tutorial_first},
    {"t_remember", &obj_notes::t_remember}, {"mo", &obj_notes::mo}, {"pick", &obj_notes::pick}}};

struct tab { int word; box where; };
constexpr tab tabs[obj_notes::page_count] = {
    {63, {214, 191, 574, 271}}, {64, {599, 184, 959, 264}}, {65, {984, 176, 1344, 256}}, {66, {1372, 169, 1732, 250}}};
constexpr box back_button{1680, 880, 1770, 1000};

bool pointer_on(const box& b) { return scr_input_mouse_over(b.left, b.top, b.right, b.bottom); }

}  // namespace

void scr_notes_mo_sound() {
    constexpr std::array scratches{sound_ui_notes_mo1, sound_ui_notes_mo2, sound_ui_notes_mo3};
    for (sound s : scratches) audio.stop(s);
    audio.play(scratches[random_whole(0, 2)], 1);
}

// A card can't be read in a moment: whoever still presses on, through a talk or along the way, doesn't lose it.
constexpr int time_to_read = 40;

void obj_notes::create() {
    pages = {make_people_page(), make_topics_page(), make_today_page(), make_help_page()};
    pointer_x = input.pointer_x, pointer_y = input.pointer_y;
    tutorial_first = card_numbered(state.notes[0]) ? state.notes[0] : 0;
    page = std::clamp<int>(state.lastnotespage, people, help);
    guard.begin(tutorial_first ? time_to_read : prompt_guard::nothing_to_read);
    unlock_card(tutorial_first);
    if (!session.remember) return;
    const int row = wake_from_remembered_dream();
    page = help;
    if (session.input_state == pad_mode) mo = row;
}

void obj_notes::step() {
    sketch += .1;
    const bool goes_on = asked_to_go_on();
    if (!tutorial_first) use_notebook();
    if (!goes_on || stage.leaving()) return;
    const int next = page_after(tutorial_first, t_remember);
    if (!next && !t_remember) return leave();
    audio.play(sound_note, 10);
    tutorial_first = next;
    if (!next) t_remember = 0;
    guard.begin(next ? prompt_guard::a_glance : prompt_guard::nothing_to_read);
}

bool obj_notes::asked_to_go_on() {
    guard.listen();
    const bool clicked = corner.clicked(pointer_on(back_button));
    const bool presses_on = scr_input_check_action(action::pad_a) || scr_input_keyboard_action(key::enter) || scr_input_keyboard_action(key::space);
    return clicked || (tutorial_first && presses_on) || scr_input_check_action(action::back);
}

void obj_notes::leave() const {
    audio.play(sound_resume, 10);
    if (stage.beneath()) return return_from_overlay();
    if (!LoadGameData(0)) go_to_room(room_title);       // nothing lies beneath: back to where the game was saved
}

// --- pages ---------------------------------------------------------------------------------------------------------------------------

void obj_notes::turn_to(int to) {
    audio.stop(sound_note);
    audio.play(sound_note, 3);
    pages[page]->turned_away();
    page = (to + page_count) % page_count;
    pick = mo = 0;
    rests = has_turned;
}

void obj_notes::use_notebook() {
    if (scr_input_check_action(action::next_page) || scr_input_keyboard_action(key::right)) turn_to(page + 1);
    else if (scr_input_check_action(action::previous_page) || scr_input_keyboard_action(key::left)) turn_to(page - 1);
    else if (session.input_state != pad_mode) follow_pointer();
    else if (page != help) mo = 0;                                   // where the pointer was left
    pages[page]->step(*this);
}

// Resting the pointer on a tab is enough, but for two: the way from one page to the next leads over them. What it only crosses on
// its way to a face or a topic stays shut. Who goes by keys isn't led away by where the pointer was left.
void obj_notes::follow_pointer() {
    constexpr int settles = 8;
    const bool moved = input.pointer_x != pointer_x || input.pointer_y != pointer_y;
    const bool held = scr_input_mouse_action_held(mouse_button::left);
    pointer_x = input.pointer_x, pointer_y = input.pointer_y;
    rests = moved ? 0 : rests + 1;

    int tab = 0;
    for (int i = 0; i < page_count; ++i)
        if (i != page && pointer_on(tabs[i].where)) tab = i + 1;
    if (moved || held) point_at(tab ? tab : pages[page]->under_pointer());
    const bool wants_press = (page == topics && tab - 1 == people) || (page == today && tab - 1 == help);
    if (tab && (held || (rests == settles && !wants_press))) turn_to(tab - 1);
}

heading obj_notes::pushed() {
    constexpr int slow_press = 12, until_again = 5;
    const bool up = scr_input_up_ui() || scr_input_up_d_pad(), down = scr_input_down_ui() || scr_input_down_d_pad();
    const bool by_pad = session.input_state == pad_mode;
    const heading d = by_pad && (scr_input_right_ui() || scr_input_right_d_pad()) ? heading::right
                      : by_pad && (scr_input_left_ui() || scr_input_left_d_pad()) ? heading::left
                      : up ? (by_pad ? heading::up : heading::back)
                      : down ? (by_pad ? heading::down : heading::on) : heading::none;
    const bool goes_on = std::exchange(last_push, d) == d;
    if (d == heading::none || (goes_on && alarm[0] > 0)) return heading::none;
    alarm[0] = goes_on ? until_again : slow_press;
    return d;
}

void obj_notes::choose(double number) {
    if (number == pick && session.input_state != pad_mode) return;       // a push that leads nowhere is heard, too
    const sound chosen = session.input_state == pad_mode ? sound_ui_side : sound_ui_forward;
    audio.stop(chosen);
    audio.play(chosen, 3);
    pick = number;
}

void obj_notes::point_at(double number) {
    if (number && number != mo) scr_notes_mo_sound();
    mo = number;
}

void obj_notes::show_card(int number) {
    tutorial_first = number;
    t_remember = 1;
    guard.begin(prompt_guard::a_glance);
}

// --- the picture ---------------------------------------------------------------------------------------------------------------------

void obj_notes::draw() {
    canvas.sprite(spr_note_back, 0, -360, 0);
    canvas.align(across::centre, down::top);
    if (const tutorial_card* card = card_numbered(tutorial_first)) return draw_tutorial_card(*card, sketch);
    draw_tabs();
    pages[page]->draw(*this);
    canvas.colour(white);
}

void obj_notes::draw_tabs() const {
    constexpr int idle = 0, open = 3;
    const bool other_drawing = static_cast<int>(sketch) % 2;
    canvas.font(fonts.fontnotes);
    for (int i = 0; i < page_count; ++i) {
        const double x = (tabs[i].where.left + tabs[i].where.right) / 2, y = (tabs[i].where.top + tabs[i].where.bottom) / 2;
        const bool pointed_at = mo == i + 1 && i != page;
        canvas.sprite(spr_note_tabs, i == page ? open : pointed_at ? 1 + other_drawing : idle, x, y);
        canvas.colour(i == page ? ink::dark : pointed_at ? ink::grey : ink::light);
        const double text_y = y - line_height(canvas.font()) / 2, size = in_chinese() ? 1.1 : 1;
        canvas.text(x, text_y + (pointed_at ? other_drawing : 0), uitext[tabs[i].word], {.xscale = size, .yscale = size, .angle = 1});
        if (pointed_at) canvas.text(x - 1, text_y + !other_drawing, uitext[tabs[i].word], {.xscale = size, .yscale = size, .angle = 1});
    }
    canvas.colour(white);
    if (session.input_state != pad_mode) return;
    const bool playstation = session.input_gamepad == playstation_signs, nintendo = session.input_gamepad == nintendo_signs;
    const std::array<int, 2> signs = playstation ? std::array{1, 3} : nintendo ? std::array{5, 4} : std::array{0, 2};
    const box& here = tabs[page].where;
    canvas.sprite(spr_note_tab_promts, signs[0], here.left, here.top + 30);
    canvas.sprite(spr_note_tab_promts, signs[1], here.right, here.top + 25);
}

void obj_notes::draw_end() {
    struct meaning { int word; sprite idle, held; };
    constexpr meaning closes{482, spr_note_ui1, spr_note_ui2}, turns{483, spr_note_ui_n1, spr_note_ui_n2};
    constexpr meaning surfs{484, spr_note_ui_s1, spr_note_ui_s2};
    constexpr std::array in_a_dive{3, 4, 5, 22, 23, 24};
    const bool dives = std::count(in_a_dive.begin(), in_a_dive.end(), tutorial_first) != 0;
    const meaning& m = page_after(tutorial_first, t_remember) || t_remember ? turns : dives ? surfs : closes;
    const int frame = session.input_state != pad_mode ? 0 : session.input_gamepad == playstation_signs ? 1 : 2;
    constexpr double room_on_paper = 124;
    const bool still_to_be_read = tutorial_first && !prompt_guard::takes_press();
    const double narrow = std::min(1., room_on_paper / text_width(fonts.fontmelomedium, uitext[m.word]));
    corner.draw({.word = m.word, .idle = m.idle, .frame = frame, .held = m.held, .ink = ink::dark, .held_ink = ink::dark, .held_tint = white,
                 .on_paper = true, .narrow = narrow, .low = (1 + narrow) / 2}, 1730, 960, corner.held(), still_to_be_read ? .3 : 1);
}
