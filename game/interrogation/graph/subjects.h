// What the detective can ask people about: the things in his bag and the topics that he has learned. Writers call them by
// these words, with or without "the".
#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>

inline constexpr std::array<std::string_view, 18> things_to_show{       // by state.item
    "the lantern", "the note", "the keys", "the photograph", "the vial", "the mask", "the watch", "the cartridge", "the cat food",
    "the stun gun", "the glove", "the gym bag", "Sean's keys", "the lighter", "the identity card", "the ring", "the cassette",
    "the letter"};
inline constexpr std::array<std::string_view, 31> things_to_ask{        // by state.topic, from 1
    "the vomit", "the footprints", "Adam and Rebecca", "the debts", "the woods", "the framed photograph", "the forest fire",
    "the safe", "the housemate", "Zozi and Reuben", "wine for two", "the broken heart", "the camp", "Kaia", "Gracie",
    "the accident", "Rebecca's parents", "Bombo", "Elisa", "the founders", "the black cat", "moving away", "the lake",
    "the burn marks", "the parcels", "Reuben's guitar", "the still", "the tea", "the five friends", "the party", "the burglary"};

// What was shown or asked goes by its place in a person's record: 2 to 19 the things, 20 to 50 the topics.
namespace subject {
inline constexpr int first_thing = 2, first_topic = 20, last = 50;
constexpr bool is_thing(int mark) { return mark >= first_thing && mark < first_topic; }
constexpr bool is_topic(int mark) { return mark >= first_topic && mark <= last; }
constexpr int of_item(int item) { return first_thing + item; }          // item 0 to 17
constexpr int of_topic(int topic) { return first_topic + topic - 1; }   // topic 1 to 31
constexpr int item(int mark) { return mark - first_thing; }
constexpr int topic(int mark) { return mark - first_topic + 1; }

std::string_view words(int mark);                        // "the burn marks"
std::string name(std::string_view words);                // "burn_marks"
std::optional<int> named(std::string_view name);         // its mark
}  // namespace subject
