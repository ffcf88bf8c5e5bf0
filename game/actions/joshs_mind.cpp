// Josh's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char *giant = "obj_dream_bombo", *little_josh = "obj_dream_josh_unc_josh", *josh = "obj_dream_josh_lie_josh";

void giant_speaks() {
    constexpr int speaks = 3;
    if (figure_field(giant, "mode", speaks) == speaks) return;
    set_figures(giant, "mode", speaks);
    set_figures(giant, "animate", 0);
}

// His alarms: he wakes up; he opens the way out.
act giant_in(int frames, int which) {
    return does([=] {
        for (instance* he : figures(giant)) he->alarm[which] = frames;
    });
}

const action_chapter truth{
    {405, {gestures(little_josh, 1), wait(50)}},
    {406, {gestures(little_josh, 3)}},
    {407, {gestures("obj_dream_josh_unc_grandpa", 1)}},
};

const action_chapter uncertainty{
    {401, {giant_in(300, 2), he_appears(400, 840, to_the_right)}},
    {402, {does(giant_speaks), wait(20)}},
    {404, {opens_way_out(giant_in(30, 3))}},
};

const action_chapter lie{
    {410, {gestures(josh, 1), wait(50)}},
    {411, {gestures(josh, 6)}},
    {412, {gestures("obj_dream_josh_lie_boyfriend", 1)}},
};

}  // namespace
