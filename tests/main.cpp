#include "game/common.h"
#include "game/content.h"
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "tests/begin_anew.h"

#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>

void name_all_content();

void begin_anew() {
    static const machine_facts at_start = machine;
    stage.close(), input.reset(), audio.reset();
    machine = at_start;
    canvas.interface_size(1920, 1080);
    session = {}, state = {};
    begin_with_first_settings();
    scr_initialize_input();
}

struct between_tests : testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { begin_anew(); }
    void OnTestEnd(const testing::TestInfo&) override { begin_anew(); }
};

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    // Tests run side by side, each in a process of its own: so TempDir() is a folder of its own too.
    std::string own = (std::filesystem::temp_directory_path() / "quorvin_test_XXXXXX").string();
    if (!mkdtemp(own.data())) return std::perror(own.c_str()), 1;
    setenv("TEST_TMPDIR", own.c_str(), 1);

    name_all_content();
    read_content(HOME_FOLDER "/content");
    testing::UnitTest::GetInstance()->listeners().Append(new between_tests);
    const int status = RUN_ALL_TESTS();
    std::filesystem::remove_all(own);
    return status;
}
