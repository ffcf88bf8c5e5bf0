#include "game/state/one_file_save.h"

#include "engine/log.h"
#include "engine/store/json.h"
#include "engine/store/save_area.h"
#include "game/platform/store.h"
#include "game/state/save_files.h"
#include "game/state/state.h"

#include <optional>
#include <utility>

namespace {

const std::string folder(save_data_folder_name), container = folder + "/" + std::string(one_save_file_name);
const std::string download_folder = folder + "/cloud", download = download_folder + "/" + std::string(one_save_file_name);
const std::string never_sent = container + ".unsent";   // there while the container holds what the cloud has not got

constexpr int longest_wait = 300, send_again_after = 900, write_again_after = 30;    // frames

bool is_container(const std::optional<std::string>& text) { return text && read_record(*text); }

std::optional<std::string> read_text(const std::string& file) {
    auto bytes = saves.read(file);
    if (!bytes) bytes = saves.read(file);                // a hiccup must not cost a game
    if (bytes) bytes->resize(std::min(bytes->size(), bytes->find('\0')));
    return bytes;
}

}  // namespace

one_file_save::one_file_save() {
    for (std::string_view name : {save_game_data_file_name, save_settings_data_file_name, save_achivements_data_file_name})
        saveFileMap.emplace(name, "");
    online.cloud = {};
    if (scr_store_current_store_has_cloud_save()) {
        online.cloud.IsQueringFiles = true;
        scr_store_cloud_single_query(one_save_file_name);
    } else {
        open_container(false);
    }
}

// A write under way still tells of its end.
one_file_save::~one_file_save() {
    saves.finish();
    saves.run_frame();
}

std::string one_file_save::read(std::string_view name) const {
    auto found = saveFileMap.find(name);
    return found == saveFileMap.end() ? "" : found->second;
}

void one_file_save::write(std::string_view name, std::string text) {
    saveFileMap.insert_or_assign(std::string(name), std::move(text));
    asyncSaveQueue.emplace(name);
}

void one_file_save::run_frame() {
    const auto& cloud = online.cloud;
    const bool gave_up = ++waited > longest_wait;
    switch (step) {
        case asking:
            if (cloud.IsQueringFiles && !gave_up) return;
            if (cloud.IsQueringFiles || cloud.DidFileQueryFailed) open_container(false);
            else fetch_from_cloud();
            return;
        case fetching:
            if (!cloud.IsReadingFiles || gave_up) open_container(!cloud.IsReadingFiles && !cloud.DidReadingFilesFailed);
            return;
        case open: break;
    }
    if (sending && !cloud.IsWrittingFiles) sent();
    if (write_pause > 0) --write_pause;
    else if (!asyncSaving && !asyncSaveQueue.empty()) start_writing();
    if (send_pause > 0) --send_pause;
    else if (!asyncSaving && send_due && !sending) start_sending();
}

// --- the first read ---------------------------------------------------------------------------------------------------

void one_file_save::fetch_from_cloud() {
    step = fetching;
    waited = 0;
    online.cloud.IsReadingFiles = true;
    scr_store_cloud_load(one_save_file_name, download_folder);
}

void one_file_save::open_container(bool downloaded) {
    step = open;
    const auto here = read_text(container);
    const auto from_cloud = downloaded ? read_text(download) : std::nullopt;
    const bool useless = saves.exists(container) && !is_container(here) && (!here || !here->empty());
    const bool newer_here = is_container(here) && saves.exists(never_sent);
    send_due = newer_here && scr_store_current_store_has_cloud_save();
    if (useless) {
        log_line("The container of the saves can't be read or makes no sense: it is kept as " + container + ".old");
        saves.keep_old(container);
    }

    if (is_container(from_cloud) && !newer_here) {
        if (is_container(here) && here != from_cloud) saves.write(container + ".old", *here);
        if (here != from_cloud) saves.write(container, *from_cloud + '\0');
        return take(*from_cloud);
    }
    if (is_container(from_cloud) && here != from_cloud) saves.write(container + ".cloud", *from_cloud);
    if (is_container(here)) take(*here);
}

// What was saved while the cloud had not answered is newer.
void one_file_save::take(const std::string& text) {
    const auto files = read_record(text).value_or(flat_record{});
    for (auto& [name, v] : files)
        if (auto* file = std::get_if<std::string>(&v); file && !asyncSaveQueue.contains(name)) saveFileMap.insert_or_assign(name, *file);
}

// --- writing and sending ------------------------------------------------------------------------------------------------

std::string one_file_save::container_text() const { return write_record({saveFileMap.begin(), saveFileMap.end()}) + '\0'; }

void one_file_save::start_writing() {
    asyncSaving = true;
    being_written = std::exchange(asyncSaveQueue, {});
    if (scr_store_current_store_has_cloud_save()) saves.write_later(never_sent, "");
    saves.write_later(container, container_text(), [this](bool safely) { written(safely); });
}

void one_file_save::written(bool safely) {
    asyncSaving = false;
    refused = !safely;
    if (!safely) {
        asyncSaveQueue.merge(being_written);
        write_pause = write_again_after;
        return;
    }
    log_line("async save complete.");
    send_due = scr_store_current_store_has_cloud_save();
}

void one_file_save::start_sending() {
    log_line("Cloud save Dequewing write file operation");
    send_due = false;
    sending = online.cloud.IsWrittingFiles = true;
    scr_store_cloud_save(one_save_file_name, save_data_folder_name);
}

void one_file_save::sent() {
    sending = false;
    if (online.cloud.DidWrittingFilesFailed) {
        send_due = true;
        send_pause = send_again_after;
    } else if (!asyncSaving && !send_due) {
        saves.remove(never_sent);
    }
}

void one_file_save::finish() {
    if (step != open) open_container(false);
    if (!asyncSaving && asyncSaveQueue.empty()) return;
    if (scr_store_current_store_has_cloud_save()) saves.write(never_sent, "");
    if (saves.write(container, container_text())) asyncSaveQueue.clear();
}
