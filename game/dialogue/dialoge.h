// Plays the scenes of the world: lines in speech bubbles, and the actions between them. One stands in every room that has
// scenes. A scene is a list of numbered steps (content/scenes/); this object walks through them at the end of each frame,
// after everybody's Step, so that whatever was written in a Step counts in the same frame.
//
//     play_scene(19);            // the detective loses control until it ends
//     if (scene_playing() == 19) …
//     end_scene_wait();          // the step that waits for me is done
//     end_scene_wait(23);        // … and the scene goes on at step 23
//
// Whoever starts a scene in a place also sets state.inspect, so that nobody else answers; the scene's end frees it.
#pragma once

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/room_control.h"

#include <functional>

struct scene_step;

struct obj_dialoge : instance {
    // --- where the scene stands; a save in the middle of a scene keeps these and alarm[0] ---
    int scene_trigger = -1;         // the scene that plays, -1 none
    int next = 0;                   // its step
    enum { done = 0, waiting = 29, not_begun = 30 };
    int sb_time = not_begun;        // of the step; between the two: a speaker's bubble is on its way

    // --- the line on the screen ---
    double line = 0;                // so many characters are shown; it counts on when all are
    int text = 0;                   // 1 while there is one
    std::string str;                // broken to fit its bubble
    int linebreaks = 0;
    int shout = 0;                  // so many "!!!" are in it, in English: it shakes

    // --- who speaks ---
    int sb_target = 0;              // speaker::…, see cast.h
    std::string speaker_name;       // in the cast; none: the detective, or a voice from above
    double sb_xoffset = 0, sb_yoffset = 0;                // no two bubbles stand alike
    double flex_x = 0, flex_y = 0, flex_pitch = 1;        // where he stands, and his voice
    double x_text = 0, y_text = 0;
    bool over_clock = false;        // a bubble of this scene needed the clock's place
    box bubble;                     // what the last one covers

    void play(int scene, int step = 0);                   // a scene that plays already is left alone

    // --- for actions: how the scene goes on after them; at once, if they say nothing ---
    void wait(int frames);
    // Somebody ends the wait by end_scene_wait(). This tells that he is gone or done; then nobody is waited for.
    void wait_until(std::function<bool()> over, int frames_at_most = -1);
    void go_to(int step) { next = step, sb_time = not_begun; }             // whatever stands there begins
    void go_to(int scene, int step) { scene_trigger = scene, go_to(step); }
    void go_on_after(int step) { go_to(step + 1); }                        // as the story's tables count: that step is left out
    void go_on_at(int step);                                               // a line there plays; an action that isn't pinned counts as done
    void ask() { asks = true; }                                            // the last line can be read until this step's wait is over

    void create() override;
    void on_alarm(int which) override;
    void draw() override {}
    void draw_end() override;
    void clean_up() override;

private:
    struct place {
        int scene = -1, step = -1;
        friend bool operator==(const place&, const place&) = default;
    };
    place here() const { return {scene_trigger, next}; }

    void run_step();
    void pass_speaker(const scene_step& s, bool arrived);
    void give_word_to(const scene_step& s);
    void find_speaker();
    void run_action(const scene_step& s, bool arrived);
    void show_line(const scene_step& s, bool arrived);
    void begin_line(const scene_step& s);
    void show_how_to_go_on(int waited) const;
    void take_words(int step);
    void show_question();
    void read_input();
    void advance();
    void end_scene();
    void draw_sketch();

    place begun;                    // the last step that was begun
    std::function<bool()> condition_check;
    int last_line = -1;             // its step
    line_reader reader;
    bool asks = false;
    language_number spoken = english;
    voice typewriter;
    surface new_surf;               // a remembered dream is drawn as a sketch
    double sketch = 0;
};

// Without a scene player in the room these do nothing.
void play_scene(int scene, int step = 0);
int scene_playing();                // -1 none
void end_scene_wait();
void end_scene_wait(int at_step);
