// What the stage promises about a frame: the order of handlers, alarms, room changes, sleep.
#include "engine/draw/canvas.h"
#include "engine/input/controls.h"
#include "engine/stage/stage.h"

#include <gtest/gtest.h>

namespace {

std::string told;  // what happened, a letter each
constexpr room here{9001}, there{9002};   // of no content, so that nobody else is on the stage

struct obj_witness : instance {
    char letter = 'a';
    int hears_alarm = 0;
    long created_in = 0;
    void create() override { created_in = stage.frame; }
    void begin_step() override { say('b'); }
    void on_alarm(int i) override { hears_alarm = i, say('A'); }
    void step() override { say('s'); }
    void end_step() override { say('e'); }
    void draw_begin() override { say('1'); }
    void draw() override { say('2'); }
    void draw_end() override { say('3'); }
    void draw_gui() override { say('4'); }
    void clean_up() override { say('x'); }
    void room_end() override { say('<'); }
    void room_start() override { say('>'); }
    void say(char what) { told += {letter, what, ' '}; }
};
struct obj_child_witness : obj_witness {};
struct obj_maker : instance {        // makes a witness in its Step
    void step() override { if (!stage.exists<obj_witness>()) stage.create<obj_witness>(0, 0, 5); }
};
struct obj_leaver : instance {       // leaves a witness behind
    void clean_up() override { stage.create<obj_witness>(0, 0, "Front"); }
};
struct obj_early : instance { void step() override { told += "first "; } };

const kind_entry<obj_witness> witness{"obj_witness", {{"letter", &obj_witness::letter}}};
const kind_entry<obj_child_witness, obj_witness> child{"obj_child_witness"};
const kind_entry<obj_maker> maker{"obj_maker"};
const kind_entry<obj_leaver> leaver{"obj_leaver"};
const kind_entry<obj_early> early{"obj_early", {}, {.rank = -1}};

struct stage_test : testing::Test {
    void SetUp() override { stage.open_empty(), told.clear(); }
    void TearDown() override { stage.close(); }
    obj_witness* witness(char letter, double depth) {
        auto* w = stage.create<obj_witness>(0, 0, depth);
        w->letter = letter;
        return w;
    }
};

TEST_F(stage_test, a_frame_runs_pass_by_pass_and_draws_far_to_near) {
    witness('p', 10), witness('q', 20);
    stage.create<obj_early>(0, 0, 0);
    stage.run_frame();
    EXPECT_EQ(told, "pb qb first ps qs pe qe q1 p1 q2 p2 q3 p3 q4 p4 ");
}

TEST_F(stage_test, an_alarm_set_to_n_runs_n_frames_later_whoever_sets_it) {
    auto* w = witness('p', 0);
    w->alarm[2] = 3.7;
    std::vector<int> read;
    for (int i = 0; i < 5; ++i) stage.run_frame(), read.push_back(w->alarm[2]);
    EXPECT_EQ(read, (std::vector{2, 1, 0, -1, -1}));
    EXPECT_EQ(w->hears_alarm, 2);

    struct obj_setter : instance {   // sets it from each handler in turn; it must always take two frames
        obj_witness* w = nullptr;
        int in = 0;
        void begin_step() override { if (in == 0) w->alarm[0] = 2; }
        void step() override { if (in == 1) w->alarm[0] = 2; }
        void draw_end() override { if (in == 2) w->alarm[0] = 2; }
    };
    static const kind_entry<obj_setter> entry{"obj_setter"};
    for (int in = 0; in < 3; ++in) {
        auto* setter = stage.create<obj_setter>(0, 0, 0);
        setter->w = w, setter->in = in;
        stage.run_frame();
        stage.destroy(*setter);
        told.clear();
        stage.run_frame();
        EXPECT_EQ(told.find("pA"), std::string::npos) << in;
        stage.run_frame();
        EXPECT_NE(told.find("pA"), std::string::npos) << in;
    }
}

TEST_F(stage_test, a_new_instance_joins_the_passes_after_its_creation) {
    stage.create<obj_maker>(0, 0, 0);
    stage.run_frame();
    EXPECT_EQ(told, "ae a1 a2 a3 a4 ");
}

TEST_F(stage_test, a_destroyed_instance_is_gone_at_once_for_every_question) {
    auto* w = witness('p', 0);
    ref<obj_witness> remembered = w;
    stage.create<obj_child_witness>(50, 0, 0);
    EXPECT_EQ(stage.count<obj_witness>(), 2);
    stage.destroy(*w);
    EXPECT_EQ(stage.count<obj_witness>(), 1);
    EXPECT_EQ(stage.first<obj_witness>(), stage.first<obj_child_witness>());
    EXPECT_FALSE(remembered);
    EXPECT_EQ(stage.nearest<obj_witness>(0, 0)->x, 50);
}

TEST_F(stage_test, questions_about_a_kind_without_instances_are_harmless) {
    stage.write<obj_witness>(&obj_witness::letter, 'z');
    EXPECT_EQ(stage.read<obj_witness>(&obj_witness::letter, 'd'), 'd');
    EXPECT_EQ(stage.at<obj_witness>(0, 0), nullptr);
}

TEST_F(stage_test, frames_wrap_at_both_ends_and_a_bare_counter_does_not) {
    auto* w = witness('p', 0);
    w->sprite_index = {};
    w->image_speed = .2;
    for (int i = 0; i < 40; ++i) stage.run_frame();
    EXPECT_NEAR(w->image_index, 8, 1e-9);
    for (int i = 0; i < 200 && w->sprite_index.frames() < 3; ++i) w->sprite_index = {i};
    int frames = w->sprite_index.frames();
    ASSERT_GE(frames, 3);
    w->image_index = .5, w->image_speed = -1;
    stage.run_frame();
    EXPECT_NEAR(w->image_index, frames - .5, 1e-9);
    w->image_index = 1e300;
    stage.run_frame();
    EXPECT_LT(w->image_index, frames);
}

TEST_F(stage_test, motion_speed_and_direction_are_one_vector) {
    auto* w = witness('p', 0);
    w->move(10, 90);
    stage.run_frame();
    EXPECT_NEAR(w->y, -10, 1e-9);
    w->speed(0);
    EXPECT_NEAR(w->direction(), 90, 1e-9);
    w->gravity = 2;
    stage.run_frame(), stage.run_frame(), stage.run_frame();
    EXPECT_NEAR(w->y, -10 + 2 + 4 + 6, 1e-9);
}

TEST_F(stage_test, the_last_room_asked_for_wins_after_the_frame) {
    witness('p', 0);
    stage.go_to(there);
    stage.go_to(here);
    told.clear();
    stage.run_frame();
    EXPECT_NE(told.find("p4 p< px"), std::string::npos) << told;
    EXPECT_EQ(stage.current_room(), here);
    EXPECT_FALSE(stage.exists<obj_witness>());
}

TEST_F(stage_test, a_kept_room_sleeps_whole_and_the_same_room_can_be_entered_afresh) {
    stage.open(here);
    auto* w = witness('p', 0);
    w->alarm[0] = 10;
    stage.layer_named("Front").depth = 77;
    stage.run_frame();
    stage.cover_with(there);
    stage.run_frame();
    EXPECT_FALSE(stage.exists<obj_witness>());
    stage.go_to(here);                    // afresh, as a replay does
    stage.run_frame();
    EXPECT_FALSE(stage.exists<obj_witness>());
    EXPECT_TRUE(stage.sleeps(here));
    told.clear();
    stage.return_to(here);
    stage.run_frame();
    EXPECT_EQ(told, "p> ");
    ASSERT_TRUE(stage.exists<obj_witness>());
    EXPECT_EQ(int(w->alarm[0]), 8);          // it stood still
    EXPECT_EQ(stage.layer_named("Front").depth, 77);
}

TEST_F(stage_test, who_wakes_goes_before_the_younger_who_came_along) {
    stage.open(here);
    witness('p', 0);
    stage.cover_with(there);
    stage.run_frame();
    witness('q', 0)->persistent = true;
    stage.return_to(here);
    stage.run_frame(), told.clear();
    stage.run_frame();
    EXPECT_TRUE(told.starts_with("pb qb ps qs")) << told;
    EXPECT_EQ(stage.first<obj_witness>()->letter, 'p');
}

TEST_F(stage_test, what_is_made_while_a_room_ends_ends_with_it) {
    stage.create<obj_leaver>(0, 0, 0);
    stage.go_to(here);
    stage.run_frame();
    EXPECT_FALSE(stage.exists<obj_witness>());
    EXPECT_EQ(told, "ax ");
}

TEST_F(stage_test, persistent_instances_move_along_with_what_they_hold) {
    auto* w = witness('p', 0);
    w->persistent = true;
    ref<obj_witness> remembered = w;
    stage.go_to(here);
    stage.run_frame();
    EXPECT_EQ(remembered.get(), w);
    stage.run_frame();
    EXPECT_EQ(stage.count<obj_witness>(), 1);
}

}  // namespace
