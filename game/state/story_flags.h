// What the detective has learned and what has happened, as places in state.knowledge: state.knowledge[sean_found_dead].
// The one list of them is story_flags.inc.
#pragma once

#include <span>
#include <string_view>

enum story_flag {
#define flag(index, name, highest, meaning) name = index,
#include "game/state/story_flags.inc"
#undef flag
};

struct story_flag_facts {
    story_flag index;
    std::string_view name;
    int highest;                  // 1, or the last stage
    std::string_view meaning;
};

std::span<const story_flag_facts> story_flags();   // by index
