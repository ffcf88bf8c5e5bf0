#include "game/shell/glyphs.h"

#include "engine/draw/typeface.h"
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

// The broken text and the one with tags are read side by side.
std::vector<std::string> scr_get_lines(std::string_view text, double width) {
    const std::string shown = wrapped(canvas.font(), scr_change_action_to_button(text), width);
    std::vector<std::string> lines(1);
    std::bitset<tags.size()> seen;
    for (std::size_t at = 0, in_shown = 0; in_shown < shown.size();) {
        if (shown[in_shown] == '\n') {
            lines.emplace_back();
            ++in_shown;
            if (text[at] == ' ' || text[at] == '\n') ++at;   // Chinese breaks without one
        } else if (const int tag = tag_at(text, at); tag != none && !seen[tag]) {
            seen.set(tag);
            lines.back() += tags[tag];
            at += tags[tag].size(), in_shown += gap(tag).size();
        } else {
            lines.back() += text[at];
            ++at, ++in_shown;
        }
    }
    return lines;
}

void draw_text_with_signs(double x, double y, std::string_view text, double width, double angle) {
    const std::string shown = wrapped(canvas.font(), scr_change_action_to_button(text), width);
    canvas.align(across::centre, down::top);
    canvas.text(x, y, shown, {.angle = angle});

    // Signs stand a little higher than the letters, in the middle of their line. They climb by a degree, like the tilted texts of the case
    // file, on level texts too.
    constexpr double climb = 0.01745506492;
    const double climbs_from = angle ? x : x - width_of(shown) / 2;
    const font letters = canvas.font();
    const double scale = 1.35 * font_size(letters) / session.font_sprites.height();
    double middle = y + (typeface_of(letters).ascent - .33) * font_size(letters);
    for (std::string_view line : scr_get_lines(text, width)) {
        double pen = x - width_of(scr_change_action_to_button(line)) / 2;
        for (place next = first_tag(line); next.tag != none; next = first_tag(line)) {
            const double before = width_of(line.substr(0, next.at)), blanks = width_of(gap(next.tag));
            const double sign_x = pen + before + blanks / 2, sign_y = middle - climb * (sign_x - climbs_from);
            canvas.sprite(session.font_sprites, next.tag, sign_x - session.font_sprites.width() * scale / 2,
                          sign_y - session.font_sprites.height() * scale / 2,
                          {.xscale = scale, .yscale = scale, .angle = angle, .alpha = canvas.alpha() * .8});
            pen += before + blanks;
            line.remove_prefix(next.at + tags[next.tag].size());
        }
        middle += line_height(letters);
    }
}
