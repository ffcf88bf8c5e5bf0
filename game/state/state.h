// Everything that a play has achieved, in one record. Every part of the game reads and writes it directly; the one save
// carries it whole. register.h lists its fields by name, for the save, the new-game reset, scripted plays and the
// developer's console.
//
// Its names are those that saves carry, and some of them mislead. `linda…` is the partner, whom the player knows as Dadar;
// `gabe…` is Zozi, and `lily…` Rebecca. In the Suco house floors are counted in two ways: room_sucohouse_firstfloor is the one with
// the front door, and its list is sucohousegroundfloor; sucohousefirstfloor belongs to room_sucohouse_corridor, up the stairs.
#pragma once

#include "engine/handles.h"
#include "engine/sound/audio.h"
#include "engine/stage/particles.h"
#include "game/state/codes.h"
#include "game/state/people.h"
#include "game/state/subjects.h"
#include "game/state/story_flags.h"

#include <algorithm>
#include <array>
#include <string>
#include <vector>

// Numbered values 0 … last.
template <int last> using counters = std::array<int, last + 1>;

// The busy marker: free, a code, or the kind of object that is being inspected.
struct busy_marker {
    double code = 0;
    std::string kind_name;
    bool free() const { return code == 0 && kind_name.empty(); }
    explicit operator bool() const { return !free(); }
    bool operator==(double other) const { return kind_name.empty() && code == other; }
    bool operator==(std::string_view other) const { return kind_name == other; }
    busy_marker& operator=(double c) { return code = c, kind_name.clear(), *this; }
    busy_marker& operator=(std::string_view k) { return code = 0, kind_name = k, *this; }
};

struct game_state {
    // --- the day ---------------------------------------------------------------------------------------------------
    int day = 0;                    // 0 the tutorial day, 1 to 5, 6 the day after
    double time = 0;                // left of the day, in units: 16 a clock hour, 112 a day; moves in halves
    int general_location = 0;       // where the current outing leads: area::…
    int outdoors = 0;
    int dreams = 0;                 // 0 in the world, 1 inside a mind, 2 in the retro TV game
    room surfroom;                  // where an interrogation or a dive returns to
    int log_inspectioncount = 0, explorationcount = 0;
    counters<20> explored{};
    int dayshold = 0;

    // --- people ----------------------------------------------------------------------------------------------------
    std::array<person_record, person_count> people{};       // by person code
    int alex_towel = 0, olivia_crying = 0;
    int interrogate_person = 0;                              // person code; 13 the final confrontation
    int currentlyincell = 0, incellonthursday = 0, currentlyarresting = 0;  // person codes, -1 nobody
    counters<15> recent_encounter{};
    int hostnode = 0, hostdir = 0;                           // where the resident who guides through a house waits
    int marry = 0, marrylock = 0;                            // the lab technician
    int coop = 0, blackcatquest = 0;
    int fq_score = 0;

    // --- what is known and carried ---------------------------------------------------------------------------------
    counters<138> knowledge{};      // by story_flags.h
    counters<17> item{}, lab{};
    counters<31> topic{};
    int iteminlab = 0, labprogress = 0, chooseforlab = 0;
    counters<0> notes{};            // the tutorial card that the case file opens with
    counters<10> tutorial{};        // by lesson::…
    counters<20> t_unlocked{};
    int inspectionlocked = 0, lastnotespage = 0;

    // --- the partner -----------------------------------------------------------------------------------------------
    counters<15> lindarecap{};
    counters<6> lindatask{};
    int currenttask = 0, lindatasktalk = 0, lindaquest = 0;
    int lindasurftraining = 0;      // 1: he didn't feel like it; she doesn't ask before he has been in another mind
    int lindaopen = 0;              // the question that she called open last, by its step
    int lindaincell = 0;            // whom she has noticed in the cell, -1 nobody

    // --- minds -----------------------------------------------------------------------------------------------------
    counters<5> doors{};            // 1 and 2: see last_door() and whose_mind(); 3 to 5 doors used
    int freeretry = 0, countdown = 0, checkpoint = 0;
    int farbe1level = 0, farbe2level = 0, farbe3level = 0, farbe4level = 0;

    // --- places: what was inspected and what happened there, and how the player arrives --------------------------------
    counters<18> crimescene{};
    counters<4> gabesroom{};
    counters<5> eliotsroom{};
    counters<9> reubensroom{};
    counters<3> gabegroundfloor{};
    counters<22> lindafirstfloor{};
    counters<4> rebeccabath{};
    counters<6> rebeccaroom1{};
    counters<10> hostellobby{};
    counters<9> hostelbedroom{};
    counters<17> hostelkitchen{};
    counters<6> hosteltoilets{};
    counters<5> hostelstaffroom{};
    counters<3> hostelfirstfloor{};
    counters<1> hostelbathhallway{};
    counters<20> seanhousegroundfloor{};
    counters<9> seanhousefirstfloor{};
    counters<5> seanhousebedroom{};
    counters<4> seanhousebathroom{};
    counters<12> seanhousekitchen{};
    counters<32> cadehousegroundfloor{};
    counters<14> cadehousefirstfloor{};
    counters<3> cadehousebathroom{};
    counters<4> rebecca_garden{};
    counters<6> bar{};
    counters<9> treehouse{};
    counters<1> clearing{};
    counters<1> cliff{};
    counters<1> overlook{};
    counters<23> giftshop{};
    counters<32> goodmangroundfloor{};
    counters<4> goodmanbathroom{};
    counters<6> goodmanbedroom{};
    counters<4> sucohouseguestbathroom{};
    counters<7> sucohousebathroom{};
    counters<4> sucohousegarden{};
    counters<18> sucohousekitchen{};
    counters<16> sucohousefirstfloor{};
    counters<17> sucohousegroundfloor{};
    counters<7> sucohousealexroom{};
    counters<5> sucohousebenjiroom{};
    counters<9> sucohousezachroom{};
    counters<17> caravan{};
    counters<5> policestation{};
    counters<45> streets{};

#define place(name, stands_in) constexpr int& name() { return stands_in; }
#include "game/state/named_places.inc"
#undef place
    constexpr void sean_has_left_lobby() { if (sean_in_lobby() == sean_in_lobby::waits) sean_in_lobby() = sean_in_lobby::has_waited; }

    // --- what a save in the middle of a scene adds -------------------------------------------------------------------
    busy_marker inspect;
    double ci_x = 0, ci_y = 0;      // what the detective is busy with: his gaze and the spotlight aim there
    double itemsize = 1;
    int wait = 0;                   // 1 while a scene or a transition holds the player

    // --- what a save in the middle of an interrogation adds ----------------------------------------------------------
    double tension = 0, modepop = 0;
    int tensionswitch = 0, mode = 0;
    int qv_animation = 0, target_animation = 0;
    double qv_image_index = 0, target_image_index = 0, animation_timer = 0;
    int interdialoge_id = 0, portraits = 0;

    // Who has no record, like the final confrontation, gets an empty one that is kept nowhere.
    person_record& person(int code) {
        static person_record none;
        return code >= 0 && code < person_count ? people[code] : none = {};
    }

    bool knows_every_topic() const { return std::count(topic.begin() + 1, topic.end(), 1) == std::ssize(topic) - 1; }

    // He or the one who would kill him sits in the cell, or the reason for it has been taken from his house. Else he dies in the
    // third night, and is found on the morning after.
    bool sean_is_safe() const {
        return currentlyincell == sean || currentlyincell == zozi || item[thing::gym_bag] || lab[thing::gym_bag];
    }

    // When Zozi went home nobody but Paul knows, and nobody asks him before Friday. False: nobody would let the detective in to him, or
    // he wouldn't know whom to ask about.
    bool paul_can_be_asked() {
        const bool is_in_cell = currentlyincell == paul || currentlyincell == robin;
        return topic[topic::zozi_and_reuben] && !is_in_cell && person(robin).cooperation() > speaks_no_more;
    }
};

extern game_state state;

inline constexpr int met_at_home = 1;       // state.recent_encounter; 0: not met on this outing, more: met elsewhere
inline bool is_home(person_code who) {      // neither in the cell nor met elsewhere
    return state.currentlyincell != who && state.recent_encounter[person_table[who].encounter] <= met_at_home;
}

void scr_skiptutorial();      // it becomes that of somebody who has played the tutorial day

// The particles that go by name: those of the room that is seen. One that sleeps gets its own back when it wakes.
struct named_particles {
    particle_system indoorsys, outdoorsys, underwater_sys, backsys;
};

// Lives as long as the process: where the player goes and what kind of save is in hand.
struct game_session : named_particles {
    room loader;                    // where the loader room leads: see game/shell/loader.h
    bool loader_wakes = false;      // it sleeps there and goes on
    int savetype = 0;               // -1 new game, 0 a place, 1 a scene, 2 an interrogation
    int secondload = 0;             // a load is being finished by the entered room
    int continuegame = 0;           // there is a game to continue
    room continued_room;            // where the last load led
    int tells_to_hold = 0;          // frames for which a talk that begins again says that it can be run through
    double blade = 1;               // the factor that masks the numbers of the save
    int remember = 0;               // the case file replays a dream: its row
    int ende = 0;                   // the title was chosen from a pause menu
    int titletooptions = 0;         // 1 while the options belong to the title, and when it comes back from them
    int is_new_game = 0;            // what the title was left for: 1 a new game, 0 the saved one
    int bw = 0;                     // the whole picture is black and white
    int fp = 0;                     // the next mark on the ground: of two that touch, the higher stays
    int woods_way = 0;              // how he goes into the woods: a row of game/world/navigation/woods.h
    int fail = 0;                   // lost dives make the next ones longer
    int difficulty = 0;             // of the dive that was offered last: 0 not told, 1 easy, 2 medium, 3 hard
    int givetomarry = 0;            // 1 while the partner's bag is open to hand something to the lab
    std::array<int, 14> qn{};       // 1: the line on the screen is about this person; by card of the case file (game/casefile/cards.h)

    bool store_fully_initialized = false; // the first start is over; the next ones find everything there

    // --- input (game/shell/input_actions.h) -------------------------------------------------------------------------
    int input_state = 0;            // 0 mouse, keyboard and touch, 10 gamepad
    int input_current_gamepad = -1; // its slot
    int input_gamepad = 0;          // its signs: 10 Xbox-style, 20 PlayStation-style
    bool has_clicked = false;       // with a mouse or a finger, since the start
    int steamdeck = 0;              // 1 on that handheld: pads only, unless the option says otherwise
    sprite font_sprites;            // the signs of the device's controls
    int skip_dialog = 0;            // confirm is held: lines run through
    bool interactable_highlight = false;  // everything that can be touched lights up

    int uiside = 0;                 // the next note of the menus' tune
    int zufall = 0;                 // things that light up take turns with two sounds
    voice music1, music2, music3;   // what plays now; whoever changes the mood stops or fades them and puts his own there
    voice sound_snippet;            // the last voice snippet (game/dialogue/snippets.h)
    std::vector<named_particles> particles_beneath;   // of the rooms that sleep; the loader room's business
};

extern game_session session;
