// How a day ends: a card that says so, the evening at the police station, a night at the hotel. morning.h goes on from there.
#pragma once

void begin_day_in_store(int day);            // the console's cards that tell what there is to do on this day
void collect_if_partner_was_never_sent();    // an achievement, when the last day is over
