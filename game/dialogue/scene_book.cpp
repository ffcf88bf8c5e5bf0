#include "game/dialogue/scene_book.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"
#include "engine/rows.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/scene_plan.h"
#include "game/dialogue/snippets.h"
#include "game/shell/translations.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <optional>

namespace {

std::map<int, written_scene> scenes;
std::string read_from;                                       // "" until somebody asks for a scene
translation translated;
constexpr int last_step = 999;

std::optional<int> code_in(std::string_view word) {
    const auto n = number_in<int>(word);
    return n && *n >= 0 ? n : std::nullopt;
}

std::string_view take_word(std::string_view& text) {
    const auto end = std::min(text.find_first_of(" \t"), text.size());
    const std::string_view word = text.substr(0, end);
    text = trimmed(text.substr(end));
    return word;
}

// Reads one file, row by row.
class scene_reader {
public:
    scene_reader(std::string file, std::vector<std::string>& faults) : file(std::move(file)), faults(faults) {}

    void read() {
        read_rows(file, faults, [this](const std::string& text, int number) {
            row = number;
            const std::string_view words = trimmed(text);
            if (words.empty() || words.front() == '#') return;
            if (text.front() == ' ' || text.front() == '\t') read_line(words);
            else read_direction(words);
        });
        finish_scene();
    }

private:
    void fault(const std::string& what) { fault(row, what); }
    void fault(int at, const std::string& what) { faults.push_back(at_row(file, at, what)); }

    void begin_scene(std::string_view words) {
        finish_scene();
        const auto number = code_in(take_word(words));
        skipping = !number || scenes.contains(*number);
        if (!number) return fault("a scene has a number");
        if (skipping) return fault("scene " + std::to_string(*number) + " stands in " + scenes[*number].file + " already");
        scene = &scenes[*number];
        *scene = {.title = std::string(words), .file = file, .row = row};
    }

    void finish_scene() {
        if (!scene) return;
        if (pinned) fault("nothing follows the last @");
        for (const auto& [step, label] : jumps) {
            scene_step& jump = scene->steps[step];
            const auto found = labels.find(label);
            if (found != labels.end()) jump.number = found->second;
            else jump.what = scene_step::end, fault(jump.row, "there is no @" + label + " in this scene");
        }
        scene = nullptr, pinned = false;
        labels.clear(), jumps.clear();
    }

    scene_step* add(scene_step::kind what, int number = 0) {
        if (!scene) {
            if (!skipping) fault("this belongs to no scene");
            return nullptr;
        }
        scene->steps.push_back({.what = what, .number = number, .pinned = pinned, .row = row});
        pinned = false;
        return &scene->steps.back();
    }

    void read_line(std::string_view words) {
        if (scene_step* s = add(scene_step::line)) read_spoken(words, s->voice, s->text);
    }

    void read_direction(std::string_view words) {
        if (words.front() == '@') return read_place(trimmed(words.substr(1)));
        const std::string_view first = take_word(words);
        if (first == "scene") return begin_scene(words);
        if (first == "end") return void(add(scene_step::end));
        if (first == "goto") {
            if (add(scene_step::jump)) jumps.emplace_back(scene->steps.size() - 1, take_word(words));
            return;
        }
        if (first == "thinks") return void(add(scene_step::speaker, speaker::thinking));
        if (first == "says") return void(add(scene_step::speaker, speaker::speaking));
        if (first == "above") return void(add(scene_step::speaker, speaker::above));
        if (in_cast(first)) {
            if (scene_step* s = add(scene_step::speaker, speaker::flexible)) s->who = first;
            return;
        }
        if (const auto code = code_in(first)) return void(add(scene_step::action, *code));
        fault("\"" + std::string(first) + "\" is no direction and nobody in cast.tsv; a line of text begins with blanks");
    }

    void read_place(std::string_view name) {
        if (!scene) return void(add(scene_step::gap));       // tells so
        const int here = static_cast<int>(scene->steps.size());
        if (const auto step = code_in(name)) {
            if (*step > last_step) return fault("the steps of a scene end with " + std::to_string(last_step));
            if (*step < here)
                return fault("there are " + std::to_string(here - *step) + " steps too many before @" + std::to_string(*step));
            while (static_cast<int>(scene->steps.size()) < *step) scene->steps.push_back({.what = scene_step::gap, .row = row});
            pinned = true;
        }
        if (!labels.emplace(name, scene->steps.size()).second) fault("there is another @" + std::string(name) + " in this scene");
    }

    std::string file;
    std::vector<std::string>& faults;
    int row = 0;
    written_scene* scene = nullptr;
    bool skipping = false;          // a scene that was refused
    bool pinned = false;
    std::map<std::string, int, std::less<>> labels;
    std::vector<std::pair<std::size_t, std::string>> jumps;
};

void read_once() {
    if (!read_from.empty()) return;
    for (const std::string& fault : read_scenes(content_folder() + "/scenes")) log_line(fault);
}

}  // namespace

std::vector<std::string> read_scenes(const std::string& folder) {
    read_from = folder;
    scenes = {}, translated = {};
    std::vector<std::string> files, faults = read_cast(folder + "/cast.tsv");
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    for (const std::string& file : files) scene_reader(file, faults).read();
    for (std::string& fault : read_scene_plan(folder + "/plan.tsv")) faults.push_back(std::move(fault));
    return faults;
}

const std::map<int, written_scene>& all_scenes() {
    read_once();
    return scenes;
}

const written_scene& scene_numbered(int scene) {
    static const written_scene nothing;
    const auto found = all_scenes().find(scene);
    return found == scenes.end() ? nothing : found->second;
}

bool scene_can_play(int scene) {
    return !scene_numbered(scene).steps.empty();
}

const scene_step& step_of(int scene, int step) {
    static const scene_step behind_the_last;
    const auto& steps = scene_numbered(scene).steps;
    return step >= 0 && step < static_cast<int>(steps.size()) ? steps[step] : behind_the_last;
}

std::string passage_of(int scene) { return "scene " + std::to_string(scene); }

const std::string& words_of(int scene, int step) {
    const std::string& in_english = step_of(scene, step).text;
    const std::string* other = translated.find(read_from, passage_of(scene), in_english);
    return other ? *other : in_english;
}
