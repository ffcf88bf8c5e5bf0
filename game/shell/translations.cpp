#include "game/shell/translations.h"

#include "engine/log.h"
#include "engine/rows.h"

#include <algorithm>
#include <filesystem>
#include <iterator>
#include <utility>

namespace {

void read_file(const std::string& file, std::vector<translated_line>& lines, std::vector<std::string>& faults) {
    std::string passage, remarks;
    const auto begun = lines.size();
    read_rows(file, faults, [&](const std::string& text, int row) {
        const std::string_view words = trimmed(text);
        const bool open = lines.size() > begun && lines.back().row == row - 1 && lines.back().passage == passage;
        if (words.empty()) return;
        if (words.front() == '#') {
            remarks += std::string(words) + '\n';
        } else if (text.front() != ' ' && text.front() != '\t') {
            const auto heading = words_of(words);
            passage = heading[0] + (heading.size() > 1 ? ' ' + heading[1] : "");
        } else if (words.front() != '=') {
            lines.push_back({passage, with_line_breaks(words), "", std::exchange(remarks, ""), file, row});
            if (passage.empty()) throw wrong_row{"no heading stands above this line"};
        } else if (open) {
            lines.back().words = with_line_breaks(trimmed(words.substr(1)));
        } else {
            throw wrong_row{"a translation stands below the English line that it translates"};
        }
    });
}

}  // namespace

std::vector<translated_line> read_translations(const std::string& folder, language_number l, std::vector<std::string>& faults) {
    std::vector<std::string> files;
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder + '/' + std::string(language_code(l)), missing))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    std::vector<translated_line> lines;
    for (const std::string& file : files) read_file(file, lines, faults);
    return lines;
}

static std::vector<std::string> waiting_in(const std::string& folder, language_number l, const said_lines& said) {
    std::vector<std::string> told, faults;
    said_lines missing = said;
    for (const translated_line& line : read_translations(folder, l, faults)) {
        if (!said.contains({line.passage, line.english})) told.push_back(at_row(line.file, line.row, "nobody says this any more: " + line.english));
        else if (!line.words.empty()) missing.erase({line.passage, line.english});
    }
    std::map<std::string, int> by_file;
    for (const auto& [line, file] : missing) ++by_file[std::filesystem::path(file).stem()];
    std::string where;
    for (const auto& [file, lines] : by_file) where += (where.empty() ? "" : ", ") + file + ' ' + std::to_string(lines);
    if (!where.empty()) told.push_back(folder + '/' + std::string(language_code(l)) + ": lines that wait for their words: " + where);
    return told;
}

std::vector<std::string> translations_that_wait(const std::string& folder, const said_lines& said) {
    std::vector<std::string> all;
    for (int l = english + 1; l <= last_language; ++l) std::ranges::move(waiting_in(folder, language_number(l), said), std::back_inserter(all));
    return all;
}

const std::string* translation::find(const std::string& folder, const std::string& passage, const std::string& in_english) {
    if (spoken != current_language() || from != folder) read(folder);
    const auto found = lines.find({passage, in_english});
    return found == lines.end() ? nullptr : &found->second;
}

void translation::read(const std::string& folder) {
    spoken = current_language(), from = folder;
    lines.clear();
    if (spoken == english) return;
    std::vector<std::string> faults;
    for (translated_line& l : read_translations(folder, spoken, faults))
        if (!l.words.empty()) lines[{l.passage, l.english}] = l.words;
    for (const std::string& fault : faults) log_line(fault);
}
