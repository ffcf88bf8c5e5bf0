// What the case file knows about people.
#include "game/casefile/person_info.h"
#include "game/shell/language.h"
#include "game/state/state.h"

// Whoever wasn't there can't have found him: it depends on who sat in the cell that night, and on whether there was a party.
TEST(person_info, exactly_one_person_found_sean) {
    state.knowledge[sean_found_dead] = 1;
    struct { int in_cell; person_code finder; } constexpr nights[] = {{-1, olivia}, {adam, olivia}, {reuben, robin}, {josh, robin}, {olivia, alex}};
    for (const auto& [in_cell, finder] : nights) {
        state.incellonthursday = in_cell;
        const auto found = [](const std::string& card) { return card.find(uitext[116]) != std::string::npos; };
        EXPECT_EQ(found(scr_chi_olivia()), finder == olivia) << in_cell;
        EXPECT_EQ(found(scr_chi_robin()), finder == robin) << in_cell;
        EXPECT_EQ(found(scr_chi_alex()), finder == alex) << in_cell;
    }
}
