#include "game/world/characters/person_menu.h"

#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/world/characters/looks.h"
#include "game/world/hud/strip.h"

namespace {

constexpr int pale = rgb(0xb5, 0xd2, 0xcd), grey = rgb(0x80, 0x80, 0x80);

struct bullet { int game_state::*level = nullptr; int picture = 0; };
constexpr bullet red{&game_state::farbe2level, 0}, yellow{&game_state::farbe3level, 1}, cyan{&game_state::farbe4level, 2},
                 purple{&game_state::farbe1level, 3};

// Without play, a dive needs two colours. The player reads levels from 1 to 4; in the record these are 2, 3, 4 and 6.
struct needed { bullet colour; int level; };
struct mind_facts { person_code who; needed needs[2]; mind_strength strength; };
constexpr mind_facts minds[] = {
    {sean, {{red, 2}, {purple, 1}}, {}},
    {zozi, {{yellow, 2}, {red, 2}}, {{red.level, yellow.level}, 0, 5, 7}},
    {eliot, {{cyan, 4}, {purple, 2}}, {{purple.level, red.level, cyan.level}, 9, 12, 14}},
    {paul, {{red, 4}, {yellow, 2}}, {{red.level, yellow.level, cyan.level}, 9, 12, 14}},
    {benji, {{purple, 2}, {yellow, 2}}, {{purple.level, yellow.level, cyan.level}, 0, 7, 10}},
    {zach, {{purple, 2}, {cyan, 2}}, {{purple.level, cyan.level}, 0, 5, 7}},
    {reuben, {{yellow, 4}, {cyan, 2}}, {{purple.level, yellow.level, cyan.level}, 9, 12, 14}},
    {olivia, {{cyan, 3}, {red, 1}}, {{red.level, cyan.level}, 0, 5, 7}},
};

const mind_facts* mind_of(const obj_npc& p) {
    const auto found = std::find_if(std::begin(minds), std::end(minds), [&](const mind_facts& m) { return m.who == facts_of(p).who; });
    return found == std::end(minds) ? nullptr : found;
}

// Under a low ceiling the title lies across what stands above the menu. Then it stands beside the entry that it is about.
bool is_below_title(double y) { return y > canvas.view_y() + 235; }

void draw_needs(const obj_npc& p, const mind_facts& mind) {
    constexpr double icons[] = {-70, 18}, levels[] = {-43, 48}, reached[] = {-20, 71}, badge = -400;
    const bool above = is_below_title(p.y + badge);
    const double x = above ? p.x : p.x - 145, y = above ? p.y + badge : p.y + menu_y - 84;
    canvas.sprite(spr_surfreq_frame, 0, x, y);
    keep_hue();
    for (int i : {0, 1}) canvas.sprite(spr_surfreq, mind.needs[i].colour.picture + 4 * settings.cbmode, x + icons[i], y);
    canvas.no_shader();
    canvas.font(fonts.fontsmall);
    canvas.align(across::centre, down::top);
    for (int i : {0, 1}) {
        const needed& n = mind.needs[i];
        canvas.colour(pale);
        write_level(x + levels[i], y, std::to_string(n.level));
        canvas.colour(grey);
        write_level(x + reached[i], y, '(' + std::to_string(std::min(state.*n.colour.level, 5) - 1) + ')');
    }
}

void draw_cleared_badge(const obj_npc& p) {
    constexpr double room_for_word = 152, height_for_word = 34;
    canvas.sprite(spr_personclick_ms_complete, 0, p.x, p.y + menu_y);
    canvas.font(fonts.fontmain);
    canvas.colour(pale);
    canvas.align(across::centre, down::top);
    const std::string& word = uitext[509];
    const double fits = std::min({1., room_for_word / width_of(word), height_for_word / height_of(word)});
    write_level(p.x, p.y + menu_y - 127, word, fits, fits);
}

constexpr int talk_first = 544, no_more_answers = 545, nothing_new_to_ask = 562, one_more_question = 563;

// All that the detective has and knows of has been put to this one: another talk would only cost time.
bool all_is_asked(const obj_npc& p) {
    person_record& his = record_of(p);
    const bool heard_of_sean = state.incellonthursday == facts_of(p).who;          // behind bars: no other talk waits for him
    if (his.questioned() < 1 || (has_news(p) && !heard_of_sean)) return false;
    for (std::size_t i = 0; i < state.item.size(); ++i)
        if (state.item[i] && his.shown(i) != 1) return false;
    for (std::size_t t = 1; t < state.topic.size(); ++t)
        if (state.topic[t] && his.asked(t) != 1) return false;
    return true;
}

// Something that he has been asked about looks different by now.
bool is_worth_asking_again(const obj_npc& p) {
    for (std::size_t t = 1; t < state.topic.size(); ++t)
        if (state.topic[t] && record_of(p).asked(t) == may_be_asked_again) return true;
    return false;
}

void tell_of_talk(const obj_npc& p, int text) {
    constexpr double above = menu_y - 186, entry_ends = -135, entry_y = menu_y + 20;
    canvas.font(fonts.fontmain);
    if (is_below_title(p.y + above)) tell_above(p.x, p.y + above, text);
    else tell_above(p.x + entry_ends - width_of(uitext[text]) / 2, p.y + entry_y, text);
}

void draw_entries(const obj_npc& p) {
    const bool only_talk = only_talks(p);
    const mind_facts* mind = mind_of(p);
    const bool shows_needs = settings.nobsmode && !only_talk && mind && record_of(p).mind() == -1;
    if (shows_needs) draw_needs(p, *mind);
    canvas.sprite(only_talk ? spr_personclick_locked : spr_personclick, p.pc_pick, p.x, p.y + menu_y);
    if (mind_is_cleared(p)) draw_cleared_badge(p);
    if (only_talk && p.on_locked_entry) tell_of_talk(p, talk_first);
    else if (refusal_of(p) >= 0) tell_of_talk(p, no_more_answers);
    else if (all_is_asked(p)) tell_of_talk(p, nothing_new_to_ask);
    else if (is_worth_asking_again(p)) tell_of_talk(p, one_more_question);
    canvas.colour(white);
}

void draw_question(const obj_npc& p) {
    enum { talk = 1, dive, arrest };
    session.difficulty = 0;
    const int price = p.pc_pick == talk ? price_of_talk(p) : p.pc_pick == dive ? dive_takes : all_day;
    const mind_facts* mind = mind_of(p);
    if (p.pc_pick == dive && mind && !settings.nobsmode) {
        constexpr double beside = 250, box_is_wide = 440, buttons = 140, above_heads = 425, below_title = 260;
        const bool fits = p.x + beside + box_is_wide < canvas.view_x() + canvas.view_width() - buttons;
        draw_difficulty(mind->strength, fits ? p.x + beside : p.x - beside - box_is_wide,
                        std::max(p.y - above_heads, canvas.view_y() + below_title), -15);
    }

    if (!affordable(price)) canvas.sprite(spr_day, p.confirm_pick, p.x, p.y + question_y);
    else if (price == dive_takes) canvas.sprite(spr_halfhour, p.confirm_pick, p.x, p.y + question_y);
    else canvas.sprite(spr_timecosts, plate_of(price) + p.confirm_pick, p.x, p.y + question_y);
    draw_answer_signs(p.confirm_pick, p.x, p.y + question_y);
}

}  // namespace

int price_of_talk(const obj_npc& p) { return has_news(p) ? 4 : 2; }

void draw_person_menu(const obj_npc& p) {
    if (p.is_pointed_at() && refusal_of(p) >= 0 && !state.dreams) tell_above(p.x, p.y + above_head, no_more_answers);
    if (p.pc == 4) draw_entries(p);
    if (p.pc == 5) draw_question(p);
}

void draw_difficulty(const mind_strength& of, double x, double y, double words_y) {
    struct tier { int number, word, explained, colour; };
    constexpr tier hard{3, 374, 375, rgb(0xd8, 0x40, 0x4e)}, medium{2, 372, 373, rgb(0xb3, 0x51, 0xdf)},
                   easy{1, 370, 371, rgb(0xd4, 0xc4, 0x3e)};
    int sum = 0;
    for (int game_state::*level : of.counted)
        if (level) sum += state.*level;
    const tier* t = sum < of.hard ? &hard : sum < of.medium ? &medium : sum < of.easy ? &easy : nullptr;
    if (!t) return;
    session.difficulty = t->number;

    constexpr double width = 400, air = 20, box_begins = 28, box_is_high = 244;         // its edge above its point
    canvas.font(fonts.fontmain);
    const std::string words = uitext[369] + "\n\n" + evenly(width, uitext[t->explained]);
    const double as_high_as_they = (height_of(words) + 2 * air) / box_is_high;
    canvas.sprite(spr_textbox, 0, x, y + words_y - air + box_begins * as_high_as_they, {.yscale = as_high_as_they});
    canvas.align(across::left, down::top);
    canvas.colour(pale);
    scr_draw_text(x, y + words_y, words);
    canvas.colour(t->colour);
    scr_draw_text(x + width_of(uitext[369] + "  "), y + words_y, uitext[t->word]);
    canvas.colour(white);
}
