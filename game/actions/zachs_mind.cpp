// Zach's dreams.
#include "game/actions/forms.h"

namespace {

constexpr const char *detective = "obj_dream_zach_truth_quorvin", *surfer = "obj_dream_zach_unc_surfer";

const action_chapter zachs{
    {659, {gestures("obj_dream_zach_truth_zach", 1), wait(40)}},
    {661, {gestures(detective, 1), wait(40)}},
    {662, {gestures(detective, 0), wait(20)}},

    {893, {gestures("obj_dream_zach_unc_bravezach", 1), wait(20)}},
    {894, {gestures(surfer, 1), wait(20)}},
    {895, {gestures(surfer, 3), wait(30)}},
    {896, {gestures(surfer, 7), wait(20)}},

    {889, {gestures("obj_dream_zach_lie_zach", 1), wait(25)}},
};

}  // namespace
