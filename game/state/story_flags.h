// What each entry of state.knowledge stands for.
#pragma once

enum story_flag {
    sean_found_dead = 9,   // the second phase of the case
};
