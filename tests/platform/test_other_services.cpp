// The services of other builds: the game starts with each of them, whatever they answer, and nothing secret comes into the log.
#include "engine/stage/stage.h"
#include "game/platform/epic.h"
#include "game/platform/game_center.h"
#include "game/platform/playstation.h"
#include "tests/platform/scripted_services.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

struct scripted_epic : epic_library {
    static constexpr const char* token = "eyJ-secret";
    std::string seen;                           // what was asked for
    std::map<std::string, int> status;          // of the answers; otherwise 0
    std::vector<std::pair<std::string, flat_record>> due;

    void answer(const std::string& type, flat_record event = {}) {
        event["type"] = type, event["status"] = double(status[type]);
        event["AccountID"] = "account", event["LocalUserId"] = "user", event["AccessToken"] = token;
        due.push_back({type, event});
    }
    void update() override {
        for (auto& [type, event] : std::exchange(due, {})) scr_store_social_async(event);
    }
    void login(credential kind, const std::string& user, const std::string& with) override {
        seen += "login " + std::to_string(kind) + ' ' + user + ' ' + with + '\n';
        answer("EpicGames_Auth_Login");
    }
    void link_account(const std::string& account) override { seen += "link " + account + '\n', status["EpicGames_Auth_Login"] = 0, answer("EpicGames_Auth_LinkAccount"); }
    tokens tokens_of(const std::string&) override { return {token, "refresh"}; }
    void connect(const std::string& access) override { seen += access == token ? "connect\n" : "?\n", answer("EpicGames_Connect_Login"); }
    void create_user() override { seen += "create\n", answer("EpicGames_Connect_CreateUser"); }
    int ask_for_code() override { return seen += "code?\n", 7; }
    void unlock_achievement(const std::string& user, const std::string& id) override { seen += user + ' ' + id + '\n'; }
    int query_file(const std::string&, const std::string& file) override {
        answer("EpicGames_PlayerDataStorage_QueryFile", {{"identifier", 3.}});
        return seen += "query " + file + '\n', 3;
    }
};

struct other_services : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("services" + std::to_string(::getpid()));

    void SetUp() override { saves.open(folder); }
    void TearDown() override {
        saves.finish();
        use_store(play_games_store());
        std::filesystem::remove_all(folder);
    }
    scripted_epic* launch(const std::vector<std::string>& parameters) {
        session = {};
        auto own = std::make_unique<scripted_epic>();
        scripted_epic* service = own.get();
        use_store(epic_store(std::move(own), parameters));
        return service;
    }
    static void frames(int n) {
        while (n-- > 0) scr_store_tick();
    }
};

TEST_F(other_services, a_launcher_signs_in_by_what_it_wrote_on_the_command_line) {
    const struct {
        const char* what;
        std::vector<std::string> parameters;
        std::map<std::string, int> status;
        std::string asks;
    } cases[] = {
        {"as usual", {"-AUTH_LOGIN=unused", "-AUTH_PASSWORD=c0de", "-epicuserid=me"}, {}, "login 1 me c0de\nconnect\n"},
        {"new to the game", {"-AUTH_PASSWORD=c0de"}, {{"EpicGames_Connect_Login", 3}}, "login 1  c0de\nconnect\ncreate\n"},
        {"not linked yet", {"-AUTH_PASSWORD=c0de"}, {{"EpicGames_Auth_Login", 3}}, "login 1  c0de\nlink account\nconnect\n"},
        {"refused", {"-AUTH_PASSWORD=old"}, {{"EpicGames_Auth_Login", 5}}, "login 1  old\n"},
        {"started by hand", {}, {}, ""},
        {"nonsense", {"-AUTH_PASSWORD=x\"; rm -rf", "-epicuserid=" + std::string(9000, 'a')}, {}, ""},
    };
    for (const auto& c : cases) {
        scripted_epic* service = launch(c.parameters);
        service->status = c.status;
        testing::internal::CaptureStderr();
        testing::internal::CaptureStdout();
        scr_store_initialization();
        frames(8);
        const std::string log = testing::internal::GetCapturedStderr() + testing::internal::GetCapturedStdout();
        EXPECT_EQ(service->seen, c.asks) << c.what;
        EXPECT_TRUE(online.is_store_initialized) << c.what;
        for (const char* secret : {scripted_epic::token, "c0de", "rm -rf"}) EXPECT_EQ(log.find(secret), log.npos) << c.what << ": " << log;
    }
}

TEST_F(other_services, a_second_factor_is_asked_for_and_the_sign_in_stays_fresh) {
    scripted_epic* service = launch({"-AUTH_PASSWORD=c0de"});
    service->status["EpicGames_Auth_Login"] = 1060;
    scr_store_initialization();
    scr_store_collect_achievement(achievement::surfed_ken);         // nobody is signed in: it waits
    frames(3);
    EXPECT_FALSE(online.is_store_initialized);
    service->status.clear(), service->seen.clear();
    scr_store_dialog_async({{"id", 6.}, {"status", 1.}, {"result", "another prompt's"}});
    scr_store_dialog_async({{"id", 7.}, {"status", 1.}, {"result", "123456"}});
    frames(3);
    EXPECT_EQ(service->seen, "login 1  123456\nconnect\nuser achv_surfed_ken\n");
    service->seen.clear();
    frames(18000);
    EXPECT_EQ(service->seen, "login 5  refresh\nconnect\n");
}

TEST_F(other_services, without_a_player_its_cloud_has_nothing) {
    launch({});
    scr_store_initialization();
    online.cloud.IsQueringFiles = true;
    scr_store_cloud_single_query("save.dat");
    EXPECT_FALSE(online.cloud.IsQueringFiles);
    EXPECT_TRUE(online.cloud.DidFileQueryFailed);

    launch({"-AUTH_PASSWORD=c0de"});
    scr_store_initialization();
    frames(4);
    online.cloud.IsQueringFiles = true;
    scr_store_cloud_single_query("save.dat");
    scr_store_social_async({{"type", "EpicGames_PlayerDataStorage_QueryFile"}, {"status", 0.}, {"identifier", 2.}});     // an older one
    EXPECT_TRUE(online.cloud.IsQueringFiles);
    frames(1);
    EXPECT_FALSE(online.cloud.IsQueringFiles || online.cloud.DidFileQueryFailed);
}

TEST_F(other_services, game_center_gets_what_was_achieved_before) {
    struct library : game_center_library {
        std::string& seen;
        explicit library(std::string& s) : seen(s) {}
        void authenticate() override { seen += "? "; }
        void report_achievement(const std::string& id, double percent) override { seen += id + ' ' + number_text(percent) + ' '; }
    };
    std::string seen;
    use_store(game_center_store(std::make_unique<library>(seen)));
    scr_store_initialization();
    scr_store_collect_achievement(achievement::surfed_ken);
    scr_store_social_async({{"type", "GameCenter_Authenticate"}, {"success", 0.}});
    EXPECT_TRUE(online.is_store_initialized) << "it plays without";
    scr_store_social_async({{"type", "GameCenter_Authenticate"}, {"success", 1.}});
    EXPECT_EQ(seen, "? ? quorvin.surfed_ken 100 ");
    EXPECT_TRUE(has_achievement_screen()) << "the options lead there";
}

TEST_F(other_services, a_consoles_card_leads_on_only_from_the_title) {
    struct library : playstation_library {
        std::string& seen;
        explicit library(std::string& s) : seen(s) {}
        int gamepad_slots() const override { return 2; }
        bool gamepad_connected(int pad) const override { return pad == 1; }
        void begin_trophies(int pad) override { seen += "pad" + std::to_string(pad) + ' '; }
        void unlock_trophy(int n) override { seen += "trophy" + std::to_string(n) + ' '; }
        void post(const std::string& event, const flat_record&, const std::vector<std::string>& all) override {
            seen += event + (all.empty() ? "" : ':' + all.back()) + ' ';
        }
    };
    std::string seen;
    use_store(playstation_store(std::make_unique<library>(seen)));
    scr_store_initialization();
    scr_store_collect_achievement(achievement::surfed_josh);
    scr_store_enable_activity(14);
    EXPECT_EQ(seen, "pad1 trophy2 activityAvailabilityChange:wednesday_5 ");

    const auto choose = [](const char* data) {
        scr_store_system_async({{"type", "game_intent"}, {"intent_type", "launchActivity"}, {"intent_data", data}});
        return scr_store_asks_to_continue();
    };
    scr_store_may_ask_to_continue(true);
    EXPECT_FALSE(choose("{ broken"));
    EXPECT_TRUE(choose(R"({"activityId": "wednesday_1"})"));
    scr_store_may_ask_to_continue(false);                           // the game goes on
    EXPECT_FALSE(choose(R"({"activityId": "wednesday_1"})"));
    scr_store_may_ask_to_continue(true);                            // the title again
    EXPECT_FALSE(scr_store_asks_to_continue());
}

}  // namespace
