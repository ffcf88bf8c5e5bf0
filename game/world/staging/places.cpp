#include "game/world/staging/places.h"

#include "game/casefile/case_file.h"
#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/save_manager.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/hud.h"
#include "game/world/inspectables/item.h"
#include "game/world/staging/restored_scene.h"

// Every house has its rows in a file of its own in places/. A new one is named here.
extern const std::span<const place> street_places, crimescene_house_places, gift_shop_places, police_station_places,
    cade_house_places, woods_places, seans_house_places, suco_house_places, goodman_house_places, hostel_places, bar_and_caravan_places;

namespace {

const std::span<const place>* const all_places[] = {
    &street_places, &crimescene_house_places, &gift_shop_places, &police_station_places, &cade_house_places,
    &seans_house_places, &suco_house_places, &goodman_house_places, &hostel_places, &bar_and_caravan_places,
    &woods_places,
};

// For rooms without a row: they can be entered, walked through and left.
const place some_room_in_town{.outside = night::is_shut_out};

void show_pair(bool yes) {
    if (auto* he = stage.first<obj_quorvin>()) he->visible = yes;
    if (auto* she = stage.first<obj_dadar>()) she->visible = yes, she->movelock = !yes;
}

// The detective as he stands aside and listens, in place of himself. A scene sends the figure away; its end does, at the latest.
// Then he steps forward, and his partner with him.
struct obj_quorvin_listening : instance {
    void create() override { sprite_index = spr_qv_think_left, image_index = 2; }
    void destroy() override {
        show_pair(true);
        for (obj_dadar* she : stage.all<obj_dadar>()) she->moveto = std::exchange(she->x, x);
        for (obj_quorvin* he : stage.all<obj_quorvin>()) send_quorvin(std::exchange(he->x, x));
    }
    void step() override {
        if (scene_playing() < 0) stage.destroy(*this);
    }
};
const kind_entry<obj_quorvin_listening> quorvin_listening{"obj_quorvin_listening"};

void begin_music(const place& p) {
    if (p.silent && p.silent()) {
        for (voice v : {session.music1, session.music2}) audio.gain(v, 0);
        return;
    }
    play_tune(state.day == 0 && p.on_first_night ? *p.on_first_night : p.music);
}

void let_in_the_night(night outside) {
    if (outside == night::is_shut_out) audio.stop(sound_night);
    if (outside == night::is_heard && !audio.playing(sound_night)) audio.play(sound_night, {.priority = 1, .loop = true, .gain = .6});
}

int place_by_way(const place& p) {
    const int code = p.way ? p.way() : -1;
    const auto way = std::find_if(p.ways_in.begin(), p.ways_in.end(), [=](const way_in& w) { return w.code == code; });
    if (way != p.ways_in.end()) place_pair(way->he, way->she, way->face);
    else place_pair({}, {}, p.face);
    return code;
}

void place_people(const place& p, int came_by, bool scene_goes_on) {
    if (p.host && !is_home(p.host->who)) return;
    if (p.host) place_host(*p.host, came_by, scene_goes_on);
    for (const somebody& who : p.people) place_somebody(who, came_by);
}

// Whoever comes in by the front door is greeted, once.
void greet(const place& p, int came_by) {
    if (!p.host || !p.host->greets || came_by != through_front_door) return;
    p.way() = greeted;
    if (is_home(p.host->who)) begin_scene(p.host->greets(), busy::arrives);
}

}  // namespace

const place* place_of(room r) {
    for (const auto* house : all_places)
        for (const place& p : *house)
            if (p.where == r) return &p;
    return nullptr;
}

double set_up_place(room r) {
    const place* own = place_of(r);
    const place& p = own ? *own : some_room_in_town;
    begin_music(p);
    let_in_the_night(p.outside);
    if (p.taken_over && p.taken_over()) return 0;
    if (p.day_brings) p.day_brings();
    const int came_by = place_by_way(p);
    const bool scene_goes_on = save_or_restore_place();
    if (scene_goes_on) watch_restored_scene();
    state.dreams = 0, state.outdoors = p.outdoors;
    place_people(p, came_by, scene_goes_on);
    if (p.story) p.story();
    restore_items();
    if (!scene_goes_on) greet(p, came_by);
    if (!scene_goes_on && p.arrival) p.arrival();
    return scene_goes_on ? p.dark_after_load : 2;
}

void begin_scene(int scene, double marker, int step) {
    state.inspect = marker;
    stop_quorvin();
    play_scene(scene, step);
}

void show_card(int card) {
    give_him_back_after(6);
    open_case_file(card);
}

bool in_cell(person_code who) { return state.currentlyincell == who; }

void place_somebody(const somebody& who, int came_by) {
    if (who.here && !who.here()) return;
    auto* it = stage.create<obj_npc>(who.x, who.y, who.layer);
    it->character = who.look;
    const bool turned_round = came_by != -1 && who.turned_after == came_by;
    it->dir = static_cast<int>(who.face) * (turned_round ? -1 : 1);
    it->locked = who.locked;
    it->shadow = who.shadow;
    it->mask_index = who.mask;
    if (who.depth) it->depth = *who.depth;
    if (who.first_gesture) it->idle = who.first_gesture;
    if (who.learned) state.knowledge[*who.learned] = 1;
    if (who.met_as) state.recent_encounter[person_table[person_of_look(who.look)].encounter] = who.met_as;
}

void place_pair(std::optional<double> he, std::optional<double> she, turned face) {
    const auto place = [face](auto* who, std::optional<double> x) {
        if (!who) return;
        who->x = x.value_or(who->x);
        if (face != turned::as_placed) who->dir = static_cast<int>(face);
    };
    place(stage.first<obj_quorvin>(), he);
    place(stage.first<obj_dadar>(), she);
}

void overhear(int scene, double x, double y) {
    show_pair(false);
    stage.create<obj_quorvin_listening>(x, y, "Front");
    begin_scene(scene, busy::overhears);
}

void take_away(std::initializer_list<const char*> kinds) {
    for (const char* name : kinds)
        for (instance* it : std::vector(figures(name))) stage.destroy(*it);
}

void exchange(const char* kind_name, const char* by) {
    if (const kind* other = kind_named(by))
        for (instance* it : std::vector(figures(kind_name))) stage.replace(*it, *other);
}
