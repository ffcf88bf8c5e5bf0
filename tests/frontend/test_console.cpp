// The developers' console, by what is typed there.
#include "tests/world/explorer.h"

namespace {

void type(const std::string& words) {
    input_sample now;
    now.typed = words, input.take(now), stage.run_frame();
    now = {}, now.keys.set(int(key::enter)), input.take(now), stage.run_frame();
    input.take({}), stage.run_frame();
}

TEST(console, sets_what_exists) {
    constexpr struct { const char *name, *value; int day, third, cooperation; } cases[] = {
        {"day", "4", 4, 0, 0}, {"knowledge[3]", "1", 0, 1, 0}, {"char_josh[51]", "-3", 0, 0, -3},
        {"knowledge", "1", 0, 0, 0}, {"day[1]", "1", 0, 0, 0}, {"day", "x", 0, 0, 0}, {"nothing", "1", 0, 0, 0}};
    for (const auto& c : cases) {
        begin_anew();
        stage.open_empty();
        stage.create(*kind_named("obj_debug_menu"), 0, 0, 0);
        type(c.name), type(c.value);
        EXPECT_EQ(state.day, c.day) << c.name;
        EXPECT_EQ(state.knowledge[3], c.third) << c.name;
        EXPECT_EQ(state.person(josh).cooperation(), c.cooperation) << c.name;
    }
}

struct console_test : explorer_test {};

TEST_F(console_test, what_is_typed_moves_nobody) {
    stage.create(*kind_named("obj_debug_menu"), 0, 0, 0);
    now.keys.set(int(key::d)), run(30);
    EXPECT_EQ(he->x, 1000);
    now.keys.reset(), now.keys.set(int(key::insert)), run();
    now.keys.reset(), now.keys.set(int(key::d)), run(30);
    EXPECT_GT(he->x, 1000) << "the page is closed";
}

}  // namespace
