// What follows from a line of an interrogation: what the story has to be like for it, what it changes, where the talk goes on.
// Writers put it as content/interrogations/README.md tells.
#pragma once

#include "engine/handles.h"
#include "game/state/register.h"

#include <string>
#include <string_view>
#include <vector>

// "not sean_found_dead and (ken.lake or ken.still)"
struct story_test {
    enum joined { all, any, single } how = all;
    std::vector<story_test> parts;              // all of none: always true
    state_place where;
    std::string compared;                       // = != < > <= >=
    int with = 0;

    bool holds() const;
    bool always() const { return how == all && parts.empty(); }
};

struct talk_effect {
    enum kind { sets, adds, hears_of, gives, tense, calm, music_goes_over, music_fades, new_path, sounds, reveals, reveals_again };
    kind what = sets;
    state_place where;                          // sets, adds, hears_of
    int number = 0;                             // for them; or the item, or the topic
    sound heard;
    story_test when;
};

// Where a talk goes that doesn't go on with a line.
enum talk_ends { next_row = 0, to_menu = -1, thrown_out = -2, to_television = -3, last_word = -4, to_case_file = -5 };

struct talk_way {
    story_test when;
    std::vector<talk_effect> effects;
    int next = next_row;                        // a line, or one of talk_ends
    std::string words;                          // of a thought that the player can choose
};

// Who is being talked with, and what his record notes at the "end".
struct talk_mark {
    int person = 0;
    int entry = -1, becomes = 1;                // -1: nothing
};

// They throw a wrong_row.
story_test read_test(std::string_view words, const talk_mark& m);
talk_way read_way(std::string_view words, const talk_mark& m);      // what stands behind a "->"
