// All that is said in interrogations, with what follows from it, as it stands under content/interrogations/.
#pragma once

#include "game/interrogation/graph/follows.h"

#include <optional>
#include <span>
#include <string>
#include <vector>

struct talk_line {
    enum kind { nothing, detective, other, choice };
    kind who = nothing;                     // nothing: there is no such line
    std::string words;                      // in English; "" or in [ ] as long as nobody has written it
    int voice = 0;                          // the snippet that comes with it, 0: the speaker decides
    int detective_pose = -1, other_pose = -1;       // -1: as it comes
    std::vector<talk_effect> first;         // happen in any case, before it is decided how the talk goes on
    std::vector<talk_way> ways;             // the first whose test holds; a choice has two: what can be thought
    int passage = -1;
    int row = 0;

    bool written() const;
};

// One heading: all that follows from a question, or a whole talk.
struct talk_passage {
    talk_mark mark;                         // what the person's record notes at its end
    std::string title, file;                // "asked about the lake"
    int row = 0;
    std::vector<talk_way> starts;           // the first whose test holds
    bool left_out = false;                  // nothing leads here any more
};

inline constexpr int last_talk_line = 9999;

const talk_line& line_of_talk(int number);              // an empty one where there is none
const std::vector<talk_passage>& talk_passages();
const talk_passage* passage_about(int person, int entry, int becomes = 1);   // by what the record notes: {12, 39}, {12, 0, 2}
int first_line_of(const talk_passage& p);               // as the story stands
std::string heading_of(const talk_passage& p);          // in other languages: "ken lake", "ken first"

// In the language of the moment, or else in English; of a choice the upper (0) or the lower (1) thought.
std::string words_of_talk(int number, int thought = 0);
bool is_shaken(int number);

// The game reads content/interrogations by itself, once. What is wrong is told with file and row.
std::vector<std::string> read_talks(const std::string& folder);
