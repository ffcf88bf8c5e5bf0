// Every number that the record keeps, also in the middle of a scene or of an interrogation.
#pragma once

#include "game/state/register.h"
#include "game/state/state.h"

#include <map>
#include <string>

inline std::map<std::string, double> whole_record() {
    std::map<std::string, double> all;
    for (auto entries : {state_register(), scene_register(), interrogation_register()})
        for (const state_entry& e : entries)
            for (int i = e.first; i < e.first + e.size(); ++i) all[e.key(i)] = e.get(state, i);
    return all;
}
