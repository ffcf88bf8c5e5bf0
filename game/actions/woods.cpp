// The woods, and the ways there.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/effects.h"

namespace {

// Told once: then it stands among the ways into the woods, and a sign says so.
act tells_of(story_flag way, int otherwise_after) {
    return {[=](obj_dialoge& d) {
        if (state.knowledge[way]) return d.go_on_after(otherwise_after);
        state.knowledge[way] = 1;
        const instance* he = first_figure("obj_quorvin");
        if (he) stage.create<obj_new_path>(he->x + 300, he->y, -999.);
    }, {{otherwise_after + 1}}};
}

const action_chapter woods{
    {762, {learns_topic(topic::woods)}},
    {759, {learns_topic(topic::framed_photograph)}},
    {775, {learns_topic(topic::five_friends)}},
    {786, {finds_item(thing::photograph)}},
    {785, {finds_item(thing::lighter)}},
    {760, {finds_item(thing::ring)}},
    {761, {finds_item(thing::cassette)}},
    {797, {finds_item(thing::cartridge)}},
    {867, {tells_of(way_to_treehouse, 21)}},
    {871, {tells_of(way_to_overlook, 8)}},
    // Adam at the cliffs looks at what he holds, and away.
    {798, {person_poses(look_of::adam, spr_adam_woods, spr_adam_woods, {.speed = 0}, -1)}},
    {799, {does([] {
        for (obj_npc* p : stage.all<obj_npc>())
            if (p->character == look_of::adam) p->image_index = 0, p->image_speed = .2, p->alarm[obj_npc::pose_goes_on] = 18;
    }), wait(110)}},
};

}  // namespace
