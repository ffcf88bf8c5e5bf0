#include "game/dreams/drifter.h"

static const kind_entry<obj_drifter> drifter{"obj_drifter"};

void obj_drifter::create() {
    strongest = random_between(.5, 1);
    image_alpha = 0;
    image_xscale = image_yscale = .8;
}

void obj_drifter::step() {
    direction(direction() - facts.bends);
    if (part == fades_in && (image_alpha += facts.appears) >= strongest) part = stays, alarm[0] = facts.holds;
    if (part == fades_out && (image_alpha -= .005) < 0) stage.destroy(*this);
}
