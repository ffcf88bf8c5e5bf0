#include "game/interrogation/control/inter_control.h"

#include "game/shell/input_actions.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

constexpr int bar_lasts = 60;                       // frames: four beats of the tense music
constexpr double rest_speed1 = .5, rest_speed2 = -.25, tolerance = 1e-6;

voice start_tune(sound s, double priority, bool loop = true) {
    return audio.play(s, {.priority = priority, .loop = loop, .gain = settings.musicgain});
}

// Pressed, held, let go, and only then pressed again.
int next_state(int now, bool held) {
    if (now == 0) return held ? 1 : 0;
    return now == 3 ? 0 : held ? 2 : 3;
}

// Moves x up or down to its place, ever slower; whoever stands beyond it is put there at once.
double slide(double x, double to, bool rightwards) {
    if (rightwards ? x >= to : x <= to) return to;
    const double on = x + (to - x) * .1 + (rightwards ? .5 : -.5);
    return rightwards ? std::min(on, to) : std::max(on, to);
}

}  // namespace

void obj_inter_control::listen_to_directions() {
    const bool held[] = {scr_input_right_ui() || scr_input_right_d_pad(), scr_input_left_ui() || scr_input_left_d_pad(),
                         scr_input_down_ui() || scr_input_down_d_pad(), scr_input_up_ui() || scr_input_up_d_pad()};
    for (std::size_t i = 0; i < directions.size(); ++i) directions[i] = next_state(directions[i], held[i]);

    const bool moved = std::exchange(pointer_was_x, input.pointer_x) != input.pointer_x ||
                       std::exchange(pointer_was_y, input.pointer_y) != input.pointer_y;
    pointer_rests = moved ? 0 : pointer_rests + 1;
    if (std::count(directions.begin(), directions.end(), 1) || session.input_state == pad_mode) by_pointer = false;
    else if (moved || scr_input_mouse_action(mouse_button::left)) by_pointer = true;
}

void obj_inter_control::move_stage() {
    listen_to_directions();
    state.animation_timer += 1;
    carry_music_over();
    backmove1 += backmovespeed1, backmove2 += backmovespeed2;
    if (state.tensionswitch == 1) raise_tension();
    else if (state.tensionswitch == 3) lower_tension();
    if (state.tensionswitch != 1) return_from_tense_music();
    zoom();
    fade += fade_dir ? .0025 : -.0015;
    if (fade >= .4 || fade <= 0) fade_dir = fade <= 0;
}

// From the calm music of a meeting over a bridge, which keeps its place in the tune, to that of the questions. That one
// begins on a beat, and in a menu.
void obj_inter_control::carry_music_over() {
    if (transition == 1 && audio.playing(music_questioning_calm) && !audio.playing(music_questioning_transition)) {
        audio.gain(session.music1, 0, 2000);
        audio.stop(session.music3);
        session.music3 = audio.play(music_questioning_transition, {.priority = 5, .loop = true, .gain = settings.musicgain,
                                                                   .offset = audio.position(session.music1)});
        alarm[bridge_is_over] = 90;
    }
    constexpr int two_seconds = 60, tenth = 3;
    if (transition != 2 || state.mode == screen_mode::talking || calm_frames % two_seconds >= tenth) return;
    audio.stop(session.music1), audio.stop(session.music3);
    session.music1 = start_tune(music_questioning, 8);
    transition = 0;
}

void obj_inter_control::raise_tension() {
    if (start != leaving && bar == -1) {
        music_after = audio.playing(music_questioning_calm) ? music_questioning_calm : music_questioning;
        audio.stop(session.music1);
        session.music1 = start_tune(sound_intense_start, 10, false);
        bar = 0;
    }
    if (state.tension < 1 - tolerance) state.tension += .01;
    if (backmovespeed1 > -49) backmovespeed1 -= 2.5 * state.tension;
    if (backmovespeed2 > -55) backmovespeed2 -= 5 * state.tension;
    if (start == leaving) return;
    if (audio.playing(music_questioning_intense)) {
        bar = (bar + 1) % bar_lasts;
    } else if (!audio.playing(sound_intense_start)) {
        audio.stop(session.music1);
        session.music1 = start_tune(music_questioning_intense, 6);
        ++bar;
    }
}

void obj_inter_control::lower_tension() {
    if (state.tension > tolerance) state.tension -= .01;
    if (backmovespeed1 < rest_speed1) backmovespeed1 += 5 * state.tension;
    if (backmovespeed2 < rest_speed2) backmovespeed2 += 2.5 * state.tension;
    if (state.tension > tolerance) return;
    state.tension = 0, state.tensionswitch = 0;
    backmovespeed1 = rest_speed1, backmovespeed2 = rest_speed2;
}

// At the end of a bar.
void obj_inter_control::return_from_tense_music() {
    const bool plays = audio.playing(music_questioning_intense);
    if (plays) ++bar;
    if (!(plays && bar >= bar_lasts) && !audio.playing(sound_intense_start)) return;
    audio.stop(session.music1);
    if (start != leaving) session.music1 = start_tune(music_after, 5);
    bar = -1, calm_frames = 0;
}

void obj_inter_control::zoom() {
    if (start == arriving) {
        sscale = sscale > .01 ? sscale * .95 - .00001 : 0;
        if (sscale == 0) start = settled;
    }
    if (start != leaving) return;
    if (sscale < 2) sscale = sscale * 1.3 + .001;
    qv_x -= 200 * sscale, target_x += 200 * sscale;
}

void obj_inter_control::slide_figures() {
    constexpr double near_middle = 275, aside = 160, his_place = 1645, beside_cards = 1760, beside_cards_wide = 1690;
    const bool line_shown = state.portraits == layout::line, no_line = state.portraits == layout::no_line;
    qv_x = slide(qv_x, line_shown ? near_middle : aside, line_shown);
    const int who = state.interrogate_person;
    const bool wide = (who == olivia || who == alex) && state.person(who).cooperation() <= -2;      // in tears, in a towel
    target_x = slide(target_x, !no_line ? his_place : wide ? beside_cards_wide : beside_cards, no_line);
}
