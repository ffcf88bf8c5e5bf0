#include "dev/check/floors.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <regex>

namespace {

namespace fs = std::filesystem;

// engine/art/, engine/draw/ … game/actions/: the README's row about each house names its floors in `…`.
std::vector<std::string> named_floors(const std::string& home) {
    std::vector<std::string> all;
    const std::regex name("`([a-z]+)`");
    for (const std::string house : {"engine/", "game/"}) {
        std::ifstream readme(home + "/README.md");
        for (std::string row; std::getline(readme, row);)
            for (std::sregex_iterator i(row.begin(), row.end(), name), end; row.starts_with("| `" + house) && i != end; ++i)
                all.push_back(house + i->str(1) + '/');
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
    const std::regex include("#include \"(.*)\".*");
    for (const char* house : {"/engine", "/game"}) {
        for (auto& entry : fs::recursive_directory_iterator(home + house)) {
            if (!entry.is_regular_file()) continue;
            const std::string file = entry.path().lexically_relative(home).generic_string();
            const int floor = floor_of(file, all);
            if (floor == none && std::count(file.begin(), file.end(), '/') > 1) faults.push_back(file + ": README.md doesn't name its floor");
            std::ifstream in(entry.path());
            std::smatch found;
            std::string row;
            for (int number = 1; floor != none && std::getline(in, row); ++number)
                if (std::regex_match(row, found, include) && floor_of(found[1], all) > floor)
                    faults.push_back(file + ':' + std::to_string(number) + ": includes " + found.str(1) + " from a floor above");
        }
    }
    return faults;
}
