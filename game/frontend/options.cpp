#include "game/frontend/options.h"

#include "game/frontend/web_pages.h"
#include "game/platform/store.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/shell/title_backdrop.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_mainmenu> mainmenu{"obj_mainmenu", {{"noresume", &obj_mainmenu::noresume},
    {"current_selection", &obj_mainmenu::current_selection}}};

constexpr int title_question = 518, reset_question = 519;

box around(double x, double y, double half) { return {x - half, y - half, x + half, y + half}; }

bool pointer_on(const box& b) { return scr_input_mouse_over(b.left, b.top, b.right, b.bottom); }

}  // namespace

// A window that the display has no room for is made smaller: the menu shows the largest one that fits.
static int largest_window() {
    int largest = 1;
    for (int size = 1; size <= most_of(option::window_size); ++size)
        if (window_of(size).width <= machine.display_width && window_of(size).height <= machine.display_height) largest = size;
    return largest;
}

int value_of(const option_row& row) {
    const int chosen = settings.menupoints[row.setting];
    return row.setting == option::window_size ? std::min(chosen, largest_window()) : chosen;
}
bool can_go_down(const option_row& row) { return value_of(row) > least_of(row.setting); }
bool can_go_up(const option_row& row) {
    return value_of(row) < (row.setting == option::window_size ? largest_window() : most_of(row.setting));
}

// A sign that leads nowhere isn't shown.
bool obj_mainmenu::offers(const option_row& row) const {
    switch (row.does) {
    case option_row::resume: return !noresume;
    case option_row::privacy: return has_web_page("privacy");
    case option_row::achievements: return has_achievement_screen();
    default: return row.setting != option::interactables_button || session.input_state != pad_mode;    // no button of a pad does that
    }
}

// The device may change while the menu is open.
void obj_mainmenu::list_rows() {
    const option_row* const chosen = selected();
    listed_for = session.input_state;
    available_settings.clear();
    current_selection = -1;
    for (const option_row& row : option_rows) {
        if (!offers(row)) continue;
        if (&row == chosen) current_selection = static_cast<int>(available_settings.size());
        available_settings.push_back(&row);
    }
}

box place_of(const option_row& row) {
    using namespace options_layout;
    const double p = scr_get_horizontal_screen_padding();
    box place = {rows_left + p, row.y, rows_left + rows_width + p, row.y + row_height};
    constexpr double beside_arrow = 40;          // a finger isn't that exact
    if (row.does == option_row::value) place.right += beside_arrow;
    if (row.x) place = around(row.x + p, row.y, 32);
    if (row.does == option_row::resume) place.right = row.x + p + 50 + text_width(fonts.fontmelomedium, uitext[row.label]);
    return place;
}

void obj_mainmenu::create() {
    noresume = session.titletooptions;
    list_rows();
    if (!noresume) audio.play(music_pause, {.priority = 3, .loop = true, .gain = settings.musicgain});
    stage.view.x = stage.view.y = 0;
    if (session.input_gamepad) current_selection = selected_before = 0;
}

void obj_mainmenu::begin_step() {
    if (listed_for != session.input_state) list_rows();
    hears.begin_frame(selected() && selected()->setting == option::input_type);
    const double middle = options_layout::values_middle + scr_get_horizontal_screen_padding();
    mouse_on_left = scr_input_mouse_at_left(middle);
    mouse_on_right = scr_input_mouse_at_right(middle);
}

void obj_mainmenu::end_step() { hears.end_frame(); }

void obj_mainmenu::step() {
    backdrop.drift();
    wiggle = std::max(0., wiggle - 0.00625);
    if (popup.open()) {
        popup.listen(hears);
        if (hears.chosen()) answer();
    } else {
        select();
        if (selected()) act(*selected());
    }
    if (stage.leaving()) return;

    if (hears.backed() && popup.open()) audio.play(sound_ui_forward, 10), hears.accept(), popup.close();
    else if (hears.backed() || (hears.menu && !noresume) || clicked_beside()) noresume ? back_to_title() : resume();
}

void obj_mainmenu::select() {
    const int count = static_cast<int>(available_settings.size());
    if (session.input_state == pad_mode) {
        if (current_selection < 0) current_selection = selected_before = 0;
    } else if (hears.pointing) {
        std::vector<target> rows;
        for (int i = 0; i < count; ++i) rows.push_back({i + 1., place_of(*available_settings[i])});
        current_selection = static_cast<int>(target_under_pointer(rows)) - 1;
    }
    if (hears.up) current_selection = (std::max(current_selection, 0) + count - 1) % count;
    if (hears.down) current_selection = (current_selection + 1) % count;
    if (hears.up || hears.down) hears.moved();

    if (current_selection == selected_before) return;
    selected_before = current_selection;
    icon_frame = 0;
    if (selected() && selected()->does == option_row::resume) return;
    audio.play(sound_ui_side, 5);
    wiggle = 0.025;
}

void obj_mainmenu::act(const option_row& row) {
    if (row.does == option_row::value) return change(row);
    icon_frame += 0.05;
    if (!hears.confirm) return;
    hears.accept();
    switch (row.does) {
        case option_row::reset: return ask(reset_question);
        case option_row::main_menu: return noresume ? back_to_title() : ask(title_question);
        case option_row::resume: return resume();
        case option_row::privacy: open_web_page("privacy"); break;
        case option_row::achievements: scr_store_show_achievements(); break;
        case option_row::value: break;
    }
    audio.play(sound_ui_forward, 10);
}

void obj_mainmenu::change(const option_row& row) {
    const bool clicked = scr_input_mouse_action(mouse_button::left);
    const bool raise = (hears.right || (clicked && mouse_on_right)) && can_go_up(row);
    const bool lower = (hears.left || (clicked && mouse_on_left)) && can_go_down(row);
    if (raise == lower) return;
    settings.menupoints[row.setting] = value_of(row) + (raise ? 1 : -1);
    apply_option(row.setting);
    audio.play(sound_ui_soft_click, 10);
    hears.moved();
    if (row.setting == option::window_mode || row.setting == option::window_size) hears.window_changes();
}

// --- questions -----------------------------------------------------------------------------------------------------------

void obj_mainmenu::ask(int question) {
    audio.play(sound_ui_forward, 10);
    popup.ask(question, question == reset_question ? confirmation::no : confirmation::yes, hears);
}

void obj_mainmenu::answer() {
    if (popup.marked == confirmation::none) return;
    const bool to_title = popup.question == title_question;
    audio.play(sound_ui_forward, 10);
    hears.accept();
    popup.close();
    if (popup.marked == confirmation::no) return;
    if (to_title) back_to_title();
    else reset();
}

void obj_mainmenu::reset() {
    scr_set_default_language();
    apply_option(option::language);
    for (const option_facts& o : option_table) {
        if (!o.put_back) continue;
        settings.menupoints[o.which] = o.first;
        apply_option(o.which);
    }
}

// --- ways out ------------------------------------------------------------------------------------------------------------

void obj_mainmenu::room_end() { SaveGameSettingsData(); }   // also when the window is closed

bool obj_mainmenu::clicked_beside() const {
    const double x = stage.pointer_x, p = scr_get_horizontal_screen_padding();
    const bool beside = x < options_layout::clipboard_left + p || x > options_layout::clipboard_right + p;
    const bool on_icon = pointer_on(place_of(*available_settings.back()));   // it hangs there
    return scr_input_mouse_action(mouse_button::left) && !input.clicked_twice() && beside && !on_icon && !popup.covers(x, stage.pointer_y);
}

void obj_mainmenu::resume() {
    audio.stop(music_pause);
    audio.play(sound_ui_forward, 10);
    return_from_overlay();
}

void obj_mainmenu::back_to_title() {
    if (noresume) {
        audio.play(sound_ui_forward, 10);
        return go_to_room(room_title);
    }
    session.ende = 1;                    // the room beneath ends the play as soon as it wakes
    return_from_overlay();
}
