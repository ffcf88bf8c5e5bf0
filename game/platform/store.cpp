#include "game/platform/store.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"
#include "engine/rows.h"
#include "engine/store/save_area.h"
#include "game/platform/play_games.h"

#include <optional>
#include <set>
#include <sstream>

namespace {

constexpr std::string_view achievement_log = "achievements.txt";   // one of the service's names a line

// What this build is made for, until somebody chooses otherwise.
std::optional<std::unique_ptr<store_backend>> chosen;
store_backend* store() {
    if (!chosen) chosen = play_games_store();
    return chosen->get();
}

struct { bool heeded = true, asked = false; } continue_request;

flat_record achievements_data;       // the service's names by the game's numbers

// A data file whose lines with // are remarks.
std::string scr_json_to_string(const std::string& file) {
    std::string text;
    std::vector<std::string> missing;
    read_rows(content_folder() + "/platform/" + file, missing, [&](const std::string& row, int) {
        if (row.find("//") == row.npos) text += row;
    });
    return text;
}

void scr_store_save_local_achievement(const std::string& id) {
    saves.write_later(achievement_log, saves.read(achievement_log).value_or("") + id + '\n');
}

void change_activity(store_backend::activity what, int number) {
    if (has_activities()) store()->change_activity(what, number);
}

}  // namespace

online_answers online;

void use_store(std::unique_ptr<store_backend> service) { chosen = std::move(service), online = {}; }

flat_record read_service_table(const std::string& file) {
    auto table = read_record(scr_json_to_string(file));
    if (!table) log_line("content/platform/" + file + " is missing or makes no sense: the service knows nothing of it");
    return table.value_or(flat_record{});
}

// --- from the start of the program to its end ----------------------------------------------------------------------------

void scr_store_initialization() {
    log_line("preparing achievement");
    if (!store()) {
        online.is_store_initialized = true;
        return;
    }
    achievements_data = read_service_table("achievements_data_" + std::string(store()->id_table()) + ".json");
    store()->start();
}

void scr_store_tick() { if (store()) store()->tick(); }
void scr_store_clean_up() { if (store()) store()->clean_up(); }

void scr_store_social_async(const flat_record& event) { if (store()) store()->social_async(event); }
void scr_store_dialog_async(const flat_record& event) { if (store()) store()->dialog_async(event); }
void scr_store_system_async(const flat_record& event) { if (store()) store()->system_async(event); }

void ask_to_continue() { continue_request.asked = continue_request.heeded; }
void scr_store_may_ask_to_continue(bool yes) { continue_request = {.heeded = yes, .asked = yes && continue_request.asked}; }
bool scr_store_asks_to_continue() { return continue_request.asked; }

// --- achievements --------------------------------------------------------------------------------------------------------

void scr_store_collect_achievement(int number) {
    if (!store()) return;
    auto found = achievements_data.find(std::to_string(number));
    auto* id = found == achievements_data.end() ? nullptr : std::get_if<std::string>(&found->second);
    if (!id) return log_line("Achievement " + std::to_string(number) + " has no name at the service");
    scr_store_save_local_achievement(*id);
    store()->collect_achievement(number, *id);
}

void scr_store_check_achievements() {
    auto log = saves.read(achievement_log);
    if (!log || !store()) return;
    std::istringstream in(*log);
    std::set<std::string> ids;
    for (std::string id; std::getline(in, id);)
        if (!id.empty()) ids.insert(id);
    std::string shortened;
    for (const std::string& id : ids) shortened += id + '\n';
    saves.write_later(achievement_log, shortened);
    for (const std::string& id : ids) store()->send_again(id);
}

bool has_achievement_screen() { return store() && store()->has_achievement_screen(); }
void scr_store_show_achievements() { if (store()) store()->show_achievements(); }
void scr_store_app_review() { if (store()) store()->app_review(); }

bool scr_store_is_signed_in() { return store() && store()->signed_in(); }
void scr_store_sign_in() { if (store()) store()->sign_in(); }
void scr_store_ask_for_statuses() { if (store()) store()->ask_for_statuses(); }
std::vector<std::string> scr_store_statuses() { return store() ? store()->statuses() : std::vector<std::string>{}; }

// --- activities ----------------------------------------------------------------------------------------------------------

bool has_activities() { return store() && store()->has_activities(); }
void scr_store_start_activity(int number) { change_activity(store_backend::start_one, number); }
void scr_store_enable_activity(int number) { change_activity(store_backend::enable_up_to, number); }
void scr_store_complete_activity(int number) { change_activity(store_backend::complete_one, number); }

// --- saves in its cloud ----------------------------------------------------------------------------------------------------

bool scr_store_current_store_has_cloud_save() { return store() && store()->has_cloud_save(); }

void scr_store_cloud_single_query(std::string_view file) {
    if (scr_store_current_store_has_cloud_save()) store()->cloud_query(file);
}

void scr_store_cloud_save(std::string_view file, std::string_view folder) {
    if (scr_store_current_store_has_cloud_save()) store()->cloud_save(file, folder);
    else log_line("Current store doesn't support cloud saving");
}

void scr_store_cloud_load(std::string_view file, std::string_view folder) {
    if (scr_store_current_store_has_cloud_save()) store()->cloud_load(file, folder);
    else log_line("Current store doesn't support cloud loading");
}
