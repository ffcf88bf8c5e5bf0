#include "game/world/staging/roombuild.h"

#include "game/casefile/case_file.h"
#include "game/dialogue/dialoge.h"
#include "game/shell/cover.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/hud.h"
#include "game/world/staging/places.h"
#include "game/world/staging/visions.h"

namespace {

const kind_entry<obj_roombuild> roombuild{
    "obj_roombuild",
    {{"fadein", &obj_roombuild::fadein}, {"fadeout", &obj_roombuild::fadeout}, {"inspectionmusic", &obj_roombuild::inspectionmusic}},
    {.placed_last = true}};

constexpr double fade_step = .05;

bool at_crime_scene() { return stage.current_room() == room_crimescene1 || stage.current_room() == room_lilys_room1; }

// A scene tells that the day is over; the first night has two of its own, as there is something to be done before. Each of
// them leads away or grants more time. Should one do neither, it isn't told again and again: he may go on.
void end_day(bool& told_already) {
    if (state.time > 0) told_already = false;
    if (told_already || state.time > 0 || !state.inspect.free() || state.wait) return;
    told_already = true;
    if (state.day == 0 && at_crime_scene()) {
        const bool told = std::exchange(state.tutorial[lesson::day_is_over], 1);
        begin_scene(told ? 47 : 42, busy::day_ends);
    } else if (stage.exists<obj_dadar>() && state.day <= 5) {
        begin_scene(state.day == 5 ? 746 : 345, busy::day_ends);
    }
}

// The first visit to the doors of a mind explains them.
void explain_doors() {
    if (stage.current_room() != room_3doors || state.tutorial[lesson::three_doors] || !state.inspect.free()) return;
    state.tutorial[lesson::talking_waits] = 0;
    state.tutorial[lesson::three_doors] = 1;
    state.murder_room() = murder_room::ken_was_approached;
    show_card(16);
}

// So does the first walk on the street on which he has nothing else on his mind; on the first day, after his first visit.
void explain_running() {
    const bool may_go_anywhere = state.day > 1 ? state.day < 6 : state.day == 1 && state.on_street() == on_street::ordinary;
    if (stage.current_room() != room_street || state.tutorial[lesson::sprinting] || !may_go_anywhere || !state.inspect.free() || state.wait) return;
    state.tutorial[lesson::sprinting] = 1;
    show_card(25);
}

void bring_music_back() {
    const place* here = place_of(stage.current_room());
    if (!here || !here->music_returns || !state.inspect.free() || audio.playing(music_corpse)) return;
    if (!audio.playing(here->music.clear)) play_tune({here->music.clear, here->music.muffled});
}

bool zooms_into_mind() { return stage.read<obj_enddraw>(&obj_enddraw::zoom, 0) == 2 && state.dreams == 1; }

}  // namespace

void obj_roombuild::create() {
    depth = 999;
    alarm[start_guard] = 15;
    skipto = 0;                     // whoever comes here anew has waited for nothing
    const room here = stage.current_room();
    if (here == room_interrogation) return;
    const vision* v = vision_of(here);
    fadein = v ? set_up_vision(*v) : set_up_place(here);
}

void obj_roombuild::step() {
    fadein = fadein > fade_step * 1.01 ? fadein - fade_step : 0;
    if (stage.leaving()) return;
    end_day(end_is_told);
    explain_doors();
    explain_running();
    bring_music_back();
    follow_gaze_with_music();
    keep_news();
}

void obj_roombuild::keep_news() {
    if (!has_news || scene_playing() != -1 || !state.inspect.free() || state.wait || player_is_asked() || fadeout > 0) return;
    has_news = false;
    if (can_restore_scene_in(stage.current_room()) && !session.remember) SaveGameData(place_save);
}

void obj_roombuild::follow_gaze_with_music() {
    const auto* he = stage.first<obj_quorvin>();
    const bool in_town = audio.playing(music_town_quiet) || audio.playing(music_town);
    if (!he || state.dreams || !in_town || he->inspection == inspectionmusic) return;
    inspectionmusic = he->inspection;
    constexpr double fade = 1000;
    audio.gain(session.music1, inspectionmusic ? 0 : settings.musicgain, fade);
    audio.gain(session.music2, inspectionmusic ? settings.musicgain : 0, fade);
}

void obj_roombuild::draw_end() {
    constexpr int dark = rgb(0x1b, 0x1b, 0x1b), pale = rgb(0xaf, 0xc4, 0xc1);
    const int colour = state.dreams ? pale : dark;
    if (fadein > 0) cover_view(colour, fadein);
    if (fadeout <= 0) return;

    if (stage.current_room() == room_interrogation) {
        cover_view(dark, fadeout);
    } else if (zooms_into_mind()) {             // all goes pale
        canvas.blending(blend::add);
        cover_view(colour, fadeout);
        cover_view(colour, fadeout);
        canvas.blending(blend::normal);
        fadeout += fade_step;
    } else {
        cover_view(colour, fadeout);
    }
    fadeout += fade_step;
}

bool room_has_settled() {
    const auto* builder = stage.first<obj_roombuild>();
    return !builder || builder->alarm[obj_roombuild::start_guard] == -1;
}

double room_is_covered() {
    const auto* builder = stage.first<obj_roombuild>();
    return builder ? std::clamp(std::max(builder->fadein, builder->fadeout), 0., 1.) : 0;
}

void fade_out(double from) {
    for (obj_roombuild* it : stage.all<obj_roombuild>())
        if (it->fadeout == 0) it->fadeout = from;
}
