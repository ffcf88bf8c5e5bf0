// Those who speak in scenes, by names that stay the same wherever they stand: on the street, in a house, in a dream, in the cell.
// content/scenes/cast.tsv has a row for each way in which somebody comes on; the README there tells how.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Whose bubble the next lines stand in, and how it points at him.
namespace speaker {
enum spot { none, thinking, speaking, walking, above, flexible, pointing_left, pointing_right, under_water, last = under_water };
}

struct place_on_stage {
    double x = 0, y = 0;            // his feet, as bubbles know them
    double voice = 1;               // the pitch of his typing
    speaker::spot bubble = speaker::flexible;
};

bool in_cast(std::string_view name);
std::optional<place_on_stage> find_on_stage(std::string_view name, int scene);     // where he is now, if he is there

// What is wrong is told with file and row; the rest can be used.
std::vector<std::string> read_cast(const std::string& file);

// Everybody in this room who has a part in some scene.
struct instance;
std::vector<const instance*> cast_on_stage();
