#include "game/interrogation/presentation/screen.h"

#include "game/common.h"
#include "game/interrogation/graph/poses.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/grids.h"
#include "game/shell/helpers.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr int ink = rgb(0xaf, 0xc4, 0xc1), dim_ink = rgb(0x57, 0x62, 0x60), red_ink = rgb(0xd8, 0x40, 0x4e);
constexpr double wrap_width = 420;

double pop(const interview& i) { return .7 + (state.interdialoge_id ? i.bubblepop : state.modepop); }

// As much of it as is typed out by now.
std::string_view typed(const std::string& text, double characters) {
    std::size_t at = 0;
    for (int n = 0; at < text.size(); ++at)
        if ((text[at] & 0xc0) != 0x80 && n++ >= static_cast<int>(characters)) break;
    return std::string_view(text).substr(0, at);
}

void write_in_bubble(const std::string& whole, double characters, double x, double y) {
    scr_draw_text(x, y - height_of(whole) / 2, typed(whole, characters));
}

void draw_spoken_line(const interview& i, bool detective) {
    const double x = detective ? 875 : 1045, y = 542 + i.sb_yoffset, side = detective ? -1 : 1;
    const double towards = direction_to(x, y, detective ? 295 : 1625, 490);
    canvas.sprite(spr_inter_sb_handle, 0, x + side * (280 - 600 * (.3 - i.bubblepop)), y, {.angle = towards - 20});
    canvas.sprite(spr_inter_sb, 0, x, y, {.xscale = pop(i), .yscale = pop(i)});
    canvas.colour(ink);
    write_in_bubble(i.str1, i.line, x, y);
}

void draw_choice(const interview& i) {
    constexpr double x = 763, upper = 274, lower = 809;
    for (int thought : {0, 1}) {
        const bool chosen = i.mo == thought;
        const double y = thought ? lower : upper, scale = .85 + i.mopop * .5;
        canvas.sprite(spr_inter_sb, chosen ? 1 : 2, x, y, {.xscale = scale, .yscale = scale});
        canvas.colour(chosen ? rgb(0x26, 0x26, 0x26) : dim_ink);
        canvas.font(chosen ? fonts.fontmainbig : fonts.fontmain);
        write_in_bubble(thought ? i.str2 : i.str1, i.line, x, y);
    }
    canvas.sprite(spr_inter_choose, i.mo == 0 ? 0 : 1, x, 540);
}

void draw_main_menu(const interview& i) {
    const double s = pop(i);
    canvas.sprite(spr_inter_main, i.main_m_pick, 960, 650, {.xscale = s, .yscale = s});
    canvas.align(across::centre, down::middle);
    constexpr struct { int word; double x, y, width; } options[] = {{242, -262, -108, 150}, {243, 268, -108, 170}, {244, 0, 234, 90}};
    for (int n = 0; n < 3; ++n) {
        const auto& o = options[n];
        const bool chosen = i.main_m_pick == n + 1;
        canvas.font(chosen ? fonts.fontmainbig : fonts.fontmain);
        canvas.colour(chosen ? rgb(0x27, 0x22, 0x1a) : rgb(0x52, 0x5c, 0x5a));
        scr_draw_text_ext_transformed(960 + o.x * s, 650 + o.y * s, uitext[o.word], -1, o.width);
    }
    canvas.align(down::top);
}

void draw_cell(grid g, int cell, int has, bool chosen, double s) {
    const auto [x, y] = centre_of(g, cell);
    const double asked = has == 2, size = g == grid::topics || has == 0 ? (chosen && !asked ? .363 : .305) : 1;
    const sprite card = has == 0 ? spr_topic_get : g == grid::stuff ? spr_inter_stuff : sprite_named("spr_topic_get_" + std::to_string(cell));
    const int frame = has == 0 ? 1 : g == grid::topics ? 3 : 2 * (cell - 1) + (chosen && !asked);
    canvas.sprite(card, frame, x, y, {.xscale = size * s, .yscale = size * s, .alpha = asked ? .4 : chosen ? 1 : .6});
    if (asked) canvas.sprite(spr_inter_stuff_check, 0, x, y, {.xscale = s, .yscale = s, .angle = chosen ? 10. : 0.});
}

void draw_grid(const interview& i, grid g) {
    const bool stuff = g == grid::stuff;
    const int pick = stuff ? i.stuff_m_pick : i.topic_m_pick;
    const auto has = [&](int cell) { return stuff ? state.item[cell - 1] : state.topic[cell]; };
    for (int cell = 1; cell <= cells_in(g); ++cell) draw_cell(g, cell, has(cell), cell == pick, pop(i));
}

void draw_caption_of_grid(const interview& i, grid g) {
    const bool stuff = g == grid::stuff;
    const int pick = stuff ? i.stuff_m_pick : i.topic_m_pick;
    const bool can_be_asked = pick && (stuff ? state.item[pick - 1] : state.topic[pick]) == 1;
    canvas.font(fonts.fontmelobig);
    canvas.colour(red_ink);
    scr_draw_text(960, 54, uitext[!can_be_asked ? 323 : (stuff ? 273 : 291) + pick]);
    canvas.colour(white);
    const box b = place_of_back_button();
    canvas.sprite(spr_ui_back_mo, i.back_button_index, (b.left + b.right) / 2, (b.top + b.bottom) / 2, {.tint = quorvin_red_color});
}

void draw_figure(const figure_pose& pose, double& frame, double x, double y, double scale, bool mirrored) {
    const sprite s = sprite_named(pose.sprite);
    frame = std::min<double>(frame + .2, s.frames() - 1);
    canvas.sprite(s, frame, x, y, {.xscale = mirrored ? -scale : scale, .yscale = scale});
}

void draw_figures(const interview& i) {
    const double lower = i.sscale * 300, larger = i.sscale * .3;
    const auto& his = poses_of(the_detective);
    if (state.qv_animation < static_cast<int>(his.size()))
        draw_figure(his[state.qv_animation], state.qv_image_index, i.qv_x, i.qv_y + lower, i.qv_scale + larger, false);
    const auto& others = poses_of(state.interrogate_person);
    if (state.target_animation < static_cast<int>(others.size()))
        draw_figure(others[state.target_animation], state.target_image_index, i.target_x, i.target_y + lower, i.target_scale + larger, true);
}

void draw_announcement(const interview& i) {
    if (!i.drawtopic) return;
    const double pad = scr_get_horizontal_screen_padding();
    canvas.alpha(std::min(.45, i.drawtopic * .03));
    canvas.colour(0);
    canvas.rectangle(-pad, 0, 1920 + pad, 1080);
    canvas.alpha(1);
    canvas.colour(white);
    if (i.drawtopic < 14 || i.drawtopic >= 100) return;
    canvas.font(fonts.fontmelobig);
    scr_draw_text(960, 220, uitext[380]);
    scr_draw_text(960, 734, uitext[380 + i.newtopic]);
    canvas.sprite(sprite_named("spr_topic_get_" + std::to_string(i.newtopic)), 3, 960, 540);
}

}  // namespace

void lay_out_line(interview& i) {
    canvas.font(fonts.fontmainbig);
    i.str1 = scr_string_wrap(words_of_talk(state.interdialoge_id), wrap_width);
    i.str2 = scr_string_wrap(words_of_talk(state.interdialoge_id, 1), wrap_width);
    i.sb_yoffset = random_between(-50, 50);
}

void draw_behind(const interview& i) {
    const sprite back = state.interrogate_person == final_confrontation ? spr_int_backs_final : spr_int_backs;
    canvas.tiled(back, 0, 960 + i.backmove1, 0, {.xscale = 1 + i.sscale * .25, .yscale = 1 + i.sscale * .5});
    canvas.tiled(back, 0, 960 + i.backmove2, 0, {.xscale = 2 + i.sscale * .5, .yscale = 2 + i.sscale * .25, .alpha = .5 + i.fade});
}

void draw_interview(interview& i) {
    const auto who = line_of_talk(state.interdialoge_id).who;
    canvas.align(across::centre, down::top);
    canvas.font(fonts.fontmainbig);
    if (who == talk_line::choice) draw_choice(i);
    else if (who) draw_spoken_line(i, who == talk_line::detective);
    const bool stuff = state.mode == screen_mode::stuff, topics = state.mode == screen_mode::topics;
    if (state.mode == screen_mode::main_menu) draw_main_menu(i);
    if (stuff || topics) draw_grid(i, stuff ? grid::stuff : grid::topics);
    draw_figures(i);
    const double across_view = view_width() / 1920;
    const bool last = state.interrogate_person == final_confrontation;
    canvas.sprite(last ? spr_int_backs_final : spr_int_backs, last ? 1 : 2, 960, 540, {.xscale = across_view, .yscale = 1 + i.sscale * 2});
    if (state.tension > 0) canvas.sprite(spr_int_backs, 2, 960, 540, {.xscale = across_view, .yscale = 2 - state.tension, .alpha = state.tension});
    if (stuff || topics) draw_caption_of_grid(i, stuff ? grid::stuff : grid::topics);
    draw_announcement(i);
    if (i.itemget) canvas.sprite(sprite_named("spr_ui_stuff_item" + std::to_string(i.itemget)), i.item_index, 1830, 970);
    if (!i.black) return;
    canvas.colour(rgb(0x17, 0x19, 0x18));
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), 1080);
    canvas.colour(white);
}
