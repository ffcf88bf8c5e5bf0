// The partner trains him in his dives, and shows him her own mind: how they come out again.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/mindsurf/dive.h"
#include "game/shell/loader.h"
#include "game/world/characters/quorvin.h"

namespace {

void she_takes_hold_of_him() {
    audio.play(sound_grab, 3);
    if (!session.remember) ++state.lindaquest;
}

void she_has_shown_him_hers() {
    constexpr int done = 6;
    state.lindaquest = done;
    collect_if_every_mind_is_cleared();
}

void he_floats_away() {
    const bool in_her_mind = stage.current_room() == room_dadar_unc;
    state.wait = 0;
    audio.play(sound_dive_reverse, 4);
    for (obj_quorvin* he : stage.all<obj_quorvin>()) {
        he->control = 0, he->visible = false;
        if (instance* it = add_figure("obj_qvfloat", he->x, he->y, "Front"); it && in_her_mind) it->image_xscale = -1;
    }
    if (in_her_mind) she_has_shown_him_hers();
}

void back_to_where_they_began() {
    if (session.remember) return go_to_room(room_notes);
    leave_doors();
    state.evening_with_partner() = evening_with_partner::has_trained;
    state.dreams = 0;
    go_to_room(state.surfroom);
}

const action_chapter training{
    {360, {does(she_takes_hold_of_him), figure_poses("obj_dreamlinda", spr_dreamlinda, {}, 45), wait(31)}},
    {361, {does(he_floats_away), wait(85)}},
    {362, {opens_way_out(does(back_to_where_they_began)), until_room_is_left()}},
};

const action_chapter her_beach{
    {905, {gestures("obj_dream_dadar_unc_shaman", 1), wait(20)}},
    {907, {gestures("obj_dream_dadar_unc_boss", 1), wait(20)}},
    {909, {gestures("obj_dream_dadar_unc_dadar", 1), wait(20)}},
    {911, {gestures("obj_dream_dadar_unc_qv", 1), wait(20)}},
};

}  // namespace
