#include "game/interrogation/control/inter_control.h"

#include "game/interrogation/graph/subjects.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/grids.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/state/state.h"
#include "game/tools/clock.h"

namespace {

constexpr double question_takes = 2, popped = .3 - 1e-6;

void mark_sound() {
    if (!audio.playing(sound_ui_side)) audio.play(sound_ui_side, 3);
}

void offer(double price) {
    stage.write<obj_ui_timer>(&obj_ui_timer::choice, price > 0);
    if (price > 0) stage.write<obj_ui_timer>(&obj_ui_timer::cost_info, price);
}

bool over(const box& b) { return scr_input_mouse_over(b.left, b.top, b.right, b.bottom); }

}  // namespace

// What this person was asked before can't be asked again. Only what the detective has is marked: a thing that he gave away
// doesn't come back to him.
void obj_inter_control::mark_what_was_asked() {
    if (state.mode != screen_mode::main_menu || state.interrogate_person >= person_count) return;
    person_record& his = state.person(state.interrogate_person);
    for (std::size_t i = 0; i < state.item.size(); ++i)
        if (his.shown(i) == 1 && state.item[i] == can_be_asked) state.item[i] = was_asked;
    for (std::size_t t = 1; t < state.topic.size(); ++t)
        if (his.asked(t) == 1 && state.topic[t] == can_be_asked) state.topic[t] = was_asked;
}

// Whoever has shown everything wants to ask about something, and the other way round.
void obj_inter_control::mark_what_is_new() {
    const std::array is_new{false, first_to_ask(grid::stuff) != 0, first_to_ask(grid::topics) != 0};
    if (main_m_pick < std::ssize(is_new) && !is_new[main_m_pick] && (is_new[1] || is_new[2])) main_m_pick = is_new[1] ? 1 : 2;
}

void obj_inter_control::use_main_menu() {
    if (state.time <= 0 && overextend_action) return leave();
    constexpr std::array<box, 4> zones{{{}, {530, 304, 860, 694}, {1064, 304, 1388, 694}, {770, 796, 1142, 1012}}};
    const std::array is_open{false, first_full_cell(grid::stuff) != 0, first_full_cell(grid::topics) != 0, true};
    constexpr int way_out = 3;
    const int was = main_m_pick;
    if (by_pointer) {
        main_m_pick = 0;
        for (int i = 1; i < 4; ++i)
            if (is_open[i] && over(zones[i])) main_m_pick = i;
    } else {
        while (!is_open[main_m_pick]) ++main_m_pick;
        constexpr std::pair<neighbour, int> moves[] = {{neighbour::left, 1}, {neighbour::right, 2}, {neighbour::below, 3}};
        for (const auto& [where, entry] : moves)
            if (directions[int(where)] == 1 && is_open[entry]) main_m_pick = entry;
        if (directions[int(neighbour::above)] == 1 && main_m_pick == way_out) main_m_pick = is_open[1] ? 1 : is_open[2] ? 2 : way_out;
    }
    if (main_m_pick && main_m_pick != was) mark_sound();
    offer(0);
    if (!main_m_pick || state.modepop < popped || !room_takes_clicks() || !scr_input_check_action(action::confirm)) return;
    if (main_m_pick == way_out && by_pointer && hand_lies_still() && !std::exchange(knocked, true)) return mark_sound();     // he was still reading on
    audio.play(sound_ui_forward, 8);
    if (main_m_pick == way_out) return leave();
    state.mode = main_m_pick == 1 ? screen_mode::stuff : screen_mode::topics;
    state.modepop = 0;
    stuff_m_pick = topic_m_pick = 0;
}

void obj_inter_control::go_back() {
    state.mode = screen_mode::main_menu, state.modepop = 0;
    audio.play(sound_resume, 5);
}

// The things in the bag and the topics lie in grids that work alike.
void obj_inter_control::use_grid() {
    const bool stuff = state.mode == screen_mode::stuff;
    const grid cells = stuff ? grid::stuff : grid::topics;
    int& pick = stuff ? stuff_m_pick : topic_m_pick;
    const int was = pick;
    const bool pressed = scr_input_mouse_action(mouse_button::left);
    if (pressed) press_began_here = pick && pick == cell_under_pointer(cells);     // otherwise it only marks, however long it lasts
    const bool clicked = pressed || (press_began_here && scr_input_mouse_action_released(mouse_button::left));
    const bool takes_clicks = session.input_state == mouse_mode && input_delay <= 0 && clicked;
    if (takes_clicks) {
        pick = cell_under_pointer(cells);
        if (pick && pick != was) input_delay = 7;
    } else if (by_pointer && pointer_rests == 0 && !input.touched() && !scr_input_mouse_action_held(mouse_button::left)) {
        pick = cell_under_pointer(cells);           // its name and price are seen before it is asked
    }
    const bool listens = state.modepop >= popped && room_takes_clicks();
    const bool button = !by_pointer && listens && scr_input_check_action(action::confirm);
    const bool marks_first = !by_pointer && !pick && (button || std::count(directions.begin(), directions.end(), 1));
    if (marks_first) {                              // whoever presses on after the last line sees what he would ask
        pick = first_to_ask(cells) ? first_to_ask(cells) : first_full_cell(cells);
        guard.press_only_marked();
    } else if (!by_pointer && pick) {
        for (std::size_t d = 0; d < directions.size(); ++d)
            if (directions[d] == 1) pick = cell_beside(cells, pick, neighbour(d));
    }
    if (pick && pick != was) mark_sound();

    const bool on_back = session.input_state == mouse_mode && over(place_of_back_button());
    back_button_index = on_back ? back_button_index + .2 : 0;
    if (scr_input_keyboard_action(key::escape) ||
        scr_check_input_button_ui_released(key::backspace, key::none, mouse_button::right, pad_button::none) ||
        scr_input_check_action(action::pad_b) || (on_back && scr_input_check_action_released(action::confirm))) {
        offer(0);
        return go_back();
    }

    const int mark = pick == 0 ? 0 : stuff ? subject::of_item(pick - 1) : subject::of_topic(pick);
    const bool is_open = pick && what_is_in(cells, pick) == can_be_asked;
    offer(!is_open ? 0 : state.time > question_takes ? question_takes : obj_ui_timer::all_that_is_left);
    const bool confirmed = (listens && takes_clicks && input_delay <= 0) || (button && !marks_first);
    if (!confirmed) return;
    if (state.time <= question_takes) overextend_action = -1;
    if (is_open && state.interrogate_person < person_count) ask(mark);
}

void obj_inter_control::ask(int mark) {
    const talk_passage* about = passage_about(state.interrogate_person, mark);
    const int first = about ? first_line_of(*about) : 0;
    if (!first) return log_line("There is no answer about " + std::string(subject::words(mark)));
    audio.play(sound_ui_forward, 10);
    state.time -= question_takes;
    offer(0);
    state.mode = screen_mode::talking;
    show_line(first);
    SaveGameData(interrogation_save);
}
