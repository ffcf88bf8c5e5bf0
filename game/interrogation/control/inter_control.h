// An interrogation, from the moment its room opens until it is left: what is being said, the menus between the questions, what
// a question costs, the tension and its music. Whoever leads here sets state.interrogate_person and state.surfroom, the place
// to return to. What is said, and what it changes, stands in the graph; what is seen, in the presentation.
#pragma once

#include "game/common.h"
#include "game/interrogation/interview.h"
#include "game/shell/corner_button.h"
#include "game/shell/prompt_guard.h"
#include "game/shell/room_control.h"

struct talk_turn;

struct obj_inter_control : interview {
    enum { left = 1, blacked_out = 6, bridge_is_over = 7 };       // its alarms

    void create() override;
    void on_alarm(int which) override;
    void room_start() override;
    void begin_step() override;
    void step() override;
    void end_step() override { --input_delay; }
    void draw() override;
    void draw_end() override;

private:
    // --- control.cpp: beginning and end
    void begin_talk();
    void begin_music();
    bool put_back_saved_talk();
    void open_menu(std::optional<int> his_pose);       // none: he stays as he is
    void show_line(int number);
    void leave();
    void leave_quietly();               // the last talk's end: longer, and its music has faded already
    void go_dark(int gone_after);
    void return_to_place();
    void give_up();                     // nobody can talk here: back to where he was
    void pause(bool in_grid);
    void guard_answers();

    // --- line_player.cpp
    void scr_old_inter_dialog();
    void choose(bool by_button);
    void start_line();
    int thought_under_pointer();
    bool hand_lies_still() const;       // where it was when the line or the menu came
    void mark(int thought);
    void point_at_thought();
    void advance();
    void scr_whatnext();
    void go_on(const talk_turn& turn);
    bool whole() const;
    void announce_topic();
    void hand_thing_over();

    // --- menus.cpp
    void mark_what_was_asked();
    void mark_what_is_new();            // of the ways on
    void use_main_menu();
    void use_grid();
    void go_back();
    void ask(int mark);

    // --- stage_motion.cpp
    void listen_to_directions();
    void move_stage();
    void carry_music_over();
    void raise_tension();
    void lower_tension();
    void return_from_tense_music();
    void zoom();
    void slide_figures();

    int input_delay = 0;                // frames in which a grid takes no click
    bool press_began_here = false;      // the button went down during this line, or in a grid on what was marked already
    int nextidaftertopicdraw = 0;
    int policeboy = 0;                  // 1: it goes on on the television
    int transition = 0;                 // 1 the calm music is to go over, 2 the normal one is to begin
    int calm_frames = 0;                // for which the calm music has played
    int bar = -1;                       // frame in the bar of the tense music
    int fade_dir = 1;
    sound music_after;                  // the tense one
    voice typewriter;
    int last_language = 0;
    bool sleeps_under_file = false;
    corner_menu_button menu{true};
    prompt_guard guard;
    int asked_before = 0;               // the choice or the menu that it guards
    line_reader reader;
    static constexpr int time_to_read_thoughts = 40;        // frames
    bool has_come = false;              // the pointer, to a thought
    bool knocked = false;               // clicked, before one of them was lit
    std::array<int, 4> directions{};    // by neighbour::…: 1 pressed, 2 held, 3 let go
    bool by_pointer = true;             // it tells what is marked, until an arrow is pressed and as soon as it moves again
    double pointer_was_x = 0, pointer_was_y = 0;
    int pointer_rests = 0;              // frames
};
