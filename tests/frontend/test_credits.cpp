// The roll that closes the game.
#include "game/common.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

TEST(credits, have_music_from_the_last_scene_to_their_end) {
    constexpr int last_phrase = 13 * frames_a_second;
    session.music1 = audio.play(music_final_mindsurf, {.gain = settings.musicgain});
    stage.open(room_endofdemo);
    double song_left_at = 1;
    int silent = 0, lasted = 0;
    for (; stage.current_room() == room_endofdemo && lasted < 400 * frames_a_second; ++lasted) {
        if (audio.what(session.music1) == music_final_mindsurf) song_left_at = audio.gain(session.music1);
        silent += !audio.playing(session.music1);
        run_one_frame({});
    }
    EXPECT_LT(song_left_at, .05) << "it dies away";
    EXPECT_GT(lasted, 200 * frames_a_second);
    EXPECT_LT(silent, last_phrase);
}
