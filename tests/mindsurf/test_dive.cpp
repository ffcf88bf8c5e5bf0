// Ken's dive in its rooms, by hands on real devices: cards are closed, the mind is turned, and it is won, lost and tried again.
#include "game/common.h"
#include "game/mindsurf/system.h"
#include "game/shell/input_actions.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/register.h"
#include "game/state/state.h"
#include "tests/begin_anew.h"
#include "tests/mindsurf/players.h"

#include <gtest/gtest.h>

namespace {

enum class device { keys, mouse, pad };
constexpr room home{9001};                              // where the dive began: nobody is there

struct kens_dive : testing::Test {
    input_sample now;
    device held = device::keys;

    void SetUp() override {
        scr_tracker();
        state.surfroom = home, state.whose_mind() = mind::ken;
        seed_random(1);
    }

    void open(int display_width) {
        machine.display_width = display_width, machine.display_height = 1080;
        scr_update_cameras_and_viewports();
        stage.open(room_mindsurf_start);
    }
    void frame() { run_one_frame(now); }
    void let_go() { now.keys.reset(), now.mouse.reset(); if (!now.pads.empty()) now.pads[0].down.reset(); }

    // For one frame; the pointer is far out on that side.
    void press(key k, mouse_button m, double x, pad_button p) {
        if (held == device::keys) now.keys.set(int(k));
        if (held == device::mouse) now.mouse.set(int(m)), now.pointer_x = x, now.pointer_y = 500;
        if (held == device::pad) now.pads.resize(1), now.pads[0].connected = true, now.pads[0].down.set(int(p));
        frame(), let_go(), frame();
    }
    void close_card() {
        const device with = std::exchange(held, held == device::mouse ? device::keys : held);
        press(key::backspace, {}, 0, pad_button::b);
        held = with;
    }
    void turn(const surf_input& by) {
        if (by.left) press(key::left, mouse_button::left, 20, pad_button::lt);
        if (by.right) press(key::right, mouse_button::left, machine.display_width - 20, pad_button::rt);
    }
    bool go_on_until(room target) {
        for (int f = 0; f < 400 && stage.current_room() != target; ++f) frame();
        return stage.current_room() == target;
    }
    surf_run* run() {
        auto* room = stage.first<obj_system>();
        return room && room->run ? &*room->run : nullptr;
    }
    void lose() {
        ASSERT_TRUE(go_on_until(room_1));
        run()->board.countdown = -3;
        ASSERT_TRUE(go_on_until(room_tryagain));
    }
};

TEST_F(kens_dive, is_won_by_turning_with_every_device_on_every_display) {
    struct { device held; int display; } players[]{{device::keys, 1920}, {device::mouse, 2640}, {device::pad, 1920}};
    for (const auto& p : players) {
        begin_anew(), SetUp();
        held = p.held;
        open(p.display);
        press(key::x, mouse_button::middle, 960, pad_button::x);    // the game sees what he holds
        simple_player player;
        int cards = 0, turns = 0;
        constexpr int ten_minutes = 600 * frames_a_second;
        for (int f = 0; f < ten_minutes && stage.current_room() != room_3doors; ++f) {
            frame();
            if (stage.current_room() == room_notes && ++cards) {
                for (int i = 0; i < 30 && stage.current_room() == room_notes; ++i) i % 10 ? frame() : close_card();
            } else if (run() && stage.current_room() == room_1) {
                const surf_input by = player.hands(*run());
                const int angle = run()->board.turn;
                turn(by);
                turns += run() && run()->board.turn != angle;
            }
        }
        EXPECT_EQ(stage.current_room(), room_3doors) << "it never ends";
        EXPECT_EQ(cards, 5);
        EXPECT_GT(turns, 10);
        EXPECT_EQ(state.checkpoint, 1);
        EXPECT_EQ(session.fail, 0) << "lost";
    }
}

TEST_F(kens_dive, goes_on_by_itself_when_it_is_lost_and_may_be_skipped_the_second_time) {
    open(1920);
    lose();
    EXPECT_FALSE(canvas.drew(spr_jesnoprompt)) << "there is nothing to ask yet";
    lose();
    for (int f = 0; f < 50; ++f) frame();
    EXPECT_TRUE(canvas.drew(spr_jesnoprompt));
    EXPECT_EQ(session.fail, 40);
    press(key::left, {}, 0, {});
    press(key::enter, {}, 0, {});
    EXPECT_TRUE(go_on_until(room_3doors));
}

TEST_F(kens_dive, a_pointer_that_already_lies_on_an_answer_gives_it) {
    constexpr double yes_x = 915, yes_y = 845;
    open(1920);
    now.pointer_x = yes_x, now.pointer_y = yes_y;
    lose(), lose();
    for (int f = 0; f < 50; ++f) frame();
    now.mouse.set(int(mouse_button::left));
    EXPECT_TRUE(go_on_until(room_3doors));
}

}  // namespace
