#include "game/shell/runs_already.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"

namespace {

struct obj_runs_already : instance {
    void step() override;
    void draw() override {}
    void draw_gui() override;

private:
    int seen = 0;                   // frames
};
const kind_entry<obj_runs_already> runs_already{"obj_runs_already"};

void obj_runs_already::step() {
    constexpr int double_click = 20;            // the one that has started it
    if (++seen > double_click && (input.any_key_pressed() || input.pressed(mouse_button::left))) machine.quit = true;
}

void obj_runs_already::draw_gui() {
    constexpr int told = 547;
    constexpr double width = 1400;
    canvas.colour(rgb(0x14, 0x1b, 0x1d));
    canvas.rectangle(0, 0, view_width(), view_height());
    canvas.colour(white);
    canvas.font(fonts.fontmelobig);             // the window is small
    canvas.align(across::centre, down::middle);
    scr_draw_text_ext_transformed(view_width() / 2, 540, uitext[told], -1, width);
    canvas.align(across::left, down::top);
}

}  // namespace

void tell_that_it_runs_already() {
    begin_with_first_settings();
    LoadGameSettingsData();                     // it speaks the player's language
    scr_update_cameras_and_viewports();
    machine.full_screen = false;                // it isn't to cover the game that he looks for
    machine.window_width = 960, machine.window_height = 540;
    stage.open_empty();
    stage.create<obj_runs_already>(0, 0, 0.);
}
