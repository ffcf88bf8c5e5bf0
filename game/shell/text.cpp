#include "game/shell/text.h"

#include "engine/draw/typeface.h"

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

std::string evenly(double width, const std::function<std::string(double)>& broken_at) {
    const auto breaks_in = [](const std::string& lines) { return std::ranges::count(lines, '\n'); };
    std::string lines = broken_at(width);
    for (const auto breaks = breaks_in(lines); breaks;) {
        width = std::min(width, width_of(lines)) - 1;       // its widest line gives a word away
        std::string narrower = broken_at(width);
        if (breaks_in(narrower) > breaks || width_of(narrower) > width) break;
        lines = std::move(narrower);
    }
    return lines;
}

std::string evenly(double width, std::string_view text) {
    return evenly(width, [&](double room) { return scr_string_wrap(text, room); });
}

double width_of(std::string_view text) { return text_width(canvas.font(), text); }
double height_of(std::string_view text) { return text_height(canvas.font(), text); }
double squeeze(std::string_view text, double room) { return std::min(1., room / std::max(1., width_of(text))); }
