// Ken's dreams.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"
#include "game/world/characters/npc.h"

namespace {

void ken_vomits() {
    if (settings.speechsounds == 1 || settings.speechsounds == 3) audio.play(sound_typewriter_puke, 10);
    if (settings.speechsounds >= 2) audio.play(snippet_kenneth_puke, 10);
}

struct obj_vomit : instance {};
const kind_entry<obj_vomit> vomit{"obj_vomit"};

void it_lies_there() {
    if (const auto* he = stage.first<obj_npc>()) stage.create<obj_vomit>(he->x, he->y, "Back");
}

void he_takes_his_mop() {
    if (!first_figure("obj_dream_ken_mop")) add_figure("obj_dream_ken_mop", 0, 0, "Instances");
}

void music_turns_dark() {
    if (session.remember) return;
    session.music2 = audio.play(music_kentruth_b, {.priority = 1, .loop = true, .gain = 0});
    audio.gain(session.music1, 0, 3000);
    audio.gain(session.music2, settings.musicgain, 3000);
}

void killer_swells() {
    set_figures("obj_killer", "mode", 2);
    show_figures("obj_killer", spr_dream_killer_bloat, {.speed = .25});
    audio.play(sound_bloat, 10);
    add_figure("obj_ken_unc_spawner", 0, 0, "Behind");
    if (session.remember) return;
    audio.stop(session.music1);
    session.music1 = audio.play(music_kenunc_b, {.priority = 1, .gain = settings.musicgain});
}

void killer_throws_gun() {
    set_figures("obj_killer", "mode", 3);
    set_figures("obj_killer", "counter", 0);
    show_figures("obj_killer", spr_dream_killer_bloat, {.frame = 10, .speed = 0});
    add_figure("obj_gun", 1153, 731, "Front");
}

act ken_slides(double speed) {
    return does([=] { stage.write<obj_npc>(&obj_npc::hspeed, speed); });
}

const action_chapter truth{
    {215, {he_appears(1537, 835, to_the_left)}},
    {201, {people_walk_to(1000)}},
    {202, {people_pose(spr_ken_dreams_panic1, {.speed = .25}), wait(10)}},
    {203, {people_pose(spr_ken_dreams_panic2, {}), wait(30)}},
    {212, {people_pose(spr_ken_dreams_panic1, {.frame = 2.75, .speed = -.25}), wait(10)}},
    {204, {people_walk_to(800, 4.5)}},
    {205, {people_walk_to(597, 3.5)}},
    {213, {does(he_takes_his_mop), people_walk_to(750, 6)}},
    {214, {people_walk_to(630, 6)}},
    {206, {does([] { stage.write<obj_npc>(&obj_npc::x, 597); }), people_pose(spr_ken_dream_sick, {}), wait(13)}},
    {207, {people_pose(spr_ken_dream_sick, {.frame = 2, .speed = 0}), wait(90)}},
    {208, {people_pose(spr_ken_dream_sick, {.frame = 2}), wait(13)}},
    {209, {people_pose(spr_ken_dream_sick, {.frame = 5, .speed = 0}), wait(30)}},
    {210, {does(ken_vomits), people_pose(spr_ken_dream_puke, {.speed = .25}), wait(58)}},
    {211, {does(it_lies_there), people_pose(spr_ken_dream_sick, {.frame = 3, .speed = 0}), wait(60)}},
    {216, {does(music_turns_dark)}},
    {217, {set("obj_dream_ken_prints", "mopped", 1), people_walk_to(860, 6)}},
};

const action_chapter uncertainty{
    {309, {he_appears(1636, 812, to_the_left)}},
    {302, {people_pose(spr_dream_ken_unc_shaking, {.speed = .25}), wait(30)}},
    {303, {set("obj_killer", "mode", 1)}},
    {304, {does(killer_swells), wait(48)}},
    {305, {does(killer_throws_gun), ken_slides(7), people_pose(spr_dream_ken_unc_falling, {.speed = .25}), wait(18)}},
    {306, {ken_slides(0), people_pose(spr_dream_ken_unc_falling, {.frame = 4, .speed = 0}), wait(90)}},
    {307, {people_pose(spr_dream_ken_unc_falling, {.frame = 5, .speed = 0}), wait(3)}},
    {308, {people_pose(spr_dream_ken_unc_curl, {}), wait(130)}},
    {345, {exit_portal(1698)}},
};

const action_chapter lie{
    {312, {he_appears(400, 807, to_the_right)}},
};

}  // namespace
