// What scenes do besides talking. An action goes by a number, which stands in the scenes; it is a row of a table, and a row
// is a few acts in order. The player of scenes only runs them; the rows stand above the world that they move, in game/actions/,
// a file a chapter.
//
//     const action_chapter chapter{
//         {202, {people_pose(spr_ken_dreams_panic1, {.speed = .25}), wait(10)}},
//     };
#pragma once

#include "game/dialogue/dialoge.h"

#include <initializer_list>

struct landing {                    // where an act may lead, for the check of the scenes
    int step;
    int scene = -1;                 // only when it is this one; -1: in every scene
};

struct act {
    std::function<void(obj_dialoge&)> run;
    std::vector<landing> may_lead_to;
    bool ends_here = false;         // nothing after it plays: the room is left, or the scene goes on elsewhere in any case
    bool asks = false;              // comes up as soon as the line before it is written
    bool shows_him = false;         // in a dream: until then the detective is out of sight,
    bool opens_way_out = false;     // … and after this he can leave it
};

struct scene_action {
    int code;
    std::vector<act> acts;
};

struct action_chapter {
    action_chapter(std::initializer_list<scene_action> rows);
};

const scene_action* action_numbered(int code);     // nullptr when there is none
std::vector<std::string> faults_of_actions();      // numbers that were given twice
