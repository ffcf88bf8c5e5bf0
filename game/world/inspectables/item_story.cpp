// A few things are not only data: what has happened changes them, or they change something when they are used up.
#include "game/state/state.h"
#include "game/world/inspectables/item.h"
#include "game/world/inspectables/item_table.h"

namespace {

// Sean's cabinet looks searched once he is dead.
void seans_cabinet(obj_class_item& it) {
    constexpr int by_his_absence = 644;
    if (!state.knowledge[sean_found_dead]) return;
    it.sprite_index = spr_i_shg_cabinet_after;
    if (state.knowledge[warrant_seans_house] != warrant::search_under_way) it.d_trigger = by_his_absence;
}

// The cat has moved into the shop: it eats from the bowl until it is happy.
void bowl(obj_class_item& it) {
    it.gonesprite = state.blackcatquest >= black_cat::mind_is_seen ? 2 : 3;
}

// The last present is gone once he has taken it.
void presents(obj_class_item& it) {
    if (state.item[thing::lantern]) it.gonesprite = 3;
}

// Nothing glints any more where the keys lay.
void seans_keys(obj_class_item& it) {
    if (!it.gone) return;
    for (instance* glint : stage.all("obj_street_key_shine")) stage.destroy(*glint);
}

constexpr struct { std::string_view name; void (*change)(obj_class_item&); } changing[] = {
    {"obj_i_shg_cabinet_sw", seans_cabinet}, {"obj_i_cs_cupboard", presents}, {"obj_i_gs_bowl_atf", bowl}, {"obj_i_cs_street_seanskeys", seans_keys},
};

}  // namespace

void follow_story(obj_class_item& it) {
    for (const auto& c : changing)
        if (c.name == it.kind_name()) c.change(it);
}
