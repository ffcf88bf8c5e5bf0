#include "game/names.h"

#include "game/casefile/cards.h"
#include "game/common.h"
#include "game/frontend/options.h"
#include "game/interrogation/graph/subjects.h"
#include "game/interrogation/grids.h"
#include "game/interrogation/interview.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/register.h"
#include "game/tools/answers.h"

namespace {

constexpr struct { std::string_view name; int game_session::*number; } session_numbers[] = {
    {"savetype", &game_session::savetype}, {"secondload", &game_session::secondload}, {"continuegame", &game_session::continuegame},
    {"remember", &game_session::remember}, {"ende", &game_session::ende},             {"input_state", &game_session::input_state},
};

int* number_named(std::string_view name) {
    for (const auto& s : session_numbers)
        if (s.name == name) return &(session.*s.number);
    for (const story_flag_facts& f : story_flags())
        if (f.name == name) return &state.knowledge[f.index];
    for (int i = 0; i < card_count; ++i)        // "qn_ken"
        if (person_cards[i].flag == name) return &session.qn[i];
    return name == "secondplay" ? &settings.secondplay : nullptr;
}

room* place_named(std::string_view name) {
    return name == "loader" ? &session.loader : name == "surfroom" ? &state.surfroom : nullptr;
}

int option_named(std::string_view name) {   // menupoints[3]; option::count for others
    int i = 0;
    while (i < option::count && name != "menupoints[" + std::to_string(i) + ']') ++i;
    return i;
}

double marked_option() {                    // by its place in menupoints; -1 for none
    const auto* menu = stage.first<obj_mainmenu>();
    const option_row* row = menu ? menu->selected() : nullptr;
    return row && row->does == option_row::value ? row->setting : -1;
}

std::optional<value> get(std::string_view name) {
    if (const int* number = number_named(name)) return double(*number);
    if (const room* place = place_named(name)) return std::string(place->name());
    if (const int i = option_named(name); i < option::count) return double(settings.menupoints[i]);
    if (name == "ready") return double(prompt_guard::takes_press());
    if (name == "marked_option") return marked_option();
    if (name == "musicgain") return settings.musicgain;
    if (name == "inspect") return state.inspect.kind_name.empty() ? value(state.inspect.code) : value(state.inspect.kind_name);
    if (auto v = state_value(name)) return *v;
    return {};
}

bool set(std::string_view name, const value& v) {
    auto* number = std::get_if<double>(&v);
    auto* text = std::get_if<std::string>(&v);
    if (name == "inspect") return number ? state.inspect = *number : state.inspect = std::string_view(*text), true;
    if (room* place = place_named(name); place && text) return *place = room_named(*text), true;
    if (!number) return false;
    if (int* known = number_named(name)) return *known = static_cast<int>(*number), true;
    if (const int i = option_named(name); i < option::count) {
        settings.menupoints[i] = static_cast<int>(*number);
        return apply_option(static_cast<option::row>(i)), true;
    }
    return set_state_value(name, *number);
}

std::optional<box> cell_of(std::string_view asked) {         // in the questioning's grids: "lake", "glove"
    const auto mark = subject::named(asked);
    if (!mark) return {};
    const bool is_thing = subject::is_thing(*mark);
    if (state.mode != (is_thing ? screen_mode::stuff : screen_mode::topics)) return {};
    const auto [x, y] = centre_of(is_thing ? grid::stuff : grid::topics, is_thing ? subject::item(*mark) + 1 : subject::topic(*mark));
    return box{x, y, x, y};
}

// An option has less and more on both sides of the middle of its values.
std::optional<box> button(std::string_view name, std::string_view of) {
    if (name == "yes" || name == "no") return answer_button(name == "yes");
    if (name == "ask") return cell_of(of);
    const int wanted = option_named(of);
    const auto row = std::find_if(option_rows.begin(), option_rows.end(),
                                  [=](auto& r) { return r.does == option_row::value && r.setting == wanted; });
    if (row == option_rows.end() || !stage.first<obj_mainmenu>()) return {};
    box place = place_of(*row);
    (name == "less" ? place.right : place.left) = options_layout::values_middle + scr_get_horizontal_screen_padding();
    return place;
}

}  // namespace

play_names game_names() {
    play_names names;
    names.get = get;
    names.set = set;
    names.enter = go_to_room;
    names.button = button;
    return names;
}
