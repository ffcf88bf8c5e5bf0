#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/save_files.h"

namespace {

// A small sign in every room, as long as the disk takes nothing of what is saved; and on the title, when there is a saved game
// that can't be gone on with.
struct obj_saving_sign : instance {
    void create() override { persistent = true, depth = -1e6; }
    void draw() override {}
    void draw_gui() override;

private:
    int says = 0;
    double seen = 0;                // it comes and goes softly, so that a single hitch is hardly noticed
};
const kind_entry<obj_saving_sign> saving_sign{"obj_saving_sign"};

int what_to_say() {
    constexpr int cant_save = 537, cant_read = 538;
    if (saving_fails()) return cant_save;
    return stage.current_room() == room_title && file_is_refused(save_game_data_file_name) ? cant_read : 0;
}

void obj_saving_sign::draw_gui() {
    constexpr double fade = .05, beside = 24, half_height = 20, from_below = 32;
    const int now = what_to_say();
    if (now) says = now;
    seen = std::clamp(seen + (now ? fade : -fade), 0., 1.);
    if (seen == 0) return;
    canvas.font(fonts.fontsmall);
    canvas.align(across::centre, down::top);
    const double x = view_width() / 2, y = view_height() - bottom_safe_area() - from_below, half = width_of(uitext[says]) / 2 + beside;
    canvas.colour(rgb(0x1b, 0x1b, 0x1b));
    canvas.alpha(.8 * seen);
    canvas.rectangle(x - half, y - half_height, x + half, y + half_height);
    canvas.colour(white);
    canvas.alpha(seen);
    write_level(x, y, uitext[says]);
    canvas.alpha(1);
}

}  // namespace
