#include "game/dreams/gestures.h"

void gesture_player::begin(instance& it, const gesture_row& g) {
    now = &g;
    take(it, g.poses.begin());
}

void gesture_player::take(instance& it, const pose* p) {
    at = p;
    const bool is_over = p->lasts == 0;
    it.alarm[next_pose] = is_over ? -1 : p->lasts + random_below(p->or_longer);
    if (p->look) it.sprite_index = p->look;
    if (p->frame != as_it_is) it.image_index = p->frame;
    if (p->speed != as_it_is) it.image_speed = p->speed;
    if (p->heard) audio.play(p->heard, p->priority);
    if (is_over) now = nullptr;
    if (p->also) p->also(it);
}

void gesture_player::on_alarm(instance& it, int which) {
    if (which != next_pose || !now) return;
    if (const pose* next = at + 1; next != now->poses.end()) return take(it, next);
    if (now->again_from >= 0) return take(it, now->poses.begin() + now->again_from);
    now = nullptr;
}

void asked_gestures::step(instance& it, int& mode, std::initializer_list<gesture_row> rows) {
    const auto asked = std::find_if(rows.begin(), rows.end(), [mode](const gesture_row& g) { return g.asked == mode; });
    if (asked == rows.end()) return;
    mode = moves, afterwards = asked->rests_in;
    player.begin(it, *asked);
    come_to_rest(mode);
}

void asked_gestures::on_alarm(instance& it, int& mode, int which) {
    player.on_alarm(it, which);
    come_to_rest(mode);
}

void asked_gestures::come_to_rest(int& mode) const {
    if (mode == moves && !playing()) mode = afterwards;
}

void one_soft_step(instance&) { audio.play(pick({sound_conc_soft1, sound_conc_soft2, sound_conc_soft3}), 7); }

void soft_steps::walk_on(instance& it) {
    constexpr int between_steps = 10;
    const int foot = static_cast<int>(it.image_index);
    if (silent > 0) --silent;
    if (silent || (foot != 1 && foot != 5)) return;
    one_soft_step(it);
    silent = between_steps;
}
