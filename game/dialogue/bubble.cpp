#include "game/dialogue/bubble.h"

#include "engine/art/catalogue.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/figures.h"
#include "game/shell/glyphs.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

#include <numbers>

namespace {

enum size { large, medium, small };

// How far above the speaker's feet things stand, by the size of the bubble.
struct stand { double bubble[3], pointer[3]; };
constexpr stand of_the_detective{{400, 385, 350}, {275, 295, 305}}, of_the_others{{450, 435, 400}, {325, 345, 355}};
constexpr double pointer_from_above[3] = {360, 350, 330};

constexpr look shapes[3] = {{1.15, 1}, {1.03, .84}, {.77, .6}};
constexpr double room_for_words[3] = {364, 328, 240}, room_at_most = 470;
constexpr int comfortable_breaks = 5, most_breaks = 7;
int breaks_in(std::string_view text) { return static_cast<int>(std::count(text.begin(), text.end(), '\n')); }

struct puff { sprite what; double along[3], up[3], over_heads; };      // from a thought down to its thinker: shares of the way
constexpr double puff_size[3] = {1, .95, .9}, bubble_of_a_thought = 400;
constexpr double his_hat = 240, half_a_hat = 55;           // its top above his feet, and how far its brim reaches
constexpr puff trail[] = {
    {spr_ui_sb3, {.62, .62, .61}, {.61, .62, .63}, .85},
    {spr_ui_sb4, {.48, .48, .48}, {.47, .48, .49}, .5},
    {spr_ui_sb5, {.38, .38, .39}, {.37, .38, .39}, .2},
};

constexpr int thought_colour = 2829097, speech_colour = rgb(0xf4, 0xf8, 0xf7), pencil_colour = 8421504;

bool replaying() { return session.remember != 0; }

bool animals_dream() {
    const room here = stage.current_room();
    return here == room_cat_truth || here == room_cat_lie || here == room_coop_truth || here == room_coop_unc;
}

struct spot { double x, y; };

spot feet_of_speaker(const obj_dialoge& d) {
    const instance* he = d.sb_target <= speaker::speaking ? first_figure("obj_quorvin") : nullptr;
    if (he) return {he->x, he->y};
    const bool known = !d.speaker_name.empty() && (d.flex_x || d.flex_y);
    return known ? spot{d.flex_x, d.flex_y} : spot{stage.view.x + view_width() / 2, 800};
}

size size_of(const obj_dialoge& d) {
    const int length = characters(d.str);
    if (length > 50 || d.linebreaks > 3) return large;
    const bool signs = d.sb_target == speaker::flexible && animals_dream() && d.flex_pitch < 2;
    const bool wide = text_width(letters_of(d), d.str) > room_for_words[small];
    return length > 13 || signs || wide ? medium : small;
}

// How much larger it has to be for its words to stay clear of its edge: a thought is as round as a cloud.
double grown_for_words(const obj_dialoge& d, double half_width, double half_height) {
    constexpr double most = 1.35;
    const bool thinks = d.sb_target == speaker::thinking;
    const double roundness = thinks ? 2.6 : 4.5, edge = thinks ? 30 : 36;
    const font letters = letters_of(d);
    const double high = line_height(letters) * (breaks_in(d.str) + 1);
    double grown = 1, top = -high / 2;
    for (std::size_t from = 0; from <= d.str.size(); top += line_height(letters)) {
        const std::size_t end = std::min(d.str.find('\n', from), d.str.size());
        const double across = text_width(letters, d.str.substr(from, end - from)) / 2 / (half_width - edge);
        const double up = std::max(std::abs(top), std::abs(top + line_height(letters))) / (half_height - edge);
        grown = std::max(grown, std::pow(std::pow(across, roundness) + std::pow(up, roundness), 1 / roundness));
        from = end + 1;
    }
    return std::min(grown, most);
}

// A pointer hangs down at 0. One that leans too far would hide under its bubble.
double pointing(spot from, spot to) {
    constexpr double farthest = 55;
    const double angle = std::atan2(from.y - to.y, to.x - from.x) * 180 / std::numbers::pi + 90;
    return std::abs(angle) <= 90 ? std::clamp(angle, -farthest, farthest) : angle;
}

double voice_of(const obj_dialoge& d) {
    return d.sb_target <= speaker::speaking ? .5 : d.sb_target == speaker::above ? 1.5 : d.flex_pitch;
}

double jitter(const obj_dialoge& d) { return random_below(2 * d.shout) - random_below(2 * d.shout); }

bool somebody_beside(spot feet, double side, double near) {
    const auto all = cast_on_stage();
    return std::any_of(all.begin(), all.end(), [&](const instance* who) {
        const double away = side * (who->x - feet.x);
        return who->visible && away > 0 && away < near;
    });
}

// Round his head, where nobody else's is, if the thought rises on that side, or hangs so low that it would hide them above his hat.
// Otherwise from his hat's brim and above their heads.
// `foot` is where the bubble would stand, had it feet.
void draw_trail(const obj_dialoge& d, size s, spot feet, spot foot) {
    constexpr double farthest = 100, reach = .4, corner_x = .15, corner_y = .12;         // shares of the cloud
    constexpr double room_for_puffs = 75;
    const box& cloud = d.bubble;
    const double wide = cloud.right - cloud.left, high = cloud.bottom - cloud.top, free_side = d.sb_xoffset < 0 ? -1 : 1;
    const bool rises_there = std::abs(feet.x + free_side * farthest - foot.x) < reach * wide;
    const double side = rises_there ? free_side : foot.x < feet.x ? -1 : 1;
    const double across = side * std::clamp(side * (foot.x - feet.x), 0., farthest), up = foot.y - bubble_of_a_thought - feet.y;
    const spot brim{feet.x + side * half_a_hat, feet.y - his_hat};
    const spot edge{std::clamp(brim.x, cloud.left + corner_x * wide, cloud.right - corner_x * wide),
                    cloud.bottom - corner_y * high};
    const double puffs_and_half_a_head = 120 + std::abs(across) / 2;
    const bool round_his_head = !somebody_beside(feet, side, puffs_and_half_a_head) && (rises_there || brim.y - edge.y < room_for_puffs);
    for (const puff& p : trail) {
        const double beside = side * puff_size[s] * (p.what.width() / 2. - facts(p.what).origin_x);     // where its middle is
        const spot there = round_his_head ? spot{feet.x + across * p.along[s], feet.y + up * p.up[s]}
                                       : spot{std::lerp(brim.x, edge.x, p.over_heads) - beside, std::lerp(brim.y, edge.y, p.over_heads)};
        canvas.sprite(p.what, 0, there.x + jitter(d), there.y + jitter(d), {puff_size[s] * side, puff_size[s]});
    }
}

// A bubble may hang over somebody else: its pointer comes down as near to the speaker as the bubble reaches.
double nearer(spot feet, spot foot, double half_width) {
    const double corner = .62 * half_width;
    return std::clamp(feet.x - foot.x, -corner, corner);
}

// He speaks from beyond the picture's edge.
bool is_far_off(const obj_dialoge& d, spot feet, double bubble_x) {
    constexpr double far_off = 400;
    return d.sb_target != speaker::above && std::abs(feet.x - bubble_x) >= far_off;
}

// `lower` is how much lower its edge lies than that of a bubble of its size; its upper one lies as much higher.
void draw_pointer(const obj_dialoge& d, size s, spot feet, spot foot, double half_width, double lower) {
    const sprite pointer = d.sb_target == speaker::under_water ? spr_ui_sb2_u : replaying() ? spr_ui_sb2_s : spr_ui_sb2;
    const stand& its = d.sb_target <= speaker::speaking ? of_the_detective : of_the_others;
    spot from{foot.x + jitter(d), foot.y - its.pointer[s] + lower + jitter(d)};
    const int kind_of = !is_far_off(d, feet, foot.x) ? d.sb_target : feet.x < foot.x ? speaker::pointing_left : speaker::pointing_right;
    constexpr double edge = .86;
    double angle = 0;
    switch (kind_of) {
    case speaker::speaking: from.x += nearer(feet, foot, half_width), angle = pointing({from.x, foot.y - 320}, {feet.x, feet.y - 50}); break;
    case speaker::above:
        from.y = foot.y - 200 - pointer_from_above[s] - lower;
        angle = pointing(from, {feet.x, 30});
        break;
    case speaker::pointing_left: from.x -= edge * half_width, from.y -= 50, angle = -80; break;
    case speaker::pointing_right: from.x += edge * half_width, from.y -= 50, angle = 80; break;
    default: from.x += nearer(feet, foot, half_width), angle = pointing(from, {feet.x, feet.y - (s == small ? 70 : 130)});
    }
    canvas.sprite(pointer, 0, from.x, from.y, {.angle = angle});
}

// What somebody can't understand: a sign that means nothing in place of each letter.
void draw_signs(double x, double y, std::string_view text) {
    constexpr int signs = 20;
    constexpr double sign_is_wide = 20, largest = 1.3;
    const font f = canvas.font();
    for (std::size_t from = 0; from < text.size();) {
        const std::size_t end = std::min(text.find('\n', from), text.size());
        double left = x - text_width(f, text.substr(from, end - from)) / 2;
        while (from < end) {
            const std::size_t letter = from;
            const char32_t c = next_character(text, from);
            const double wide = text_width(f, text.substr(letter, from - letter)), size = std::min(largest, wide / sign_is_wide);
            if (c != U' ') canvas.sprite(spr_secret_signs, c % signs, left + wide / 2, y + line_height(f) / 2, {size, size, 0, canvas.colour()});
            left += wide;
        }
        from = end + 1, y += line_height(f);
    }
}

void draw_words(const obj_dialoge& d) {
    canvas.font(letters_of(d));
    canvas.align(across::centre, down::top);
    canvas.colour(replaying() ? pencil_colour : d.sb_target == speaker::thinking ? thought_colour : speech_colour);
    const auto shaken = [&](double at) { return d.shout ? at + random_between(-1, 1) : at; };
    const double x = shaken(d.x_text), y = shaken(d.y_text);
    std::string shown = first_characters(d.str, d.line);
    if (canvas.font() == fonts.font_secret) return draw_signs(x, y, shown);
    if (d.str.find('[') == d.str.npos) return scr_draw_text(x, y, shown);
    // The name of a control becomes its sign all at once.
    if (const auto open = shown.rfind('['); open != shown.npos && shown.find(']', open) == shown.npos)
        shown = d.str.substr(0, d.str.find(']', open) + 1);
    draw_text_with_signs(x, y, shown, 0);
}

}  // namespace

font letters_of(const obj_dialoge& d) {
    const bool reuben_loses_words = d.scene_trigger == 584 || (d.scene_trigger == 582 && d.next > 25);
    const bool signs = animals_dream() || stage.current_room() == room_coop_lie || reuben_loses_words;
    return d.sb_target >= speaker::flexible && d.flex_pitch < 2 && signs ? fonts.font_secret : fonts.fontbubble;
}

namespace {

std::string broken_at(std::string_view words, double width) {
    if (words.find('[') == words.npos) return scr_string_wrap(words, width);
    std::string all;
    for (const std::string& line : scr_get_lines(words, width)) all += all.empty() ? line : '\n' + line;
    return all;
}

double room_for(std::string_view words) {
    const int length = characters(words);
    double room = room_for_words[length <= 13 ? small : length <= 50 ? medium : large];
    if (length <= 13 && breaks_in(broken_at(words, room)) > 1) room = room_for_words[medium];      // Chinese letters are wide
    return breaks_in(broken_at(words, room)) > comfortable_breaks ? room_at_most : room;
}

}  // namespace

std::string fitted_into_bubble(std::string_view words) {
    return evenly(room_for(words), words, broken_at);
}

bool fits_into_bubble(std::string_view words) { return breaks_in(broken_at(words, room_for(words))) <= most_breaks; }

void draw_bubble(obj_dialoge& d, voice typing) {
    if (d.sb_target == speaker::none || d.sb_target > speaker::last) return draw_words(d);
    audio.pitch(typing, voice_of(d));

    const size s = size_of(d);
    const stand& its = d.sb_target <= speaker::speaking ? of_the_detective : of_the_others;
    const double extra = s == large ? std::clamp(d.linebreaks - 3, 0, 4) * .1 : 0;
    const sprite shape = d.sb_target == speaker::under_water ? spr_ui_sb_u : replaying() ? spr_ui_sb_s : spr_ui_sb1;
    const double wide = shapes[s].xscale + extra, high = shapes[s].yscale + 1.4 * extra;
    const double grown = grown_for_words(d, shape.width() / 2. * wide, shape.height() / 2. * high);
    const double xscale = wide * grown, yscale = high * grown;

    // Beside the speaker, but whole, and clear of the buttons, wherever he is. The clock makes room: below it are heads.
    constexpr double buttons = 150;
    const spot feet = feet_of_speaker(d);
    const double half_width = shape.width() / 2. * xscale, half_height = shape.height() / 2. * yscale;
    const double left_edge = stage.view.x + left_safe_area();
    const double left = left_edge + buttons + half_width;
    const double right = stage.view.x + view_width() - right_safe_area() - buttons - half_width;
    const double x = std::clamp(feet.x + d.sb_xoffset, left, std::max(left, right));
    const double top = stage.view.y + top_safe_area() + half_height;
    const double lower = half_height - shape.height() / 2. * shapes[s].yscale;       // what grows rises as far as it can: below it are heads
    const double rises = d.sb_target == speaker::thinking ? half_height - half_height / grown : lower;
    spot foot{x, std::max(feet.y + d.sb_yoffset - rises, top + its.bubble[s])};
    // Beside the button in the corner a thought would hang over somebody else: where there is room between that and his hat, it
    // rises below.
    constexpr double corner_low = 155, corner_air = 16;
    const double lowest = std::max(foot.y, top + corner_low + its.bubble[s]);
    if (d.sb_target == speaker::thinking && x > feet.x + d.sb_xoffset && lowest - its.bubble[s] + half_height <= feet.y - his_hat)
        foot = {std::max(feet.x + d.sb_xoffset, left_edge + corner_air + half_width), lowest};
    constexpr double below_the_buttons = 440;        // from there it would seem to be the bag that speaks
    if (is_far_off(d, feet, x)) foot.y = std::max(foot.y, stage.view.y + top_safe_area() + below_the_buttons + its.pointer[s]);
    constexpr double clock_wide = 150, clock_low = 155;
    if (std::abs(x - stage.view.x - view_width() / 2) < half_width + clock_wide / 2 &&
        foot.y - its.bubble[s] < top + clock_low) d.over_clock = true;

    const double middle = foot.y - its.bubble[s];
    d.bubble = {foot.x - half_width, middle - half_height, foot.x + half_width, middle + half_height};
    if (d.sb_target != speaker::thinking) draw_pointer(d, s, feet, foot, half_width, lower);
    else if (!replaying()) draw_trail(d, s, feet, foot);
    constexpr int speech_frame = 3, thought_frame = 7;
    const int frame = d.sb_target == speaker::thinking ? thought_frame : speech_frame;
    canvas.sprite(shape, frame, foot.x + jitter(d), foot.y - its.bubble[s] + jitter(d), {xscale, yscale});

    canvas.font(letters_of(d));
    d.x_text = foot.x, d.y_text = foot.y - its.bubble[s] - height_of(d.str) / 2;
    draw_words(d);
}
