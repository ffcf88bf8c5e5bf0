#include "game/dreams/figures.h"

#include "game/dialogue/dialoge.h"

static const kind_entry<obj_dream_figure, obj_talkable> figure{"obj_dream_figure", {{"mode", &obj_dream_figure::mode}}};

static constexpr int a_frame = 3;

void obj_dream_figure::create() {
    if (row.depth) depth = *row.depth;
    shadow = row.has_shadow;
    locked = facts->scene < 0;
    visible = !row.hidden;
    if (row.look) sprite_index = row.look;
    image_index = row.frame, image_speed = row.speed;
    if (row.idles.frames) alarm[next_frame] = a_frame;
}

void obj_dream_figure::step() {
    obj_talkable::step();
    moving.step(*this, mode, row.gestures);
}

void obj_dream_figure::on_alarm(int which) {
    if (which == next_frame && row.idles.frames) return go_on_idling();
    moving.on_alarm(*this, mode, which);
}

void obj_dream_figure::go_on_idling() {
    const int now = static_cast<int>(image_index);
    const bool stays = row.idles.listens && has_the_word() && rests_on(now);
    if (!stays) image_index = (now + 1) % row.idles.frames;
    alarm[next_frame] = !stays && rests_on(static_cast<int>(image_index)) ? row.idles.rests + random_below(row.idles.or_longer) : a_frame;
}

bool obj_dream_figure::has_the_word() const { return highlight == talks && scene_playing() == facts->scene; }

bool obj_dream_figure::rests_on(int frame) const {
    return std::count(row.idles.rests_on.begin(), row.idles.rests_on.end(), frame) != 0;
}
