// What the detective learns and finds, in the world as in interrogations. Each of them shows it in its own way.
#pragma once

// Frames of a topic's card: it drops and shakes, closes, flies off, and the case file takes it.
namespace topic_card { enum { drops = 14, closes = 100, flies = 108, is_stored = 200, is_known = 245 }; }

void topic_is_announced();
void goes_into_bag(int pocket);
