// Text files that people write: each row has cells with tabs between them, or words with a remark behind.
#pragma once

#include <charconv>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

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
