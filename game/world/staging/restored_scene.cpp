#include "game/world/staging/restored_scene.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/save_manager.h"
#include "game/state/state.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"

namespace {

// Stays until the detective is free again.
struct obj_restored_scene : instance {
    void step() override;
    void draw() override {}

private:
    bool waits_for_player() const;
    int scene = -1, at_step = -1;
    int still = 0;                  // frames without a new step, and with nothing for the player to do
};
const kind_entry<obj_restored_scene> restored_scene{"obj_restored_scene"};

constexpr int patience = 8 * frames_a_second;       // no step takes so long by itself

bool stands_on_floor(const instance& who) {
    const auto ends = stage.all<obj_floorend>();
    const auto ends_at = [&](int side) { return std::any_of(ends.begin(), ends.end(), [&](auto* end) { return (end->x - who.x) * side > 0; }); };
    return ends.empty() || (ends_at(-1) && ends_at(1));
}

bool obj_restored_scene::waits_for_player() const { return player_is_asked() || stage.read<obj_dialoge>(&obj_dialoge::text, 0); }

void obj_restored_scene::step() {
    const auto* he = stage.first<obj_quorvin>();
    const auto* player = stage.first<obj_dialoge>();
    if (stage.leaving() || !he || !player) return;
    const bool lost = !stands_on_floor(*he);
    if (!lost && he->control && state.inspect.free() && !state.wait && scene_playing() == -1) return stage.destroy(*this);

    const bool goes_on = player->scene_trigger != scene || player->next != at_step;
    scene = player->scene_trigger, at_step = player->next;
    still = goes_on || waits_for_player() ? 0 : still + 1;
    if (lost || still > patience) begin_place_again();
}

}  // namespace

void watch_restored_scene() { stage.create<obj_restored_scene>(0, 0, 0); }
