// Reading what a service answers: whatever is missing or of another kind reads as nothing.
#pragma once

#include "engine/store/json.h"

inline std::string text_in(const flat_record& event, std::string_view key) {
    const auto found = event.find(key);
    const auto* s = found == event.end() ? nullptr : std::get_if<std::string>(&found->second);
    return s ? *s : "";
}
inline double number_in_event(const flat_record& event, std::string_view key, double otherwise = 0) {
    const auto found = event.find(key);
    const auto* n = found == event.end() ? nullptr : std::get_if<double>(&found->second);
    return n ? *n : otherwise;
}
inline bool says_yes(const flat_record& event, std::string_view key) { return number_in_event(event, key) != 0; }
