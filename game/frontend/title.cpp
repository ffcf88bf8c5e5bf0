#include "game/common.h"
#include "game/frontend/confirmation.h"
#include "game/platform/store.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/save_manager.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/shell/textures.h"
#include "game/shell/title_backdrop.h"
#include "game/state/state.h"

namespace {

// The title: the game's name comes up, the pictures of the first places are fetched, and then there is a menu.
struct obj_titlescreen : instance {
    enum title_state { name_comes_up, loading, prompt, menu, leaving } current_state = name_comes_up;
    int hovered_option = -1;             // a row of the menu
    confirmation popup;

    void create() override;
    void begin_step() override { hears.begin_frame(); }
    void step() override;
    void end_step() override { hears.end_frame(); }
    void draw() override;

private:
    enum row { new_game, continue_game, options, leave };
    std::vector<row> rows;
    menu_input hears;
    double logo = 0;                     // its frame
    int _loading_loop = 0;               // frames of waiting
    int redlight = -1000;                // frames; above 0 the night turns red

    void enter(title_state next);
    int usual_row() const { return session.continuegame ? 1 : 0; }      // whoever has a saved game goes on with it
    void choose_row();
    void run_menu();
    void pick(row which);
    void answer();
    void leave_for_game(bool new_one);
    void open_options();

    void draw_waiting() const;
    void draw_menu();
};
const kind_entry<obj_titlescreen> titlescreen{"obj_titlescreen", {{"current_state", &obj_titlescreen::current_state},
    {"hovered_option", &obj_titlescreen::hovered_option}}};

constexpr double first_row = 690, row_height = 90, bar_height = 8, beside_bars = 210;
constexpr int delete_question = 514, exit_question = 515;
constexpr int too_short_to_tell = 10, longest_wait = 20 * frames_a_second;   // frames, for pictures that may never come

void obj_titlescreen::create() {
    session.uiside = 0;
    scr_store_may_ask_to_continue(true);
    rows = {new_game, options, leave};
    if (session.continuegame) rows.insert(rows.begin() + 1, continue_game);
    stage.view.x = stage.view.y = 0;
    if (audio.playing(sound_titleloop)) {
        audio.gain(session.music1, settings.musicgain);      // whoever comes back from the first screen of a new game hears it fade
    } else {
        audio.stop(session.music1);
        session.music1 = audio.play(sound_titleloop, {.priority = 5, .loop = true, .gain = settings.musicgain});
    }
    if (session.titletooptions) logo = 15;
    else audio.play(sound_title_hit, 10);
    scr_texture_preload({"street", "world_basic", "world_quorvin_and_dadar"});
}

// --- what happens --------------------------------------------------------------------------------------------------------

void obj_titlescreen::enter(title_state next) {
    current_state = next;
    hears.accept();
}

bool any_control_pressed() {
    for (int slot = 0; slot < input.pads(); ++slot)
        if (input.any_pad_button_pressed(slot)) return true;
    return input.any_key_pressed() || input.pressed(mouse_button::left);
}

void obj_titlescreen::step() {
    const bool wants_out = scr_input_keyboard_action(key::escape);
    backdrop.drift();
    switch (current_state) {
        case name_comes_up:
            logo += 0.5;
            if (logo <= 15) break;
            current_state = loading;
            [[fallthrough]];
        case loading:
            if (!preloaded_textures_ready() && ++_loading_loop < longest_wait) break;
            if (_loading_loop == longest_wait) log_line("The pictures of the first places don't come: the title goes on without them");
            scr_texture_preload({"main_ui", "notes_tutorials", "inventory", "stuff", "topics"});
            enter(session.titletooptions ? menu : prompt);
            break;
        case prompt:
            if (session.continuegame && scr_store_asks_to_continue()) return leave_for_game(false);
            if (hears.resting() || !any_control_pressed()) break;
            audio.play(sound_ui_forward, 10);
            enter(menu);
            if (wants_out) popup.ask(exit_question, confirmation::yes, hears);
            break;
        case menu: run_menu(); break;
        case leaving: break;
    }
}

void obj_titlescreen::choose_row() {
    const int count = static_cast<int>(rows.size());
    if (session.input_state == pad_mode) {
        if (hovered_option < 0) hovered_option = usual_row();
    } else if (hears.pointing) {
        const int before = std::exchange(hovered_option, -1);
        for (int i = 0; i < count; ++i)
            if (scr_input_mouse_over(0, first_row + row_height * i, view_width(), first_row + row_height * (i + 1))) hovered_option = i;
        if (hovered_option >= 0 && hovered_option != before) scr_uiside();
    }
    if (hears.up) hovered_option = (std::max(hovered_option, 0) + count - 1) % count;
    if (hears.down) hovered_option = (hovered_option + 1) % count;
    if (hears.up || hears.down) hears.moved();
}

void obj_titlescreen::run_menu() {
    if (popup.open()) {
        if (session.input_state == mouse_mode) hovered_option = -1;
        popup.listen(hears);
        if (hears.chosen()) answer();
    } else {
        choose_row();
        if (hears.chosen() && hovered_option >= 0) pick(rows[hovered_option]);
        else if (hears.chosen() && !hears.pointing) hovered_option = usual_row();      // Enter, and nothing was marked
    }
    if (!hears.backed()) return;
    audio.play(sound_ui_forward, 10);
    hears.accept();
    if (popup.open()) popup.close();
    else popup.ask(exit_question, confirmation::yes, hears);
}

void obj_titlescreen::pick(row which) {
    audio.play(sound_ui_forward, 10);
    hears.accept();
    if (which == options) open_options();
    else if (which == leave) popup.ask(exit_question, confirmation::yes, hears);
    else if (which == new_game && session.continuegame) popup.ask(delete_question, confirmation::no, hears);
    else leave_for_game(which == new_game);
}

void obj_titlescreen::answer() {
    if (popup.marked == confirmation::none) return;
    const int question = popup.question;
    audio.play(sound_ui_forward, 10);
    hears.accept();
    popup.close();
    if (popup.marked == confirmation::no) return;
    if (question == exit_question) machine.quit = true;
    else leave_for_game(true);
}

void obj_titlescreen::leave_for_game(bool new_one) {
    current_state = leaving;             // the music fades on the screens that follow
    scr_store_may_ask_to_continue(false);
    audio.stop(sound_hellloop);
    session.titletooptions = 0;
    session.is_new_game = new_one;
    if (new_one) {
        session.continuegame = 1;
        draw_blade();
        SaveGameData(new_game_save);     // the record is fresh since the start
        for (int card = 1; card <= 4; ++card) scr_store_start_activity(card);
        scr_store_enable_activity(4);
    }
    go_to_room(room_loading);
}

void obj_titlescreen::open_options() {
    session.titletooptions = 1;
    go_to_room(room_pause_menu);
}

// --- how it looks --------------------------------------------------------------------------------------------------------

void draw_line(double middle, const std::string& text, double scale = 1) {
    write_level(view_width() / 2, middle, text, scale * title_scale(), scale * title_scale());
}

// The dots come one by one; the word stands still.
void draw_loading(int frames) {
    const std::string& word = uitext[485];
    const int dots = (frames % 45 + 14) / 15;
    canvas.align(across::left);
    write_level(view_width() / 2 - width_of(word + "...") * title_scale() / 2, 780, word + std::string(dots, '.'), title_scale(), title_scale());
}

void obj_titlescreen::draw() {
    if (current_state == leaving) return;
    backdrop.draw();
    if (++redlight > 0) {
        constexpr int night = rgb(0x17, 0x19, 0x18), red = rgb(0xe2, 0x3c, 0x4c);
        canvas.alpha(redlight / 1000.);
        canvas.rectangle(0, 0, view_width(), view_height(), night, night, red, red);
    }
    canvas.colour(white);
    canvas.alpha(.8);
    canvas.align(across::centre, down::top);
    current_state == menu ? draw_menu() : draw_waiting();
    canvas.alpha(1);
}

// Whoever has plugged one in holds it: it has had nothing to press yet.
bool a_pad_is_there() {
    for (int slot = 0; slot < input.pads(); ++slot)
        if (input.connected(slot)) return true;
    return false;
}

void obj_titlescreen::draw_waiting() const {
    canvas.sprite(spr_logo1, std::min(logo, 15.), scr_get_horizontal_screen_padding(), 400);
    canvas.font(fonts.fontmelomedium);
    constexpr int any_key = 486, any_button = 555, tap = 556;
    if (current_state == prompt) draw_line(780, uitext[a_pad_is_there() ? any_button : by_finger() ? tap : any_key]);
    else if (_loading_loop > too_short_to_tell) draw_loading(_loading_loop);
}

void obj_titlescreen::draw_menu() {
    canvas.sprite(spr_logo2, 0, scr_get_horizontal_screen_padding(), 400);
    canvas.font(fonts.font_main);
    canvas.align(across::left);
    scr_draw_text(16, view_height() - 42, "v1.4.12 | Release");

    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre);
    constexpr int labels[]{487, 489, 490, 536};
    for (int i = 0; i < static_cast<int>(rows.size()); ++i) {
        const double top = first_row + row_height * i, bottom = top + row_height;
        const bool chosen = i == hovered_option && !popup.open();
        draw_line((top + bottom) / 2, uitext[labels[rows[i]]], chosen ? 1.15 : 1);
        if (!chosen) continue;
        for (double y : {top, bottom - bar_height}) canvas.rectangle(beside_bars, y, view_width() - beside_bars, y + bar_height);
    }
    popup.draw();
}

}  // namespace
