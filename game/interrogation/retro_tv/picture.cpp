// The game's own picture is 240 by 190, and shown five times as large in the television.
#include "game/interrogation/retro_tv/police_boy.h"

#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

using namespace fight_card;

constexpr int wide = 240, high = 190;
constexpr int pale = rgb(0xff, 0xb2, 0xb9), dark = rgb(0x4c, 0x1e, 0x22), cover = rgb(0xe1, 0x5a, 0x66);

void lay(sprite s, double frame = 0) { canvas.sprite(s, frame, 0, 0); }

void write_in_box(double x, double y, int text) {
    canvas.colour(dark);
    canvas.align(across::left, down::middle);
    scr_draw_text(x, y, evenly(126, policeboy[text]));
    canvas.align(down::top);
}

bool one_of(double value, std::initializer_list<double> those) { return std::find(those.begin(), those.end(), value) != those.end(); }

}  // namespace

void obj_police_boy::draw() {
    if (!canvas.exists(screen)) screen = canvas.make_surface(wide, high);
    canvas.onto(screen);
    canvas.clear(white);
    canvas.font(fonts.fontpoliceboy);
    switch (level) {
    case chapter::title: draw_title(); break;
    case chapter::walk: draw_walk(); break;
    case chapter::fight: draw_fight(); break;
    case chapter::credits: draw_credits(); break;
    default: draw_talk();
    }
    canvas.colour(white);
    canvas.align(across::left, down::top);
    canvas.back();
}

void obj_police_boy::draw_title() const {
    lay(spr_pb_title_background);
    const bool settled = title_y == 0;
    canvas.sprite(spr_pb_title_background, (settled ? 1 : 2) + 2 * justice, 0, title_y);
    if (!settled) return;
    canvas.colour(pale);
    canvas.align(across::centre, down::top);
    scr_draw_text(120, 160, policeboy[0]);
}

void obj_police_boy::draw_talk() const {
    constexpr int she_speaks = 5;
    canvas.tiled(spr_pb_back, 0, 0, std::floor(timer));
    lay(level == chapter::encounter                         ? spr_pb_crimeling_portrait
          : level == chapter::ending && dialog >= she_speaks ? spr_pb_damseline_portrait
                                                              : spr_pb_elderking_portrait);
    lay(justice ? spr_pb_justiceman : spr_pb_policeboy_portrait, timer);
    lay(spr_pb_title_textbox);
    draw_card();
}

void obj_police_boy::draw_card() const {
    const game_card& card = card_of(level, dialog);
    if (card.text >= 0) write_in_box(60, 153, justice && card.to_justice_man >= 0 ? card.to_justice_man : card.text);
    if (card.lower) lay(spr_pb_title_textbox, choice);
}

void obj_police_boy::draw_walk() const {
    constexpr sprite looks[] = {spr_pb_small_boy_down, spr_pb_small_boy_right, spr_pb_small_boy_up, spr_pb_small_boy_left};
    lay(spr_pb_policeboy_crimestation);
    canvas.colour(pale);
    canvas.align(across::centre, down::middle);
    scr_draw_text(127, 47, policeboy[9]);
    lay(spr_pb_policeboy_crimestation, 1 + wiggle);
    canvas.sprite(looks[dir], moving ? timer : 0, pb_x, pb_y);
    lay(spr_pb_policeboy_crimestation, 3 + wiggle);
}

// Behind the two: it flashes with a blow, and trembles while he tears at the cuffs.
void obj_police_boy::draw_arena() const {
    enum { calm = 1, flash, pulse, struggle, after_pulse };
    int frame = calm;
    if (dialog == blow && one_of(baton_ani, {4, 5, 6, 7})) frame = flash;
    if (dialog == will_break_free || dialog == struggles_in_vain || dialog == arrested)
        frame = one_of(cuffs_ani, {28, 88, 148, 208}) ? pulse : one_of(cuffs_ani, {30, 90, 150, 210}) ? after_pulse : struggle;
    lay(spr_pb_battle_back, frame);
    if (frame == pulse) audio.play(sound_pb_tension, 3);
}

void obj_police_boy::draw_fight() const {
    draw_arena();
    if (dialog == has_broken_free && cuffs_ani < 4) lay(spr_pb_battle_freeing_fx, cuffs_ani);
    if (dialog == blow) lay(spr_pb_battle_putinplace, std::min(baton_ani, 6.));
    if (dialog == cuffs_go_on) lay(spr_pb_cuffs, std::min(cuffs_ani, 10.));
    lay(spr_pb_energy, 7 - std::max(resistance, 0));
    lay(justice ? spr_pb_justiceman_back : spr_pb_policeboy_back);
    lay(spr_pb_title_textbox);
    write_in_box(139, 97, 17);
    draw_card();
    if (timer >= 92) return;
    canvas.shader("blocks");
    canvas.sprite(spr_pb_transition, timer, 0, 0, {.xscale = 10, .yscale = 10});
    canvas.no_shader();
}

void obj_police_boy::draw_credits() const {
    lay(spr_pb_battle_back);
    canvas.colour(pale);
    canvas.align(across::centre, down::top);
    scr_draw_text(120, 90 - timer, policeboy[34]);
    canvas.align(across::right);
    scr_draw_text(160, 200 - timer, policeboy[35]);
    canvas.align(across::left);
    scr_draw_text(170, 200 - timer, policeboy[36]);
    if (timer <= 570) return;
    canvas.colour(cover);
    canvas.rectangle(0, 0, wide, high);
}

void obj_police_boy::draw_end() {
    canvas.shader("blocks");
    canvas.draw(screen, 359, 72, {.xscale = 5, .yscale = 5});
    canvas.no_shader();
    canvas.sprite(spr_pb_tv, 0, -360, 0);
    canvas.blending(blend::add);
    canvas.sprite(spr_pb_tv_light, 0, 960, 540, {.xscale = 2, .yscale = 2, .alpha = tvlight});
    canvas.blending(blend::normal);
    if (session.input_state == mouse_mode) pad.draw();
    if (skip.complete()) leave();
}
