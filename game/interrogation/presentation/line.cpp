#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/presentation/parts.h"
#include "game/interrogation/presentation/screen.h"
#include "game/shell/helpers.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr int ink = rgb(0xf4, 0xf8, 0xf7), ink_of_chosen = rgb(0x26, 0x26, 0x26), ink_of_other = rgb(0x3a, 0x45, 0x43);
constexpr double width = 420, width_of_long_ones = 450;
constexpr int many_breaks = 7;          // from here on a bubble grows

int breaks_in(std::string_view text) { return static_cast<int>(std::count(text.begin(), text.end(), '\n')); }

std::string in_rows(const std::string& words) {
    const bool is_long = breaks_in(scr_string_wrap(words, width)) >= many_breaks;
    return evenly(is_long ? width_of_long_ones : width, words);
}

double growth_for(std::string_view rows) {
    const int breaks = breaks_in(rows);
    return breaks < many_breaks ? 0 : -.3 + .05 * breaks;
}

// As much of it as is typed out by now, in the place that it takes when it is whole.
void write_in_bubble(const std::string& whole, double characters_shown, double x, double y, double size = 1) {
    canvas.text(x, y - size * height_of(whole) / 2, first_characters(whole, static_cast<int>(std::min(characters_shown, 1e6))),
                {.xscale = size, .yscale = size});
}

struct speaker_side { double outwards, mouth_x, mouth_y, pointer_lower; };
constexpr double detectives_bubble = 875, others_bubble = 1045, bubble_y = 542;

speaker_side side_of(talk_line::kind who) {
    if (who == talk_line::detective) return {-1, 295, 490, 0};
    const bool small = state.interrogate_person == robin || state.interrogate_person == zach;
    return small ? speaker_side{1, 1625, 880, 60} : speaker_side{1, 1625, 490, 0};
}

void draw_spoken_line(const interview& i, double characters_shown) {
    const speaker_side s = side_of(i.speaks);
    const double y = bubble_y + i.sb_yoffset, scale = .7 + i.bubblepop + growth_for(i.str1);
    const double pointer_x = i.sb_x + s.outwards * (280 - 600 * (.3 - i.bubblepop));
    canvas.sprite(spr_inter_sb_handle, 0, pointer_x, y + s.pointer_lower, {.angle = direction_to(i.sb_x, y, s.mouth_x, s.mouth_y) - 20});
    const auto shaken = [&](double at) { return i.shaken ? at + random_between(-1, 2) : at; };      // he can't keep it still
    canvas.sprite(spr_inter_sb, 0, shaken(i.sb_x), shaken(y), {.xscale = scale, .yscale = scale});
    canvas.colour(ink);
    write_in_bubble(i.str1, characters_shown, shaken(i.sb_x), shaken(y));
}

// --- two thoughts ----------------------------------------------------------------------------------------------------------
constexpr double thoughts_x = 763, thoughts_y[] = {274, 809}, between_thoughts = 540;

void draw_thought(const interview& i, int which, double characters_shown) {
    const bool chosen = i.mo == which;
    const std::string &rows = which ? i.str2 : i.str1, &other = which ? i.str1 : i.str2;
    const double y = thoughts_y[which], scale = .85 + i.mopop * .5 + growth_for(chosen ? rows : other);
    canvas.sprite(spr_inter_sb, chosen ? 1 : 2, thoughts_x, y, {.xscale = scale, .yscale = scale});
    canvas.font(fonts.fontmainbig);
    canvas.colour(chosen ? ink_of_chosen : ink_of_other);
    constexpr int few_breaks = 2;           // a short question fills its card, too
    constexpr double largest = 1.2, card_is_wide = 470;
    const double size = breaks_in(rows) <= few_breaks ? std::min(largest, card_is_wide / width_of(rows)) : 1;
    write_in_bubble(rows, characters_shown, thoughts_x, y - (chosen ? 10 : 0), size);
}

// From his head to the thought that he is about to say.
void draw_cloud(const interview& i) {
    const double scale = .7 + i.mopop;
    if (i.mo == 0) canvas.sprite(spr_inter_sb_think, 0, 407, 475, {.xscale = scale, .yscale = scale});
    if (i.mo == 1) canvas.sprite(spr_inter_sb_think, 0, 407, 604, {.xscale = scale, .yscale = -scale});
}

void write_or(bool upper_chosen) {
    constexpr double high = 58, wide = 205, larger = 1.2;           // no more than the thoughts themselves
    canvas.sprite(spr_inter_choose, upper_chosen ? 0 : 1, thoughts_x, between_thoughts);
    canvas.font(fonts.fontmainbig);
    canvas.colour(rgb(0xf5, 0x19, 0x2e));
    const std::string& one_of_two = uitext[245];
    const double size = larger * std::min({1., high / (larger * height_of(one_of_two)), wide / (larger * width_of(one_of_two))});
    write_level(thoughts_x, between_thoughts + (upper_chosen ? 0 : 11), one_of_two, size, size);
}

void draw_choice(const interview& i, double characters_shown) {
    draw_cloud(i);
    const int first = i.mo == 0 ? 0 : 1;
    for (int which : {first, 1 - first}) draw_thought(i, which, characters_shown);
    write_or(i.mo == 0);
}

// The detective's hand reaches over to the middle in some poses.
void clear_his_hand(interview& i) {
    enum { point = 2, pointing = 3, wave = 8, pen = 10 };
    const int pose = state.qv_animation;
    if (pose == wave || pose == pen) i.sb_yoffset = random_between(-120, -90);
    if (pose == point || pose == pointing) i.sb_x += 85, i.sb_yoffset = random_between(-50, 0);
}

}  // namespace

void lay_out_line(interview& i) {
    canvas.font(fonts.fontmainbig);
    i.speaks = line_of_talk(state.interdialoge_id).who;
    i.shaken = is_shaken(state.interdialoge_id);
    i.str1 = in_rows(words_of_talk(state.interdialoge_id));
    i.str2 = in_rows(words_of_talk(state.interdialoge_id, 1));
    i.sb_x = i.speaks == talk_line::detective ? detectives_bubble : others_bubble;
    i.sb_yoffset = random_between(-50, 50);
    if (i.speaks == talk_line::detective) clear_his_hand(i);
}

void draw_line(const interview& i) {
    if (!state.interdialoge_id) return;
    const bool next_one_waits = i.line == 0;            // until then the last one stands there
    const double characters_shown = next_one_waits ? 1e6 : i.line;
    if (i.speaks == talk_line::choice) draw_choice(i, characters_shown);
    else if (i.speaks) draw_spoken_line(i, characters_shown);
    canvas.font(fonts.fontmainbig);
    canvas.colour(white);
}
