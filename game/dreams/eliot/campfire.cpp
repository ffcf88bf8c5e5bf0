// Eliot's truth: a campfire, and what they see in it. Then the woods burn, as they did that night.
#include "game/dreams/eliot/eliot.h"

#include "game/common.h"
#include "game/shell/helpers.h"
#include "game/shell/screen.h"

namespace {

struct flicker { double strength; int frame; };
constexpr flicker rhythm[] = {{.9, 0}, {.75, 1}, {.5, 2}, {.6, 0}, {.65, 1}, {1, 2}, {.7, 0}, {.85, 1}, {.95, 2}};

struct obj_dream_eliot_truth_control : instance {
    int fire = 0;                       // so far in its rhythm
    int vision = 0;                     // 1: the woods burn
    enum { flickers, flashes };         // alarms

    void create() override { alarm[flickers] = a_beat; }
    void on_alarm(int which) override {
        if (which != flickers) return;
        fire = (fire + 1) % static_cast<int>(std::size(rhythm));
        alarm[flickers] = a_beat;
    }
    void step() override { image_index = now().frame; }
    void draw() override {
        canvas.sprite(spr_dream_eliot_truth_back4, 0, x, y, {.alpha = now().strength});
        draw_self();
    }
    void draw_end() override {
        if (alarm[flashes] < 0) return;
        canvas.colour(rgb(0xf0, 0xc9, 0xfc));
        canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
        canvas.colour(white);
    }
    const flicker& now() const { return rhythm[fire]; }

private:
    static constexpr int a_beat = 4;
};
const kind_entry<obj_dream_eliot_truth_control> campfire{"obj_dream_eliot_truth_control",
    {{"vision", &obj_dream_eliot_truth_control::vision}, {"fire", &obj_dream_eliot_truth_control::fire}}};

const flicker& light_of_the_fire() {
    const auto* it = stage.first<obj_dream_eliot_truth_control>();
    return it ? it->now() : rhythm[0];
}
bool woods_burn() { return stage.read<obj_dream_eliot_truth_control>(&obj_dream_eliot_truth_control::vision, 0); }

struct obj_dream_eliot_truth_background : instance {
    void draw() override {
        constexpr int night = rgb(0x23, 0x2b, 0x2d), ground = rgb(0x16, 0x19, 0x16);
        constexpr double horizon = 600;
        const double left = -scr_get_horizontal_screen_padding(), right = view_width();
        canvas.rectangle(left, 0, right, horizon, night, night, ground, ground);
        canvas.rectangle(left, horizon, right, view_height(), ground, ground, ground, ground);
        if (woods_burn()) canvas.sprite(spr_dream_eliot_truth_back2, 0, 0, 0, {.alpha = light_of_the_fire().strength});
        canvas.sprite(spr_dream_eliot_truth_back1, woods_burn(), 0, 0);
    }
};
const kind_entry<obj_dream_eliot_truth_background> woods{"obj_dream_eliot_truth_background"};

struct obj_dream_eliot_truth_pillars : instance {
    void create() override { image_speed = .25; }
    void draw() override {
        if (!woods_burn()) return;
        canvas.shader("Liquid", {{"WaveSize", .3}, {"Speed", 1}, {"Intensity", .5}, {"time", time_seconds()}});
        draw_self();
        canvas.no_shader();
    }
};
const kind_entry<obj_dream_eliot_truth_pillars> burning_trunks{"obj_dream_eliot_truth_pillars"};

// Somebody behind a bush, with marshmallows. It rattles once, and she is gone.
struct obj_dream_eliot_truth_rebecca : instance {
    enum { waits, is_asked, rattles };
    int mode = waits;
    void step() override {
        if (mode != is_asked) return;
        mode = rattles, image_speed = .25, alarm[0] = 40;
        audio.play(sound_rattle, 10);
    }
    void on_alarm(int) override { stage.destroy(*this); }
};
const kind_entry<obj_dream_eliot_truth_rebecca> bush{"obj_dream_eliot_truth_rebecca", {{"mode", &obj_dream_eliot_truth_rebecca::mode}}};

}  // namespace

int frame_by_the_fire() { return light_of_the_fire().frame; }
