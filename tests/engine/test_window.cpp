// The game's own loop, in a window that nobody sees.
#include "engine/device/devices.h"
#include "engine/store/save_area.h"
#include "game/common.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace {

const content_folders nowhere{"nowhere", "nowhere"};

TEST(window, without_a_display_the_program_says_so_and_ends) {
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY"}) unsetenv(name);
    setenv("SDL_VIDEODRIVER", "x11", 1);
    testing::internal::CaptureStderr();
    EXPECT_EQ(run_in_window(nowhere, "Quorvin", [](const input_sample&) { FAIL(); }), 1);
    EXPECT_NE(testing::internal::GetCapturedStderr().find("Quorvin needs a display"), std::string::npos);
}

TEST(window, the_game_runs_without_sound_card_and_without_a_single_picture) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("ALSOFT_DRIVERS", "none at all", 1);
    saves.open(testing::TempDir());
    int frames = 0;
    testing::internal::CaptureStderr();
    EXPECT_EQ(run_in_window(nowhere, "Quorvin", [&](const input_sample& sample) {
        if (!frames++) stage.open(room_title);
        run_one_frame(sample);
        machine.quit = frames == 40;
    }), 0);
    const std::string told = testing::internal::GetCapturedStderr();
    EXPECT_NE(told.find("no sound card"), told.npos) << told;
    EXPECT_NE(told.find("There is no picture spr_"), told.npos) << told;
    EXPECT_EQ(frames, 40);
    machine.quit = false;
    stage.close();
}

}  // namespace
