#include "dev/check/platform.h"

#include "engine/rows.h"
#include "engine/store/json.h"

#include <filesystem>
#include <nlohmann/json.hpp>

using nlohmann::json;

static void check_table(const std::string& file, std::vector<std::string>& faults) {
    const std::string text = read_text(file).value_or("");
    if (const auto fault = fault_in_json(file, text)) return faults.push_back(*fault);
    const json table = json::parse(text, nullptr, false, true);
    if (!table.is_object()) return faults.push_back(file + ": a table stands between { and }");
    for (const auto& [name, v] : table.items())
        if (!v.is_string()) faults.push_back(file + ": \"" + name + "\" has to be followed by a text");
}

std::vector<std::string> check_platform(const std::string& folder) {
    std::vector<std::string> faults;
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        if (entry.path().extension() == ".json") check_table(entry.path(), faults);
    if (missing) faults.push_back(folder + ": can't be read");
    return faults;
}
