// Reuben's lie: a stage. At a certain moment of the music he strikes six chords, and with each of them more lights go on; then he
// kicks over the amplifier, and his scene begins.
#include "game/dialogue/dialoge.h"
#include "game/dreams/figures.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

struct obj_dream_reuben_lie_lights : instance {
    int lit = 0;                        // so many of six
    double flash = 0;                   // of the last one

    void one_more() { ++lit, flash = 1; }
    void step() override { flash = std::max(flash - .025, 0.); }
    void draw() override {
        for (int i = 0; i < lit; ++i) canvas.sprite(spr_dream_reuben_lie_back2, i, x, y);
        if (lit && flash > 0) canvas.sprite(spr_dream_reuben_lie_back3, lit - 1, x, y, {.alpha = flash});
    }
};
const kind_entry<obj_dream_reuben_lie_lights> lights{"obj_dream_reuben_lie_lights"};

// How long each frame of his is seen, from the first on. With some of them comes a chord, and near the end a kick.
constexpr int lasts[] = {4, 12, 3, 4, 15, 3, 4, 4, 74, 3, 4, 15, 3, 4, 4, 25, 3, 4, 15, 3, 4, 4, 25, 3, 4, 15, 3, 4, 4, 25,
                         3, 4, 15, 3, 4, 4, 23, 3, 4, 25, 3, 4, 4, 4, 4, 4, 4, 4, 20, 3, 3, 3, 3, 3, 3, 80};
constexpr std::array chords{4, 11, 18, 25, 32, 39};
constexpr std::array high_ones{4, 25};
constexpr int kick = 52, last_pose = 56;

constexpr int turns_round = 60;
constexpr dream_figure star[] = {
    {.kind = "obj_dream_reuben_lie_reuben", .talk = {.scene = 590, .spot_right = -300, .spot_left = -300, .glow = spr_dream_reuben_lie_reuben_blend},
     .has_shadow = false,
     .gestures = {{turns_round, {{57, 4}, {58, 4}, {59}}, -1, 63}}},
};

struct obj_star : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;

    void create() override {
        obj_dream_figure::create();
        alarm[begins_anyway] = 420, alarm[stays_dark] = 90;
    }
    void on_alarm(int which) override {
        if (which == begins_anyway && !shown && alarm[next_pose_of_show] < 0) alarm[next_pose_of_show] = 20;
        else if (which == next_pose_of_show) go_on();
        else if (which != stays_dark) obj_dream_figure::on_alarm(which);
    }
    void step() override {
        obj_dream_figure::step();
        constexpr double his_moment = 13;                   // of the music, in seconds
        const bool waits = !shown && alarm[next_pose_of_show] < 0;
        if (waits && !session.remember && static_cast<int>(audio.position(session.music1)) == his_moment) alarm[next_pose_of_show] = 30;
        if (alarm[stays_dark] < 0) darkness = std::max(darkness - .0025, 0.);
    }
    void draw() override {
        obj_dream_figure::draw();
        if (darkness <= 0) return;
        canvas.colour(rgb(0x1b, 0x1b, 0x1b));
        canvas.alpha(darkness);
        canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
        canvas.colour(white);
        canvas.alpha(1);
    }

private:
    enum { begins_anyway = 2, stays_dark, next_pose_of_show };         // alarms
    int shown = 0;
    double darkness = 1;

    void go_on() {
        if (shown == last_pose) return play_scene(589);
        image_index = ++shown;
        alarm[next_pose_of_show] = lasts[shown - 1];
        if (std::count(chords.begin(), chords.end(), shown)) {
            audio.play(std::count(high_ones.begin(), high_ones.end(), shown) ? sound_stab1 : sound_stab2, 10);
            for (auto* it : stage.all<obj_dream_reuben_lie_lights>()) it->one_more();
        }
        if (shown == kick) audio.play(sound_kick2, {.priority = 10, .gain = .5});
    }
};
const dream_figures<obj_star> star_kind(star);

}  // namespace
