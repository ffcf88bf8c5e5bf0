#include "game/world/hud/hud.h"

#include "game/dialogue/figures.h"
#include "game/state/state.h"
#include "game/tools/arrest_menu.h"
#include "game/tools/confirmcheck.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/partner_at_desk.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/announcements.h"
#include "game/world/hud/enddraw.h"
#include "game/world/inspectables/item.h"
#include "game/world/navigation/hotspot.h"

namespace {

void set_alarm(int which, int frames) {
    for (obj_enddraw* hud : stage.all<obj_enddraw>()) hud->alarm[which] = frames;
}

}  // namespace

bool player_is_asked() {
    const auto places = stage.all<obj_hotspot>();
    const auto things = stage.all<obj_class_item>();
    const bool by_somebody = stage.read<obj_enddraw>(&obj_enddraw::personclick, 0) || stage.exists<obj_confirmcheck>();
    const bool from_a_list = stage.read<obj_arrestmenu>(&obj_arrestmenu::open, 0) || figure_field("obj_lindatask", "on", 0) ||
                             figure_field("obj_sw_menu", "on", 0);
    return by_somebody || from_a_list || std::ranges::any_of(places, &obj_hotspot::is_asking) ||
           std::ranges::any_of(things, &obj_class_item::showing_confirmation);
}

void hang(curtain which) { stage.write<obj_enddraw>(&obj_enddraw::curtain, static_cast<int>(which)); }

void flash_memory(int which) {
    constexpr std::array flashes{&obj_enddraw::flash1, &obj_enddraw::flash2, &obj_enddraw::flash3};
    audio.play(sound_flash, 10);
    stage.write<obj_enddraw>(flashes[which - 1], 30);
}

void shatter_picture(sound with) {
    set_alarm(obj_enddraw::shatter_ends, 10);
    stage.layer_named("Front").effect = {.type = layer_effect::distort, .amount = 50, .scale = 3};
    audio.play(with, 10);
}

void give_him_back_after(int frames) { set_alarm(obj_enddraw::he_gets_free, frames); }

void announce_topic(int topic) {
    if (!stage.exists<obj_enddraw>()) state.topic[topic] = 1;      // known all the same
    stage.write<obj_enddraw>(&obj_enddraw::newtopic, topic);
}
bool topic_is_being_announced() { return stage.read<obj_enddraw>(&obj_enddraw::newtopic, 0) != 0; }

void drop_into_bag(int pocket) {
    audio.play(sound_grab, 9);
    stage.write<obj_enddraw>(&obj_enddraw::itemget, pocket + 1);
    goes_into_bag(pocket);
}

void ask_for_bag() {
    stage.write<obj_enddraw>(&obj_enddraw::stuff_request, 1);
    stop_quorvin();
    stage.write<obj_dadar_ps>(&obj_dadar_ps::stuff, obj_dadar_ps::asked_for);        // at her desk she gets up first
    for (obj_dadar* she : stage.all<obj_dadar>()) she->put_phone_away();
}
bool bag_is_asked_for() { return stage.read<obj_enddraw>(&obj_enddraw::stuff_request, 0) != 0; }
