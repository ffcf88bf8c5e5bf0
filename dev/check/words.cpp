#include "dev/check/words.h"

#include "engine/draw/text.h"
#include "engine/rows.h"
#include "game/shell/language.h"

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
    std::vector<std::string> columns{"number"};
    for (int l = english; l <= last_language; ++l) columns.emplace_back(language_code(language_number(l)));
    if (missing) return {folder + ": can't be read"};
    for (auto& entry : files) {
        if (entry.path().extension() != ".tsv") continue;
        std::set<std::string> numbers;
        const std::string file = entry.path();
        read_rows(file, faults, [&](const std::string& text, int row) {
            const auto cells = cells_of(text);
            if (row == 1) return;                    // the game looks at it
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

std::vector<std::string> check_letters(const std::string& folder) {
    constexpr char32_t damaged = 0xfffd;
    std::vector<std::string> faults;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        const std::string file = entry.path(), ending = entry.path().extension();
        if (ending != ".txt" && ending != ".tsv") continue;
        read_rows(file, faults, [](const std::string& text, int) {
            for (std::size_t at = 0; at < text.size();)
                if (next_character(text, at) == damaged) throw wrong_row{"a letter is damaged: save the file as UTF-8"};
        });
    }
    return faults;
}
