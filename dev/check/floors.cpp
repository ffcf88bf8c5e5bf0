#include "dev/check/floors.h"

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>

namespace {

namespace fs = std::filesystem;

// What stands after the first `mark` in a row and before the next one; the row goes on after that.
std::string next_between(std::string& row, char mark) {
    const std::size_t from = row.find(mark), to = from == row.npos ? from : row.find(mark, from + 1);
    const std::string found = to == row.npos ? "" : row.substr(from + 1, to - from - 1);
    row.erase(0, to == row.npos ? to : to + 1);
    return found;
}

// engine/art/, engine/draw/ … game/actions/: the README's row about each house names its floors in `…`.
std::vector<std::string> named_floors(const std::string& home) {
    std::vector<std::string> all;
    for (const std::string house : {"engine/", "game/"}) {
        std::ifstream readme(home + "/README.md");
        for (std::string row; std::getline(readme, row);) {
            if (!row.starts_with("| `" + house)) continue;
            while (!row.empty())
                if (const std::string name = next_between(row, '`'); !name.empty() && std::all_of(name.begin(), name.end(), ::islower))
                    all.push_back(house + name + '/');
        }
    }
    return all;
}

constexpr int none = -1;                // beside the floors, as game/common.h
int floor_of(const std::string& file, const std::vector<std::string>& floors) {
    const auto found = std::find_if(floors.begin(), floors.end(), [&](const std::string& f) { return file.starts_with(f); });
    return found == floors.end() ? none : static_cast<int>(found - floors.begin());
}

}  // namespace

std::vector<std::string> check_floors(const std::string& home) {
    std::vector<std::string> faults;
    const std::vector<std::string> all = named_floors(home);
    for (const char* house : {"/engine", "/game"}) {
        for (auto& entry : fs::recursive_directory_iterator(home + house)) {
            if (!entry.is_regular_file()) continue;
            const std::string file = entry.path().lexically_relative(home).generic_string();
            const int floor = floor_of(file, all);
            if (floor == none && std::count(file.begin(), file.end(), '/') > 1) faults.push_back(file + ": README.md doesn't name its floor");
            std::ifstream in(entry.path());
            std::string row;
            for (int number = 1; floor != none && std::getline(in, row); ++number) {
                const std::string other = row.starts_with("#include \"") ? next_between(row, '"') : "";
                if (floor_of(other, all) > floor) faults.push_back(file + ':' + std::to_string(number) + ": includes " + other + " from a floor above");
            }
        }
    }
    return faults;
}
