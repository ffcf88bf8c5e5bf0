#include "tests/random_player/watch.h"

#include "engine/stage/stage.h"
#include "game/dialogue/dialoge.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"

#include <algorithm>

namespace {

constexpr int longest_pause = 300;      // frames; the longest of them, the bell of a door, is 75

std::string shown(const busy_marker& m) { return m.kind_name.empty() ? std::to_string(std::lround(m.code)) : m.kind_name; }

}  // namespace

std::string watch::complaint() {
    const auto* talk = stage.first<obj_dialoge>();
    const bool scene_goes_on = talk && talk->scene_trigger >= 0 && (talk->text || talk->scene_trigger != scene || talk->next != step);
    if (talk) scene = talk->scene_trigger, step = talk->next;
    const auto* he = stage.first<obj_quorvin>();
    const bool free = he && he->control && state.inspect.free() && !state.wait;
    const bool in_town = can_restore_scene_in(stage.current_room());
    if (!he || !in_town || free || he->x != was_at || scene_goes_on || player_is_asked() || stage.leaving()) {
        fine_at = stage.frame;
        was_at = he ? he->x : 0;
    }
    if (stage.frame - fine_at <= longest_pause) return {};
    return "nothing goes on, and yet he is held in " + std::string(stage.current_room().name()) + ": control " + std::to_string(he->control) +
           ", inspect " + shown(state.inspect) + ", wait " + std::to_string(state.wait) + ", scene " + std::to_string(scene) + '.' + std::to_string(step);
}
