#include "game/shell/texture_tables.h"

#include "engine/art/catalogue.h"
#include "game/state/people.h"
#include "game/state/state.h"

namespace {

// --- what is needed at times only ----------------------------------------------------------------------------------------

bool first_day() { return state.day == 1; }
bool fourth_day() { return state.day == 4; }
bool day_of_the_arrest() { return state.day == 5; }
bool day_after() { return state.day > 5; }
bool eliot_at_home() { return state.day >= 4; }

// Nobody has found him yet, but this may be the visit on which it happens.
bool sean_lies_in_the_street() {
    const bool may_be_found = !state.seans_body_found() && !state.sean_is_safe();
    return state.day == 3 && (state.knowledge[sean_found_dead] || may_be_found);
}
bool somebody_lies_in_the_street() { return sean_lies_in_the_street() || day_after(); }
bool kenneth_in_the_street() { return first_day() || sean_lies_in_the_street() || day_of_the_arrest(); }

// --- who is there --------------------------------------------------------------------------------------------------------

template <std::size_t n> std::string_view pick_group(const std::array<std::string_view, n>& of, int number) {
    return number >= 0 && number < static_cast<int>(n) ? of[number] : "";
}

// By person code; those without one stand nowhere but at home.
constexpr std::array<std::string_view, person_count> groups_in_town{"world_kenneth", "world_characters", "word_zozi", "world_eliot",
    "world_characters", "world_robin", "world_characters", "world_benji", "", "", "", "world_olivia", ""};

std::string_view group_of_arrested() { return pick_group(groups_in_town, state.currentlyarresting); }
std::string_view group_of_prisoner() { return pick_group(groups_in_town, state.currentlyincell); }

std::string_view group_of_interrogation() {
    constexpr std::array<std::string_view, person_count + 1> groups{"inter_ken", "inter_sean", "inter_zozi", "inter_eliot", "inter_paul",
        "inter_robin", "inter_adam", "inter_benji", "inter_alex", "inter_zach", "inter_reuben", "inter_olivia", "inter_josh", "final_int"};
    const int who = state.interrogate_person;
    if (who == zozi && state.knowledge[sean_found_dead]) return "inter_zozi_ng";
    if (who == alex && state.alex_towel) return "inter_alex_towel";
    if (who == olivia && state.olivia_crying) return "inter_olivia_cry";
    return pick_group(groups, who);
}
std::string_view group_of_interrogation_intro() {
    return state.interrogate_person == final_confrontation ? "inter_intro_final" : "inter_intro";
}

// Whose mind it is, by the subject of the dive.
std::string_view group_of_mind() {
    constexpr std::array<std::string_view, 23> groups{"world_kenneth", "bsintro_dadar", "bsintro_dadar", "bsintro_dadar", "bsintro_dadar",
        "bsintro_dadar", "bsintro_josh", "bsintro_adam", "word_zozi", "world_eliot", "world_olivia", "bsintro_sean", "bsintro_cat",
        "bsintro_robin", "bsintro_paul", "world_benji", "bsintro_alex", "bsintro_zach", "bsintro_reuben", "bsintro_coop", "word_zozi",
        "word_zozi", "word_zozi"};
    return pick_group(groups, state.whose_mind());
}

// --- the rooms -----------------------------------------------------------------------------------------------------------

// A group by its name, perhaps only at times, or one that is chosen when it is needed.
struct group_entry {
    std::string_view name;
    bool (*when)() = nullptr;
    std::string_view (*chosen)() = nullptr;

    constexpr group_entry() = default;
    constexpr group_entry(const char* name, bool (*when)() = nullptr) : name(name), when(when) {}
    constexpr group_entry(std::string_view (*chosen)()) : chosen(chosen) {}

    std::string_view now() const { return chosen ? chosen() : when && !when() ? "" : name; }
};

enum room_mark { town = 1, dream = 2, leaves_minds = 4, keeps_all = 8, drops_preloaded = 16 };

constexpr const char* groups_of_town[]{"main_ui", "notes_tutorials", "inventory", "notes", "world_quorvin_and_dadar", "world_basic",
    "world_characters"};

struct row {
    room where;
    int marks;
    group_entry groups[13];
};
// clang-format off
constexpr row rows[] = {
    {room_logos, 0, {"logos"}},
    {room_endofdemo, 0, {"mainmenu", "main_ui", "fonts", "notes", "logos"}},
    {room_endscreen, 0, {"main_ui", "fonts", "logos"}},
    {room_title, 0, {"title", "mainmenu", "main_ui", "fonts", "notes", "world_quorvin_and_dadar", "world_basic",
        "world_characters"}},
    {room_loading, 0, {"title", "mainmenu", "main_ui", "fonts", "notes", "world_quorvin_and_dadar", "world_basic",
        "world_characters"}},
    {room_pause_menu, keeps_all, {}},
    {room_notes, keeps_all, {"topics", "stuff"}},
    {room_inventory, keeps_all, {"topics", "stuff"}},
    {room_car_scene_intro, 0, {"carscene_intro", "car"}},
    {room_car_scene, town, {"car"}},
    {room_street, town | leaves_minds, {"street", "street_back", "street_front", {"world_josh_and_marry", first_day},
        {"world_kenneth", kenneth_in_the_street}, {"sean_muder", sean_lies_in_the_street},
        {"discovery_base", somebody_lies_in_the_street}, {"world_eliot", fourth_day},
        {"arrest_menu", day_of_the_arrest}, {"street_badend", day_after}}},
    {room_cadehouse_firstfloor, town | leaves_minds, {"word_zozi", "cadehouse_ff_front", "cadehouse_ff_inspect",
        "cadehouse_ff_back"}},
    {room_cadehouse_groundfloor, town | leaves_minds, {"word_zozi", "cadehouse_gf_front", "cadehouse_gf_inspect",
        "cadehouse_gf_back", {"world_eliot", eliot_at_home}}},
    {room_cadehouse_bathroom, town | leaves_minds, {"word_zozi", "cadehouse_bath"}},
    {room_cadehouse_eliotsroom, town | leaves_minds, {"word_zozi", "cadehouse_eliot"}},
    {room_cadehouse_gabesroom, town | leaves_minds, {"word_zozi", "cadehouse_zozi"}},
    {room_attic, town | leaves_minds, {"word_zozi", "cadehouse_attic_back", "cadehouse_attic_front"}},
    {room_sucohouse_alexs_room, town | leaves_minds, {"world_benji", "sucohouse_alex"}},
    {room_sucohouse_zachs_room, town | leaves_minds, {"world_benji", "sucohouse_zach"}},
    {room_sucohouse_guestsbathroom, town | leaves_minds, {"world_benji", "sucohouse_gb"}},
    {room_sucohouse_benjis_room, town | leaves_minds, {"world_benji", "sucohouse_benji"}},
    {room_sucohouse_firstfloor, town | leaves_minds, {"world_benji", "sucohouse_ff_back", "sucohouse_ff_inspect",
        "sucohouse_ff_front"}},
    {room_sucohouse_corridor, town | leaves_minds, {"world_benji", "sucohouse_corridor_back", "sucohouse_corridor_inspect"}},
    {room_sucohouse_kitchen, town | leaves_minds, {"world_benji", "sucohouse_kitchen"}},
    {room_sucohouse_bathroom, town | leaves_minds, {"world_benji", "sucohouse_bathroom"}},
    {room_sucohouse_garden, town | leaves_minds, {"world_benji", "sucohouse_garden"}},
    {room_treehouse, town | leaves_minds, {"woods_treehouse"}},
    {room_treehouse_int, town | leaves_minds, {"woods_treehouse_int"}},
    {room_clearing, town | leaves_minds, {"woods_clearing"}},
    {room_cliffs, town | leaves_minds, {"woods_cliffs"}},
    {room_overlook, town | leaves_minds, {"woods_overlook"}},
    {room_hostel_lobby, town | leaves_minds, {"hostel_lobby_back", "hostel_lobby_front"}},
    {room_hostel_staffroom, town | leaves_minds, {"hostel_staffroom_back"}},
    {room_hostel_bedrooms, town | leaves_minds, {"hostel_bedroom_back", "hostel_bedroom_front", "world_characters"}},
    {room_hostel_shower, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front", "hostel_toilets_back"}},
    {room_hostel_toilet2, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front", "hostel_toilets_back"}},
    {room_hostel_toilet1, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front", "hostel_toilets_back"}},
    {room_hostel_stafftoilet, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front", "hostel_toilets_back"}},
    {room_hostel_bathhallway, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front"}},
    {room_hostel_firstfloor, town | leaves_minds, {"hostel_hallway_back", "hostel_hallway_front"}},
    {room_hostel_kitchen, town | leaves_minds, {"hostel_kitchen_back", "hostel_kitchen_front"}},
    {room_rozozozadhotel, leaves_minds | drops_preloaded, {"rozozozad_hotel"}},
    {room_caravan, town | leaves_minds, {"caravan"}},
    {room_intherocks, town | leaves_minds, {"bar_back", "bar_inspect"}},
    {room_seanhouse_groundfloor, town | leaves_minds, {"world_olivia", "seanhouse_gf_back", "seanhouse_gf_inspect",
        "seanhouse_gf_front"}},
    {room_seanhouse_kitchen, town | leaves_minds, {"world_olivia", "seanhouse_kitchen"}},
    {room_seanhouse_firstfloor, town | leaves_minds, {"world_olivia", "seanhouse_ff_back", "seanhouse_ff_inspect"}},
    {room_seanhouse_bathroom, town | leaves_minds, {"world_olivia", "seanhouse_bathroom"}},
    {room_seanhouse_bedroom, town | leaves_minds, {"world_olivia", "seanhouse_bedroom"}},
    {room_giftshop, town | leaves_minds, {"giftshop", "world_josh_and_marry"}},
    {room_goodmanhouse_groundfloor, town | leaves_minds, {"goodmanhouse_gf_back", "goodmanhouse_gf_inspect",
        "goodmanhouse_gf_front", "world_robin", "world_characters"}},
    {room_goodmanhouse_bathroom, town | leaves_minds, {"goodmanhouse_bathroom"}},
    {room_goodmanhouse_bedroom, town | leaves_minds, {"goodmanhouse_bedroom"}},
    {room_lily_firstfloor, leaves_minds, {"main_ui", "notes_tutorials", "inventory", "notes", "world_quorvin_and_dadar",
        "world_basic", "rebeccahouse_gf_back", "rebeccahouse_gf_front", "rebeccahouse_bath", "world_kenneth"}},
    {room_crimescene1, 0, {"main_ui", "notes_tutorials", "inventory", "notes", "world_quorvin_and_dadar", "world_basic",
        "rebeccahouse_crimescene_back", "rebeccahouse_crimescene_inspect", "rebeccahouse_crimescene_front", "discovery_base",
        "first_discovery", "rebecca_house_bedroom", "world_kenneth"}},
    {room_rebeccas_garden, town, {"rebeccas_garden"}},
    {room_lilys_bath, town, {"rebeccahouse_gf_back", "rebeccahouse_gf_front", "rebeccahouse_bath", "world_kenneth"}},
    {room_lilys_room1, town, {"rebeccahouse_crimescene_back", "rebeccahouse_crimescene_inspect",
        "rebeccahouse_crimescene_front", "discovery_base", "first_discovery", "rebecca_house_bedroom", "world_kenneth"}},
    {room_policestation, town | leaves_minds, {"policestation", "policestation_front", "world_josh_and_marry",
        group_of_arrested, group_of_prisoner}},
    {room_policestation_final, town | leaves_minds, {"policestation", "policestation_front", "policestation_final"}},
    {room_policestation_final2, town | leaves_minds, {"policestation", "policestation_front", "policestation_final2"}},
    {room_mindsurf_start, town, {"brainsurf", "brainsurf_back", "brainsurf_front", "bsintro_qv"}},
    {room_lvl_up, leaves_minds, {"lvlup"}},
    {room_dream_cleared, leaves_minds, {"cleared"}},
    {room_3doors, leaves_minds, {"dream_basic", "three_doors", "three_doors_back"}},
    {room_1, 0, {"bsintro_qv", "brainsurf", "brainsurf_back", "brainsurf_front", group_of_mind}},
    {room_coop_lie, dream, {"coop_lie"}},
    {room_josh_lie, dream, {"josh_lie"}},
    {room_adam_lie, dream, {"adam_lie"}},
    {room_ken_lie, dream, {"ken_lie"}},
    {room_eliot_lie, dream, {"eliot_lie"}},
    {room_zozi_lie, dream, {"zozi_lie"}},
    {room_sean_lie, dream, {"sean_lie"}},
    {room_olivia_lie, dream, {"olivia_lie"}},
    {room_paul_lie, dream, {"paul_lie"}},
    {room_reuben_lie, dream, {"reuben_lie"}},
    {room_benji_lie, dream, {"benji_lie"}},
    {room_robin_lie, dream, {"robin_lie"}},
    {room_zach_lie, dream, {"zach_lie"}},
    {room_josh_truth, dream, {"josh_truth"}},
    {room_adam_truth, dream, {"adam_truth"}},
    {room_benji_truth, dream, {"benji_truth"}},
    {room_alex_truth, dream, {"alex_truth"}},
    {room_alex_lie, dream, {"alex_lie"}},
    {room_reuben_truth, dream, {"reuben_truth"}},
    {room_zozi_truth, dream, {"zozi_truth"}},
    {room_ken_truth, dream, {"ken_truth"}},
    {room_eliot_truth, dream, {"eliot_truth"}},
    {room_olivia_truth, dream, {"olivia_truth"}},
    {room_sean_truth, dream, {"sean_truth"}},
    {room_paul_truth, dream, {"paul_truth"}},
    {room_robin_truth, dream, {"robin_truth"}},
    {room_cat_truth, dream, {"cat_truth"}},
    {room_zach_truth, dream, {"zach_truth"}},
    {room_coop_truth, dream, {"coop_truth"}},
    {room_adam_unc, dream, {"adam_unc"}},
    {room_benji_unc, dream, {"benji_unc"}},
    {room_sean_uncertainty, dream, {"sean_unc"}},
    {room_ken_uncertainty, dream, {"ken_unc"}},
    {room_eliot_unc, dream, {"eliot_unc"}},
    {room_zozi_unc, dream, {"zozi_unc"}},
    {room_olivia_unc, dream, {"olivia_unc"}},
    {room_robin_unc, dream, {"robin_unc"}},
    {room_paul_unc, dream, {"paul_unc"}},
    {room_reuben_unc, dream, {"reuben_unc"}},
    {room_alex_unc, dream, {"alex_unc"}},
    {room_coop_unc, dream, {"coop_unc"}},
    {room_zach_unc, dream, {"zach_unc"}},
    {room_cat_unc, dream, {"cat_unc"}},
    {room_cat_lie, dream, {"cat_lie"}},
    {room_dadar_unc, dream, {"dadar_unc"}},
    {room_dream_bombo, dream, {"josh_unc"}},
    {room_inter_intro, leaves_minds, {group_of_interrogation_intro}},
    {room_interrogation, leaves_minds, {"inter_basic", group_of_interrogation}},
    {room_arresting, town | leaves_minds, {"arresting"}},
    {room_underwater, town, {"underwater"}},
    {room_zoomout, 0, {"exit_dream", "bsintro_qv"}},
    {room_newgame_intro, 0, {"game_intro"}},
    {room_finalplug, town, {"finalplug"}},
    {room_police_boy, town, {"police_boy"}},
    {room_alex_murder, town, {"thirdmurder", "street_badend"}},
    {room_foreword1, leaves_minds, {"foreword"}},
    {room_foreword2, leaves_minds, {"foreword"}},
    {room_fasttravel, town, {"fasttravel"}},
    {room_onehourlater, leaves_minds, {}},
};
// clang-format on

const row* row_of(room target) {
    const row* found = std::find_if(std::begin(rows), std::end(rows), [&](const row& r) { return r.where == target; });
    return found == std::end(rows) ? nullptr : found;
}

}  // namespace

room_textures textures_of(room target) {
    const row* r = row_of(target);
    if (!r) return {};
    const bool replay_ends = target == room_notes && session.remember;
    room_textures needs{
        .keeps_all = r->marks & keeps_all && !replay_ends,
        .leaves_minds = r->marks & leaves_minds || replay_ends,
        .drops_preloaded = bool(r->marks & drops_preloaded),
    };
    auto add = [&](std::string_view group) {
        if (group_known(group)) needs.groups.push_back(group);   // some rooms have nothing in their foreground
    };
    if (r->marks & dream) add("dream_basic");
    if (r->marks & dream && session.remember) add("notes_remember");
    for (const group_entry& g : r->groups) add(g.now());
    if (r->marks & town) std::for_each(std::begin(groups_of_town), std::end(groups_of_town), add);
    return needs;
}

stay stay_of(std::string_view group) {
    constexpr std::string_view shared_by_minds[]{"dream_basic", "three_doors", "three_doors_back", "inter_basic"};
    constexpr std::string_view of_the_interface[]{"title", "mainmenu", "fonts", "topics", "stuff"};
    auto among = [&](const auto& names) { return std::find(std::begin(names), std::end(names), group) != std::end(names); };
    return among(shared_by_minds) ? stay::in_minds : among(of_the_interface) || among(groups_of_town) ? stay::always : stay::in_room;
}

// What minds share comes with the first of them.
group_names scr_texture_preloading(room next) {
    group_names groups = textures_of(next).groups;
    std::erase_if(groups, [](std::string_view g) { return stay_of(g) == stay::in_minds; });
    return groups;
}
