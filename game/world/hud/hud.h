// What others ask of the exploration screen (enddraw.h). Where there is none, nothing happens.
#pragma once

#include "engine/handles.h"

bool player_is_asked();                     // a question, a list or somebody's menu is open: Escape is an answer to it

// Hides a murder until the detective comes near, and slides away then.
enum class curtain { none, before_rebecca, before_sean, before_alex };
void hang(curtain which);

void flash_memory(int which);               // how it was: three pictures, one after the other
void shatter_picture(sound with);           // it goes on shivering for a moment
void give_him_back_after(int frames);       // what was opened over the room has gone by then

void announce_topic(int topic);             // known as soon as that is over
bool topic_is_being_announced();
void drop_into_bag(int pocket);

void ask_for_bag();                         // the partner's: she takes it out as soon as she has time for it
bool bag_is_asked_for();                    // … until it is put away again
