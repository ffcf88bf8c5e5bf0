#include "game/shell/glyphs.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

#include <bitset>

namespace {

// In the order of the frames of a sheet of signs.
constexpr std::array<std::string_view, 12> tags{"[INTERACT]", "[BRAINSURFLEFT]", "[BRAINSURFRIGHT]", "[MOVE1]", "[MOVE2]", "[INSPECT]",
    "[INSPECTINTERACT]", "[INSPECTVISION]", "[RUN]", "[DELETE]", "[STUFF]", "[NOTES]"};
constexpr int none = -1;

// The gap that a sign stands in. Its blanks hold together: a line never ends within one.
std::string gap(int tag) {
    const bool wide = tag == 1 || tag == 2;   // the two beats
    std::string blanks;
    for (int i = in_chinese() ? 5 + wide : 4; i > 0; --i) blanks += "\u00a0";
    return blanks;
}

int tag_at(std::string_view text, std::size_t at) {
    for (int tag = 0; tag < static_cast<int>(tags.size()); ++tag)
        if (text.substr(at).starts_with(tags[tag])) return tag;
    return none;
}

struct place { std::size_t at = std::string_view::npos; int tag = none; };

place first_tag(std::string_view text) {
    place first;
    for (int tag = 0; tag < static_cast<int>(tags.size()); ++tag)
        if (auto at = text.find(tags[tag]); at < first.at) first = {at, tag};
    return first;
}

}  // namespace

std::string scr_change_action_to_button(std::string_view text) {
    std::string shown(text);
    for (int tag = 0; tag < static_cast<int>(tags.size()); ++tag)   // only the first of each: a second one stays in letters
        if (auto at = shown.find(tags[tag]); at != shown.npos) shown.replace(at, tags[tag].size(), gap(tag));
    return shown;
}

int scr_input_string_pos(std::string_view text) {
    const place first = first_tag(text);
    return first.tag == none ? 0 : characters(text.substr(0, first.at)) + 1;
}

// The broken text and the one with tags are read side by side.
std::vector<std::string> scr_get_lines(std::string_view text, double width) {
    const std::string shown = wrapped(canvas.font(), scr_change_action_to_button(text), width);
    std::vector<std::string> lines(1);
    std::bitset<tags.size()> seen;
    for (std::size_t at = 0, in_shown = 0; in_shown < shown.size();) {
        const int tag = tag_at(text, at);
        if (tag != none && !seen[tag]) {
            seen.set(tag);
            lines.back() += tags[tag];
            at += tags[tag].size(), in_shown += gap(tag).size();
        } else if (shown[in_shown] == '\n') {
            lines.emplace_back();
            ++in_shown;
            if (at < text.size() && (text[at] == ' ' || text[at] == '\n')) ++at;   // Chinese breaks without one
        } else {
            lines.back() += text[at];
            ++at, ++in_shown;
        }
    }
    return lines;
}

namespace {

constexpr double line_of_signs = 63;
constexpr double slant = 0.01745506492;          // tangent of a degree: these texts are written a little uphill

void draw_signs_of_line(double left, double y, std::string_view line, double xscale, double yscale, double angle, double slant_origin) {
    constexpr double points_of_art = 64;
    const double points = font_size(canvas.font()) * .75;
    std::string before;
    for (place next = first_tag(line); next.tag != none; next = first_tag(line)) {
        before += line.substr(0, next.at);
        const double x = left + width_of(before) + (in_chinese() ? width_of(" ") : 0);
        canvas.sprite(session.font_sprites, next.tag, x - yscale * points / 4, y - slant * (x - slant_origin),
                      {.xscale = xscale * points / points_of_art, .yscale = yscale * points / points_of_art, .angle = angle, .alpha = .8});
        before += gap(next.tag);
        line.remove_prefix(next.at + tags[next.tag].size());
    }
}

}  // namespace

void scr_input_draw_text_transformed_notes(double y, std::string_view text, double xscale, double yscale, double angle, double width,
                                           double centre, double slant_origin) {
    for (const std::string& line : scr_get_lines(text, width)) {
        const double left = centre - width_of(scr_change_action_to_button(line)) / 2;
        draw_signs_of_line(left, y, line, xscale, yscale, angle, slant_origin);
        y += line_of_signs;
    }
}

void draw_text_with_signs(double x, double y, std::string_view text, double width, double angle) {
    const std::string shown = scr_change_action_to_button(text);
    const double shown_width = width_of(wrapped(canvas.font(), shown, width));
    const double lower = shown_width < width_of(shown) ? height_of(shown) / 8 : 0;
    scr_input_draw_text_transformed_notes(y + lower, text, 1, 1, angle, width, x, x - shown_width / 2);
    canvas.text(x, y, shown, {.width = width, .angle = angle});
}
