#include "game/state/story_flags.h"

namespace {
constexpr story_flag_facts all[] = {
#define flag(index, name, highest, meaning) {name, #name, highest, meaning},
#include "game/state/story_flags.inc"
#undef flag
};
}  // namespace

std::span<const story_flag_facts> story_flags() { return all; }
