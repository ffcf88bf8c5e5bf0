// The player's options: what the file keeps, and what a foreign or damaged one may do.
#include "engine/store/json.h"
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/state/save_files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

struct settings_test : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("settings" + std::to_string(::getpid()));
    void SetUp() override {
        saves.open(folder);
        machine.language = "de";
        begin_with_first_settings();
    }
    void TearDown() override { std::filesystem::remove_all(folder); }
    void load(const std::string& text) {
        string_save_to_file(save_settings_data_file_name, text);
        LoadGameSettingsData();
    }
};

TEST_F(settings_test, options_come_back_after_a_restart) {
    EXPECT_FALSE(file_exists_ext(save_settings_data_file_name));
    for (const option_facts& o : option_table) settings.menupoints[o.which] = o.most;
    settings.menupoints[option::brain_surf] = 1, settings.menupoints[option::master_volume] = 11, settings.menupoints[option::speech_sounds] = 2;
    for (int i = 0; i < option::count; ++i) apply_option(static_cast<option::row>(i));
    settings.secondplay = 1;
    const std::string before = scr_save_settings();
    SaveGameSettingsData();
    EXPECT_EQ(read_record(before)->size(), 8u + option::count);

    begin_with_first_settings();
    EXPECT_EQ(settings.menupoints[option::language], german);
    LoadGameSettingsData();
    EXPECT_EQ(scr_save_settings(), before);
    EXPECT_DOUBLE_EQ(audio.master_gain(), .5);
    EXPECT_TRUE(machine.full_screen);
    EXPECT_EQ(settings.speechsounds, 1);
    EXPECT_EQ(settings.nobsmode + settings.cbmode + settings.cbfilter, 3);
    EXPECT_EQ(uitext[516], "Evet");
}

TEST_F(settings_test, what_the_file_lacks_or_gets_wrong) {
    const std::string first = scr_save_settings();
    for (const char* text : {"{}", R"({"menupoints[0]":0,"menupoints[1]":0,"menupoints[2]":1e300,"menupoints[3]":-7,"menupoints[4]":"two"})",
                             R"({"menupoints[5]":22,"menupoints[6]":5,"menupoints[7]":1e9,"menupoints[8]":9,"menupoints[9]":3})",
                             R"({"musicgain":-7,"gamepad_locked":4,"cbmode":2,"cbfilter":-1,"nobsmode":1e300,"secondplay":2})"}) {
        load(text);
        EXPECT_EQ(scr_save_settings(), first) << text << ": as for somebody who never played";
    }
    load(R"({"menupoints[6]":3,"speechsounds":0,"menupoints[2]":21,"musicgain":0.2,"menupoints[3]":4})");
    EXPECT_EQ(settings.speechsounds, 2);
    EXPECT_EQ(settings.musicgain, .2);
    EXPECT_EQ(settings.menupoints[option::input_type], 4) << "never offered, but there is such a one";

    const std::string before = scr_save_settings();
    for (const char* nonsense : {"", "[]", "{", "menupoints", "{\"secondplay\":0"}) load(nonsense);
    EXPECT_EQ(scr_save_settings(), before);
}

TEST_F(settings_test, the_first_language_is_that_of_the_system) {
    struct { const char *language, *region; int expected; } cases[] = {
        {"fr", "CA", french}, {"tr", "TR", turkish}, {"pt", "BR", english}, {"", "", english},
        {"zh", "CN", simplified_chinese}, {"zh", "", simplified_chinese}, {"zh", "TW", traditional_chinese}, {"zh", "HK", traditional_chinese}};
    for (auto& c : cases) {
        machine.language = c.language, machine.region = c.region;
        scr_set_default_language();
        EXPECT_EQ(settings.menupoints[option::language], c.expected) << c.language << '-' << c.region;
    }
}

}  // namespace
