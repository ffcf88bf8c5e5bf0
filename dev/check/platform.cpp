#include "dev/check/platform.h"

#include "engine/rows.h"

#include <algorithm>
#include <filesystem>
#include <nlohmann/json.hpp>

using nlohmann::json;

static void check_table(const std::string& file, std::vector<std::string>& faults) {
    const std::string text = read_text(file).value_or("");
    try {
        const json table = json::parse(text, nullptr, true, true);
        if (!table.is_object()) faults.push_back(file + ": a table stands between { and }");
        for (const auto& [name, v] : table.items())
            if (!v.is_string()) faults.push_back(file + ": \"" + name + "\" has to be followed by a text");
    } catch (const json::parse_error& e) {
        const auto read = text.begin() + static_cast<std::ptrdiff_t>(std::min(e.byte, text.size()));
        const int row = 1 + static_cast<int>(std::count(text.begin(), read, '\n'));
        faults.push_back(at_row(file, row, "nobody can read on here: a comma or a quote is missing or one too many, in this row or above"));
    }
}

std::vector<std::string> check_platform(const std::string& folder) {
    std::vector<std::string> faults;
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        if (entry.path().extension() == ".json") check_table(entry.path(), faults);
    if (missing) faults.push_back(folder + ": can't be read");
    return faults;
}
