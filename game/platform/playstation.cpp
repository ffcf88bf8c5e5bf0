#include "game/platform/playstation.h"

#include "engine/log.h"
#include "game/platform/events.h"
#include "game/platform/store.h"

namespace {

class playstation : public store_backend {
public:
    explicit playstation(std::unique_ptr<playstation_library> l) : library(std::move(l)) {}

    std::string_view id_table() const override { return "playstation"; }

    void start() override {
        log_line("preparing ps5");
        activities_data = read_service_table("activities_data.json");
        library->load_modules();
        for (int pad = 0; pad < library->gamepad_slots(); ++pad)
            if (library->gamepad_connected(pad)) library->begin_trophies(pad);
        online.is_store_initialized = true;
    }
    void tick() override {
        library->update();
        library->update_error_dialog();
    }

    void system_async(const flat_record& event) override {
        const std::string type = text_in(event, "type");
        if (type == "gamepad discovered") {
            const int pad = static_cast<int>(number_in_event(event, "pad_index"));
            library->begin_trophies(pad);
            library->ask_for_restrictions(pad);
        }
        if (type == "game_intent" && text_in(event, "intent_type") == "launchActivity") card_was_chosen(text_in(event, "intent_data"));
    }
    void social_async(const flat_record& event) override {
        log_line("lb received social event with id " + number_text(number_in_event(event, "id")));
    }

    void collect_achievement(int number, const std::string&) override {
        log_line("achievement: " + std::to_string(number));
        library->unlock_trophy(number);
    }

    bool has_activities() const override { return true; }
    void change_activity(activity what, int number) override {
        if (what == start_one) post("activityStart", {{"activityId", name_of(number)}});
        if (what == complete_one) post("activityEnd", {{"activityId", name_of(number)}, {"outcome", "completed"}});
        if (what != enable_up_to) return;
        std::vector<std::string> available;
        for (int i = 1; i <= number; ++i) available.push_back(name_of(i));
        library->post("activityAvailabilityChange", {{"mode", "full"}}, available);
    }

private:
    std::string name_of(int number) const { return text_in(activities_data, std::to_string(number)); }
    void post(const std::string& event, const flat_record& properties) {
        log_line(event + ' ' + text_in(properties, "activityId"));
        library->post(event, properties);
    }

    // Whichever it was: the story goes on where it was left.
    static void card_was_chosen(const std::string& data) {
        const auto intent = read_record(data);
        const std::string id = intent ? text_in(*intent, "activityId") : "";
        if (id.empty()) return log_line("The console asks for a card without a name");
        log_line("Found launch activity ID: " + id);
        ask_to_continue();
    }

    std::unique_ptr<playstation_library> library;
    flat_record activities_data;                // the console's names by the game's numbers
};

}  // namespace

std::unique_ptr<store_backend> playstation_store(std::unique_ptr<playstation_library> library) {
    return std::make_unique<playstation>(std::move(library));
}
