// Doors inside houses. The rooms of a floor open from it; each of them has one way back. They cost nothing and ask nothing.
#include "game/shell/loader.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/navigation/inner_door.h"

namespace {

// Where a door leads depends on the room and, where there are several, on where it stands in it.
struct door_row {
    room from, to;
    std::array<note, 2> notes;
    double right_of = -1e9, left_of = 1e9;
};

constexpr door_row doors[] = {
    {room_crimescene1, room_lilys_room1, {{{&state.way_into_murder_room(), 1}}}},
    {room_lily_firstfloor, room_lilys_bath, {{{&state.lindafirstfloor[0], 1}}}},

    {room_sucohouse_corridor, room_sucohouse_bathroom, {{{&state.sucohousefirstfloor[0], 0}}}, -1e9, 850},
    {room_sucohouse_corridor, room_sucohouse_alexs_room, {{{&state.sucohousefirstfloor[0], 1}}}, 850, 1600},
    {room_sucohouse_corridor, room_sucohouse_benjis_room, {{{&state.sucohousefirstfloor[0], 3}}}, 1600, 3000},
    {room_sucohouse_corridor, room_sucohouse_zachs_room, {{{&state.sucohousefirstfloor[0], 4}}}, 3000},
    {room_sucohouse_firstfloor, room_sucohouse_guestsbathroom, {{{&state.sucohousegroundfloor[0], 1}}}, -1e9, 1000},
    {room_sucohouse_firstfloor, room_sucohouse_kitchen,
     {{{&state.sucohousegroundfloor[0], 7}, {&state.sucohousekitchen[0], 0}}}, 1000},

    {room_goodmanhouse_groundfloor, room_goodmanhouse_bathroom, {{{&state.goodmangroundfloor[0], 1}}}, -1e9, 1500},
    {room_goodmanhouse_groundfloor, room_goodmanhouse_bedroom, {{{&state.goodmangroundfloor[0], 2}}}, 1500},

    {room_seanhouse_firstfloor, room_seanhouse_bathroom, {{{&state.seanhousefirstfloor[0], 0}}}, -1e9, 1500},
    {room_seanhouse_firstfloor, room_seanhouse_bedroom, {{{&state.seanhousefirstfloor[0], 2}}}, 1500},
    {room_seanhouse_groundfloor, room_seanhouse_kitchen, {{{&state.seanhousegroundfloor[0], 3}, {&state.seanhousekitchen[0], 0}}}},

    {room_cadehouse_firstfloor, room_cadehouse_gabesroom, {{{&state.cadehousefirstfloor[0], 3}}}, -1e9, 1900},
    {room_cadehouse_firstfloor, room_cadehouse_eliotsroom, {{{&state.cadehousefirstfloor[0], 2}}}, 1900},
    {room_cadehouse_groundfloor, room_cadehouse_bathroom, {{{&state.cadehousegroundfloor[0], 1}}}},

    {room_hostel_lobby, room_hostel_kitchen, {{{&state.hostellobby[0], 1}}}, -1e9, 1200},
    {room_hostel_lobby, room_hostel_staffroom, {{{&state.hostellobby[0], 2}, {&state.hostelstaffroom[0], 0}}}, 1200},
    {room_hostel_firstfloor, room_hostel_bedrooms, {{{&state.hostelfirstfloor[0], 1}, {&state.hostelbedroom[0], 0}}}},
    {room_hostel_staffroom, room_hostel_stafftoilet, {{{&state.hostelstaffroom[0], 1}}}},
    {room_hostel_bathhallway, room_hostel_toilet1, {{{&state.hostelbathhallway[0], 1}}}, -1e9, 772},
    {room_hostel_bathhallway, room_hostel_toilet2, {{{&state.hostelbathhallway[0], 2}}}, 772, 1053},
    {room_hostel_bathhallway, room_hostel_shower, {{{&state.hostelbathhallway[0], 3}}}, 1053},
};

// Most floors still know by which door he left them.
constexpr door_row ways_back[] = {
    {room_lilys_room1, room_crimescene1, {{{&state.way_into_murder_room(), 1}}}},
    {room_lilys_bath, room_lily_firstfloor, {{{&state.lindafirstfloor[0], 1}}}},
    {room_cadehouse_eliotsroom, room_cadehouse_firstfloor, {{{&state.hostnode, 1}}}},
    {room_cadehouse_gabesroom, room_cadehouse_firstfloor, {{{&state.hostnode, 1}}}},
    {room_cadehouse_bathroom, room_cadehouse_groundfloor, {}},
    {room_seanhouse_bedroom, room_seanhouse_firstfloor, {}},
    {room_seanhouse_bathroom, room_seanhouse_firstfloor, {}},
    {room_seanhouse_kitchen, room_seanhouse_groundfloor, {}},
    {room_goodmanhouse_bathroom, room_goodmanhouse_groundfloor, {}},
    {room_goodmanhouse_bedroom, room_goodmanhouse_groundfloor, {}},
    {room_sucohouse_bathroom, room_sucohouse_corridor, {}},
    {room_sucohouse_alexs_room, room_sucohouse_corridor, {}},
    {room_sucohouse_benjis_room, room_sucohouse_corridor, {}},
    {room_sucohouse_zachs_room, room_sucohouse_corridor, {}},
    {room_sucohouse_guestsbathroom, room_sucohouse_firstfloor, {}},
    {room_sucohouse_kitchen, room_sucohouse_firstfloor, {}},
    {room_hostel_kitchen, room_hostel_lobby, {{{&state.hostellobby[0], 1}}}},
    {room_hostel_staffroom, room_hostel_lobby, {{{&state.hostellobby[0], 2}}}},
    {room_hostel_stafftoilet, room_hostel_staffroom, {{{&state.hostelstaffroom[0], 1}}}},
    {room_hostel_firstfloor, room_hostel_bathhallway, {{{&state.hostelbathhallway[0], 0}}}},
    {room_hostel_bedrooms, room_hostel_firstfloor, {{{&state.hostelfirstfloor[0], 1}}}},
    {room_hostel_toilet1, room_hostel_bathhallway, {{{&state.hostelbathhallway[0], 1}}}},
    {room_hostel_toilet2, room_hostel_bathhallway, {{{&state.hostelbathhallway[0], 2}}}},
    {room_hostel_shower, room_hostel_bathhallway, {{{&state.hostelbathhallway[0], 3}}}},
};

constexpr hotspot_facts a_door{.kind = "obj_normaldoor", .lit = SIGNS(normal_door), .windows = {{{1, -120, 90}, {-1, -90, 120}}},
                               .minds_others = true, .depth = 299};
constexpr hotspot_facts a_way_back{.kind = "obj_normalexit", .lit = SIGNS(roomexit), .windows = {{{1, -350, 100}}},
                                   .minds_others = true, .depth = -299};

// What both have in common: a row says where they lead.
struct obj_inner_way : obj_hotspot {
    obj_inner_way(const hotspot_facts& f, std::span<const door_row> r) : obj_hotspot(f), rows(r) {}

protected:
    std::span<const door_row> rows;

    const door_row* way() const {
        const auto leads = [this](const door_row& d) { return d.from == stage.current_room() && x > d.right_of && x < d.left_of; };
        const auto found = std::find_if(rows.begin(), rows.end(), leads);
        return found == rows.end() ? nullptr : &*found;
    }
    bool closed() const override { return !way(); }
    void activate() override {
        if (way()) return obj_hotspot::activate();
        log_once(std::string(kind_name()) + " leads nowhere from " + std::string(stage.current_room().name()));
    }
    void arrive() override { audio.play(sound_normaldoor, 10); }
    void act() override {
        state.inspect = 0, state.wait = 0;
        const door_row* d = way();
        if (!d) return;
        for (const note& n : d->notes)
            if (n.where) *n.where = n.what;
        go_to_room(d->to);
    }
};
const kind_entry<obj_inner_way, obj_hotspot> inner_way{"obj_inner_way"};

// It is always seen, and opens for him.
struct obj_normaldoor : obj_inner_way {
    obj_normaldoor() : obj_inner_way(a_door, doors) {}

    void create() override {
        obj_inner_way::create();
        show();
    }
    void step() override {
        obj_inner_way::step();
        show();
    }
    void draw() override { draw_inner_door(*this); }

protected:
    void activate() override {
        obj_inner_way::activate();
        if (mode != walks_over) return;
        state.inspect = busy::opens_door;
        partner_makes_way(x);
    }
    void arrive() override {
        constexpr int opens_for = 48, behind_his_partner = 200;
        obj_inner_way::arrive();
        image_index = 0, image_speed = opening;
        alarm[acts] = opens_for;
        state.wait = 1;
        auto* he = stage.first<obj_quorvin>();
        if (!he) return;
        he->control = he->shadow = 0;
        he->depth = behind_his_partner;
        he->x = x;
        take_pose(*he, spr_qv_door, 0, opening);
    }

private:
    static constexpr double opening = .25;

    void show() {
        if (visible) return;                    // it is lit
        visible = true;
        sprite_index = spr_normal_door;
        if (mode != arrived) image_index = 0, image_speed = 0;
    }
};
const kind_entry<obj_normaldoor, obj_inner_way> normaldoor{"obj_normaldoor"};

struct obj_normalexit : obj_inner_way {
    obj_normalexit() : obj_inner_way(a_way_back, ways_back) {}

protected:
    void activate() override {
        obj_inner_way::activate();
        visible = false;                        // it lies before him, and he is to be seen
    }
};
const kind_entry<obj_normalexit, obj_inner_way> normalexit{"obj_normalexit"};

}  // namespace
