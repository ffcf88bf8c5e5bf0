// Stairs, ladders and passages between the rooms of a house. They cost nothing and ask nothing; two are closed at times.
#include "game/dialogue/dialoge.h"
#include "game/shell/loader.h"
#include "game/state/state.h"
#include "game/world/characters/walk_to.h"
#include "game/world/navigation/hotspot.h"

namespace {

struct passage_facts {
    hotspot_facts place;
    room leads_to;
    std::array<note, 4> notes;
    sound heard = sound_stairs;
    bool ends_music = true;                                 // on the first night
};

// A house's stairs tell both floors.
constexpr std::array<note, 4> cade_stairs(int node, int dir) {
    return {{{&state.cadehousefirstfloor[0], 0}, {&state.cadehousegroundfloor[0], 2}, {&state.hostnode, node}, {&state.hostdir, dir}}};
}
constexpr std::array<note, 4> seans_stairs{{
    {&state.seanhousefirstfloor[0], 1}, {&state.seanhousegroundfloor[0], 2}, {&state.hostnode, 0}, {&state.hostdir, -1}}};
constexpr std::array<note, 4> suco_stairs{{
    {&state.sucohousefirstfloor[0], 2}, {&state.sucohousegroundfloor[0], 2}, {&state.hostnode, 0}, {&state.hostdir, -1}}};

constexpr passage_facts passages[] = {
    {{.kind = "obj_hostel_stairs", .lit = SIGNS(hostel_upstairs), .windows = {{{1, -50, 200}}}, .depth = 299},
     room_hostel_firstfloor, {{{&state.hostelfirstfloor[0], 0}}}},
    {{.kind = "obj_hostel_downstairs", .lit = SIGNS(hostel_downstairs), .windows = {{{-1, -100, 450}}}, .minds_others = true,
      .depth = 299},
     room_hostel_lobby, {{{&state.hostellobby[0], 3}}}},
    {{.kind = "obj_standardexit", .lit = SIGNS(standard_exit), .windows = {{{-1, -100, 150}}}},
     room_hostel_firstfloor, {{{&state.hostelfirstfloor[0], 2}}}, sound_normaldoor, false},
    {{.kind = "obj_stairs_exit", .lit = SIGNS(lilys_stairs_exit), .windows = {{{0, -300, 300}}}, .depth = 299},
     room_crimescene1, {{{&state.way_into_murder_room(), 0}}}},
    {{.kind = "obj_cadehouse_stairs", .lit = SIGNS(cadehouse_upstairs), .windows = {{{-1, -100, 80}, {1, -250, -50}}},
      .depth = 299},
     room_cadehouse_firstfloor, cade_stairs(0, -1)},
    {{.kind = "obj_cadehouse_downstairs", .lit = SIGNS(cadehouse_downstair), .windows = {{{-1, 40, 200}, {1, -120, 150}}},
      .minds_others = true, .depth = 299},
     room_cadehouse_groundfloor, cade_stairs(2, 1)},
    {{.kind = "obj_attic_downstairs", .lit = SIGNS(cadehouse_attic_downstairs), .windows = {{{0, -200, 100}}}, .depth = 299},
     room_cadehouse_firstfloor, {{{&state.hostnode, 1}}}},
    {{.kind = "obj_seanhouse_upstairs", .lit = SIGNS(seanhouse_upstairs), .windows = {{{1, -70, 100}, {-1, 20, 250}}},
      .minds_others = true, .depth = 299},
     room_seanhouse_firstfloor, seans_stairs},
    {{.kind = "obj_seanhouse_downstairs", .lit = SIGNS(seanhouse_downstairs), .windows = {{{1, -110, 150}, {-1, 20, 300}}},
      .minds_others = true, .depth = 299},
     room_seanhouse_groundfloor, seans_stairs},
    {{.kind = "obj_sucohouse_stairs", .lit = SIGNS(sucohouse_upstairs), .windows = {{{1, -70, 200}, {-1, 0, 300}}},
      .minds_others = true, .depth = 299},
     room_sucohouse_corridor, suco_stairs},
    {{.kind = "obj_sucohouse_downstairs", .lit = SIGNS(sucohouse_downstairs), .windows = {{{0, -300, 200}}},
      .minds_others = true, .depth = 299},
     room_sucohouse_firstfloor, suco_stairs},
    {{.kind = "obj_sucohouse_garden_entry", .lit = SIGNS(sucohouse_gardendoor), .windows = {{{0, -150, 230}}},
      .minds_others = true, .depth = -299},
     room_sucohouse_garden, {{{&state.sucohousegarden[0], 0}, {&state.sucohousekitchen[0], 1}}}, sound_normaldoor, false},
    {{.kind = "obj_sucohouse_garden_exit", .lit = SIGNS(sucohouse_kitchenentry),
      .windows = {{{1, -200, 50}, {-1, -50, 200}}}, .minds_others = true},
     room_sucohouse_kitchen, {{{&state.sucohousekitchen[0], 1}}}, sound_normaldoor, false},
    {{.kind = "obj_treehouse_ladder_up", .lit = SIGNS(treehouse_int_entry), .windows = {{{0, -200, 200}}}},
     room_treehouse_int, {{{&state.treehouse[3], 1}}}},
    {{.kind = "obj_treehouse_ladder_down", .lit = SIGNS(treehouse_int_exit), .windows = {{{0, -300, 150}}}, .depth = 299},
     room_treehouse, {}},
};

// From the bedroom where Rebecca lies, down to the others. He is to see what there is first, and to talk with Ken.
constexpr passage_facts down_from_the_crimescene{
    {.kind = "obj_crimescene_ff_entry", .lit = SIGNS(crimescene_exit), .windows = {{{1, -300, 100}, {-1, -30, 300}}}, .minds_others = true,
     .depth = 299},
    room_lily_firstfloor, {{{&state.lindafirstfloor[0], 2}}}, sound_stairs, false};
constexpr passage_facts up_to_the_attic{
    {.kind = "obj_cadehouse_atticupstairs", .lit = SIGNS(cadehouse_atticupstairs),
     .windows = {{{-1, -100, 150}, {1, -200, 50}}}, .minds_others = true},
    room_attic, {{{&state.cadehousefirstfloor[0], 1}}}};

struct obj_passage : obj_hotspot {
    explicit obj_passage(const passage_facts& p) : obj_hotspot(p.place), leads(p) {}

protected:
    const passage_facts& leads;

    virtual int refusal() const { return -1; }      // the scene that keeps him here
    void activate() override;
    void arrive() override;
    void act() override;
};
const kind_entry<obj_passage, obj_hotspot> passage{"obj_passage"};
const hotspot_kinds<obj_passage> kinds(passages);

struct obj_crimescene_ff_entry : obj_passage {
    obj_crimescene_ff_entry() : obj_passage(down_from_the_crimescene) {}
    int refusal() const override {
        if (state.murder_room() >= murder_room::body_is_gone) return -1;
        person_record& of_ken = state.person(ken);
        return !of_ken.questioned() ? 45 : of_ken.mind() <= 0 ? 46 : 44;
    }
};
struct obj_cadehouse_atticupstairs : obj_passage {
    obj_cadehouse_atticupstairs() : obj_passage(up_to_the_attic) {}
    int refusal() const override { return state.knowledge[warrant_cade_house] == warrant::search_under_way ? -1 : 316; }
};
const kind_entry<obj_crimescene_ff_entry, obj_passage> crimescene_ff_entry{"obj_crimescene_ff_entry"};
const kind_entry<obj_cadehouse_atticupstairs, obj_passage> cadehouse_atticupstairs{"obj_cadehouse_atticupstairs"};

void obj_passage::activate() {
    if (leads.ends_music && state.murder_room() == murder_room::not_seen) audio.gain(session.music1, 0, 500);
    obj_hotspot::activate();
}

void obj_passage::arrive() {
    if (refusal() < 0) audio.play(leads.heard, 10);
}

void obj_passage::act() {
    if (const int scene = refusal(); scene >= 0) {
        stop_quorvin();
        state.inspect = busy::hears_remark;
        return play_scene(scene);
    }
    for (const note& n : leads.notes)
        if (n.where) *n.where = n.what;
    state.inspect = 0;
    state.wait = 0;
    go_to_room(leads.leads_to);
}

}  // namespace
