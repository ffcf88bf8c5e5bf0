// A dive from its first frame to its end: the music sets the beat, the game's record the start, and all minds can be surfed.
#include "game/casefile/tutorial_cards.h"
#include "game/common.h"
#include "game/mindsurf/surf.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "tests/mindsurf/players.h"

#include <cstdio>
#include <fstream>
#include <gtest/gtest.h>

namespace {

surf_start start_into(int subject, int bullets = 2) {
    surf_start s{.subject = subject, .level = level_of(subject)};
    s.countdown = s.level.countdown, s.barriers = true;
    s.bullet_level.fill(bullets);
    return s;
}

// Music as the mixer has it: a frame at a time, in a loop.
struct loop_music {
    double seconds, length;
    explicit loop_music(const surf_run& run) : seconds(0), length(run.is_final() ? 70.4 : 76.8) {}
    double next() {
        const double now = std::fmod(seconds, length);
        return seconds += 1. / frames_a_second, now;
    }
};

// How far the board's beat is from that of the music, in frames.
double off_beat(const surf_run& run, double music) {
    const double usual = run.is_final() ? .14 : 0;              // the last dives move a little after it
    return std::remainder(music - usual, run.clock.beat_seconds) * frames_a_second;
}

TEST(beat, that_is_seen_stays_with_the_one_that_is_heard) {
    for (int subject : {int(mind::josh), int(mind::final_1)}) {
        surf_run run(start_into(subject));
        for (int f = 0; f < 60; ++f) run.run_frame({});
        EXPECT_EQ(run.level, -1) << "nothing moves before the music";

        loop_music music(run);
        int settled_from = 3;                                   // a beat to find it, after each disturbance
        for (int beat = 0; beat < 90 && !run.winloose;) {
            const double now = music.next();
            run.run_frame({.music = now});
            const bool begins = std::any_of(run.board.happened.begin(), run.board.happened.end(), [](auto& h) { return h.is == happening::beat; });
            if (!begins) continue;
            ++beat;
            run.board.countdown = 100, run.surfer_x = 300;       // for ever
            if (beat >= settled_from) {
                EXPECT_LE(std::abs(off_beat(run, now)), 1.6) << "mind " << subject << " beat " << beat;
            }
            if (beat == 20) music.seconds += .07, settled_from = 23;                         // the music ran ahead
            if (beat == 40) music.seconds += 11.27, run.clock.comeback = true, settled_from = 43;    // a page was open
            if (beat != 60) continue;
            for (int f = 0; f < 6; ++f) run.run_frame({.music = music.next()});
            for (int f = 0; f < 100; ++f) run.run_frame({});                                 // silence: the board waits
            EXPECT_EQ(run.clock.cycle, run.clock.middle());
            settled_from = 63;
        }
    }
}

constexpr int turning = 6;              // the last card of the first dive

TEST(dive, starts_as_the_record_says) {
    enum { usual = 3, easy = 2, without_play = 1 };
    struct { int subject, mode, checkpoint, taught, fail, countdown, first_beat; } cases[]{
        {mind::ken, usual, 0, 0, 0, 170, 0},          {mind::ken, easy, 0, 0, 0, 180, 0},         {mind::ken, easy, 1, 0, 40, 160, 41},
        {mind::training_1, easy, 0, 0, 0, 72, -15},   {mind::training_1, usual, 0, 1, 60, 40, 0}, {mind::zozi, usual, 0, 0, 0, 132, -15},
        {mind::training_4, usual, 0, 0, 0, 100, 0},   {mind::final_3, usual, 0, 1, 40, 130, 0},   {mind::final_3, easy, 0, 0, 20, 142, -15},
        {mind::zozi, without_play, 0, 0, 0, 110, -79}};
    for (const auto& c : cases) {
        state = {}, session = {};
        unlock_card(turning);
        state.checkpoint = c.checkpoint, session.fail = c.fail, session.difficulty = 2;
        state.tutorial[lesson::plain_dive] = state.tutorial[lesson::dark_dive] = c.taught;
        settings.menupoints[option::brain_surf] = c.mode, settings.nobsmode = c.mode == without_play;
        const surf_start s = begin_surfing(c.subject);
        EXPECT_EQ(s.countdown, c.countdown) << name_of_mind(c.subject);
        EXPECT_EQ(s.first_beat, c.first_beat) << name_of_mind(c.subject);
        EXPECT_EQ(state.tutorial[lesson::plain_dive] + state.tutorial[lesson::dark_dive], 2 * c.taught + (c.first_beat == -15));
        EXPECT_EQ(state.person(zozi).mind(), c.subject == mind::zozi ? -1 : 0);
        EXPECT_EQ(session.difficulty, c.subject == mind::ken || c.subject == mind::zozi ? 2 : 0);
    }
}

// Whoever let the first minds be decided without play, and then wants to play one.
TEST(dive, played_for_the_first_time_is_taught_from_the_start) {
    for (int subject : {int(mind::josh), int(mind::zozi), int(mind::training_4), int(mind::final_1)}) {
        state = {}, session = {}, settings = {};
        surf_run run(begin_surfing(subject));
        loop_music music(run);
        std::vector<int> cards;
        for (int f = 0; f < 700 && run.level < 0; ++f) {
            run.run_frame({.music = music.next()});
            for (const happening& h : run.board.happened)
                if (h.is == happening::help) cards.push_back(h.number), unlock_card(h.number);
        }
        ASSERT_GE(cards.size(), 5u) << name_of_mind(subject);
        EXPECT_EQ(std::vector(cards.begin(), cards.begin() + 5), (std::vector{3, 4, 5, 22, turning}));
        EXPECT_GE(begin_surfing(subject).first_beat, -15) << "once is enough";
    }
}

TEST(dive, without_play_is_decided_by_the_bullets) {
    struct { int subject, purple, cyan; surf_run::outcome how; } cases[]{{mind::coop, 4, 3, surf_run::won}, {mind::coop, 3, 6, surf_run::lost},
                                                                        {mind::ken, 2, 2, surf_run::won}};
    for (const auto& c : cases) {
        surf_start s = start_into(c.subject);
        s.nobsmode = true, s.first_beat = -79, s.bullet_level[1] = c.purple, s.bullet_level[4] = c.cyan;
        surf_run run(s);
        loop_music music(run);
        int frames = 0, judged = -1;
        for (; !run.winloose && frames < 1000; ++frames) {
            run.run_frame({.music = music.next(), .left = true});
            for (const happening& h : run.board.happened) if (h.is == happening::judged) judged = h.number;
        }
        EXPECT_EQ(run.winloose, c.how);
        EXPECT_EQ(judged, c.how == surf_run::won);
        EXPECT_NEAR(frames, 4 * 24, 1);
        EXPECT_EQ(run.board.turn, 0);
    }
}

TEST(dive, that_reaches_the_flag_with_nothing_left_is_lost) {
    surf_run run(start_into(mind::adam));
    run.surfer_x = 1313, run.board.countdown = -3;
    run.run_frame({});
    EXPECT_EQ(run.winloose, surf_run::lost);
    EXPECT_TRUE(std::none_of(run.board.happened.begin(), run.board.happened.end(), [](auto& h) { return h.is == happening::won; }));
}

TEST(minds, faults_in_their_files_are_told_by_row) {
    const std::string file = testing::TempDir() + "mind.txt";
    const std::pair<const char*, const char*> rows[]{
        {"countdown 100", ""},        {"music jazz", "no music"},          {"backdrop D54453 red", "no colour"}, {"needs yellow 3", "two colours"},
        {"-15 33:2 help 24", ""},     {"3 14:1", "no lane 14"},            {"4 12:6", "6 is no number"},         {"5 any(1,2,3)/outer", "five colours"},
        {"6 any(1,2,3,4,4)", "ends"}, {"7 help 99", "no page 99"},         {"8 12:1 any(1,2,3,4,4)/middle", ""}, {"8 12:1", "in their order"},
        {"9 set 12", "12 is no"},     {"10 set 2 12:1", "nothing comes"},  {"11 set 2", ""},                     {"12 12:1", "after the jump"},
        {"13", "after the jump"}};
    std::ofstream out(file);
    for (const auto& [row, fault] : rows) out << row << "  # a remark\n";
    out.close();

    std::vector<std::string> faults;
    const surf_level level = read_level(file, faults);
    EXPECT_EQ(level.rows.size(), 3u);
    auto found = faults.begin();
    for (int n = 1; const auto& [row, fault] : rows) {
        const std::string place = file + ':' + std::to_string(n++) + ": ";
        const bool told = found != faults.end() && found->starts_with(place);
        EXPECT_EQ(told, *fault != 0) << row;
        if (told) {
            EXPECT_NE(found->find(fault), std::string::npos) << *found;
        }
        found += told;
    }
    EXPECT_EQ(found, faults.end());
}

// --- everybody's mind --------------------------------------------------------------------------------------------------

struct record { int dives = 0, won = 0; double left = 0; };

record surf(int subject, int bullets, bool plays, int dives) {
    record r{.dives = dives};
    for (int seed = 1; seed <= dives; ++seed) {
        seed_random(seed);
        surf_run run(start_into(subject, bullets));
        simple_player player;
        loop_music music(run);
        constexpr int an_hour = 3600 * frames_a_second;
        for (int f = 0; !run.winloose && f < an_hour; ++f) {
            surf_input now = plays ? player.hands(run) : surf_input{};
            now.music = music.next();
            run.run_frame(now);
        }
        EXPECT_NE(run.winloose, surf_run::running) << name_of_mind(subject) << " never ends";
        r.won += run.winloose == surf_run::won;
        r.left += 1. * run.board.countdown / dives;
    }
    return r;
}

// Weak bullets are those of a new game, strong ones have grown twice.
TEST(minds, are_won_by_turning_and_lost_without) {
    constexpr int dives = 10, weak = 2, strong = 4;
    std::printf("%-12s %20s %20s %20s\n%-12s %20s %20s %20s\n", "won of 10,", "does nothing", "plays", "plays", "time left", "", "weak bullets",
                "strong bullets");
    for (int subject = 0; subject < subject_count; ++subject) {
        const record idle = surf(subject, weak, false, dives), early = surf(subject, weak, true, dives), late = surf(subject, strong, true, dives);
        std::printf("%-12s", std::string(name_of_mind(subject)).c_str());
        for (const record& r : {idle, early, late}) std::printf(" %12d %7.0f", r.won, r.left);
        std::printf("\n");

        const bool plain = level_of(subject).lesson == dive_lesson::plain;
        EXPECT_GE(early.won, subject == mind::ken ? dives : plain ? dives - 1 : 0) << name_of_mind(subject);
        EXPECT_GE(late.won, dives - 1) << name_of_mind(subject);
        EXPECT_EQ(idle.won, 0) << name_of_mind(subject);
    }
}

}  // namespace
