// What lies over the world: the clock, the cone of the detective's gaze, what he learns, notes on those who are spoken of.
#include "game/dialogue/dialoge.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/tools/confirmcheck.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"

#include <gtest/gtest.h>

namespace {

struct exploration_screen_test : testing::Test {
    input_sample now;
    obj_enddraw* hud = nullptr;
    obj_quorvin* he = nullptr;

    void SetUp() override {
        state.time = 112;
        stage.open_empty();
        stage.create<obj_dialoge>(0, 0, 0);
        he = stage.create<obj_quorvin>(960, 800, 0);
        hud = stage.create<obj_enddraw>(0, 0, 0);
    }

    void frames(int n = 1) { while (n--) run_one_frame(now); }
    void click(double x, double y) {
        now.pointer_x = x, now.pointer_y = y;
        now.mouse.set(int(mouse_button::left)), frames();
        now.mouse.reset(), frames();
    }
};

TEST_F(exploration_screen_test, the_clock_tells_what_is_left_and_what_it_would_cost) {
    auto* clock = stage.create<obj_ui_timer>(0, 0, 0);
    struct { double time; const char* shown; double price; int minutes; } cases[] = {
        {112, "7:00", 2, 8}, {112, "7:00", 32, 120}, {111.5, "6:58", 4, 15}, {99, "6:11", .5, 1}, {99, "6:11", 2, 7},
        {20, "1:15", 8, 30}, {.5, "0:02", .5, 2}, {0, "0:00", 0, 0}, {-3, "0:00", 2, 0}};
    for (const auto& c : cases) {
        state.time = c.time;
        clock->choice = 1, clock->cost_info = c.price;
        frames();
        EXPECT_EQ(clock->clock, c.shown) << c.time;
        EXPECT_EQ(clock->cost_show, c.minutes) << c.time << " minus " << c.price;
        EXPECT_TRUE(canvas.wrote('-' + std::to_string(c.minutes)));
    }
    clock->cost_info = obj_ui_timer::all_that_is_left;
    state.time = 20, frames();
    EXPECT_TRUE(canvas.wrote("-1:15"));
    EXPECT_TRUE(canvas.drew(spr_ui_time_ani)) << "time was spent";
    frames(20);
    EXPECT_FALSE(canvas.drew(spr_ui_time_ani));
}

TEST_F(exploration_screen_test, the_cone_points_ahead_and_never_steeply) {
    struct { int dir; double pointer_x, pointer_y, cone; } cases[] = {
        {1, 1960, 640, 0}, {1, 960, 100, 65}, {-1, 960, 100, 115}, {1, 0, 640, 0}, {-1, 0, 640, 180}, {1, 960, 1070, 295}};
    for (const auto& c : cases) {
        he->inspection = 1, he->dir = c.dir, he->mode = obj_quorvin::standing;
        now.pointer_x = c.pointer_x, now.pointer_y = c.pointer_y;
        frames();
        EXPECT_NEAR(hud->spot, c.cone, 1) << c.dir << " towards " << c.pointer_x << ' ' << c.pointer_y;
    }
    frames(8);
    EXPECT_TRUE(canvas.drew(spr_visioncone));
}

TEST_F(exploration_screen_test, a_topic_is_known_when_its_card_is_filed) {
    hud->newtopic = 3;
    frames(30);
    EXPECT_TRUE(canvas.drew(spr_topic_get_3));
    EXPECT_EQ(state.topic[topic::adam_and_rebecca], 0);
    int more = 0;
    while (hud->newtopic && more < 400) frames(), ++more;
    EXPECT_EQ(more + 30, 171);
    EXPECT_EQ(state.topic[topic::adam_and_rebecca], 1);
}

TEST_F(exploration_screen_test, notes_lie_over_the_scene_and_take_the_clicks) {
    constexpr int josh_card = 2, adam_card = 3;
    state.inspect = 1;                  // a scene plays
    session.qn[josh_card] = session.qn[adam_card] = 1;
    click(400, 500);
    EXPECT_EQ(hud->qn_active, 0);
    click(1850, 60), frames(3);
    EXPECT_EQ(hud->qn_active, quick_notes::shown);
    std::vector<int> photographs;
    for (const mark& m : canvas.marks())
        if (m.what_sprite == spr_note_char) photographs.push_back(m.frame);
    EXPECT_EQ(photographs, (std::vector{14, 12}));
    click(1850, 60), frames(3);
    EXPECT_EQ(hud->qn_active, quick_notes::shown) << "the second half of a double click";
    click(400, 500), frames(3);
    EXPECT_EQ(hud->qn_active, quick_notes::closed);
    click(1850, 60), frames(3);
    session.qn = {};
    frames(4);
    EXPECT_EQ(hud->qn_active, quick_notes::closed);
}

TEST_F(exploration_screen_test, an_answer_pays_and_leads_the_scene_on) {
    struct { int scene, at_step, cost; bool yes; double time; int goes_on; } cases[] = {
        {23, 4, 2, true, 108, 4},  {23, 4, 2, false, 112, 23},  {416, 19, 3, false, 112, 68}, {416, 36, 3, false, 112, 63},
        {665, 5, 7, true, 0, 5},   {665, 5, 7, false, 112, 100}, {739, 19, 0, true, 112, 21},  {1, 7, 0, false, 112, 7}};
    auto* d = stage.first<obj_dialoge>();
    for (const auto& c : cases) {
        SCOPED_TRACE(std::to_string(c.scene) + (c.yes ? " yes" : " no"));
        state.time = 112;
        stage.destroy(*d);
        d = stage.create<obj_dialoge>(0, 0, 0);
        auto* question = stage.create<obj_confirmcheck>(900, 500, 0, [&](obj_confirmcheck& q) { q.cost = c.cost; });
        frames(prompt_guard::a_glance);                     // it doesn't take a press that was meant for the line before
        d->scene_trigger = c.scene, d->next = c.at_step, d->sb_time = obj_dialoge::waiting;
        question->pick = c.yes ? 1 : 2;
        now.keys.set(int(key::enter));
        input.take(now), now.keys.reset();
        question->step();
        EXPECT_FALSE(stage.exists<obj_confirmcheck>());
        EXPECT_EQ(state.time, c.time);
        EXPECT_EQ(d->next, c.goes_on);
        d->scene_trigger = -1;
    }
}

}  // namespace
