// The last card of a shortened release: the way to the store, and back to the title.
#include "game/frontend/web_pages.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

struct obj_endofdemo : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    bool pointer_is_over_back() const;
    void look_at_store();
    void go_back() const;
    void draw_back();

    double fade = 0;
    bool pick = false;                  // the pointer is on the way to the store
    double stretch = 0, wave = 0;       // of the way back, under the pointer
};
const kind_entry<obj_endofdemo> end_screen{"obj_endofdemo"};

constexpr int locked = 0, locked_frames = 30;       // alarm: a press that was meant for what came before

void obj_endofdemo::create() {
    alarm[locked] = locked_frames;
    stage.view.x = stage.view.y = 0;
    audio.stop_all();
}

bool obj_endofdemo::pointer_is_over_back() const {
    return session.input_state == mouse_mode && stage.pointer_x > view_width() - 140 && stage.pointer_y > 900;
}

void obj_endofdemo::step() {
    if (stage.leaving()) return;
    fade += .025;
    stretch += random_between(-.01, .01);
    if (std::abs(stretch) > .2) stretch = 0;

    look_at_store();
    if (pointer_is_over_back() && scr_input_mouse_action(mouse_button::left)) return go_back();
    if (alarm[locked] > 0) return;
    if (scr_input_check_action(action::pad_a)) open_web_page("store");
    const bool leaves = scr_check_input_button_ui_released(key::backspace, key::none, mouse_button::right, pad_button::none);
    if (leaves || scr_input_check_action(action::pad_b)) go_back();
}

void obj_endofdemo::look_at_store() {
    const double left = view_width() / 2 - 200;
    const bool over = scr_input_mouse_over(left, 450, left + 400, 550);
    if (over != pick) audio.play(over ? sound_ui_side : sound_ui_notes_mo1, 10);
    pick = over;
    if (pick && alarm[locked] <= 0 && scr_input_mouse_action(mouse_button::left)) open_web_page("store");
}

void obj_endofdemo::go_back() const {
    session.titletooptions = 0;
    audio.stop_all();
    audio.play(sound_ui_forward, 10);
    go_to_room(::room_start);
}

void obj_endofdemo::draw() {
    canvas.sprite(spr_endofdemo, 0, view_width() / 2, view_height() / 2);
    draw_back();
}

void obj_endofdemo::draw_back() {
    constexpr int playstation_b = 9, other_b = 10, mouse = 11;          // frames
    const double x = view_width() - 90, sign_y = 970, word_y = 898;
    const bool pad = session.input_state == pad_mode, over = pointer_is_over_back();
    const int sign = !pad ? mouse : session.input_gamepad == playstation_signs ? playstation_b : other_b;
    if (over) canvas.sprite(spr_ui_back_mo, wave += .2, x, sign_y, {.alpha = fade});
    else canvas.sprite(spr_ui_buttons, sign, x, sign_y, {.alpha = fade});

    canvas.font(fonts.fontmelomedium);
    canvas.colour(pale_color);
    canvas.alpha(fade);
    canvas.align(across::centre, down::top);
    const double by = over ? stretch : 0;
    write_level(x, word_y, uitext[482], 1 + by, 1 - by);
    canvas.alpha(1);
    canvas.colour(white);
}

}  // namespace
