// The room in which a mind is surfed. obj_system keeps the run going, to its music and by the player's hands; everything else
// there looks at the run and shows it. It steps first: what the others see is of this frame.
#pragma once

#include "game/common.h"
#include "game/mindsurf/dive.h"
#include "game/mindsurf/dive_picture.h"
#include "game/mindsurf/dive_sounds.h"
#include "game/mindsurf/surf.h"
#include "game/shell/corner_button.h"

#include <optional>

struct obj_system : instance {
    std::optional<surf_run> run;
    int settles = -1;               // the brain and its blocks swing after a turn: frames left, at most 15
    int pops = -1;                  // the countdown's digits jump: 2, 1, 0
    int level = 0, turn = 0, winloose = 0;              // of the run, for plays

    void create() override;
    void room_start() override;
    void step() override;
    void end_step() override;
    void draw() override;

private:
    enum { nothing_yet, intro, loop, silence } music = nothing_yet;

    void play_music();
    void answer(const happening& h);
    void end_run();
    void leave_lost();

    dive_tracks tracks;
    voice m_fast;                   // the loop that gives the beat
    int music_waits = 0;
    bool away = false;              // a card or the pause menu lies over it
    dive_picture picture;
    dive_sounds sounds;
    corner_menu_button menu;
    int pad = -1;                   // who has lost it in the middle of a dive finds everything standing still
};

// The run that is on the stage; nullptr: none. Some of what shows it also stands elsewhere.
const surf_run* surfing();
const obj_system* surfing_room();

// A click turns the side of the screen that it is on, on a display of any width.
surf_input turning_hands(bool on_a_button = false);

void scr_tinting(int farbe);        // red art takes the colour of these bullets, until canvas.no_shader()
