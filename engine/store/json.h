// Flat records as text: one JSON object whose members are numbers and strings. Numbers are written without exponent,
// with at most 16 decimals and no trailing zeros, in every locale.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

using flat_value = std::variant<double, std::string>;
using flat_record = std::map<std::string, flat_value, std::less<>>;

std::string write_record(const flat_record& r);
// Nothing when the text is not one JSON object. Members that are neither number nor string are left out; true and
// false count as 1 and 0. What stands behind // is a remark.
std::optional<flat_record> read_record(std::string_view text);
std::vector<flat_record> read_records(std::string_view text);      // of one JSON array; what is no object is left out
std::string number_text(double n);

// What keeps a text that people write from being JSON, with file and row; nothing when it is.
std::optional<std::string> fault_in_json(const std::string& file, std::string_view text);
