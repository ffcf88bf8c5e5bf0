#include "dev/check/words.h"

#include "engine/rows.h"

#include <filesystem>
#include <set>

namespace {

// The signs of controls that a text shows, like [INTERACT]; their order may differ.
std::multiset<std::string> signs_in(const std::string& text) {
    std::multiset<std::string> signs;
    for (std::size_t from = 0, to; (from = text.find('[', from)) != text.npos && (to = text.find(']', from)) != text.npos; from = to)
        signs.insert(text.substr(from, to + 1 - from));
    return signs;
}

}  // namespace

std::vector<std::string> check_words(const std::string& folder) {
    std::vector<std::string> faults;
    std::error_code missing;
    const std::filesystem::directory_iterator files(folder, missing);
    if (missing) return {folder + ": can't be read"};
    for (auto& entry : files) {
        if (entry.path().extension() != ".tsv") continue;
        std::vector<std::string> columns;
        std::set<std::string> numbers;
        const std::string file = entry.path();
        read_rows(file, faults, [&](const std::string& text, int row) {
            const auto cells = cells_of(text);
            if (row == 1) return void(columns = cells);
            const auto fault = [&](const std::string& what) { faults.push_back(at_row(file, row, what)); };
            if (cells.size() != columns.size())
                return fault("a row has " + std::to_string(columns.size()) + " cells, and here are " + std::to_string(cells.size()));
            if (!numbers.insert(cells[0]).second) fault("text " + cells[0] + " is there twice");
            for (std::size_t i = 1; i < cells.size(); ++i) {
                if (cells[i].empty()) fault("nothing stands under " + columns[i]);
                else if (signs_in(cells[i]) != signs_in(cells[1])) fault("other signs of controls under " + columns[i] + " than in English");
            }
        });
    }
    return faults;
}
