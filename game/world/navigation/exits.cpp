// The ways out of every place: to the street, after a question. Whoever says no stays where he is.
#include "game/dialogue/dialoge.h"
#include "game/state/state.h"
#include "game/world/characters/walk_to.h"
#include "game/world/navigation/hotspot.h"

namespace {

enum : int { no_warrant = -1 };

struct exit_facts {
    hotspot_facts place;
    int warrant = no_warrant;       // houses that can be searched
    int question = 163;             // the scene that asks; searches have their own
};

constexpr exit_facts exits[] = {
    {{.kind = "obj_bar_exit", .lit = SIGNS(bar_exit), .windows = {{{1, -280, 150}}}, .stands_at = -60}},
    {{.kind = "obj_cadehouse_exit", .lit = SIGNS(cadehouse_exit), .windows = {{{0, -100, 150}}}, .depth = 299}, warrant_cade_house},
    {{.kind = "obj_caravan_exit", .lit = SIGNS(caravan_exit), .windows = {{{0, -150, 150}}}, .stands_at = -60}, warrant_caravan},
    {{.kind = "obj_clearing_exit", .lit = SIGNS(clearing_exit), .windows = {{{0, -150, 150}}}}},
    {{.kind = "obj_cliffs_exit", .lit = SIGNS(cliff_exit), .windows = {{{0, -150, 150}}}}},
    {{.kind = "obj_garden_exit", .lit = SIGNS(garden_exit), .windows = {{{0, -100, 250}}}}},
    {{.kind = "obj_giftshop_exit", .lit = SIGNS(roomexit), .windows = {{{0, -200, 150}}}, .minds_others = true, .depth = 0}},
    {{.kind = "obj_goodmanhouse_exit", .lit = SIGNS(goodmanhouse_exit), .windows = {{{0, -100, 150}}},
      .depth = 299}, warrant_goodman_house},
    {{.kind = "obj_hostel_exit", .lit = SIGNS(hostel_exit), .windows = {{{0, -100, 150}}}, .depth = 299}},
    {{.kind = "obj_lilys_exit", .lit = SIGNS(lilys_frontdoor_exit), .windows = {{{0, -100, 150}}}, .depth = 299}},
    {{.kind = "obj_overlook_exit", .lit = SIGNS(overlook_exit), .windows = {{{0, -150, 150}}}}},
    {{.kind = "obj_policestation_exit", .lit = SIGNS(policestation_exit), .windows = {{{0, -300, 300}}}, .minds_others = true,
      .depth = 299}, no_warrant, 50},
    {{.kind = "obj_seanhouse_exit", .lit = SIGNS(seanhouse_exit), .windows = {{{0, -100, 150}}}, .depth = 299}, warrant_seans_house},
    {{.kind = "obj_sucohouse_exit", .lit = SIGNS(sucohouse_exit), .windows = {{{0, -100, 150}}},
      .stands_at = -60}, warrant_suco_house},
    {{.kind = "obj_treehouse_exit", .lit = SIGNS(treehouse_exit), .windows = {{{0, -150, 150}}}}},
};

struct obj_exit : obj_hotspot {
    explicit obj_exit(const exit_facts& e) : obj_hotspot(e.place), leads_out(e) {}

protected:
    void act() override;
    const exit_facts& leads_out;
};
const kind_entry<obj_exit, obj_hotspot> exit_kind{"obj_exit"};
const hotspot_kinds<obj_exit> kinds(exits);

void obj_exit::act() {
    const bool searching = leads_out.warrant != no_warrant && state.knowledge[leads_out.warrant] == warrant::search_under_way;
    stop_quorvin();
    state.inspect = busy::hears_remark;
    play_scene(searching ? 630 : leads_out.question);
}

}  // namespace
