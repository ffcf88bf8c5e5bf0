// Sean's dreams. In the storm nobody moves but by the wind.
#include "game/actions/forms.h"

namespace {

constexpr const char *sean = "obj_dream_sean_truth_sean", *rebecca = "obj_dream_sean_truth_rebecca", *lord = "obj_dream_sean_lie_sean",
                     *olivia = "obj_dream_sean_lie_olivia";

const action_chapter truth{
    {544, {gestures(sean, 1), wait(20)}},
    {545, {gestures(sean, 3), wait(10)}},
    {546, {gestures(rebecca, 1), wait(50)}},                // she throws his letter at him
    {547, {gestures(rebecca, 7), wait(10)}},
    {548, {learns_topic(topic::broken_heart)}},
};

const action_chapter uncertainty{
    {541, {learns_topic(topic::safe)}},
};

const action_chapter lie{
    {524, {gestures(lord, 1), wait(10)}},
    {525, {gestures(lord, 3), wait(10)}},
    {528, {gestures(lord, 6), wait(10)}},
    {526, {gestures(olivia, 1), wait(10)}},
    {527, {gestures(olivia, 3), wait(10)}},
};

}  // namespace
