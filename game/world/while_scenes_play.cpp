// A scene plays in a place: what it finds there, and what becomes of the player's hands meanwhile.
#include "game/dialogue/surroundings.h"
#include "game/shell/input_actions.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/staging/roombuild.h"

namespace {

bool room_is_still_dark() { return stage.read<obj_roombuild>(&obj_roombuild::fadein, 0) > .5; }

// The notes that slide into the picture take clicks for themselves, and so do the buttons.
bool screen_takes_clicks() {
    const auto* screen = stage.first<obj_enddraw>();
    return screen && (screen->qn_active || screen->menu_hover);
}

void he_holds_still() { stage.write<obj_quorvin>(&obj_quorvin::control, 0); }

void he_moves_again() {
    for (obj_quorvin* he : stage.all<obj_quorvin>()) {
        he->control = stage.current_room() != room_inventory;
        if (state.time <= 0) he->inspection = 0;
        if (he->inspection && session.input_state == pad_mode) he->rest_gaze_on(state.ci_x, state.ci_y);
    }
    stage.write<obj_roombuild>(&obj_roombuild::has_news, true);
}

const bool answered = (surroundings = {room_is_still_dark, screen_takes_clicks, he_holds_still, he_moves_again}, true);

}  // namespace
