// The game starts whatever the service does, and no achievement is lost.
#include "engine/stage/stage.h"
#include "game/platform/steam.h"
#include "tests/platform/scripted_services.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

struct play_games_test : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("play_games" + std::to_string(::getpid()));
    scripted_play_games* service = nullptr;

    void SetUp() override {
        saves.open(folder);
        auto own = std::make_unique<scripted_play_games>();
        service = own.get();
        use_store(play_games_store(std::move(own)));
    }
    void TearDown() override {
        saves.finish();
        use_store(play_games_store());
        std::filesystem::remove_all(folder);
    }
    void frames(int n) {
        while (n-- > 0) scr_store_tick();
    }
    static std::string log() { return saves.read("achievements.txt").value_or(""); }
};

TEST_F(play_games_test, every_way_to_start) {
    const struct {
        const char* what;
        bool there, answers_well, signed_in, accepts;
        int delay;
        int ready_after;      // frames; -1 never: the start gives up by itself
        int sign_ins;
        bool sends;           // an achievement afterwards
    } cases[] = {
        {"no such service here", false, true, true, true, 2, 0, 0, false},
        {"signed in", true, true, true, true, 2, 3, 0, true},
        {"signs in when asked", true, true, false, true, 2, 6, 1, true},
        {"refuses to sign in", true, true, false, false, 2, 6, 1, false},
        {"the service fails", true, false, true, true, 2, 3, 0, false},
        {"late", true, true, true, true, 400, 401, 0, true},
        {"never", true, true, true, true, -1, -1, 0, false},
    };
    for (auto& c : cases) {
        SetUp();
        *service = {};
        service->there = c.there, service->answers_well = c.answers_well;
        service->signed_in = c.signed_in, service->accepts = c.accepts, service->answers.frames = c.delay;
        scr_store_initialization();
        int ready = 0;
        while (!online.is_store_initialized && ready < 1000) frames(1), ++ready;
        EXPECT_EQ(online.is_store_initialized ? ready : -1, c.ready_after) << c.what;
        EXPECT_EQ(service->sign_ins, c.sign_ins) << c.what;
        scr_store_collect_achievement(achievement::surfed_ken);
        EXPECT_EQ(service->unlocked.size(), c.sends) << c.what;
        EXPECT_EQ(log(), "quorvin_surfed_ken\n") << c.what;
        TearDown();
    }
}

TEST_F(play_games_test, what_was_achieved_signed_out_is_sent_after_a_sign_in) {
    service->accepts = false;
    scr_store_initialization();
    frames(10);
    for (int i = 0; i < 5; ++i) scr_store_collect_achievement(achievement::all_topics);
    scr_store_collect_achievement(achievement::zach_arrested);
    scr_store_collect_achievement(99);                       // there is none
    frames(10);
    EXPECT_TRUE(service->unlocked.empty());
    EXPECT_EQ(service->sign_ins, 7) << "each one asks again";
    const std::string waiting = log();
    EXPECT_EQ(std::count(waiting.begin(), waiting.end(), '\n'), 6);

    service->accepts = true;
    scr_store_collect_achievement(achievement::surfed_ken);
    frames(10);
    EXPECT_EQ(service->unlocked, (std::vector<std::string>{"quorvin_all_topics", "quorvin_surfed_ken", "quorvin_zach_arrested"}));
    EXPECT_EQ(log(), "quorvin_all_topics\nquorvin_surfed_ken\nquorvin_zach_arrested\n");
}

TEST_F(play_games_test, every_achievement_has_a_name_of_its_own) {
    service->signed_in = true;
    scr_store_initialization();
    frames(5);
    for (int i = 1; i <= achievement::count; ++i) scr_store_collect_achievement(i);
    EXPECT_EQ(std::set<std::string>(service->unlocked.begin(), service->unlocked.end()).size(), 32u);
}

TEST_F(play_games_test, tells_how_achievements_stand) {
    scr_store_initialization();
    scr_store_ask_for_statuses();
    frames(5);
    EXPECT_EQ(scr_store_statuses(), (std::vector<std::string>{"a: unlocked", "b: hidden"})) << "an answer without data changes nothing";
}

TEST_F(play_games_test, the_save_manager_keeps_the_service_going) {
    stage.open_empty();
    stage.create(*kind_named("obj_save_manager"), 0, 0, "Instances");
    for (int i = 0; i < 7; ++i) stage.run_frame();
    EXPECT_TRUE(online.is_store_initialized);
    stage.close();
}

TEST_F(play_games_test, steam_is_there_at_once_and_takes_what_is_achieved) {
    struct library : steam_library {
        std::string& seen;
        explicit library(std::string& s) : seen(s) {}
        void update() override { seen += '.'; }
        void unlock_achievement(const std::string& id) override { seen += id; }
    };
    std::string seen;
    use_store(steam_store(std::make_unique<library>(seen)));
    scr_store_initialization();
    EXPECT_TRUE(online.is_store_initialized);
    scr_store_collect_achievement(achievement::surfed_ken);
    frames(2);
    EXPECT_EQ(seen, "surfed_ken..");
}

}  // namespace
