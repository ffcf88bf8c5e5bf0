// PlayStation 5, the service of the console build: trophies, and cards that tell what to do next, from which the game can be
// started.
#pragma once

#include "game/platform/backend.h"

#include <vector>

// The calls of the console that the game needs. Its events go to scr_store_system_async():
//   type gamepad discovered: pad_index;   type game_intent: intent_type, intent_data
struct playstation_library {
    virtual ~playstation_library() = default;
    virtual void load_modules() {}
    virtual void update() {}                                    // once a frame: the services,
    virtual void update_error_dialog() {}                       // and what they have to say
    virtual int gamepad_slots() const { return 0; }
    virtual bool gamepad_connected(int) const { return false; }
    virtual void begin_trophies(int /*pad*/) {}
    virtual void ask_for_restrictions(int /*pad*/) {}
    virtual void unlock_trophy(int) {}
    virtual void post(const std::string& /*event*/, const flat_record&, const std::vector<std::string>& /*available*/ = {}) {}
};

std::unique_ptr<store_backend> playstation_store(std::unique_ptr<playstation_library> library);
