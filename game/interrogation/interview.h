// What goes on between the detective and whoever sits opposite, as far as a save doesn't need it: the rest stands in the
// record (state.mode, state.interdialoge_id, the poses …). control/ moves all this, presentation/ shows it.
#pragma once

#include "engine/stage/instance.h"

#include "game/interrogation/graph/talk_book.h"

#include <string>

// state.mode
namespace screen_mode {
enum number { talking, main_menu, stuff, topics };
}
// state.portraits: how the two stand, which tells them where to slide
namespace layout {
enum number { line, choice, no_line };
}

struct interview : instance {
    // --- the line on the screen --------------------------------------------------------------------------------------
    double line = 0;                    // characters that are shown; 0: it begins in the next frame
    std::string str1, str2;             // as broken into rows; str2 is the lower of two thoughts
    talk_line::kind speaks = talk_line::nothing;
    bool shaken = false;
    double bubblepop = 0;               // 0 to 0.3, as it opens
    double sb_x = 0, sb_yoffset = 0;    // its middle: clear of the detective's hand, and a little higher or lower each time
    int mo = 0;                         // the thought that is pointed at: 0 upper, 1 lower, -1 none
    double mopop = 0;                   // 0 to 0.3

    // --- between the lines -------------------------------------------------------------------------------------------
    int main_m_pick = 0;                // 1 stuff, 2 topics, 3 leave
    int stuff_m_pick = 0, topic_m_pick = 0;     // the cell that is marked, from 1
    double back_button_index = 0;
    int overextend_action = 0;          // -1: the last question of the day has been asked

    // --- what a line brings ------------------------------------------------------------------------------------------
    int newtopic = 0, drawtopic = 0;    // the topic being announced, and its frame: 2 to 126, then 200 to 244
    int itemget = 0;                    // the thing being handed over, from 1,
    double item_index = 0;              // and the frame of its picture

    // --- the stage -----------------------------------------------------------------------------------------------------
    enum { settled, arriving, leaving };
    int start = arriving;
    double sscale = 1;                  // how near everything is: 1 when it opens, 0 at rest, growing when he leaves
    double backmove1 = 0, backmove2 = 0, backmovespeed1 = .5, backmovespeed2 = -.25;
    double fade = 0;                    // the light breathes: 0 to 0.4
    double qv_x = 275, qv_y = 1080, qv_scale = 1;
    double target_x = 1645, target_y = 1080, target_scale = 1;
    bool black = false;                 // the last frames before the room changes
    int looptime = 0;                   // rounds that a pose still goes

    // --- how people looked when it began -----------------------------------------------------------------------------
    int olivia_crying = 0, alex_towel = 0;
    int zozi_ng = 0;                    // without his glasses
};
