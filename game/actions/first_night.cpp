// The tutorial night: the street, the house and the murder room.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/loader.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"

namespace {

double where_he_stands() { return stage.read<obj_quorvin>(&obj_quorvin::x, 0); }

// Back inside the stretch of street that he may walk.
act he_turns_back_from(const char* barrier, double inwards) {
    return he_walks_to([=] {
        const instance* it = first_figure(barrier);
        return it ? it->x + inwards : where_he_stands();
    });
}

void body_has_been_seen() {
    state.wait = 1;
    hang(curtain::none);
    state.murder_room() = murder_room::body_lies_there;
}

void ken_comes_in() {
    state.inspectionlocked = 0;
    auto* he = stage.create<obj_npc>(2240, stage.read<obj_quorvin>(&obj_quorvin::y, 650), "Back");
    he->character = look_of::ken, he->dir = to_the_left;
}

// The day doesn't end before Ken has been questioned, his mind seen and both of its topics talked about.
constexpr int talk_with_ken = 22, look_into_his_mind = 19;
void more_time_for_ken(obj_dialoge& d) {
    person_record& his = state.person(ken);
    stage.write<obj_quorvin>(&obj_quorvin::control, 1);
    state.wait = 1;
    if (!his.questioned()) state.time = 24, d.go_to(talk_with_ken);
    else if (his.mind() <= 0) state.time = 20, d.go_to(look_into_his_mind);
    else if (!his.asked(topic::vomit) || !his.asked(topic::footprints)) state.time = 12, d.go_to(talk_with_ken);
}

void day_ends() {
    state.tutorial[lesson::day_is_over] = 1;
    state.murder_room() = murder_room::body_is_gone;
    state.way_into_murder_room() = 0;
    audio.play(sound_stairs, 10);
    woods_are_left();
    searches_are_over();
    state.inspect = 0, state.wait = 0;
    state.inspectionlocked = 0;
    go_to_room(room_onehourlater);
}

bool writing_means_nothing() { return !state.knowledge[saw_writing_on_trash_note] || state.person(sean).mind() != 0; }

const action_chapter street{
    {321, {he_turns_back_from("obj_letsnotgothisway_left", 90), until_he_arrives()}},
    {322, {he_turns_back_from("obj_letsnotgothisway_right", -90), until_he_arrives()}},
    {324, {figure_poses("obj_justeen", spr_justine_glasses, {.speed = .5}, 36), wait(25)}},
    {325, {open_card(8)}},
};

const action_chapter case_file{                              // cards about it
    {916, {open_card(26)}},
    {917, {open_card(27)}},
};

const action_chapter body{                                   // in this order
    {315, {he_walks_to([] { return 536; }), both_walk_slowly(true), wait(60)}},
    {316, {memory_flash(1), wait(120)}},
    {317, {memory_flash(2), wait(120)}},
    {318, {memory_flash(3), until_he_arrives()}},
    {319, {both_walk_slowly(false), does(body_has_been_seen)}},
    {320, {he_stands(), does(ken_comes_in), open_card(11)}},
};

constexpr int last_day_for_two_evenings = 3;                 // so long the partner needs for a password, and on Saturday she begins nothing

const action_chapter clues{
    {328, {{[](obj_dialoge& d) {
        constexpr int rebeccas_computer = 25;
        audio.play(sound_searchingstuff, 10);
        if (d.scene_trigger == rebeccas_computer) state.lindatask[0] = 1;
        d.wait(80);
    }}}},
    {974, {go_on_at(21, [] { return state.day > last_day_for_two_evenings; })}},
    {331, {go_on_after(15, writing_means_nothing, 24), go_on_after(12, writing_means_nothing, 30)}},     // calendar, trash can
    {333, {go_on_after(6, [] { return !state.knowledge[saw_wet_floor]; })}},
    {337, {go_on_after(11, [] { return !state.knowledge[saw_sleeping_pills]; })}},
    {332, {learns(saw_wet_floor)}},
    {334, {learns(saw_writing_on_trash_note)}},
    {335, {learns(saw_writing_in_calendar)}},
    {336, {learns(saw_sleeping_pills)}},
    {338, {learns(looked_into_wardrobe)}},
};

const action_chapter ken_and_the_end{
    {339, {he_walks_to([] { return 1419; }), partner_follows(true), people_walk_to(1694)}},
    {342, {{more_time_for_ken, {{talk_with_ken}, {look_into_his_mind}}}}},
    {343, {does([] { state.wait = 0; }), he_stands(), wait(20)}},
    {344, {{[](obj_dialoge& d) { if (state.person(ken).questioned() != 2) open_card(15).run(d); }}}},
    {347, {does(day_ends), until_room_is_left()}},
    {348, {set("obj_crimescene_ff_entry", "mode", 0)}},      // the stairs answer again
    {903, {does([] { for (obj_npc* p : stage.all<obj_npc>()) p->highlight = obj_npc::dark; })}},    // so do people
};

}  // namespace
