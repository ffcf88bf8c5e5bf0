// "Hold to skip", for a clip that goes on by itself. Its object keeps one of these and asks it once a frame, in draw_end:
//
//     if (skip.complete()) leave();
#pragma once

class hold_to_skip {
public:
    enum by { any_button, confirm_is_busy };      // busy: only Escape, Start and the right mouse button skip
    explicit hold_to_skip(by b = any_button, int tells = never) : buttons(b), tells_after(tells) {}       // … unasked, after so many frames

    // Draws how far it is over the whole picture. True in the frame in which the player has held on long enough; never when
    // the room is being left anyway.
    bool complete();

private:
    by buttons;
    static constexpr int never = 0;
    int tells_after;
    int frames = 0;
    bool was_asked = false;       // he has pressed something
    int skip = 0;                 // 0 to 100
    int told = 0;                 // frames for which the prompt stays: who only tapped has to read it
    bool held() const;
    void draw() const;
};

// "Hold to skip", at the foot of the picture.
void write_hold_to_skip(double alpha);

// Whoever goes on with a saved game may hear a talk from its beginning again: for a while its lines say how they run through. Once a
// frame while one is shown.
void tell_that_talk_can_run();
