// What happens when the detective has come to somebody: in dreams he talks, elsewhere a menu opens. Talks, dives and arrests
// cost time; the clock shows how much before they begin.
#include "game/dialogue/dialoge.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/looks.h"
#include "game/world/characters/person_menu.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/enddraw.h"
#include "game/world/staging/places.h"

namespace {

enum { nothing, talk_entry, dive_entry, arrest_entry };

struct entry_zone { int entry; box where; };    // from the person
constexpr entry_zone zones[] = {
    {talk_entry, {-121, -284, -26, -194}}, {dive_entry, {-41, -392, 45, -295}}, {arrest_entry, {22, -283, 117, -196}}};

bool on_a_sign(double right, double down) {
    return std::any_of(std::begin(zones), std::end(zones), [=](const entry_zone& z) { return z.where.contains(right, down); });
}

constexpr std::array<int, person_count> arrest_scenes{{
    673, 662, 663, 664, 665, 666, 667, 668, 669, 670, 671, 672, 661}};          // by person_code
constexpr int not_before_the_dive = 60, no_arrests_yet = 61, look_round_first = 767;

// What he looks at before he may question anybody.
bool saw_something_of_the_crime() {
    return std::any_of(state.crimescene.begin() + 2, state.crimescene.end(),
                       [](int& seen) { return seen && &seen != &state.murder_room(); });
}

}  // namespace

// The first time he comes near Ken, a card explains what can be done with people.
void obj_npc::explain_people() {
    const auto* he = stage.first<obj_quorvin>();
    const bool ken_waits_by_the_body = state.murder_room() == murder_room::body_lies_there && stage.current_room() == room_crimescene1;
    if (!ken_waits_by_the_body || !he || he->inspection || !state.inspect.free() || state.wait || he->x <= x - 400) return;
    state.murder_room() = murder_room::ken_was_approached;
    show_card(2);
}

void obj_npc::talk() {
    state.ci_x = x, state.ci_y = y;
    const room here = stage.current_room();
    if (character == look_of::ken_in_dreams) return play_scene(here == room_ken_truth ? 10 : 13);
    if (here == room_benji_lie) return play_scene(755);
    if (here == room_robin_lie) return play_scene(757);
    if (here == room_crimescene1 && !saw_something_of_the_crime()) {
        highlight = dark;                       // he will have more to say
        return play_scene(look_round_first);
    }
    audio.play(sound_blub2, 5);
    state.inspect = busy::chooses;
    pc = 1;
    hears.begin();
    stage.write<obj_enddraw>(&obj_enddraw::personclick, 1);
    stage.write<obj_enddraw>(&obj_enddraw::pc_char, character);
}

// --- the menu ----------------------------------------------------------------------------------------------------------

void obj_npc::run_menu() {
    if (!pc) return;
    const bool turns_to_papers = scr_input_check_action(action::pad_x) || scr_input_check_action(action::pad_y);
    if (pc < 4) pc += .5;
    if (turns_to_papers) return let_go();           // the case file or the bag opens at once
    if (pc == 5) return read_confirmation();
    choose();
}

void obj_npc::choose() {
    const int before = pc_pick;
    const bool arrest = !only_talks(*this), dive = arrest && !mind_is_cleared(*this);
    const std::array<bool, 4> is_open{false, true, dive, arrest};
    hears.listen();
    if (backed_out()) return let_go();
    if (hears.by_pointer) {
        pc_pick = nothing;
        for (const entry_zone& z : zones)
            if (is_open[z.entry] && z.where.contains(stage.pointer_x - x, stage.pointer_y - y)) pc_pick = z.entry;
        on_locked_entry = !pc_pick && on_a_sign(stage.pointer_x - x, stage.pointer_y - y);
    }
    if (hears.left || hears.right || hears.up || hears.down) on_locked_entry = !arrest && !hears.left;
    const bool by_arrows = session.input_state == pad_mode || hears.left || hears.right || hears.up || hears.down;
    if (by_arrows && !is_open[pc_pick]) pc_pick = talk_entry;
    else if (hears.right && arrest) pc_pick = pc_pick == talk_entry && dive ? dive_entry : arrest_entry;
    else if (hears.left) pc_pick = pc_pick == arrest_entry && dive ? dive_entry : talk_entry;
    else if (hears.up && dive) pc_pick = dive_entry;
    else if (hears.down && pc_pick == dive_entry) pc_pick = arrest_entry;

    if (pc_pick != before && pc_pick) audio.play(sound_ui_side, 5);
    stage.write<obj_enddraw>(&obj_enddraw::pc_pick, pc_pick);
    const bool clicks_him_again = !pc_pick && input.clicked_twice() && scr_input_mouse_action(mouse_button::left);
    if (clicks_him_again) use_action(action::confirm);
    if (pc > 3 && room_takes_clicks() && scr_input_check_action(action::confirm)) take_entry();
}

void obj_npc::take_entry() {
    use_action(action::confirm);
    if (!pc_pick && on_a_sign(stage.pointer_x - x, stage.pointer_y - y)) return void(audio.play(sound_ui_soft_click, 7));   // a locked one
    if (!pc_pick) {
        for (obj_quorvin* he : stage.all<obj_quorvin>()) he->hear_hold();
        return let_go();
    }
    if (const int scene = refusal_of(*this); pc_pick == talk_entry && scene >= 0) return refuse(scene);
    audio.play(sound_ui_forward, 7);
    pc = 5;
    confirm_pick = 0;
    hears.begin();
    preview_price(pc_pick == talk_entry ? price_of_talk(*this) : pc_pick == dive_entry ? dive_takes : all_day);
}

void obj_npc::read_confirmation() {
    const answer said = read_answer(hears, confirm_pick, x, y + question_y);
    if (said == answer::none || said == answer::beside) return;
    if (said == answer::yes) return pc_pick == talk_entry ? start_talk() : pc_pick == dive_entry ? start_dive() : start_arrest();
    audio.play(sound_resume, 7);
    preview_nothing();
    pc = said == answer::no ? 3 : 4;            // after a no the menu pops up again
    hears.begin();
}

void obj_npc::close_menu() {
    pc = 0;
    highlight = dark;
    stage.write<obj_enddraw>(&obj_enddraw::personclick, 0);
    preview_nothing();
}

void obj_npc::let_go() {
    audio.play(sound_resume, 7);
    close_menu();
    state.inspect = 0;
    release_quorvin();
}

void obj_npc::refuse(int scene) {
    audio.play(sound_resume, 7);
    close_menu();
    state.inspect = busy::chooses;
    play_scene(scene);
}

// --- what was chosen ---------------------------------------------------------------------------------------------------

void obj_npc::start_talk() {
    if (state.tutorial[lesson::talking_waits]) return refuse(not_before_the_dive);
    leave_with(spr_qv_note_right, spr_qv_note_left, 70, 37);
    state.time -= price_of_talk(*this);
}

// Whoever goes on from this save stands beside the person again, with the time that the dive takes still to spend.
void obj_npc::start_dive() {
    note_way_back(*this);
    SaveGameData(place_save);
    state.time -= dive_takes;
    leave_with(spr_qv_surf_right, spr_qv_surf_left, 39, 47);
    state.dreams = 1;
}

void obj_npc::start_arrest() {
    if (!state.tutorial[lesson::arrests]) return refuse(no_arrests_yet);
    audio.play(sound_ui_forward, 7);
    close_menu();
    state.inspect = busy::chooses;
    state.currentlyarresting = facts_of(*this).who;
    state.ci_y = y + question_y;                // he is asked again
    play_scene(arrest_scenes[state.currentlyarresting]);
}

// The world stops, and the view goes into his head.
void obj_npc::leave_with(sprite to_the_right, sprite to_the_left, int holds_after, int dark_after) {
    audio.gain(session.music1, 0, 500);
    audio.play(sound_ui_forward, 10);
    state.wait = 1;
    if (auto* he = stage.first<obj_quorvin>()) {
        take_pose(*he, he->x <= x ? to_the_right : to_the_left, 0, .2);
        he->alarm[obj_quorvin::pose_rests_too] = holds_after;
    }
    close_menu();
    highlight = talks;
    state.inspect = 0;
    alarm[zooms_in] = 35, alarm[fades_out] = dark_after, alarm[hands_over] = 60;
}
