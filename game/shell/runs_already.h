// Whoever starts the game a second time sees a window that says why it doesn't begin: two games can't use the same saves. Any
// press closes it.
#pragma once

void tell_that_it_runs_already();       // in place of the first room
