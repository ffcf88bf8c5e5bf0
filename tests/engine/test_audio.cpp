// Sounds as the game has them, and as they leave the loudspeaker.
#include "engine/art/catalogue.h"
#include "engine/device/speaker.h"
#include "engine/sound/audio.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <functional>
#include <gtest/gtest.h>
#include <unistd.h>

void name_all_content();

namespace {

constexpr int rate = 44100, frame_samples = rate / 30;
constexpr sound hum{0}, drum{1}, chime{2}, nowhere{3};

// A small content of our own: its sounds are exactly as long as their manifest says.
struct audio_test : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("audio" + std::to_string(::getpid()));

    void SetUp() override {
        std::filesystem::create_directories(folder / "sound");
        std::ofstream(folder / "sound/sounds.tsv") << "name\tkind\tseconds\tloop\tgroup\n"
            "hum\tmusic\t3\tyes\tmain\ndrum\tmusic\t3\tyes\tmain\nchime\teffect\t.5\tno\tbells\nnowhere\teffect\t.5\tno\tmain\n";
        name_content({}, {"hum", "drum", "chime", "nowhere"}, {});
        read_manifests(folder);
        audio.reset();
    }
    void TearDown() override {
        speaker_close();
        std::filesystem::remove_all(folder);
        name_all_content();
        read_manifests(HOME_FOLDER "/content");
    }

    // Samples from 0 to 32767 on the left and the right.
    void record(sound s, const std::function<int(int)>& left, const std::function<int(int)>& right) {
        std::ofstream out(folder / "sound" / (std::string(s.name()) + ".wav"), std::ios::binary);
        const int n = static_cast<int>(std::lround(s.seconds() * rate));
        auto number = [&](int value, int bytes) { for (int i = 0; i < bytes; ++i) out.put(static_cast<char>(value >> i * 8)); };
        out << "RIFF", number(36 + n * 4, 4), out << "WAVEfmt ", number(16, 4), number(1, 2), number(2, 2);
        number(rate, 4), number(rate * 4, 4), number(4, 2), number(16, 2), out << "data", number(n * 4, 4);
        for (int i = 0; i < n; ++i) number(left(i), 2), number(right(i), 2);
    }

    struct heard { std::vector<int> left, right; };
    heard listen(int frames) {
        heard h;
        for (int f = 0; f < frames; ++f) {
            audio.run_frame();
            speaker_frame();
            auto samples = speaker_hear(frame_samples);
            for (int i = 0; i < frame_samples; ++i) {
                h.left.push_back(static_cast<int>(std::lround(samples[i * 2] * 32768)));
                h.right.push_back(static_cast<int>(std::lround(samples[i * 2 + 1] * 32768)));
            }
        }
        return h;
    }
};

int silence(int) { return 0; }
int rising(int i) { return i % 30000; }   // tells where in the file we are

void frames(int n) { for (int i = 0; i < n; ++i) audio.run_frame(); }

// --- the game's side ------------------------------------------------------------------------------------------------

TEST_F(audio_test, a_sound_lasts_as_long_as_its_manifest_says_heard_or_not) {
    voice v = audio.play(nowhere, {.gain = 0});
    frames(14);
    EXPECT_TRUE(audio.playing(v));
    audio.pause(v);
    frames(100);
    EXPECT_TRUE(audio.playing(nowhere)) << "a paused one plays";
    audio.resume(v);
    frames(1);
    EXPECT_FALSE(audio.playing(v)) << "half a second is 15 frames";
    EXPECT_FALSE(audio.what(v));

    v = audio.play(hum, {.loop = true, .offset = 2.9});
    frames(6);
    EXPECT_NEAR(audio.position(v), .1, 1e-6);
    frames(9000);
    EXPECT_NEAR(audio.position(v), .1, 1e-4);
}

TEST_F(audio_test, fades_are_linear_and_the_last_one_counts) {
    voice a = audio.play(hum), b = audio.play(hum);
    audio.gain(hum, 0, 1000);
    frames(15);
    EXPECT_NEAR(audio.gain(a), .5, 1e-9);
    EXPECT_NEAR(audio.gain(b), .5, 1e-9);
    audio.gain(a, 1, 100);
    frames(3);
    EXPECT_EQ(audio.gain(a), 1);
    frames(12);
    EXPECT_EQ(audio.gain(b), 0);
    EXPECT_TRUE(audio.playing(b));
}

TEST_F(audio_test, pitch_moves_the_position_also_through_an_emitter) {
    emitter e = audio.make_emitter();
    voice v = audio.play(hum, {.pitch = 2, .from = e});
    frames(15);
    EXPECT_NEAR(audio.position(v), 1, 1e-9);
    audio.pitch(e, .5);
    frames(15);
    EXPECT_NEAR(audio.position(v), 1.5, 1e-9);
    EXPECT_EQ(audio.voices_now()[0].pitch, 1);
    audio.pitch(v, 0);
    EXPECT_GT(audio.voices_now()[0].pitch, 0) << "it must end some day";
}

TEST_F(audio_test, what_starts_after_pause_all_is_heard) {
    voice old = audio.play(hum), silenced = audio.play(hum);
    audio.pause(silenced);
    audio.pause_all();
    voice fresh = audio.play(chime);
    EXPECT_TRUE(audio.paused(old));
    EXPECT_FALSE(audio.paused(fresh));
    audio.resume_all();
    EXPECT_FALSE(audio.paused(old));
    EXPECT_TRUE(audio.paused(silenced)) << "not by the others' pause";
    audio.unload_group("bells");
    EXPECT_FALSE(audio.playing(chime));
    EXPECT_TRUE(audio.playing(hum));
}

TEST_F(audio_test, dead_and_empty_voices_are_harmless) {
    audio.play(hum);
    voice gone = audio.play(chime);
    audio.stop(gone);
    for (voice v : {voice{}, gone, audio.play(sound{})}) {
        audio.stop(v), audio.pause(v), audio.resume(v), audio.gain(v, 0), audio.pitch(v, 3), audio.seek(v, 1);
        EXPECT_FALSE(audio.playing(v) || audio.paused(v) || audio.what(v));
    }
    audio.stop(sound{}), audio.pitch(emitter{}, 2);
    ASSERT_EQ(audio.voices_now().size(), 1u);
    EXPECT_EQ(audio.voices_now()[0].gain, 1);
}

// --- the loudspeaker's side -----------------------------------------------------------------------------------------

TEST_F(audio_test, a_loop_has_no_seam) {
    record(hum, rising, silence);
    speaker_listen({folder, ""});
    audio.play(hum, 0, true);
    auto h = listen(300);  // three times round and more than one piece of file
    for (int i = 0; i < static_cast<int>(h.left.size()); ++i) ASSERT_EQ(h.left[i], rising(i % (3 * rate))) << "sample " << i;
}

TEST_F(audio_test, layers_stay_in_step_to_the_sample) {
    record(hum, rising, silence);
    record(drum, silence, rising);
    speaker_listen({folder, ""});
    voice first = audio.play(hum, 0, true);
    voice second = audio.play(drum, 0, true);
    auto same = [&](int frames, const char* when) {
        auto h = listen(frames);
        ASSERT_GT(*std::max_element(h.left.begin(), h.left.end()), 1000) << when;
        ASSERT_EQ(h.left, h.right) << when;
    };
    same(100, "started together");
    audio.pause_all();
    listen(10);
    audio.resume_all();
    same(1, "resumed");
    EXPECT_EQ(listen(1).left.front(), rising(101 * frame_samples % (3 * rate))) << "it goes on where it was";
    same(100, "later");
    audio.stop(second);
    listen(7);
    speaker_hear(333);  // the card's clock is a little ahead
    second = audio.play(drum, 0, true);
    audio.seek(second, audio.position(first));
    listen(1);                   // it comes in softly, since it starts in the middle
    same(100, "one started at the other's place");
}

TEST_F(audio_test, gain_changes_and_stops_do_not_crack) {
    auto steady = [](int) { return 20000; };
    record(hum, steady, steady);
    speaker_listen({folder, ""});
    voice v = audio.play(hum, 0, true);
    listen(3);
    audio.gain(v, .5, 500);
    auto h = listen(20);
    EXPECT_EQ(h.left.front(), 20000);
    EXPECT_EQ(h.left.back(), 10000);
    auto go_on = [&](int level) {
        auto more = listen(3);
        EXPECT_EQ(more.left.back(), level);
        h.left.insert(h.left.end(), more.left.begin(), more.left.end());
    };
    audio.pause(v);
    go_on(0);
    audio.resume(v);
    go_on(10000);
    audio.stop(v);
    go_on(0);
    for (std::size_t i = 1; i < h.left.size(); ++i) ASSERT_LT(std::abs(h.left[i] - h.left[i - 1]), 200) << i;
}

TEST_F(audio_test, sound_is_set_right_after_a_lasting_stall_but_not_after_a_slow_frame) {
    record(hum, rising, silence);
    speaker_listen({folder, ""});
    audio.play(hum, 0, true);
    listen(10);
    speaker_hear(rate / 2);                                    // a slow frame, and the extra ones that follow it
    for (int i = 0; i < 15; ++i) audio.run_frame(), speaker_frame();
    EXPECT_EQ(listen(1).left.front(), rising(25 * frame_samples));
    speaker_hear(rate / 2);                                    // half a second that the game never makes up for
    EXPECT_EQ(listen(1).left.front(), rising(41 * frame_samples));
    listen(20);
    EXPECT_NEAR(listen(1).left.front(), rising(47 * frame_samples), frame_samples);
}

TEST_F(audio_test, the_beat_is_heard_within_a_frame_of_where_the_game_has_it) {
    record(hum, rising, silence);
    speaker_listen({folder, ""});
    voice v = audio.play(hum, {.loop = true, .beat = true});
    auto heard_off = [&] { return std::abs(listen(1).left.front() - rising(static_cast<int>(std::lround(audio.position(v) * rate)) - frame_samples)); };
    for (int lost : {30, 60, 90}) {                            // milliseconds of a stall that the game never makes up for
        speaker_hear(rate * lost / 1000);
        listen(15);
        EXPECT_LT(heard_off(), frame_samples) << lost;
    }
    audio.pause_all();
    listen(20);
    audio.resume_all();
    listen(2);
    EXPECT_LT(heard_off(), frame_samples) << "after a pause";
}

TEST_F(audio_test, what_matters_more_is_heard_when_there_is_too_much) {
    record(hum, silence, silence);
    record(chime, silence, [](int) { return 100; });
    speaker_listen({folder, ""});
    for (int i = 0; i < 300; ++i) audio.play(hum, 5, true);
    listen(2);
    audio.play(chime, 10);
    audio.play(chime, 1);
    EXPECT_EQ(listen(2).right.back(), 100);
}

TEST_F(audio_test, missing_and_damaged_files_are_silent) {
    std::ofstream(folder / "sound/hum.ogg") << "OggS and then nothing of the kind";
    std::ofstream(folder / "sound/drum.wav");
    record(chime, silence, rising);
    speaker_listen({"no such folder", folder});
    for (sound s : {hum, drum, nowhere}) audio.play(s);
    voice v = audio.play(chime);
    EXPECT_EQ(listen(2).right.back(), rising(2 * frame_samples - 1));
    EXPECT_TRUE(audio.playing(nowhere));
    listen(14);
    EXPECT_FALSE(audio.playing(nowhere) || audio.playing(v));
}

}  // namespace
