#include "game/world/staging/flashes.h"

#include "game/shell/cover.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

constexpr double picture_width = 2640;

sprite pictures_here() {                // each has three pairs: the burst, and what stays
    if (stage.current_room() == room_crimescene1) return spr_flashes1;
    if (stage.current_room() == room_street) return state.day == 6 ? spr_flashes3 : spr_sm_flashes2;
    return {};
}

void run_flash(sprite pictures, int which, int& left) {
    if (left <= 0) return;
    const double x = canvas.view_x() - (picture_width - view_width()) / 2, y = canvas.view_y();
    canvas.sprite(pictures, 2 * which + 1, x, y);
    if (pictures == spr_flashes1 && which == 0 && left < 10) canvas.sprite(spr_flashes_blood, left < 7, x + 1114, y + 561);
    if (left > 15) canvas.sprite(pictures, 2 * which, x, y, {.alpha = (left - 15) * .15});
    if (left > 25) cover_view(white, (left - 25) * .2);
    if (left < 15) cover_view(rgb(0x26, 0x26, 0x26), (15 - left) * .05);
    --left;
}

}  // namespace

void run_memory_flashes(int& flash1, int& flash2, int& flash3) {
    const sprite pictures = pictures_here();
    if (!pictures) return;
    run_flash(pictures, 0, flash1);
    run_flash(pictures, 1, flash2);
    run_flash(pictures, 2, flash3);
}
