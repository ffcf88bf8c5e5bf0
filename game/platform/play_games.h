// Google Play Games Services, the service of the phone build.
#pragma once

#include "game/platform/backend.h"

// The calls of its library that the game needs. A phone build wraps the library itself; everywhere else nothing is there.
// Answers go to scr_store_social_async(), between two frames or from update():
//   type GooglePlayServices_IsAuthenticated, GooglePlayServices_SignIn: success, isAuthenticated
//   type GooglePlayServices_Achievements_Unlock: success, achievement_id
//   type GooglePlayServices_Achievements_GetStatus: data, a JSON array with id and state of each
struct play_games_library {
    virtual ~play_games_library() = default;
    virtual bool available() const { return false; }   // on this device, now
    virtual void is_authenticated() {}                 // is answered
    virtual void sign_in() {}                          // is answered, perhaps after asking the player
    virtual void unlock_achievement(const std::string&) {}   // is answered
    virtual void get_achievements_status() {}          // is answered
    virtual void show_achievements() {}
    virtual void ask_for_review() {}
    virtual void update() {}                           // once a frame
};

std::unique_ptr<store_backend> play_games_store(std::unique_ptr<play_games_library> library = std::make_unique<play_games_library>());
