#include "game/interrogation/retro_tv/police_boy.h"

#include "game/platform/store.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

using namespace fight_card;

const kind_entry<obj_police_boy> game{"obj_police_boy", {{"level", &obj_police_boy::level}, {"dialog", &obj_police_boy::dialog},
    {"timer", &obj_police_boy::timer}, {"choice", &obj_police_boy::choice}, {"title_y", &obj_police_boy::title_y},
    {"justice", &obj_police_boy::justice}, {"grid_pos", &obj_police_boy::grid_pos}, {"moving", &obj_police_boy::moving},
    {"pb_x", &obj_police_boy::pb_x}, {"pb_y", &obj_police_boy::pb_y}, {"resistance", &obj_police_boy::resistance}}};

struct beginning {
    sound tune;
    int first_card_after = 0;           // frames
    sound heard;
    double priority = 4;
};
const std::array<beginning, chapter::count> beginnings{{
    {}, {music_pb_arcade, 30, sound_pb_goodsound}, {music_pb_world, 0, sound_pb_ui_forward, 5}, {music_pb_baddy, 30, sound_pb_baton},
    {{}, 110}, {music_pb_intro, 20}, {music_pb_world}}};

// Whoever gives these on the title plays the hidden hero.
constexpr int sign[] = {button::up, button::up, button::down, button::down, button::left, button::right, button::left, button::right};

// --- the map: 6 rows of 16 cells, counted from 1 -----------------------------------------------------------------------
constexpr int in_a_row = 16, last_cell = 96, below_exit = 9, the_exit = below_exit - in_a_row;
constexpr int blocked[] = {2, 14, 20, 21, 77, 79, 80, 93};

// 0: there is no way.
int cell_beyond(int cell, int where) {
    if (cell == below_exit && where == button::up) return the_exit;
    const int column = (cell - 1) % in_a_row;
    if ((where == button::left && column == 0) || (where == button::right && column == in_a_row - 1)) return 0;
    constexpr int away[] = {in_a_row, 1, -in_a_row, -1};
    const int next = cell + away[where];
    const bool open = next >= 1 && next <= last_cell && std::find(std::begin(blocked), std::end(blocked), next) == std::end(blocked);
    return open ? next : 0;
}

constexpr int cuffs_hold_at = 3;        // what resistance is left

void forward() { audio.play(sound_pb_ui_forward, 5); }

}  // namespace

void obj_police_boy::create() {
    alarm[title_tune] = 2, alarm[sways] = 20;
    for (voice v : {session.music1, session.music2, session.music3}) audio.stop(v);
    state.dreams = 2;
}

void obj_police_boy::room_end() { canvas.free(screen); }

void obj_police_boy::begin_step() {
    if (room_takes_clicks()) pad.read();
}

void obj_police_boy::play_tune(sound tune, double priority, bool loop) {
    audio.stop(music);
    music = audio.play(tune, {.priority = priority, .loop = loop, .gain = settings.musicgain});
}

void obj_police_boy::begin(int next) {
    level = next, timer = 0, dialog = 0, choice = 1;
    const beginning& b = beginnings[next];
    if (b.heard) audio.play(b.heard, b.priority);
    if (b.first_card_after) alarm[next_card] = b.first_card_after;
    if (b.tune) play_tune(b.tune, 10);
    if (next == chapter::fight) {
        audio.stop(music);
        audio.play(music_pb_fight_intro, {.priority = 5, .gain = settings.musicgain});
    }
    if (next == chapter::credits) {
        scr_store_collect_achievement(achievement::retro_game_finished);
        alarm[credits_wait] = 60;
    }
}

void obj_police_boy::on_alarm(int which) {
    switch (which) {
    case title_tune: play_tune(music_pb_title, 5, false); break;
    case next_card: turn_card(); break;
    case sways: wiggle = !wiggle, alarm[sways] = 20; break;
    case step_ends: moving = 0; break;
    case blow_lands: --resistance, audio.play(sound_pb_baton, 4); break;
    case cuffs_resolve: resolve_cuffs(); break;
    }
}

// A card comes by itself.
void obj_police_boy::turn_card() {
    ++dialog;
    if (level == chapter::fight && dialog == arrested) {
        audio.play(music_pb_fanfare, {.priority = 5, .gain = settings.musicgain});
    } else if (level == chapter::fight && dialog == has_broken_free) {
        audio.resume(music);
        audio.play(sound_pb_breakout, 5);
        cuffs_ani = 0;
    } else {
        forward();
    }
}

void obj_police_boy::resolve_cuffs() {
    const bool hold = resistance <= cuffs_hold_at;
    dialog = hold ? struggles_in_vain : will_break_free;
    alarm[next_card] = hold ? 170 : 230;
    cuffs_ani = 0;
    audio.play(sound_pb_baton, 5);
    audio.pause(music);
}

void obj_police_boy::step() {
    tvlight += tvlight_dir > 0 ? (.21 - tvlight) * .25 : (.09 - tvlight) * .25;
    if (tvlight >= .2) tvlight = .2, tvlight_dir = -1;
    if (tvlight <= .1) tvlight = .1, tvlight_dir = 1;
    if (session.input_state == mouse_mode && pad.any_fresh() && !audio.playing(sound_ui_soft_click)) audio.play(sound_ui_soft_click, 5);

    // A chapter that begins runs in the same frame.
    if (level == chapter::title) run_title();
    if (level == chapter::intro) run_talk();
    if (level == chapter::walk) run_walk();
    if (level == chapter::encounter) run_talk();
    if (level == chapter::fight) run_fight();
    if (level == chapter::ending) run_talk();
    if (level == chapter::credits) run_credits();
}

void obj_police_boy::run_title() {
    const bool settled = title_y == 0;
    if (++timer == 3 && !settled) timer = 0, --title_y;
    if (!justice) watch_for_sign();
    const bool starts = pad.fresh(button::confirm) || pad.fresh(button::cancel) || scr_input_check_action(action::pad_start);
    if (settled && starts) begin(chapter::intro);
}

void obj_police_boy::watch_for_sign() {
    bool wrong = false;
    for (int b = button::down; b <= button::left; ++b) wrong = wrong || (b != sign[cheatcode] && pad.fresh(b));
    if (wrong && cheatcode > 0) cheatcode = 0;
    else if (pad.fresh(sign[cheatcode])) ++cheatcode;
    if (cheatcode < int(std::size(sign))) return;
    justice = 1;
    audio.play(sound_pb_goodsound, 6);
}

void obj_police_boy::run_talk() {
    timer += .5;
    answer();
}

void obj_police_boy::answer() {
    if (card_of(level, dialog).lower) choose();
    if (alarm[takes_no_press] > 0 || !pad.fresh(button::confirm)) return;
    const game_card& card = card_of(level, dialog);
    if (card.next_chapter) return begin(card.next_chapter);
    if (!card.next) return;
    dialog = card.lower && choice == 2 ? card.lower : card.next;
    alarm[takes_no_press] = 2;
    if (level == chapter::fight && dialog == blow) {
        alarm[blow_lands] = 5, alarm[next_card] = 30, baton_ani = 0;
    } else if (level == chapter::fight && dialog == cuffs_go_on) {
        alarm[cuffs_resolve] = 22, cuffs_ani = 0;
        audio.play(sound_pb_cuff, 4);
    } else {
        forward();
    }
}

void obj_police_boy::choose() {
    if (alarm[takes_no_press] > 0) return;
    const bool lower = pad.fresh(button::down) || pad.fresh(button::cancel);
    const int marked = choice == 1 && lower ? 2 : choice == 2 && pad.fresh(button::up) ? 1 : choice;
    if (marked == choice) return;
    choice = marked;
    alarm[takes_no_press] = 2;
    forward();
}

void obj_police_boy::run_walk() {
    timer += .5;
    if (!moving && grid_pos == the_exit) return begin(chapter::encounter);
    constexpr int across[] = {0, 1, 0, -1}, along[] = {1, 0, -1, 0};
    for (int where : {button::up, button::right, button::down, button::left}) {
        const int next = !moving && pad.state[where] == game_pad::held ? cell_beyond(grid_pos, where) : 0;
        if (!next) continue;
        grid_pos = next, dir = where, moving = 1;
        alarm[step_ends] = 8;
        pb_x -= across[where];          // cells are 15 wide and 16 high
    }
    if (moving) pb_x += 2 * across[dir], pb_y += 2 * along[dir];
}

void obj_police_boy::run_fight() {
    if (++timer > 93 && !audio.playing(music) && !audio.playing(music_pb_fight_intro)) play_tune(music_pb_fight, 7);
    if (dialog == blow) baton_ani += .5;
    if (dialog == cuffs_go_on || dialog == has_broken_free) cuffs_ani += .5;
    if (dialog == will_break_free || dialog == struggles_in_vain) ++cuffs_ani;
    answer();
}

void obj_police_boy::run_credits() {
    if (alarm[credits_wait] > 0) return;
    if (++timer == 500) audio.gain(music, 0, 3000);
    if (timer == 650) leave();
}

void obj_police_boy::leave() {
    audio.stop_all();
    go_to_room(room_interrogation);
}
