// The grids of things and topics, as a pad moves through them.
#include "game/interrogation/grids.h"
#include "game/state/state.h"

#include <gtest/gtest.h>
#include <random>
#include <set>
#include <vector>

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

TEST(grids, to_the_side_it_goes_on_in_the_row_then_beyond_it_and_from_the_edge_back) {
    state = {};
    constexpr int row_begins = 10, row_ends = 13, beyond = 18, edge = 9;       // in rows of four, five and five
    for (int topic : {row_begins, row_ends, beyond, edge}) state.topic[topic] = 1;
    EXPECT_EQ(cell_beside(grid::topics, row_begins, neighbour::right), row_ends);
    EXPECT_EQ(cell_beside(grid::topics, row_ends, neighbour::right), edge) << "a little further to the right, a row higher";
    EXPECT_EQ(cell_beside(grid::topics, row_begins, neighbour::left), row_ends) << "nothing lies there";
    state = {};
}

TEST(grids, whatever_he_has_can_be_reached) {
    for (unsigned chance = 1; chance <= 400; ++chance) {
        state = {};
        std::mt19937 dice(chance);
        std::set<int> full, reached;
        for (int topic = 1; topic <= cells_in(grid::topics); ++topic)
            if (dice() % 3 == 0) state.topic[topic] = 1, full.insert(topic);
        if (full.empty()) continue;
        std::vector<int> ahead{*full.begin()};
        while (!ahead.empty()) {
            const int cell = ahead.back();
            ahead.pop_back();
            if (!reached.insert(cell).second) continue;
            for (neighbour n : {neighbour::right, neighbour::left, neighbour::below, neighbour::above}) ahead.push_back(cell_beside(grid::topics, cell, n));
        }
        ASSERT_EQ(reached, full) << "chance " << chance;
    }
    state = {};
}

}  // namespace
