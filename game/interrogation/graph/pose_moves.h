// How a pose moves, as content/interrogations/poses.tsv writes it down: what a frame of the game does to the frame of its picture.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct pose_clock {
    double frame = 0;                   // of the picture; its whole part is seen
    double timer = 0;                   // frames since the pose began
    int rounds = 0;                     // how often a pose that goes round a few times still does
};

// One part between two semicolons.
struct pose_move {
    struct condition {
        bool of_timer = false;
        enum { below, up_to, from, above, not_at } how = below;
        double bound = 0;
    };
    struct ring { double reached, back, timer = -1; bool twice = false; };

    std::vector<condition> when;
    double step = 0;
    std::optional<double> set, otherwise;
    std::optional<ring> loop;
    std::vector<std::pair<double, double>> at;      // on the timer, and the frame that comes then
    std::optional<std::pair<double, double>> timer_back;
    std::string looks_like;             // another pose of the same figure
};

std::optional<std::vector<pose_move>> read_moves(std::string_view text);    // nothing: it makes no sense

// One frame. Returns the pose that it looks like now, "" for itself.
std::string_view move_on(const std::vector<pose_move>& moves, pose_clock& clock);
