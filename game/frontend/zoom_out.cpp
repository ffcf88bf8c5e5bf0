// Out of what never was: one picture after the other shrinks into its place, first what is inside a head, then an old face.
#include "game/common.h"
#include "game/mindsurf/effects.h"
#include "game/shell/cover.h"
#include "game/shell/loader.h"

namespace {

struct obj_exit_dream : instance {
    int time = 0;                       // frames

    void create() override;
    void step() override;
    void draw() override;

private:
    struct picture {
        double scale = 1.8, alpha = 0;
        void shrink(double by) { scale = std::max(scale - by, 1.); }
        bool comes() const { return scale < 1.8; }
        void draw(sprite what) const { canvas.sprite(what, 0, 960, 540, {.xscale = scale, .yscale = scale, .alpha = alpha}); }
    };
    picture skull, flesh, head, glow{.scale = 2.2};
    double white_alpha = 0;
    bool has_landed() const { return head.scale <= 1 && head.alpha >= 1; }
    void blur() const;
};
const kind_entry<obj_exit_dream> exit_dream{"obj_exit_dream", {{"time", &obj_exit_dream::time}}};

void obj_exit_dream::create() {
    audio.play(sound_dive_reverse, 10);
    stage.create<obj_eye_lock>(959, 689, "Middle");
}

void obj_exit_dream::blur() const {
    constexpr int strongest = 70, lasts = 50;           // frames before and after
    const double intensity = .005 * std::max(lasts - std::abs(time - strongest), 0);
    stage.layer_named("Instances_3").effect = {.type = layer_effect::zoom_blur, .intensity = intensity, .focus_radius = 0};
}

void obj_exit_dream::step() {
    if (stage.leaving()) return;
    constexpr int skull_from = 40, flesh_from = 72, head_from = 105;
    constexpr double quickly = .015;
    ++time;
    blur();
    if (time > head_from) {
        glow.shrink(.02), glow.alpha += .025;
        flesh.shrink(.0005);
        head.shrink(.025 * head.scale);
    }
    if (head.comes()) head.alpha += .2;
    if (time > flesh_from) flesh.shrink(quickly * flesh.scale), skull.shrink(.0005);
    if (flesh.comes()) flesh.alpha += .2, white_alpha += .05;
    if (time > skull_from) skull.shrink(quickly * skull.scale);
    if (skull.comes()) skull.alpha += .2;
    if (has_landed()) go_to_room(room_sucohouse_kitchen);
}

void obj_exit_dream::draw() {
    cover_view(white, white_alpha);
    canvas.shader("sh_bw");
    skull.draw(spr_bsintro_skull_exit);
    flesh.draw(spr_bsintro_flesh_exit);
    canvas.no_shader();
    cover_view(white, glow.alpha);
    head.draw(spr_ed_oldzach);
    canvas.blending(blend::add);
    glow.draw(spr_bsintro_glow);
    canvas.blending(blend::normal);
}

}  // namespace
