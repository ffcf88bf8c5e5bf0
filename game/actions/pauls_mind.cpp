// Paul's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"

namespace {

constexpr const char *smoke = "obj_dream_paul_truth_draw", *paul = "obj_dream_paul_truth_paul", *carves = "obj_dream_paul_lie_paul",
                     *rebecca = "obj_dream_paul_lie_rebecca";

void music_gets_a_face() {
    if (session.remember) return;
    audio.gain(session.music2, settings.musicgain, 10000);
    audio.gain(session.music1, 0, 10000);
}

void smoke_murmurs() {
    for (sound s : {sound_smokevoice, sound_smokevoice2, sound_smokevoice3}) audio.stop(s);
    audio.play(pick({sound_smokevoice, sound_smokevoice2, sound_smokevoice3}), 5);
}

const action_chapter truth{
    {587, {gestures(paul, 0)}},
    {588, {gestures(paul, 1)}},
    {589, {gestures(smoke, 1), does(music_gets_a_face), until([] { return figure_field(smoke, "mode", 2) != 1; })}},
    {590, {gestures(smoke, 3)}},                            // it speaks …
    {592, {gestures(smoke, 2)}},                            // … and is silent
    {591, {does(smoke_murmurs)}},
};

const action_chapter uncertainty{
    {620, {gestures("obj_dream_paul_unc_zozi", 1), wait(20)}},
    {621, {gestures("obj_dream_paul_unc_paul", 1), wait(20)}},
};

const action_chapter lie{
    {603, {gestures(carves, 1), wait(20)}},
    {604, {gestures(carves, 3), wait(20)}},
    {606, {gestures(rebecca, 1), wait(20)}},
    {607, {gestures(rebecca, 6), wait(20)}},
};

}  // namespace
