// The way through a mind, along the lower edge: the surfer rides a wave towards his flag. And the light and dust behind it all.
#include "game/mindsurf/system.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

struct obj_brainwave : instance {
    void create() override { sprite_index = pick({spr_brainwave_a, spr_brainwave_b, spr_brainwave_c}), image_speed = .5; }
    void step() override {
        const instance* surfer = stage.first("obj_brainsurfer");
        if (surfer) x = xstart + surfer->x - surfer->xstart;         // he takes it along
    }
};
const kind_entry<obj_brainwave> brainwave{"obj_brainwave"};

// In a combo he does a trick, and once the countdown lasts to the flag he sprints.
struct obj_brainsurfer : instance {
    void create() override { depth = -200, sprite_index = spr_brainsurfer, image_speed = .5; }
    void step() override;

private:
    void ride() { sprite_index = spr_brainsurfer, image_index = stage.read<obj_brainwave>(&obj_brainwave::image_index, 0); }
};
const kind_entry<obj_brainsurfer> brainsurfer{"obj_brainsurfer"};

void obj_brainsurfer::step() {
    const surf_run* run = surfing();
    if (!run) return;
    x = run->surfer_x;
    constexpr double goal = 1313, trick_frames = 24;
    constexpr int worth_a_trick = 4;
    const bool sprints = run->autocomplete && x < goal;
    if (sprints && !audio.playing(sound_surf_speedy)) audio.play(sound_surf_speedy, 10);
    if (sprints) sprite_index = spr_brainsurfer_speedy;
    else if (sprite_index == spr_brainsurfer_speedy) ride();
    else if (sprite_index == spr_brainsurfer_trick && image_index + image_speed >= trick_frames) ride();
    else if (sprite_index == spr_brainsurfer && run->board.combocount > worth_a_trick) sprite_index = spr_brainsurfer_trick;
}

struct obj_brainflag : instance {
    void create() override {
        depth = -201, image_speed = .5;
        sprite_index = stage.current_room() == room_zoomout ? spr_brainwaves_flag_f_ed : spr_brainflag;
    }
};
const kind_entry<obj_brainflag> brainflag{"obj_brainflag"};

// --- light and dust ------------------------------------------------------------------------------------------------------

// Flares up with each burst, dies away while time is short, and floods the picture at the end.
struct obj_particles : instance {
    void create() override;
    void step() override;
    void draw() override;
    void clean_up() override { ::destroy(sys_particles); }

private:
    particle_system sys_particles;
    std::array<particle_type_ref, 2> types;
    double al = .1;
};
const kind_entry<obj_particles> particles{"obj_particles"};

void obj_particles::create() {
    const bool last_dives = state.whose_mind() >= mind::final_1;
    sys_particles = make_particles(1999);
    for (const sprite speck : {spr_particles1, spr_particles2}) {
        auto type = std::make_shared<particle_type>();
        type->sprite = speck, type->additive = true;
        type->alpha[0] = type->alpha[2] = 0, type->alpha[1] = random_below(last_dives ? .5 : .15);
        type->direction = {0, 360}, type->life = {60, 250}, type->size = {.1, 1};
        type->speed = last_dives ? span_of{1, 15} : span_of{.2, 2};
        stream(make_emitter(sys_particles, {0, 1920, 0, 1080, region_shape::ellipse, region_spread::inverse_gaussian}), type, last_dives ? -3 : -4);
        types[speck == spr_particles2] = type;
    }
}

void obj_particles::step() {
    const surf_run* run = surfing();
    if (!run) return;
    for (const particle_type_ref& type : types) type->direction_turn = random_between(-1, 1);
    const bool won = run->winloose == surf_run::won;
    constexpr int short_of_time = 10;
    if (al > .1) al -= .001;
    if (run->board.countdown < short_of_time && !won) al -= .02;
    al += .01 * run->board.combocount * run->board.combocount + (won ? .05 : 0);
    al = std::min(al, won ? 1 : .5);
}

void obj_particles::draw() {
    const surf_run* run = surfing();
    if (!run || al <= 0) return;
    const int above = run->start.level.backfarbe2, below = run->start.level.backfarbe1;
    canvas.blending(blend::add);
    canvas.alpha(al);
    canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height(), above, above, below, below);
    canvas.alpha(1);
    canvas.blending(blend::normal);
}

}  // namespace
