// From the first frame to the logos, also when something is missing, and back there from a play.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/platform/store.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

struct start : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("start" + std::to_string(::getpid()));
    void SetUp() override { saves.open(folder); }
    void TearDown() override {
        stage.close();
        saves.finish();
        std::filesystem::remove_all(folder);
    }
    static int frames_until(room target) {
        int frames = 0;
        for (; stage.current_room() != target && frames < 1000; ++frames) run_one_frame({});
        return frames;
    }
};

TEST_F(start, waits_ten_seconds_for_a_silent_service) {
    stage.open(room_start);
    online.is_store_initialized = false;
    EXPECT_EQ(frames_until(room_loader), 300);
    EXPECT_EQ(frames_until(room_logos), 1);
}

TEST_F(start, a_play_that_was_left_for_the_title_leaves_nothing_behind) {
    stage.open(room_start);
    frames_until(room_logos);
    settings.menupoints[option::music_volume] = 5;
    SaveGameSettingsData();
    go_to_room(room_giftshop), frames_until(room_giftshop);
    open_overlay(room_pause_menu), frames_until(room_pause_menu);
    state.day = 4, state.wait = 1, session.remember = 30, session.bw = 1;
    session.ende = 1;
    return_from_overlay();
    EXPECT_LT(frames_until(room_logos), 10);
    EXPECT_EQ(stage.rooms_asleep(), 0);
    EXPECT_TRUE(!state.day && !state.wait && !session.remember && !session.bw && !session.ende);
    EXPECT_EQ(settings.menupoints[option::music_volume], 5);
}

}  // namespace
