#include "engine/device/own_files.h"

#include "engine/device/pictures.h"
#include "engine/device/sound_files.h"

#include <algorithm>
#include <cctype>
#include <filesystem>

namespace {

namespace fs = std::filesystem;

std::string in_small_letters(std::string text) {
    std::transform(text.begin(), text.end(), text.begin(), [](unsigned char c) { return std::tolower(c); });
    return text;
}

std::vector<fs::path> files_in(const std::string& folder, std::initializer_list<const char*> endings, std::vector<std::string>& faults) {
    std::vector<fs::path> found;
    std::error_code none;
    for (const auto& entry : fs::directory_iterator(folder, none)) {
        const std::string ending = entry.path().extension(), small = in_small_letters(ending);
        if (std::find(endings.begin(), endings.end(), small) == endings.end()) continue;
        if (ending == small) found.push_back(entry.path());
        else faults.push_back(entry.path().string() + ": nobody finds it; its ending has to be " + small);
    }
    std::sort(found.begin(), found.end());
    return found;
}

}  // namespace

std::vector<std::string> check_own_files(const std::string& content_folder) {
    std::vector<std::string> faults;
    for (const fs::path& file : files_in(content_folder + "/art", {".png"}, faults)) {
        const std::string name = file.stem();
        const sprite its = sprite_named(name.substr(0, name.find("@half")));
        if (its) read_pictures({content_folder, content_folder}, its, faults);
        else faults.push_back(file.string() + ": no sprite is called so");
    }
    for (const fs::path& file : files_in(content_folder + "/sound", {".ogg", ".wav", ".flac"}, faults)) {
        const sound its = sound_named(file.stem().string());
        const std::string fault = its ? fault_of(file, its) : "no sound is called so";
        if (!fault.empty()) faults.push_back(file.string() + ": " + fault);
    }
    return faults;
}
