#include "game/casefile/tutorial_cards.h"

#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

struct words {
    int text = 0, for_pad = 0, for_finger = 0;      // in uitext; 0: the same for all
    const std::string& now() const {
        const int other = session.input_state == pad_mode ? for_pad : by_finger() ? for_finger : 0;
        return uitext[other ? other : text];
    }
};

// A few words within the picture, from its middle.
struct label {
    int text = 0;
    double x = 0, y = 0, width = 0, scale = 1, angle = 0;
    double separation = -1;
    int ink = 0x2e2f2e;
};

// A hand in the picture, from its middle, that shows where to press. A pad presses nowhere.
struct hand {
    double x = 0, y = 0, scale = 0;
    int frame = 0;                      // of the picture; every: in all of them, as it doesn't let go
    static constexpr int every = -1;
};

}  // namespace

struct tutorial_card {
    int number;
    int slot;                           // of state.t_unlocked; -1: the list doesn't have it
    sprite picture;
    std::array<words, 2> above, below;
    std::array<label, 3> labels{};
    int second_page = 0;
    double width = 1300;
    hand press{};
};

namespace {

const tutorial_card cards[] = {
    {2, 3, spr_help_interactionmenue, {{{184, 185, 549}}}, {{{187}}}, {}, 0, 1300, {52, -98, .7, 1}},
    {3, 5, spr_help_ms1, {{{188}, {190}}}, {{{191}, {189}}}},
    {4, 6, spr_help_ms2, {{{192}}}},
    {5, 7, spr_help_ms3, {{{193}}}},
    {6, 9, spr_help_ms5, {{{200, 201, 550}}}, {{{203}}}, {}, 0, 1300, {-216, 96, 1, 1}},
    {8, 0, spr_help_walk, {{{511, 202, 552}}}, {}, {}, 0, 1300, {201, 46, 1, hand::every}},
    {9, 1, spr_help_doors, {{{206, 207, 551}}}, {}, {}, 10, 1300, {125, 46, 1, 0}},
    {10, -1, spr_help_door_timecost, {{{209}}}},
    {11, 2, spr_help_inspectmode, {{{211, 212}}}, {{{214}}}, {}, 12},
    {12, -1, spr_help_inspectmode_time, {{{217}}}, {}, {}, 0, 1100},
    {13, 4, spr_help_aftertalk, {{{218}}}, {},
     {{{242, -170, 34, 80, .6, 1, 45, pale_color}, {243, 170, 34, 80, .6, 1, 45, pale_color}, {244, 0, 170, 80, .6, 1, 45, pale_color}}}},
    {14, -1, spr_help_interaction_menue2, {{{219}}}, {}, {}, 0, 1300, {109, -171, .7, 1}},
    {15, -1, spr_help_outoftime, {{{220}}}, {{{221}}}},
    {16, 13, spr_help_3doors, {{{222}}}, {{{223}}}, {{{238, -194, -80, 0, .8}, {239, 0, -102, 0, .8}, {240, 194, -80, 0, .8}}}},
    {17, 12, spr_help_nobsmode, {{{224}}}, {{{225}}}},
    {18, 17, spr_help_objective, {{{228}}}, {{{229}}},
     {{{246, -205, -23, 120, .7, 3, 38}, {247, 203, -34, 120, .7, -4, 36}, {248, 0, 68, 100, 1.3, 7, 38}}}, 19},
    {19, 16, spr_help_arrest, {{{226}}}, {{{227}}}},
    {20, 19, spr_help_sw, {{{230}}}, {{{231}}}},
    {21, 20, spr_help_lastday, {{{232}}}, {{{233}}}},
    {22, 8, spr_help_ms4, {{{194}}}, {{{195}}}},
    {23, 10, spr_help_ms6, {{{196}}}, {{{197}}}},
    {24, 11, spr_help_ms7, {{{198}}}, {{{199}}}},
    {25, 18, spr_help_sprint, {{{234}}}, {{{235, 236}}}},
    {26, 14, spr_help_notes, {{{249, 250}}}, {{{252}}}, {}, 0, 1300, {-11, -125, .8, 1}},
    {27, 15, spr_help_quicknotes, {{{253}}}, {{{254}}}, {}, 0, 1300, {253, -148, .7, 0}},
};
constexpr int aim = 18, arrest = 19;

constexpr double middle = 960, tilt = 1;                        // as the paper lies

// As narrow as it gets in as many lines, so that no word stands alone below.
double even_width(const std::string& text, double most) {
    const std::size_t lines = scr_get_lines(text, most).size();
    double width = most;
    while (lines > 1 && scr_get_lines(text, width - 40).size() == lines) width -= 40;
    return width;
}

double lines_high(const std::array<words, 2>& texts, double width) {
    double high = 0;
    for (const words& w : texts)
        if (w.text) high += line_height(canvas.font()) * static_cast<double>(scr_get_lines(w.now(), width).size());
    return high;
}

double write_lines(const std::array<words, 2>& texts, double y, double width) {
    for (const words& w : texts) {
        if (!w.text) continue;
        draw_text_with_signs(middle, y, w.now(), even_width(w.now(), width), tilt);
        y += line_height(canvas.font()) * static_cast<double>(scr_get_lines(w.now(), width).size());
    }
    return y;
}

}  // namespace

const tutorial_card* card_numbered(int number) {
    const auto* found = std::find_if(std::begin(cards), std::end(cards), [=](const tutorial_card& c) { return c.number == number; });
    return found == std::end(cards) ? nullptr : found;
}

void unlock_card(int number) {
    for (const tutorial_card& c : cards) {
        const bool belongs = (number == aim || number == arrest) && (c.number == aim || c.number == arrest);
        if (c.slot >= 0 && (c.number == number || belongs)) state.t_unlocked[c.slot] = 1;
    }
}

bool card_is_unlocked(int number) {
    const tutorial_card* c = card_numbered(number);
    return c && c->slot >= 0 && state.t_unlocked[c->slot] == 1;
}

int page_after(int number, bool from_list) {
    const tutorial_card* c = card_numbered(number);
    return !c || (from_list && number == aim) ? 0 : c->second_page;     // the list has that page as a card of its own
}

void draw_tutorial_card(const tutorial_card& card, double frame) {
    constexpr double paper_top = 285, paper_bottom = 1060, gap = 16;
    canvas.font(fonts.fontnotes);
    canvas.align(across::centre, down::top);
    canvas.colour(rgb(0x2e, 0x2f, 0x2e));

    const double above = lines_high(card.above, card.width), below = lines_high(card.below, card.width);
    const double left = paper_bottom - paper_top - above - below - 2 * gap;
    const double scale = std::min(1., left / card.picture.height()), picture_high = scale * card.picture.height();
    const double top = paper_top + std::max(0., (left - picture_high) / 2);
    const double picture_y = write_lines(card.above, top, card.width) + gap + picture_high / 2;
    canvas.sprite(card.picture, frame, middle, picture_y, {.xscale = scale, .yscale = scale, .angle = tilt});
    const hand& h = card.press;
    const int shown = static_cast<int>(frame + 1e-9) % card.picture.frames();         // as the canvas counts
    const bool presses = h.scale && (h.frame == hand::every || h.frame == shown);
    if (presses && session.input_state != pad_mode)
        canvas.sprite(h.frame == hand::every ? spr_help_hold : spr_help_tap, shown, middle + scale * h.x, picture_y + scale * h.y, {.xscale = scale * h.scale, .yscale = scale * h.scale, .angle = tilt});
    write_lines(card.below, picture_y + picture_high / 2 + gap, card.width);

    if (card.number == aim) canvas.font(fonts.fontmain);
    canvas.align(down::middle);
    for (const label& l : card.labels) {
        if (!l.text) continue;
        canvas.colour(l.ink);
        const double size = scale * l.scale, width = l.width ? l.width / l.scale : -1;
        canvas.text(middle + scale * l.x, picture_y + scale * l.y, uitext[l.text],
                    {.separation = l.separation, .width = width, .xscale = size, .yscale = size, .angle = l.angle});
    }
    canvas.align(down::top);
    canvas.colour(white);
}
