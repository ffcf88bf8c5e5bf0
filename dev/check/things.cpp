#include "dev/check/things.h"

#include "engine/rows.h"

#include <filesystem>
#include <map>
#include <set>

namespace {

namespace fs = std::filesystem;

std::string all_text_in(const std::string& folder) {
    std::string text;
    for (auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) text += read_text(entry.path()).value_or("");
    return text;
}

bool has(const std::string& text, const std::string& part) { return text.find(part) != text.npos; }

}  // namespace

std::vector<std::string> check_things(const std::string& content_folder) {
    const std::string file = content_folder + "/things.tsv";
    const std::string maps = all_text_in(content_folder + "/rooms"), code = all_text_in(content_folder + "/../game");
    std::vector<std::string> faults, told_before;   // by the game, which reads the same table
    std::set<std::string> in_searches;
    read_table(file, told_before, [&](const auto& cells, int) {
        if (cells.size() == 10 && cells[9] != "-") in_searches.insert(cells[0] + "_sw");
    });
    std::map<std::string, std::string> whose;       // by the flag that tells whether it is used up
    read_table(file, told_before, [&](const auto& cells, int row) {
        if (cells.size() != 10) return;
        const std::string& name = cells[0];
        const auto fault = [&](const std::string& what) { faults.push_back(at_row(file, row, what)); };
        const bool story_knows_it = has(code, '"' + name + '"');
        if (!story_knows_it && !has(maps, '"' + name + '"') && !in_searches.contains(name)) fault(name + " stands in no room");

        const std::string flag = cells[7].substr(0, cells[7].find(' '));
        if (const auto [other, is_new] = whose.emplace(flag, name); !is_new) fault(flag + " is the flag of " + other->second);
        const bool means_something_else = has(code, "return " + flag + ';') || has(code, "return state." + flag + ';');
        if (means_something_else && !story_knows_it) fault("the story keeps something else in " + flag);
    });
    return faults;
}
