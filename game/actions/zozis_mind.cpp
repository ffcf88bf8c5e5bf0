// Zozi's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char *zozi = "obj_dream_zozi_truth_zozi", *paul = "obj_dream_zozi_truth_paul", *one = "obj_dream_zozi_unc_zozi1",
                     *other = "obj_dream_zozi_unc_zozi2", *giant = "obj_dream_zozi_unc_biggabe", *lying = "obj_dream_zozi_lie_zozi";

constexpr int stands = 0;

const action_chapter truth{
    {384, {gestures(zozi, 1)}},
    {488, {gestures(zozi, 10)}},
    {385, {gestures(paul, 1)}},
    {386, {gestures(zozi, 5), gestures(paul, 5), wait(50)}},
    {387, {gestures(zozi, 7), gestures(paul, 7), wait(20)}},
    {487, {learns(knows_of_elisa), learns_topic(topic::elisa)}},
    {489, {learns_topic(topic::founders)}},
};

const action_chapter uncertainty{
    {469, {gestures(one, 1), wait(5)}},
    {470, {gestures(one, 4)}},
    {472, {gestures(other, 1), wait(5)}},
    {473, {gestures(other, 4), wait(8)}},
    {474, {gestures(other, 7), wait(70)}},                  // he comes; in a wide picture he takes longer:
    {939, {until([] { return figure_field(other, "mode", stands) == stands; })}},
    {479, {gestures(other, 9), wait(90)}},                  // he goes
    {476, {gestures(giant, 1), wait(25)}},
    {477, {gestures(giant, 4), wait(25)}},
};

const action_chapter lie{
    {481, {gestures(lying, 1)}},
    {482, {gestures(lying, 3), wait(40)}},
    {486, {gestures(lying, 5), wait(20)}},
    {484, {gestures("obj_dream_zozi_lie_doc", 1), wait(50)}},   // the doctor comes in
};

}  // namespace
