#include "engine/store/json.h"

#include "engine/rows.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>

using nlohmann::json;

namespace {
std::string in_quotes(std::string_view text) { return json(text).dump(-1, ' ', false, json::error_handler_t::replace); }
}  // namespace

// The shortest text that gives the same number again, or as near to it as 16 decimals allow.
std::string number_text(double n) {
    constexpr int most_decimals = 16;
    if (!std::isfinite(n)) return "0";
    char digits[400];  // the largest double has 309 before the point
    char* end = std::to_chars(digits, std::end(digits), n, std::chars_format::fixed).ptr;
    std::string text(digits, end);
    auto point = text.find('.');
    if (point != text.npos && text.size() - point - 1 > most_decimals) {
        end = std::to_chars(digits, std::end(digits), n, std::chars_format::fixed, most_decimals).ptr;
        text.assign(digits, end);
        text.erase(text.find_last_not_of('0') + 1);
        if (text.back() == '.') text.pop_back();
    }
    return text == "-0" ? "0" : text;
}

std::string write_record(const flat_record& r) {
    std::string text = "{";
    for (auto& [name, v] : r) {
        if (text.size() > 1) text += ',';
        text += in_quotes(name) + ':';
        if (auto* n = std::get_if<double>(&v)) text += number_text(*n);
        else text += in_quotes(std::get<std::string>(v));
    }
    return text + '}';
}

static flat_record flat(const json& object) {
    flat_record r;
    for (auto& [name, v] : object.items()) {
        if (v.is_number()) r[name] = v.get<double>();
        else if (v.is_boolean()) r[name] = v.get<bool>() ? 1. : 0.;
        else if (v.is_string()) r[name] = v.get<std::string>();
    }
    return r;
}

std::optional<flat_record> read_record(std::string_view text) {
    const json whole = json::parse(text, nullptr, false, true);
    if (!whole.is_object()) return {};
    return flat(whole);
}

std::vector<flat_record> read_records(std::string_view text) {
    const json whole = json::parse(text, nullptr, false);
    std::vector<flat_record> all;
    if (whole.is_array())
        for (const json& one : whole)
            if (one.is_object()) all.push_back(flat(one));
    return all;
}

std::optional<std::string> fault_in_json(const std::string& file, std::string_view text) {
    try {
        [[maybe_unused]] const json whole = json::parse(text, nullptr, true, true);
        return {};
    } catch (const json::parse_error& e) {
        const auto row = 1 + std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(std::min(e.byte, text.size())), '\n');
        return at_row(file, static_cast<int>(row), "nobody can read on here: a comma or a quote is missing or one too many, in this row or above");
    }
}
