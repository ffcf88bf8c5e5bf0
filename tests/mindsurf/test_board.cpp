// The board of a dive, played by hand: bullets, drills, lines and dark orbs.
#include "game/mindsurf/surf.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

struct dive_board : testing::Test {
    brain_board board;
    int cycle = 23;

    void SetUp() override { board.bullet_level.fill(2), board.barriers = true; }

    void frame() {
        board.begin_step(cycle == 0), board.alarms(), board.step(cycle == 0);
        cycle = cycle ? cycle - 1 : 23;
    }
    void finish(bool left) {        // the frame, with a press
        left ? board.turn_left() : board.turn_right();
        board.end_step();
    }
    void frames(int n) { while (n--) frame(), board.end_step(); }
    void beats(int n) { frames(24 * n); }
    void lay(int feld, int farbe, int level = 1) { board.blocks.push_back({.feld = feld, .farbe = farbe, .fresh = false, .level = level}); }
    int heard(happening::what is) const {
        return static_cast<int>(std::count_if(board.happened.begin(), board.happened.end(), [is](auto& h) { return h.is == is; }));
    }
};

TEST(dive_cells, turn_to_where_their_names_say) {
    std::vector<int> all{0, 11, 12, 22, 23, 33, 34, 44, 41};
    for (int side = 1; side <= 4; ++side)
        for (int lane = 1; lane <= 3; ++lane) {
            const int first = side * 100 + lane * 10 + 1;
            for (int distance = 0; distance < 5; ++distance) all.push_back(first + distance);
            const cells::spot in_ring = cells::spot_of(cells::behind(first)), in_lane = cells::spot_of(first);
            EXPECT_EQ(std::abs(in_ring.x - in_lane.x) + std::abs(in_ring.y - in_lane.y), cells::size) << first;
        }
    for (int feld : all) {
        const cells::spot from = cells::spot_of(feld), to = cells::spot_of(cells::turned_left(feld));
        EXPECT_EQ(to.x - cells::centre_x, from.y - cells::centre_y) << feld;
        EXPECT_EQ(to.y - cells::centre_y, cells::centre_x - from.x) << feld;
        EXPECT_EQ(cells::turned_right(cells::turned_left(feld)), feld);
    }
    EXPECT_EQ(cells::spot_of(231).x, 1085);
    EXPECT_EQ(cells::spot_of(315).y, 815);
}

TEST_F(dive_board, three_in_a_line_score_by_their_bullets_and_all_that_clears_together) {
    struct { int bullets, levels[3], each; bool easy = false; } cases[]{
        {2, {1, 1, 1}, 3}, {2, {1, 1, 2}, 4}, {2, {1, 3, 1}, 6}, {2, {2, 2, 2}, 9}, {2, {3, 3, 1}, 13}, {2, {3, 3, 2}, 19}, {2, {3, 3, 3}, 28},
        {3, {3, 3, 3}, 42}, {4, {3, 2, 2}, 22}, {6, {1, 1, 1}, 7}, {6, {3, 3, 3}, 73}, {2, {1, 3, 1}, 9, true}, {2, {1, 1, 1}, 3, true}};
    for (const auto& c : cases) {
        board = {}, board.bullet_level.fill(c.bullets), board.easy = c.easy;
        lay(23, 1, c.levels[0]), lay(22, 1, c.levels[1]), lay(12, 1, c.levels[2]);
        frames(3);
        EXPECT_EQ(board.countdown, 3 * c.each) << c.bullets << ' ' << c.levels[0] << c.levels[1] << c.levels[2];
        frames(5);
        EXPECT_TRUE(board.blocks.empty());
    }
}

TEST_F(dive_board, a_corner_of_two_lines_scores_once_and_the_middle_is_filled_again) {
    for (int feld : {23, 22, 12, 33, 34}) lay(feld, 4);
    frames(3);
    EXPECT_EQ(board.countdown, 5 * 6);
    frames(30);
    ASSERT_TRUE(board.blocks.empty());
    frames(1);
    ASSERT_TRUE(board.block_at(0));
    EXPECT_EQ(board.block_at(0)->farbe, 4);
}

TEST_F(dive_board, fresh_blocks_wait_for_the_beat) {
    lay(23, 1), lay(12, 1);
    board.scr_newbullet(22, 1);
    beats(4);
    frames(16);
    ASSERT_TRUE(board.block_at(22)) << "sixteen frames after its fourth step";
    frames(7);
    EXPECT_EQ(board.combocount, 0);
    frame();
    EXPECT_EQ(heard(happening::clearing), 3) << "all in the frame in which the beat begins, however old they are";
    EXPECT_TRUE(board.facing(cells::top).barrier);
    EXPECT_FALSE(board.facing(cells::right).barrier);
}

TEST_F(dive_board, the_same_colour_on_top_is_stronger_unless_it_just_came) {
    lay(12, 3, 1), lay(11, 3, 3), lay(41, 2, 2);
    for (int lane : {11, 12, 13}) board.scr_newbullet(lane, 3);
    beats(4), frames(17);
    EXPECT_EQ(board.block_at(12)->level, 2);
    EXPECT_EQ(board.block_at(11)->level, 3);
    EXPECT_EQ(board.block_at(41)->level, 1);

    board.blocks.clear(), cycle = 23;
    board.scr_newbullet(11, 3), board.scr_newbullet(23, 3);       // both drill into the same corner
    beats(4), frames(17);
    ASSERT_EQ(board.blocks.size(), 1u);
    EXPECT_EQ(board.blocks[0].level, 1);
}

TEST_F(dive_board, it_can_be_heard_how_well_a_bullet_came_to_lie) {
    struct { int beside, under, how_well; } cases[]{{2, 0, 1}, {2, 3, 0}, {2, 1, 2}, {1, 3, 3}, {1, 0, 3}};
    for (const auto& c : cases) {
        board = {}, cycle = 23;
        lay(23, c.beside), lay(12, c.beside);
        if (c.under) lay(22, c.under);
        board.scr_newbullet(22, 1);
        beats(4), frames(16);
        ASSERT_EQ(heard(happening::implanted), 1);
        const auto h = std::find_if(board.happened.begin(), board.happened.end(), [](auto& h) { return h.is == happening::implanted; });
        EXPECT_EQ(h->number, c.how_well) << c.beside << c.under;
    }
}

TEST_F(dive_board, drills_turn_with_the_brain_and_wait_while_it_turns) {
    board.scr_newbullet(11, 1);
    beats(4);
    frames(13), frame(), finish(true);                          // two frames before it is through
    EXPECT_EQ(board.drills[0].feld, 211);
    frames(3);
    EXPECT_EQ(board.turn, 90);
    EXPECT_TRUE(board.blocks.empty());
    frame();
    EXPECT_TRUE(board.block_at(23));
}

TEST_F(dive_board, a_quarter_turn_takes_four_frames_and_carries_everything) {
    lay(12, 2);
    frame(), finish(false);
    std::vector<int> shown{board.turn};
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(board.wait, 2);
        frames(1);
        shown.push_back(board.turn);
    }
    EXPECT_EQ(shown, (std::vector{340, 315, 290, 270}));
    EXPECT_EQ(board.wait, 0);
    EXPECT_EQ(board.blocks[0].feld, 41);
    EXPECT_EQ(board.place_of(41).x, cells::spot_of(41).x);

    frame(), board.turn_left(), finish(false);                  // both at once: nothing comes of it
    frames(1);
    EXPECT_EQ(board.turn, 270);
    EXPECT_EQ(board.blocks[0].feld, 41);
}

TEST_F(dive_board, a_line_that_fills_while_the_brain_turns_keeps_its_combo) {
    lay(34, 1, 3), lay(44, 1, 3);
    board.scr_newbullet(13, 1);                                 // comes to 41
    beats(4);
    frames(23), frame(), finish(true), finish(false);           // back where it was, and the beat begins meanwhile
    for (int i = 0; i < 8; ++i) {
        frames(1);
        if (cycle <= 21) board.forget_combo();
    }
    EXPECT_EQ(board.countdown, 3 * 13);
    EXPECT_EQ(board.combocount, 0);
}

TEST_F(dive_board, a_dark_orb_needs_a_barrier_to_come_and_wipes_the_brain_without_one) {
    for (int feld : {0, 11, 34}) lay(feld, 1 + feld % 3);
    board.scr_newbullet(12, dark_orb);
    EXPECT_TRUE(board.bullets.empty()) << "there is no barrier";

    board.facing(cells::right).barrier = true;
    board.scr_newbullet(12, dark_orb), board.scr_newbullet(22, dark_orb);
    ASSERT_EQ(board.bullets.size(), 1u) << "one for each barrier";
    beats(4);
    EXPECT_EQ(heard(happening::absorbed), 1);
    EXPECT_FALSE(board.facing(cells::right).barrier);
    EXPECT_EQ(board.blocks.size(), 3u);

    board.facing(cells::left).barrier = true;                   // not where the next one arrives
    board.scr_newbullet(12, dark_orb);
    beats(4), frames(16);
    EXPECT_EQ(heard(happening::wipes), 1);
    std::vector<int> dark;
    for (int i = 0; i < 20; ++i) {
        EXPECT_EQ(board.blocks.empty(), i == 19);
        dark.push_back(board.darkness());
        frames(1);
    }
    EXPECT_EQ(std::count(dark.begin(), dark.end(), 1), 4);
    EXPECT_EQ(std::count(dark.begin(), dark.end(), 2), 14);
    EXPECT_EQ(board.darkness(), 0);
}

}  // namespace
