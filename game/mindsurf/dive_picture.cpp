#include "game/mindsurf/dive_picture.h"

#include "game/common.h"
#include "game/shell/cover.h"
#include "game/state/state.h"

namespace {

constexpr double gone = 1.8;                            // the scale at which a layer fades

struct head_pictures { sprite head, flesh, skull; };

head_pictures pictures_of(int subject) {
    const bool new_look = state.knowledge[sean_found_dead];
    const sprite heads[]{spr_bsintro_ken, spr_bsintro_dadar, spr_bsintro_dadar, spr_bsintro_dadar, spr_bsintro_dadar, spr_bsintro_dadar,
        spr_bsintro_josh, spr_bsintro_adam, new_look ? spr_bsintro_zozi_ng : spr_bsintro_zozi_og, spr_bsintro_eliot,
        state.olivia_crying ? spr_bsintro_olivia_tears : spr_bsintro_olivia, spr_bsintro_sean, spr_bsintro_cat, spr_bsintro_robin,
        spr_bsintro_paul, spr_bsintro_benji, state.alex_towel ? spr_bsintro_alex_towel : spr_bsintro_alex, spr_bsintro_zach,
        spr_bsintro_reuben, spr_bsintro_coop};
    const sprite head = heads[subject < mind::final_1 ? subject : int(mind::zozi)];
    if (subject == mind::cat) return {head, spr_bsintro_cat_flesh, spr_bsintro_cat_skull};
    if (subject == mind::coop) return {head, spr_bsintro_coop_flesh, spr_bsintro_coop_skull};
    return {head, spr_bsintro_flesh, spr_bsintro_skull};
}

}  // namespace

void dive_picture::follow(const surf_run& run) {
    if (run.time == 0 && run.winloose) white_ground = 0;
    if (run.time == 0 && run.winloose == surf_run::lost) head = flesh = skull = {gone, 0}, glow = {2.2, 0};
    constexpr int white_again = 80;
    switch (run.winloose) {
    case surf_run::running:
        blur(run.time);
        if (skull.alpha > 0) go_in(run.time);
        break;
    case surf_run::won: if (run.time > white_again) white_ground = std::min(white_ground + .05, 1.); break;
    case surf_run::lost: if (!is_out()) go_out(run.time); break;
    }
}

void dive_picture::blur(int time) const {
    constexpr int begins = 20, strongest = 70, ends = 120;
    if (time > ends) return;
    layer_effect& effect = stage.layer_named("Instances_3").effect;
    effect = {.type = time > begins && time < ends ? layer_effect::zoom_blur : layer_effect::none,
              .intensity = .005 * (time < strongest ? time - begins : ends - time), .focus_radius = 0};
}

// Each layer comes closer, faster and faster, and fades when it is near.
void dive_picture::go_in(int time) {
    constexpr int head_opens = 40, flesh_opens = 63, skull_opens = 83;
    auto come_closer = [](sheet& s) { s.scale += .025 * s.scale * s.scale; };
    glow.scale += .005, glow.alpha -= .005, head.scale += .0005;
    if (time > head_opens) glow.scale += .05, flesh.scale += .0005, glow.alpha -= .05, come_closer(head);
    if (head.scale > gone) head.alpha -= .2, glow.alpha -= .2;
    if (time > flesh_opens) come_closer(flesh), skull.scale += .0005;
    if (flesh.scale > gone) flesh.alpha -= .2, white_ground -= .05;
    if (time > skull_opens) come_closer(skull);
    if (skull.scale > gone) skull.alpha -= .2;
}

void dive_picture::go_out(int time) {
    constexpr int skull_closes = 40, flesh_closes = 72, head_closes = 105;
    if (time > head_closes) glow.scale -= .02, flesh.scale -= .0005, glow.alpha += .025, head.scale -= .025 * head.scale;
    if (head.scale < gone) head.alpha += .2;
    if (time > flesh_closes) flesh.scale -= .015 * flesh.scale, skull.scale -= .0005;
    if (flesh.scale < gone) flesh.alpha += .2, white_ground += .05;
    if (time > skull_closes) skull.scale -= .015 * skull.scale;
    if (skull.scale < gone) skull.alpha += .2;
    for (sheet* s : {&head, &flesh, &skull, &glow}) s->scale = std::max(s->scale, 1.);
}

bool dive_picture::is_out() const { return head.scale <= 1 && head.alpha > .999; }

void dive_picture::draw(const surf_run& run) const {
    constexpr int all_in = 150;
    if (run.winloose == surf_run::won) return cover_view(white, white_ground);
    if (run.winloose == surf_run::running && run.time >= all_in) return;

    const head_pictures of = pictures_of(run.start.subject);
    auto put = [](sprite what, const sheet& s) { canvas.sprite(what, 0, 960, 540, {.xscale = s.scale, .yscale = s.scale, .alpha = s.alpha}); };
    cover_view(white, white_ground);
    put(of.skull, skull);
    put(of.flesh, flesh);
    cover_view(white, glow.alpha);
    put(of.head, head);
    canvas.blending(blend::add);
    put(spr_bsintro_glow, glow);
    canvas.blending(blend::normal);
}
