// Zach's favourite game, played on his television: a title, a talk, a walk, an arrest that can't be lost, and credits. Then
// the talk with him goes on. police_boy.cpp has its rules, pad.cpp its six buttons, picture.cpp what is seen.
#pragma once

#include "game/common.h"
#include "game/interrogation/retro_tv/cards.h"
#include "game/shell/hold_to_skip.h"

namespace button {
enum number { down, right, up, left, confirm, cancel, count };      // the first four are also where the hero looks
}

// Six buttons, whether on the pad in the picture, a real one, or the keyboard.
struct game_pad {
    enum { idle, pressed, held, released };
    std::array<int, button::count> state{};
    int pointed_at = -1;                    // of the pad in the picture

    void read();
    void draw() const;
    bool fresh(int which) const { return state[which] == pressed; }
    bool any_fresh() const { return std::find(state.begin(), state.end(), pressed) != state.end(); }
};

struct obj_police_boy : instance {
    int level = chapter::title;
    int dialog = 0;                         // the card; 0: none yet
    double timer = 0;                       // since the chapter began
    int choice = 1;                         // 1 the upper answer, 2 the lower
    int title_y = 35;                       // the logo sinks into its place
    int justice = 0, cheatcode = 0;         // 1: the hidden hero plays; how much of his sign has been given
    int grid_pos = 54;                      // the hero's cell on the map
    double pb_x = 82, pb_y = 152;
    int dir = button::down, moving = 0;
    int resistance = 7;
    double baton_ani = 0, cuffs_ani = 0;
    int wiggle = 0;                         // the bushes on the map

    void create() override;
    void room_end() override;
    void begin_step() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    enum { title_tune, next_card, takes_no_press, sways = 3, step_ends, blow_lands, cuffs_resolve, credits_wait };

    void begin(int next);
    void play_tune(sound tune, double priority, bool loop = true);
    void run_title();
    void watch_for_sign();
    void run_talk();
    void run_walk();
    void run_fight();
    void run_credits();
    void answer();
    void choose();
    void turn_card();
    void resolve_cuffs();
    void leave();

    void draw_title() const;
    void draw_talk() const;
    void draw_walk() const;
    void draw_fight() const;
    void draw_arena() const;
    void draw_credits() const;
    void draw_card() const;

    game_pad pad;
    voice music;
    surface screen;
    double tvlight = .1;
    int tvlight_dir = 1;
    hold_to_skip skip{hold_to_skip::confirm_is_busy};
};
