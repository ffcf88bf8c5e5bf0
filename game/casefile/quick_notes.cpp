#include "game/casefile/quick_notes.h"

#include "game/casefile/person_sheet.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/room_control.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_quicknotes> quicknotes{"obj_quicknotes", {}, {.rank = -1}};        // the talk below hears what is left

constexpr int fade_lasts = 3;

// Where the cards lie in the middle 1920 of the view.
std::vector<double> columns(int cards) {
    if (cards == 1) return {728};
    if (cards == 2) return {466, 979};
    return {245, 728, 1208};
}

double right_edge() { return view_width() - right_safe_area(); }

void play_once(sound s) {
    if (!audio.playing(s)) audio.play(s, 5);
}

}  // namespace

bool somebody_is_spoken_of() { return std::any_of(session.qn.begin(), session.qn.end(), [](int spoken_of) { return spoken_of; }); }

// --- open and closed -----------------------------------------------------------------------------------------------------

void quick_notes::step() {
    image_timer += .2;
    if (fade > 0 && --fade == 0) state_now = state_now == opening ? shown : closed;

    if (state_now == opening || state_now == shown) {
        const bool pressed = take_any_press();
        if ((pressed && !input.clicked_twice()) || !somebody_is_spoken_of()) close();
    } else if (state_now == closed && somebody_is_spoken_of() && asked_to_open()) {
        if (!input.clicked_twice()) open();
        else use_action(action::confirm);                       // the first half has just closed them
    }
}

// What is spoken behind the cards waits.
bool quick_notes::take_any_press() {
    bool pressed = false;
    for (int any : {action::confirm, action::back, action::pad_x}) {
        pressed = pressed || scr_input_check_action(any);
        use_action(any);
    }
    hold_was_for_moving();
    return pressed;
}

// A mouse that is taken up after a pad counts from its first click on.
bool quick_notes::asked_to_open() const {
    if (session.input_state == pad_mode && scr_input_check_action(action::pad_x)) return true;
    return input.pressed(mouse_button::left) && input.pointer_x > right_edge() - 140 && input.pointer_y < top_safe_area() + 180;
}

void quick_notes::open() {
    state_now = opening, fade = fade_lasts;
    count = std::min<int>(3, std::count(session.qn.begin(), session.qn.end(), 1));
    for (int i = 0; i < card_count; ++i) info[i] = person_cards[i].info();
    play_once(sound_ui_quicknote1);
}

void quick_notes::close() {
    state_now = closing, fade = fade_lasts;
    play_once(sound_ui_quicknote2);
}

// --- the picture -----------------------------------------------------------------------------------------------------------

void quick_notes::draw_dim() const {
    if (state_now == closed || !somebody_is_spoken_of()) return;
    const double alpha = state_now == shown ? 1 : .2 * (state_now == opening ? fade_lasts - fade : fade);
    canvas.stretched(spr_ui_notes_quicknote_overlay, 0, canvas.view_x(), canvas.view_y(), view_width(), view_height(), {.alpha = alpha});
}

void quick_notes::draw() const {
    if (!somebody_is_spoken_of()) return;
    const double left = canvas.view_x() + scr_get_horizontal_screen_padding();
    if (state_now != closed)
        for (double column : columns(count)) canvas.sprite(spr_quicknote_back, state_now == shown, left + column, canvas.view_y() + 127);
    draw_button();
    if (state_now == shown) draw_cards();
}

void quick_notes::draw_button() const {
    const double x = canvas.view_x() + right_edge() - 90, y = canvas.view_y() + top_safe_area() + 100;
    const bool by_pad = session.input_state == pad_mode;
    if (state_now != closed) canvas.sprite(spr_ui_notes_quicknote_open, image_timer, x - 85, y + 61);
    else canvas.sprite(spr_ui_notes_quicknote, image_timer, x, y);
    if (state_now != closed && !by_pad) return;
    constexpr int notes_sign = 11;
    canvas.sprite(by_pad || by_finger() ? session.font_sprites : spr_ui_new_notes, by_pad ? notes_sign : 0, x - 30, y + 40,
                  {.xscale = .5, .yscale = .5, .alpha = .75});
}

void quick_notes::draw_cards() const {
    std::vector<int> about;
    for (int i = 0; i < card_count; ++i)
        if (session.qn[i] == 1) about.push_back(i);
    const std::vector<double> at = columns(count);
    for (std::size_t i = 0; i < at.size() && i < about.size(); ++i) {
        const double x = canvas.view_x() + scr_get_horizontal_screen_padding() + at[i] - 358, y = canvas.view_y() - 54;
        draw_person_sheet(x, y, person_cards[about[i]], info[about[i]]);
    }
    canvas.colour(white);
}
