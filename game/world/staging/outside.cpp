// What moves outdoors by itself: leaves in the woods, the moonlight, footprints on soft ground; and the sign with the name of
// a house whose door asks whether to go in.
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/navigation/hotspot.h"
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

// --- the names of houses --------------------------------------------------------------------------------------------------

constexpr int always = -1;
struct house_sign {
    const char* entry;
    int known;                          // story flag
    int name, otherwise;                // interface texts
    bool long_name = false, long_when_known = false;
};
constexpr house_sign signs[] = {
    {"obj_crimescene_entry", always, 469, 0},
    {"obj_garden_entry", always, 470, 0, true},
    {"obj_hostel_entry", knows_hostel, 471, 472},
    {"obj_bar_entry", knows_bar, 473, 474},
    {"obj_goodmanhouse_entry", knows_goodman_house, 475, 472, false, true},
    {"obj_cade_house_entry", knows_cade_house, 476, 472},
    {"obj_sean_house_entry", knows_seans_house, 477, 472, false, true},
    {"obj_caravan_entry", knows_caravan, 478, 479},
    {"obj_suco_house_entry", knows_suco_house, 480, 472},
    {"obj_giftshop_entry", always, 481, 0},
};

bool asks_whether_to_go_in(const instance& it) {
    constexpr int prompt_open = 2;
    const auto* door = dynamic_cast<const obj_hotspot*>(&it);
    return door && door->mode == prompt_open;
}

void draw_sign(const house_sign& s, double x, double y) {
    const bool known = s.known == always || state.knowledge[s.known];
    const bool named_after_sean = s.name == 481 && state.knowledge[knows_seans_house];
    const bool wide = s.long_name || (known && s.long_when_known) || named_after_sean;
    canvas.sprite(spr_ui_street_location_banner, 0, x, y - 167, {.xscale = wide ? 1.5 : 1.});
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.colour(rgb(0xb5, 0xd2, 0xcd));
    scr_draw_text(x, y - 210 + (in_chinese() ? 24 : -16), uitext[known ? s.name : s.otherwise]);
    canvas.colour(white);
    canvas.align(across::left);
}

void outside_particles::draw() {
    if (in_moonlight()) draw_moonlight();
    for (const house_sign& s : signs)
        for (const instance* it : stage.all(s.entry))
            if (asks_whether_to_go_in(*it)) draw_sign(s, it->x, it->y);
}

}  // namespace
