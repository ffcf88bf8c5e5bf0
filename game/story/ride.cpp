#include "game/story/ride.h"

#include "engine/rows.h"

#include <algorithm>
#include <string_view>

namespace {

using words = std::vector<std::string>;

int number(std::string_view word, int most = 99999) {
    const int n = number_in<int>(word).value_or(-1);
    if (n < 0 || n > most) throw wrong_row{std::string(word) + " is no number that fits here"};
    return n;
}

// "62:5" or "69-222"
std::pair<std::string_view, std::string_view> halves(std::string_view word, char between) {
    const auto at = word.find(between);
    if (at == word.npos) throw wrong_row{"there is no " + std::string(1, between) + " in " + std::string(word)};
    return {word.substr(0, at), word.substr(at + 1)};
}

void need(const words& row, std::size_t count) {
    if (row.size() != count) throw wrong_row{"a row of this kind has " + std::to_string(count) + " words"};
}

void read_mouth(const words& row, ride_keyframe::what whose, int shapes, ride& r) {
    for (std::size_t i = 1; i < row.size(); ++i) {
        const auto [frame, shape] = halves(row[i], ':');
        r.keyframes.push_back({.happens = whose, .frame = number(frame), .shape = number(shape, shapes)});
    }
}

void read_subtitle(const words& row, ride& r) {
    need(row, 3);
    const auto [first, end] = halves(row[0], '-');
    r.subtitles.push_back({.text = number(row[2]), .first = number(first), .end = number(end)});
}

ride_keyframe clip_of(const words& row) {
    need(row, 3);
    const sound spoken = sound_named(row[2]);
    if (!spoken) throw wrong_row{"there is no sound " + row[2]};
    return {.happens = ride_keyframe::clip, .spoken = spoken};
}

ride_keyframe turn_of(const words& row) {
    need(row, 3);
    if (row[2] != "up" && row[2] != "down") throw wrong_row{"a head turns up or down"};
    return {.happens = row[2] == "up" ? ride_keyframe::turn_up : ride_keyframe::turn_down};
}

void read_row(const words& row, ride& r) {
    if (row[0] == "qv") return read_mouth(row, ride_keyframe::qv_flaps, 6, r);
    if (row[0] == "dadar") return read_mouth(row, ride_keyframe::dadar_flaps, 5, r);
    const std::string kind = row.size() > 1 ? row[1] : "";
    if (kind == "text") return read_subtitle(row, r);

    const int frame = number(row[0]);
    ride_keyframe k;
    if (kind == "clip") k = clip_of(row);
    else if (kind == "turn") k = turn_of(row);
    else if (kind == "light") need(row, 2), k.happens = ride_keyframe::light_sweep;
    else if (kind == "end") return need(row, 2), void(r.end = frame);
    else throw wrong_row{"nothing in a ride is called '" + kind + "'"};
    k.frame = frame;
    r.keyframes.push_back(k);
}

}  // namespace

ride read_ride(const std::string& file, std::vector<std::string>& faults) {
    ride r;
    read_rows(file, faults, [&](const std::string& text, int) {
        if (const words row = words_of(text); !row.empty()) read_row(row, r);
    });
    std::stable_sort(r.keyframes.begin(), r.keyframes.end(), [](auto& a, auto& b) { return a.frame < b.frame; });
    const int last = r.keyframes.empty() ? 0 : r.keyframes.back().frame;
    if (r.end <= last) faults.push_back(file + ": the ride does not end, or goes on after its end"), r.end = last + 1;
    return r;
}
