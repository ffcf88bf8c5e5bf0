#include "game/mindsurf/level.h"

#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "game/common.h"
#include "game/casefile/tutorial_cards.h"
#include "game/mindsurf/board.h"

#include <filesystem>

namespace {

constexpr std::array<std::string_view, subject_count> names{"ken", "training_1", "training_2", "training_3", "training_4", "dadar", "josh",
    "adam", "zozi", "eliot", "olivia", "sean", "cat", "robin", "paul", "benji", "alex", "zach", "reuben", "coop", "final_1", "final_2",
    "final_3"};
constexpr std::array<std::string_view, 5> colours{"", "purple", "red", "yellow", "cyan"};

using words = std::vector<std::string>;

int number(std::string_view word, int least, int most) {
    const int n = number_in<int>(word).value_or(most + 1);
    if (n < least || n > most) throw wrong_row{std::string(word) + " is no number that fits here"};
    return n;
}

template <std::size_t n> int place_among(const std::array<std::string_view, n>& of, std::string_view word, const char* what) {
    const auto found = std::find(of.begin(), of.end(), word);
    if (word.empty() || found == of.end()) throw wrong_row{std::string(word) + " is no " + what};
    return static_cast<int>(found - of.begin());
}

void need(const words& row, std::size_t count) {
    if (row.size() != count) throw wrong_row{"after " + row[0] + (count == 2 ? " comes one word" : " come " + std::to_string(count - 1) + " words")};
}

int colour_in(std::string_view word) {                  // "D54453"
    int rgb_value = 0;
    const auto [end, wrong] = std::from_chars(word.data(), word.data() + word.size(), rgb_value, 16);
    if (wrong != std::errc{} || end != word.data() + word.size() || word.size() != 6) throw wrong_row{std::string(word) + " is no colour"};
    return rgb(rgb_value >> 16, rgb_value >> 8 & 0xff, rgb_value & 0xff);
}

// "needs yellow 3 red": two colours, each perhaps with the level that its bullets must have.
void read_needs(const words& row, surf_level& level) {
    std::size_t word = 1;
    for (surf_level::need& n : level.needs) {
        if (word == row.size()) throw wrong_row{"two colours belong to needs"};
        n.farbe = place_among(colours, row[word++], "colour of a bullet");
        if (word < row.size() && number_in<int>(row[word])) n.bullet_level = number(row[word++], 3, 5);
    }
    if (word != row.size()) throw wrong_row{"two colours belong to needs"};
}

// "12:5"
beat_action bullet_in(std::string_view word) {
    const auto colon = word.find(':');
    if (colon == word.npos) throw wrong_row{"nothing is called " + std::string(word)};
    const int lane = number(word.substr(0, colon), 11, 33);
    if (lane % 10 < 1 || lane % 10 > 3) throw wrong_row{"there is no lane " + std::to_string(lane)};
    return {.does = beat_action::bullet, .number = lane, .farbe = number(word.substr(colon + 1), 1, dark_orb)};
}

// "any(4,4,3,1,1)/outer"
beat_action any_bullet_in(std::string_view word) {
    const auto closed = word.find(")/");
    const std::string_view where = closed == word.npos ? "" : word.substr(closed + 2);
    if (where != "middle" && where != "outer") throw wrong_row{"any(…) ends with /middle or /outer"};
    const words chances = cells_of(word.substr(4, closed - 4), ',');
    beat_action a{.does = beat_action::any_bullet, .middle = where == "middle"};
    if (chances.size() != a.any.size()) throw wrong_row{"any(…) picks from five colours"};
    std::transform(chances.begin(), chances.end(), a.any.begin(), [](auto& c) { return number(c, 1, dark_orb - 1); });
    return a;
}

void read_beat(const words& row, surf_level& level) {
    beat_row beat{number(row[0], -15, 999), {}};
    const beat_row* before = level.rows.empty() ? nullptr : &level.rows.back();
    if (before && before->beat >= beat.beat) throw wrong_row{"beats stand in their order, each once"};
    if (before && before->actions.back().does == beat_action::jump) throw wrong_row{"no beat comes after the jump"};

    for (std::size_t word = 1; word < row.size(); ++word) {
        const std::string& what = row[word];
        auto next = [&]() -> std::string_view { return ++word < row.size() ? std::string_view(row[word]) : ""; };
        beat_action a;
        if (what == "help") a = {.does = beat_action::help, .number = number(next(), 1, 99)};
        else if (what == "checkpoint") a = {.does = beat_action::checkpoint, .number = number(next(), 1, 1)};
        else if (what == "set") a = {.does = beat_action::jump, .number = number(next(), 0, beat.beat - 1)};
        else a = what.starts_with("any(") ? any_bullet_in(what) : bullet_in(what);
        if (a.does == beat_action::help && !card_numbered(a.number)) throw wrong_row{"there is no page " + std::to_string(a.number)};
        if (a.does == beat_action::jump && word + 1 != row.size()) throw wrong_row{"nothing comes after set"};
        beat.actions.push_back(a);
    }
    if (beat.actions.empty()) throw wrong_row{"nothing happens at this beat"};
    level.rows.push_back(std::move(beat));
}

void read_row(const words& row, surf_level& level) {
    if (number_in<int>(row[0])) return read_beat(row, level);
    if (row[0] == "needs") return read_needs(row, level);
    if (row[0] == "backdrop") return need(row, 3), void((level.backfarbe1 = colour_in(row[1]), level.backfarbe2 = colour_in(row[2])));
    need(row, 2);
    if (row[0] == "music") level.music = dive_music(place_among<3>({"ms1", "ms2", "final"}, row[1], "music of a dive"));
    else if (row[0] == "lesson") level.lesson = dive_lesson(place_among<3>({"", "plain", "dark"}, row[1], "lesson"));
    else if (row[0] == "countdown") level.countdown = number(row[1], 1, 999);
    else throw wrong_row{"nothing is called " + row[0]};
}

}  // namespace

const beat_row* surf_level::at(int beat) const {
    const auto row = std::lower_bound(rows.begin(), rows.end(), beat, [](const beat_row& r, int b) { return r.beat < b; });
    return row != rows.end() && row->beat == beat ? &*row : nullptr;
}

std::string_view name_of_mind(int subject) { return subject >= 0 && subject < subject_count ? names[subject] : names[0]; }

surf_level read_level(const std::string& file, std::vector<std::string>& faults) {
    surf_level level;
    read_rows(file, faults, [&](const std::string& text, int) {
        if (const words row = words_of(text); !row.empty()) read_row(row, level);
    });
    if (!level.countdown) faults.push_back(file + ": there is no countdown"), level.countdown = 100;
    if (level.rows.empty() || level.rows.back().actions.back().does != beat_action::jump)
        faults.push_back(file + ": the last row has no set: the dive runs dry");
    return level;
}

surf_level level_of(int subject) {
    std::vector<std::string> faults;
    surf_level level = read_level(content_folder() + "/minds/" + std::string(name_of_mind(subject)) + ".txt", faults);
    for (const std::string& fault : faults) log_line(fault);
    return level;
}

std::vector<std::string> check_minds(const std::string& folder) {
    std::vector<std::string> faults;
    for (std::string_view name : names) read_level(folder + '/' + std::string(name) + ".txt", faults);
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const std::string name = entry.path().stem().string();
        if (entry.path().extension() == ".txt" && std::find(names.begin(), names.end(), name) == names.end())
            faults.push_back(entry.path().string() + ": nobody's mind is called that");
    }
    return faults;
}
