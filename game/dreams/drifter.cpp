#include "game/dreams/drifter.h"

static const kind_entry<obj_drifter> drifter{"obj_drifter"};

void obj_drifter::create() {
    strongest = random_between(facts.weakest, 1);
    image_alpha = 0;
    image_xscale = image_yscale = facts.size;
}

void obj_drifter::step() {
    direction(direction() - facts.bends);
    if (part == fades_in && (image_alpha += facts.appears) >= strongest) {
        part = stays;
        if (facts.holds) alarm[0] = facts.holds;
    }
    if (y >= facts.down_there) part = fades_out;
    if (part == fades_out && (image_alpha -= facts.vanishes) < 0) stage.destroy(*this);
}
