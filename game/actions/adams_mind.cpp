// Adam's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char *light = "obj_dream_adam_truth_draw", *rival = "obj_dream_adam_unc_sean", *unsure = "obj_dream_adam_unc_adam",
                     *josh = "obj_dream_adam_lie_josh", *laughing = "obj_dream_adam_lie_adam";

void light_goes_out() {
    set_figures(light, "mode", 1);
    for (instance* it : figures(light)) it->alarm[0] = 5;       // then it is heard
}

const action_chapter truth{
    {434, {he_appears(1429, 754, to_the_left)}},
    {415, {does(light_goes_out), wait(300)}},
};

const action_chapter uncertainty{
    {418, {gestures(rival, 1), set(rival, "mu", 1), wait(50)}},
    {419, {gestures(rival, 3), wait(50)}},
    {420, {gestures(unsure, 1), wait(50)}},
    {421, {gestures(unsure, 3), wait(50)}},
};

const action_chapter lie{
    {423, {gestures(josh, 1), gestures(laughing, 1), wait(200)}},      // it tips over
    {424, {gestures(josh, 3), wait(30)}},
};

}  // namespace
