// What is known of each thing that can be inspected: content/things.tsv, a row a kind.
#pragma once

#include "game/state/story_flags.h"

#include <deque>
#include <string>
#include <string_view>
#include <vector>

struct kind;

// How much of the day it takes to look at something, by the frame of spr_inp_timecost that shows it.
inline constexpr double time_classes[] = {.5, 1, 2, 3, 4, 6, 8};
inline constexpr int badge_of_the_rest = 7;     // when that is more than what is left

struct item_flag {                  // a place in the game's record
    std::string key;                // "bar[2]"
    int used_up = 1;                // what it holds then; one less before
};

struct item_facts {
    std::string name;
    int row = 0;                    // in the table
    int scene = 0;
    int time = 0;                   // its row in time_classes
    double stands_at = 0;
    double size = 1;
    int before = 0, after = 0;      // frames of its sprite; 0: the room's own picture shows it
    std::vector<item_flag> flags;   // set when it is used up; the first one tells
    bool stays_used_up = true;      // also when the room is entered again
    int searched = -1;              // while this house search is under way, NAME_sw stands in its place
};

struct obj_class_item;
void follow_story(obj_class_item& it);      // the few whose facts change, or that change something else

const item_facts& facts_of(const kind& k);  // of a kind that the table has made
const std::deque<item_facts>& all_items();

// Makes a kind of each row. Returns what was wrong, with file and row.
std::vector<std::string> read_items(const std::string& content_folder);
