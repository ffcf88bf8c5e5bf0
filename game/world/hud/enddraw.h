// What lies over the world while the player explores, one in every place and every mind: the dark around the detective's
// gaze, what he learns and finds, the buttons in the corners, the way into the pause menu, the case file and the partner's
// bag. It draws after everybody else. Others ask it for things, and are told things, by its fields.
#pragma once

#include "game/common.h"

struct obj_enddraw : instance {
    // --- what others ask for -------------------------------------------------------------------------------------------
    int flash1 = 0, flash2 = 0, flash3 = 0;     // memory flashes (world/staging/flashes.h): frames left, 30 at their start
    int curtain = 0;                // hides a murder until he comes near: 1 in the bedroom, 2 and 3 on the street
    int newtopic = 0;               // a topic to be announced; known, and 0 again, when that is over
    int itemget = 0;                // a thing goes into the bag: its pocket + 1; image_index counts, and begins at 0
    int stuff_request = 0;          // the partner's bag: 1 is asked for, 2 comes out, 3 lies open or goes away again
    int personclick = 0;            // 1 while somebody's menu is open,
    int pc_char = 0, pc_pick = 0;   // … whose, and the entry that is pointed at: 1 talk, 2 dive, 3 arrest
    int zoom = 0;                   // 2: the view closes in on the detective; 0 opens it again. 1 as usual

    // --- what others read ----------------------------------------------------------------------------------------------
    bool menu_hover = false, notes_hover = false, inventory_hover = false;      // a press there is not meant for the ground
    int active = 0;                 // the button that is held: 1 menu, 2 case file, 3 bag
    double spot = 0;                // where the cone of his gaze points, in degrees
    int mousemode = 0;              // the pointer: 0 free, 2 over something to look at, 4 over buttons, 1 and 3 on the way
    int qn_active = 0;              // the quick notes over the scene: 0 closed; a click is for them otherwise

    // Whoever opens something over the room sets one of these; it runs out when the room is awake again.
    enum { he_gets_free = 4,        // sounds go on, the player has the detective again
           sounds_go_on = 5 };
};
