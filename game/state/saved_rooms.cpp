#include "game/state/saved_rooms.h"

#include "game/common.h"

namespace {

constexpr room places[] = {
    room_crimescene1, room_lilys_room1, room_street, room_lily_firstfloor, room_lilys_bath, room_giftshop, room_hostel_lobby,
    room_hostel_firstfloor, room_hostel_staffroom, room_hostel_kitchen, room_hostel_bedrooms, room_hostel_toilet1,
    room_hostel_stafftoilet, room_hostel_toilet2, room_hostel_shower, room_hostel_bathhallway, room_sucohouse_benjis_room,
    room_sucohouse_zachs_room, room_sucohouse_alexs_room, room_sucohouse_guestsbathroom, room_sucohouse_bathroom,
    room_rebeccas_garden, room_clearing, room_overlook, room_cliffs, room_treehouse, room_treehouse_int, room_caravan,
    room_intherocks, room_cadehouse_groundfloor, room_cadehouse_firstfloor, room_cadehouse_bathroom, room_cadehouse_eliotsroom,
    room_cadehouse_gabesroom, room_attic, room_seanhouse_groundfloor, room_seanhouse_firstfloor, room_seanhouse_bathroom,
    room_seanhouse_bedroom, room_goodmanhouse_groundfloor, room_goodmanhouse_bathroom, room_goodmanhouse_bedroom,
    room_sucohouse_firstfloor, room_sucohouse_corridor, room_sucohouse_garden, room_sucohouse_kitchen, room_seanhouse_kitchen,
    room_policestation,
};

// Their scenes begin anew each time.
constexpr room dreams_and_finale[] = {
    room_3doors, room_dream_cleared, room_ken_truth, room_ken_uncertainty, room_ken_lie, room_dadar_unc, room_josh_truth,
    room_dream_bombo, room_josh_lie, room_adam_truth, room_adam_unc, room_adam_lie, room_zozi_truth, room_zozi_unc, room_zozi_lie,
    room_eliot_truth, room_eliot_unc, room_eliot_lie, room_olivia_truth, room_olivia_unc, room_olivia_lie, room_sean_truth,
    room_sean_uncertainty, room_sean_lie, room_cat_truth, room_cat_unc, room_cat_lie, room_robin_truth, room_robin_unc,
    room_robin_lie, room_paul_truth, room_paul_unc, room_paul_lie, room_benji_truth, room_benji_unc, room_benji_lie,
    room_alex_truth, room_alex_unc, room_alex_lie, room_zach_truth, room_zach_unc, room_zach_lie, room_reuben_truth,
    room_reuben_unc, room_reuben_lie, room_coop_truth, room_coop_unc, room_coop_lie,
    room_policestation_final, room_policestation_final2, room_underwater, room_finalplug,
};

bool among(std::span<const room> rooms, room r) { return std::find(rooms.begin(), rooms.end(), r) != rooms.end(); }

}  // namespace

bool can_restore_scene_in(room r) { return among(places, r); }
bool can_return_to(room r) { return among(places, r) || among(dreams_and_finale, r); }
bool can_continue_in(room r) { return can_return_to(r) || r == room_interrogation || r == room_newgame_intro; }
