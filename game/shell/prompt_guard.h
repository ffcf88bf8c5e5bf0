// Whoever presses his way through lines, or clicks twice, hasn't answered what has only just come up. Every question, menu and
// board keeps one of these: a press that came too early for it counts for nobody, and neither does its end. The same rule for
// mouse, keys, pad and finger; only a pointer that has come over from elsewhere is believed sooner.
//
//     guard.begin();                  // it comes up
//     guard.listen();                 // once a frame, before it asks for presses
//     guard.press_only_marked();      // nothing was marked, and a button has shown what the next press will say
#pragma once

class prompt_guard {
public:
    static constexpr int a_glance = 12, nothing_to_read = 0;       // frames

    void begin(int read_in = a_glance);
    void listen(bool can_be_answered = true);       // false: it is still being written, and presses mean something else
    void was_noticed() { reading_time = nothing_to_read; }          // he has moved its mark
    void press_only_marked();
    bool shown_for(int frames) const { return shown >= frames; }
    bool is_old_news() const { return shown >= reading_time + hurry_is_over; }      // whatever is pressed now is meant for it

    static bool takes_press();      // does whatever is open now?
    bool hand_stays(double trembles) const;         // where it was when this came up: it hasn't chosen what lies there

private:
    static constexpr int hurry_is_over = 45, never = -1;

    bool too_early_to_confirm() const;
    bool reads_on() const;

    int reading_time = nothing_to_read;
    int shown = 0;                  // frames since it came up
    int hand_rests = 0;             // … and since the last press
    int marked = never;             // by a press, when it had been shown so long
    int pace = 0;                   // frames between that press and the one before it
    double pressed_x = 0, pressed_y = 0;
    bool swallows_yes = false, swallows_no = false;                 // until the hand lets go
    double began_x = 0, began_y = 0;
};
