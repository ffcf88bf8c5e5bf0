// What he sees when he comes to the place of a murder: three short pictures of what happened there, each a flash of light
// that sinks into the dark. Scenes start them by setting a counter to 30; the exploration screen lets them run, over everything
// else that it draws, unless it zooms into a mind.
#pragma once

void run_memory_flashes(int& flash1, int& flash2, int& flash3);
