#include "game/common.h"
#include "game/shell/screen.h"
#include "game/story/morning.h"

#include <span>

namespace {

// How every morning opens: ten seconds of the two in the car, from close by. He nods with the road, his moustache twitches,
// they look at each other, and two lamps pass.
struct obj_car_scene_intro : instance {
    int timer = 0;                                // frames
    int headbob = 0, glassesbob = 0;              // how far they are down, in twentieths of a pixel
    int headbobdir = -1;                          // -1 up, 1 down
    double qv_face_image = 0, qv_glasses_image = 0, qv_mustache_image = 0, dadar_image = 0;
    double mustachetwitch = 1;                    // its width

    void create() override;
    void on_alarm(int) override { stage.go_to(room_day); }   // the day card needs no pictures
    void step() override;
    void draw() override;

private:
    void bob_head();
    void draw_outside() const;
    void draw_car() const;
    void draw_detective() const;
    void draw_light() const;
};
const kind_entry<obj_car_scene_intro> car_scene_intro{"obj_car_scene_intro", {
    {"timer", &obj_car_scene_intro::timer}, {"headbob", &obj_car_scene_intro::headbob}, {"dadar_image", &obj_car_scene_intro::dadar_image}}};

// --- what they do, by the frame in which it changes -------------------------------------------------------------------------

struct change { int frame; double to; };

constexpr change dadar_images[]{{0, 5}, {90, 6}, {94, 7}, {108, 8}, {112, 9}, {116, 10}, {120, 5}, {124, 11}, {128, 5}, {200, 0}, {202, 1},
    {204, 2}, {206, 3}, {208, 4}, {252, 3}, {254, 2}, {256, 1}, {258, 0}, {260, 5}};
constexpr change faces[]{{0, 0}, {150, 1}, {152, 2}, {154, 3}, {156, 4}, {158, 5}, {202, 4}, {204, 3}, {206, 2}, {208, 1}, {210, 0}};
constexpr change twitches[]{{0, 1}, {20, .998}, {21, .996}, {22, .994}, {23, .992}, {24, .99}, {25, .988}, {27, .99}, {28, .993}, {29, .996},
    {30, .998}, {31, 1}, {32, .997}, {33, .994}, {34, .991}, {35, .988}, {36, .985}, {38, .988}, {39, .991}, {40, .994}, {41, .997}, {42, 1}};
constexpr int second_twitch = 100;

double now(std::span<const change> changes, int frame) {
    double value = changes.front().to;
    for (const change& c : changes)
        if (c.frame <= frame) value = c.to;
    return value;
}

}  // namespace

void obj_car_scene_intro::create() {
    alarm[0] = 300;
    start_car_loop();
}

void obj_car_scene_intro::step() {
    ++timer;
    bob_head();
    dadar_image = now(dadar_images, timer);
    // Glasses and moustache follow the face a little later, and stop turning earlier.
    qv_face_image = now(faces, timer);
    qv_glasses_image = std::max(0., qv_face_image - 1);
    qv_mustache_image = std::max(0., qv_face_image - 2);
    mustachetwitch = now(twitches, timer < second_twitch ? timer : timer - second_twitch);
}

// Fast through the middle, slow at the ends, where it rests for a frame. The glasses swing farther than the face.
void obj_car_scene_intro::bob_head() {
    constexpr int middle = 20, outer = 40, end = 60;
    const int off = std::abs(headbob);
    if (headbob * headbobdir >= end) {
        headbobdir = -headbobdir;
        return;
    }
    headbob += headbobdir * (off < middle ? 4 : off < outer ? 2 : 1);
    glassesbob += headbobdir * (off < middle ? 8 : off < outer ? 3 : 1);
}

// --- the picture -----------------------------------------------------------------------------------------------------------

namespace {

constexpr int first_lamp = 130, second_lamp = 180;    // the frames in which they come into sight

// How strong a lamp's light is: it grows for 50 frames and fades for 50.
double lamp_light(int frame, int since) {
    constexpr int grows = 50;
    const int t = frame - since;
    return t < 0 || t >= 2 * grows ? 0 : t < grows ? t * 0.02 : 1 - (t - grows) * 0.02;
}

void fill(double left, double right, int colour, double alpha) {
    if (alpha <= 0) return;
    canvas.colour(colour);
    canvas.alpha(alpha);
    canvas.rectangle(left, 0, right, 1080);
    canvas.colour(white);
    canvas.alpha(1);
}

enum { far_woods = 1, near_woods };      // frames

// They go by to the left, the near ones faster.
void draw_woods(int which, int gone) {
    const int width = spr_csi_outside.width();
    for (int x = -gone % width; x < 2280; x += width) canvas.sprite(spr_csi_outside, which, x, 0);
}

}  // namespace

void obj_car_scene_intro::draw() {
    draw_outside();
    draw_car();
    draw_detective();
    draw_light();
}

void obj_car_scene_intro::draw_outside() const {
    fill(1000, 2280, rgb(0xcb, 0xdb, 0xd8), lamp_light(timer, first_lamp));
    fill(300, 900, rgb(0xcb, 0xdb, 0xd8), lamp_light(timer, second_lamp));
    fill(300, 1400, rgb(0x52, 0x64, 0x61), 0.4);
    draw_woods(far_woods, timer * 7);
    draw_woods(near_woods, timer * 18);
}

void obj_car_scene_intro::draw_car() const {
    canvas.sprite(spr_csi_background_car, 0, 2306, 540);
    canvas.sprite(spr_csi_background_car, 1, 2306, 540, {.alpha = lamp_light(timer, second_lamp)});
    draw_red_glow(1280, 0.5);
    canvas.sprite(spr_csi_reflection_car, 0, 509, 435);
    canvas.sprite(spr_csi_reflection_car, 1, 509, 435, {.alpha = lamp_light(timer, first_lamp)});
    canvas.sprite(spr_csi_reflection_car, 2, 509, 435, {.alpha = lamp_light(timer, second_lamp)});
    canvas.sprite(spr_csi_dadar, dadar_image, 509, 435);
}

void obj_car_scene_intro::draw_detective() const {
    constexpr double x = -360, y = 540, pixel = 20;
    canvas.sprite(spr_csi_qv_face, qv_face_image, x, y + headbob / pixel);
    canvas.sprite(spr_csi_qv_glasses, qv_glasses_image, x, y + glassesbob / pixel);
    canvas.sprite(spr_csi_qv_mustache, qv_mustache_image, x, y + headbob / pixel, {.xscale = mustachetwitch});
}

void obj_car_scene_intro::draw_light() const {
    const double padding = scr_get_horizontal_screen_padding(), wide = view_width() / 1920;
    canvas.sprite(spr_csi_front_light_top, 0, -padding, 0, {.xscale = wide, .yscale = wide});
    canvas.blending(blend::add);
    draw_red_glow(1280, 0.5);
    canvas.sprite(spr_csi_front_light_right, 0, 1920 + padding, 540, {.alpha = lamp_light(timer, first_lamp)});
    canvas.blending(blend::normal);
}
