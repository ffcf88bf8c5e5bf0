// A dive begins in the detective's own head: it comes closer until all is white, and the board opens from there.
#include "game/common.h"
#include "game/mindsurf/dive.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

struct obj_surf_start : instance {
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

private:
    int time = 0;
};
const kind_entry<obj_surf_start> surf_start{"obj_surf_start"};

constexpr int all_white = 120;

void obj_surf_start::create() {
    state.freeretry = 1;                            // whoever began it
    audio.load_group("dive");
    for (const sound of_the_place : {sound_mindmobile, sound_night}) audio.stop(of_the_place);
    audio.stop(session.music1), audio.stop(session.music2);
    alarm[0] = 10;
}

void obj_surf_start::on_alarm(int) {
    const sound intro = tracks_of(state.whose_mind()).intro;
    if (intro) session.music1 = audio.play(intro, {.priority = 10, .gain = settings.musicgain * .8});
}

void obj_surf_start::step() {
    if (time < all_white) ++time;
    if (time == all_white && audio.group_loaded("dive")) go_to_room(room_1);
}

void obj_surf_start::draw() {
    constexpr int whitens = 50;
    const double head = 1 + .0005 * time, glow = 1 + .002 * time;
    canvas.sprite(spr_bsintro_qv, 0, 960, 540, {.xscale = head, .yscale = head});
    canvas.blending(blend::add);
    canvas.sprite(spr_bsintro_glow, 0, 960, 540, {.xscale = glow, .yscale = glow, .alpha = 2 - head});
    canvas.blending(blend::normal);
    if (time <= whitens) return;
    canvas.alpha(.02 * (time - whitens));
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
    canvas.alpha(1);
}

}  // namespace
