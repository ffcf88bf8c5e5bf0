#include "game/interrogation/presentation/parts.h"
#include "game/shell/cover.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/world/hud/announcements.h"

namespace {

using namespace topic_card;

void darken(int frame) {
    constexpr double darkest = .45;
    cover_view(black, frame < 15 ? .03 * frame : frame <= is_stored ? darkest : darkest * (is_known - frame) / (is_known - is_stored));
}

double shaken(int frame) {
    constexpr double x[] = {-100, -20, 40, 80, 30, -10, -30, 0, 20, 35, 15, 5};
    const int n = frame - drops;
    return n >= 0 && n < static_cast<int>(std::size(x)) ? x[n] : 0;
}

void draw_card(int topic, int frame) {
    if (frame < closes) {
        const double picture = std::min((frame - 2) * .25, 3.);
        canvas.sprite(sprite_named("spr_topic_get_" + std::to_string(topic)), frame < drops ? picture : 3, 960 + shaken(frame), 540);
    } else if (frame < flies) {
        const double n = frame - closes, scale = 1 - .1 * n;
        canvas.sprite(spr_topic_get, 0, 960 + 16 * n, 540 - 8 * n, {.xscale = scale, .yscale = scale});
    } else {
        const double n = frame - flies + 1, left = 1 - .05 * n;
        canvas.sprite(spr_topic_get, 0, 1072 + 32 * n, 484 - 16 * n, {.xscale = left, .yscale = left, .alpha = left});
    }
}

void announce(int topic, int frame) {
    darken(frame);
    if (frame == closes) audio.play(sound_topic_stored, 10);
    if (frame == is_stored) audio.play(sound_note, 10);
    if (frame >= drops && frame < closes) {
        canvas.font(fonts.fontmelobig);
        canvas.align(across::centre, down::top);
        scr_draw_text(960, 220, uitext[380]);
        scr_draw_text(960, in_chinese() ? 800 : 734, uitext[380 + topic]);
    }
    if (frame < is_stored) draw_card(topic, frame);
}

}  // namespace

void draw_announcement(const interview& i) {
    if (i.newtopic && i.drawtopic) announce(i.newtopic, i.drawtopic);
    if (i.itemget)
        canvas.sprite(sprite_named("spr_ui_stuff_item" + std::to_string(i.itemget)), i.item_index, 1920 + scr_get_horizontal_screen_padding() - 90, 970);
}
