// Benji's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"

namespace {

constexpr const char *racing = "obj_dream_benji_truth_benji", *unsure = "obj_dream_benji_unc_benji", *kaia = "obj_dream_benji_unc_kaia";

void music_begins() {
    if (!session.remember) session.music1 = audio.play(music_benji_truth, {.priority = 4, .loop = true, .gain = settings.musicgain});
}
act train_is_heard(double loud) {
    return does([=] { audio.gain(sound_trainloop, loud, 5000); });
}

const action_chapter truth{
    {376, {does(music_begins), wait(200)}},
    {377, {play(sound_swoosh, 3), train_is_heard(.4), gestures(racing, 1), wait(90)}},      // he comes racing along
    {379, {train_is_heard(1)}},
    {380, {gestures(racing, 4), wait(90)}},
    {381, {gestures("obj_dream_benji_truth_train", 1), wait(220)}},
};

const action_chapter uncertainty{
    {367, {gestures(kaia, 1), wait(60)}},
    {369, {gestures(kaia, 2), wait(60)}},
    {373, {gestures(kaia, 3), wait(60)}},
    {371, {gestures(unsure, 1), wait(10)}},
    {372, {gestures(unsure, 2), wait(30)}},
    {374, {set("obj_dream_benji_background", "ending", .01)}},                              // he's sure: the light stops changing
};

act he_walks_along_to(double x) {
    return he_walks_to([=] { return x; });
}

const action_chapter lie{
    {872, {he_walks_along_to(1218), people_walk_to(651)}},
    {873, {people_walk_to(681)}},
    {874, {he_walks_along_to(510), people_walk_to(244)}},
    {875, {people_walk_to(284)}},
};

}  // namespace
