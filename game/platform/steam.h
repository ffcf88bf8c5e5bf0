// Steam, the service of the shop's desktop build: it is there from the start, and achievements are all that it does.
#pragma once

#include "game/platform/backend.h"

struct steam_library {
    virtual ~steam_library() = default;
    virtual void update() = 0;                                 // once a frame
    virtual void unlock_achievement(const std::string& id) = 0;
};

std::unique_ptr<store_backend> steam_store(std::unique_ptr<steam_library> library);

// That handheld's system says so to all that it starts.
bool runs_on_steamdeck();
