#include "game/content.h"

#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>

void name_all_content();

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    // Tests run side by side, each in a process of its own: so TempDir() is a folder of its own too.
    std::string own = (std::filesystem::temp_directory_path() / "quorvin_test_XXXXXX").string();
    if (!mkdtemp(own.data())) return std::perror(own.c_str()), 1;
    setenv("TEST_TMPDIR", own.c_str(), 1);

    name_all_content();
    read_content(HOME_FOLDER "/content");
    const int status = RUN_ALL_TESTS();
    std::filesystem::remove_all(own);
    return status;
}
