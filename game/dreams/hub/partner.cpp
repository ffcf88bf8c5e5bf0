// When the partner trains him, he dives into nobody's mind: she stands before the locked doors, and he leaves with her. She has a
// dream of her own, too, and stands there mirrored.
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/talkable.h"

namespace {

constexpr talkable_facts before_the_doors{.scene = 56, .at_its_right = {0, 320}, .at_its_left = {-320, 0}, .spot_right = -230,
                                          .spot_left = -210, .prompt_x = -15, .prompt_y = -270};
constexpr talkable_facts in_her_dream{.scene = 771, .at_its_right = {0, 320}, .at_its_left = {-320, 0}, .spot_right = 210,
                                      .spot_left = 230, .prompt_x = -15, .prompt_y = -270};

bool at_the_doors() { return stage.current_room() == room_3doors; }

struct obj_dreamlinda : obj_talkable {
    obj_dreamlinda() : obj_talkable(at_the_doors() ? before_the_doors : in_her_dream) {}
    void create() override {
        depth = 195;
        image_xscale = at_the_doors() ? 1 : -1;
    }
    void on_alarm(int) override { take_pose(*this, sprite_index, 0, 0); }       // she has let go of him

protected:
    int scene() override {
        constexpr int done_well = 57, plenty = 50;
        return at_the_doors() && state.countdown > plenty && state.freeretry == 1 ? done_well : facts->scene;
    }
};
const kind_entry<obj_dreamlinda, obj_talkable> partner{"obj_dreamlinda"};

}  // namespace
