#include "game/interrogation/graph/turn.h"

#include "engine/log.h"
#include "game/state/state.h"

#include <algorithm>

namespace {

void happen(const std::vector<talk_effect>& effects, talk_turn& turn) {
    for (const talk_effect& e : effects) {
        if (!e.when.holds()) continue;
        switch (e.what) {
        case talk_effect::sets: e.where.set(e.number); break;
        case talk_effect::adds: e.where.set(e.where.get() + e.number); break;
        case talk_effect::hears_of: if (e.where.get() == 0) e.where.set(1); break;
        case talk_effect::gives: turn.gives = e.number + 1; break;
        case talk_effect::tense: turn.tense = true; break;
        case talk_effect::calm: turn.calm = true; break;
        case talk_effect::music_goes_over: turn.music_goes_over = true; break;
        case talk_effect::music_fades: turn.music_fades = true; break;
        case talk_effect::new_path: turn.new_path = true; break;
        case talk_effect::sounds: turn.heard = e.heard; break;
        case talk_effect::reveals: if (state.topic[e.number] == 0) turn.reveals = e.number; break;
        case talk_effect::reveals_again: turn.reveals = e.number; break;
        }
    }
}

}  // namespace

talk_turn turn_after(int line, int thought) {
    talk_turn turn;
    const talk_line& l = line_of_talk(line);
    if (!l.who) {
        log_line("Nothing follows line " + std::to_string(line) + " of the interrogations");
        return turn;
    }
    happen(l.first, turn);
    const bool chosen = l.who == talk_line::choice;
    const auto way = chosen ? l.ways.begin() + std::clamp(thought, 0, 1)
                            : std::find_if(l.ways.begin(), l.ways.end(), [](const talk_way& w) { return w.when.holds(); });
    happen(way->effects, turn);         // the last way is always open
    turn.next = way->next;
    return turn;
}
