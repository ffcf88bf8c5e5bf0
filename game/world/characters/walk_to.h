// The one way to send the detective to a spot and act when he is there. Whoever does it keeps in mind how far it has got:
//
//     if (clicked)                                 state.inspect = kind_name(), send_quorvin(x - 10), stage = walks;
//     if (stage == walks && quorvin_arrived())     turn_quorvin_to(x), stage = turns;
//     if (stage == turns && quorvin_turned())      stop_quorvin(), play_scene(19), stage = talks;
//
// The three can follow each other in one frame, when he stands there already. A room without him lets everything happen at
// once.
#pragma once

void send_quorvin(double x);        // he may be there already, or nearly
bool quorvin_arrived();             // … or the floor has ended
void turn_quorvin_to(double x);     // if he has it behind him
bool quorvin_turned();
void stop_quorvin();                // he stands, without control, for whatever comes now
void release_quorvin();             // he stands, and is the player's again in the next frame
