#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/story/car_scene.h"
#include "game/story/morning.h"

namespace {

// Where a lamp's light falls, by the frames since it came into sight: from ahead, then through the side window as a strip
// that wanders over the faces, then from behind.
constexpr int last_ahead = 35, first_strip = 37, last_beside = 50, last_behind = 83;
constexpr int strip_frames = 2;                       // each strip stays so long

constexpr double widest_left = -360;                  // the widest view begins there

bool at_rest(double pos) { return pos == 1 || pos == 5 || pos == 9; }

}  // namespace

void obj_car_scene::draw() {
    pass_light();
    turn_head();

    draw_light_in_car();
    draw_detective();
    draw_in_light(spr_cs_dadar, 1075, 0);
    draw_mouths();
    draw_red_glow(1080, 0.1);
    draw_seats();
    canvas.blending(blend::add);
    draw_red_glow(1280, 0.5);
    canvas.blending(blend::normal);

    draw_subtitle();
}

// --- what moves from frame to frame --------------------------------------------------------------------------------------

void obj_car_scene::pass_light() {
    const int l = lights;
    if (l == 0) return;
    if (l <= 30) frontlight += 0.0333;
    else if (l <= 35) frontlight -= 0.066;
    else if (l <= 38) sidelight += 0.333, frontlight = 0;
    else if (l <= 50) sidelight -= 0.0833;
    else if (l <= 53) backlight += 0.333, sidelight = 0;
    else if (l <= 82) backlight -= 0.0333;
    if (l <= last_behind) ++lights;
    else lights = 0, backlight = 0;
}

void obj_car_scene::turn_head() {
    if (!at_rest(pos)) pos += up ? 0.5 : -0.5;
}

void obj_car_scene::draw_light_in_car() const {
    if (lights == 0 || lights > last_behind) return;
    if (lights <= last_ahead) canvas.sprite(spr_cs_car, 1, widest_left, 0, {.alpha = frontlight});
    else if (lights <= last_beside) canvas.sprite(spr_cs_car, 2, widest_left, 0, {.alpha = sidelight});
    else canvas.sprite(spr_cs_car, 3, widest_left, 0, {.alpha = backlight});
}

// --- the two -------------------------------------------------------------------------------------------------------------

// Frame 0 is the unlit picture, 1 the light from ahead, the others are the strips. The small ones have fewer: the strip has
// left them behind.
void obj_car_scene::draw_in_light(sprite s, double x, double y, bool strips) const {
    canvas.sprite(s, 0, x, y);
    if (lights == 0 || lights > last_beside) return;
    if (lights <= last_ahead) canvas.sprite(s, 1, x, y, {.alpha = frontlight});
    if (lights == last_ahead) canvas.sprite(s, 2, x, y, {.alpha = 0.33});
    if (lights == last_ahead + 1) canvas.sprite(s, 2, x, y, {.alpha = 0.66});
    if (lights < first_strip || !strips) return;
    const int strip = 2 + (lights - first_strip) / strip_frames;
    if (strip < s.frames()) canvas.sprite(s, strip, x, y);
}

void obj_car_scene::draw_detective() const {
    switch (static_cast<int>(pos)) {
    case 1: return draw_in_light(spr_cs_qv_2, 0, 0);
    case 2: return canvas.sprite(spr_cs_qv_1to2, 2, 0, 0);
    case 3: return canvas.sprite(spr_cs_qv_1to2, 1, 0, 0);
    case 4: return canvas.sprite(spr_cs_qv_1to2, 0, 0, 0);
    case 5: return draw_in_light(spr_cs_qv_1, 0, 0);
    case 6: return canvas.sprite(spr_cs_qv_2to3, 0, 0, 0);
    case 7: return canvas.sprite(spr_cs_qv_2to3, 1, 0, 0);
    case 8: return canvas.sprite(spr_cs_qv_2to3, 2, 0, 0);
    default: return draw_in_light(spr_cs_qv_3, 0, 0);
    }
}

void obj_car_scene::draw_mouths() const {
    constexpr std::array ahead{spr_lf_1a, spr_lf_1b, spr_lf_1c, spr_lf_1d, spr_lf_1e, spr_lf_1f};
    constexpr std::array at_the_window{spr_lf_2a, spr_lf_2b, spr_lf_2c, spr_lf_2d, spr_lf_2e, spr_lf_2f};
    constexpr std::array hers{spr_lf_3a, spr_lf_3b, spr_lf_3c, spr_lf_3d, spr_lf_3e};
    if (qv_flaps && at_rest(pos)) draw_in_light((pos == 1 ? at_the_window : ahead)[qv_flaps - 1], 498, 441);
    if (dadar_flaps) draw_in_light(hers[dadar_flaps - 1], 1424, 321, false);
}

void obj_car_scene::draw_seats() const {
    constexpr double x = widest_left + 1, y = 1;
    canvas.sprite(spr_cs_seats, 0, x, y);
    if (lights > 0 && lights <= last_ahead) canvas.sprite(spr_cs_seats, 1, x, y, {.alpha = frontlight});
    else if (lights > last_ahead && lights <= last_beside) canvas.sprite(spr_cs_seats, 2, x, y, {.alpha = sidelight});
}

void obj_car_scene::draw_subtitle() const {
    canvas.font(fonts.fontmainsubs);
    canvas.align(across::centre, down::top);
    for (const ride_subtitle& s : script.subtitles) {
        if (!s.open(time)) continue;
        const std::string lines = evenly(1700, carsubs[s.text]);
        canvas.colour(rgb(0x14, 0x14, 0x14));
        scr_draw_text(962, 922, lines);
        canvas.colour(rgb(0xdc, 0xdc, 0xdc));
        scr_draw_text(960, 920, lines);
    }
    canvas.align(across::left);
    canvas.colour(white);
}
