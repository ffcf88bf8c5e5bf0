#include "game/state/game_save.h"

#include "game/common.h"
#include "game/state/register.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"

namespace {

// Who is saved in the middle of a scene, and by which fields. Their kinds give these out by name.
struct saved_field {
    const char* name;
    const char* key = nullptr;          // where it isn't KIND.FIELD
};
struct saved_instance {
    const char* kind_name;
    std::vector<saved_field> fields;
};
const saved_instance scene_cast[] = {
    {"obj_quorvin", {{"x"}, {"dir"}, {"sprite_index"}, {"image_index"}, {"image_speed"}, {"control"}, {"inspection"}, {"s_alph"}}},
    {"obj_dadar", {{"x"}, {"dir"}, {"sprite_index"}, {"image_index"}, {"image_speed"}, {"movelock"}}},
    {"obj_dadar_ps", {{"x"}, {"sprite_index"}, {"image_index"}, {"image_speed"}, {"tasktrigger"}, {"recap"}, {"trainingtrigger"},
                      {"stand"}, {"highlight"}}},
    {"obj_dialoge", {{"scene_trigger", "scene_trigger"}, {"next", "next"}, {"sb_time", "sb_time"}, {"alarm[0]"}}},
};

std::string key_of(const saved_instance& who, const saved_field& f) {
    return f.key ? f.key : std::string(who.kind_name) + "." + f.name;
}

std::optional<value> read_field(const instance& it, std::string_view name) {
    if (name == "alarm[0]") return double(int(it.alarm[0]));
    if (const named_field* f = it.what().field(name)) return f->get(it);
    log_once(std::string(it.kind_name()) + " has to give out its field " + std::string(name) + ": without it no scene can be saved");
    return {};
}

void write_field(instance& it, std::string_view name, const value& v) {
    if (name == "alarm[0]") it.alarm[0] = std::get<double>(v);
    else it.what().field(name)->set(it, v);
}

void write_entries(flat_record& into, std::span<const state_entry> entries) {
    for (const state_entry& e : entries)
        for (int i = e.first; i <= e.last; ++i) into[e.key(i)] = e.get(state, i) * session.blade;
}

void write_scene(flat_record& into) {
    for (const saved_instance& who : scene_cast)
        if (const instance* it = stage.first(who.kind_name))
            for (const saved_field& f : who.fields)
                if (auto v = read_field(*it, f.name)) {
                    if (auto* number = std::get_if<double>(&*v)) *number *= session.blade;
                    into[key_of(who, f)] = *v;
                }
    const bool named = !state.inspect.kind_name.empty();
    into["inspect_is_string"] = named * session.blade;
    if (named) into["inspect"] = state.inspect.kind_name;
    else into["inspect"] = state.inspect.code * session.blade;
    write_entries(into, scene_register());
}

// The end of a case has saved a new game, which begins with its intro.
room room_to_continue_in() {
    return stage.current_room() == room_resolution ? room_newgame_intro : stage.current_room();
}

// A save as it was read, its numbers unmasked.
class saved_game {
public:
    explicit saved_game(const flat_record& r) : save(r) {
        if (auto* n = find<double>("blade")) blade = *n;
    }
    double factor() const { return blade; }

    std::optional<double> number(std::string_view key) const {
        auto* n = find<double>(key);
        if (!n || !std::isfinite(*n / blade)) return {};
        return *n / blade;
    }
    std::string text(std::string_view key) const {
        auto* t = find<std::string>(key);
        return t ? *t : "";
    }
    bool has(std::string_view key) const { return save.contains(key); }

    // How it goes on, if it does.
    std::optional<saved_place> place() const {
        if (!masked_as_it_says()) return {};
        const long kind = std::lround(std::clamp(number("savetype").value_or(0), -1e3, 1e3));
        if (kind < 0) return saved_place{new_game_save, {}};
        room where = room_named(text("room"));
        if (!can_continue_in(where) && kind == interrogation_save) where = room_interrogation;      // there is no other for it
        if (!can_continue_in(where)) return {};
        if (kind == scene_save && can_restore_scene_in(where)) return saved_place{scene_save, where};
        if (kind == interrogation_save && where == room_interrogation) return saved_place{interrogation_save, where};
        return saved_place{place_save, where};
    }

private:
    // One number is known beforehand: a game that can go on says so with 1. Otherwise the factor is damaged, and with it all.
    bool masked_as_it_says() const {
        if (!std::isfinite(blade) || blade <= 0) return false;
        const double continues = number("continue").value_or(0);
        return continues == 0 || std::abs(continues - 1) < 1e-6;
    }
    template <class T> const T* find(std::string_view key) const {
        auto found = save.find(key);
        return found == save.end() ? nullptr : std::get_if<T>(&found->second);
    }
    const flat_record& save;
    double blade = 1;
};

// All of these values, or nothing.
std::optional<std::vector<double>> read_entries(const saved_game& save, std::span<const state_entry> entries) {
    std::vector<double> read;
    for (const state_entry& e : entries) {
        auto v = save.number(e.name);
        if (!v || !e.holds(*v)) return {};
        read.push_back(*v);
    }
    return read;
}

void apply_entries(std::span<const state_entry> entries, const std::vector<double>& values) {
    for (std::size_t i = 0; i < values.size(); ++i) entries[i].set(state, 0, values[i]);
}

// What would hold the player, or can't be.
bool makes_sense(std::string_view field, double v) {
    constexpr struct { std::string_view name; double least, most; } limits[] = {
        {"control", 0, 1}, {"inspection", 0, 1}, {"s_alph", 0, 1}, {"movelock", 0, 1}, {"image_speed", -10, 10},
        {"scene_trigger", -1, 9999}, {"next", 0, 9999}, {"sb_time", 0, 30}, {"alarm[0]", -1, 900},
    };
    if (field == "x") return v >= 0 && v <= stage.room_width();
    if (field == "dir") return std::abs(v) == 1;
    const auto limit = std::find_if(std::begin(limits), std::end(limits), [=](auto& l) { return l.name == field; });
    return limit == std::end(limits) ? std::abs(v) <= 1e5 : v >= limit->least && v <= limit->most;
}

std::optional<value> read_saved_field(const saved_game& save, const saved_instance& who, const saved_field& f) {
    const std::string key = key_of(who, f);
    if (std::string_view(f.name) == "sprite_index") {
        const std::string name = save.text(key);
        if (!sprite_named(name)) return {};
        return name;
    }
    auto v = save.number(key);
    if (!v || !makes_sense(f.name, *v)) return {};
    return *v;
}

std::optional<busy_marker> read_marker(const saved_game& save) {
    busy_marker marker;
    if (save.number("inspect_is_string").value_or(0) != 0) {
        marker = std::string_view(save.text("inspect"));
        if (!kind_named(marker.kind_name)) return {};
    } else {
        auto code = save.number("inspect");
        if (!code) return {};
        marker = *code;
    }
    return marker;
}

struct field_to_write { instance* who; const char* field; value v; };

// Somebody who is here but not in the save stays as the room has placed him.
std::optional<std::vector<field_to_write>> read_cast(const saved_game& save) {
    std::vector<field_to_write> read;
    for (const saved_instance& who : scene_cast) {
        instance* it = stage.first(who.kind_name);
        if (!it || std::none_of(who.fields.begin(), who.fields.end(), [&](auto& f) { return save.has(key_of(who, f)); })) continue;
        for (const saved_field& f : who.fields) {
            auto v = read_saved_field(save, who, f);
            if (!v || !read_field(*it, f.name)) return {};
            read.push_back({it, f.name, *v});
        }
    }
    return read;
}

}  // namespace

std::string scr_save(save_kind kind) {
    flat_record r;
    write_entries(r, state_register());
    r["blade"] = session.blade;
    r["savetype"] = int(kind) * session.blade;
    r["continue"] = session.continuegame * session.blade;
    r["surfroom"] = std::string(state.surfroom.name());
    if (kind != new_game_save) r["room"] = std::string(room_to_continue_in().name());
    if (kind == scene_save) write_scene(r);
    if (kind == interrogation_save) write_entries(r, interrogation_register());
    return write_record(r);
}

std::optional<saved_place> scr_load(const flat_record& r) {
    const saved_game save(r);
    const auto place = save.place();
    if (!place) return {};
    state = {};
    for (const state_entry& e : state_register())
        for (int i = e.first; i <= e.last; ++i) {
            auto v = save.number(e.key(i));
            e.set(state, i, v && e.holds(*v) ? *v : e.missing);
        }
    state.surfroom = room_named(save.text("surfroom"));
    if (!can_return_to(state.surfroom)) state.surfroom = room_street;
    session.blade = save.factor();
    session.savetype = place->kind;
    return place;
}

bool scr_load_continue_data(const flat_record& r) {
    const saved_game save(r);
    session.continuegame = save.place() && save.number("continue").value_or(0) != 0;
    if (session.continuegame) session.blade = save.factor();
    return session.continuegame;
}

bool scr_load2(const flat_record& r) {
    const saved_game save(r);
    auto place = save.place();
    if (!place || place->kind != scene_save) return false;
    auto cast = read_cast(save);
    auto marker = read_marker(save);
    auto values = read_entries(save, scene_register());
    if (!cast || !marker || !values) return false;
    for (auto& [who, field, v] : *cast) write_field(*who, field, v);
    state.inspect = *marker;
    apply_entries(scene_register(), *values);
    return true;
}

bool scr_load3(const flat_record& r) {
    const saved_game save(r);
    auto place = save.place();
    if (!place || place->kind != interrogation_save) return false;
    auto values = read_entries(save, interrogation_register());
    if (!values) return false;
    apply_entries(interrogation_register(), *values);
    if (state.tensionswitch == 2) state.tensionswitch = 1;
    return true;
}
