// A bare floor with the detective on it, and hands that click, press and walk.
#pragma once

#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "tests/begin_anew.h"
#include "tests/until_ready.h"

#include <gtest/gtest.h>

// Puts the detective on an empty floor and gives tests the input to steer him with. SetUp first
// turns the scenes silent, then open() resets the record and creates the scene player and the
// detective anew. The helpers change `now` and run frames, so each one moves the game on, except
// point().
struct explorer_test : testing::Test {
    input_sample now;
    obj_quorvin* he = nullptr;
    obj_dialoge* scenes = nullptr;

    void SetUp() override {
        read_scenes("nowhere");         // no scene says anything: each is over at once
        open(room_street);
    }
    // The real scenes are read again for whatever test comes next in this process.
    void TearDown() override { read_scenes(HOME_FOLDER "/content/scenes"); }

    void open(room where, double his_x = 1000) {
        // The reset comes first, or it would undo the day, time and lessons set below.
        begin_anew(), now = {};
        state.day = 1, state.time = 100;
        state.tutorial.fill(1), state.tutorial[lesson::talking_waits] = 0;
        stage.open_empty(6000, 1080, where);
        // View and interface are as wide as the floor, so that a pointer position is also a place
        // on it.
        stage.view.width = 6000;
        canvas.interface_size(6000, 1080);
        scenes = stage.create<obj_dialoge>(0, 0, 0);
        he = stage.create<obj_quorvin>(his_x, 650, 0);
    }
    void run(int frames = 1) {
        for (int i = 0; i < frames; ++i) run_one_frame(now);
    }
    // Returns 0 if it is so already, and `at_most` if it never came about.
    int frames_until(const std::function<bool()>& is_so, int at_most = 600) {
        int frames = 0;
        while (!is_so() && frames < at_most) run(), ++frames;
        return frames;
    }
    void point(double x, double y) { now.pointer_x = x, now.pointer_y = y; }
    void click(double x, double y, int held = 1) {
        point(x, y);
        now.mouse.set(int(mouse_button::left)), run(held);
        now.mouse.reset(), run();
    }
    void take_pad() {
        now.pads.resize(1);
        now.pads[0].connected = true;
        session.input_state = pad_mode, session.input_current_gamepad = 0;
        run();
    }
    // Needs take_pad() first, and again after each open(), which empties `now` and with it the
    // pads.
    void press(pad_button b) {
        now.pads[0].down.set(int(b)), run();
        now.pads[0].down.reset(), run();
    }
};
