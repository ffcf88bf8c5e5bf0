// With a service that keeps saves in its cloud, nothing that was played gets lost, online or not.
#include "game/state/save_files.h"
#include "tests/platform/scripted_services.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

// Plays the game on two made-up devices, each a folder of its own, against one scripted cloud that
// both share. start() opens a device's folder and loads its saves, string_save_to_file changes
// them in memory, and frames() lets them reach the container file and then the cloud. quit()
// settles the disk alone, which is how a test leaves something played but not yet sent. The tests
// judge by day(), by the files in the folder and by the number of uploads.
const std::string container = "Quorvin/QuorvinOneFileSave.dat";

std::string game(int n) { return "{\"day\":" + std::to_string(n) + "}"; }
// Gives -1 when no save can be loaded, so a test can tell "nothing there" from any day it has
// written itself.
int day() {
    auto r = string_load_from_file(save_game_data_file_name);
    return r ? int(std::get<double>(r->at("day"))) : -1;
}

struct one_file_test : testing::Test {
    // The process id keeps test programs that run side by side out of each other's folders.
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("one_file" + std::to_string(::getpid()));
    cloud_storage cloud;

    void SetUp() override { use_store(std::make_unique<scripted_cloud>(cloud)); }
    // Pending writes are settled first, while their store and folder still exist. The usual store
    // is put back for the tests that follow in this process, and the folder goes last.
    void TearDown() override {
        quit();
        use_store(play_games_store());
        save_init();
        std::filesystem::remove_all(folder);
    }

    // Starts the game on a device; returns the frames until its saves can be read.
    int start(const char* device) {
        saves.open(folder / device);
        save_init();
        int waited = 0;
        // Returns 0 if the saves are readable at once and 2000 if they never become so.
        for (; !save_files_ready() && waited < 2000; ++waited) frames(1);
        return waited;
    }
    // The store ticks first, so that its answers are there when the save files run. finish() comes
    // between the two run_frame calls so that disk work begun in a frame is settled within it, and
    // the frame counts in the tests don't depend on the speed of the disk.
    static void frames(int n) {
        while (n-- > 0) scr_store_tick(), save_files_run_frame(), saves.finish(), saves.run_frame();
    }
    static void quit() { save_files_finish(), saves.finish(); }
};

TEST_F(one_file_test, saves_are_gathered_written_and_sent) {
    start("phone");
    EXPECT_FALSE(file_exists_ext(save_game_data_file_name));
    string_save_to_file(save_game_data_file_name, game(1));
    string_save_to_file(save_game_data_file_name, game(2));
    // The quotes inside this value have to survive one more wrapping, because the container holds
    // each file's text as a JSON string.
    string_save_to_file(save_settings_data_file_name, "{\"volume\":\"\\\"loud\\\"\"}");
    EXPECT_EQ(day(), 2) << "at once";
    EXPECT_FALSE(saves.exists(container)) << "in the background";
    frames(10);
    // Three calls for two files before the first frame make one upload.
    EXPECT_EQ(cloud.uploads, 1);
    EXPECT_FALSE(saves.exists("qv_save.dat"));

    start("tablet");
    EXPECT_EQ(day(), 2) << "another device has it from the cloud";
    // A deletion has to travel too: the phone's folder still holds a container with day 2, yet
    // after the next start its game must be gone and its settings still there.
    file_delete_ext(save_game_data_file_name);
    EXPECT_FALSE(file_exists_ext(save_game_data_file_name));
    frames(10);
    start("phone");
    EXPECT_FALSE(file_exists_ext(save_game_data_file_name));
    EXPECT_TRUE(file_exists_ext(save_settings_data_file_name));
}

TEST_F(one_file_test, what_was_played_offline_wins_over_the_cloud) {
    start("phone");
    string_save_to_file(save_game_data_file_name, game(1));
    frames(10);
    cloud.reachable = false;
    start("phone");
    EXPECT_EQ(day(), 1);
    string_save_to_file(save_game_data_file_name, game(2));
    quit();                                            // before the next frame
    cloud.reachable = true;
    // The phone now holds day 2, which was never sent, and the cloud still holds day 1. The
    // phone's own wins, and the cloud's is put aside under ".cloud".
    start("phone");
    EXPECT_EQ(day(), 2);
    EXPECT_TRUE(saves.exists(container + ".cloud")) << "the other one is kept";
    frames(10);
    // The tablet has never been started before, so its day 2 can only have come from the cloud.
    start("tablet");
    EXPECT_EQ(day(), 2) << "and sent after all";
}

TEST_F(one_file_test, nothing_the_cloud_does_costs_a_game) {
    start("phone");
    string_save_to_file(save_game_data_file_name, game(3));
    frames(10);
    const std::string good = cloud.files.begin()->second;
    // Empty, not valid JSON, and a good container cut off after 20 characters: with each of them
    // the phone must fall back on its own copy.
    for (const std::string& broken : {std::string(), std::string("{"), good.substr(0, 20)}) {
        cloud.files.begin()->second = broken;
        start("phone");
        EXPECT_EQ(day(), 3);
    }
    cloud.answers.frames = -1;                         // it does not answer any more
    // start() itself would wait for 2000 frames, so a result of at most 310 shows that the save
    // files give up on the cloud by themselves.
    EXPECT_LE(start("phone"), 310);
    EXPECT_EQ(day(), 3);
    cloud.answers.frames = 2;
}

TEST_F(one_file_test, a_damaged_container_is_kept) {
    saves.open(folder / "phone");
    // The text breaks off in the middle of a string. It is written before start(), so that loading
    // comes upon it.
    saves.write(container, "{\"qv_save.dat\":\"{\\\"day");
    start("phone");
    EXPECT_EQ(day(), -1);
    string_save_to_file(save_game_data_file_name, game(1));
    frames(10);
    saves.finish();
    // The first new save must not wipe out the damaged text: it stays, character for character,
    // under ".old".
    EXPECT_EQ(saves.read(container + ".old"), "{\"qv_save.dat\":\"{\\\"day");
}

TEST_F(one_file_test, a_write_that_fails_is_tried_again) {
    start("phone");
    // This makes a directory where the container file belongs, with something in it, so the
    // container can't be written there.
    const auto in_the_way = folder / "phone" / container / "x";
    std::filesystem::create_directories(in_the_way);
    string_save_to_file(save_game_data_file_name, game(4));
    frames(10);
    // What is not yet on the disk is not sent either.
    EXPECT_EQ(cloud.uploads, 0);
    // The parent of "x" is the directory in the container's place, so this clears the way for the
    // next try.
    std::filesystem::remove_all(in_the_way.parent_path());
    frames(1000);
    EXPECT_EQ(cloud.uploads, 1);
    start("phone");
    EXPECT_EQ(day(), 4);
}

}  // namespace
