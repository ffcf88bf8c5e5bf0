// Plays the scenes of the world: lines in speech bubbles, and the actions between them. One stands in every room that has
// scenes. A scene is a list of numbered steps (content/scenes/); this object walks through them at the end of each frame,
// after everybody's Step, so that whatever was written in a Step counts in the same frame.
//
//     play_scene(19);            // start it; the detective loses control until it ends
//     if (scene_playing() == 19) …
//     end_scene_wait();          // the step that waits for me is done
//     end_scene_wait(23);        // … and the scene goes on at step 23
//
// Whoever starts a scene in a place also sets state.inspect, so that nobody else answers; the scene's end frees it.
#pragma once

#include "game/common.h"

#include <functional>

struct obj_dialoge : instance {
    // --- where the scene stands; a save in the middle of a scene keeps these and alarm[0] ---
    int scene_trigger = -1;         // the scene that plays, -1 none
    int next = 0;                   // its step
    int sb_time = 30;               // 30 the step has not begun, 29 it waits, 0 it is done or its line is on; set it to 0 to end a wait
                                    // alarm[0] ends a wait, too

    // --- the line on the screen ---
    int line = 0;                   // so many characters are shown; -1 while the step is no line
    int text = 0;                   // 1 while a line is shown
    std::string str;                // the line, broken to fit its bubble
    int linebreaks = 0;
    int shout = 0;                  // so many "!!!" are in it: it shakes

    // --- who speaks: speaker::… ---
    int sb_target = 0;
    double sb_xoffset = 0, sb_yoffset = 0;                // no two bubbles stand alike
    double flex_x = 0, flex_y = 0, flex_pitch = 1;        // where a speaker without a spot of his own stands, and his voice

    std::function<bool()> condition_check;                // ends the wait when it comes true; looked at every third frame

    void play(int scene, int step = 0);                   // a scene that already plays is left alone

    void create() override;
    void on_alarm(int which) override;
    void draw() override {}
    void draw_end() override;
    void clean_up() override;
};

// Without a scene player in the room these do nothing.
void play_scene(int scene, int step = 0);
int scene_playing();                // -1 none
void end_scene_wait();
void end_scene_wait(int at_step);   // a line there is spoken, the end ends, an action there is passed over
