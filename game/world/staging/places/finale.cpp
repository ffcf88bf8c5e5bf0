// The end of the case: what he sees of the third murder, the police station before and after, and the way down in between.
#include "game/platform/store.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/staging/visions.h"

namespace {

bool was_confronted() { return state.was_confronted() == 1; }
int by_score() { return state.fq_score >= 10 ? 0 : state.fq_score >= 3 ? 6 : 11; }

void he_waits_in(sprite pose) {
    state.wait = 1;
    if (auto* he = stage.first<obj_quorvin>()) take_pose(*he, pose, 0, 0);
}
void he_stands() { he_waits_in(spr_qv_stand_r); }
void last_day_is_done() { scr_store_complete_activity(29); }

void it_roars_on() {
    if (!audio.playing(sound_underwater2)) audio.play(sound_underwater2, 2, true);
}

constexpr vision rows[] = {
    {.where = room_alex_murder, .opening = 748, .from_step = [] { return in_cell(alex) ? 8 : 0; }, .dark = 0, .in_mind = false,
     .he_is_seen = true, .takes_over = [] { state.wait = 0; }},
    {.where = room_policestation_final, .when = was_confronted, .opening = 738, .from_step = by_score,
     .music1 = {music_station_moody}, .music2 = silent({music_station_moody2}), .in_mind = false, .he_is_seen = true,
     .set_up = last_day_is_done, .takes_over = he_stands},
    {.where = room_policestation_final, .opening = 737, .music1 = {music_station_moody}, .in_mind = false, .he_is_seen = true,
     .set_up = last_day_is_done, .takes_over = he_stands},
    {.where = room_underwater, .begun_by = "obj_underwater_draw", .music3 = {music_deepdive}, .marker = 0,
     .set_up = [] { audio.play(sound_underwater2, 2, true); }},
    {.where = room_finalplug, .begun_by = "obj_finalplug_system", .dark = 0, .set_up = it_roars_on},
    {.where = room_policestation_final2, .opening = 739, .in_mind = false, .he_is_seen = true,
     .takes_over = [] { he_waits_in(spr_qv_end); }},
};

}  // namespace

extern const std::span<const vision> finale{rows};
