// Coop's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/world/staging/effects.h"

namespace {

constexpr const char *rebecca = "obj_dream_coop_truth_rebecca", *sways = "obj_dream_coop_unc_sean", *what_he_sees = "obj_dream_coop_lie_draw";
constexpr int sausages = 1;

void he_could_find_it_now() {
    if (!state.knowledge[way_to_treehouse]) state.knowledge[way_to_treehouse] = way_known::told_of;
    stage.create<obj_new_path>(1300, 490, -999.);
}

const action_chapter coops{
    {784, {does(he_could_find_it_now)}},
    {698, {gestures(rebecca, 1), wait(210)}},               // she builds a lantern
    {699, {gestures(rebecca, 19), wait(30)}},               // … and switches it off
    {700, {gestures("obj_dream_coop_truth_sean", 1), wait(20)}},
    {704, {gestures(sways, 1), wait(60)}},
    {705, {gestures(sways, 20), wait(20)}},
    {986, {until([] { return figure_field(what_he_sees, "mode", sausages) == sausages; })}},
};

}  // namespace
