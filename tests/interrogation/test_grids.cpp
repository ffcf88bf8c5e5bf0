// The grids of things and topics, as a pad moves through them.
#include "game/interrogation/grids.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

namespace {

TEST(grids, down_leads_to_what_lies_below_though_the_next_row_has_something_far_aside) {
    state = {};
    constexpr int top_left = 1, far_right = 9, below_it = 10;
    for (int topic : {top_left, far_right, below_it}) state.topic[topic] = 1;
    EXPECT_EQ(cell_beside(grid::topics, top_left, neighbour::below), below_it);
    EXPECT_EQ(cell_beside(grid::topics, below_it, neighbour::above), top_left);
    EXPECT_EQ(cell_beside(grid::topics, below_it, neighbour::below), top_left) << "and round again";
    EXPECT_EQ(cell_beside(grid::topics, top_left, neighbour::right), far_right);
    state = {};
}

}  // namespace
