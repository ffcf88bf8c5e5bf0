#include "game/state/save_files.h"

#include "engine/log.h"
#include "engine/store/save_area.h"
#include "game/platform/store.h"
#include "game/state/one_file_save.h"

#include <memory>
#include <set>

namespace {

constexpr bool always_one_file = false;        // also for a service without a cloud

std::unique_ptr<one_file_save> one_file;        // or each text has a file of its own
std::set<std::string, std::less<>> kept_beside; // with the next write

// Its bytes, whatever they are.
std::string content(std::string_view name) { return one_file ? one_file->read(name) : saves.read(name).value_or(""); }

void put_aside(std::string_view name) {
    auto found = kept_beside.find(name);
    if (found == kept_beside.end()) return;
    saves.write(*found + ".old", content(name));
    kept_beside.erase(found);
}

}  // namespace

void save_init() {
    one_file.reset();
    if (always_one_file || scr_store_current_store_has_cloud_save()) one_file = std::make_unique<one_file_save>();
}

bool save_files_ready() { return !one_file || one_file->ready(); }

bool file_exists_ext(std::string_view name) { return one_file ? !one_file->read(name).empty() : saves.exists(name); }

void file_delete_ext(std::string_view name) {
    if (one_file) one_file->write(name, "");
    else saves.remove(name);
}

bool string_save_to_file(std::string_view name, std::string_view text) {
    put_aside(name);
    if (one_file) return one_file->write(name, std::string(text)), true;
    return saves.write(name, std::string(text) + '\0');
}

void string_save_to_file_later(std::string_view name, std::string text) {
    put_aside(name);
    if (one_file) return one_file->write(name, std::move(text));
    saves.write_later(name, std::move(text) + '\0');
}

std::optional<flat_record> string_load_from_file(std::string_view name) {
    if (!file_exists_ext(name)) return {};
    const std::string text = content(name);
    auto record = read_record(std::string_view(text).substr(0, text.find('\0')));
    if (!record) {
        log_line(std::string(name) + " makes no sense. It stays on the disk");
        keep_file_beside(name);
    }
    return record;
}

void keep_file_beside(std::string_view name) { kept_beside.emplace(name); }

void save_files_run_frame() {
    if (one_file) one_file->run_frame();
}

void save_files_finish() {
    if (one_file) one_file->finish();
}
