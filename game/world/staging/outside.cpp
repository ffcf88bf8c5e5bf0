// What moves outdoors by itself: leaves in the woods, the moonlight, footprints on soft ground.
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/entries.h"
#include "game/world/staging/effects.h"

namespace {

struct outside_particles : instance {
    int trans = 0;                      // where the moonlight's slow change has got to
    particle_type_ref leaves;
    particle_emitter em1;

    void create() override;
    void step() override;
    void draw() override;

private:
    void leave_footprints();
    void draw_moonlight() const;
};
const kind_entry<outside_particles> entry{"outside_particles", {{"trans", &outside_particles::trans}}};

bool is_one_of(std::initializer_list<room> rooms) { return std::count(rooms.begin(), rooms.end(), stage.current_room()); }
bool in_woods() { return is_one_of({room_treehouse, room_clearing, room_overlook, room_cliffs}); }
bool in_moonlight() { return is_one_of({room_street, room_rebeccas_garden, room_clearing}); }

particle_type leaf() {
    return {.sprite = spr_leaf_particle, .random_frame = true, .alpha = {1, 1, 0}, .life = {400, 500}, .speed = {.1, .2},
            .speed_growth = random_between(-.01, .01), .direction = {0, 360}, .angle = {0, 360}, .angle_turn = random_between(1, 8),
            .angle_follows_flight = true, .gravity = .25, .gravity_direction = 180};
}

void outside_particles::create() {
    depth = 105;
    session.fp = 0;
    constexpr double behind_people = 200;
    if (!exists(session.outdoorsys)) session.outdoorsys = make_particles(behind_people);
    leaves = std::make_shared<particle_type>(leaf());
    if (!in_woods()) return;
    em1 = make_emitter(session.outdoorsys, {0, 2838, 0, 300});
    stream(em1, leaves, -75);
}

constexpr int cycle = 200;

void outside_particles::step() {
    trans = (trans + 1) % cycle;
    leaves->direction_turn = random_between(2, 7);
    if (stage.current_room() == room_treehouse) leave_footprints();
}

void outside_particles::leave_footprints() {
    enum { next_one };
    const auto* he = stage.first<obj_quorvin>();
    if (!he || alarm[next_one] != -1) return;
    const sprite walks[] = {spr_qv_walk_left, spr_qv_walk_right, spr_qv_insp_walk_left, spr_qv_insp_walk_right};
    const int frame = static_cast<int>(he->image_index);
    if (!std::count(std::begin(walks), std::end(walks), he->sprite_index) || (frame != 1 && frame != 5)) return;
    stage.create<obj_woods_fp>(he->x, he->y + 155, "Back");
    alarm[next_one] = 6;
}

// Two pictures of it, one fading into the other and back.
void outside_particles::draw_moonlight() const {
    const double first = std::abs(cycle / 2 - trans) / (cycle / 2.);
    canvas.blending(blend::add);
    canvas.sprite(spr_moonlight, 0, x, 0, {.alpha = first});
    canvas.sprite(spr_moonlight, 1, x, 0, {.alpha = 1 - first});
    canvas.blending(blend::normal);
}

void outside_particles::draw() {
    if (in_moonlight()) draw_moonlight();
    for (const obj_entry* door : stage.all<obj_entry>()) door->draw_sign();
}

}  // namespace
