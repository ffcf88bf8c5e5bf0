// How the two who face each other can stand: content/interrogations/poses.tsv.
#pragma once

#include "game/interrogation/graph/pose_moves.h"
#include "game/state/people.h"

#include <string>
#include <string_view>
#include <vector>

struct figure_pose {
    std::string name;                   // "" where the number stands for nothing
    std::string alone;                  // when he takes it by himself: calm, hostile, any, -
    double from = 0;                    // the frame that it begins with
    std::string sprite;
    std::vector<pose_move> moves;
};

inline constexpr int the_detective = -1;    // the others by their codes, final_confrontation included
inline constexpr int alex_in_towel = final_confrontation + 1, olivia_in_tears = alex_in_towel + 1;  // only what differs

std::optional<int> figure_named(std::string_view name);     // "quorvin", "ken", "final", "alex towel"
const std::vector<figure_pose>& poses_of(int figure);       // by the numbers that saves hold
int pose_named(int figure, std::string_view name);          // -1: he has no such pose
int usual_pose(int figure, bool hostile, int line);         // while he speaks, where nobody has written how; -1: as he stands
std::vector<std::string> read_poses(const std::string& file);
