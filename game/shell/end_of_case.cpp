#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/register.h"
#include "game/state/state.h"

#include <ranges>

namespace {

// After the credits: tells how the case has ended, and starts a new game. What the first one has opened stays open.
struct obj_resolution : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    double fade = 0;
    bool win = true;
};
const kind_entry<obj_resolution> resolution{"obj_resolution"};

constexpr int locked = 0, locked_frames = 30;   // alarm: a click that was meant for the credits

void obj_resolution::create() {
    win = state.day != 6;
    alarm[locked] = locked_frames;
    settings.secondplay = 1;
    SaveGameSettingsData();
    scr_tracker();
    SaveGameData(place_save);
}

void obj_resolution::step() {
    fade += 0.025;
    const bool go_on = talk_on_pressed() || scr_input_check_action(action::pad_x);
    if (!go_on || alarm[locked] > 0) return;
    audio.play(sound_ui_forward, 10);
    go_to_room(room_newgame_intro);
}

void obj_resolution::draw() {
    constexpr double band_top = 860, band_bottom = 990, text_width = 1300, gap = 40;
    const std::string prompt = scr_change_action_to_button(uitext[510]);
    canvas.font(fonts.fontmainbig);
    canvas.align(across::centre, down::top);

    // What became of them is a paragraph or two, and some languages need more lines for it: it stands in the middle of what is free.
    std::vector<std::string> paragraphs;
    for (const auto part : std::views::split(uitext[win ? 361 : 359] + '\n' + uitext[360], '\n'))
        paragraphs.push_back(evenly(text_width, std::string_view(part.begin(), part.end())));
    double needs = -gap;
    for (const std::string& p : paragraphs) needs += height_of(p) + gap;
    canvas.alpha(fade);
    double y = (band_top - needs) / 2;
    for (const std::string& p : paragraphs) {
        scr_draw_text(960, y, p);
        y += height_of(p) + gap;
    }

    canvas.colour(rgb(0xe6, 0xf1, 0xf3));
    canvas.rectangle(-scr_get_horizontal_screen_padding(), band_top, view_width(), band_bottom);
    canvas.colour(rgb(0x14, 0x14, 0x14));
    draw_text_with_signs(960, (band_top + band_bottom - height_of(prompt)) / 2, uitext[510], text_width);
    canvas.colour(white);
    canvas.alpha(1);
}

}  // namespace
