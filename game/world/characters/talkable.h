// Whoever can be talked to by a click: lit under the pointer, or by pad and keys when the detective stands near and faces them.
// Then he walks over, turns, and the scene begins. People of the town answer with a menu instead (npc.h).
//
// A figure is a class of its own for what it does by itself, and a row of facts for how it is approached:
//
//     constexpr talkable_facts facts{.scene = 19, .prompt_y = -150};
//     struct obj_crow : obj_talkable {
//         obj_crow() : obj_talkable(facts) {}
//         void step() override { obj_talkable::step(); preen(); }
//     };
#pragma once

#include "game/common.h"

struct reach { double from = 0, to = 0; };      // in pixels from the figure; the ends don't count

struct talkable_facts {
    int scene = -1;                             // what is talked about; some choose by scene()
    reach at_its_right{0, 300}, at_its_left{-300, 0};       // with a pad he has to stand there and face it
    double spot_right = 160, spot_left = -160;  // where he stands to talk, by the side he comes from
    bool minds_others = false;                  // stays dark while somebody else is lit
    bool waits_for_control = false;             // a click counts only while the player steers him
    bool waits_for_place = false;               // stays dark while the room has only just opened
    double focus_y = 0;                         // the spotlight's place, from the figure's
    double shadow_x = 0, shadow_y = 170, shadow_size = 1;
    double prompt_x = 0, prompt_y = -220;
    sprite prompt = spr_prompt;
    sound heard_when_lit = sound_inspect_mo1;
    int glows = 1;                              // how often a lit one is drawn over itself …
    sprite glow = {};                           // … unless it has a picture for that
};

struct obj_talkable : instance {
    enum { dark, lit, walks_over, turns_to_it, talks };

    int highlight = dark;           // a figure talks once a visit: it stays at `talks` until somebody sets it back
    int locked = 0;                 // 1: never answers
    int shadow = 1;
    double inter_x = 0;             // where he stands to talk

    explicit obj_talkable(const talkable_facts& how) : facts(&how) {}

    void step() override;
    void draw() override;

protected:
    const talkable_facts* facts;

    virtual int scene() { return facts->scene; }    // -1: nothing to say, he is free again
    virtual bool aimed_at() const;
    virtual bool clicked() const;
    virtual double spot() const;
    virtual void called() {}        // clicked, before he sets off
    virtual void talk();            // he has come and faces it

    bool may_answer() const;
    bool he_faces_it() const;
    bool he_is_near() const;        // what a pad asks for
    bool gives_way() const;         // with a pad he may stand before several: one press means one of them
    bool shines() const;            // it is lit, or everything that answers is
    void draw_glow() const;
    void draw_outline() const;
    void draw_prompt() const;
};

// Then those who mind others stay dark: one press means one of them.
bool somebody_is_lit();

// Another picture, from this frame on.
inline void take_pose(instance& it, sprite s, double frame, double speed) {
    it.sprite_index = s, it.image_index = frame, it.image_speed = speed;
}
