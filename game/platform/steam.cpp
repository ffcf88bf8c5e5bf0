#include "game/platform/steam.h"

#include "engine/log.h"
#include "game/platform/store.h"

#include <cstdlib>

namespace {
class steam : public store_backend {
public:
    explicit steam(std::unique_ptr<steam_library> l) : library(std::move(l)) {}
    std::string_view id_table() const override { return "steam"; }
    void start() override { online.is_store_initialized = true; }
    void tick() override { library->update(); }
    void collect_achievement(int, const std::string& id) override {
        log_line("achievement: " + id);
        library->unlock_achievement(id);
    }

private:
    std::unique_ptr<steam_library> library;
};
}  // namespace

std::unique_ptr<store_backend> steam_store(std::unique_ptr<steam_library> library) { return std::make_unique<steam>(std::move(library)); }

bool runs_on_steamdeck() {
    const char* said = std::getenv("SteamDeck");
    return said && std::string_view(said) == "1";
}
