// The gift shop. Josh and Sean are in it once, and are overheard. As long as somebody is there, less of it can be searched.
#include "game/dialogue/figures.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/staging/places.h"

namespace {

using namespace in_gift_shop;

int shop_is() { return state.in_gift_shop(); }
bool attended() { return shop_is() >= both_overheard && shop_is() <= beside_sean; }

constexpr way_in ways_in[] = {
    {left_of_josh, 827, 775, turned::right},
    {beside_sean, 775, 827, turned::left},
    {from_the_cat, 775, 827, turned::left},
};
constexpr somebody people[] = {
    {.look = look_of::josh, .x = 950, .y = 636, .here = [] { return attended() && shop_is() != beside_sean; }},
    {.look = look_of::sean_in_gift_shop, .x = 547, .y = 685, .turned_after = beside_sean, .depth = before_furniture,
     .here = [] { return shop_is() == both_overheard || shop_is() == both || shop_is() == beside_sean; }},
};

// Things that can only be searched while nobody looks stand there as plain ones; one that was searched stays so.
void watch_over_things() {
    struct watched { int searched; const char* to_search; const char* plain; };
    constexpr watched things[] = {
        {8, "obj_i_gs_cupboard_t", "obj_i_gs_cupboard"},
        {16, "obj_i_gs_leftcompartment_t", "obj_i_gs_leftcompartment"},
        {21, "obj_i_gs_rightcompartment_t", "obj_i_gs_rightcompartment"},
    };
    for (const watched& it : things)
        if (!state.giftshop[it.searched]) exchange(it.to_search, it.plain);
    take_away({"obj_i_gs_case", "obj_i_gs_register"});
}

void story() {
    const bool cat_lives_here = state.blackcatquest >= black_cat::lives_in_shop, has_cat_food = state.item[thing::cat_food];
    if (cat_lives_here) add_figure("obj_indoorcat", 378, 397, "Instances");
    if (cat_lives_here || has_cat_food) exchange("obj_i_gs_bowl", "obj_i_gs_bowl_atf");
    if (attended()) watch_over_things();
}

void arrival() {
    if (shop_is() != both_overheard) return;
    state.in_gift_shop() = both;
    state.recent_encounter[person_table[josh].encounter] = 3;
    state.recent_encounter[person_table[sean].encounter] = 2;
    for (story_flag heard : {saw_sean_at_gift_shop, saw_josh_at_gift_shop, told_of_sean}) state.knowledge[heard] = 1;
    for (obj_npc* it : stage.all<obj_npc>())
        if (it->character == look_of::sean_in_gift_shop) it->idle = 1;      // he fidgets from the start
    overhear(347, 1432, 652);
}

constexpr place rows[] = {
    {.where = room_giftshop, .outside = night::is_shut_out, .way = []() -> int& { return state.in_gift_shop(); }, .ways_in = ways_in,
     .face = turned::left, .people = people, .story = story, .arrival = arrival},
};

}  // namespace

extern const std::span<const place> gift_shop_places{rows};
