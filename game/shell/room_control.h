// Stands in every room that can be clicked, without being seen. It tells which device is used, runs through the lines while
// confirm is held, and keeps clicks out of a room that has only just opened.
#pragma once

#include "game/common.h"

struct obj_control_switcher : instance {
    bool pointer = true;            // false: a clip runs by itself, there is nothing to point at

    void begin_step() override;
    void on_alarm(int which) override;
    void end_step() override;
    void room_start() override;
};

// Interactive things take a click or a confirm only then. Also without a controller in the room.
bool room_takes_clicks();

// A button that is held because he walks or dives isn't meant for the lines that come: it has to be pressed anew.
void hold_was_for_moving();

int frames_between_presses();       // the last two that moved talk on: how fast he reads

// How fast lines are typed out, in characters a frame.
inline constexpr int typed_in_scenes = 2;
inline constexpr double typed_in_interrogations = 1.5;

// What moves talk on: a click, Space, Enter, A. Held, it runs through the lines. The pointer may be busy with something else.
bool talk_on_pressed(bool by_pointer = true);
bool talk_on_held(bool by_pointer = true);

// Reads a line that is typed out; every line gets a new one. A press completes it, the next one turns it. One that comes in the first
// moment after its last letter may have been meant to complete it: it counts, but leaves time for the last word.
class line_reader {
public:
    bool turns(double& line, int length, bool pressed, bool by_pointer);        // once a frame; line: how much of it is shown
    bool has_seen_it() const { return stands_for >= moment_to_see; }            // a press turns it at once

private:
    static constexpr int moment_to_see = 7, time_for_last_word = 15;            // frames, 0.23 s and half a second
    int stands_for = 0;             // frames since its last letter
    bool turns_soon = false;
};
