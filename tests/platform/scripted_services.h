// Online services that answer as a test tells them to: soon, late, never, yes, no, or not at all.
#pragma once

#include "engine/store/save_area.h"
#include "game/platform/play_games.h"
#include "game/platform/store.h"
#include "game/state/state.h"

#include <functional>
#include <map>
#include <vector>

// What was asked for and will be answered some frames later.
class later {
public:
    int frames = 2;              // -1: never
    void answer(std::function<void()> what) { waiting.push_back({frames, std::move(what)}); }
    void run_frame() {
        auto now = std::exchange(waiting, {});
        for (auto& a : now)
            if (a.left == 0) a.what();
            else waiting.push_back({a.left < 0 ? -1 : a.left - 1, a.what});
    }

private:
    struct one { int left; std::function<void()> what; };
    std::vector<one> waiting;
};

struct scripted_play_games : play_games_library {
    bool there = true;                     // the device has the service
    bool answers_well = true;              // or with a failure
    bool signed_in = false, accepts = true;   // the player, when asked
    later answers;
    int sign_ins = 0, reviews = 0, screens = 0;
    std::vector<std::string> unlocked;

    bool available() const override { return there; }
    void is_authenticated() override { tell("GooglePlayServices_IsAuthenticated"); }
    void sign_in() override {
        ++sign_ins;
        signed_in = signed_in || accepts;
        tell("GooglePlayServices_SignIn");
    }
    void unlock_achievement(const std::string& id) override {
        unlocked.push_back(id);
        answers.answer([id] { scr_store_social_async({{"type", "GooglePlayServices_Achievements_Unlock"}, {"success", 1.}, {"achievement_id", id}}); });
    }
    void get_achievements_status() override {
        answers.answer([] {
            scr_store_social_async({{"type", "GooglePlayServices_Achievements_GetStatus"}, {"data", R"([{"id": "b", "state": "hidden"}, {"id": "a", "state": "unlocked"}])"}});
            scr_store_social_async({{"type", "GooglePlayServices_Achievements_GetStatus"}});
        });
    }
    void show_achievements() override { ++screens; }
    void ask_for_review() override { ++reviews; }
    void update() override { answers.run_frame(); }

private:
    void tell(const char* type) {
        flat_record event{{"type", type}, {"success", double(answers_well)}, {"isAuthenticated", double(signed_in)}};
        answers.answer([event] { scr_store_social_async(event); });
    }
};

// A service that keeps files. They outlive it, as they lie elsewhere.
struct cloud_storage {
    std::map<std::string, std::string> files;
    bool reachable = true;
    later answers;
    int uploads = 0;
};
struct scripted_cloud : store_backend {
    explicit scripted_cloud(cloud_storage& s) : storage(s) {}
    cloud_storage& storage;

    std::string_view id_table() const override { return "steam"; }
    void start() override { online.is_store_initialized = true; }
    void tick() override { storage.answers.run_frame(); }
    void collect_achievement(int, const std::string&) override {}
    bool has_cloud_save() const override { return true; }

    void cloud_query(std::string_view file) override {
        answer([this, f = std::string(file)] {
            online.cloud.DidFileQueryFailed = !storage.reachable || !storage.files.contains(f);
            online.cloud.IsQueringFiles = false;
        });
    }
    void cloud_load(std::string_view file, std::string_view folder) override {
        answer([this, f = std::string(file), to = std::string(folder)] {
            online.cloud.DidReadingFilesFailed = !storage.reachable || !saves.write(to + "/" + f, storage.files[f]);
            online.cloud.IsReadingFiles = false;
        });
    }
    void cloud_save(std::string_view file, std::string_view folder) override {
        answer([this, f = std::string(file), from = std::string(folder)] {
            online.cloud.DidWrittingFilesFailed = !storage.reachable;
            if (storage.reachable) storage.files[f] = saves.read(from + "/" + f).value_or(""), ++storage.uploads;
            online.cloud.IsWrittingFiles = false;
        });
    }

private:
    void answer(std::function<void()> what) { storage.answers.answer(std::move(what)); }
};
