#include "game/platform/play_games.h"

#include "engine/log.h"
#include "game/platform/events.h"
#include "game/platform/store.h"

#include <algorithm>

namespace {

std::string in_words(bool b) { return b ? "true" : "false"; }

class play_games : public store_backend {
public:
    explicit play_games(std::unique_ptr<play_games_library> l) : library(std::move(l)) {}

    std::string_view id_table() const override { return "playservices"; }

    void start() override {
        authenticated = false;
        if (library->available()) library->is_authenticated();
        else online.is_store_initialized = true;
    }
    void tick() override { library->update(); }

    void social_async(const flat_record& event) override {
        const std::string type = text_in(event, "type");
        if (type == "GooglePlayServices_IsAuthenticated") told_whether_signed_in(event);
        if (type == "GooglePlayServices_SignIn") answered_sign_in(event);
        if (type == "GooglePlayServices_Achievements_Unlock")
            log_line("GooglePlayServices Unlock Achievement " + text_in(event, "achievement_id") + " result " + in_words(says_yes(event, "success")));
        if (type == "GooglePlayServices_Achievements_GetStatus" && event.contains("data")) told_statuses(read_records(text_in(event, "data")));
    }

    // Somebody who isn't signed in is asked to; the achievement waits in the log and is sent after that.
    void collect_achievement(int, const std::string& id) override {
        if (!library->available()) return;
        if (authenticated) library->unlock_achievement(id);
        else library->sign_in();
    }
    void send_again(const std::string& id) override { collect_achievement(0, id); }
    bool has_achievement_screen() const override { return library->available(); }
    void show_achievements() override {
        if (library->available()) library->show_achievements();
    }
    void app_review() override { library->ask_for_review(); }

    bool signed_in() const override { return authenticated; }
    void sign_in() override {
        if (library->available()) library->sign_in();
    }
    void ask_for_statuses() override {
        if (library->available()) library->get_achievements_status();
    }
    std::vector<std::string> statuses() const override { return told; }

private:
    void told_whether_signed_in(const flat_record& event) {
        if (!says_yes(event, "success")) {
            log_line("GooglePlayServices [FAILED] IsAuthentificated");
            return settled(false);
        }
        const bool yes = says_yes(event, "isAuthenticated");
        log_line("GooglePlayServices IsAuthentificated: " + in_words(yes));
        if (yes) return settled(true);
        log_line("GooglePlayServices signing in ...");
        library->sign_in();
    }
    void answered_sign_in(const flat_record& event) {
        if (!says_yes(event, "success")) {
            log_line("GooglePlayServices [FAILED] SignIn");
            return settled(false);
        }
        const bool yes = says_yes(event, "isAuthenticated");
        log_line("GooglePlayServices Signing: " + in_words(yes));
        settled(yes);
    }
    void told_statuses(std::vector<flat_record> all) {
        std::ranges::sort(all, {}, [](const flat_record& r) { return text_in(r, "id"); });
        told.clear();
        for (const flat_record& r : all) {
            log_line("Retrieved achievement: ");
            log_line(write_record(r));
            told.push_back(text_in(r, "id") + ": " + text_in(r, "state"));
        }
    }
    void settled(bool yes) {
        authenticated = yes;
        online.is_store_initialized = true;
        if (yes) scr_store_check_achievements();
    }

    std::unique_ptr<play_games_library> library;
    bool authenticated = false;      // the player is known to be signed in
    std::vector<std::string> told;   // how the achievements stand, by id
};

}  // namespace

std::unique_ptr<store_backend> play_games_store(std::unique_ptr<play_games_library> library) {
    return std::make_unique<play_games>(std::move(library));
}
