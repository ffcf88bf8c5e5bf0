// Josh's uncertainty: Bombo. He stands there like a hill until his dreamer's guest has looked round; then he comes to life, and
// stones rain down. He can be talked to as anybody else, only from farther away.
#include "game/dreams/figures.h"
#include "game/shell/helpers.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"

namespace {

// --- the stones ------------------------------------------------------------------------------------------------------------------

struct obj_dream_bombo_peble : instance {
    void create() override {
        depth = 200;
        sprite_index = spr_dream_back_bombo_peble;
        gravity = .5;
        image_xscale = image_yscale = random_between(.2, .7);
    }
    void step() override {
        constexpr double floor = 925, comes_to_rest = 2, bounces = -.25;
        if (y < floor) return;
        if (vspeed <= 0 || vspeed >= comes_to_rest) return void(vspeed *= bounces);
        gravity = vspeed = 0;
        x += random_between(-3, 3);
    }
    void draw() override {
        constexpr double by_the_pixel = .0033;
        struct light { bool falls_on_it; double depth_in_it; };
        const light lights[] = {{x < 905 && y < 370, 905 - x + 370 - y}, {x < 1050 && y < 600, 1050 - x + 600 - y},
                                {x >= 1050 && y >= 600, x - 1050 + y - 600}, {x >= 1280 && y >= 610, x - 1280 + y - 610}};
        canvas.sprite(sprite_index, 0, x, y, {image_xscale, image_yscale});
        for (int i = 0; i < 4; ++i)
            if (lights[i].falls_on_it)
                canvas.sprite(sprite_index, i + 1, x, y, {image_xscale, image_yscale, 0, white, lights[i].depth_in_it * by_the_pixel});
    }
};
const kind_entry<obj_dream_bombo_peble> pebble{"obj_dream_bombo_peble"};

struct stone { int when; double x, y; };
constexpr stone when_he_wakes[] = {
    {2, 867, 380}, {4, 788, 237}, {6, 1407, 460}, {6, 1124, 344}, {8, 872, 399}, {10, 785, 257}, {12, 1380, 700}, {12, 890, 180},
    {14, 1380, 430}, {16, 797, 340}, {18, 966, 512}, {18, 1188, 702}, {20, 910, 300}, {22, 790, 270}, {24, 1320, 400}, {26, 867, 190},
    {28, 790, 625}, {28, 998, 235}, {30, 789, 245}, {32, 795, 687}, {34, 1220, 634}, {34, 889, 389}, {36, 1178, 125}, {38, 1390, 720},
    {38, 899, 485}, {40, 1400, 430}, {40, 884, 458}, {42, 960, 250}, {44, 1142, 631}, {44, 819, 623},
};
constexpr stone when_he_speaks[] = {
    {12, 890, 550}, {16, 797, 640}, {18, 966, 512}, {20, 910, 500}, {22, 790, 270}, {26, 867, 690}, {28, 790, 625}, {28, 998, 435},
    {32, 795, 687}, {34, 1220, 634}, {36, 1178, 525}, {38, 1390, 720}, {40, 1400, 530}, {40, 884, 458}, {42, 960, 250}, {44, 819, 623},
};

template <class Shower> void let_fall(const Shower& shower, double now) {
    for (const stone& s : shower)
        if (s.when == now) stage.create<obj_dream_bombo_peble>(s.x, s.y, "Front");
}

// --- the giant -------------------------------------------------------------------------------------------------------------------

struct change { int from, frame; };
constexpr change breathing[] = {
    {0, 0}, {2, 1}, {5, 2}, {7, 3}, {10, 4}, {13, 5}, {16, 6}, {20, 7}, {30, 6}, {32, 5}, {35, 4}, {37, 3}, {40, 2},
};
constexpr change speaking[] = {
    {0, 3}, {2, 1}, {3, 2}, {4, 3}, {6, 4}, {8, 5}, {10, 6}, {12, 7}, {15, 8}, {18, 9}, {21, 10}, {24, 11}, {27, 12}, {33, 13},
    {40, 12}, {46, 11}, {49, 10}, {52, 9}, {55, 8}, {58, 7}, {60, 5}, {62, 4}, {64, 3},
};

template <class Changes> int frame_at(const Changes& changes, int now) {
    int frame = 0;
    for (const change& c : changes)
        if (now >= c.from) frame = c.frame;
    return frame;
}

constexpr talkable_facts how_to_face_him{.scene = 68, .at_its_right = {100, 500}, .at_its_left = {0, 400},
                                         .spot_right = -20, .spot_left = -20, .prompt_x = 450, .prompt_y = 220};

struct obj_dream_bombo : obj_talkable {
    enum { sleeps, wakes, breathes, speaks };
    int mode = sleeps;
    double animate = 0;                 // so far in this phase

    obj_dream_bombo() : obj_talkable(how_to_face_him) {}
    void create() override {
        depth = 201;
        locked = 1;
        alarm[light_changes] = there_and_back;
    }
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    enum { light_changes = 1, wakes_up, opens_way_out };        // alarms
    static constexpr int there_and_back = 400;
    void enter(int phase) { mode = phase, animate = 0; }
};
const kind_entry<obj_dream_bombo, obj_talkable> giant{"obj_dream_bombo",
    {{"mode", &obj_dream_bombo::mode}, {"animate", &obj_dream_bombo::animate}}};

void obj_dream_bombo::on_alarm(int which) {
    switch (which) {
    case light_changes:
        alarm[light_changes] = there_and_back;
        break;
    case wakes_up:
        enter(wakes);
        audio.play(sound_bombo_transform, 10);
        if (session.remember) break;
        for (voice v : {session.music1, session.music2, session.music3}) audio.stop(v);
        session.music1 = audio.play(music_josh_truth, {.priority = 4, .loop = true, .gain = settings.musicgain});
        break;
    case opens_way_out:
        stage.create(*kind_named("obj_backportal"), 1084, stage.read<obj_quorvin>(&obj_quorvin::y, 840), "Instances_1");
        break;
    }
}

void obj_dream_bombo::step() {
    constexpr double awake = 48, has_spoken = 66, one_breath = 45;
    obj_talkable::step();
    if (mode == wakes) {
        let_fall(when_he_wakes, animate += .5);
        if (animate >= awake) locked = 0, enter(breathes);
    }
    if (mode == speaks) {
        let_fall(when_he_speaks, ++animate);
        if (animate == 12) audio.play(pick({sound_bombo_speak1, sound_bombo_speak2, sound_bombo_speak3}), 10);
        if (animate >= has_spoken) enter(breathes);
    }
    if (mode == breathes && ++animate >= one_breath) animate = 0;
}

void obj_dream_bombo::draw() {
    if (mode == sleeps) return draw_self();
    sprite_index = mode == wakes ? spr_dream_back_bombo : spr_dream_back_bombo_idle;
    const int now = static_cast<int>(animate);
    image_index = mode == wakes ? animate / 2 : mode == speaks ? frame_at(speaking, now) : frame_at(breathing, now);
    const bool outlined = mode == breathes && shines();
    if (outlined) draw_outline();
    const double swells = (frac_time() - .5) * .05;
    canvas.shader("Zoom", {{"Intensity", outlined ? std::min(swells, 0.) : swells}, {"Radius", 1.2}});    // or he would hide his outline
    draw_self();
    if (outlined) draw_glow();
    canvas.no_shader();
    if (mode == breathes && highlight == lit) draw_prompt();
}

// Over everything: it brightens and dims.
void obj_dream_bombo::draw_end() {
    constexpr double dimmest = .2, by_the_frame = .0025;
    const int left = alarm[light_changes], to_the_end = std::min(left, there_and_back - left);
    canvas.blending(blend::add);
    canvas.sprite(spr_dream_back_bombo_light, 0, 0, 0, {.alpha = dimmest + to_the_end * by_the_frame});
    canvas.blending(blend::normal);
}

}  // namespace
