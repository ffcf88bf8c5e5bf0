// What the detective can ask people about: the things in his bag and the topics that he has learned. Writers call them by
// these words, with or without "the".
#pragma once

#include <optional>
#include <string>
#include <string_view>

inline constexpr std::string_view things_to_show[]{              // by state.item
#define thing(name, words) words,
#include "game/state/things.inc"
#undef thing
};
inline constexpr std::string_view things_to_ask[]{               // by state.topic, from 1
#define topic(name, words) words,
#include "game/state/topics.inc"
#undef topic
};

// What was shown or asked goes by its place in a person's record: 2 to 19 the things, 20 to 50 the topics.
namespace subject {
inline constexpr int first_thing = 2, first_topic = 20, last = 50;
constexpr bool is_thing(int mark) { return mark >= first_thing && mark < first_topic; }
constexpr bool is_topic(int mark) { return mark >= first_topic && mark <= last; }
constexpr int of_item(int item) { return first_thing + item; }          // thing::…
constexpr int of_topic(int topic) { return first_topic + topic - 1; }   // topic::…
constexpr int item(int mark) { return mark - first_thing; }
constexpr int topic(int mark) { return mark - first_topic + 1; }

std::string_view words(int mark);                        // "the burn marks"
std::string name(std::string_view words);                // "burn_marks"
std::optional<int> named(std::string_view name);         // its mark
}  // namespace subject
