// The people of the town, wherever they stand, and three of them in their own dreams. Who somebody is, and how he looks
// here, is his `character`. A click brings the detective over and opens the menu above their heads: talk, dive into the mind,
// arrest. Residents go ahead of him through their house, from one host node to the next.
#pragma once

#include "game/state/people.h"
#include "game/tools/answers.h"
#include "game/world/characters/talkable.h"

// The rows of the table of looks, in the numbers that rooms and scenes use.
namespace look_of {
enum code { ken = 1, ken_in_dreams, josh, adam, zozi, zozi_later, eliot, olivia, olivia_crying, sean_at_home, sean_in_gift_shop,
            josh_in_caravan, robin, paul, benji, alex, alex_smoking, zach, reuben, sean, josh_in_bar, alex_in_bar,
            last = alex_in_bar };
}
person_code person_of_look(int character);      // nobody for Ken in his dreams

struct obj_npc : obj_talkable {
    enum { standing, walking, turning };
    enum { visitor, waiting_host, guiding_host };

    int character = 0;              // look_of::…
    int dir = 1;                    // 1 faces right, -1 left
    int mode = standing;
    double moveto = 0;              // where he walks, 0 nowhere
    double walkspeed = 8;
    int poscheck = 0;               // 1: a scene waits until he is there, and this is 0 again
    int host = visitor;
    int hostrail = 9;               // the end mark of the node where he last stood: obj_hoststopper::endpoint, 9 none yet

    // --- his menu (npc_menu.cpp) ---
    double pc = 0;                  // 0 closed, 1 to 3.5 pops up, 4 open, 5 asks whether it's worth the time
    int pc_pick = 0;                // 1 talk, 2 dive, 3 arrest
    bool on_locked_entry = false;   // the pointer
    int confirm_pick = 0;           // 1 yes, 2 no

    // --- poses (poses.cpp) ---
    double idle;                    // frames until his next little gesture
    int idle_ani = 0;               // its part, 0 none
    int graphicsupdate = 1;         // 0: a scene has given him a pose; alarm 6 ends it
    int wait = 0;                   // 1: a scene has frozen him in one

    // His alarms.
    enum { turn_ends, footstep, gesture_goes_on, hands_over, zooms_in, fades_out, pose_ends, pose_goes_on, pose_goes_on_too,
           treads };

    bool is_pointed_at() const;     // a click would call him

    obj_npc();
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

protected:
    bool aimed_at() const override;
    bool clicked() const override;
    void called() override;
    double spot() const override;
    void talk() override;

private:
    void wait_for_guest();
    void walk();
    void stand_still();
    void turn_round();

    void explain_people();
    void run_menu();
    void choose();
    void take_entry();
    void read_confirmation();
    void close_menu();
    void let_go();                  // the menu closes, and the detective is free
    void refuse(int scene);         // … and a scene tells why not
    void start_talk();
    void start_dive();
    void start_arrest();
    void leave_with(sprite to_the_right, sprite to_the_left, int holds_after, int dark_after);

    place_press press;
    menu_pointing hears;
};

// Where residents stop on their way through the house.
struct obj_hoststopper : instance {
    int endpoint = 0;               // -1 the left end of the row, 0 between, 1 the right end, 2 the only one
    int node_index = 0;             // as in state.hostnode
    void draw() override {}
};
