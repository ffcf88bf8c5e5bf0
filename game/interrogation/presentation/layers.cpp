#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/presentation/parts.h"
#include "game/interrogation/presentation/screen.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

bool is_last_talk() { return state.interrogate_person == final_confrontation; }

constexpr double racing = -44;          // pixels a frame, from which on nothing but streaks is seen
enum { boards, streaks, frame_of_room };

void draw_boards(double moved, double speed, const look& how, double streaks_scale) {
    if (is_last_talk()) return canvas.tiled(spr_int_backs_final, boards, 960 + moved, 0, how);
    if (speed >= racing) return canvas.tiled(spr_int_backs, boards, 960 + moved, 0, how);
    canvas.tiled(spr_int_backs, streaks, 960 + moved, 0, {.xscale = streaks_scale, .yscale = streaks_scale, .alpha = how.alpha});
}

// A small light that a room may hold. It flickers.
struct obj_redlight : instance {
    void draw() override {
        const auto size = [] { return random_between(.1, .11); };
        canvas.blending(blend::add);
        canvas.sprite(spr_inter_redlight, 0, x, y, {.xscale = size(), .yscale = size(), .angle = 1, .alpha = random_between(.3, .35)});
        canvas.blending(blend::normal);
    }
};
const kind_entry<obj_redlight> redlight{"obj_redlight"};

}  // namespace

void draw_behind(const interview& i) {
    const double near = is_last_talk() ? 1 : 2;
    draw_boards(i.backmove1, i.backmovespeed1, {.xscale = 1 + i.sscale * .25, .yscale = 1 + i.sscale * .5}, 1);
    draw_boards(i.backmove2, i.backmovespeed2, {.xscale = near + i.sscale * .5, .yscale = near + i.sscale * .25, .alpha = .5 + i.fade}, 2);
}

void draw_light_behind_thoughts(const interview& i) {
    if (line_of_talk(state.interdialoge_id).who != talk_line::choice) return;
    const double scale = .85 + i.mopop * .5;
    canvas.blending(blend::add);
    canvas.sprite(spr_inter_redlight, 0, 763, 540, {.xscale = scale, .yscale = scale, .alpha = .7 + i.mopop});
    canvas.blending(blend::normal);
}

// The bars above and below; tension closes a second pair over them.
void draw_foreground(const interview& i) {
    const double across_view = view_width() / 1920;
    canvas.sprite(is_last_talk() ? spr_int_backs_final : spr_int_backs, is_last_talk() ? 1 : frame_of_room, 960, 540,
                  {.xscale = across_view, .yscale = 1 + i.sscale * 2});
    if (state.tension > 0)
        canvas.sprite(spr_int_backs, frame_of_room, 960, 540, {.xscale = across_view, .yscale = 2 - state.tension, .alpha = state.tension});
}

void draw_black_out(const interview& i) {
    if (!i.black) return;
    canvas.colour(rgb(0x17, 0x19, 0x18));
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), 1080);
    canvas.colour(white);
}
