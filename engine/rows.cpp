#include "engine/rows.h"

#include <algorithm>
#include <sstream>

std::vector<std::string> cells_of(std::string_view row, char between) {
    std::vector<std::string> cells;
    for (std::size_t from = 0; from <= row.size();) {
        const std::size_t end = std::min(row.find(between, from), row.size());
        cells.emplace_back(row.substr(from, end - from));
        from = end + 1;
    }
    return cells;
}

std::vector<std::string> words_of(std::string_view row) {
    std::istringstream in(std::string(row.substr(0, row.find('#'))));
    std::vector<std::string> words;
    for (std::string w; in >> w;) words.push_back(w);
    return words;
}

std::string_view trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\v\f\n";
    const auto first = text.find_first_not_of(blanks);
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(blanks) + 1 - first);
}

std::string with_line_breaks(std::string_view text) {
    std::string all(text);
    for (std::size_t at = 0; (at = all.find("\\n", at)) != all.npos; ++at) all.replace(at, 2, 1, '\n');
    return all;
}
