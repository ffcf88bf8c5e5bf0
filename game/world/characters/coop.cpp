// Coop, Sean's dog. He sleeps wherever Sean is, and wakes when somebody looks into his head.
#include "game/state/state.h"
#include "game/world/characters/talkable.h"

namespace {

constexpr talkable_facts how_he_answers{.at_its_right = {0, 250}, .at_its_left = {-250, 0}, .spot_right = -130, .spot_left = -130,
                                        .minds_others = true, .focus_y = -120, .prompt_y = -30, .glows = 2};

struct obj_coop_sleep : obj_talkable {
    enum { sleeps, is_to_wake, awake = 5 };

    int mode = sleeps;

    obj_coop_sleep() : obj_talkable(how_he_answers) {}

    void create() override {
        sprite_index = spr_coop_sleep_woods;
        shadow = 0;
    }
    void on_alarm(int) override { open_eyes(); }
    void step() override {
        obj_talkable::step();
        if (mode == is_to_wake) open_eyes();
    }

protected:
    int scene() override {
        constexpr std::array by_acquaintance{602, 603, 604};           // state.coop
        const bool is_new_outside = !state.coop && stage.current_room() == room_cliffs;
        return is_new_outside ? 729 : by_acquaintance[std::clamp(state.coop, 0, 2)];
    }

private:
    void open_eyes() {
        image_index = mode;
        if (++mode < awake) alarm[0] = 3;
    }
};
const kind_entry<obj_coop_sleep, obj_talkable> coop_sleep{"obj_coop_sleep", {{"mode", &obj_coop_sleep::mode}}};

}  // namespace
