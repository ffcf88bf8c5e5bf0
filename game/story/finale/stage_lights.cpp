// The stage of the last game. Up to the song's first break four lights take turns, every four beats; then the floor beats along;
// in the dark only a glow is left, and at the end everything shines.
#include "game/shell/helpers.h"
#include "game/story/finale/last_game.h"

namespace {

// --- the pieces, from the back ---------------------------------------------------------------------------------------------

struct obj_fp_distant_light : instance {
    int mode = 0;                   // 1 to 3: it flares up
    void create() override { depth = 750, image_alpha = 0; }
    void step() override {
        constexpr double brightness[] = {0, .5, .75, 1};
        if (mode) image_alpha = brightness[mode], mode = (mode + 1) % 4;
        else if (image_alpha > 0) image_alpha -= .1;
    }
};
const kind_entry<obj_fp_distant_light> distant_light{"obj_fp_distant_light", {{"mode", &obj_fp_distant_light::mode}}};

struct obj_fp_cross : instance {
    void create() override { depth = 740, image_alpha = 0; }
    void step() override {
        const int game = stage.read<obj_finalplug_system>(&obj_finalplug_system::game, obj_finalplug_system::waits);
        if (game == obj_finalplug_system::runs && image_alpha < 1) image_alpha += .01;
    }
};
const kind_entry<obj_fp_cross> cross{"obj_fp_cross"};

struct obj_fp_neurons : instance {
    void create() override { depth = 730; }
};
const kind_entry<obj_fp_neurons> neurons{"obj_fp_neurons"};

struct obj_fp_stage : instance {
    void create() override { depth = 720, image_speed = 0; }
    void beat() { image_index = 0, image_speed = 1, alarm[0] = -1; }
    void step() override {
        constexpr int last_frame = 9, stays_lit = 2;
        if (image_speed && image_index >= last_frame) image_speed = 0, alarm[0] = stays_lit;
    }
    void on_alarm(int) override { image_index = 0; }
};
const kind_entry<obj_fp_stage> floor_of_stage{"obj_fp_stage"};

struct obj_fp_sphere : instance {
    int mode = 0;                   // 1: lit from behind
    double light = 0;               // a flash
    void create() override { depth = 710; }
    void step() override { light = std::max(light - .25, 0.); }
    void draw() override {
        draw_self();
        if (mode) canvas.sprite(spr_finalplug_backlight3, 0, x, y);
        if (light > 0) canvas.sprite(spr_finalplug_backlight2, 0, x, y, {.alpha = light});
    }
};
const kind_entry<obj_fp_sphere> sphere{"obj_fp_sphere", {{"mode", &obj_fp_sphere::mode}, {"light", &obj_fp_sphere::light}}};

struct obj_fp_rectangle : instance {
    int mode = 0;                   // 1: lit from behind
    void create() override { depth = 530; }
    void step() override {
        constexpr int there_and_back = 400;
        drift = (drift + 1) % there_and_back;
        const double far = scr_ease(1 - std::abs(drift / (there_and_back / 2.) - 1), 2);
        x = 4 * far, y = 8 * far;
    }
    void draw() override {
        draw_self();
        if (mode) canvas.sprite(spr_finalplug_backlight4, 0, x, y);
    }

private:
    int drift = 0;                  // frames
};
const kind_entry<obj_fp_rectangle> rectangle{"obj_fp_rectangle", {{"mode", &obj_fp_rectangle::mode}}};

constexpr double steady = 2;        // a lamp that is set to 1 goes out by itself

struct obj_fp_stage_light1 : instance {
    static constexpr std::array<double, 5> at_first{steady, steady, 0, steady, 0};
    std::array<double, 5> lamps = at_first;
    void create() override { depth = 520, image_speed = 0; }
    void step() override {
        for (double& lamp : lamps) if (lamp < steady) lamp = std::max(lamp - .2, 0.);
    }
    void draw() override {
        for (int i = 0; i < 5; ++i) canvas.sprite(sprite_index, i, x, y, {.alpha = lamps[i]});
    }
};
const kind_entry<obj_fp_stage_light1> stage_light{"obj_fp_stage_light1"};

// --- the detective -----------------------------------------------------------------------------------------------------------

// He gets up, then sways in one way and another until the plug is out.
struct obj_fp_qv : instance {
    enum { gets_up, sways, leans_over, sways_lower, straightens } mode = gets_up;
    enum { is_up, has_enough, has_moved };              // alarms
    void create() override { depth = 510, image_speed = .2, alarm[is_up] = 50; }
    void on_alarm(int which) override;
    void step() override;

private:
    void move_over(int how, double frame) { mode = static_cast<decltype(mode)>(how), image_index = frame, image_speed = 0, alarm[has_moved] = 5; }
};
const kind_entry<obj_fp_qv> he{"obj_fp_qv"};

constexpr int song_fades = 4874;

void obj_fp_qv::on_alarm(int which) {
    if (which == has_moved) {
        const bool lower = mode == leans_over;
        mode = lower ? sways_lower : sways, image_index = lower ? 18 : 10;
        return;
    }
    alarm[has_enough] = 60 + random_below(30);
    if (which == is_up) {
        if (auto* game = stage.first<obj_finalplug_system>()) game->wait_for_song();
        mode = sways;
    } else if (mode == sways) move_over(leans_over, 15);
    else if (stage.read<obj_finalplug_system>(&obj_finalplug_system::timer, 0) < song_fades) move_over(straightens, 14);
}

void obj_fp_qv::step() {
    if (mode == sways || mode == sways_lower) image_speed = .1;
    if (mode == sways && image_index >= 14) image_index = 11;
    if (mode == sways_lower && image_index > 19.8) image_index = 16;
}

// --- what the song does, by its frames -----------------------------------------------------------------------------------------

template <int number> void flash_lamp() {
    for (auto* l : stage.all<obj_fp_stage_light1>()) l->lamps[number - 1] = 1;
}
void flash_sphere() { stage.write<obj_fp_sphere>(&obj_fp_sphere::light, 1); }
void all_lamps(double to) {
    for (auto* l : stage.all<obj_fp_stage_light1>()) l->lamps.fill(to);
}
void lights_out() { all_lamps(0), stage.write<obj_fp_rectangle>(&obj_fp_rectangle::mode, 1); }
void lights_up() { all_lamps(steady), stage.write<obj_fp_sphere>(&obj_fp_sphere::mode, 1); }
void backlights_off() {
    stage.write<obj_fp_sphere>(&obj_fp_sphere::mode, 0);
    stage.write<obj_fp_rectangle>(&obj_fp_rectangle::mode, 0);
}

struct light_cue { void (*comes)(); std::array<int, 7> at; };
constexpr light_cue cues[] = {
    {flash_distant_light, {111, 222, 332, 443, 554, 665, 776}},
    {flash_lamp<3>, {229, 339, 450, 561, 672, 783}},
    {flash_sphere, {250, 360, 471, 582, 693, 804}},
    {flash_lamp<5>, {263, 373, 484, 595, 706, 817}},
    {lights_out, {2216}},
    {lights_up, {3988}},
    {backlights_off, {song_fades}},
};

constexpr int floor_beats[] = {
    882, 910, 937, 965, 993, 1021, 1048, 1076, 1104, 1132, 1159, 1187, 1215, 1236, 1243, 1258, 1270, 1284, 1298, 1312, 1326,
    1329, 1347, 1354, 1381, 1402, 1409, 1436, 1457, 1464, 1491, 1512, 1519, 1547, 1568, 1575, 1602, 1623, 1630, 1658, 1679,
    1686, 1713, 1734, 1741, 1769, 1790, 1797, 1824, 1845, 1852, 1880, 1901, 1908, 1935, 1956, 1963, 1990, 2011, 2018, 2045,
    2066, 2073, 2101, 2122, 2129, 2144, 2156, 2170, 2184, 2198, 3099, 3113, 3210, 3224, 3320, 3334, 3431, 3445, 3541, 3555,
    3652, 3666, 3763, 3777, 3873, 3887, 3984, 3991, 4039, 4046, 4067, 4095, 4102, 4150, 4157, 4206, 4213, 4261, 4268, 4289,
    4316, 4323, 4371, 4385, 4399, 4413, 4419
};

}  // namespace

void flash_distant_light() { stage.write<obj_fp_distant_light>(&obj_fp_distant_light::mode, 1); }

void light_stage(int timer) {
    for (const light_cue& c : cues) if (std::ranges::find(c.at, timer) != c.at.end()) c.comes();
    if (std::ranges::binary_search(floor_beats, timer)) for (auto* s : stage.all<obj_fp_stage>()) s->beat();
}

void reset_stage_lights() {
    stage.write<obj_fp_distant_light>(&obj_fp_distant_light::mode, 0);
    backlights_off();
    stage.write<obj_fp_stage_light1>(&obj_fp_stage_light1::lamps, obj_fp_stage_light1::at_first);
}
