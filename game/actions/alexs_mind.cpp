// Alex's dreams.
#include "game/actions/forms.h"

namespace {

constexpr const char *zach = "obj_dream_alex_unc_zach", *kaia = "obj_dream_alex_lie_kaia", *boy = "obj_dream_alex_lie_alex";

const action_chapter truth{
    {667, {does([] { if (!session.remember) audio.gain(session.music2, 0, 500); })}},       // he has the word, …
    {669, {does([] { if (!session.remember) audio.gain(session.music2, 1, 500); })}},       // … she has it
    {668, {gestures("obj_dream_alex_truth_alex", 1), wait(20)}},
    {670, {gestures("obj_dream_alex_mother", 1), wait(10)}},
    {672, {learns_topic(topic::kaia)}},
};

const action_chapter uncertainty{
    {652, {gestures("obj_dream_alex_unc_alex", 1), wait(90)}},
    {654, {gestures(zach, 1), wait(20)}},
    {655, {gestures(zach, 4), wait(20)}},
    {656, {gestures(zach, 6), wait(20)}},
};

const action_chapter lie{
    {929, {gestures(kaia, 1), wait(20)}},
    {930, {gestures(kaia, 7), wait(20)}},
    {932, {gestures(boy, 1), wait(20)}},
    {933, {gestures(boy, 6), wait(20)}},
};

}  // namespace
