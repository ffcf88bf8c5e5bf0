// What can be heard. Playing a sound gives a voice; every call on a dead or empty voice does nothing. Wherever a voice
// is asked for, a sound may stand instead: then it means every voice of that sound.
//
// A started sound keeps time whether or not it can be heard: without a device, muted, or with its file missing. Time
// passes by the frame, so that a play runs the same everywhere. Sounds started in one frame stay in step.
#pragma once

#include "engine/handles.h"

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

struct voice {
    long id = 0;
    explicit operator bool() const { return id != 0; }
    friend bool operator==(voice, voice) = default;
};

struct emitter {                     // a place whose pitch applies to everything played from it, also later
    int index = -1;
};

struct playing_as {
    double priority = 0;             // matters when voices run out
    bool loop = false;
    double gain = 1, pitch = 1;
    double offset = 0;               // seconds into the sound
    emitter from;
    bool beat = false;               // the game moves to it: what is heard stays within a frame of position()
};

struct voices {                      // one voice, or all of a sound
    voice one;
    sound all;
    voices(voice v) : one(v) {}
    voices(sound s) : all(s) {}
};

class mixer {
public:
    voice play(sound s, const playing_as& how = {});
    voice play(sound s, double priority, bool loop = false) { return play(s, {.priority = priority, .loop = loop}); }
    void stop(voices v);
    void pause(voices v);
    void resume(voices v);
    bool playing(voices v) const;    // a paused one counts as playing
    bool paused(voices v) const;
    void gain(voices v, double to, double milliseconds = 0);   // linear, from wherever it is now
    double gain(voice v) const;
    void scale_gain(voices v, double by);                      // where a fade leads, too
    void pitch(voices v, double to);
    double position(voice v) const;  // seconds within the sound
    void seek(voice v, double seconds);
    sound what(voice v) const;       // none when it has ended

    void pause_all(std::initializer_list<voice> but = {});       // a sound started afterwards is heard
    void resume_all();               // what was paused by itself stays so
    void stop_all();
    void master_gain(double to);     // 0 to 1
    double master_gain() const { return master; }

    emitter make_emitter();
    void pitch(emitter e, double to);

    // Sounds are read when they are played, whatever their group: nothing ever waits for a group, and one counts as
    // loaded until it is unloaded.
    void load_group(std::string_view name);
    void unload_group(std::string_view name);   // stops its sounds
    bool group_loaded(std::string_view name) const;

    void run_frame();                // 1/30 s passes
    void reset();                    // as at the program's start

    // One voice as a device or a test sees it.
    struct heard {
        voice id;
        sound what;
        double priority = 0;
        bool loop = false, paused = false, beat = false;
        double gain = 1, pitch = 1;  // the emitter's pitch included
        double position = 0;
        int moves = 0;               // how often the position was set, where it did not just go on

        bool by_itself = false;      // paused, whatever all the others do
        double own_pitch = 1;
        emitter from;
        double gain_to = 1, fade_frames = 0;   // where a fade leads, and how far that is
    };
    const std::vector<heard>& voices_now() const { return alive; }

private:
    template <class F> void each(voices v, F f);
    const heard* find(voice v) const;
    void set_pitch(heard& h) const;

    std::vector<heard> alive;        // in the order in which they were started
    std::vector<double> emitter_pitch;
    std::vector<std::string> unloaded;
    double master = 1;
    long last = 0;
};

extern mixer audio;
