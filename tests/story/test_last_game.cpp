// The last game, by a list of turns that holds off all that comes.
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/story/finale/last_game.h"

#include <gtest/gtest.h>

#include <sstream>

namespace {

// Plays the last game frame by frame from a list of turns, each a value of the game's timer and a
// side. SetUp opens the room and runs frames until the game itself runs, play() feeds it the list
// through one device, and hold() builds the input for a single turn. The tests then read the
// result straight from the game object, which also starts over by itself when it is lost.
constexpr const char* faultless =       // frames of the song; left or right
    "657R 768R 879L 1103L 1156L 1211L 1268L 1322L 1546R 1599R 1682R 1710L 1766L 1876L 1931L 1987R 2100R 2153R 2431L 2485R 2543L "
    "2596R 2653L 2707R 2762R 2873L 2931L 3067L 3095L 3205R 3233L 3262L 3289R 3316R 3373R 3427R 3455R 3484R 3510R 3538R 3649L "
    "3704R 3761R 3815L 3870L 3899L 3926L 3953L 3984L 4092L 4149R 4203R 4233L 4258R 4313R 4370R 4397L 4424L 4535R 4648R 4757L";

enum class device { keys, mouse, pad };

struct last_game : testing::Test {
    input_sample now;
    obj_finalplug_system* game = nullptr;

    void SetUp() override {
        stage.open_empty(1920, 1080, room_finalplug);
        game = stage.create<obj_finalplug_system>(0, 0, 0);
        game->wait_for_song();
        while (game->game != obj_finalplug_system::runs) run_one_frame(now);
    }

    // Fills `now` for one side on one device. The pad is connected in any case; the second
    // resize(1) leaves a button set just before in place.
    void hold(device d, bool left) {
        now = {};
        if (d == device::keys) now.keys.set(int(left ? key::left : key::right));
        if (d == device::mouse) now.mouse.set(int(mouse_button::left)), now.pointer_x = left ? 300 : 1600, now.pointer_y = 500;
        if (d == device::pad) now.pads.resize(1), now.pads[0].down.set(int(left ? pad_button::lt : pad_button::rt));
        now.pads.resize(1), now.pads[0].connected = true;
    }

    // `late` shifts every turn by that many frames, a negative number making it early. The input
    // is emptied before each frame, so each turn is a fresh press of one frame.
    void play(device d, int late) {
        session.input_state = d == device::pad ? pad_mode : mouse_mode, session.input_current_gamepad = 0;
        std::istringstream turns(faultless);
        int at = 0;
        char way = 0;
        turns >> at >> way;
        while (game->game == obj_finalplug_system::runs) {
            now = {}, now.pads.resize(1), now.pads[0].connected = true;
            // The frame about to run moves the timer on by one. The turn at 657 is therefore given
            // while the timer still shows 656, or 658 when it is 2 late.
            if (game->timer + 1 == at + late) {
                hold(d, way == 'L');
                // After the last turn no timer value matches -1 any more, so the rest of the song
                // runs without input.
                if (!(turns >> at >> way)) at = -1;
            }
            run_one_frame(now);
        }
    }
};

TEST_F(last_game, is_over_when_the_song_is_for_whoever_turns_in_time) {
    // Two frames too late or too early must still count as perfect.
    constexpr struct { device by; int late; } plays[] = {
        {device::keys, 0}, {device::mouse, 0}, {device::pad, 0}, {device::keys, 2}, {device::keys, -2}};
    for (const auto& p : plays) {
        play(p.by, p.late);
        EXPECT_EQ(game->game, obj_finalplug_system::is_over) << "device " << int(p.by) << ", " << p.late << " frames late";
        EXPECT_EQ(game->perfect, 1) << "device " << int(p.by) << ", " << p.late << " frames late";
        // The last turn is at 4757, so the game goes on for another 217 frames without one.
        EXPECT_EQ(game->timer, 4974);
        // Each play needs a new room and a new game, since the last one is over.
        TearDown(), SetUp();
    }
}

TEST_F(last_game, begins_anew_for_whoever_never_turns) {
    while (game->game == obj_finalplug_system::runs) run_one_frame(now);
    // Without a single turn the game is lost at this point, long before the song ends, and the
    // music stops with it.
    EXPECT_EQ(game->timer, 1246);
    EXPECT_FALSE(audio.playing(music_finalplug));
    for (int i = 0; i < 60; ++i) run_one_frame(now);
    EXPECT_EQ(game->game, obj_finalplug_system::runs);
    // The new round starts with full health, not with what was left of the old one.
    EXPECT_EQ(game->_health, 6);
    EXPECT_TRUE(audio.playing(music_finalplug));
}

}  // namespace
