// The texts that the game keeps, by file name. Each is a file of its own; where the service keeps saves in its cloud, all
// of them lie in one container, which is written in the background and sent there.
#pragma once

#include "engine/store/json.h"

#include <optional>
#include <string>
#include <string_view>

inline constexpr std::string_view save_game_data_file_name = "qv_save.dat";
inline constexpr std::string_view save_settings_data_file_name = "qv_settings.dat";
inline constexpr std::string_view save_achivements_data_file_name = "qv_achivements.dat";   // always empty
inline constexpr std::string_view one_save_file_name = "QuorvinOneFileSave.dat";
inline constexpr std::string_view save_data_folder_name = "Quorvin";

// Once a process, as soon as the service is ready or was given up. Nothing can be read until save_files_ready(): at once
// on a desktop; with a cloud the wait has an end of its own.
void save_init();
bool save_files_ready();

bool file_exists_ext(std::string_view name);
void file_delete_ext(std::string_view name);
// Without holding up the frame. What the disk refuses is tried again until it is there; meanwhile saving_fails().
void string_save_to_file(std::string_view name, std::string text);
bool saving_fails();
// Nothing when there is no such file, or one that can't be read or makes no sense; such a one is refused.
std::optional<flat_record> string_load_from_file(std::string_view name);
void refuse_file(std::string_view name, std::string_view why);   // tells so in the log, and the next one leaves it as NAME.old
bool file_is_refused(std::string_view name);                     // until that next one

void save_files_run_frame();
void save_files_finish();      // the game ends: what waits is written now
