// What differs between the people and their looks, beyond their pictures.
#pragma once

#include "game/world/characters/npc.h"

struct look_facts {
    person_code who = nobody;
    bool turns = false;             // there are pictures of it; the others never turn round
    enum { his_side, left, right } talks_from = his_side;   // where the detective stands to talk
    int refusal = -1;               // the scene in which he won't talk any more
    bool treads = true;             // his steps are heard
};
const look_facts& facts_of(const obj_npc& p);
person_record& record_of(const obj_npc& p);

bool only_talks(const obj_npc& p);          // nobody has questioned him yet
int refusal_of(const obj_npc& p);           // he has had enough: the scene in which he says so. -1: he answers
bool mind_is_cleared(const obj_npc& p);
bool has_news(const obj_npc& p);            // a talk is due, which takes longer

// Every frame: his picture, as he stands, walks, sits, or looks at the detective.
void choose_pose(obj_npc& p);
void go_on_with_gesture(obj_npc& p);        // its next part, or its end
void go_on_with_pose(obj_npc& p, int which);    // one that a scene has given him; which of his alarms has run out
void sound_steps(obj_npc& p);
