// Epic Online Services, the service of the launcher build: achievements, and saves in its cloud. The launcher tells by two
// parameters who plays.
#pragma once

#include "game/platform/backend.h"

#include <vector>

// The calls of its library that the game needs; see play_games.h. Requests give a number, by which the answer is known. Answers
// have a type and a status, 0 for success, and go to scr_store_social_async():
//   EpicGames_Auth_Login, EpicGames_Auth_LinkAccount: AccountID; EpicGames_Auth_Logout
//   EpicGames_Connect_Login, EpicGames_Connect_CreateUser: LocalUserId
//   EpicGames_PlayerDataStorage_QueryFile, …_ReadFile_OnFileReceived, …_WriteFile_OnFileSent: identifier
// What somebody types into the prompt goes to scr_store_dialog_async(): id, status, result.
struct epic_library {
    enum credential { launcher_code = 1, refresh_token = 5 };
    struct tokens { std::string access, refresh; };

    virtual ~epic_library() = default;
    virtual void start() {}
    virtual void update() {}                                    // once a frame
    virtual void shut_down() {}

    virtual void login(credential, const std::string& /*user*/, const std::string& /*token*/) {}
    virtual void link_account(const std::string& /*account*/) {}
    virtual tokens tokens_of(const std::string& /*account*/) { return {}; }
    virtual void connect(const std::string& /*access*/) {}
    virtual void create_user() {}
    virtual int ask_for_code() { return 0; }                    // a prompt of the system

    virtual void unlock_achievement(const std::string& /*user*/, const std::string&) {}
    virtual int query_file(const std::string& /*user*/, const std::string&) { return 0; }
    virtual int read_file(const std::string& /*user*/, const std::string&, const std::string& /*to*/) { return 0; }
    virtual int write_file(const std::string& /*user*/, const std::string&, const std::string& /*from*/) { return 0; }
};

// The words after the program's name: others than the launcher's two, and malformed ones, are left alone.
std::unique_ptr<store_backend> epic_store(std::unique_ptr<epic_library> library, const std::vector<std::string>& parameters);
