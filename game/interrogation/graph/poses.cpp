#include "game/interrogation/graph/poses.h"

#include "engine/handles.h"
#include "engine/rows.h"

#include <algorithm>
#include <array>
#include <optional>

namespace {

std::array<std::vector<figure_pose>, olivia_in_tears + 2> poses;     // the detective's first

}  // namespace

std::optional<int> figure_named(std::string_view name) {
    if (name == "quorvin") return the_detective;
    if (name == "final") return final_confrontation;
    if (name == "alex towel") return alex_in_towel;
    if (name == "olivia cry") return olivia_in_tears;
    for (int p = 0; p < person_count; ++p)
        if (person_table[p].name == name) return p;
    return {};
}

const std::vector<figure_pose>& poses_of(int figure) { return poses.at(figure + 1); }

int pose_named(int figure, std::string_view name) {
    const auto& all = poses_of(figure);
    const auto found = std::find_if(all.begin(), all.end(), [&](const figure_pose& p) { return p.name == name; });
    return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

// He keeps it for a line or two.
int usual_pose(int figure, bool hostile, int line) {
    std::vector<int> fitting;
    const auto& all = poses_of(figure);
    for (std::size_t i = 0; i < all.size(); ++i)
        if (all[i].alone == "any" || all[i].alone == (hostile ? "hostile" : "calm")) fitting.push_back(static_cast<int>(i));
    constexpr unsigned lines_each = 3, mixes = 2654435761u;
    return fitting.empty() ? -1 : fitting[line / lines_each * mixes / 65536 % fitting.size()];
}

std::vector<std::string> read_poses(const std::string& file) {
    poses = {};
    std::vector<std::string> faults;
    read_table(file, faults, [&](const std::vector<std::string>& cells, int row) {
        const auto figure = figure_named(cells[0]);
        const auto number = cells.size() < 7 ? std::nullopt : number_in<int>(cells[1]);
        if (!figure || !number || *number < 0 || *number > 10)
            throw wrong_row{"a pose has a person, a number up to 10, a name, when he takes it, a first frame, a sprite, its moves"};
        if (!sprite_named(cells[5])) faults.push_back(at_row(file, row, "there is no sprite " + cells[5]));
        const auto moves = read_moves(cells[6]);
        if (!moves) faults.push_back(at_row(file, row, "nobody can move like this: " + cells[6]));
        auto& his = poses[*figure + 1];
        his.resize(std::max<std::size_t>(his.size(), *number + 1));
        his[*number] = {cells[2], cells[3], number_in<double>(cells[4]).value_or(0), cells[5], moves.value_or(std::vector<pose_move>{})};
    });
    return faults;
}
