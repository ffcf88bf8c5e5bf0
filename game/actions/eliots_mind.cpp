// Eliot's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"

namespace {

constexpr const char *fire = "obj_dream_eliot_truth_control", *eliot = "obj_dream_eliot_truth_eliot", *gracie = "obj_dream_eliot_truth_gracie",
                     *father = "obj_dream_eliot_lie_zozi", *son = "obj_dream_eliot_lie_eliot";

void woods_burn(bool yes) {
    constexpr int flashes = 1, frames = 3;
    set_figures(fire, "vision", yes);
    for (instance* it : figures(fire)) it->alarm[flashes] = frames;
    if (yes) {
        audio.pause(sound_campfire_loop);
        audio.play(sound_firestorm, 6, true);
    } else {
        audio.resume(sound_campfire_loop);
        audio.stop(sound_firestorm);
    }
}

void she_bows_down() {
    if (session.remember) return;
    audio.play(sound_bowdown, 8);
    audio.gain(session.music2, settings.musicgain, 10000);
}

const action_chapter truth{
    {445, {gestures(gracie, 1), wait(10)}},
    {446, {gestures(gracie, 3), wait(20)}},
    {447, {gestures(gracie, 7)}},
    {449, {gestures(eliot, 1)}},
    {450, {gestures(eliot, 4), wait(10)}},
    {451, {gestures("obj_dream_eliot_truth_rebecca", 1), wait(10)}},
    {452, {does([] { woods_burn(true); }), wait(90)}},
    {453, {does([] { woods_burn(false); }), wait(60)}},
};

const action_chapter uncertainty{
    {456, {gestures("obj_dream_eliot_unc_eliot", 1)}},
    {458, {gestures("obj_dream_eliot_unc_gracie", 1), does(she_bows_down), wait(100)}},
    {460, {learns_topic(topic::gracie)}},
};

const action_chapter lie{
    {462, {gestures(son, 1), wait(15)}},
    {463, {gestures(son, 4), wait(15)}},
    {465, {gestures(father, 1), wait(15)}},
    {466, {gestures(father, 4), wait(15)}},
};

}  // namespace
