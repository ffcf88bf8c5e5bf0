// Olivia's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"

namespace {

constexpr const char *sean = "obj_dream_olivia_truth_sean", *olivia = "obj_dream_olivia_truth_olivia", *sinking = "obj_dream_olivia_unc_olivia",
                     *both = "obj_dream_olivia_lie_oandr", *way_down = "obj_dream_olivia_unc_draw";

const action_chapter truth{
    {532, {gestures(sean, 1), wait(10)}},
    {533, {gestures(sean, 3), set(sean, "stage", 1), wait(10)}},
    {534, {gestures(olivia, 1), wait(10)}},
    {535, {gestures(olivia, 3), wait(10)}},
    {536, {gestures(sean, 6), wait(10)}},
    {537, {gestures(sean, 10), wait(220)}},                 // he throws the glass
};

// One of the seven speaks: he twitches, and there is a flaw where his face should be.
act speaks(std::string who, double x, double y) {
    return does([=] {
        set_figures(who, "mode", 1);
        add_figure("obj_dream_olivia_unc_glitch", x, y, "Back");
    });
}

const action_chapter uncertainty{
    {508, {speaks("obj_dream_olivia_figure1", 1510, 498)}},
    {509, {speaks("obj_dream_olivia_figure2", 1388, 450)}},
    {510, {speaks("obj_dream_olivia_figure3", 1228, 446)}},
    {511, {speaks("obj_dream_olivia_figure4", 843, 429)}},
    {512, {speaks("obj_dream_olivia_figure5", 629, 475)}},
    {513, {speaks("obj_dream_olivia_figure6", 475, 516)}},
    {514, {speaks("obj_dream_olivia_figure7", 370, 559)}},
    {515, {set("obj_dream_olivia_platform", "mode", 1)}},   // she sinks a little
    {516, {set(way_down, "mode", 1), until([] {             // … all the way
         constexpr int has_arrived = 3;
         return figure_field(way_down, "mode", has_arrived) == has_arrived;
     })}},
    {519, {gestures(sinking, 1)}},
    {520, {gestures(sinking, 3), wait(80)}},
};

const action_chapter lie{
    {564, {gestures(both, 1), wait(20)}},
    {565, {gestures(both, 4), wait(10)}},
};

}  // namespace
