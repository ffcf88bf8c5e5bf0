// A disk that makes difficulties costs nobody his game.
#include "engine/store/save_area.h"
#include "game/state/save_files.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

namespace fs = std::filesystem;

// Makes the disk refuse a save in two ways and checks that neither the old game nor the new one is
// lost. Writing is blocked by a directory under the name of the ".part" file, and reading by
// taking all permissions from the save. No store is chosen here, so the game lies in a file of its
// own, "qv_save.dat". What day() reads and what that file holds are compared separately, since
// they differ while a write is still waiting.
std::string game(int n) { return "{\"day\":" + std::to_string(n) + "}"; }
int day() {
    auto r = string_load_from_file(save_game_data_file_name);
    return r ? int(std::get<double>(r->at("day"))) : -1;
}

struct save_files : testing::Test {
    fs::path folder = fs::path(testing::TempDir()) / ("save_files" + std::to_string(::getpid()));
    void SetUp() override { saves.open(folder), save_init(); }
    void TearDown() override { save_init(), fs::remove_all(folder); }
    static void frames(int n) {
        while (n-- > 0) save_files_run_frame(), saves.finish(), saves.run_frame();
    }
};

TEST_F(save_files, what_the_disk_refuses_for_a_while_is_not_lost) {
    string_save_to_file(save_game_data_file_name, game(1));
    frames(1);
    EXPECT_FALSE(saving_fails());
    // With a directory under this name the new text can't be written, and the finished save beside
    // it stays as it was.
    const fs::path in_the_way = folder / "qv_save.dat.part";
    fs::create_directory(in_the_way);
    string_save_to_file(save_game_data_file_name, game(2));
    string_save_to_file(save_game_data_file_name, game(3));
    frames(100);
    EXPECT_TRUE(saving_fails());
    // The disk still has day 1 while day() already gives 3. The save functions end the text with a
    // zero byte, so it belongs to what is expected.
    EXPECT_EQ(saves.read("qv_save.dat"), game(1) + '\0');
    EXPECT_EQ(day(), 3) << "the player goes back to the title and on";
    fs::remove(in_the_way);
    // No new save is made here: the waiting one is tried again by itself within 35 frames, and of
    // days 2 and 3 only the later is found on the disk.
    frames(35);
    EXPECT_FALSE(saving_fails());
    EXPECT_EQ(saves.read("qv_save.dat"), game(3) + '\0');

    fs::create_directory(in_the_way);
    string_save_to_file(save_game_data_file_name, game(4));
    frames(1);
    fs::remove(in_the_way);
    // The write has failed once, and no frame runs after the way is clear, so finishing has to try
    // again itself.
    save_files_finish();                // he closes the window
    EXPECT_EQ(saves.read("qv_save.dat"), game(4) + '\0');
}

// "DeathTest" runs before all others: a process with threads can't be copied.
using save_files_DeathTest = save_files;

// Root may read everything, so it is tried as somebody else.
TEST_F(save_files_DeathTest, a_game_that_may_not_be_read_outlives_the_next_one) {
    // Written past the save functions and therefore without the zero byte, as the last line of
    // this test expects it.
    saves.write(save_game_data_file_name, game(1));
    // The other user must be able to enter both folders, and to create and rename files in the
    // inner one.
    for (const fs::path& open : {fs::path(testing::TempDir()), folder}) fs::permissions(open, fs::perms::all);
    fs::permissions(folder / "qv_save.dat", fs::perms::none);
    const pid_t child = ::fork();
    if (child == 0) {
        // Exit code 2 means that the change of user failed, 1 that the saves went wrong.
        if (::geteuid() == 0 && ::seteuid(65534)) ::_exit(2);
        const bool unreadable = file_exists_ext(save_game_data_file_name) && day() == -1;
        string_save_to_file(save_game_data_file_name, game(2));
        save_files_finish();
        ::_exit(unreadable && day() == 2 ? 0 : 1);
    }
    int status = 0;
    ::waitpid(child, &status, 0);
    EXPECT_EQ(WEXITSTATUS(status), 0);
    // The file was put aside with its permissions unchanged, so it has to be made readable before
    // it can be compared.
    fs::permissions(folder / "qv_save.dat.old", fs::perms::owner_all);
    EXPECT_EQ(saves.read("qv_save.dat.old"), game(1));
}

}  // namespace
