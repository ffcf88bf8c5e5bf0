// Scenes as they play: their pace, their lines, where they go on, and that nothing ever stops them for good.
#include "game/common.h"
#include "game/actions/forms.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/tools/arrest_menu.h"
#include "game/tools/confirmcheck.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

namespace {

// Plays short scenes on an empty stage with a dialogue and the detective, frame by frame, and
// looks at what the dialogue holds, what the canvas wrote and what the state has become. SetUp
// loads scenes made for these tests, and TearDown puts the game's own back, since the book of
// scenes and the language are global. A test starts a scene, lets frames_until run to the moment
// in question, and then presses on or changes something. Where several cases share a test, open
// gives each a fresh stage.
struct scene_test : testing::Test {
    input_sample now;
    obj_dialoge* d = nullptr;

    void SetUp() override {
        read_scenes(HOME_FOLDER "/tests/dialogue/scenes");
        state.time = 100;
        speak(english);
        open();
    }
    void TearDown() override {
        read_scenes(HOME_FOLDER "/content/scenes");
        speak(english);
    }

    void open() {
        stage.open_empty();
        // The pointer is to the dialogue of this stage, so it is set anew whenever the stage is
        // emptied.
        d = stage.create<obj_dialoge>(0, 0, 0);
        stage.create<obj_quorvin>(960, 650, 0);
    }
    void speak(language_number l) {
        settings.menupoints[option::language] = l;
        apply_option(option::language);
    }
    void run(int frames = 1) {
        for (int i = 0; i < frames; ++i) run_one_frame(now);
    }
    // Gives the number of frames that it took, 0 if it was so from the start. at_most comes back
    // when the time ran out, and also when it came true in the very last frame, so callers ask for
    // less than at_most.
    int frames_until(const std::function<bool()>& is_so, int at_most = 400) {
        int frames = 0;
        while (!is_so() && frames < at_most) run(), ++frames;
        return frames;
    }
    void press_space() {
        // Down for one frame and up for one, so that two calls in a row are two presses.
        now.keys.set(int(key::space)), run();
        now.keys.reset(), run();
    }
};

TEST_F(scene_test, steps_take_their_time) {
    struct { int scene, frames; } cases[] = {{1, 4}, {2, 22}, {3, 7}};
    for (auto [scene, frames] : cases) {
        open();
        play_scene(scene);
        EXPECT_EQ(frames_until([&] { return d->text == 1; }), frames) << "scene " << scene;
        EXPECT_EQ(d->line, 2);
        // From the 2 above, the line is written out to its end within five frames.
        EXPECT_EQ(frames_until([&] { return d->line >= characters(d->str); }), 5);
    }
}

TEST_F(scene_test, a_press_completes_a_line_and_the_next_one_leads_on) {
    play_scene(5);
    frames_until([&] { return d->text == 1; });
    EXPECT_TRUE(audio.playing(sound_typewriter));
    EXPECT_TRUE(audio.playing(snippet_kenneth_puke));
    EXPECT_EQ(d->shout, 1);
    // The line was still being typed, so this press only brings its end and silences the
    // typewriter.
    press_space();
    EXPECT_TRUE(canvas.wrote("day!!!"));
    EXPECT_FALSE(audio.playing(sound_typewriter));
    press_space();
    frames_until([&] { return canvas.wrote("over."); });
    EXPECT_EQ(d->next, 2);
    press_space();
    EXPECT_EQ(d->scene_trigger, 5) << "the last word has only just come";
    // The press is kept, and takes effect once the line has stood for a while.
    run(15);
    EXPECT_EQ(d->scene_trigger, -1) << "… but the press wasn't lost";
}

TEST_F(scene_test, quick_notes_offer_those_who_are_spoken_of_and_known) {
    const auto offered = [](int card) { return session.qn[card]; };
    constexpr int kens = 1, joshs = 2;
    // Ken has been met and Josh has not, which is what tells the two apart below.
    state.person(ken).acquaintance() = acquaintance::met;
    play_scene(5);
    frames_until([&] { return d->text == 1; });
    EXPECT_TRUE(offered(kens));
    EXPECT_FALSE(offered(joshs)) << "he has only heard of him";
    press_space(), press_space();
    EXPECT_FALSE(offered(kens));
    while (d->scene_trigger != -1) press_space();

    play_scene(6);                                            // nobody has planned it: the line names him
    frames_until([&] { return d->text == 1; });
    EXPECT_TRUE(offered(kens));
}

TEST_F(scene_test, the_detective_is_held_while_it_plays_and_free_afterwards) {
    auto* he = stage.first<obj_quorvin>();
    he->inspection = 1;
    // As if he were inspecting something, with none of the day's time left. The end of the scene
    // has to undo each of these.
    state.inspect = "obj_quorvin", state.wait = 1, state.time = 0;
    play_scene(5);
    run();
    EXPECT_EQ(he->control, 0);
    while (d->scene_trigger != -1) press_space();
    EXPECT_EQ(he->control, 1);
    EXPECT_TRUE(state.inspect.free());
    EXPECT_EQ(state.wait, 0);
    EXPECT_EQ(he->inspection, 0) << "the day's time is spent";
}

TEST_F(scene_test, confirm_held_runs_through_the_lines) {
    play_scene(5);
    frames_until([&] { return d->text == 1; });
    // Set only now, so that the first line is there before the button goes down. The button is not
    // let go again, and the lines still run through.
    session.skip_dialog = 1;
    now.mouse.set(int(mouse_button::left));
    run();                                                    // the press itself
    EXPECT_EQ(frames_until([&] { return d->scene_trigger == -1; }), 4);
}

TEST_F(scene_test, whoever_has_the_word_has_it_when_a_scene_begins_in_the_middle) {
    // Starts at step 2, past the step that says who speaks, so the speaker has to be found by
    // looking back.
    play_scene(4, 2);
    frames_until([&] { return d->text == 1; });
    EXPECT_EQ(d->sb_target, speaker::speaking);
    EXPECT_TRUE(canvas.drew(spr_ui_sb1));
}

TEST_F(scene_test, a_wait_may_end_elsewhere) {
    struct { const char* where; int step; const char* line; } cases[] = {
        {"a line", 10, "A line."}, {"a pinned action begins", 20, "Pinned."},
        {"another one is passed over", 23, "Passed over."}, {"a speaker", 30, "Somebody else."},
        {"a place to go on from", 40, "Farewell."}};
    for (const auto& c : cases)
        for (bool by_alarm : {false, true}) {
            // Ten rounds, five places and two ways to end the wait, each on a stage of its own.
            open();
            // Step 20 leaves a mark in the knowledge, which would otherwise carry over into the
            // next round.
            state.knowledge = {};
            play_scene(4);
            frames_until([&] { return d->sb_time == obj_dialoge::waiting; });
            // Changed while the scene waits: the wait then ends either by its alarm or by being
            // declared done, and both must lead to the new place.
            d->next = c.step;
            if (by_alarm) d->alarm[0] = 1;
            else d->sb_time = obj_dialoge::done;
            EXPECT_LT(frames_until([&] { return canvas.wrote(c.line); }, 40), 40) << c.where;
            EXPECT_EQ(state.knowledge[saw_wet_floor], c.step == 20);
            EXPECT_EQ(state.knowledge[saw_sleeping_pills], 0);
        }
}

TEST_F(scene_test, a_loaded_scene_goes_on_after_what_it_waited_for) {
    // Set by hand and without play_scene, as the fields would stand after loading a game that was
    // saved during a wait.
    d->scene_trigger = 4, d->next = 1, d->sb_time = obj_dialoge::waiting, d->alarm[0] = 1;
    EXPECT_LT(frames_until([&] { return canvas.wrote("The next step."); }, 30), 30);
    EXPECT_EQ(d->sb_target, speaker::speaking);
    open();
    // Neither the scene nor the step exists. It has to end by itself and not hold the player.
    d->scene_trigger = 777, d->next = 999;                    // no such place
    run(3);
    EXPECT_EQ(d->scene_trigger, -1);
}

TEST_F(scene_test, lines_change_with_the_language) {
    play_scene(5);
    frames_until([&] { return canvas.wrote("What a day!!!"); });
    speak(traditional_chinese);
    // One frame is enough: the line that already stands there changes its language too.
    run();
    EXPECT_TRUE(canvas.wrote("今天真夠嗆！"));
    press_space();
    frames_until([&] { return canvas.wrote("And it is not over."); });      // not translated yet
    EXPECT_EQ(d->next, 2);
}

// The first three stand in the room; Josh is in two minds about where.
TEST_F(scene_test, people_speak_by_their_names_from_where_they_stand) {
    const auto stands = [](int look, double x) {
        auto* who = stage.create<obj_npc>(x, 600, 0);
        who->character = look;
        return who;
    };
    auto* kens = stands(look_of::ken, 500);
    stands(look_of::zozi, 100);
    auto* she = stage.create<obj_dadar>(1500, 600, 0);
    she->movelock = 1;
    play_scene(6);
    // Tells whether the words came in time. The 16 frames after them let the next press count at
    // once, as one that comes too early is held back.
    const auto says = [&](const char* words) {
        const bool said = frames_until([&] { return canvas.wrote(words); }, 60) < 60;
        run(16);                                              // the line can be read
        return said;
    };
    const auto from = [&] { return std::tuple(d->flex_x, d->flex_y, d->flex_pitch); };
    ASSERT_TRUE(says("Ken."));
    // He stands at 500 and 600, and the bubble hangs 40 below that point. For obj_dadar further
    // down it is 64.
    EXPECT_EQ(from(), std::tuple(500., 640., 1.4));
    kens->x = 700, run();
    EXPECT_EQ(d->flex_x, 500) << "only who walks takes his bubble along";
    press_space();
    ASSERT_TRUE(says("Still Ken."));
    EXPECT_EQ(d->flex_x, 700) << "his next line hangs where he is now";
    press_space();
    ASSERT_TRUE(says("Josh."));
    EXPECT_EQ(from(), std::tuple(300., 500., 1.2));
    EXPECT_EQ(d->sb_target, speaker::pointing_left);
    press_space();
    ASSERT_TRUE(says("coming."));
    // She is the one who walks, so her bubble follows within the same line.
    she->x = 1400, run();
    EXPECT_EQ(from(), std::tuple(1400., 664., 1.5));
}

// Two actions for the test of jumps below: one goes on behind step 3, the other with step 3
// itself.
const action_chapter jumps{{941, {go_on_after(3)}}, {942, {go_on_at(3)}}};

TEST_F(scene_test, a_thought_keeps_clear_of_whoever_stands_beside_him) {
    // He stands at 960 and she 120 to the right of him, so the thought moves left. At 840 she is
    // 120 to the left, and within 15 frames it has changed sides.
    auto* she = stage.create<obj_dadar>(1080, 586, 0);
    she->movelock = 1;
    play_scene(3);
    frames_until([&] { return d->text == 1; });
    EXPECT_LT(d->sb_xoffset, -50);
    she->x = 840;                       // she has passed behind him
    run(15);
    EXPECT_GT(d->sb_xoffset, 50);
}

TEST_F(scene_test, a_scene_goes_on_after_a_step_or_at_it) {
    struct { int scene; const char* line; int begun; } cases[] = {{7, "After.", 1}, {8, "At.", 0}};
    for (const auto& c : cases) {
        open();
        state.knowledge = {};
        play_scene(c.scene);
        // The wrong line ends the wait as well, so a wrong jump shows at once in the next check
        // and not as a timeout.
        EXPECT_LT(frames_until([&] { return canvas.wrote(c.line) || canvas.wrote("Left out."); }, 60), 60);
        EXPECT_TRUE(canvas.wrote(c.line));
        // This tells the two jumps apart: it is known after the first scene and not after the
        // second.
        EXPECT_EQ(state.knowledge[saw_sleeping_pills], c.begun);
        EXPECT_EQ(state.knowledge[saw_wet_floor], 0);
    }
}

TEST_F(scene_test, one_of_several_people_makes_a_gesture) {
    // All three stand on the same spot, so only their looks can decide who is meant.
    for (int look : {look_of::josh, look_of::ken, look_of::adam}) stage.create<obj_npc>(500, 600, 0)->character = look;
    for (const act& each : {person_poses(look_of::ken, spr_ken_teeth_left, spr_ken_teeth_right, {}, 30)}) each.run(*d);
    for (const obj_npc* p : stage.all<obj_npc>())
        EXPECT_EQ(p->sprite_index == spr_ken_teeth_right, p->character == look_of::ken);
}

// Whatever an action waits for: in a room where nobody can end the wait, the scene goes on.
TEST_F(scene_test, no_action_waits_for_somebody_who_is_not_there) {
    const std::string folder = testing::TempDir() + "/every_action";
    std::filesystem::create_directories(folder);
    // Tries the numbers from 101 to 999 and passes over those that no action has. Each gets a
    // scene that consists of it alone.
    for (int code = 101; code < 1000; ++code) {
        if (!action_numbered(code)) continue;
        std::ofstream(folder + "/one.txt") << "scene 1 Only this\n" << code << "\nend\n";
        read_scenes(folder);
        // There is no detective and nobody else here, so an action that needs somebody has to
        // notice that he is missing.
        stage.open_empty(1920, 1080, room_crimescene1);
        d = stage.create<obj_dialoge>(0, 0, 0);
        play_scene(1);
        frames_until([&] {
            stage.destroy_all<obj_confirmcheck>();            // questions that nobody can answer
            stage.destroy_all<obj_arrestmenu>();
            return stage.current_room() != room_crimescene1 || d->scene_trigger == -1;
        }, 900);
        // Asked again, because frames_until ends in the same way when the time has run out. The
        // room is compared first, so d is read only while its own room is still there.
        EXPECT_TRUE(stage.current_room() != room_crimescene1 || d->scene_trigger == -1) << "action " << code;
    }
    std::filesystem::remove_all(folder);
}

}  // namespace
