#include "game/common.h"
#include "game/platform/steam.h"
#include "game/platform/store.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/save_manager.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/textures.h"
#include "game/state/register.h"
#include "game/state/save_files.h"
#include "game/state/state.h"

namespace {

// Begins the game, and begins it again when a play is left for the title: sets everything to its first values, waits for
// the online service and the saved files, and goes on to the logos.
struct obj_start : instance {
    void create() override;
    void step() override;

private:
    int waited = 0;                    // frames
    bool files_opened = false;
    bool service_has_answered();
    bool files_ready();
    void read_files();
};
const kind_entry<obj_start> start{"obj_start"};

constexpr int longest_wait = 10 * frames_a_second;

// Of the process, not of one play, are only the files and the player's device.
void begin_fresh_session() {
    game_session fresh;
    fresh.store_fully_initialized = session.store_fully_initialized;
    fresh.input_state = session.input_state;
    fresh.input_current_gamepad = session.input_current_gamepad;
    fresh.steamdeck = session.steamdeck;
    session = fresh;
}

void obj_start::create() {
    seed_random_from_clock();
    stage.forget_sleeping();
    begin_fresh_session();
    state = {};
    scr_tracker();
    scr_texture_initialization();
    scr_update_cameras_and_viewports();
    if (session.store_fully_initialized) return;
    session.steamdeck = runs_on_steamdeck();
    scr_initialize_input();
    begin_with_first_settings();
}

bool obj_start::service_has_answered() {
    if (online.is_store_initialized) return true;
    if (++waited < longest_wait) return false;
    log_line("The online service doesn't answer: the game starts without it");
    return online.is_store_initialized = true;
}

bool obj_start::files_ready() {
    if (!session.store_fully_initialized && !std::exchange(files_opened, true)) save_init();
    return save_files_ready();
}

void obj_start::read_files() {
    LoadContinueGameData();
    LoadGameSettingsData();
    if (!session.store_fully_initialized) apply_option(option::window_size);
    scr_update_input_type();
}

void obj_start::step() {
    if (!service_has_answered() || !files_ready()) return;
    read_files();
    session.store_fully_initialized = true;
    go_to_room(room_logos);
}

}  // namespace
