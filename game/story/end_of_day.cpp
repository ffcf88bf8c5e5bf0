// The card behind every day: a few words, then the evening at the police station. Who has waited for a later day comes to its
// morning at once; what the days between would have brought is caught up on here.
#include "game/casefile/case_file.h"
#include "game/common.h"
#include "game/mindsurf/dive.h"
#include "game/platform/store.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/text.h"
#include "game/state/dreams.h"
#include "game/state/state.h"
#include "game/story/evening.h"
#include "game/story/morning.h"

namespace {

struct obj_onehourlater : instance {
    int time = 0;                   // frames
    void create() override;
    void step() override;
    void draw() override;
};
const kind_entry<obj_onehourlater> onehourlater{"obj_onehourlater", {{"time", &obj_onehourlater::time}}};

constexpr int words_come_after = 30, goes_on_after = 230;       // frames

// --- the days that are left out -------------------------------------------------------------------------------------------

void close_day(int day) {
    constexpr int house_searches = 19;                          // card
    if (day == 1) state.at_station() = at_station::is_known, state.t_unlocked[house_searches] = 1;
    scr_store_complete_activity(5 * day + 4);
    scr_store_complete_activity(5 * day);
}

void third_morning_passes() {
    state.incellonthursday = state.currentlyincell;
    if (state.sean_is_safe()) {
        state.olivia_crying = 0;
        return;
    }
    state.seans_body_found() = 1;
    state.knowledge[sean_found_dead] = state.knowledge[knows_seans_last_name] = 1;
    state.person(sean).acquaintance() = acquaintance::met;
}

void fourth_morning_passes() {
    state.eliot_came_by() = 2;
    state.person(eliot).acquaintance() = acquaintance::met;
}

void go_on_at_day(int day) {
    close_day(state.day);
    if (state.day < 3 && day > 3) third_morning_passes();
    if (state.day < 4 && day > 4) fourth_morning_passes();
    begin_day_in_store(day);
    state.day = day;
    start_morning_music();
    go_to_room(room_day);
}

// --- the card -------------------------------------------------------------------------------------------------------------

bool murderer_is_caught() {
    const bool no_other_comes = state.currentlyincell == zozi && state.currentlyarresting == nobody;
    return state.day == 5 && (state.currentlyarresting == zozi || no_other_comes);
}

void obj_onehourlater::create() {
    state.marrylock = 0;
    state.general_location = area::police_station;
    audio.gain(sound_night, 0, 2000);
    audio.stop(sound_mindmobile);
    if (state.knows_every_topic()) scr_store_collect_achievement(achievement::all_topics);
    collect_if_every_mind_is_cleared();
    if (state.day == 5) collect_if_partner_was_never_sent();
    if (const int day = std::exchange(skipto, 0); day > state.day) go_on_at_day(day);
}

void obj_onehourlater::step() {
    if (stage.leaving()) return;
    if (++time == goes_on_after) go_to_room(murderer_is_caught() ? room_policestation_final : room_policestation);
}

void obj_onehourlater::draw() {
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.alpha(.01 * (time - words_come_after));
    write_level(960, 588, uitext[466], title_scale(), title_scale());
    canvas.alpha(1);
}

}  // namespace

void begin_day_in_store(int day) {
    const int first = 5 * day;
    const int cards[] = {first, first + 1, first + 3, first + 2, first + 4};
    for (int card : cards) scr_store_start_activity(card);
    for (int card : cards) scr_store_enable_activity(card);
}

void collect_if_partner_was_never_sent() {
    constexpr int chosen = 2, tasks = 6;
    if (std::all_of(state.lindatask.begin(), state.lindatask.begin() + tasks, [](int task) { return task < chosen; }))
        scr_store_collect_achievement(achievement::partner_never_sent);
}
