#include "engine/rows.h"

#include <algorithm>
#include <fstream>
#include <sstream>

std::string at_row(const std::string& file, int row, const std::string& why) { return file + ':' + std::to_string(row) + ": " + why; }

std::optional<std::string> read_text(const std::string& file) {
    constexpr std::string_view byte_order_mark = "\xEF\xBB\xBF";
    std::ifstream in(file, std::ios::binary);
    if (!in) return {};
    std::ostringstream whole;
    whole << in.rdbuf();
    std::string text = std::move(whole).str();
    if (text.starts_with(byte_order_mark)) text.erase(0, byte_order_mark.size());
    std::erase(text, '\r');
    return text;
}

void read_rows(const std::string& file, std::vector<std::string>& faults, const std::function<void(const std::string&, int)>& use) {
    const auto all = read_text(file);
    if (!all) return faults.push_back(file + ": can't be read");
    std::istringstream in(*all);
    std::string text;
    for (int row = 1; std::getline(in, text); ++row) {
        try {
            if (!text.empty()) use(text, row);
        } catch (const wrong_row& wrong) {
            faults.push_back(at_row(file, row, wrong.why));
        }
    }
}

void read_table(const std::string& file, std::vector<std::string>& faults,
                const std::function<void(const std::vector<std::string>&, int)>& use) {
    bool below_headings = false;
    read_rows(file, faults, [&](const std::string& text, int row) {
        if (text.front() == '#') return;
        if (below_headings) use(cells_of(text), row);
        below_headings = true;
    });
}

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
