#include "game/platform/store.h"
#include "game/state/game_save.h"
#include "game/state/state.h"

void scr_skiptutorial() {
    state.day = 1;
    state.time = 112;
    state.wait = 0;
    state.inspectionlocked = 0;
    state.checkpoint = 1;
    state.lindaquest = 1;
    state.lindarecap[0] = 2;
    session.savetype = place_save;

    for (int done : {lesson::arrests, lesson::doors, lesson::day_is_over, lesson::three_doors}) state.tutorial[done] = 1;
    for (int card : {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 13, 14, 15}) state.t_unlocked[card] = 1;
    for (int known : {topic::vomit, topic::footprints}) state.topic[known] = 1;
    for (int fact : {knows_adam_is_housemate, takes_robin_for_rebeccas_mother, knows_paul_is_rebeccas_father, knows_rebeccas_house,
                     saw_ken_at_rebeccas}) state.knowledge[fact] = 1;

    person_record& met = state.person(ken);
    met.questioned() = 1;
    met.mind() = 1;
    met.acquaintance() = acquaintance::met;
    for (int heard_of : {robin, adam, paul}) state.person(heard_of).acquaintance() = acquaintance::heard_of;

    state.crimescene[2] = 1;          // one thing inspected
    state.murder_room() = murder_room::body_is_gone;
    state.at_station() = at_station::first_day;
    state.on_street() = on_street::morning_of_the_murder;
    state.ken_met_at_rebeccas() = 1;

    scr_store_complete_activity(4);
    scr_store_complete_activity(2);
}
