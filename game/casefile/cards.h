// The people that the case file has a card for, in its order: the victim, then those who can be questioned. Its people page and
// the quick notes both draw from this table.
#pragma once

#include "game/casefile/person_info.h"
#include "game/state/people.h"

#include <array>
#include <string>
#include <string_view>

struct person_card {
    std::string_view flag;              // session.qn by name: "qn_ken"
    int who;                            // person_code, nobody for the victim
    int first_name, last_name;          // in uitext
    int portrait;                       // frame of spr_note_char; the next one shows him in the cell
    struct { int place = 0, level = 0; } needs[2];      // what it asks for without play: a row of need_marks, a text of uitext
    found_out (*info)();                // what has been found out
    int thumb;                          // frame of spr_note_char_thumbs: at rest, pointed at (two drawings), chosen
    int short_name;                     // in uitext
};

inline constexpr int card_count = 14;
extern const std::array<person_card, card_count> person_cards;

// Their names and photographs change with what he knows.
std::string name_on(const person_card& c);
std::string latin_name_on(const person_card& c);        // initials lie about everywhere, and no Chinese name has any
int portrait_on(const person_card& c);

bool may_be_shown(const person_card& c);        // he has met this person, or has seen the victim
bool is_named_in(std::string_view line, const person_card& c);       // a line in English
const person_card* card_of_person(int who);     // by person_code; nullptr: the file has none
