// What the game says about itself: one line a fact, on standard error. A message that would come every frame is
// said once.
#pragma once

#include <string>

void log_line(const std::string& text);
void log_once(const std::string& text);
int lines_logged();                 // for the check of the content: whatever is said there is a fault
