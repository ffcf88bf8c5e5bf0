// How a day ends: a card that says so, the evening at the police station, a night at the hotel. morning.h goes on from there.
#pragma once

void begin_day_in_store(int day);        // the console's cards that tell what there is to do on this day

// Achievements that are looked at when a day is over.
void collect_if_every_mind_is_cleared();
void collect_if_partner_was_never_sent();
