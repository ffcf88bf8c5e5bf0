#include "game/shell/save_manager.h"

#include "game/common.h"
#include "game/platform/store.h"
#include "game/shell/loader.h"
#include "game/state/game_save.h"
#include "game/state/save_files.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"

namespace {

// Lives from the first room to the end of the program: keeps the online service and the save files going.
struct obj_save_manager : instance {
    void create() override {
        persistent = true;
        visible = false;
        scr_store_initialization();
    }
    void begin_step() override {
        scr_store_tick();
        save_files_run_frame();
    }
    // What a load has left open ends with the room that it led to.
    void room_end() override {
        if (stage.current_room() == session.continued_room) session.secondload = 0;
    }
    void clean_up() override {
        save_files_finish();
        scr_store_clean_up();
    }
};
const kind_entry<obj_save_manager> save_manager{"obj_save_manager"};

constexpr std::string_view no_way_on = "can be read, but not gone on with";

enum { nothing_loaded, place_loaded, scene_loaded, interrogation_loaded };   // session.secondload

// Again from the logos, where the title won't offer it any more.
void back_to_the_start() {
    session.continuegame = 0;
    go_to_room(room_start);
}

bool go_on(const flat_record& save) {
    const auto place = scr_load(save);
    if (!place) return false;
    session.secondload = place->kind + 1;
    session.continued_room = place->where;
    session.tells_to_hold = 5 * frames_a_second;
    go_to_room(place->kind == new_game_save ? room_foreword1 : place->where);
    return true;
}

}  // namespace

void SaveGameData(save_kind kind) {
    const room here = stage.current_room();
    if (kind != new_game_save && here != room_resolution && !can_continue_in(here)) {
        log_line("No game can go on in '" + std::string(here.name()) + "': nothing is saved there");
        return;
    }
    session.savetype = kind;
    string_save_to_file(save_game_data_file_name, scr_save(kind));
}

bool restoring_scene() { return session.secondload == scene_loaded; }

bool save_or_restore_place() {
    if (session.remember) return false;      // a dream seen again is no place to go on from
    if (session.secondload == scene_loaded) return LoadGameData(1);
    if (session.secondload == nothing_loaded) SaveGameData(place_save);
    if (session.secondload == place_loaded) session.secondload = nothing_loaded;
    return false;
}

bool restore_interrogation() { return session.secondload == interrogation_loaded && LoadGameData(2); }

void LoadContinueGameData() {
    const auto save = string_load_from_file(save_game_data_file_name);
    session.continuegame = 0;
    if (save && !scr_load_continue_data(*save)) refuse_file(save_game_data_file_name, no_way_on);
}

room ContinueRoom() {
    const auto save = string_load_from_file(save_game_data_file_name);
    const auto place = save ? scr_load(*save) : std::nullopt;
    return place ? place->where : room{};
}

bool LoadGameData(int kind) {
    const auto save = string_load_from_file(save_game_data_file_name);
    if (kind == 0) {
        const bool goes_on = save && go_on(*save);
        if (!goes_on) back_to_the_start();
        return goes_on;
    }
    session.secondload = nothing_loaded;
    const bool restored = save && (kind == 1 ? scr_load2(*save) : kind == 2 && scr_load3(*save));
    if (!restored) log_line("What was going on when the game was saved can't be put back: it begins again");
    return restored;
}

void begin_place_again() {
    log_line("The saved scene doesn't go on: its place begins again");
    if (LoadGameData(0) && session.secondload == scene_loaded) session.secondload = place_loaded;
}

void draw_blade() { session.blade = random_whole(2, 9); }
