// Robin's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"

namespace {

constexpr const char *robin = "obj_dream_robin_truth_robin", *unsure = "obj_dream_robin_unc_robin", *shadow = "obj_dream_robin_truth_morph",
                     *first = "obj_dream_robin_lie_burglar1", *fifth = "obj_dream_robin_lie_burglar5", *last = "obj_dream_robin_lie_burglar6";

act until_she_lets_go() {
    return until([] { return !figure_field(robin, "waited_for", 0); });
}

void shadow_grows() {
    for (instance* it : figures(shadow)) it->visible = true, it->image_speed = .1;
}

// The partner can look up how it was reported.
void partner_may_look_it_up() {
    constexpr int accident = 1;
    if (!state.lindatask[accident]) state.lindatask[accident] = 1;
}

const action_chapter truth{
    {612, {set(robin, "waited_for", 1), gestures(robin, 1), until_she_lets_go()}},                  // she comes
    {613, {set(robin, "stop", 0), gestures(robin, 2), wait(30)}},                                   // she kicks, again and again
    {614, {set(robin, "waited_for", 1), set(robin, "stop", 1), until_she_lets_go()}},
    {615, {gestures(robin, 11), wait(20)}},
    {616, {does(shadow_grows)}},
    {618, {does(partner_may_look_it_up), learns_topic(topic::accident)}},
};

const action_chapter uncertainty{
    {595, {gestures(unsure, 1), wait(20)}},
    {596, {gestures(unsure, 3), wait(10)}},
    {598, {gestures("obj_dream_robin_unc_paul", 1), wait(20)}},
    {599, {does([] { if (!session.remember) audio.gain(session.music1, 0, 10000); })}},
};

act heard_once(sound s) {
    return does([=] { if (!session.remember) audio.play(s, 10); });
}

void all_slip_away() {
    for (int i = 1; i <= 5; ++i) set_figures("obj_dream_robin_lie_burglar" + std::to_string(i), "mode", 4);
}

const action_chapter lie{
    {877, {heard_once(sound_robin_lie_sc1), does(all_slip_away), wait(30)}},
    {878, {people_walk_to(1455)}},
    {879, {people_walk_to(826)}},
    {880, {heard_once(sound_robin_lie_sc2), gestures(first, 7), wait(53)}},
    {881, {gestures(fifth, 7), wait(53)}},
    {882, {gestures(last, 4), wait(80)}},
    {883, {does([] { if (!session.remember) audio.gain(session.music2, settings.musicgain, 2000); })}},
    {884, {heard_once(sound_robin_lie_sc3), does([] { add_figure("obj_dream_robin_lie_eyes", 0, 0, "Instances_3"); }), wait(90)}},
};

}  // namespace
