// The three doors of a mind: truth, uncertainty, lie. Each leads into one dream, once. Whoever has come out of it finds it ajar,
// and dark inside; when all three are, the mind is seen whole (game/dreams/portal.cpp).
#include "game/shell/loader.h"
#include "game/state/dreams.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/hotspot.h"

namespace {

room room_behind(int which) {
    const dreamer* his = dreamer_of(state.whose_mind());
    return his ? his->behind[which - door::truth] : room{};
}

struct door_look { hotspot_facts place; sprite at_rest; };
struct hub_door {
    const char* kind;
    int leads_to;                       // door::…
    door_look usual, other;             // uncertainty looks more like the truth in some minds, more like a lie in others
    double lock_x = 0, lock_side = 1;
};

constexpr hotspot_facts place(const char* kind, device_signs lit, double depth) {
    return {.kind = kind, .lit = lit, .windows = {{{0, -150, 170}}}, .under_pointer = true, .stands_at = -50, .depth = depth};
}
constexpr door_look truth{place("obj_truthdoor", SIGNS(3doors_truth), 299), spr_3doors_truth};
constexpr door_look lie{place("obj_liesdoor", SIGNS(3doors_lies), 297), spr_3doors_lies};
constexpr door_look nearly_true{place("obj_uncertaintydoor",
    {spr_3doors_uncertainty_mo_t, spr_3doors_uncertainty_xb_t, spr_3doors_uncertainty_ps_t}, 298), spr_3doors_uncertainty_t};
constexpr door_look nearly_a_lie{place("obj_uncertaintydoor",
    {spr_3doors_uncertainty_mo_l, spr_3doors_uncertainty_xb_l, spr_3doors_uncertainty_ps_l}, 298), spr_3doors_uncertainty_l};

constexpr hub_door rows[] = {
    {"obj_truthdoor", door::truth, truth, truth},
    {"obj_uncertaintydoor", door::uncertainty, nearly_true, nearly_a_lie, 47, -1},
    {"obj_liesdoor", door::lie, lie, lie},
};

const door_look& look_today(const hub_door& d) {
    constexpr std::array near_a_lie{mind::dadar, mind::adam, mind::eliot, mind::sean, mind::cat, mind::benji, mind::zach};
    return std::count(near_a_lie.begin(), near_a_lie.end(), state.whose_mind()) ? d.other : d.usual;
}

struct obj_hub_door : obj_hotspot {
    explicit obj_hub_door(const hub_door& d) : obj_hotspot(look_today(d).place), row(d), at_rest(look_today(d).at_rest) {}

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

protected:
    void act() override;
    bool comes_soon() const override { return mode == idle && state.inspect == busy::comes_through_water; }

private:
    enum { shut = 9 };                  // a mode
    enum { is_through = 5 };            // alarm
    bool used() const { return state.doors[2 + row.leads_to] == 1; }
    bool locked() const { return state.whose_mind() <= mind::dadar && !room_behind(row.leads_to); }     // there is no such dream

    const hub_door& row;
    sprite at_rest;
};
const kind_entry<obj_hub_door, obj_hotspot> door_kind{"obj_hub_door"};
const hotspot_kinds<obj_hub_door> kinds(rows);

void obj_hub_door::create() {
    obj_hotspot::create();
    if (used() || locked()) mode = shut;
}

void obj_hub_door::step() {
    constexpr int ajar = 2;
    obj_hotspot::step();
    const bool is_lit = visible && mode == idle;
    visible = true;
    if (is_lit || alarm[is_through] > 0) return;
    sprite_index = at_rest;
    image_index = mode == shut && used() ? ajar : 0;
    image_speed = 0;
}

// He opens the door and goes through.
void obj_hub_door::act() {
    constexpr double pace = .25;
    constexpr int through_the_door = 48;
    for (obj_quorvin* he : stage.all<obj_quorvin>()) {
        he->x = x - 40, he->depth = 200;
        he->dir = 1, he->image_xscale = 1;
        he->control = 0, he->shadow = 0;
        he->sprite_index = spr_qv_dream_door, he->image_index = 0, he->image_speed = pace;
    }
    state.wait = 1;
    sprite_index = at_rest, image_index = 0, image_speed = pace;
    audio.play(sound_normaldoor, 10);
    alarm[is_through] = through_the_door;
}

void obj_hub_door::on_alarm(int which) {
    if (which != is_through) return obj_hotspot::on_alarm(which);
    audio.stop(sound_3doorswaves);
    state.inspect = 0, state.wait = 0;
    state.last_door() = row.leads_to;
    state.doors[2 + row.leads_to] = 1;
    go_to_room(room_behind(row.leads_to));
}

void obj_hub_door::draw() {
    draw_self();
    if (locked()) canvas.sprite(spr_3doors_lock, 0, x + row.lock_x, y, {.xscale = row.lock_side});
}

}  // namespace
