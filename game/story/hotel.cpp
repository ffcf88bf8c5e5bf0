// The night between two days: he stands at his window in the dark, goes and puts the light on. Then it is morning.
#include "game/common.h"
#include "game/platform/store.h"
#include "game/shell/cover.h"
#include "game/shell/hold_to_skip.h"
#include "game/shell/loader.h"
#include "game/state/state.h"
#include "game/story/evening.h"
#include "game/story/morning.h"

namespace {

struct obj_rozozozadhotel : instance {
    enum { waits, walks, light_is_on };
    int mode = waits;
    int time = 0;                   // frames
    double fade = 5;                // how dark it is; above 1 it stays dark for a while

    void create() override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    hold_to_skip skip{hold_to_skip::any_button, 150};
    void put_light_on();
    void leave() const;
    void draw_dark() const;
};
const kind_entry<obj_rozozozadhotel> hotel{"obj_rozozozadhotel", {{"mode", &obj_rozozozadhotel::mode},
    {"time", &obj_rozozozadhotel::time}, {"fade", &obj_rozozozadhotel::fade}}};

enum { turns = 360, sets_off = 363, is_on_his_way = 366, finds_switch = 456, morning_comes = 636 };      // frames

void tell_store_that_day_is_over() {
    constexpr int first_night = 2;
    if (state.day == 4) collect_if_partner_was_never_sent();
    if (state.day > 4) return;
    scr_store_complete_activity(state.day == 0 ? first_night : 5 * state.day);
    begin_day_in_store(state.day + 1);
}

void obj_rozozozadhotel::create() {
    sprite_index = spr_rozozozadhotel, image_speed = 0;
    for (voice v : {session.music2, session.music1, session.music3}) audio.stop(v);
    audio.play(sound_night, {.priority = 5, .loop = true, .gain = .6});
    tell_store_that_day_is_over();
}

void obj_rozozozadhotel::step() {
    if (stage.leaving()) return;
    constexpr double steps = 4, darker = .025;
    ++time;
    if (time == turns) image_index = 1;
    if (time == sets_off) image_index = 2;
    if (time == is_on_his_way) mode = walks, sprite_index = spr_hotel_qv2, image_index = 0, image_speed = .2;
    if (time == finds_switch) put_light_on();
    if (time == morning_comes) return leave();
    if (mode == waits) fade -= darker;
    if (mode == walks) x += steps, fade = -2;
    if (mode == light_is_on) fade += darker;
}

void obj_rozozozadhotel::put_light_on() {
    mode = light_is_on;
    audio.stop(sound_night);
    audio.play(sound_lightswitch, 10);
    start_morning_music();
}

void obj_rozozozadhotel::leave() const {
    ++state.day;
    go_to_room(room_car_scene_intro);
}

void obj_rozozozadhotel::draw_dark() const {
    if (mode != walks) cover_view(rgb(0x1b, 0x1b, 0x1b), fade);
}

void obj_rozozozadhotel::draw() {
    if (mode != light_is_on) cover_view(rgb(0xe1, 0x3d, 0x4d));
    draw_self();
    canvas.sprite(spr_hotel, mode == light_is_on, -360, 0);
    draw_dark();
}

void obj_rozozozadhotel::draw_end() {
    draw_dark();
    if (!skip.complete()) return;
    if (mode != light_is_on) put_light_on();
    leave();
}

}  // namespace
