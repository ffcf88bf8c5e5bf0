// The game-state record by name: every field that the save always carries, with its new-game value and the value that a
// load gives it when the save has no such key. The new-game reset, saving, loading, scripted plays and the developer's
// console all read this one list.
#pragma once

#include "game/state/state.h"

#include <optional>
#include <span>
#include <string>
#include <string_view>

struct state_entry {
    std::string_view name;
    int game_state::*one = nullptr;             // a single whole number,
    double game_state::*real = nullptr;         // or a real one,
    int* (*many)(game_state&) = nullptr;        // or a numbered row, saved from `first` to `last`
    int first = 0, last = 0;
    double fresh = 0;                           // in a new game
    double missing = 0;                         // after a load that does not find it

    int size() const { return many ? last - first + 1 : 1; }
    std::string key(int i) const;               // "day", "knowledge[12]"
    double get(game_state& s, int i) const;
    void set(game_state& s, int i, double v) const;  // cut to what the field can hold
};

std::span<const state_entry> state_register();

// "day", "knowledge[9]": for plays and the console.
std::optional<double> state_value(std::string_view key);
bool set_state_value(std::string_view key, double v);

void scr_tracker();   // the new-game reset: every field of the register and nothing else
