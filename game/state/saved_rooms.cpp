#include "game/state/saved_rooms.h"

#include "game/common.h"
#include "game/state/dreams.h"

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

// Here and in the dreams scenes begin anew each time.
constexpr room visions[] = {
    room_3doors, room_dream_cleared, room_policestation_final, room_policestation_final2, room_underwater, room_finalplug,
    room_alex_murder,
};

bool among(std::span<const room> rooms, room r) { return std::find(rooms.begin(), rooms.end(), r) != rooms.end(); }

}  // namespace

bool can_restore_scene_in(room r) { return among(places, r); }
bool can_return_to(room r) { return among(places, r) || among(visions, r) || is_dream(r); }
bool can_continue_in(room r) { return can_return_to(r) || r == room_interrogation || r == room_newgame_intro || r == room_car_scene; }
