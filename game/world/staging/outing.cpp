#include "game/world/staging/outing.h"

#include "game/common.h"

void begin_outing(int area, unsigned may_be_met) {
    if (int& story = state.on_street(); story >= on_street::everybody_still_there) story = on_street::ordinary;
    if (area != not_on_the_map) {
        state.general_location = area;
        if (state.explorationcount < static_cast<int>(state.explored.size())) state.explored[state.explorationcount++] = area;
    }
    for (int i = 0; i < static_cast<int>(state.recent_encounter.size()); ++i)
        if (!(may_be_met >> i & 1)) state.recent_encounter[i] = 0;
    audio.stop(sound_mindmobile);
    state.inspect = 0, state.wait = 0;
}
