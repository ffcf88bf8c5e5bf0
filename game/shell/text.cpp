#include "game/shell/text.h"

#include "engine/draw/typeface.h"
#include "game/shell/language.h"

#include <algorithm>
#include <cmath>

font_roles fonts;

void scr_draw_text(double x, double y, std::string_view text) { canvas.text(x, y, text); }

void scr_draw_text_ext_transformed(double x, double y, std::string_view text, double separation, double width) {
    canvas.text(x, y, text, {.separation = separation, .width = width});
}

void write_level(double x, double y, std::string_view text, double xscale, double yscale) {
    constexpr double above_foot = .36;   // of the font's size: the middle of capitals and of Chinese letters
    const double down_to_middle = (typeface_of(canvas.font()).ascent - above_foot) * font_size(canvas.font());
    canvas.text(x, y - down_to_middle * yscale, text, {.xscale = xscale, .yscale = yscale});
}

void write_edge(double x, double y, std::string_view text, double xscale, double yscale) {
    constexpr double edge = 2;
    for (auto [dx, dy] : {std::pair{-edge, 0.}, {edge, 0.}, {0., -edge}, {0., edge}}) write_level(x + dx, y + dy, text, xscale, yscale);
}

void write_over_picture(double x, double y, std::string_view text, double xscale, double yscale) {
    const int ink = canvas.colour();
    const double alpha = canvas.alpha();
    canvas.colour(rgb(0x1b, 0x1b, 0x1b));
    canvas.alpha(std::min(alpha, .5));         // dimmed words stay readable on a bright picture
    write_edge(x, y, text, xscale, yscale);
    canvas.colour(ink);
    canvas.alpha(std::sqrt(alpha));            // half of it would be a grey that drowns in its dark edge
    write_level(x, y, text, xscale, yscale);
    canvas.alpha(alpha);
}

std::string scr_string_wrap(std::string_view text, double width) {
    // The blank within 10 000 is no place to break.
    constexpr std::string_view thousands = "0 0", unbroken = "0\u00a00";
    std::string whole(text);
    for (std::size_t at = 0; (at = whole.find(thousands, at)) != whole.npos; at += unbroken.size() - 1)
        whole.replace(at, thousands.size(), unbroken);
    return wrapped(canvas.font(), whole, width);
}

namespace {

using breaker = std::string (*)(std::string_view, double);

auto breaks_in(std::string_view lines) { return std::ranges::count(lines, '\n'); }

constexpr std::u32string_view full_stops = U"。！？", pauses = U"。！？，：；", behind_pauses = U"”」";
bool is_one_of(std::u32string_view marks, char32_t c) { return marks.find(c) != marks.npos; }

// Chinese has no gaps to part at. So that words stay whole, a line ends at its last pause wherever that takes no more lines.
std::string parted_at_pauses(std::string_view words, double width, breaker broken_at) {
    std::string parted;
    bool begins_here = true;                                    // a sentence or a part of it: this line may be short
    for (auto breaks = breaks_in(broken_at(words, width)); breaks > 0; --breaks) {
        const std::size_t end = broken_at(words, width).find('\n');
        if (end >= words.size()) break;
        std::size_t pause = 0;
        char32_t mark = 0;
        for (std::size_t at = 0; at < end;) {
            const std::size_t from = at;
            const char32_t c = next_character(words, at);
            if (is_one_of(pauses, c)) pause = at, mark = c;
            else if (pause == from && is_one_of(behind_pauses, c)) pause = at;
        }
        const bool long_enough = pause > end / 2 || (begins_here && is_one_of(full_stops, mark));
        const bool ends_there = pause == end || (pause && long_enough && breaks_in(broken_at(words.substr(pause), width)) < breaks);
        const std::size_t next = ends_there ? pause : end;
        parted += words.substr(0, next);
        words.remove_prefix(next);
        begins_here = ends_there || words.starts_with('\n');
        if (begins_here) parted += '\n';
        else if (words.starts_with(' ')) parted += ' ';
        if (words.starts_with('\n') || words.starts_with(' ')) words.remove_prefix(1);
    }
    return parted += words;
}

std::string narrowed(double width, std::string_view words, breaker broken_at) {
    std::string lines = broken_at(words, width);
    for (const auto breaks = breaks_in(lines); breaks;) {
        width = std::min(width, width_of(lines)) - 1;       // its widest line gives a word away
        std::string narrower = broken_at(words, width);
        if (breaks_in(narrower) > breaks || width_of(narrower) > width) break;
        lines = std::move(narrower);
    }
    return lines;
}

int lines_that_end_at_pauses(std::string_view lines) {
    int all = 0;
    char32_t last = 0, before_last = 0;
    for (std::size_t at = 0; at < lines.size();) {
        const char32_t c = next_character(lines, at);
        if (c == U'\n') all += is_one_of(pauses, is_one_of(behind_pauses, last) ? before_last : last);
        before_last = last, last = c;
    }
    return all;
}

}  // namespace

std::string evenly(double width, std::string_view text, breaker broken_at) {
    std::string even = narrowed(width, text, broken_at);
    if (!in_chinese()) return even;
    std::string parted = narrowed(width, parted_at_pauses(text, width, broken_at), broken_at);
    return lines_that_end_at_pauses(parted) > lines_that_end_at_pauses(even) ? parted : even;
}

double width_of(std::string_view text) { return text_width(canvas.font(), text); }
double height_of(std::string_view text) { return text_height(canvas.font(), text); }
double squeeze(std::string_view text, double room) { return std::min(1., room / std::max(1., width_of(text))); }
