// The police station: every day ends there, and whoever was arrested is brought there.
#include "game/platform/store.h"
#include "game/state/state.h"
#include "game/world/characters/actors.h"
#include "game/world/staging/places.h"

namespace {

struct obj_celldoor : instance {};
const kind_entry<obj_celldoor> celldoor{"obj_celldoor"};

void day_is_done() {
    constexpr int activities_a_day = 5;
    if (state.day <= 5) scr_store_complete_activity(4 + activities_a_day * state.day);
}

void story() {
    audio.stop(sound_3doorswaves);
    const bool takes_something = state.marry == 0 || state.marry == 3;
    if (takes_something && state.day > 0) stage.create<obj_marry>(1749, 676, "Instances");
    for (obj_celldoor* door : stage.all<obj_celldoor>()) door->image_index = state.currentlyincell == nobody;
}

int bring_in_arrested() {
    if (state.currentlyarresting == zach) scr_store_collect_achievement(achievement::zach_arrested);
    if (state.currentlyincell != nobody) return 677;
    state.currentlyincell = std::exchange(state.currentlyarresting, nobody);
    return 678;
}

// They talk about it once, however often he comes back from the cell.
int training_result() {
    constexpr int her_own_dream = 6;
    const int how = std::exchange(state.evening_with_partner(), evening_with_partner::day_was_gone_through);
    return state.lindaquest == her_own_dream ? 772 : how == evening_with_partner::gave_up_training ? 59 : 58;
}

using namespace at_station;

constexpr way_in ways_in[] = {{from_the_cell, 1281, {}, turned::right}};

void arrive(std::optional<double> x, int scene) {
    place_pair(x, {}, turned::as_placed);
    begin_scene(scene, busy::arrives);
}

void arrival() {
    state.wait = 0;
    if (state.currentlyarresting != nobody) return arrive(1281, bring_in_arrested());

    int& welcome = state.at_station();
    const bool was_trained = state.evening_with_partner() == evening_with_partner::gave_up_training ||
                             state.evening_with_partner() == evening_with_partner::has_trained;
    if (state.day == 5 || welcome >= first_night) stage.write<obj_emilia>(&obj_emilia::highlight, obj_emilia::talks);
    if (state.day == 5 && !was_trained && !std::exchange(state.week_is_over(), 1)) arrive(397, 745);      // said once, however often he comes back
    else if (was_trained) arrive(894, training_result());
    else if (welcome == first_night) arrive({}, 48);
    else if (welcome == first_day) arrive({}, 606);
    if (welcome == first_day || welcome == from_the_cell) welcome = is_known;
}

constexpr place rows[] = {
    {.where = room_policestation, .music = station, .way = []() -> int& { return state.at_station(); }, .ways_in = ways_in,
     .face = turned::right, .dark_after_load = 1, .day_brings = day_is_done, .story = story, .arrival = arrival},
};

}  // namespace

extern const std::span<const place> police_station_places{rows};
