#pragma once

#include <string>
#include <string_view>

inline std::string_view trimmed(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r");
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(" \t\r") + 1 - first);
}

inline std::string with_line_breaks(std::string_view text) {
    std::string all(text);
    for (std::size_t at = 0; (at = all.find("\\n", at)) != all.npos; ++at) all.replace(at, 2, "\n");
    return all;
}
