#include "game/mindsurf/system.h"

#include "game/casefile/case_file.h"
#include "game/mindsurf/dive.h"
#include "game/mindsurf/effects.h"
#include "game/mindsurf/needs.h"
#include "game/mindsurf/numbers.h"
#include "game/mindsurf/pieces.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/pause.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_system> system_kind{"obj_system", {{"level", &obj_system::level}, {"turn", &obj_system::turn},
    {"winloose", &obj_system::winloose}}, {.rank = -1}};

constexpr double quieter = .8;                          // music under the sounds of the board

}  // namespace

const obj_system* surfing_room() { return stage.first<obj_system>(); }
const surf_run* surfing() {
    const obj_system* room = surfing_room();
    return room && room->run ? &*room->run : nullptr;
}

void scr_tinting(int farbe) {
    constexpr double positions[]{0, .78, 0, .14, .55};
    if (farbe > 0 && farbe < dark_orb && positions[farbe] > 0) canvas.shader("sh_hue", {{"Position", positions[farbe]}});
}

void obj_system::create() {
    run.emplace(begin_surfing(state.whose_mind()));
    tracks = tracks_of(state.whose_mind());
    if (const instance* surfer = stage.first("obj_brainsurfer")) run->surfer_x = surfer->x;
    state.dreams = 1;
    make_piece_painters();
}

// Back from a card or the pause menu.
void obj_system::room_start() {
    if (std::exchange(away, false) && !session.ende) audio.resume_all();
}

// --- the music ---------------------------------------------------------------------------------------------------------

// The loop waits for the intro, which the dive has begun with.
void obj_system::play_music() {
    constexpr int begins = 1, intro_is_heard = 11, final_begins = 91;
    ++music_waits;
    if (music == nothing_yet && music_waits > begins) {
        music = intro;
        if (tracks.intro && !audio.playing(tracks.intro)) session.music1 = audio.play(tracks.intro, {.priority = 10, .gain = settings.musicgain * quieter});
    }
    if (music == intro && music_waits > (tracks.intro ? intro_is_heard : final_begins)) music = loop;
    if (music != loop || (tracks.intro && audio.playing(tracks.intro)) || audio.playing(m_fast)) return;
    m_fast = session.music1 = audio.play(tracks.loop, {.priority = 7, .loop = true, .gain = settings.musicgain * quieter, .beat = true});
}

// --- the player's hands --------------------------------------------------------------------------------------------------

surf_input turning_hands(bool on_a_button) {
    const bool click = !on_a_button && scr_input_mouse_action(mouse_button::left);
    const bool pad = session.input_state == pad_mode;
    constexpr double middle = 960;
    surf_input now;
    now.left = (click && stage.pointer_x < middle) || (pad && scr_input_check_action(action::beat_left)) ||
               scr_input_keyboard_action(key::left) || scr_input_keyboard_action(key::a);
    now.right = (click && stage.pointer_x > middle) || (pad && scr_input_check_action(action::beat_right)) ||
                scr_input_keyboard_action(key::right) || scr_input_keyboard_action(key::d);
    return now;
}

// --- a frame -----------------------------------------------------------------------------------------------------------

void obj_system::step() {
    play_music();
    surf_input now = turning_hands(menu.is_touched());
    if (audio.playing(m_fast)) now.music = audio.position(m_fast);
    run->run_frame(now);
    state.countdown = run->board.countdown;
    level = run->level, turn = run->board.turn, winloose = run->winloose;

    settles = std::max(settles - 1, -1);
    pops = std::max(pops - 1, -1);
    sounds.hear(*run);
    for (const happening& h : run->board.happened) answer(h);
    picture.follow(*run);

    constexpr int banner_comes = 100;
    const kind* banner = kind_named("obj_surfed");
    if (run->winloose == surf_run::won && run->time == banner_comes && banner) stage.create(*banner, 959, 540, "Front");
    if (run->winloose == surf_run::lost && picture.is_out()) leave_lost();
}

void obj_system::answer(const happening& h) {
    constexpr int longest = 15;
    switch (h.is) {
    case happening::arrived: settles = std::min(settles + random_whole(4, 8), longest); break;
    case happening::stays: settles = std::max(settles, 9); break;
    case happening::tick: pops = 2; break;
    case happening::points: pops = 2, show_points(h); break;
    case happening::checkpoint: state.checkpoint = h.number; break;
    case happening::help:
        if (stage.leaving()) break;
        away = true;
        open_case_file(h.number);
        break;
    case happening::won: case happening::lost: end_run(); break;
    default: show_effects(h, *run);
    }
}

void obj_system::end_run() {
    music = silence;
    audio.stop(m_fast);
    if (run->winloose == surf_run::won && !run->start.nobsmode) explode();
    stage.create<obj_eye_lock>(cells::centre_x, cells::centre_y, "Middle");
}

// Who can't try again is back at once.
void obj_system::leave_lost() {
    if (stage.leaving()) return;
    const int subject = run->start.subject;
    const bool costs_time = subject >= mind::josh && subject < mind::final_1;
    if (!costs_time || state.freeretry || state.time > 0) return go_to_room(room_tryagain);
    audio.stop_all();
    give_up_dive();
}

void obj_system::end_step() {
    if (stage.leaving()) return;
    int& explained = state.tutorial[lesson::dives_without_play];
    if (settings.nobsmode && !explained && !run->clock.waitformusic) {
        constexpr int about_it = 17;
        explained = 1, run->clock.comeback = true, away = true;
        return open_case_file(about_it);
    }
    const bool was_given_up = settings.nobsmode && !run->start.nobsmode && !run->winloose;
    if (was_given_up) return go_to_room(room_1);        // in the options, just now: it begins anew and is decided by his colours
    const int pad_before = std::exchange(pad, session.input_current_gamepad);
    const bool pad_is_lost = pad_before >= 0 && !input.connected(pad_before);
    const bool pause = pad_is_lost || menu.clicked() || scr_input_keyboard_action(key::escape) || scr_input_check_action(action::back) ||
                       (session.input_state == pad_mode && scr_input_check_action(action::pad_start));
    if (pause) away = true, open_pause_menu();
}

void obj_system::draw() {
    if (run->start.nobsmode) draw_needs(*run);
    else if (!run->winloose) draw_countdown(run->board, pops);
    picture.draw(*run);
    menu.draw();
}
