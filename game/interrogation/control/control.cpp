#include "game/interrogation/control/inter_control.h"

#include "game/interrogation/graph/poses.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/grids.h"
#include "game/interrogation/presentation/screen.h"
#include "game/platform/store.h"
#include "game/shell/hold_to_skip.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/pause.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/save_files.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"
#include "game/world/staging/music.h"
#include "game/world/staging/roombuild.h"

namespace {

const kind_entry<obj_inter_control> control{"obj_inter_control", {{"mo", &obj_inter_control::mo}, {"main_m_pick", &obj_inter_control::main_m_pick},
    {"stuff_m_pick", &obj_inter_control::stuff_m_pick}, {"topic_m_pick", &obj_inter_control::topic_m_pick},
    {"newtopic", &obj_inter_control::newtopic}, {"start", &obj_inter_control::start}, {"line", &obj_inter_control::line}}};

// How somebody stands when the talk begins in the menu; the second pose is a hostile one's.
constexpr std::array<std::array<int, 2>, person_count> menu_poses{{
    {0, 6}, {1, 2}, {0, 6}, {5, 6}, {0, 4}, {0, 6}, {7, 6}, {5, 0}, {1, 3}, {6, 1}, {4, 0}, {0, 2}, {0, 6}}};

constexpr int thinking = 6;             // the detective's pose in menus and before a choice
constexpr int points = 2, pointing = 3, finger_is_up = 10;      // the second one goes on talking

bool talks_again(int person) {
    return state.person(person).questioned() == 1 && state.knowledge[sean_found_dead] && state.incellonthursday != person;
}

bool belongs_to(int line, int person) {
    const talk_line& l = line_of_talk(line);
    return l.who && talk_passages()[l.passage].mark.person == person;
}

// Shown or discussed counts only during the talk: afterwards he simply has it.
void forget_marks(auto& carried) {
    for (int& c : carried)
        if (c == was_asked) c = can_be_asked;
}

void count_for_partner() {
    constexpr int enough = 3, told_many_of_cassette = 14, told_of_kaia = 2;
    const auto has_seen_it = [](person_record& p) { return p.shown(thing::cassette) == 1; };
    if (state.lindarecap[told_many_of_cassette] == 0 && std::count_if(state.people.begin(), state.people.end(), has_seen_it) >= enough) {
        state.lindarecap[told_many_of_cassette] = 1;
        scr_store_collect_achievement(achievement::item_shown_to_three);
    }
    for (int p : {zozi, eliot, sean, benji, alex, zach})
        if (state.lindatask[told_of_kaia] == 0 && state.person(p).asked(topic::kaia) == 1) state.lindatask[told_of_kaia] = 1;
}

}  // namespace

void obj_inter_control::create() {
    save_or_restore_place();
    last_language = settings.menupoints[option::language];
    session.qn = {};
    stop_music();
    for (sound s : {sound_mindmobile, sound_night}) audio.stop(s);
    olivia_crying = state.olivia_crying, alex_towel = state.alex_towel, zozi_ng = state.knowledge[sean_found_dead];

    state.tension = state.modepop = state.animation_timer = 0;
    state.tensionswitch = state.mode = state.interdialoge_id = state.portraits = 0;
    state.qv_image_index = state.target_image_index = 0;        // whoever sat here before was in the middle of a gesture
    begin_talk();
    begin_music();
    if (!put_back_saved_talk()) give_up();
}

void obj_inter_control::begin_talk() {
    const int who = state.interrogate_person;
    if (who == final_confrontation) {
        state.was_confronted() = 1;
        const talk_passage* all = passage_about(who, -1);
        return show_line(all ? first_line_of(*all) : 0);
    }
    if (who < 0 || who >= person_count) return;

    person_record& record = state.person(who);
    record.acquaintance() = acquaintance::met;
    const bool first = record.questioned() == 0;
    if (first) {
        constexpr int ask_about_eliot = 5;
        const int news = person_table[who].recap;
        if (news >= 0 && state.lindarecap[news] == 0) state.lindarecap[news] = 1;
        if (who == eliot && state.lindatask[ask_about_eliot] == 0) state.lindatask[ask_about_eliot] = 1;
    }
    const talk_passage* meeting = first ? passage_about(who, 0) : talks_again(who) ? passage_about(who, 0, 2) : nullptr;
    if (meeting) show_line(first_line_of(*meeting));
    if (!state.interdialoge_id) open_menu(menu_poses[who][record.cooperation() <= takes_it_amiss]);
}

void obj_inter_control::begin_music() {
    const sound tune = state.interrogate_person == final_confrontation ? music_questioning_final
                       : state.mode == screen_mode::main_menu          ? music_questioning
                                                                       : music_questioning_calm;
    session.music1 = audio.play(tune, {.priority = 5, .loop = true, .gain = settings.musicgain});
}

// False: what was saved leads nowhere.
bool obj_inter_control::put_back_saved_talk() {
    const int who = state.interrogate_person;
    if (who < 0 || who > final_confrontation) return false;
    if (!restore_interrogation()) return state.interdialoge_id || state.mode;
    if (!state.interdialoge_id) return state.mode != 0 && who != final_confrontation;
    if (!belongs_to(state.interdialoge_id, who)) return false;
    state.mode = 0;
    const talk_line& l = line_of_talk(state.interdialoge_id);
    const bool meeting_ends = talk_passages()[l.passage].mark.entry == 0 && !l.ways.empty() && l.ways.front().next == to_menu;
    if (meeting_ends) transition = 1;       // its music was about to go over
    return true;
}

void obj_inter_control::give_up() {
    refuse_file(save_game_data_file_name, "leads into a talk with nobody");
    state.interdialoge_id = 0, state.mode = 0, start = leaving, black = true;
    return_to_place();
}

void obj_inter_control::open_menu(std::optional<int> his_pose) {
    state.interdialoge_id = 0, state.mode = screen_mode::main_menu, state.modepop = 0;
    state.qv_animation = thinking, state.qv_image_index = 0;
    if (his_pose) state.target_animation = *his_pose, state.target_image_index = 0, state.animation_timer = 0;
}

void obj_inter_control::show_line(int number) {
    state.interdialoge_id = number;
    line = 0;
    const talk_line& l = line_of_talk(number);
    if (!l.who) return;
    const int who = state.interrogate_person;
    const bool hostile = who < person_count && state.person(who).cooperation() <= takes_it_amiss;
    const auto pose = [&](int figure, int written, bool speaks) { return written >= 0 ? written : speaks ? usual_pose(figure, hostile, number) : -1; };
    const int his = l.who == talk_line::choice ? thinking : pose(the_detective, l.detective_pose, l.who == talk_line::detective);
    const int others = pose(who, l.other_pose, l.who == talk_line::other);
    if (l.who == talk_line::other && his < 0 && state.qv_animation == pointing)
        state.qv_animation = points, state.qv_image_index = finger_is_up;       // his finger stays up, but he has said it
    if (his >= 0 && his != state.qv_animation) state.qv_animation = his, state.qv_image_index = poses_of(the_detective)[his].from;
    if (others >= 0 && others != state.target_animation)
        state.target_animation = others, state.target_image_index = poses_of(who)[others].from, state.animation_timer = 0;
    if (l.who == talk_line::choice) SaveGameData(interrogation_save);       // whoever leaves to think it over hears nothing twice
}

void obj_inter_control::leave() {
    audio.gain(session.music1, 0, 500);
    if (state.tensionswitch == 0) state.tensionswitch = 1;      // everything rushes past as the two move apart
    go_dark(20);
}

void obj_inter_control::leave_quietly() { go_dark(90); }

void obj_inter_control::go_dark(int gone_after) {
    state.interdialoge_id = 0, state.mode = screen_mode::talking, state.modepop = 0;
    start = leaving;
    alarm[blacked_out] = 19, alarm[left] = gone_after;
    fade_out(.1);
}

void obj_inter_control::on_alarm(int which) {
    switch (which) {
    case left: return_to_place(); break;
    case blacked_out: black = true; break;
    case bridge_is_over: transition = 2; break;
    }
}

void obj_inter_control::return_to_place() {
    forget_marks(state.item), forget_marks(state.topic);
    count_for_partner();
    stop_music();
    go_to_room(policeboy ? room_police_boy : can_return_to(state.surfroom) ? state.surfroom : room_street);
}

// The case file has lain over the talk: its music has gone on, everything else has waited.
void obj_inter_control::room_start() {
    if (std::exchange(sleeps_under_file, false)) audio.resume_all();
}

void obj_inter_control::begin_step() {
    if (audio.playing(music_questioning_calm)) ++calm_frames;
    mark_what_was_asked();
}

void obj_inter_control::step() {
    const bool in_grid = state.mode == screen_mode::stuff || state.mode == screen_mode::topics;
    move_stage();
    guard_answers();
    if (state.interdialoge_id) {
        point_at_thought();
    } else if (state.mode == screen_mode::main_menu) {
        use_main_menu();
    } else if (in_grid) {
        use_grid();                             // from the next frame on: the click that opened it doesn't mark what lies beneath
    }
    if (start != leaving) slide_figures();
    pause(in_grid);
}

// Whoever hurries through the lines comes to menus that cost time, and to thoughts that can't be taken back.
void obj_inter_control::guard_answers() {
    const bool talks = state.interdialoge_id, chooses = talks && line > 0 && speaks == talk_line::choice;
    const int asked = chooses ? state.interdialoge_id : talks ? 0 : -state.mode;
    if (std::exchange(asked_before, asked) != asked) {
        guard.begin(chooses ? time_to_read_thoughts : prompt_guard::a_glance);
        knocked = false;
        if (state.mode == screen_mode::main_menu) mark_what_is_new();
    }
    if (std::count(directions.begin(), directions.end(), 1)) guard.was_noticed();
    if (asked) guard.listen(!chooses || whole());
}

// In a grid the way back leads to the menu, not out of it.
void obj_inter_control::pause(bool in_grid) {
    const bool asked = in_grid ? scr_input_check_action(action::pad_start)
                               : scr_input_check_action(action::menu) || scr_input_check_action(action::back);
    if ((menu.clicked() || asked) && !stage.leaving()) open_pause_menu();
}

void obj_inter_control::draw() { draw_behind(*this); }

void obj_inter_control::draw_end() {
    scr_old_inter_dialog();
    if (!state.interdialoge_id) state.modepop = state.modepop < .3 - 1e-6 ? state.modepop + .05 : .3;
    draw_interview(*this);
    if (state.interdialoge_id && speaks != talk_line::choice) tell_that_talk_can_run();
    if (start != leaving) menu.draw();
    announce_topic();
    hand_thing_over();
}
