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
