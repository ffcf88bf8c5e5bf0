// What an arrest means to the others, and who sits in the cell afterwards.
#include "game/common.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

#include <map>

namespace {

// Opens the arresting room once for each case and compares everybody's cooperation afterwards. The
// state is cleared each time, so only the listed values differ from 0, and a person missing from
// `after` is expected at 0, because the map's [] supplies that. Levels are set, not added up:
// after Olivia's arrest Sean goes from -5 to -3, while Zozi stays at -5. With Paul, Zozi ends at
// -3 if she has been met and at -2 if her acquaintance is 1.
TEST(arrest, is_taken_amiss_by_those_who_are_close) {
    constexpr int unfriendly = -2, silent = -3, even_worse = -5, met = 2;
    struct { person_code arrested; int knows_zozi; std::map<int, int> before, after; } cases[] = {
        {ken, met, {}, {{ken, silent}}},
        {josh, met, {}, {{josh, silent}}},
        {olivia, met, {{zozi, even_worse}, {sean, even_worse}}, {{olivia, silent}, {sean, silent}, {reuben, silent}, {zozi, even_worse}, {josh, unfriendly}}},
        {paul, 1, {{zozi, silent}}, {{paul, silent}, {robin, silent}, {zozi, unfriendly}, {josh, unfriendly}, {eliot, unfriendly}}},
        {paul, met, {}, {{paul, silent}, {robin, silent}, {zozi, silent}, {josh, unfriendly}, {eliot, unfriendly}}},
        {eliot, met, {{josh, 1}}, {{eliot, silent}, {zozi, silent}, {josh, 1}}},
    };
    for (auto& c : cases) {
        state = {};
        state.currentlyarresting = c.arrested;
        state.person(zozi).acquaintance() = c.knows_zozi;
        for (auto [who, level] : c.before) state.person(who).cooperation() = level;
        stage.open(room_arresting);
        for (int who = 0; who < person_count; ++who)
            EXPECT_EQ(state.person(who).cooperation(), c.after[who]) << "of " << who << " after the arrest of " << c.arrested;
        EXPECT_EQ(state.person(c.arrested).arrested(), 1);
        stage.close();
    }
}

}  // namespace
