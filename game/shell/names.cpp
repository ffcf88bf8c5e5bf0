#include "game/shell/names.h"

#include "game/casefile/cards.h"
#include "game/common.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/state/register.h"

namespace {

// The session's values; rooms go by their names.
struct session_name {
    std::string_view name;
    int game_session::*number = nullptr;
    room game_session::*place = nullptr;
};
constexpr session_name session_names[] = {
    {"loader", nullptr, &game_session::loader},
    {"pauseroom", nullptr, &game_session::pauseroom},
    {"savetype", &game_session::savetype},
    {"secondload", &game_session::secondload},
    {"continuegame", &game_session::continuegame},
    {"remember", &game_session::remember},
    {"ende", &game_session::ende},
    {"input_state", &game_session::input_state},
};

int* story_flag_named(std::string_view name) {
    for (const story_flag_facts& f : story_flags())
        if (f.name == name) return &state.knowledge[f.index];
    return nullptr;
}

int* quick_note_named(std::string_view name) {      // "qn_ken"
    for (int i = 0; i < card_count; ++i)
        if (person_cards[i].flag == name) return &session.qn[i];
    return nullptr;
}

int option_named(std::string_view name) {   // menupoints[3]; option::count for others
    int i = 0;
    while (i < option::count && name != "menupoints[" + std::to_string(i) + ']') ++i;
    return i;
}

std::optional<value> get(std::string_view name) {
    for (const session_name& s : session_names)
        if (s.name == name) return s.place ? value(std::string((session.*s.place).name())) : value(double(session.*s.number));
    if (name == "surfroom") return std::string(state.surfroom.name());
    if (const int i = option_named(name); i < option::count) return double(settings.menupoints[i]);
    if (name == "secondplay") return double(settings.secondplay);
    if (name == "musicgain") return settings.musicgain;
    if (name == "inspect") return state.inspect.kind_name.empty() ? value(state.inspect.code) : value(state.inspect.kind_name);
    if (const int* flag = story_flag_named(name)) return double(*flag);
    if (const int* note = quick_note_named(name)) return double(*note);
    if (auto v = state_value(name)) return *v;
    return {};
}

bool set(std::string_view name, const value& v) {
    auto* number = std::get_if<double>(&v);
    auto* text = std::get_if<std::string>(&v);
    for (const session_name& s : session_names) {
        if (s.name != name) continue;
        if (s.place && text) session.*s.place = room_named(*text);
        else if (s.number && number) session.*s.number = static_cast<int>(*number);
        else return false;
        return true;
    }
    if (name == "surfroom" && text) return state.surfroom = room_named(*text), true;
    if (const int i = option_named(name); i < option::count && number) {
        settings.menupoints[i] = static_cast<int>(*number);
        return apply_option(static_cast<option::row>(i)), true;
    }
    if (name == "secondplay" && number) return settings.secondplay = static_cast<int>(*number), true;
    if (name == "inspect") return number ? state.inspect = *number : state.inspect = std::string_view(*text), true;
    if (int* flag = story_flag_named(name); flag && number) return *flag = static_cast<int>(*number), true;
    if (int* note = quick_note_named(name); note && number) return *note = static_cast<int>(*number), true;
    return number && set_state_value(name, *number);
}

}  // namespace

play_names game_names() {
    play_names names;
    names.get = get;
    names.set = set;
    names.enter = go_to_room;
    return names;
}
