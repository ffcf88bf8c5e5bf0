// Saves from the middle of scenes, and what a disk may make of them.
#pragma once

#include <cstdint>
#include <deque>
#include <optional>
#include <string>

// Looks at things all over the town, as lines of a scripted play, and keeps what the game saves while he does.
class scene_collector {
public:
    scene_collector(std::string into, std::string steps_folder);
    std::optional<std::string> next_line();

private:
    void go_to_next_room();
    void look_at_next_thing();
    void keep_save();

    std::string folder, steps;
    std::deque<std::string> coming;
    std::deque<std::string> rooms, things;
    std::string looks_at;
    int kept = 0;
};

// The save with a wrong value in one place or some, and what was changed.
struct damage { std::string save, changed; };
damage damaged(const std::string& save, std::uint64_t seed);
