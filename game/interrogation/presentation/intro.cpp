// What precedes every interrogation: his face comes out of the dark, he writes behind his pad, he looks up. Nothing shortens
// it; meanwhile the pictures of whom he is about to question are fetched.
#include "game/common.h"
#include "game/shell/helpers.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/shell/textures.h"
#include "game/state/state.h"

namespace {

struct intro_pictures { sprite back1, back2, back3, face, blurred, end, notes, pen; double scale; };

constexpr intro_pictures usual{spr_interintro_back1, spr_interintro_back2, spr_interintro_back3, spr_interintro_face,
    spr_interintro_blurred, spr_interintro_end, spr_interintro_notes, spr_interintro_pen, 1};
constexpr intro_pictures in_red_light{spr_interintro_back1_final, spr_interintro_back2_final, spr_interintro_back3_final, spr_interintro_face_final,
    spr_interintro_blurred_final, spr_interintro_end_final, spr_interintro_notes_final, spr_interintro_pen_final, 2};

struct intro_animation : instance {
    explicit intro_animation(const intro_pictures& p) : pictures(p) {}
    void step() override;
    void draw() override;

    int timer = 0;                      // frames
    double timer2 = -.5;                // everything rises until it is 0, and sinks again

private:
    void draw_face() const;
    void draw_writing();
    void draw_pad(double pen_y) const;

    const intro_pictures& pictures;
};

struct obj_inter_intro : intro_animation {
    obj_inter_intro() : intro_animation(usual) {}
    void create() override;
};
struct obj_inter_intro_final : intro_animation {
    obj_inter_intro_final() : intro_animation(in_red_light) {}
};
const kind_entry<obj_inter_intro> intro{"obj_inter_intro", {{"timer", &obj_inter_intro::timer}}};
const kind_entry<obj_inter_intro_final> final_intro{"obj_inter_intro_final", {{"timer", &obj_inter_intro_final::timer}}};

constexpr int writes = 32, stops_writing = 67, raises_eyes = 97, looks_up = 102, over = 128;

double risen(double phase) { return scr_ease(std::abs(phase)) * 60; }

void obj_inter_intro::create() {
    scr_texture_preload(textures_of(room_interrogation).groups);
    audio.stop(session.music1);
    session.music1 = audio.play(music_questioning_intro, {.priority = 4, .gain = settings.musicgain});
    if (state.interrogate_person != final_confrontation) return;
    stage.create<obj_inter_intro_final>(x, y, "Instances");
    stage.destroy(*this);
}

void intro_animation::step() {
    if (++timer == over) go_to_room(room_interrogation);
}

void intro_animation::draw() {
    if (timer < writes) draw_face();
    else if (timer < over) draw_writing();
}

void intro_animation::draw_face() const {
    constexpr double left_of_widest_view = -360;
    const double s = pictures.scale;
    canvas.sprite(pictures.back1, 0, left_of_widest_view, 0, {.xscale = s, .yscale = s});
    canvas.sprite(pictures.back2, 0, left_of_widest_view, 0, {.xscale = s, .yscale = s, .alpha = .03 * timer});
    canvas.sprite(pictures.face, timer * .25, 0, 0);
}

void intro_animation::draw_writing() {
    const double s = pictures.scale, y = 540 + risen(timer2);
    canvas.sprite(pictures.back3, 0, 960, 540, {.xscale = s, .yscale = s + std::abs(timer2)});
    timer2 += timer < looks_up ? .01 : .005;
    constexpr double covers_view = 1.025;       // though it sinks
    if (timer >= looks_up) return canvas.sprite(pictures.end, (timer - looks_up) * .5, 960, y, {.xscale = covers_view, .yscale = covers_view});
    const double frame = timer < stops_writing ? (timer - writes) * .2 : timer < raises_eyes ? 7 : 8;
    canvas.sprite(pictures.blurred, frame, 960, y, {.xscale = 2, .yscale = 2});
    draw_pad(risen(timer2));
}

void intro_animation::draw_pad(double pen_y) const {
    canvas.sprite(pictures.notes, 0, 707, 569 + 2 * pen_y, {.angle = pen_y / 2});
    canvas.sprite(pictures.pen, timer * .25, 1257, 495 + 2 * pen_y, {.angle = -pen_y});
}

}  // namespace
