#include "game/tools/scene_answers.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/dialogue/scene_plan.h"
#include "game/shell/save_manager.h"
#include "game/state/state.h"

namespace {

constexpr int next_step = -1;

struct scene_answers {
    int scene;
    bool saves = false;                     // a yes is saved: the time is spent
    const char* awake_again = nullptr;      // after a no this figure can be clicked again
    void (*also_after_no)() = nullptr;
};

void exits_answer_again() {
    for (const char* exit : {"obj_bar_exit", "obj_treehouse_exit", "obj_goodmanhouse_exit", "obj_giftshop_exit", "obj_caravan_exit",
                             "obj_seanhouse_exit", "obj_hostel_exit", "obj_cadehouse_exit", "obj_garden_exit", "obj_sucohouse_exit",
                             "obj_clearing_exit", "obj_cliffs_exit", "obj_overlook_exit", "obj_lilys_exit"})
        set_figures(exit, "mode", 0);
}
void station_exit_answers_again() { set_figures("obj_policestation_exit", "mode", 0); }
void coop_knows_him() { state.coop = coop::was_met; }
void partner_stops_asking() { state.lindasurftraining = 1; }
void nobody_is_arrested() { state.currentlyarresting = nobody; }
void cabinet_may_be_searched_again() {
    set_figures("obj_i_ggf_cabinet_sw", "gone", 0);
    state.goodmangroundfloor[6] = 0;
}

constexpr scene_answers table[] = {
    // Looking deeper into a thing.
    {23, true}, {25, true}, {74, true}, {164, true}, {181, true}, {199, true}, {205, true}, {374, true}, {416, true}, {417, true},
    {487, true}, {624, true}, {645, true}, {774, true},
    {.scene = 509, .saves = true, .also_after_no = cabinet_may_be_searched_again},
    // Leaving.
    {.scene = 50, .also_after_no = station_exit_answers_again},
    {.scene = 163, .also_after_no = exits_answer_again},
    {.scene = 630, .also_after_no = exits_answer_again},
    // The partner's training.
    {.scene = 55, .also_after_no = partner_stops_asking},
    // The minds of a cat and a dog.
    {.scene = 375, .awake_again = "obj_indoorcat"},
    {.scene = 602, .awake_again = "obj_coop_sleep", .also_after_no = coop_knows_him},
    {.scene = 603, .awake_again = "obj_coop_sleep", .also_after_no = coop_knows_him},
    {.scene = 729, .awake_again = "obj_coop_sleep"},
    // Arrests.
    {.scene = 752, .awake_again = "obj_emilia_street", .also_after_no = nobody_is_arrested},
};
constexpr int first_arrest = 661, last_arrest = 673;
constexpr scene_answers arrest{.scene = first_arrest, .also_after_no = nobody_is_arrested};

scene_answers answers_in(int scene) {
    if (scene >= first_arrest && scene <= last_arrest) return arrest;
    const auto* row = std::find_if(std::begin(table), std::end(table), [=](const scene_answers& s) { return s.scene == scene; });
    return row == std::end(table) ? scene_answers{scene} : *row;
}

int step_after_no(int scene) {
    const auto planned = scene_plan().find(scene);
    if (planned != scene_plan().end())
        for (const planned_step& lead : planned->second.led_to)
            if (lead.why == "No") return lead.step;
    return next_step;
}

// Who rings with a warrant while the one who lives there sits in the cell, or in the bar, finds nobody to open.
int nobody_opens(int step) {
    struct house { const char* entry; person_code resident; int step; };
    const int seans_step = state.knowledge[sean_found_dead] ? 20 : 12;
    const house houses[] = {{"obj_cade_house_entry", zozi, 12}, {"obj_suco_house_entry", benji, 12}, {"obj_sean_house_entry", olivia, seans_step},
                            {"obj_goodmanhouse_entry", robin, 20}, {"obj_caravan_entry", josh, 20}};
    for (const house& h : houses)
        if (state.inspect == h.entry && !is_home(h.resident)) return h.step;
    return step;
}

constexpr int rings_with_warrant = 628, after_the_last_game = 739, lab_talk = 109, opens_crate = 416, last_day = 752;

}  // namespace

void go_on_at(obj_dialoge& d, int step) {
    if (step != next_step) d.next = step;
    d.sb_time = obj_dialoge::done;
}

void answer_yes(obj_dialoge& d) {
    const int scene = d.scene_trigger;
    go_on_at(d, next_step);
    if (answers_in(scene).saves) SaveGameData(scene_save);
    if (scene == rings_with_warrant) go_on_at(d, nobody_opens(next_step));
    if (scene == after_the_last_game) go_on_at(d, d.next == 19 ? 21 : 26);
    if (scene == last_day) audio.gain(session.music2, 0), audio.gain(session.music1, 0, 2000);
}

void answer_no(obj_dialoge& d) {
    const int scene = d.scene_trigger;
    if (scene == lab_talk) {
        set_figures("obj_marry", "highlight", 0);
        return d.go_to(148);
    }
    const scene_answers& row = answers_in(scene);
    if (row.awake_again) set_figures(row.awake_again, "highlight", 0);
    if (row.also_after_no) row.also_after_no();
    if (scene == opens_crate) return go_on_at(d, d.next == 19 ? 68 : d.next == 36 ? 63 : next_step);
    go_on_at(d, step_after_no(scene));
}
