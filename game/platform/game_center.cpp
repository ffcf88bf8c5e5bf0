#include "game/platform/game_center.h"

#include "engine/log.h"
#include "game/platform/events.h"
#include "game/platform/store.h"

namespace {

class game_center : public store_backend {
public:
    explicit game_center(std::unique_ptr<game_center_library> l) : library(std::move(l)) {}

    std::string_view id_table() const override { return "gamecenter"; }

    void start() override {
        authenticated = library->is_authenticated();
        if (authenticated) online.is_store_initialized = true;
        else library->authenticate();
    }
    void tick() override { library->update(); }

    void social_async(const flat_record& event) override {
        const std::string type = text_in(event, "type");
        if (type == "GameCenter_Authenticate") settled(says_yes(event, "success"));
        if (type == "GameCenter_Achievement_Report")
            log_line("Achievement report " + text_in(event, "achievement_id") + (says_yes(event, "success") ? " true" : " false"));
    }

    // Somebody who isn't signed in is asked to; the achievement waits in the log and is sent after that.
    void collect_achievement(int, const std::string& id) override {
        constexpr double whole = 100;
        if (authenticated) library->report_achievement(id, whole);
        else library->authenticate();
    }
    void send_again(const std::string& id) override { collect_achievement(0, id); }
    bool has_achievement_screen() const override { return true; }
    void show_achievements() override { library->show_achievements(); }
    void app_review() override { library->ask_for_review(); }
    bool signed_in() const override { return authenticated; }
    void sign_in() override { library->authenticate(); }

private:
    void settled(bool yes) {
        authenticated = yes;
        online.is_store_initialized = true;
        if (yes) scr_store_check_achievements();
    }

    std::unique_ptr<game_center_library> library;
    bool authenticated = false;
};

}  // namespace

std::unique_ptr<store_backend> game_center_store(std::unique_ptr<game_center_library> library) {
    return std::make_unique<game_center>(std::move(library));
}
