#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/shell/textures.h"
#include "game/story/morning.h"

namespace {

// Opens a new game: a door comes closer, clouds and the game's name, woods, a road on which a car races by. It runs by
// itself and leads to the two in the car.
struct obj_newgame_intro : instance {
    enum picture { door, clouds, woods, road, leaving } scene = door;
    int time = 0;                        // frames in this scene

    void create() override;
    void step() override;
    void draw() override;
};
const kind_entry<obj_newgame_intro> newgame_intro{"obj_newgame_intro", {{"scene", &obj_newgame_intro::scene}, {"time", &obj_newgame_intro::time}}};

constexpr std::array<int, 4> lengths{259, 113, 117, 115};   // frames
constexpr int car_heard = 25;

void obj_newgame_intro::create() {
    start_morning_music();
    scr_texture_preload(scr_texture_preloading(room_car_scene_intro));   // the cut into the car can't wait
    stage.view.x = stage.view.y = 0;
}

void obj_newgame_intro::step() {
    if (scene == leaving) return;
    if (++time > lengths[scene]) scene = static_cast<picture>(scene + 1), time = 1;
    if (scene == road && time == car_heard) audio.play(sound_intro_car, 10);
    if (scene != leaving) return;
    audio.gain(sound_intro_car, 0, 1000);
    go_to_room(room_car_scene_intro);
}

// Slowly turning, and large enough for every display.
void draw_from_above(sprite s, int time) {
    const double scale = view_width() / 1814;
    canvas.sprite(s, 0, view_width() / 2, 540, {.xscale = scale, .yscale = scale, .angle = .2 * time});
}

void draw_words(int first, int colour) {
    canvas.font(fonts.fontmelomedium);
    canvas.colour(colour);
    canvas.align(across::centre, down::top);
    scr_draw_text(view_width() / 2, 480, uitext[first] + '\n' + uitext[first + 1]);
    canvas.colour(white);
}

void obj_newgame_intro::draw() {
    const double middle = view_width() / 2;
    switch (scene) {
        case door: {
            const double scale = .8 + .001 * time;
            canvas.sprite(spr_gameintro_door, 0, middle, 540, {.xscale = scale, .yscale = scale});
            break;
        }
        case clouds:
            draw_from_above(spr_gameintro_clouds, time);
            canvas.sprite(spr_gameintro_logo, 0, middle, 540);
            break;
        case woods:
            draw_from_above(spr_gameintro_woods, time);
            draw_words(504, rgb(0xe2, 0x3b, 0x4c));
            break;
        case road:
            canvas.sprite(spr_gameintro_road, 0, middle, 540);
            draw_words(506, white);
            canvas.sprite(spr_gameintro_road_car, 0, view_width() + 46500 - 400 * time, 540);
            canvas.sprite(spr_gameintro_road_front, 0, middle, 540);
            break;
        case leaving: break;
    }
}

}  // namespace
