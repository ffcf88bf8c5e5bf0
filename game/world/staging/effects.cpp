#include "game/world/staging/effects.h"

#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"

namespace {

const kind_entry<obj_dust> dust{"obj_dust"};
const kind_entry<obj_ground_mark> ground_mark{"obj_ground_mark"};
const kind_entry<obj_stummel, obj_ground_mark> stummel{"obj_stummel", {{"fp", &obj_ground_mark::fp}}};
const kind_entry<obj_woods_fp, obj_ground_mark> woods_fp{"obj_woods_fp", {{"fp", &obj_ground_mark::fp}}};
const kind_entry<obj_new_path> new_path{"obj_new_path"};

enum { gone };                          // alarm

}  // namespace

void obj_dust::create() {
    sprite_index = pick({spr_dust, spr_dust2});
    image_speed = .5;
    if (stage.read<obj_quorvin>(&obj_quorvin::dir, -1) == 1) image_xscale = -1;
    alarm[gone] = 16;
}

void obj_dust::on_alarm(int) { stage.destroy(*this); }

void obj_ground_mark::create() { fp = session.fp++; }

void obj_ground_mark::step() {
    for (instance* other : std::vector(what().living))
        if (static_cast<obj_ground_mark*>(other)->fp > fp && other->bounds().overlaps(bounds())) return stage.destroy(*this);
}

void obj_stummel::create() {
    obj_ground_mark::create();
    depth = 505;
}

void obj_woods_fp::create() {
    obj_ground_mark::create();
    image_index = random_whole(0, 2);
    constexpr double hard_ground = 1400;
    if (x > hard_ground) image_alpha = .5;
}

void obj_new_path::create() {
    audio.play(sound_woodspopup, 10);
    image_speed = .5;
    alarm[gone] = 90;
}

void obj_new_path::on_alarm(int) { stage.destroy(*this); }

void obj_new_path::step() {
    y -= .2;
    if (image_index >= 5) image_index = 5, image_speed = 0;
}

void obj_new_path::draw_end() {
    draw_self();
    canvas.font(fonts.fontmain);
    canvas.align(across::left, down::middle);
    canvas.colour(rgb(0xc3, 0xdd, 0xd9));
    constexpr double room_on_the_plate = 172;               // beside the bubble of whoever speaks next
    const double fits = squeeze(uitext[41], room_on_the_plate);
    canvas.text(x, y - 60, uitext[41], {.xscale = fits, .yscale = fits});
    canvas.colour(white);
    canvas.align(down::top);
}
