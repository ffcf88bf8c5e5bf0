// Scripted plays: a text file that plays the game, line by line, without a window and as fast as it can. What the lines
// do stands in tests/plays/README.md.
//
// A play knows by name: `room`, `count(KIND)`, the fields that kinds give out (`obj_crow.hungry`, `obj_crow.alarm[0]`),
// and whatever the game offers through play_names.
#pragma once

#include "engine/stage/kind.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

struct play_names {
    std::function<std::optional<value>(std::string_view name)> get;      // nothing: no such name
    std::function<bool(std::string_view name, const value& v)> set;
    std::function<void(room)> enter;                                     // as the game changes rooms
    std::function<bool(const std::string& file)> shot;                   // saves a picture of this frame
    // Where the room can be clicked now: "yes" and "no" of a question, "less" and "more" of an option. Nothing: it isn't there.
    std::function<std::optional<box>(std::string_view button, std::string_view of)> button;
};

enum class play_result { passed = 0, failed = 1, unreadable = 2 };

// Obeys the file until its end or its first failure, which it tells with file, line, condition and the value found.
play_result run_play(const std::string& file, const play_names& names);
// The same for lines that are thought of one by one, each after the one before has been played.
using next_line = std::function<std::optional<std::string>()>;
play_result run_play(const next_line& next, const play_names& names);
