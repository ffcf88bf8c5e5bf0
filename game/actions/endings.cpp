// From the last arrest to the end, on both ways.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/mindsurf/dive.h"
#include "game/platform/store.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"

namespace {

// The detective has the look that his room gave him, and a scene plays some frames of it.
act he_plays(int frames, double speed = .2, double from = 0) {
    return does([=] {
        state.wait = 1;
        for (obj_quorvin* he : stage.all<obj_quorvin>()) {
            he->image_index = from, he->image_speed = speed;
            he->alarm[obj_quorvin::pose_rests] = frames;
        }
    });
}
void he_looks(sprite s) {
    for (obj_quorvin* he : stage.all<obj_quorvin>()) he->sprite_index = s;
}
void music_fades(double milliseconds) {
    audio.gain(session.music1, 0, milliseconds);
    audio.gain(session.music2, 0, milliseconds);
}

// --- Saturday night at the station -------------------------------------------------------------------------------------------------

// One of them knew where the switch of Rebecca's lantern sits.
void compares_what_they_said_of_the_keys(obj_dialoge& d) {
    const bool both_saw_them = state.person(zozi).shown(thing::seans_keys) == 1 && state.person(olivia).shown(thing::seans_keys) == 1;
    if (both_saw_them) state.knowledge[knows_lantern_hobby] = 1;
    else d.go_on_after(20);
}
const action_chapter before_the_talk{
    {777, {go_on_after(14, [] { return state.knowledge[knows_paul_is_paraplegic] != 1; })}},
    {778, {{compares_what_they_said_of_the_keys, {{21}}}}},
    {984, {go_on_at(30, [] { return state.knowledge[asked_paul_about_cake] && state.knowledge[asked_zach_what_he_saw]; })}},
};

constexpr const char *zozi = "obj_finale_zozi", *emilia = "obj_emilia_red";

constexpr int looks_back = 3;                               // whoever panics

void he_puts_out_his_hand() {
    const bool right = stage.read<obj_quorvin>(&obj_quorvin::dir, 1) == 1;
    he_looks(right ? spr_qv_surf_right_r : spr_qv_surf_left);
    music_fades(1500);
}

// The better he shoots by now, the more there is to do.
int last_dive() {
    const int sum = state.farbe1level + state.farbe2level + state.farbe3level + state.farbe4level;
    return sum <= 12 ? mind::final_1 : sum <= 16 ? mind::final_2 : mind::final_3;
}
void into_his_mind() {
    audio.stop(session.music1);
    audio.stop(session.music2);
    begin_dive(last_dive());
}

void last_talk_begins() {
    audio.gain(session.music1, 0, 500);
    state.wait = 1;
    add_figure("obj_into_last_talk", 0, 0, "Front");
}

const action_chapter station{
    {803, {gestures(zozi, 1), wait(30)}},
    {804, {gestures(emilia, 9), wait(4)}},
    {805, {does([] { he_looks(spr_qv_trans_right_r); }), he_plays(10), wait(10)}},
    {806, {does(last_talk_begins), until_room_is_left()}},
    {812, {gestures(zozi, 5), wait(150)}},                  // he takes hold of Ken
    {814, {gestures(emilia, looks_back)}},
    {816, {does(he_puts_out_his_hand), he_plays(36), wait(86)}},
    {817, {does(into_his_mind), until_room_is_left()}},

    {808, {go_on_at(18)}},
    {809, {go_on_at(19)}},
    {810, {go_on_at(27, [] { return state.knowledge[sean_found_dead] != 1; })}},
    {811, {go_on_at(29)}},
};

// --- the plug is out ---------------------------------------------------------------------------------------------------------------------

constexpr const char *fallen = "obj_finale_zozi2", *first = "obj_coffin1", *second = "obj_coffin2";
enum { opens = 3, leaves = 8 };                             // a coffin

bool somebody_stands(const char* coffin) { return first_figure(coffin) != nullptr; }

act coffin_comes(const char* which, double x) {
    return does([=] { add_figure(which, x, 50, "Instances"); });
}
// If it is still there; otherwise the scene goes on elsewhere.
act opens_or_goes_on_at(const char* coffin, int step) {
    act a{[=](obj_dialoge& d) {
        if (!somebody_stands(coffin)) return d.go_to(step);
        set_figures(coffin, "mode", opens);
        d.wait(180);
    }, {{step}}};
    return a;
}
void both_leave(obj_dialoge& d) {
    d.wait(somebody_stands(first) || somebody_stands(second) ? 370 : 20);
    set_figures(first, "mode", leaves);
    set_figures(second, "mode", leaves);
}
void second_comes_if_he_died(obj_dialoge& d) {
    if (state.knowledge[sean_found_dead] != 1) return d.go_to(26);
    add_figure(second, 1113, 50, "Instances");
    d.wait(560);
}

const action_chapter plug_is_out{
    {818, {gestures(fallen, 1), wait(200)}},
    {819, {he_plays(17), set(fallen, "phase", 1), wait(40)}},
    {820, {gestures("obj_emilia_final2", looks_back)}},
    {821, {set(fallen, "phase", 3), coffin_comes(first, 849), wait(560)}},
    {822, {set(first, "mode", leaves), wait(370)}},
    {823, {act{second_comes_if_he_died, {{26}}}}},
    {824, {set(second, "mode", leaves), wait(370)}},
    {825, {opens_or_goes_on_at(first, 30)}},
    {828, {opens_or_goes_on_at(second, 34)}},
    {829, {he_plays(20, -.2, 4.8), set(fallen, "phase", 5), wait(40)}},
    {830, {act{both_leave}}},
    {831, {go_on_at(39, [] { return !somebody_stands(first) && !somebody_stands(second); })}},
    {833, {does([] { music_fades(2000); })}},
};

// --- how it really was ---------------------------------------------------------------------------------------------------------------------

void everybody_of_ours(bool here, std::initializer_list<const char*> who) {
    for (const char* kind : who)
        for (instance* it : figures(kind)) it->visible = here;
}
void long_ago(bool yes, std::initializer_list<const char*> ours) {
    if (yes) audio.pause(session.music1), audio.play(sound_reality_loop, 5, true);
    else audio.resume(session.music1), audio.stop(sound_reality_loop);
    everybody_of_ours(!yes, ours);
    session.bw = yes;
    shatter_picture(yes ? sound_shatter : sound_stab2);
}
void at_the_station(bool yes) {
    long_ago(yes, {"obj_quorvin", "obj_dadar_ps", "obj_captive", "obj_marry"});
    set_figures("obj_lindatask", "bw", yes);
}
void in_the_street() {
    long_ago(true, {"obj_quorvin", "obj_dadar"});
    set_figures("obj_corpse_alex", "bw", 1);
}
void it_falls_apart() {
    session.bw = 0;
    audio.stop(sound_reality_loop);
    go_to_room(room_alex_murder);
}
void somebody_sits_there() {
    set_figures("obj_zach_end", "mode", 1);
    audio.gain(sound_reality_loop, 0, 3000);
    session.music1 = audio.play(music_prettyhorses, {.priority = 10, .gain = settings.musicgain});
}
act he_drifts(double speed, double friction, int frames) {
    return {[=](obj_dialoge& d) {
        for (obj_quorvin* he : stage.all<obj_quorvin>()) {
            if (speed >= 0) he->hspeed = speed;
            he->friction = friction;
        }
        d.wait(frames);
    }};
}

const action_chapter how_it_was{
    {840, {does([] { at_the_station(true); }), wait(90)}},
    {841, {does([] { at_the_station(false); }), wait(20)}},
    {844, {does(in_the_street), wait(30)}},
    {845, {does(it_falls_apart), until_room_is_left()}},
    {846, {does([] { audio.stop(sound_reality_loop), shatter_picture(sound_stab2); }), wait(50)}},
    {847, {does([] { go_to_room(room_zoomout); }), until_room_is_left()}},
    {800, {he_poses(spr_qv_point_right_r, spr_qv_point_right_r, {.still_after = 65}), wait(10)}},
    {912, {he_drifts(1, -.75, 20)}},                        // faster and faster …
    {913, {he_drifts(-1, .45, 25)}},
    {914, {he_drifts(40, 0, 10)}},
    {915, {he_drifts(0, 0, 90)}},                           // … and not a step further

    {850, {gestures("obj_chief", 1), wait(20)}},
    {851, {gestures("obj_chief", 0), wait(20)}},
    {852, {gestures("obj_chief", 2), wait(40)}},
    {853, {gestures("obj_benji_end", 1), wait(30)}},
    {854, {does(somebody_sits_there), wait(222)}},
};

// --- the end ---------------------------------------------------------------------------------------------------------------------------------

void the_end() {
    const room here = stage.current_room();
    session.bw = 0;
    audio.stop(sound_reality_loop);
    if (here == room_policestation_final2) {
        audio.stop(session.music1);
        audio.stop(session.music2);
        session.music1 = audio.play(music_final_mindsurf, {.priority = 5, .gain = settings.musicgain});
        if (!somebody_stands("obj_finale_rebecca") && !somebody_stands("obj_finale_sean")) scr_store_collect_achievement(achievement::ended_without_rebecca_and_sean);
        scr_store_collect_achievement(achievement::ended_at_the_station);
    }
    if (here == room_sucohouse_kitchen) scr_store_collect_achievement(achievement::ended_in_the_kitchen);
    go_to_room(room_endofdemo);
}
const action_chapter end{{832, {does(the_end), until_room_is_left()}}};

}  // namespace
