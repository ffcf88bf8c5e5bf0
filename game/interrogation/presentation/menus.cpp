#include "game/casefile/page.h"
#include "game/interrogation/grids.h"
#include "game/interrogation/presentation/parts.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

#include <optional>

namespace {

constexpr double last_question = 2;     // what a question takes; when no more is left, it takes all

bool in_grid() { return state.mode == screen_mode::stuff || state.mode == screen_mode::topics; }
grid open_grid() { return state.mode == screen_mode::stuff ? grid::stuff : grid::topics; }

// --- the three ways on -------------------------------------------------------------------------------------------------------
struct way_on { int word; double x, y, width; std::optional<grid> leads_to; };
constexpr way_on ways_on[] = {{242, -262, -108, 150, grid::stuff}, {243, 268, -108, 170, grid::topics}, {244, 0, 234, 90, {}}};

void draw_way_on(const way_on& w, bool chosen, double s) {
    canvas.font(chosen ? fonts.fontmainbig : fonts.fontmain);
    canvas.colour(chosen ? rgb(0x27, 0x22, 0x1a) : rgb(0x52, 0x5c, 0x5a));
    const bool leads_on = !w.leads_to || first_to_ask(*w.leads_to) != 0;      // whoever has asked it all can still look
    canvas.alpha(leads_on ? 1 : .35);
    scr_draw_text_ext_transformed(960 + w.x * s, 650 + w.y * s, uitext[w.word], -1, w.width);
    canvas.alpha(1);
    if (w.leads_to && leads_on)
        canvas.sprite(spr_inter_clock, state.time > last_question ? 0 : 1, 960 + w.x * s, 650 - (chosen ? 303 : 293) * s, {.xscale = s, .yscale = s});
}

void draw_main_menu(const interview& i, double s) {
    if (state.time <= 0 && i.overextend_action) return;
    canvas.sprite(spr_inter_main, i.main_m_pick, 960, 650, {.xscale = s, .yscale = s});
    canvas.align(across::centre, down::middle);
    for (int n = 0; n < 3; ++n) draw_way_on(ways_on[n], i.main_m_pick == n + 1, s);
    canvas.align(down::top);
}

// --- the things and the topics -----------------------------------------------------------------------------------------------

int picked(const interview& i) { return state.mode == screen_mode::stuff ? i.stuff_m_pick : i.topic_m_pick; }

struct card { sprite picture; int frame; double scale, alpha; };

constexpr double topic_card = .305, topic_card_chosen = .363;

card thing_in(int cell, int has, bool chosen) {
    const int frame = 2 * (cell - 1);
    if (has == was_asked) return {spr_inter_stuff, frame, 1, chosen ? .65 : .4};
    return {spr_inter_stuff, frame + chosen, 1, chosen ? 1 : .75};
}

card topic_in(int cell, int has, bool chosen) {
    const sprite its = sprite_named("spr_topic_get_" + std::to_string(cell));
    constexpr int finished = 3;
    if (has == was_asked) return {its, finished, chosen ? topic_card_chosen : topic_card, chosen ? .7 : .25};
    return {its, finished, chosen ? topic_card_chosen : topic_card, chosen ? 1 : .75};
}

card card_in(int cell, bool chosen) {
    const int has = what_is_in(open_grid(), cell);
    if (has != can_be_asked && has != was_asked) return {spr_topic_get, 1, topic_card, chosen ? .3 : .15};
    return (state.mode == screen_mode::stuff ? thing_in : topic_in)(cell, has, chosen);
}

// He has talked about it before, and there is something new to say.
bool is_worth_asking_again(int cell) {
    if (state.mode != screen_mode::topics || state.interrogate_person >= person_count) return false;
    return state.topic[cell] == can_be_asked && state.person(state.interrogate_person).asked(cell) == may_be_asked_again;
}

void draw_grid(const interview& i, double s) {
    for (int cell = 1; cell <= cells_in(open_grid()); ++cell) {
        const bool chosen = cell == picked(i);
        const auto [x, y] = centre_of(open_grid(), cell);
        const card c = card_in(cell, chosen);
        canvas.sprite(c.picture, c.frame, x, y, {.xscale = c.scale * s, .yscale = c.scale * s, .alpha = c.alpha});
        if (what_is_in(open_grid(), cell) == was_asked) canvas.sprite(spr_inter_stuff_check, 0, x, y, {.xscale = s, .yscale = s, .angle = chosen ? 10. : 0.});
        if (is_worth_asking_again(cell)) mark_as_new(x + 44, y - 10, chosen);
    }
}

int caption(const interview& i) {
    constexpr int pick_something = 323, sean = 24, murder_of_sean = 368;
    const int cell = picked(i);
    if (!cell || what_is_in(open_grid(), cell) == not_there) return pick_something;
    if (state.mode == screen_mode::stuff) return 273 + cell;
    return cell == sean && state.knowledge[sean_found_dead] == 1 ? murder_of_sean : 291 + cell;
}

void draw_way_back(const interview& i) {
    const box b = place_of_back_button();
    const double x = (b.left + b.right) / 2, y = (b.top + b.bottom) / 2;
    canvas.font(fonts.fontmelomedium);
    canvas.colour(quorvin_red_color);
    write_level(x, y - 69, uitext[482]);
    canvas.colour(white);
    canvas.sprite(spr_ui_back_mo, i.back_button_index, x, y, {.tint = quorvin_red_color});
    constexpr int sign_of_back = 5;
    if (session.input_state != mouse_mode) canvas.sprite(session.font_sprites, sign_of_back, x - 19.2, y + 25, {.xscale = .3, .yscale = .3});
}

}  // namespace

void draw_menu(const interview& i) {
    if (state.interdialoge_id) return;
    const double s = .7 + state.modepop;
    if (state.mode == screen_mode::main_menu) draw_main_menu(i, s);
    if (in_grid()) draw_grid(i, s);
}

void draw_caption(const interview& i) {
    if (!in_grid()) return;
    canvas.font(fonts.fontmelobig);
    canvas.colour(rgb(0xd8, 0x40, 0x4e));
    canvas.align(across::centre, down::top);
    constexpr double middle_of_bar = 62;
    write_level(960, middle_of_bar, uitext[caption(i)]);
    draw_way_back(i);
}
