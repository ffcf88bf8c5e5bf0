// Doors that the detective may not open: private rooms, and the staff room of the hostel. He walks up to them, and says or hears why.
#include "game/dialogue/figures.h"
#include "game/shell/input_actions.h"
#include "game/state/state.h"
#include "game/world/characters/talkable.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/navigation/inner_door.h"

namespace {

constexpr device_signs lit_door = SIGNS(normal_door);

// They are approached as people are. Nobody talks, though: the door can be tried again at once.
struct obj_closed_door : obj_talkable {
    explicit obj_closed_door(const talkable_facts& how) : obj_talkable(how) {}

    void create() override {
        constexpr double behind_him = 299;
        depth = behind_him;
        look();
    }
    void step() override {
        obj_talkable::step();
        look();
    }
    void draw() override { draw_inner_door(*this); }

protected:
    bool aimed_at() const override { return obj_talkable::aimed_at() && !obj_hotspot::one_is_nearer_than(*this); }
    double spot() const override { return x - 30; }
    void talk() override {
        obj_talkable::talk();
        state.inspect = busy::tries_locked_door;
        audio.play(sound_interact, 5);
        highlight = dark;
    }

private:
    void look() {
        const bool by_pad = session.input_state == pad_mode, lights = shines();
        sprite_index = !lights ? spr_normal_door : !by_pad ? lit_door.mouse
                     : session.input_gamepad == playstation_signs ? lit_door.playstation : lit_door.pad;
        image_speed = lights ? .5 : 0;
        if (!lights) image_index = 0;
    }
};
const kind_entry<obj_closed_door, obj_talkable> closed_door{"obj_closed_door"};

// --- private rooms: while the house is searched, an ordinary door leads into them ----------------------------------------

struct private_room {
    room floor;
    story_flag permit;
    int scene;
    double left_of = 1e9;                       // its door; the first row that fits
};
constexpr private_room private_rooms[] = {
    {room_sucohouse_corridor, warrant_suco_house, 500, 1640},
    {room_sucohouse_corridor, warrant_suco_house, 501, 3100},
    {room_sucohouse_corridor, warrant_suco_house, 502},
    {room_cadehouse_firstfloor, warrant_cade_house, 317, 1900},
    {room_cadehouse_firstfloor, warrant_cade_house, 318},
    {room_seanhouse_firstfloor, warrant_seans_house, 581},
    {room_goodmanhouse_groundfloor, warrant_goodman_house, 503},
};

constexpr talkable_facts how_private_doors_answer{.at_its_right = {0, 180}, .at_its_left = {-180, 0}, .minds_others = true,
                                                  .waits_for_place = true, .heard_when_lit = {}};

struct obj_noacces_door : obj_closed_door {
    obj_noacces_door() : obj_closed_door(how_private_doors_answer) {}

    void create() override {
        obj_closed_door::create();
        const private_room* it = behind();
        if (!it || state.knowledge[it->permit] != warrant::search_under_way) return;
        add_figure("obj_normaldoor", x, y, "Back");
        stage.destroy(*this);
    }

protected:
    int scene() override {
        constexpr int eliots_room = 318;
        const int refusal = behind() ? behind()->scene : -1;
        if (refusal == eliots_room) state.knowledge[knows_eliots_room] = 1;
        return refusal;
    }

private:
    const private_room* behind() const {
        for (const private_room& it : private_rooms)
            if (it.floor == stage.current_room() && x < it.left_of) return &it;
        return nullptr;
    }
};
const kind_entry<obj_noacces_door, obj_closed_door> noacces_door{"obj_noacces_door"};

// --- the staff room of the hostel ------------------------------------------------------------------------------------------

constexpr talkable_facts how_staff_door_answers{.at_its_right = {0, 120}, .at_its_left = {-300, 0}, .waits_for_place = true,
                                                .heard_when_lit = {}};

struct obj_lockedstaffdoor : obj_closed_door {
    obj_lockedstaffdoor() : obj_closed_door(how_staff_door_answers) {}

protected:
    int scene() override {
        return state.item[thing::keys] ? 191 : state.item[thing::seans_keys] ? 193 : 192;
    }
};
const kind_entry<obj_lockedstaffdoor, obj_closed_door> lockedstaffdoor{"obj_lockedstaffdoor"};

}  // namespace
