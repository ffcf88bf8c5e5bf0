#include "game/dialogue/cast.h"

#include "engine/rows.h"
#include "engine/stage/stage.h"

#include <algorithm>

namespace {

struct entrance {
    std::string name;
    std::string kind_name, field;       // a figure; with a field only while that is one of these numbers
    std::vector<double> numbers;
    room in_room;                       // … or a spot in a room, or in a scene
    int in_scene = -1;
    place_on_stage from;                // the figure's place, or the room's corner
};
std::vector<entrance> cast;

double number(const std::string& word) {
    const auto n = number_in<double>(word);
    if (!n) throw wrong_row{'"' + word + "\" is no number"};
    return *n;
}

speaker::spot bubble_of(const std::string& words) {
    constexpr struct { std::string_view words; speaker::spot spot; } bubbles[] = {
        {"", speaker::flexible}, {"goes along", speaker::walking}, {"from the left", speaker::pointing_left},
        {"from the right", speaker::pointing_right}, {"under water", speaker::under_water}};
    for (const auto& b : bubbles)
        if (b.words == words) return b.spot;
    throw wrong_row{"no bubble is called \"" + words + '"'};
}

void read_place(const std::vector<std::string>& words, entrance& e) {
    if (words.empty()) throw wrong_row{"nobody knows where " + e.name + " stands"};
    if (words[0] == "scene" && words.size() == 2) e.in_scene = static_cast<int>(number(words[1]));
    else if (words[0].starts_with("room_")) e.in_room = room_named(words[0]);
    else e.kind_name = words[0];
    if (words[0].starts_with("room_") && !e.in_room) throw wrong_row{"there is no room " + words[0]};
    if (e.kind_name.empty() || words.size() == 1) return;
    e.field = words[1];
    for (std::size_t i = 2; i < words.size(); ++i) e.numbers.push_back(number(words[i]));
}

entrance read_entrance(std::vector<std::string> cells) {
    cells.resize(std::max<std::size_t>(cells.size(), 6));
    entrance e{cells[0]};
    read_place(words_of(cells[1]), e);
    e.from = {number(cells[2]), number(cells[3]), number(cells[4]), bubble_of(cells[5])};
    return e;
}

bool is_meant(const instance& it, const entrance& e) {
    if (e.field.empty()) return true;
    const named_field* f = it.what().field(e.field);
    const value v = f ? f->get(it) : value{};
    return std::holds_alternative<double>(v) && std::count(e.numbers.begin(), e.numbers.end(), std::get<double>(v));
}

const instance* figure_of(const entrance& e) {
    const kind* k = e.kind_name.empty() ? nullptr : kind_named(e.kind_name);
    if (!k) return nullptr;
    const auto found = std::find_if(k->living.begin(), k->living.end(), [&](const instance* it) { return is_meant(*it, e); });
    return found == k->living.end() ? nullptr : *found;
}

}  // namespace

bool in_cast(std::string_view name) {
    return std::any_of(cast.begin(), cast.end(), [=](const entrance& e) { return e.name == name; });
}

std::optional<place_on_stage> find_on_stage(std::string_view name, int scene) {
    for (const entrance& e : cast) {
        if (e.name != name) continue;
        if (e.in_scene == scene || (e.in_room && e.in_room == stage.current_room())) return e.from;
        if (const instance* he = figure_of(e)) return place_on_stage{he->x + e.from.x, he->y + e.from.y, e.from.voice, e.from.bubble};
    }
    return {};
}

std::vector<const instance*> cast_on_stage() {
    std::vector<const instance*> found;
    for (const entrance& e : cast)
        if (const instance* he = figure_of(e)) found.push_back(he);
    return found;
}

std::vector<std::string> read_cast(const std::string& file) {
    cast.clear();
    std::vector<std::string> faults;
    read_table(file, faults, [](const auto& cells, int) { cast.push_back(read_entrance(cells)); });
    return faults;
}
