#include "game/shell/content.h"

#include <gtest/gtest.h>

void name_all_content();

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    name_all_content();
    read_content(HOME_FOLDER "/content");
    return RUN_ALL_TESTS();
}
