#include "game/casefile/remembered_dreams.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/state/dreams.h"
#include "game/state/state.h"

#include <optional>

namespace {

constexpr int truth = 238, only_dream_of_dadar = dream_count - 1;

struct dream { const dreamer& of; int door; };
dream dream_numbered(int number) { return {dreamers[number / 3], number == only_dream_of_dadar ? 1 : number % 3}; }

// In German and Chinese it is his truth: "Kens Wahrheit".
std::string whose(const dreamer& of) {
    const std::string& name = uitext[of.name];
    if (in_chinese()) return name + "的";
    if (current_language() != german || of.subject == mind::cat) return name;
    return name + (name.ends_with('x') ? "'" : "s");
}

std::optional<game_state> before;           // as it was when the dream began

}  // namespace

bool dream_is_known(int number) { return is_seen_whole(dream_numbered(number).of); }

std::string name_of_dream(int number) {
    const auto [of, door] = dream_numbered(number);
    return whose(of) + between_words() + uitext[truth + door];
}

void remember_dream(int number, int row) {
    const auto [of, door] = dream_numbered(number);
    before = state;
    session.remember = row;
    state.wait = 0;
    state.dreams = 1;
    go_to_room(of.behind[door]);
}

int wake_from_remembered_dream() {
    for (sound s : {sound_campfire_loop, sound_mashine_loop, sound_trainloop, sound_firestorm, sound_pen_loop}) audio.stop(s);
    if (before) state = *before;
    before.reset();
    session.qn = {};                        // nobody is spoken of any more, though he left in the middle of a line
    return std::exchange(session.remember, 0);
}
