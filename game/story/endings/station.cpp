// Saturday night at the police station, before and after the last talk: Zozi, Ken, Emilia and the partner. At the end he takes hold of Ken.
#include "game/dialogue/figures.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/story/endings/actor.h"
#include "game/world/characters/hand_off.h"

namespace {

// --- Zozi. After Sean's death he does without his spectacles ------------------------------------------------------------------------

void takes_hold_of_ken(instance&) {
    for (instance* ken : stage.all("obj_finale_kenneth")) ken->visible = false;
    audio.play(sound_grab2, 5);
}
void everybody_screams(instance&) {
    set_figures("obj_emilia_red", "mode", 1);
    audio.gain(session.music2, settings.musicgain, 2000);
    audio.gain(session.music1, 0, 2000);
}

constexpr sprite stands = spr_zozi_og_stand_r, crosses_arms = spr_zozi_og_cross_left_r, grabs = spr_zozi_og_escalate_r;
constexpr struct { sprite then, later; } looks[] = {
    {stands, spr_zozi_ng_stand_r}, {crosses_arms, spr_zozi_ng_cross_left_r}, {grabs, spr_zozi_ng_escalate_r}};

constexpr actor_row zozi[] = {
    {.kind = "obj_finale_zozi", .depth = 210, .shadow_y = 160,
     .gestures = {{1, {{0, 24, .2, crosses_arms}, {4, 80}, {as_it_is, 19, -.2}, {.frame = 0, .look = stands}}},
                  {5, {{0, 5, .2, grabs}, {1, 10}, {.frame = 2, .lasts = 10, .speed = .2, .also = takes_hold_of_ken}, {4, 25}, {4, 15, .2}, {7, 10},
                       {.frame = 7, .lasts = 10, .speed = .2, .heard = sound_cloth2},
                       {.frame = 9, .lasts = 35, .speed = .2, .also = everybody_screams}, {16, 19, .2}}, 8}},
     .look = stands},
};
struct obj_last_zozi : obj_actor {
    using obj_actor::obj_actor;
    void step() override {
        obj_actor::step();
        if (!state.knowledge[sean_found_dead]) return;
        for (const auto& look : looks)
            if (sprite_index == look.then) sprite_index = look.later;
    }
};
const actors<obj_last_zozi> zozi_kind(zozi);

// --- the others ------------------------------------------------------------------------------------------------------------------------

constexpr actor_row others[] = {
    {.kind = "obj_finale_kenneth2", .depth = 222, .shadow_y = 160, .gestures = {{0, {{0, 15, .2}}, 0}}},
    {.kind = "obj_finale_dadar", .depth = 205, .shadow_y = 224},
};
const actors<> other_kinds(others);

// They wait, and it shows. Once he has been confronted, they stand still.
constexpr actor_row waiting[] = {
    {.kind = "obj_finale_kenneth", .depth = 222, .shadow_y = 160, .gestures = {{0, {{0, 90, 0, spr_ken_r, 90}, {0, 69, .2, spr_ken_scratch_right_r}}, 0}},
     .look = spr_ken_r},
    {.kind = "obj_emilia_red",
     .gestures = {{0, {{0, 100, 0, spr_emilia_r}, {0, 65, .2, spr_emilia_yawn_r}, {0, 300, 0, spr_emilia_r, 50}, {0, 25, .2, spr_emilia_pick1_r},
                       {0, 90, .2, spr_emilia_pick2_r}, {0, 18, .2, spr_emilia_pick3_r}, {3, 60}, {3, 13, .2}, {0, 300, 0, spr_emilia_r, 50}}, 1},
                  {9, {{0, 36, .25, spr_emilia_wave_r}, {.frame = 0, .look = spr_emilia_r}}},
                  {1, {{4, 15, .2, spr_emilia_panic}}, 0},
                  {3, {{2.8, 13, -.2, spr_emilia_panic}}, 0}},
     .look = spr_emilia_r},
};
struct obj_waiting : obj_actor {
    using obj_actor::obj_actor;
    void step() override {
        if (mode != at_rest || state.was_confronted() != 1) obj_actor::step();
    }
};
const actors<obj_waiting> waiting_kinds(waiting);

// When everything has been said, the picture closes in, and the last talk begins.
struct obj_into_last_talk : instance {
    void create() override { alarm[closes_in] = 35, alarm[goes_dark] = 37, alarm[leaves] = 60; }
    void on_alarm(int which) override {
        if (which == closes_in) return zoom_into_detective();
        if (which == goes_dark) return fade_into_mind();
        audio.stop(session.music1);
        audio.stop(session.music2);
        leave_closed_in_view();
        state.surfroom = stage.current_room();
        state.interrogate_person = final_confrontation;
        go_to_room(room_inter_intro);
    }
    void draw() override {}

private:
    enum { closes_in, goes_dark, leaves };      // alarms
};
const kind_entry<obj_into_last_talk> into_last_talk{"obj_into_last_talk"};

}  // namespace
