// Scripted plays: what a line may say, what a failure tells, and that a play goes the same way every time.
#include "engine/plays/play.h"
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/names.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sys/wait.h>
#include <unistd.h>

namespace {

// Sees each frame as it is drawn, as the last one, in whatever room.
struct obj_onlooker : instance {
    std::vector<std::size_t> seen;
    void create() override { persistent = true; }
    void draw_gui() override {
        std::size_t sum = canvas.marks().size();
        auto add = [&sum](auto... what) { ((sum = sum * 1099511628211u + std::hash<decltype(what)>()(what)), ...); };
        for (const mark& m : canvas.marks()) {
            add(int(m.type), m.what_sprite.index, m.frame, m.x, m.y, m.x2, m.y2, m.how.xscale, m.how.angle, m.how.tint, m.how.alpha);
            if (m.type == mark::text) add(canvas.words(m));
        }
        for (auto& v : audio.voices_now()) add(v.what.index, v.position, v.gain);
        seen.push_back(sum);
    }
};
const kind_entry<obj_onlooker> onlooker{"obj_onlooker"};

// Plays in a process of its own, as a start of the game does, and returns what was seen in each frame.
std::vector<std::size_t> play(const std::string& file, std::uint64_t seed) {
    int ends[2];
    if (pipe(ends)) return {};
    const pid_t child = fork();
    if (child == 0) {
        saves.open(testing::TempDir() + "/" + std::to_string(getpid()));
        pin_random(seed);
        stage.open(room_start);
        auto* who = stage.create<obj_onlooker>(0, 0, -1e9);
        const play_result how = run_play(file, game_names());
        const std::size_t bytes = who->seen.size() * sizeof(std::size_t);
        _exit(how != play_result::passed || write(ends[1], who->seen.data(), bytes) != ssize_t(bytes));
    }
    close(ends[1]);
    std::vector<std::size_t> seen;
    for (std::size_t one; read(ends[0], &one, sizeof one) == sizeof one;) seen.push_back(one);
    close(ends[0]);
    int status = 0;
    waitpid(child, &status, 0);
    EXPECT_EQ(status, 0) << file;
    return seen;
}

// "DeathTest" runs before all others: a process with threads can't be copied.
TEST(plays_DeathTest, the_same_play_goes_the_same_way_frame_by_frame) {
    const std::string file = HOME_FOLDER "/tests/plays/first_morning.play";
    const auto once = play(file, 5), again = play(file, 5), other = play(file, 6);
    ASSERT_GT(once.size(), 1000u);
    ASSERT_EQ(once.size(), again.size());
    for (std::size_t i = 0; i < once.size(); ++i) ASSERT_EQ(once[i], again[i]) << "frame " << i + 1;
    EXPECT_NE(once, other) << "chance has no part in this play: it shows too little";
}

TEST(plays, a_line_that_does_not_hold_or_can_not_be_read_ends_the_play_and_is_told) {
    const struct { const char *lines, *told; play_result result; } cases[] = {
        {"frames 2\nexpect frame > 1 and room != room_street   # a remark\n\n", "", play_result::passed},
        {"frames 1\nexpect day == 3", ":2: day == 3, but it is 0", play_result::failed},
        {"until day == 3 within 5", ":1: day == 3, but it is 0", play_result::failed},
        {"expect obj_quorvin.x > 3", "there is no obj_quorvin in", play_result::failed},
        {"dance", ":1: 'dance' is nothing a play can do", play_result::unreadable},
        {"frames", ":1: frames: wrong number of words", play_result::unreadable},
        {"frames many", ":1: many is no number", play_result::unreadable},
        {"press Any-key-at-all", "there is no control Any-key-at-all", play_result::unreadable},
        {"expect day = 3", "a condition is NAME OP VALUE", play_result::unreadable},
        {"expect nonsense == 3", "nothing is called nonsense", play_result::unreadable},
        {"expect knowledge[100000] == 3", "nothing is called knowledge[100000]", play_result::unreadable},
        {"enter room_nowhere", "there is no room room_nowhere", play_result::unreadable},
        {"include nowhere.play", "can't be read", play_result::unreadable},
        {"include this.play", "files include each other", play_result::unreadable},
    };
    const std::string file = testing::TempDir() + "/this.play";
    for (auto& c : cases) {
        std::ofstream(file) << c.lines;
        stage.open_empty();
        testing::internal::CaptureStderr();
        EXPECT_EQ(run_play(file, game_names()), c.result) << c.lines;
        const std::string told = testing::internal::GetCapturedStderr();
        EXPECT_TRUE(*c.told ? told.find(c.told) != told.npos : told.empty()) << c.lines << " was answered with: " << told;
        stage.close();
    }
}

}  // namespace
