#include "game/state/dreams.h"

#include "game/state/state.h"

bool is_seen_whole(const dreamer& d) {
    switch (d.subject) {
    case mind::coop: return state.coop == coop::mind_is_seen;
    case mind::cat: return state.blackcatquest == black_cat::mind_is_seen;
    case mind::dadar: return state.lindaquest == 6;
    default: return state.person(d.who).mind() == 1;
    }
}
