// Reuben's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"

namespace {

constexpr const char *alex = "obj_dream_reuben_unc_alex", *reuben = "obj_dream_reuben_unc_reuben";

void eye_shuts() {
    for (instance* it : figures("obj_reuben_truth_draw")) it->alarm[0] = 1;
}

// What was dark is light now, and nobody can read what is said.
void light_turns_round() {
    if (!session.remember) {
        for (voice v : {session.music2, session.music1, session.music3}) audio.stop(v);
        session.music1 = audio.play(music_reuben_unc_b, {.priority = 4, .loop = true, .gain = settings.musicgain});
    }
    audio.play(sound_bad_shift, 5);
    for (instance* it : figures("obj_dream_reuben_unc_negative")) it->visible = true;
    for (const char* gone : {"obj_reuben_unc_fog", "obj_reuben_unc_fog_top", "obj_reuben_unc_light"})
        for (instance* it : stage.all(gone)) stage.destroy(*it);
    set_figures("obj_roombuild", "fadein", 1);
}

const action_chapter reubens{
    {694, {does(eye_shuts), wait(70)}},

    {682, {gestures(alex, 1), wait(20)}},
    {683, {gestures(alex, 4), wait(20)}},
    {685, {gestures(reuben, 1), wait(20)}},
    {686, {gestures(reuben, 5), wait(20)}},
    {687, {does(light_turns_round)}},

    {692, {gestures("obj_dream_reuben_lie_reuben", 60), wait(20)}},
};

}  // namespace
