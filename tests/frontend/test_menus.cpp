// The title's menu and the options, by mouse, keys and pad.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/frontend/options.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/pause.h"
#include "game/shell/screen.h"
#include "game/state/save_files.h"
#include "game/state/state.h"
#include "tests/until_ready.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

struct menus : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("menus" + std::to_string(::getpid()));
    input_sample now;

    void SetUp() override {
        saves.open(folder);
        now.pads.resize(1);
        now.pads[0].connected = true;
    }
    void TearDown() override {
        stage.close(), saves.finish();
        std::filesystem::remove_all(folder);
    }

    void frames(int n) { for (; n > 0; --n) run_one_frame(now); }
    // Down for some frames, then up until the menu listens again, or the question that has come up.
    void press(key k, int held = 1) { now.keys.set(int(k)), frames(held), now.keys.reset(), let_it_listen(); }
    void press(pad_button b) { now.pads[0].down.set(int(b)), frames(1), now.pads[0].down.reset(), let_it_listen(); }
    void click(double x, double y, int held = 1) {
        now.pointer_x = x, now.pointer_y = y;
        now.mouse.set(int(mouse_button::left)), frames(held), now.mouse.reset(), let_it_listen();
    }
    void let_it_listen() { frames(9), until_ready(now); }
    bool shown(int text) const { return canvas.wrote(uitext[text]); }
    bool reaches(room target) {
        for (int i = 0; i < 60 && stage.current_room() != target; ++i) frames(1);
        return stage.current_room() == target;
    }

    void open_title_menu() {
        stage.open(room_title);
        for (int i = 0; i < 60 && !shown(486); ++i) frames(1);
        frames(8), press(key::space);
        ASSERT_TRUE(shown(490));
    }
    obj_mainmenu& open_options(bool over_a_room = false) {
        if (over_a_room) open_pause_menu();
        else session.titletooptions = 1, go_to_room(room_pause_menu);
        EXPECT_TRUE(reaches(room_pause_menu));
        frames(1);
        return *stage.first<obj_mainmenu>();
    }
};

constexpr int exit_question = 515, delete_question = 514, reset_question = 519, title_question = 518;

// --- the title -----------------------------------------------------------------------------------------------------------

TEST_F(menus, one_press_does_one_thing) {
    open_title_menu();
    press(key::backspace, 30);
    EXPECT_TRUE(shown(exit_question)) << "letting go of the key must not take the question back";
    press(key::backspace);
    EXPECT_FALSE(shown(exit_question));

    stage.open(room_title), frames(60);
    click(960, 759, 30);                                  // passes the prompt, and is let go where New game has appeared
    EXPECT_TRUE(shown(490));
    EXPECT_EQ(stage.current_room(), room_title);
    click(960, 759);
    EXPECT_TRUE(reaches(room_loading));
}

TEST_F(menus, a_saved_game_is_not_given_up_unasked) {
    session.continuegame = 1;
    open_title_menu();
    press(key::down), press(key::enter);
    EXPECT_TRUE(shown(delete_question));
    press(key::right), press(key::enter);
    EXPECT_FALSE(shown(delete_question) || saves.exists(save_game_data_file_name));
    click(960, 759), press(key::enter);
    EXPECT_TRUE(shown(delete_question)) << "no answer is marked yet";
    press(key::left), press(key::enter);
    EXPECT_TRUE(reaches(room_loading));
    EXPECT_TRUE(saves.exists(save_game_data_file_name));
}

TEST_F(menus, a_pad_plays_the_title_and_can_leave_the_game) {
    stage.open(room_title), frames(60);
    press(pad_button::y);
    EXPECT_TRUE(shown(490));
    press(pad_button::b);
    EXPECT_TRUE(shown(exit_question));
    press(pad_button::right), press(pad_button::a);
    EXPECT_FALSE(machine.quit);
    press(pad_button::b), press(pad_button::left), press(pad_button::a);
    EXPECT_TRUE(machine.quit);
}

TEST_F(menus, escape_leads_back_everywhere_and_out_in_the_end) {
    open_options();
    click(800, 777);
    press(key::escape);
    EXPECT_FALSE(shown(reset_question));
    EXPECT_EQ(stage.current_room(), room_pause_menu) << "one step at a time";
    press(key::escape);
    EXPECT_TRUE(reaches(room_title));

    stage.open(room_foreword1), frames(40);
    press(key::escape);
    EXPECT_TRUE(reaches(room_title));
    for (int i = 0; i < 60 && !shown(486); ++i) frames(1);
    frames(8), press(key::escape);
    EXPECT_TRUE(shown(exit_question)) << "before the menu is open, too";
    press(key::escape);
    EXPECT_FALSE(shown(exit_question));
    click(960, 915);                                      // the last row says so as well
    EXPECT_TRUE(shown(exit_question));
    press(key::left), press(key::enter);
    EXPECT_TRUE(machine.quit);
}

// --- the options ---------------------------------------------------------------------------------------------------------

TEST_F(menus, every_option_changes_by_every_device_and_stops_at_its_ends) {
    obj_mainmenu& menu = open_options();
    machine.display_width = 4096, machine.display_height = 2160;      // with room for the largest window
    const std::vector<const option_row*> rows = menu.available_settings;
    for (const option_row* row : rows) {
        if (row->does != option_row::value) continue;
        SCOPED_TRACE(row->label);
        const int& value = settings.menupoints[row->setting];
        const double y = row->y + 25;
        for (int i = 0; i <= most_of(row->setting); ++i) click(1000, y);
        EXPECT_EQ(value, 1);
        click(1200, y);
        EXPECT_EQ(value, 2);
        press(key::left), press(key::left);
        EXPECT_EQ(value, 1);
        press(key::right);
        EXPECT_EQ(value, 2);
        press(pad_button::left);
        EXPECT_EQ(value, 2) << "the first press only changes over to the pad";
        if (row->setting == option::interactables_button) {
            EXPECT_EQ(std::ranges::count(menu.available_settings, row), 0) << "a pad has no such button";
            press(key::q);
            EXPECT_EQ(std::ranges::count(menu.available_settings, row), 1);
            continue;
        }
        press(pad_button::left);
        EXPECT_EQ(value, 1);
        for (int i = 0; i <= most_of(row->setting); ++i) press(pad_button::right);
        EXPECT_EQ(value, most_of(row->setting));
        press(key::q);                                    // back to mouse and keys
    }
    EXPECT_DOUBLE_EQ(audio.master_gain(), 1);
    EXPECT_TRUE(machine.full_screen && settings.cbmode && settings.cbfilter);
    EXPECT_EQ(current_language(), turkish);
    EXPECT_TRUE(shown(428)) << "the row has changed its language, too";
}

TEST_F(menus, fast_fingers_are_heard) {
    obj_mainmenu& menu = open_options();
    const auto tap = [&](key k) { now.keys_hit.set(int(k)), frames(1), now.keys_hit.reset(), frames(1); };   // shorter than a frame
    tap(key::down), tap(key::down);
    EXPECT_EQ(menu.current_selection, 1);
    tap(key::left), tap(key::left);
    EXPECT_EQ(settings.menupoints[option::master_volume], 15);
    now.keys.set(int(key::down)), frames(12);
    EXPECT_EQ(menu.current_selection, 2) << "a slow press is one press";
    frames(12);
    EXPECT_EQ(menu.current_selection, 4) << "held, it goes on step by step";
}

TEST_F(menus, reset_asks_first) {
    machine.language = "de";
    for (const option_facts& o : option_table) settings.menupoints[o.which] = o.first > 1 ? 1 : 2;
    settings.menupoints[option::window_size] = 4, settings.menupoints[option::colour_blind] = 3, settings.menupoints[option::language] = turkish;
    for (const option_facts& o : option_table) apply_option(o.which);
    open_options();
    click(800, 777);
    EXPECT_TRUE(shown(reset_question));
    press(key::backspace, 30);
    EXPECT_EQ(stage.current_room(), room_pause_menu);
    EXPECT_FALSE(shown(reset_question));
    EXPECT_EQ(settings.menupoints[option::language], turkish);
    click(800, 777), press(key::left), press(key::enter);
    for (const option_facts& o : option_table)
        EXPECT_TRUE(!o.put_back || settings.menupoints[o.which] == o.first) << o.which;
    EXPECT_EQ(settings.menupoints[option::language], german);
    EXPECT_EQ(settings.menupoints[option::window_size], 4) << "the window stays as it is";
    EXPECT_EQ(settings.cbfilter, 0);
    EXPECT_FALSE(file_exists_ext(save_settings_data_file_name));
    click(100, 500);
    EXPECT_TRUE(reaches(room_title) && file_exists_ext(save_settings_data_file_name));
}

TEST_F(menus, the_first_window_is_as_wide_as_the_view) {
    for (auto [display, window] : {std::pair{2560, 2560}, {3440, 2580}, {1920, 1920}, {1280, 1920}}) {
        machine.display_width = display, machine.display_height = display == 3440 ? 1440 : display == 1280 ? 800 : 1080;
        scr_update_cameras_and_viewports();
        begin_with_first_settings();
        EXPECT_EQ(machine.window_width, window) << display;
        EXPECT_EQ(machine.window_height, 1080);
    }
}

TEST_F(menus, a_silent_layer_of_the_music_stays_silent) {
    session.music1 = audio.play(music_town, {.loop = true, .gain = settings.musicgain});
    session.music2 = audio.play(music_town_damp, {.loop = true, .gain = 0});
    for (int chosen : {5, 1, 11, 21}) {
        settings.menupoints[option::music_volume] = chosen;
        apply_option(option::music_volume);
        EXPECT_NEAR(audio.gain(session.music1), (chosen - 1) * .05, .0001);
        EXPECT_EQ(audio.gain(session.music2), 0);
    }
    session.music1 = audio.play(music_finalplug, {.gain = settings.musicgain * 1.5});
    for (int chosen : {1, 11}) {
        settings.menupoints[option::music_volume] = chosen;
        apply_option(option::music_volume);
    }
    EXPECT_NEAR(audio.gain(session.music1), .5 * 1.5, .0001);

    session.music1 = audio.play(music_town, {.loop = true, .gain = 0});
    audio.gain(session.music1, settings.musicgain, 1000);
    for (int chosen : {1, 17}) {
        for (int i = 0; i < 10; ++i) audio.run_frame();
        settings.menupoints[option::music_volume] = chosen;
        apply_option(option::music_volume);
    }
    for (int i = 0; i < 10; ++i) audio.run_frame();
    EXPECT_NEAR(audio.gain(session.music1), .8, .0001) << "it was rising";

    session.music2 = audio.play(sound_kaia_speaks, {.loop = true});
    for (int chosen : {1, 17}) {
        settings.menupoints[option::music_volume] = chosen;
        apply_option(option::music_volume);
        EXPECT_EQ(audio.gain(session.music2), 1) << "a voice";
    }
}

TEST_F(menus, the_paused_room_goes_on_where_it_was) {
    stage.open(room_giftshop);
    const voice town = session.music1 = audio.play(music_town, {.loop = true, .gain = settings.musicgain});
    frames(30);
    const double heard = audio.position(town);
    open_options(true);
    frames(30);
    EXPECT_TRUE(audio.paused(town) && audio.playing(music_pause) && !audio.paused(music_pause));
    click(1200, 375);
    press(key::escape);
    EXPECT_TRUE(reaches(room_giftshop) && file_exists_ext(save_settings_data_file_name));
    EXPECT_FALSE(audio.playing(music_pause) || audio.paused(town));
    EXPECT_LT(audio.position(town), heard + .5);
    EXPECT_DOUBLE_EQ(audio.gain(town), .85);
}

TEST_F(menus, a_pause_can_end_the_play) {
    stage.open(room_giftshop), frames(2);
    open_options(true);
    click(800, 830);
    EXPECT_TRUE(shown(title_question));
    press(key::left), press(key::enter);
    EXPECT_TRUE(reaches(room_start) || stage.current_room() == room_logos);
    EXPECT_EQ(stage.rooms_asleep(), 0);
}

}  // namespace
