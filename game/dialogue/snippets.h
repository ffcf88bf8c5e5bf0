// Voice snippets: a grunt, a sigh or a laugh of the speaker as his line begins. They go by numbers: a hundred to a speaker.
#pragma once

#include <string>
#include <string_view>

inline constexpr int any_thought = -1;     // the detective hums, sighs … to himself

// Some cut off the one that still sounds, the others only speak up when it is quiet. No such number: nothing happens.
void scr_play_snippet(int id);

// "kenneth_oh_neutral" as it stands in scenes; 0 when there is none.
int snippet_number(std::string_view name);

// "(kenneth_oh_neutral) Oh." A single word in brackets before a line is the snippet that comes with it. Throws a wrong_row when
// there is none by that name; the words are there all the same.
void read_spoken(std::string_view written, int& voice, std::string& words);
