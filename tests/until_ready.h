// Whatever has come up takes no press at first: it has to be seen. Whoever answers it in a test waits for that, not for a number of
// frames; plays do the same by `until ready == 1`.
#pragma once

#include "engine/frame.h"
#include "game/shell/prompt_guard.h"

#include <gtest/gtest.h>

inline void until_ready(const input_sample& now) {
    for (int i = 0; i < 600 && !prompt_guard::takes_press(); ++i) run_one_frame(now);
    EXPECT_TRUE(prompt_guard::takes_press()) << "it never takes a press";
}
