#include "game/mindsurf/surf.h"

#include "game/casefile/tutorial_cards.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

constexpr int before_the_first_beat = 0, with_lesson = -15, after_checkpoint = 41, without_play = -79;

void note_dive(int subject) {
    if (subject > mind::dadar) state.lindasurftraining = 0;         // there may be something to practise again
    for (int who = 0; who < person_count; ++who)
        if (person_table[who].dream_subject == subject && subject != mind::ken) state.person(who).mind() = -1;
}

// How hard a dive will be was told only for those who aren't taught anything.
bool difficulty_was_told(const surf_start& s) {
    return s.subject == mind::ken || (s.level.lesson == dive_lesson::dark && s.subject > mind::dadar && s.subject < mind::final_1);
}

// What is new in a mind is shown once a game, before its first beat, and gives some time for it.
void teach(surf_start& s) {
    constexpr int time_for_it = 22;
    if (s.level.lesson == dive_lesson::none) return;
    int& taught = state.tutorial[s.level.lesson == dive_lesson::dark ? lesson::dark_dive : lesson::plain_dive];
    if (taught) return;
    taught = 1;
    s.first_beat = with_lesson, s.countdown += time_for_it;
}

// Whoever let his first minds be decided without play learns the whole of it when he first plays one: a card a beat, before
// anything else comes.
void teach_from_the_start(surf_start& s) {
    constexpr int cards[] = {3, 4, 5, 22, 6}, turning = 6, beats = 1 + std::size(cards), units_a_beat = 2;
    if (card_is_unlocked(turning)) return;
    std::vector<beat_row>& rows = s.level.rows;
    rows.erase(rows.begin(), std::find_if(rows.begin(), rows.end(), [&](const beat_row& r) { return r.beat >= s.first_beat; }));
    std::vector<beat_row> lessons;
    for (int card : cards)
        lessons.push_back({s.first_beat - static_cast<int>(std::size(cards) - lessons.size()), {{.does = beat_action::help, .number = card}}});
    rows.insert(rows.begin(), lessons.begin(), lessons.end());
    s.first_beat -= beats, s.countdown += units_a_beat * beats;
}

}  // namespace

surf_start begin_surfing(int subject) {
    constexpr int easy_setting = 2, easier_by = 10, from_checkpoint = 120;
    surf_start s{.subject = subject, .level = level_of(subject), .first_beat = before_the_first_beat};
    s.bullet_level = {0, state.farbe1level, state.farbe2level, state.farbe3level, state.farbe4level};
    s.easy = settings.menupoints[option::brain_surf] == easy_setting;
    s.nobsmode = settings.nobsmode;
    s.countdown = s.level.countdown + (subject >= mind::final_1 ? session.fail : 0) + (s.easy ? easier_by : 0);

    note_dive(subject);
    if (!difficulty_was_told(s)) session.difficulty = 0;
    if (subject == mind::ken && state.checkpoint) s.first_beat = after_checkpoint, s.countdown = from_checkpoint + session.fail;
    else if (!s.nobsmode) teach(s);
    if (subject != mind::ken && !s.nobsmode) teach_from_the_start(s);
    if (s.nobsmode) s.first_beat = without_play;
    s.barriers = state.tutorial[lesson::dark_dive];
    state.countdown = s.countdown;
    return s;
}
