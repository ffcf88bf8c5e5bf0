#include "game/shell/settings.h"

#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/state/save_files.h"
#include "game/state/state.h"

game_settings settings;

namespace {

constexpr int mouse_and_keys = 4;       // an input type that is never offered: a handheld's, with these attached

// What the file keeps, by name.
struct settings_entry {
    const char* name;
    int game_settings::*whole = nullptr;
    double game_settings::*real = nullptr;
    double most = 1;                // from 0
    bool read = true;
};
constexpr settings_entry entries[] = {
    {"gamepad_locked", &game_settings::gamepad_locked, nullptr, 3},
    {"musicgain", nullptr, &game_settings::musicgain},
    {"speechsounds", &game_settings::speechsounds, nullptr, 3, false},   // follows its option
    {"cbmode", &game_settings::cbmode},
    {"cbfilter", &game_settings::cbfilter},
    {"nobsmode", &game_settings::nobsmode},
    {"language", nullptr, &game_settings::language, 1e9},
    {"secondplay", &game_settings::secondplay},
};

constexpr double quietest_music = 0.00001;

std::string option_name(int i) { return "menupoints[" + std::to_string(i) + "]"; }

bool within(int n, int from, int to) { return n >= from && n <= to; }

// What is missing or out of range is as for somebody who never played.
double read_number(const flat_record& r, std::string_view name, double least, double most, double otherwise) {
    auto found = r.find(name);
    auto* n = found == r.end() ? nullptr : std::get_if<double>(&found->second);
    return n && *n >= least && *n <= most ? *n : otherwise;
}

void scr_load_settings_data(const flat_record& r) {
    constexpr game_settings first;
    for (const settings_entry& e : entries) {
        if (!e.read) continue;
        const double n = read_number(r, e.name, 0, e.most, e.whole ? first.*e.whole : first.*e.real);
        if (e.whole) settings.*e.whole = static_cast<int>(n);
        else settings.*e.real = n;
    }
    settings.musicgain = std::max(settings.musicgain, quietest_music);
    scr_set_default_language();
    for (int i = 0; i < option::count; ++i) {
        const auto which = static_cast<option::row>(i);
        const int most = which == option::input_type ? mouse_and_keys : most_of(which);
        const int otherwise = which == option::language ? settings.menupoints[i] : std::max(first.menupoints[i], least_of(which));
        settings.menupoints[i] = static_cast<int>(read_number(r, option_name(i), least_of(which), most, otherwise));
    }
    // What follows from these stands in the file, too; the window takes its size when it opens.
    constexpr std::array in_step{option::brain_surf, option::music_volume, option::input_type, option::colour_blind, option::window_size};
    for (int i = 0; i < option::count; ++i)
        if (const auto which = static_cast<option::row>(i); !std::count(in_step.begin(), in_step.end(), which)) apply_option(which);
}

// What plays follows at once, and so does what is just fading in. What is silent for the moment stays so, which is why even music that
// is turned off has a gain. A voice among the music is as loud as ever.
void change_music_gain(double to) {
    for (voice v : {session.music1, session.music2, session.music3})
        if (audio.what(v) != sound_kaia_speaks) audio.scale_gain(v, to / settings.musicgain);
    settings.musicgain = to;
    audio.gain(music_pause, to);
}

}  // namespace

window_measure window_of(int chosen) {
    window_measure w = window_sizes[chosen - 1];
    if (w.width == 1920 && w.height == view_height()) w.width = static_cast<int>(view_width());
    return w;
}

int least_of(option::row which) { return which == option::input_type && session.steamdeck ? 2 : 1; }

int most_of(option::row which) { return option_table[which].most; }

void apply_option(option::row which) {
    const int chosen = settings.menupoints[which];
    switch (which) {
        case option::brain_surf: settings.nobsmode = chosen == 1; break;
        case option::master_volume:
            if (within(chosen, 1, 21)) audio.master_gain((chosen - 1) * 0.05);
            break;
        case option::music_volume: change_music_gain(std::clamp((chosen - 1) * 0.05, quietest_music, 1.)); break;
        case option::input_type:
            if (within(chosen, 1, 3)) settings.gamepad_locked = chosen - 1;
            else if (chosen == mouse_and_keys && !session.steamdeck) settings.gamepad_locked = 1;
            choose_signs();
            break;
        case option::window_mode:
            if (within(chosen, 1, 2)) machine.full_screen = chosen == 2;
            break;
        case option::window_size:        // in full screen it waits until there is a window again
            if (within(chosen, 1, int(window_sizes.size())))
                machine.window_width = window_of(chosen).width, machine.window_height = window_of(chosen).height;
            break;
        case option::speech_sounds:
            if (within(chosen, 1, 4)) settings.speechsounds = chosen - 1;
            break;
        case option::colour_blind:
            settings.cbmode = chosen == 2 || chosen == 4;
            settings.cbfilter = chosen == 3 || chosen == 4;
            break;
        case option::language: scr_change_language_fonts(); break;
        case option::interactables_button: break;     // the button looks at it
        case option::count: break;
    }
}

void begin_with_first_settings() {
    settings = {};
    settings.menupoints[option::input_type] = least_of(option::input_type);
    scr_set_default_language();
    for (int i = 0; i < option::count; ++i) apply_option(static_cast<option::row>(i));
}

std::string scr_save_settings() {
    flat_record r;
    for (const settings_entry& e : entries) r[e.name] = e.whole ? settings.*e.whole : settings.*e.real;
    for (int i = 0; i < option::count; ++i) r[option_name(i)] = double(settings.menupoints[i]);
    return write_record(r);
}

void SaveGameSettingsData() { string_save_to_file(save_settings_data_file_name, scr_save_settings()); }

void LoadGameSettingsData() {
    if (auto r = string_load_from_file(save_settings_data_file_name)) scr_load_settings_data(*r);
}
