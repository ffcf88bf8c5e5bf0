#include "game/casefile/notes.h"

#include "game/casefile/tutorial_cards.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/text.h"
#include "game/state/save_manager.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_notes> notes{"obj_notes", {{"page", &obj_notes::page}, {"tutorial_first", &obj_notes::tutorial_first},
    {"t_remember", &obj_notes::t_remember}, {"mo", &obj_notes::mo}, {"pick", &obj_notes::pick}}};

constexpr int dark = rgb(0x2e, 0x2f, 0x2e), grey = rgb(0x6d, 0x75, 0x73), light = rgb(0xc9, 0xcf, 0xc4);

// A page lives in a file of its own, and has its functions here.
struct notes_page {
    int word;
    box tab;
    void (*step)(obj_notes&) = nullptr;         // clicks and keys: what is pointed at becomes what is picked
    void (*draw)(obj_notes&) = nullptr;         // under the tabs; without it, its name alone
};
constexpr notes_page pages[obj_notes::page_count] = {
    {.word = 63, .tab = {214, 191, 574, 271}},
    {.word = 64, .tab = {599, 184, 959, 264}},
    {.word = 65, .tab = {984, 176, 1344, 256}},
    {.word = 66, .tab = {1372, 169, 1732, 250}},
};
constexpr box back_button{1680, 880, 1770, 1000};

bool pointer_on(const box& b) { return scr_input_mouse_over(b.left, b.top, b.right, b.bottom); }

}  // namespace

void scr_notes_mo_sound() {
    constexpr std::array scratches{sound_ui_notes_mo1, sound_ui_notes_mo2, sound_ui_notes_mo3};
    for (sound s : scratches) audio.stop(s);
    audio.play(scratches[random_whole(0, 2)], 1);
}

void obj_notes::create() {
    tutorial_first = card_numbered(state.notes[0]) ? state.notes[0] : 0;
    page = session.remember ? help : std::clamp<int>(state.lastnotespage, people, help);
    unlock_card(tutorial_first);
}

void obj_notes::step() {
    sketch += .1;
    ++seen;
    const bool goes_on = asked_to_go_on();
    if (!tutorial_first) {
        turn_pages();
        if (pages[page].step) pages[page].step(*this);
    }
    if (!goes_on || stage.leaving()) return;
    const int next = page_after(tutorial_first, t_remember);
    if (!next && !t_remember) return leave();
    audio.play(sound_note, 10);
    tutorial_first = next;
    if (!next) t_remember = 0;
    seen = 0;
}

// A card can't be read in a moment: whoever still presses on through a talk doesn't lose it.
bool obj_notes::asked_to_go_on() {
    constexpr int glance = 20;
    const bool clicked = corner.clicked(pointer_on(back_button));
    const bool presses_on = scr_input_check_action(action::pad_a) || scr_input_keyboard_action(key::enter) || scr_input_keyboard_action(key::space);
    const bool confirms = tutorial_first && seen > glance && presses_on;
    return clicked || confirms || scr_input_check_action(action::back);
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
    page = (to + page_count) % page_count;
    pick = 0;
}

void obj_notes::turn_pages() {
    if (scr_input_check_action(action::next_page) || scr_input_keyboard_action(key::right)) return turn_to(page + 1);
    if (scr_input_check_action(action::previous_page) || scr_input_keyboard_action(key::left)) return turn_to(page - 1);

    // Resting the pointer on a tab is enough, but for two: the way from one page to the next leads over them.
    const auto wants_press = [this](int to) { return (page == topics && to == people) || (page == today && to == help); };
    for (int i = 0; i < page_count; ++i)
        if (i != page && points_at(pages[i].tab, i + 1) && (!wants_press(i) || scr_input_mouse_action_held(mouse_button::left)))
            return turn_to(i);
}

bool obj_notes::points_at(const box& what, double id) {
    const bool yes = pointer_on(what);
    if (yes && mo != id) mo = id, scr_notes_mo_sound();
    if (!yes && mo == id) mo = 0;
    return yes;
}

// --- the picture ---------------------------------------------------------------------------------------------------------------------

void obj_notes::draw() {
    canvas.sprite(spr_note_back, 0, -360, 0);
    canvas.align(across::centre, down::top);
    if (const tutorial_card* card = card_numbered(tutorial_first)) return draw_tutorial_card(*card, sketch);
    draw_tabs();
    if (pages[page].draw) pages[page].draw(*this);
    else draw_heading();
}

void obj_notes::draw_tabs() const {
    constexpr int idle = 0, open = 3;
    const bool other_drawing = static_cast<int>(sketch) % 2;
    canvas.font(fonts.fontnotes);
    for (int i = 0; i < page_count; ++i) {
        const double x = (pages[i].tab.left + pages[i].tab.right) / 2, y = (pages[i].tab.top + pages[i].tab.bottom) / 2;
        const bool pointed_at = mo == i + 1 && i != page;
        canvas.sprite(spr_note_tabs, i == page ? open : pointed_at ? 1 + other_drawing : idle, x, y);
        canvas.colour(i == page ? dark : pointed_at ? grey : light);
        const double text_y = y - line_height(canvas.font()) / 2, size = in_chinese() ? 1.1 : 1;
        canvas.text(x, text_y + (pointed_at ? other_drawing : 0), uitext[pages[i].word], {.xscale = size, .yscale = size, .angle = 1});
        if (pointed_at) canvas.text(x - 1, text_y + !other_drawing, uitext[pages[i].word], {.xscale = size, .yscale = size, .angle = 1});
    }
    canvas.colour(white);
    if (session.input_state != pad_mode) return;
    const bool playstation = session.input_gamepad == playstation_signs, nintendo = session.input_gamepad == nintendo_signs;
    const std::array<int, 2> signs = playstation ? std::array{1, 3} : nintendo ? std::array{5, 4} : std::array{0, 2};
    const box& here = pages[page].tab;
    canvas.sprite(spr_note_tab_promts, signs[0], here.left, here.top + 30);
    canvas.sprite(spr_note_tab_promts, signs[1], here.right, here.top + 25);
}

// The page begins under its name.
void obj_notes::draw_heading() const {
    constexpr double middle_of_left_page = 520;
    canvas.font(fonts.fontnotes);
    canvas.colour(dark);
    canvas.text(middle_of_left_page, 310, uitext[pages[page].word], {.angle = 1});
    canvas.colour(white);
    canvas.sprite(spr_note_line, 0, middle_of_left_page, 375);
}

void obj_notes::draw_end() {
    struct meaning { int word; sprite idle, held; };
    constexpr meaning closes{482, spr_note_ui1, spr_note_ui2}, turns{483, spr_note_ui_n1, spr_note_ui_n2};
    constexpr meaning surfs{484, spr_note_ui_s1, spr_note_ui_s2};
    constexpr std::array in_a_dive{3, 4, 5, 22, 23, 24};
    const bool dives = std::count(in_a_dive.begin(), in_a_dive.end(), tutorial_first) != 0;
    const meaning& m = page_after(tutorial_first, t_remember) || t_remember ? turns : dives ? surfs : closes;
    const int frame = session.input_state != pad_mode ? 0 : session.input_gamepad == playstation_signs ? 1 : 2;
    constexpr double room_on_paper = 140;
    const double narrow = std::min(1., room_on_paper / text_width(fonts.fontmelomedium, uitext[m.word]));
    corner.draw({.word = m.word, .idle = m.idle, .frame = frame, .held = m.held, .ink = dark, .held_ink = dark, .held_tint = white,
                 .on_paper = true, .narrow = narrow}, 1730, 960, corner.held());
}
