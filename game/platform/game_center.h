// Game Center, the service of the tablet build.
#pragma once

#include "game/platform/backend.h"

// The calls of its library that the game needs; see play_games.h. Answers:
//   type GameCenter_Authenticate: success
//   type GameCenter_Achievement_Report: success, achievement_id
struct game_center_library {
    virtual ~game_center_library() = default;
    virtual bool is_authenticated() const { return false; }
    virtual void authenticate() {}                     // is answered, perhaps after asking the player
    virtual void report_achievement(const std::string&, double /*percent*/) {}      // is answered
    virtual void show_achievements() {}
    virtual void ask_for_review() {}
    virtual void update() {}                           // once a frame
};

std::unique_ptr<store_backend> game_center_store(std::unique_ptr<game_center_library> library);
