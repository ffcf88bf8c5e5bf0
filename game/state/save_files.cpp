#include "game/state/save_files.h"

#include "engine/log.h"
#include "engine/machine.h"
#include "engine/store/save_area.h"
#include "game/platform/store.h"
#include "game/state/one_file_save.h"

#include <map>
#include <memory>
#include <set>

namespace {

constexpr bool always_one_file = false;        // also for a service without a cloud

std::unique_ptr<one_file_save> one_file;        // or each text has a file of its own

// What the disk has not got yet, by file name. A text that can't be written is tried again until it is there, and read from
// here meanwhile.
struct unsaved_text {
    std::string text;
    int orders = 0;                 // under way; the last one counts
    bool refused = false;
};
std::map<std::string, unsaved_text, std::less<>> unsaved;
std::set<std::string, std::less<>> refused_files;
constexpr int retry_after = frames_a_second;
int next_try = 0;

void write_unsaved(const std::string& name) {
    unsaved_text& it = unsaved[name];
    ++it.orders;
    saves.write_later(name, it.text, [name](bool written) {
        unsaved_text& told = unsaved[name];
        if (--told.orders > 0) return;
        if (written) unsaved.erase(name);
        else told.refused = true, next_try = retry_after;
    });
}

void write_refused() {
    for (auto& [name, it] : unsaved)
        if (it.refused && !it.orders) write_unsaved(name);
}

void hear_of_writes() {
    saves.finish();
    saves.run_frame();
}

// Its bytes, whatever they are; nothing when they can't be read.
std::optional<std::string> content(std::string_view name) {
    if (one_file) return one_file->read(name);
    const auto waits = unsaved.find(name);
    return waits == unsaved.end() ? saves.read(name) : waits->second.text;
}

// The next text that is written in its place leaves it on the disk.
void keep_beside(std::string_view name) {
    if (one_file) saves.write(std::string(name) + ".old", one_file->read(name));
    else saves.keep_old(name);
}

}  // namespace

void save_init() {
    hear_of_writes();
    unsaved.clear(), refused_files.clear();
    one_file.reset();
    if (always_one_file || scr_store_current_store_has_cloud_save()) one_file = std::make_unique<one_file_save>();
}

bool save_files_ready() { return !one_file || one_file->ready(); }

bool file_exists_ext(std::string_view name) {
    return one_file ? !one_file->read(name).empty() : unsaved.contains(name) || saves.exists(name);
}

void file_delete_ext(std::string_view name) {
    if (one_file) return one_file->write(name, "");
    hear_of_writes();
    unsaved.erase(std::string(name));
    saves.remove(name);
}

void string_save_to_file(std::string_view name, std::string text) {
    refused_files.erase(std::string(name));
    if (one_file) return one_file->write(name, std::move(text));
    unsaved[std::string(name)].text = std::move(text) + '\0';
    write_unsaved(std::string(name));
}

std::optional<flat_record> string_load_from_file(std::string_view name) {
    if (!one_file) hear_of_writes();
    if (!file_exists_ext(name)) return {};
    const auto text = content(name);
    auto record = text ? read_record(std::string_view(*text).substr(0, text->find('\0'))) : std::nullopt;
    if (!record) refuse_file(name, text ? "makes no sense" : "can't be read");
    return record;
}

void refuse_file(std::string_view name, std::string_view why) {
    log_line(std::string(name) + ' ' + std::string(why) + ". It stays on the disk");
    keep_beside(name);
    refused_files.emplace(name);
}

bool file_is_refused(std::string_view name) { return refused_files.contains(name); }

bool saving_fails() {
    if (one_file) return one_file->fails();
    return std::any_of(unsaved.begin(), unsaved.end(), [](auto& entry) { return entry.second.refused; });
}

void save_files_run_frame() {
    if (one_file) return one_file->run_frame();
    if (next_try > 0 && --next_try == 0) write_refused();
}

void save_files_finish() {
    if (one_file) return one_file->finish();
    hear_of_writes();
    write_refused();
}
