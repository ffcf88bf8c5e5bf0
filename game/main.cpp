// Starts the game: in a window, or without one to obey a scripted play.
#include "engine/device/devices.h"
#include "engine/frame.h"
#include "engine/plays/play.h"
#include "engine/rows.h"
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/content.h"
#include "game/names.h"
#include "game/shell/runs_already.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <thread>

void name_all_content();

namespace {

struct options {
    std::string home = ".";
    std::string save_folder;
    std::string script;
    std::optional<std::uint64_t> seed;
    int display_width = 0, display_height = 0;
};

constexpr const char* usage =
    "quorvin [--home FOLDER] [--save FOLDER] [--script FILE] [--seed N] [--display WxH]\n"
    "  --home     where content/ and build/ are\n"
    "  --save     where the game is saved; a scripted play without it leaves nothing behind\n"
    "  --script   play by this file, without a window\n"
    "  --seed     makes chance repeatable\n"
    "  --display  the display that the game believes to have\n";

// False when the words make no sense.
bool read_options(int argc, char** argv, options& o) {
    for (int i = 1; i < argc; ++i) {
        std::string_view word = argv[i];
        if (++i == argc) return false;
        std::string_view text = argv[i];
        if (word == "--home") o.home = text;
        else if (word == "--save") o.save_folder = text;
        else if (word == "--script") o.script = text;
        else if (word == "--seed") {
            if (o.seed = number_in<std::uint64_t>(text); !o.seed) return false;
        } else if (word == "--display") {
            const auto measures = cells_of(text, 'x');
            o.display_width = number_in<int>(measures.front()).value_or(0), o.display_height = number_in<int>(measures.back()).value_or(0);
            if (measures.size() != 2 || o.display_width < 64 || o.display_height < 64) return false;
        } else return false;
    }
    return true;
}

std::string usual_save_folder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/quorvin";
    if (const char* home = std::getenv("HOME"); home && *home) return std::string(home) + "/.local/share/quorvin";
    return "saves";
}

// A scripted play must not touch the player's own saves: unless told where, it saves in a folder that is gone afterwards.
struct passing_folder {
    std::string path;
    passing_folder() {
        std::error_code nowhere;
        const auto usual = std::filesystem::temp_directory_path(nowhere);
        std::string name = (nowhere ? "/tmp" : usual) / std::filesystem::path("quorvin-play-XXXXXX");
        if (mkdtemp(name.data())) path = name;
        else log_line("no folder for this play's saves can be made; it saves in play-saves"), path = "play-saves";
    }
    ~passing_folder() {
        std::error_code none;
        std::filesystem::remove_all(path, none);
    }
};

int play_by_script(const options& o, const content_folders& folders) {
    if (!o.seed) pin_random(1);
    machine.display_width = o.display_width ? o.display_width : 1920;
    machine.display_height = o.display_height ? o.display_height : 1080;
    std::unique_ptr<offscreen_renderer> renderer;  // made when the first picture is asked for
    play_names names = game_names();
    names.shot = [&](const std::string& file) {
        if (!renderer) renderer = std::make_unique<offscreen_renderer>(folders);
        double width = canvas.interface_width(), height = canvas.interface_height();
        return renderer->save_picture(file, static_cast<int>(width), static_cast<int>(height));
    };
    stage.open(room_start);
    return static_cast<int>(run_play(o.script, names));
}

// One that is just being closed still saves for a moment.
bool has_saves_for_itself() {
    constexpr auto moment = std::chrono::milliseconds(100);
    for (int patience = 30; !saves.claim(); --patience) {
        if (!patience) return false;
        std::this_thread::sleep_for(moment);
    }
    return true;
}

int run_from(void (*first_room)(), const content_folders& folders) {
    bool opened = false;
    return run_in_window(folders, "Quorvin", [&](const input_sample& sample) {
        if (!opened) first_room(), opened = true;           // the display is known only now
        run_one_frame(sample);
    });
}

int play_in_window(const content_folders& folders) {
    return run_from([] { stage.open(room_start); }, folders);
}

}  // namespace

int main(int argc, char** argv) try {
    options o;
    if (!read_options(argc, argv, o)) {
        std::fputs(usage, stderr);
        return 2;
    }
    name_all_content();
    for (const std::string& fault : read_content(o.home + "/content")) log_line(fault);
    std::optional<passing_folder> passing;
    if (!o.script.empty() && o.save_folder.empty()) o.save_folder = passing.emplace().path;
    saves.open(o.save_folder.empty() ? usual_save_folder() : o.save_folder);
    const content_folders folders{o.home + "/content", o.home + "/build/standins"};
    if (!has_saves_for_itself()) {
        log_line("Quorvin is running already: two games can't save in " + saves.folder() + ". Close the other one first, or choose another folder by --save");
        if (o.script.empty()) run_from(tell_that_it_runs_already, folders);
        return 1;
    }
    if (o.seed) pin_random(*o.seed);
    const int status = o.script.empty() ? play_in_window(folders) : play_by_script(o, folders);
    stage.close();
    saves.finish();
    return status;
} catch (const std::exception& fault) {
    log_line("Quorvin has to end: " + std::string(fault.what()));
    return 1;
}
