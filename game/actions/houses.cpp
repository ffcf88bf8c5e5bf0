// At the doors of the town, and behind them: who rings, who greets, and what a search warrant opens.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/platform/store.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/entries.h"
#include "game/world/navigation/hotspot.h"

namespace {

// --- a warrant at the door: the busy marker names it --------------------------------------------------------------------

obj_entry* door() { return dynamic_cast<obj_entry*>(first_figure(state.inspect.kind_name)); }

bool it_stays_shut() { return !stage.leaving() && (!door() || !door()->may_still_open()); }

// Nobody likes his house searched; two will never speak to the detective again.
void take_search_amiss(int permit) {
    struct house { int permit; std::vector<person_code> cooler; person_code outraged = nobody; };
    static const house houses[] = {
        {warrant_suco_house, {benji, alex}}, {warrant_cade_house, {zozi, eliot, reuben}}, {warrant_seans_house, {olivia}, sean},
        {warrant_caravan, {josh}}, {warrant_goodman_house, {zozi}, robin},
    };
    for (const house& h : houses) {
        if (h.permit != permit) continue;
        for (person_code who : h.cooler) state.person(who).cooperation() = std::min(state.person(who).cooperation(), takes_it_amiss);
        if (h.outraged != nobody) state.person(h.outraged).cooperation() = speaks_no_more;
    }
}

void use_warrant() {
    obj_entry* it = door();
    if (!it) return;
    it->open_after(1);
    state.knowledge[it->permit()] = warrant::search_under_way;
    take_search_amiss(it->permit());
    int steps = 0;
    for (int house = warrant_suco_house; house <= warrant_goodman_house; ++house) steps += state.knowledge[house];
    if (steps > 10) scr_store_collect_achievement(achievement::four_houses_searched);
}

// Why nobody opens, as far as the detective can know.
person_code behind_the_door() {
    const auto* he = stage.first<obj_quorvin>();
    const auto* it = he ? stage.nearest<obj_entry>(he->x, he->y) : nullptr;
    return it ? it->resident() : nobody;
}
bool is_with_us() { return behind_the_door() != nobody && state.currentlyincell == behind_the_door(); }
// Once Eliot has come home, he goes down to see his father.
bool is_with_his_father() { return behind_the_door() == zozi && is_with_us() && state.day >= 4; }
bool wants_no_visit() {
    return behind_the_door() != nobody && !is_with_us() && state.person(behind_the_door()).cooperation() <= speaks_no_more;
}

const action_chapter at_the_door{
    {960, {go_on_at(10, is_with_us), go_on_at(20, wants_no_visit), go_on_at(30, is_with_his_father)}},
    {747, {does(use_warrant), last(it_stays_shut)}},
    {748, {does([] { if (obj_entry* it = door()) it->wait_for_resident(); }), last(it_stays_shut)}},     // just rings
    {782, {play(sound_kicking_in_door, 10), wait(140)}},
};

// --- greetings -------------------------------------------------------------------------------------------------------------

condition sean_is_dead() { return [] { return state.knowledge[sean_found_dead] != 0; }; }
condition sean_lives() { return [] { return !state.knowledge[sean_found_dead]; }; }

act zozi_poses(sprite left, sprite right, sprite later_left, sprite later_right, int ends, int goes_on, int goes_on_too = -1) {
    return {[=](obj_dialoge& d) {
        person_poses(look_of::zozi, left, right, {}, ends, goes_on, goes_on_too).run(d);
        person_poses(look_of::zozi_later, later_left, later_right, {}, ends, goes_on, goes_on_too).run(d);
    }};
}
act olivia_poses(sprite left, sprite right, sprite crying_left, sprite crying_right, int ends, int goes_on = -1, int goes_on_too = -1) {
    return {[=](obj_dialoge& d) {
        person_poses(look_of::olivia, left, right, {}, ends, goes_on, goes_on_too).run(d);
        person_poses(look_of::olivia_crying, crying_left, crying_right, {}, ends, goes_on, goes_on_too).run(d);
    }};
}

const action_chapter cade_house{
    {492, {zozi_poses(spr_zozi_og_cross_left, spr_zozi_og_cross_right, spr_zozi_ng_cross_left, spr_zozi_ng_cross_right, 214, 180, 39)}},
    {493, {zozi_poses(spr_zozi_og_comeon_left, spr_zozi_og_comeon_right, spr_zozi_ng_comeon_left, spr_zozi_ng_comeon_right, 47, 24)}},
    {494, {go_on_after(24)}},
    {495, {go_on_after(40, [] { return state.day == 3; }), go_on_after(44, [] { return state.day > 3 && state.eliot_at_home(); }),
           go_on_after(48, [] { return state.day > 3 && !state.eliot_at_home(); })}},
    {496, {go_on_after(52, [] { return state.reuben_in_cell() == 1; }), go_on_after(56, [] { return state.reuben_in_cell() != 1; })}},
    {499, {until_somebody_arrives()}},
};

const action_chapter seans_house{
    {569, {olivia_poses(spr_olivia_n_arms_left, spr_olivia_n_arms_right, spr_olivia_c_arms_left, spr_olivia_c_arms_right, 107, 74, 34), wait(25)}},
    {570, {olivia_poses(spr_olivia_n_idle_left, spr_olivia_n_idle_right, spr_olivia_c_idle_left, spr_olivia_c_idle_right, 12), wait(10)}},
    {571, {go_on_after(27, sean_is_dead())}},
    {572, {go_on_after(38)}},
    {573, {go_on_after(55, sean_lives())}},
    {574, {go_on_after(66, [] { return state.sean_at_home() != 0; })}},
    {680, {until_somebody_arrives()}},                       // the resident has come to the door
};

const action_chapter goodman_and_suco_house{
    {610, {play(sound_fall, 10)}},
    {647, {go_on_after(17, sean_is_dead())}},
    {648, {go_on_after(20)}},
    {649, {go_on_after(39, [] { return !is_home(alex); })}},
    {650, {go_on_after(43)}},
};

// --- the staff room of the hostel ------------------------------------------------------------------------------------------

void staff_room_opens() {
    for (instance* it : std::vector(figures("obj_lockedstaffdoor"))) {
        add_figure("obj_normaldoor", it->x, it->y, "Back", {{"mode", obj_hotspot::walks_over}});
        stage.destroy(*it);
    }
    state.knowledge[unlocked_hostel_staff_room] = 1;
}

bool he_goes_through() {
    const auto& doors = figures("obj_normaldoor");
    return stage.leaving() || std::any_of(doors.begin(), doors.end(), [](instance* it) {
        return dynamic_cast<obj_hotspot&>(*it).mode != obj_hotspot::idle;
    });
}

const action_chapter hostel{
    {427, {does([] { stage.write<obj_quorvin>(&obj_quorvin::image_speed, .2); audio.play(sound_grab, {.priority = 5, .pitch = .8}); }), wait(18)}},
    {428, {does(staff_room_opens), last([] { return !he_goes_through(); })}},
    {433, {learns(knows_of_road_trip)}},
};

}  // namespace
