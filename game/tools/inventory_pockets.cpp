// What lies in the bag, and which scene tells of it: what he thinks when he looks at it, and what he says when he hands it over.
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/inventory.h"

struct pocket_facts {
    const char* kind;
    sprite full, empty;
    int name;                                   // in uitext
    int (*looked_at)(), (*handed_over)();       // scenes
};

namespace {

bool is_analysed(int thing) { return state.lab[thing] == lab_work::given_back; }
bool was_shown(int thing, person_code to) { return state.person(to).shown(thing) == 1; }
int before_and_after_ken(int before, int after) { return state.person(ken).questioned() ? after : before; }
int by_room(int unknown, int eliots) { return state.knowledge[knows_eliots_room] ? eliots : unknown; }

int look_into_gym_bag() {
    const bool from_safe = state.knowledge[found_gym_bag_at_seans];
    return is_analysed(thing::gym_bag) ? from_safe ? 142 : 141 : from_safe ? 140 : 139;
}
int by_who_saw_seans_keys(int nobody_yet, int josh_did, int olivia_did) {
    return was_shown(thing::seans_keys, olivia) ? olivia_did : was_shown(thing::seans_keys, josh) ? josh_did : nobody_yet;
}

constexpr pocket_facts pockets[] = {            // in the order of state.item
    {"obj_inv_pocket1", spr_item1, spr_leer1, 257, [] { return before_and_after_ken(8, 107); }, [] { return 108; }},
    {"obj_inv_pocket2", spr_item2, spr_leer2, 258, [] { return before_and_after_ken(31, 65); }, [] { return 110; }},
    {"obj_inv_pocket3", spr_item3, spr_leer3, 259, [] { return before_and_after_ken(40, 111); }, [] { return 112; }},
    {"obj_inv_pocket4", spr_item4, spr_leer1, 260, [] { return 113; }, [] { return 114; }},
    {"obj_inv_pocket5", spr_item5, spr_leer2, 261, [] { return is_analysed(thing::vial) ? 116 : 115; }, [] { return 117; }},
    {"obj_inv_pocket6", spr_item6, spr_leer3, 262, [] { return by_room(119, 120); }, [] { return by_room(121, 122); }},
    {"obj_inv_pocket7", spr_item7, spr_leer1, 263, [] { return was_shown(thing::watch, alex) ? 125 : 123; }, [] { return 126; }},
    {"obj_inv_pocket8", spr_item8, spr_leer3, 264, [] { return 127; }, [] { return 128; }},
    {"obj_inv_pocket9", spr_item9, spr_leer3, 265, [] { return state.knowledge[olivia_offered_cat_food] ? 130 : 129; },
     [] { return state.knowledge[olivia_offered_cat_food] ? 132 : 131; }},
    {"obj_inv_pocket10", spr_item10, spr_leer2, 266, [] { return is_analysed(thing::stun_gun) ? 134 : 133; }, [] { return 135; }},
    {"obj_inv_pocket11", spr_item11, spr_leer3, 267, [] { return by_room(136, 137); }, [] { return 138; }},
    {"obj_inv_pocket12", spr_item12, spr_leer2, 268, look_into_gym_bag,
     [] { return state.knowledge[found_gym_bag_at_seans] ? 144 : 143; }},
    {"obj_inv_pocket13", spr_item13, spr_leer1, 259, [] { return by_who_saw_seans_keys(145, 146, 147); },
     [] { return by_who_saw_seans_keys(148, 149, 150); }},
    {"obj_inv_pocket14", spr_item14, spr_leer3, 269, [] { return 151; }, [] { return 152; }},
    {"obj_inv_pocket15", spr_item15, spr_leer1, 270, [] { return 157; }, [] { return 158; }},
    {"obj_inv_pocket16", spr_item16, spr_leer1, 271, [] { return was_shown(thing::ring, olivia) ? 154 : 153; },
     [] { return was_shown(thing::ring, olivia) ? 156 : 155; }},
    {"obj_inv_pocket17", spr_item17, spr_leer3, 272, [] { return 159; }, [] { return 160; }},
    {"obj_inv_pocket18", spr_item18, spr_leer2, 273, [] { return 161; }, [] { return 162; }},
};
constexpr int analysed_already = 118;

const kind_entry<obj_inv_pocket> any_pocket{"obj_inv_pocket", {{"pocket", &obj_inv_pocket::pocket}}};
const bool known = [] {
    for (const pocket_facts& its : pockets)
        add_kind(its.kind, kind_of<obj_inv_pocket>(), [&its] { return std::make_unique<obj_inv_pocket>(its); });
    return true;
}();

}  // namespace

obj_inv_pocket::obj_inv_pocket(const pocket_facts& its) : pocket(static_cast<int>(&its - pockets)), facts(&its) {}

void obj_inv_pocket::create() {
    if (!session.givetomarry) about = facts->looked_at();
    else about = is_analysed(pocket) ? analysed_already : facts->handed_over();
    step();
}

void obj_inv_pocket::step() {
    constexpr double before_all_others = 90;
    const bool is_lifted = stage.read<obj_inventory>(&obj_inventory::lifted, -1) == pocket;
    const bool is_in_hand = stage.read<obj_inventory>(&obj_inventory::in_hand, -1) == pocket;
    sprite_index = state.item[pocket] && !is_in_hand ? facts->full : facts->empty;
    image_index = is_lifted;
    depth = is_lifted ? before_all_others : 118 - pocket;
}

// A paper label on the leather tells what it is.
void obj_inv_pocket::draw() {
    constexpr double middle = 62, widest = 186, air = 12;
    draw_self();
    if (!image_index || sprite_index != facts->full) return;
    canvas.font(fonts.fontmain);
    canvas.align(across::centre, down::top);
    const std::string name = scr_string_wrap(uitext[facts->name], widest);
    const double half_width = width_of(name) / 2 + air, half_height = height_of(name) / 2 + air / 3;
    canvas.colour(rgb(0xf1, 0xe9, 0xd4));
    canvas.rectangle(x - half_width, y + middle - half_height, x + half_width, y + middle + half_height);
    canvas.colour(rgb(20, 20, 20));
    scr_draw_text(x, y + middle - height_of(name) / 2, name);
    canvas.colour(white);
}
