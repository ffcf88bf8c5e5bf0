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
    machine_facts machine_before = machine;
    void SetUp() override {
        saves.open(folder);
        machine.language = "de";
        begin_with_first_settings();
    }
    void TearDown() override {
        std::filesystem::remove_all(folder);
        machine = machine_before;
        begin_with_first_settings();
    }
    void load(const std::string& text) {
        ASSERT_TRUE(string_save_to_file(save_settings_data_file_name, text));
        LoadGameSettingsData();
    }
};

TEST_F(settings_test, options_come_back_after_a_restart) {
    EXPECT_FALSE(file_exists_ext(save_settings_data_file_name));
    settings.menupoints = {1, 11, 5, 3, 2, 4, 2, 4, turkish, 2};
    for (int i = 0; i < option::count; ++i) apply_option(static_cast<option::row>(i));
    settings.secondplay = 1;
    const std::string before = scr_save_settings();
    ASSERT_TRUE(SaveGameSettingsData());
    EXPECT_EQ(read_record(before)->size(), 18u);

    begin_with_first_settings();
    EXPECT_EQ(settings.menupoints[option::language], german);
    LoadGameSettingsData();
    EXPECT_EQ(scr_save_settings(), before);
    EXPECT_DOUBLE_EQ(audio.master_gain(), .5);
    EXPECT_TRUE(machine.full_screen);
    EXPECT_EQ(settings.speechsounds, 1);
    EXPECT_EQ(settings.nobsmode + settings.cbmode + settings.cbfilter, 3);
    EXPECT_EQ(uitext[516], "EVET");
}

TEST_F(settings_test, what_the_file_lacks_or_gets_wrong) {
    load("{}");
    EXPECT_EQ(settings.menupoints[option::brain_surf], 0);
    EXPECT_EQ(settings.menupoints[option::interactables_button], 1);
    EXPECT_EQ(settings.menupoints[option::language], german) << "asked of the system";
    EXPECT_EQ(settings.musicgain, 0);
    EXPECT_EQ(settings.speechsounds, 3) << "no such option: as before";
    EXPECT_DOUBLE_EQ(audio.master_gain(), .8);

    load(R"({"menupoints[6]":3,"speechsounds":0,"menupoints[2]":21,"musicgain":0.2,"menupoints[1]":22,"menupoints[8]":1e300})");
    EXPECT_EQ(settings.speechsounds, 2);
    EXPECT_EQ(settings.musicgain, .2);
    EXPECT_DOUBLE_EQ(audio.master_gain(), .8);
    EXPECT_EQ(settings.menupoints[option::language], german);

    load(R"({"musicgain":-7,"menupoints[5]":-1e99,"menupoints[4]":"two","secondplay":1})");
    EXPECT_EQ(settings.musicgain, 0);
    EXPECT_EQ(settings.menupoints[option::window_mode], 0);
    apply_option(option::window_size);   // no such size: nothing happens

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
