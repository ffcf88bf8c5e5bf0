// A mind has been seen whole: he rises out of it, above the clouds. The clip follows its music, and can be skipped. Then one of his
// colours grows stronger, if there is one that still can.
#include "game/mindsurf/dive.h"
#include "game/platform/store.h"
#include "game/shell/hold_to_skip.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/state/state.h"
#include "game/world/characters/talkable.h"

namespace {

bool every_colour_is_strongest() {
    constexpr int strongest = 6;
    return state.farbe1level == strongest && state.farbe2level == strongest && state.farbe3level == strongest &&
           state.farbe4level == strongest;
}

struct obj_dream_cleared_draw : instance {
    void create() override;
    void on_alarm(int) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    enum { rises, turns_over, is_above } part = rises;
    void leave() const;
    void draw_drop();

    double stretch = 0;                 // frames; the clouds grow and shrink
    double drop = 0, glow = 0, dark = 0;
    hold_to_skip skip{hold_to_skip::any_button, 90};
};
const kind_entry<obj_dream_cleared_draw> cleared{"obj_dream_cleared_draw"};

void obj_dream_cleared_draw::create() {
    image_speed = .05;
    leave_doors();
}

void obj_dream_cleared_draw::step() {
    constexpr double turn = 8, evening = 13;        // seconds of the music
    const bool plays = audio.playing(session.music1);
    const double now = plays ? audio.position(session.music1) : 0;
    if (part == rises && now >= turn) part = turns_over, alarm[0] = 15;
    if (dark > 0 || now >= evening) dark += .01;
    if (part == is_above && !plays) leave();
}

void obj_dream_cleared_draw::on_alarm(int) {
    part = is_above;
    take_pose(*this, spr_cleared_qv2, 0, .5);
}

void obj_dream_cleared_draw::draw() {
    constexpr double there_and_back = 400, fastest = .2;         // the whole picture changes: no faster
    stretch = std::fmod(stretch + 1, there_and_back);
    const double wide = 1 + .05 * (1 - std::abs(stretch / (there_and_back / 2) - 1));
    if (part != is_above) image_speed = std::min(image_speed + .0006, fastest);
    else if (image_index >= 2) take_pose(*this, sprite_index, 2, 0);
    draw_self();
    canvas.sprite(spr_cleared_clouds, 0, 960, 1080, {.xscale = wide});
    if (part == is_above) draw_drop();
    if (dark <= 0) return;
    canvas.colour(rgb(0x1b, 0x1b, 0x1b));
    canvas.alpha(dark);
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
    canvas.alpha(1);
    canvas.colour(white);
}

void obj_dream_cleared_draw::draw_drop() {
    constexpr double last_frame = 7;
    drop += .25, glow += .001;
    if (drop <= last_frame) {
        canvas.sprite(spr_cleared_drop, drop, 960, 1000);
        glow += .01;
    }
    canvas.blending(blend::add);
    canvas.sprite(spr_cleared_back, 0, -scr_get_horizontal_screen_padding(), 0, {.xscale = view_width() / 1920, .alpha = glow});
    canvas.blending(blend::normal);
}

void obj_dream_cleared_draw::draw_end() {
    if (skip.complete()) leave();
}

void obj_dream_cleared_draw::leave() const {
    if (stage.leaving()) return;
    state.inspect = 0, state.wait = 0;
    if (!every_colour_is_strongest()) return go_to_room(room_lvl_up);      // it marks the mind
    mark_mind_cleared(state.whose_mind());
    collect_if_every_mind_is_cleared();
    state.dreams = 0;
    go_to_room(state.surfroom);
}

}  // namespace
