#include "game/common.h"
#include "game/frontend/menu_input.h"
#include "game/shell/glyphs.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/shell/title_backdrop.h"
#include "game/state/state.h"

namespace {

constexpr int locked = 0, locked_frames = 30;   // alarm: a click that was meant for the screen before
constexpr int pale = rgb(0xe6, 0xf1, 0xf3), dark = rgb(0x14, 0x14, 0x14);

// A light band across the whole screen with a prompt on it.
struct band {
    double top, bottom;
    bool pointed_at() const { return scr_input_mouse_over(0, top, view_width(), bottom); }
    void draw(int text, bool marked = false) const {
        constexpr double bar = 8;
        canvas.colour(pale);
        canvas.rectangle(0, top, view_width(), bottom);
        canvas.colour(quorvin_red_color);
        for (double y : {top, bottom - bar})
            if (marked) canvas.rectangle(0, y, view_width(), y + bar);
        canvas.colour(dark);
        draw_text_with_signs(view_width() / 2, top + 30, uitext[text], 1300);
    }
};
constexpr band upper{200, 300}, lower{770, 870};

// What a new game opens with: tells what the story is about, if the player wants to know, and begins. Whoever had rather not
// goes back to the title.
struct obj_foreword1 : instance {
    bool cw = false;                     // the warnings are shown

    void create() override;
    void begin_step() override { hears.begin_frame(); }
    void step() override;
    void end_step() override { hears.end_frame(); }
    void draw() override;

private:
    double fade = 0, cw_a = 0;
    menu_input hears;
    const band* marked = nullptr;        // by the pointer or by keys

    void mark();
    bool picks(const band& b, int pad_action) const;
};
const kind_entry<obj_foreword1> foreword1{"obj_foreword1", {{"cw", &obj_foreword1::cw}}};

void leave_for(room next) {
    audio.play(sound_ui_forward, 10);
    session.titletooptions = 0;
    go_to_room(next);
}

void obj_foreword1::create() {
    alarm[locked] = locked_frames;
    audio.gain(session.music1, 0, 5000);
    stage.view.x = stage.view.y = 0;
}

void obj_foreword1::mark() {
    if (session.input_state == pad_mode) marked = nullptr;
    else if (hears.pointing) marked = upper.pointed_at() ? &upper : lower.pointed_at() ? &lower : nullptr;
    if (session.input_state == mouse_mode && (hears.up || hears.down)) marked = hears.up ? &upper : &lower;
}

// By a click on it, or by Enter, which begins unless the other one is marked. A pad has a button for each.
bool obj_foreword1::picks(const band& b, int pad_action) const {
    if (session.input_state == pad_mode) return scr_input_check_action(pad_action);
    if (scr_input_mouse_action(mouse_button::left)) return b.pointed_at();
    return hears.confirm && &b == (marked ? marked : &lower);
}

void obj_foreword1::step() {
    backdrop.drift();
    fade += 0.025;
    if (cw && cw_a < 1) cw_a += 0.1;
    mark();
    if (alarm[locked] != -1) return;

    if (!cw && picks(upper, action::pad_x)) {
        audio.play(sound_ui_forward, 10);
        cw = true;
    }
    if (picks(lower, action::pad_a)) leave_for(room_newgame_intro);
    else if (hears.backed()) leave_for(room_title);
}

void obj_foreword1::draw() {
    const bool by_mouse = session.input_state == mouse_mode;
    backdrop.draw();
    canvas.colour(black);
    canvas.alpha(.75 * std::min(fade, 1.));
    canvas.rectangle(0, 0, view_width(), view_height());

    canvas.font(fonts.fontmainbig);
    canvas.alpha(fade);
    upper.draw(by_mouse ? 356 : 528, marked == &upper);
    lower.draw(by_mouse ? 349 : 529, marked == &lower);
    if (cw) {
        std::string warnings = uitext[350];
        for (int i = 351; i <= 355; ++i) warnings += '\n' + uitext[i];
        canvas.colour(pale);
        canvas.alpha(cw_a);
        canvas.align(across::centre, down::top);
        scr_draw_text(view_width() / 2, 400, warnings);
    }
    canvas.alpha(1);
}

// A card with a thought about the game. Nothing leads to it at present.
struct obj_foreword2 : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    double fade = 0, picture = 0;
};
const kind_entry<obj_foreword2> foreword2{"obj_foreword2"};

void obj_foreword2::create() {
    alarm[locked] = locked_frames;
    stage.view.x = stage.view.y = 0;
}

void obj_foreword2::step() {
    fade += 0.025;
    picture += 0.1;
    const bool go_on = scr_input_mouse_action(mouse_button::left) || scr_input_keyboard_action(key::space) ||
                       scr_input_check_action(action::pad_a) || scr_input_check_action(action::pad_x);
    if (go_on && alarm[locked] == -1) leave_for(state.day == 0 ? room_newgame_intro : room_prologe);
}

void obj_foreword2::draw() {
    if (state.day != 0) return;
    const double middle = view_width() / 2;
    canvas.sprite(spr_fw1, picture, middle, 290, {.alpha = fade});
    canvas.sprite(spr_fw2, picture + 0.3, middle, 290, {.alpha = fade});
    canvas.sprite(spr_fw3, picture + 0.7, middle, 290, {.alpha = fade});
    canvas.font(fonts.fontmainbig);
    canvas.alpha(fade);
    canvas.align(across::centre, down::top);
    scr_draw_text_ext_transformed(middle, 620, uitext[465], -1, 1000);
    lower.draw(349);
    canvas.alpha(1);
}

}  // namespace
