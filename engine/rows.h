// Text files that people write: each row has cells with tabs between them, or words with a remark behind. All of content/ is
// read by this, so that it doesn't matter which editor or system has saved a file.
#pragma once

#include <charconv>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct wrong_row { std::string why; };                  // thrown by whoever can't use a row: it is told, and left out
std::string at_row(const std::string& file, int row, const std::string& why);

// Hands over each row that isn't empty, and its number from 1 on. What is wrong is added to `faults`, with file and row.
void read_rows(const std::string& file, std::vector<std::string>& faults, const std::function<void(const std::string& text, int row)>& use);

// The same for a table's cells. Its first row names the columns; rows that begin with # are remarks.
void read_table(const std::string& file, std::vector<std::string>& faults,
                const std::function<void(const std::vector<std::string>& cells, int row)>& use);

std::optional<std::string> read_text(const std::string& file);      // the whole of it; nothing if it can't be read

std::vector<std::string> cells_of(std::string_view row, char between = '\t');   // empty ones, too
std::vector<std::string> words_of(std::string_view row);                        // up to a #

std::string with_line_breaks(std::string_view text);                            // where "\n" is written
std::string_view trimmed(std::string_view text);                                // no blanks at its ends

// The number that a word is, if it is one from end to end.
template <class Number> std::optional<Number> number_in(std::string_view word) {
    Number n{};
    const auto [end, wrong] = std::from_chars(word.data(), word.data() + word.size(), n);
    return wrong == std::errc{} && end == word.data() + word.size() ? std::optional(n) : std::nullopt;
}
