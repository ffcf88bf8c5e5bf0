// One online service behind the calls of store.h. A back-end offers what its service has; the rest stays undone.
#pragma once

#include "engine/store/json.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct store_backend {
    virtual ~store_backend() = default;
    virtual std::string_view id_table() const = 0;     // NAME in achievements_data_NAME.json
    virtual void start() = 0;                          // sets online.is_store_initialized, now or later
    virtual void tick() {}
    virtual void clean_up() {}

    virtual void social_async(const flat_record&) {}
    virtual void dialog_async(const flat_record&) {}
    virtual void system_async(const flat_record&) {}

    virtual void collect_achievement(int number, const std::string& id) = 0;
    virtual void send_again(const std::string&) {}     // after a sign-in, every achievement so far
    virtual bool has_achievement_screen() const { return false; }
    virtual void show_achievements() {}
    virtual void app_review() {}

    virtual bool signed_in() const { return false; }
    virtual void sign_in() {}
    virtual void ask_for_statuses() {}                 // of all achievements; the answer comes later
    virtual std::vector<std::string> statuses() const { return {}; }

    enum activity { start_one, enable_up_to, complete_one };
    virtual bool has_activities() const { return false; }
    virtual void change_activity(activity, int) {}

    virtual bool has_cloud_save() const { return false; }
    virtual void cloud_query(std::string_view) {}
    virtual void cloud_save(std::string_view, std::string_view) {}
    virtual void cloud_load(std::string_view, std::string_view) {}
};

// In place of the build's own, before the game starts. None: the game plays without a service.
void use_store(std::unique_ptr<store_backend> service);

void scr_store_check_achievements();                   // called after a sign-in: sends the log of achievements again
flat_record read_service_table(const std::string& file);       // of content/platform/; empty when it is missing
void ask_to_continue();                                // somebody wants the saved game, from outside: see store.h
