// The banner over a mind that has been surfed. It counts what has been achieved, and opens the dreams behind it.
#include "game/mindsurf/dive.h"
#include "game/mindsurf/system.h"
#include "game/platform/store.h"
#include "game/state/state.h"

namespace {

void collect_achievements() {
    using namespace achievement;
    constexpr int by_subject[]{surfed_ken, 0, 0, 0, 0, 0, surfed_josh, surfed_adam, surfed_zozi, surfed_eliot, surfed_olivia, surfed_sean,
        surfed_cat, surfed_robin, surfed_paul, surfed_benji, surfed_alex, surfed_zach, surfed_reuben, surfed_coop, 0, 0, 0};
    enum { medium = 2, hard = 3 };
    if (const int surfed = by_subject[state.whose_mind()]) scr_store_collect_achievement(surfed);
    const surf_run* run = surfing();
    if (run && run->autocomplete) scr_store_collect_achievement(sprinted_to_the_goal);
    if (session.difficulty >= medium) scr_store_collect_achievement(surfed_hard_mind);
    if (session.difficulty == hard) scr_store_collect_achievement(surfed_hardest_mind);
}

struct obj_surfed : instance {
    void create() override {
        depth = -2000, sprite_index = spr_surfed, image_speed = .25, alarm[0] = 120;
        audio.play(sound_surfed, 10);
    }
    void step() override {
        constexpr int rests = 10;
        if (image_index >= rests) image_index = rests, image_speed = 0;
    }
    void on_alarm(int) override { collect_achievements(), enter_dreams(); }
    void draw() override {}
    void draw_end() override { draw_self(); }
};
const kind_entry<obj_surfed> surfed{"obj_surfed"};

}  // namespace
