// Where the end of a day leads, and what happens on the days that somebody waits through.
#include "game/casefile/case_file.h"
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/state/register.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

namespace {

// Opens the room that ends a day, with the record set up by hand, and looks at which room the
// loader is sent to. Without `skipto` the evening needs frames, which end_day() runs until one of
// the two police stations is next. With `skipto` set, opening the room is enough: the days between
// are made up for at once and the loader points to the new day.
struct evening : testing::Test {
    void SetUp() override {
        scr_tracker();
    }
    // `skipto` lies outside `state`, so it is cleared by hand, or the next evening would skip
    // days.
    void TearDown() override { skipto = 0; }
    room end_day() {
        stage.open(room_onehourlater);
        // After 240 frames it gives up and returns whatever the loader holds, which shows up as a
        // wrong room instead of a test that hangs.
        for (int most = 240; most > 0 && session.loader != room_policestation && session.loader != room_policestation_final; --most)
            run_one_frame(input_sample{});
        return session.loader;
    }
};

TEST_F(evening, the_last_one_is_another_when_the_murderer_sits_in_the_cell) {
    // On day 5 today's arrest counts before the cell: Zozi arrested with Adam in the cell leads to
    // the final station, Adam arrested with Zozi in the cell does not.
    struct { int day, arresting, in_cell; room leads_to; } cases[] = {
        {0, nobody, nobody, room_policestation}, {4, zozi, nobody, room_policestation}, {5, nobody, nobody, room_policestation},
        {5, zozi, nobody, room_policestation_final}, {5, zozi, adam, room_policestation_final}, {5, nobody, zozi, room_policestation_final},
        {5, adam, zozi, room_policestation}};
    for (auto& c : cases) {
        // Otherwise the room from the case before would end the loop in end_day() before a single
        // frame.
        session.loader = {};
        state.day = c.day, state.currentlyarresting = c.arresting, state.currentlyincell = c.in_cell;
        EXPECT_EQ(end_day(), c.leads_to) << "day " << c.day << ", arrested " << c.arresting << ", in the cell " << c.in_cell;
    }
}

TEST_F(evening, what_would_have_happened_on_the_days_between_has_happened) {
    // Only days that are jumped over count. From 2 to 4 day 3 is passed, so Sean is found dead
    // unless he sits in the cell or the gym bag has been found; from 1 to 3 it is merely reached,
    // and from 3 to 4 it had already begun, so neither changes anything.
    struct { int from, to, in_cell, bag; bool sean_is_dead, eliot_is_back; int in_cell_on_thursday; } cases[] = {
        {1, 2, nobody, 0, false, false, nobody}, {1, 3, nobody, 0, false, false, nobody}, {2, 4, nobody, 0, true, false, nobody},
        {2, 4, sean, 0, false, false, sean}, {1, 5, nobody, 1, false, true, nobody}, {1, 5, alex, 0, true, true, alex}, {3, 4, alex, 0, false, false, nobody}};
    for (auto& c : cases) {
        scr_tracker();
        state.day = c.from, skipto = c.to, state.currentlyincell = c.in_cell, state.item[thing::gym_bag] = c.bag, state.at_station() = 1;
        stage.open(room_onehourlater);
        SCOPED_TRACE("from day " + std::to_string(c.from) + " to " + std::to_string(c.to));
        EXPECT_EQ(session.loader, room_day);
        EXPECT_EQ(state.day, c.to);
        EXPECT_EQ(state.knowledge[sean_found_dead], c.sean_is_dead);
        EXPECT_EQ(state.person(eliot).acquaintance() == acquaintance::met, c.eliot_is_back);
        EXPECT_EQ(state.incellonthursday, c.in_cell_on_thursday);
        EXPECT_EQ(state.at_station(), c.from == 1 ? -1 : 1);
        EXPECT_EQ(skipto, 0);
    }
}

}  // namespace
