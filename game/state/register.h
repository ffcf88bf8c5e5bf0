// The game-state record by name: every field that the save always carries, with its new-game value, the value that a load
// gives it when the save has no such key, and what it can hold where others count on it. The new-game reset, saving,
// loading, scripted plays and the developer's console all read this one list.
#pragma once

#include "game/state/state.h"

#include <optional>
#include <span>
#include <string>
#include <string_view>

struct numbered_row {
    int* (*of)(game_state&) = nullptr;
    int last = 0;
};

struct state_entry {
    std::string_view name;
    int game_state::*one = nullptr;             // a single whole number,
    double game_state::*real = nullptr;         // or a real one,
    numbered_row many = {};                     // or a numbered row, saved from `first` to `last`
    int first = 0, last = many.last;
    double fresh = 0;                           // in a new game
    double missing = 0;                         // after a load that does not find it
    double least = -1e9, most = 1e9;            // codes stay within what others look up by them

    int size() const { return many.of ? last - first + 1 : 1; }
    std::string key(int i) const;               // "day", "knowledge[12]"
    double get(game_state& s, int i) const;
    void set(game_state& s, int i, double v) const;  // cut to what the field can hold
    bool holds(double v) const { return v >= least && v <= most; }
};

std::span<const state_entry> state_register();
std::span<const state_entry> scene_register();           // only in a save made in the middle of a scene,
std::span<const state_entry> interrogation_register();   // or of an interrogation

// One number of the record by its key, such as "day" or "knowledge[9]".
struct state_place {
    const state_entry* entry = nullptr;         // nullptr: there is none by that key
    int index = 0;

    int get() const { return static_cast<int>(entry->get(state, index)); }
    void set(int v) const { entry->set(state, index, v); }
    std::string key() const { return entry->key(index); }
    bool operator==(const state_place&) const = default;
};
state_place place_in_state(std::string_view key);
std::span<const std::string_view> named_places();        // the keys of named_places.inc

std::optional<double> state_value(std::string_view key);
bool set_state_value(std::string_view key, double v);

void scr_tracker();   // a new game: the whole record, and nothing else
