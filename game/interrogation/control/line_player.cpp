#include "game/interrogation/control/inter_control.h"

#include "game/casefile/case_file.h"
#include "game/casefile/quick_notes.h"
#include "game/dialogue/snippets.h"
#include "game/interrogation/graph/poses.h"
#include "game/interrogation/graph/turn.h"
#include "game/interrogation/grids.h"
#include "game/interrogation/presentation/screen.h"
#include "game/shell/input_actions.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/hud/announcements.h"
#include "game/world/staging/effects.h"

namespace {

constexpr double all_of_it = 99999, popped = .3;

// How their typewriters sound; in the last talk it has no pitch of its own.
constexpr std::array<double, person_count + 1> pitches{1.4, 1, .6, 1.3, .45, .8, .4, 1.1, .9, 1.7, .7, 1.6, 1.2, 1};
constexpr double detectives_pitch = .5;

// How somebody stands when the menu comes back; the second pose is a hostile one's.
constexpr std::array<std::array<int, 2>, person_count> poses_between_questions{{
    {0, 6}, {1, 2}, {0, 2}, {5, 6}, {2, 4}, {2, 5}, {7, 6}, {3, 0}, {1, 3}, {6, 1}, {4, 0}, {0, 2}, {6, 4}}};

bool is_choice() { return line_of_talk(state.interdialoge_id).who == talk_line::choice; }

// Nobody beams right after he has wept.
bool is_sad(int who, int pose) {
    constexpr std::array<std::string_view, 6> sad{"sad", "hang", "dab", "cry", "tears", "wipe"};
    const auto& poses = poses_of(who);
    return pose >= 0 && pose < static_cast<int>(poses.size()) && std::count(sad.begin(), sad.end(), poses[pose].name);
}

bool notes_are_open() {
    const auto* it = stage.first<obj_quicknotes>();
    return it && it->notes.active();
}

// Whoever a line names can be looked up while it is on the screen.
void scr_inter_quickinfocheck() {
    const talk_line& l = line_of_talk(state.interdialoge_id);
    for (int i = 0; i < card_count; ++i) session.qn[i] = is_named_in(l.words, person_cards[i]) && may_be_shown(person_cards[i]);
}

}  // namespace

// One frame of what is being said: it is typed out, completed by a press, and done with by the next one.
void obj_inter_control::scr_old_inter_dialog() {
    if (!state.interdialoge_id) {
        state.portraits = layout::no_line;
        return;
    }
    const bool other_language = std::exchange(last_language, settings.menupoints[option::language]) != last_language;
    if (line == 0 || other_language) start_line();
    line += typed_in_interrogations;
    bubblepop = std::min(popped, (line > typed_in_interrogations ? bubblepop : 0) + .05 * typed_in_interrogations);
    const bool chooses = is_choice();
    state.portraits = chooses ? layout::choice : layout::line;

    const bool by_mouse = !notes_are_open() && !menu.is_touched(), by_button = talk_on_pressed(false);
    const bool begins = by_mouse && scr_input_mouse_action(mouse_button::left);
    const bool ends = by_mouse && scr_input_mouse_action_released(mouse_button::left);
    if (begins) press_began_here = chooses ? whole() : reader.has_seen_it();           // then it counts when it ends
    const bool pressed = (by_button || (press_began_here ? ends : begins)) && room_takes_clicks() && bubblepop >= popped - 1e-6;
    if (chooses && pressed) choose(by_button);
    if (!chooses && reader.turns(line, characters(str1), pressed, by_mouse)) advance();
    if (whole()) audio.stop(typewriter);
}

void obj_inter_control::choose(bool by_button) {
    if (!whole()) line = all_of_it, audio.play(sound_ui_forward, 8);
    else if (mo != -1) advance();
    else if (by_button) by_pointer = false, mark(0), guard.press_only_marked();     // now he sees that he is asked
    else knocked = true;                // the mouse was still reading on, too, and it lies on a thought: that one lights up
}

// Of two thoughts one that is read is enough.
bool obj_inter_control::whole() const { return line >= std::min(characters(str1), characters(str2)); }

void obj_inter_control::start_line() {
    scr_inter_quickinfocheck();
    lay_out_line(*this);
    press_began_here = false;
    reader = {};
    has_come = false;
    mo = -1;
    const talk_line& l = line_of_talk(state.interdialoge_id);
    if (l.who == talk_line::choice) return;
    audio.stop(typewriter);
    if (settings.speechsounds == 1 || settings.speechsounds == 3) {
        const double pitch = l.who == talk_line::detective ? detectives_pitch : pitches[state.interrogate_person];
        typewriter = audio.play(sound_typewriter, {.priority = 8, .loop = true, .pitch = pitch, .offset = random_between(0, 7)});
    }
    const bool hums = !l.voice && l.who == talk_line::detective;         // as over his thoughts elsewhere
    if (settings.speechsounds >= 2) scr_play_snippet(hums ? any_thought : l.voice);
}

bool obj_inter_control::hand_lies_still() const { return guard.hand_stays(by_finger() ? 60 : 20); }

// Clicks that hurry through the lines take no thought: the pointer has to come to its card, or to rest there while it is read.
int obj_inter_control::thought_under_pointer() {
    constexpr int half_a_second = 15;
    constexpr box upper{462, 140, 1066, 408}, lower{462, 676, 1066, 946};         // the cards, and a little around them
    const int under = lower.contains(stage.pointer_x, stage.pointer_y) ? 1 : upper.contains(stage.pointer_x, stage.pointer_y) ? 0 : -1;
    has_come |= under == -1 || !hand_lies_still() || (knocked && guard.shown_for(time_to_read_thoughts) && pointer_rests >= half_a_second);
    return has_come ? under : -1;
}

void obj_inter_control::mark(int thought) {
    if (std::exchange(mo, thought) == thought || thought == -1) return;
    mopop = 0;
    if (!audio.playing(sound_ui_side)) audio.play(sound_ui_side, 3);
}

void obj_inter_control::point_at_thought() {
    if (!is_choice()) return;
    if (by_pointer) mark(thought_under_pointer());
    else if (directions[int(neighbour::above)] == 1) mark(0);
    else if (directions[int(neighbour::below)] == 1) mark(1);
    if (mopop < popped - 1e-6) mopop += .05;
}

void obj_inter_control::advance() {
    line = 0;
    audio.stop(typewriter);
    scr_whatnext();
    scr_inter_quickinfocheck();
}

void obj_inter_control::scr_whatnext() {
    const bool chosen = is_choice();
    const talk_turn turn = turn_after(state.interdialoge_id, mo);
    if (turn.tense && state.tensionswitch == 0) state.tensionswitch = 1;
    if (turn.calm && (state.tensionswitch == 1 || state.tensionswitch == 2)) state.tensionswitch = 3, state.tension = 1;
    if (turn.music_goes_over) transition = 1;
    if (turn.music_fades) audio.gain(session.music1, 0, 2000);
    if (turn.new_path) stage.create<obj_new_path>(590, 490, -999.);
    if (turn.heard) audio.play(turn.heard, 10);
    if (turn.gives) itemget = turn.gives, goes_into_bag(itemget - 1), item_index = 0, audio.play(sound_grab, 10);
    go_on(turn);
    if (chosen && !is_choice()) SaveGameData(interrogation_save);           // a choice has saved itself
}

void obj_inter_control::go_on(const talk_turn& turn) {
    const int who = state.interrogate_person;
    const auto open_menu_again = [&] {
        const int usual = poses_between_questions[who][state.person(who).cooperation() <= takes_it_amiss];
        open_menu(is_sad(who, state.target_animation) ? std::nullopt : std::optional(usual));
    };
    switch (turn.next) {
    case to_menu:
        if (who == final_confrontation) return leave_quietly();
        return open_menu_again();
    case thrown_out:
        state.person(who).cooperation() = speaks_no_more;
        return leave();
    case to_television:
        policeboy = 1;
        return leave();
    case last_word:
        return leave_quietly();
    case to_case_file:
        open_menu_again();
        sleeps_under_file = true;
        return open_case_file(13);
    }
    if (!turn.reveals) return show_line(turn.next);
    state.interdialoge_id = 0, newtopic = turn.reveals, nextidaftertopicdraw = turn.next;
}

void obj_inter_control::announce_topic() {
    constexpr int card_is_gone = 127;
    if (!newtopic) return;
    if (drawtopic == 0) drawtopic = 1, topic_is_announced();
    if (++drawtopic == card_is_gone) drawtopic = topic_card::is_stored;
    if (drawtopic < topic_card::is_known) return;
    state.topic[newtopic] = 1;
    newtopic = drawtopic = 0;
    show_line(nextidaftertopicdraw);
}

// He has it already; this is its picture.
void obj_inter_control::hand_thing_over() {
    if (!itemget) return;
    item_index += .2;
    if (item_index > 15 - 1e-6) itemget = 0, item_index = 0;
}
