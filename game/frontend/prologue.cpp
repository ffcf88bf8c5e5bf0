#include "game/common.h"
#include "game/frontend/menu_input.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

// The last card before a day in the street. Who has finished a case before is asked whether he wants to skip the first
// night.
struct obj_prologe : instance {
    enum answer { none, yes, no } pick = none;

    void create() override;
    void room_start() override { stage.write<obj_control_switcher>(&obj_control_switcher::pointer, asks); }
    void on_alarm(int which) override;
    void begin_step() override { hears.begin_frame(); }
    void step() override;
    void end_step() override { hears.end_frame(); }
    void draw() override;

private:
    enum { leave, music };               // alarms
    bool asks = false;
    double fade = 0;
    menu_input hears;

    void mark();
    void begin(bool skips_the_night);
};
const kind_entry<obj_prologe> prologe{"obj_prologe", {{"pick", &obj_prologe::pick}}};

void obj_prologe::create() {
    asks = settings.secondplay && state.day == 0;
    audio.stop(session.music2);
    if (asks) hears.question_comes_up();
    if (!asks) alarm[music] = 50, alarm[leave] = 100;
}

// As it sounds in the street, and with it, silent, as it sounds from within a house.
void start_town_music() {
    if (state.day == 3 || state.day == 6) return;
    session.music1 = audio.play(music_town, {.priority = 4, .loop = true, .gain = settings.musicgain});
    session.music2 = audio.play(music_town_damp, {.priority = 4, .loop = true, .gain = 0});
}

void obj_prologe::on_alarm(int which) {
    if (which == music) start_town_music();
    else if (which == leave) go_to_room(room_street);
}

void obj_prologe::step() {
    fade += 0.025;
    if (!asks || stage.leaving()) return;
    if (session.input_state == pad_mode && pick == none) pick = yes;
    const answer before = pick;
    mark();
    if (pick == none && hears.confirm && !hears.pointing) pick = yes, hears.press_only_marked();
    if (pick != none && pick != before) audio.play(sound_ui_side, 5);

    const bool refused = scr_input_check_action_held(action::pad_b) || hears.backed();
    if (refused || (hears.confirm && pick != none)) begin(!refused && pick == yes);
}

void obj_prologe::mark() {
    if (session.input_state == mouse_mode && hears.pointing)
        pick = scr_input_mouse_over(871, 807, 951, 884) ? yes : scr_input_mouse_over(970, 807, 1053, 884) ? no : none;
    if (hears.left) pick = yes;
    if (hears.right) pick = no;
}

void obj_prologe::begin(bool skips_the_night) {
    if (skips_the_night) scr_skiptutorial();
    audio.play(sound_ui_forward, 10);
    start_town_music();
    go_to_room(room_street);
}

void obj_prologe::draw() {
    canvas.alpha(fade);
    canvas.align(across::centre, down::top);
    if (asks) {
        canvas.font(fonts.fontmainbig);
        write_level(960, 700, uitext[367]);
        canvas.sprite(spr_jesnoprompt, pick, 960, 800, {.alpha = fade});
    } else {
        canvas.font(fonts.fontmelobig);
        write_level(960, 588, uitext[467], title_scale(), title_scale());
    }
    canvas.alpha(1);
}

}  // namespace
