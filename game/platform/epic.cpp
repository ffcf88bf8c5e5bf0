#include "game/platform/epic.h"

#include "engine/log.h"
#include "engine/store/save_area.h"
#include "game/platform/events.h"
#include "game/platform/store.h"

#include <algorithm>

namespace {

bool can_be_code(std::string_view word) {
    constexpr std::size_t longest = 512;
    const auto fits = [](char c) { return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '-' || c == '_'; };
    return !word.empty() && word.size() <= longest && std::all_of(word.begin(), word.end(), fits);
}

// Of the words that the launcher gives, only ones that can be a code or an identifier.
std::string parameter(const std::vector<std::string>& all, std::string_view name) {
    for (std::string_view word : all) {
        if (word.starts_with('-')) word.remove_prefix(1);
        if (!word.starts_with(name) || word.size() <= name.size() || word[name.size()] != '=') continue;
        const std::string_view value = word.substr(name.size() + 1);
        if (can_be_code(value)) return std::string(value);
        log_line("The launcher's " + std::string(name) + " makes no sense");
    }
    return "";
}

enum status { success = 0, not_linked = 3, second_factor = 1060 };
constexpr int refreshed_every = 18000;                  // frames
constexpr int off = -1;

class epic : public store_backend {
public:
    epic(std::unique_ptr<epic_library> l, const std::vector<std::string>& parameters)
        : library(std::move(l)), code(parameter(parameters, "AUTH_PASSWORD")), launched_for(parameter(parameters, "epicuserid")) {}

    std::string_view id_table() const override { return "epic"; }

    void start() override {
        library->start();
        if (code.empty()) return settled("nobody has signed in by the launcher");
        library->login(epic_library::launcher_code, launched_for, code);
        code.clear();                                   // it is good for one time
    }
    void tick() override {
        library->update();
        if (refresh_in != off && --refresh_in == 0) refresh();
    }
    void clean_up() override { library->shut_down(); }

    // The answers hold tokens: only their kind and status may stand in the log.
    void social_async(const flat_record& event) override {
        const std::string type = text_in(event, "type");
        const int status = static_cast<int>(number_in_event(event, "status", off));
        log_line("Async Store: " + type + ' ' + std::to_string(status));
        if (type == "EpicGames_Auth_Login" || type == "EpicGames_Auth_LinkAccount") signed_in(event, status);
        if (type == "EpicGames_Connect_Login" || type == "EpicGames_Connect_CreateUser") connected(event, status);
        if (type == "EpicGames_Auth_Logout") account = user = "", refresh_in = off;
        file_answered(type, status, static_cast<int>(number_in_event(event, "identifier", off)));
    }
    void dialog_async(const flat_record& event) override {
        if (number_in_event(event, "id", off) != code_prompt) return;
        code_prompt = off;
        const std::string typed = text_in(event, "result");
        if (says_yes(event, "status") && can_be_code(typed)) library->login(epic_library::launcher_code, "", typed);
        else settled("no code was typed");
    }

    void collect_achievement(int, const std::string& id) override {
        log_line("achievement: " + id);
        if (!user.empty()) library->unlock_achievement(user, "achv" + id);
    }
    void send_again(const std::string& id) override { collect_achievement(0, id); }

    bool has_cloud_save() const override { return true; }
    void cloud_query(std::string_view file) override {
        if (user.empty()) return file_answered(queried, not_linked, query = off);
        query = library->query_file(user, std::string(file));
    }
    void cloud_load(std::string_view file, std::string_view folder) override {
        if (user.empty()) return file_answered(received, not_linked, download = off);
        download = library->read_file(user, std::string(file), here(file, folder));
    }
    void cloud_save(std::string_view file, std::string_view folder) override {
        if (user.empty()) return file_answered(sent, not_linked, upload = off);
        upload = library->write_file(user, std::string(file), here(file, folder));
    }

private:
    static constexpr std::string_view queried = "EpicGames_PlayerDataStorage_QueryFile",
                                      received = "EpicGames_PlayerDataStorage_ReadFile_OnFileReceived",
                                      sent = "EpicGames_PlayerDataStorage_WriteFile_OnFileSent";

    static std::string here(std::string_view file, std::string_view folder) {
        std::string path = saves.folder() + '/' + std::string(folder) + '/' + std::string(file);
        std::replace(path.begin(), path.end(), '\\', '/');
        return path;
    }

    // The game starts, with the service or without it.
    void settled(const std::string& why_not = "") {
        if (!why_not.empty()) log_line("The launcher's service is left out: " + why_not);
        online.is_store_initialized = true;
    }

    void signed_in(const flat_record& event, int status) {
        if (status == not_linked) return library->link_account(text_in(event, "AccountID"));
        if (status == second_factor) code_prompt = library->ask_for_code();
        else if (status != success) settled("it refuses the sign-in");
        if (status != success) return;
        account = text_in(event, "AccountID");
        refresh_in = refreshed_every;
        library->connect(library->tokens_of(account).access);
    }
    void connected(const flat_record& event, int status) {
        if (status == not_linked) return library->create_user();
        if (status != success) return settled("it doesn't know the player");
        const bool is_new = user.empty();
        user = text_in(event, "LocalUserId");
        settled();
        if (is_new) scr_store_check_achievements();     // those from before
    }
    void refresh() {
        refresh_in = refreshed_every;
        library->login(epic_library::refresh_token, "", library->tokens_of(account).refresh);
    }

    void file_answered(std::string_view type, int status, int number) {
        auto& cloud = online.cloud;
        if (type == queried && number == query) cloud.IsQueringFiles = false, cloud.DidFileQueryFailed = status != success;
        if (type == received && number == download) cloud.IsReadingFiles = false, cloud.DidReadingFilesFailed = status != success;
        if (type == sent && number == upload) cloud.IsWrittingFiles = false, cloud.DidWrittingFilesFailed = status != success;
    }

    std::unique_ptr<epic_library> library;
    std::string code, launched_for;             // by the launcher
    std::string account, user;                  // empty: signed out
    int refresh_in = off;                       // frames
    int code_prompt = off, query = off, download = off, upload = off;
};

}  // namespace

std::unique_ptr<store_backend> epic_store(std::unique_ptr<epic_library> library, const std::vector<std::string>& parameters) {
    return std::make_unique<epic>(std::move(library), parameters);
}
