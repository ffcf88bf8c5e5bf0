// Adam's lie: a party where everybody laughs, until it tips over. Something spins into the picture and unfolds; behind the guests
// it gets dark, and the other layer of the music is heard.
#include "game/dreams/adam/adam.h"

#include "game/dreams/music.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/staging/particles.h"

namespace {

struct obj_dream_adam_lie_draw : instance {
    enum { waits, is_asked, unfolds, is_over };
    int mode = waits;

    void create() override { visible = false; }
    void on_alarm(int) override {
        if (session.remember) return;
        audio.gain(session.music1, 0, 1000);
        audio.gain(session.music2, settings.musicgain, 1000);
    }
    void step() override {
        constexpr double slams = 8, bursts = 10, unfolded = 11;
        keep_in_step(music_adamlie_a, music_adamlie_b, mode == is_over ? heard::second : heard::first);
        if (mode == is_asked) {
            audio.play(sound_swoosh, {.priority = 10, .gain = .6, .pitch = 1.5});
            mode = unfolds, visible = true, image_speed = .5;
            alarm[0] = 40;
        }
        if (mode != unfolds) return;
        if (image_index == slams) audio.play(sound_mashine_slam, {.priority = 10, .gain = .5, .pitch = 1.8});
        if (image_index == bursts)
            if (auto* motes = stage.first<obj_particles_indoor>()) burst(motes->em1, motes->type_red, 100);
        if (image_index > unfolded) mode = is_over, image_speed = 0;
        else image_angle += 5;
    }
};
const kind_entry<obj_dream_adam_lie_draw> unfolding{"obj_dream_adam_lie_draw", {{"mode", &obj_dream_adam_lie_draw::mode}}};

struct obj_dream_adam_lie_draw2 : instance {
    void create() override {
        depth = 670;
        image_xscale = image_yscale = 2;
        image_alpha = 0;
    }
    void step() override {
        if (const auto* it = stage.first<obj_dream_adam_lie_draw>(); it && it->mode != obj_dream_adam_lie_draw::waits)
            image_alpha = std::min(image_alpha + .01, 1.);
    }
    void draw() override {
        canvas.colour(rgb(0x16, 0x16, 0x16));
        canvas.alpha(stage.read<obj_dream_adam_lie_draw>(&instance::image_index, 0) * .05);
        canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
        canvas.alpha(1);
        canvas.colour(white);
        draw_self();
    }
};
const kind_entry<obj_dream_adam_lie_draw2> darkness{"obj_dream_adam_lie_draw2"};

}  // namespace

void party_tips_over(instance&) { stage.write<obj_dream_adam_lie_draw>(&obj_dream_adam_lie_draw::mode, obj_dream_adam_lie_draw::is_asked); }

bool party_has_tipped_over() {
    using unfolding = obj_dream_adam_lie_draw;
    return stage.read<unfolding>(&unfolding::mode, unfolding::waits) == unfolding::is_over;
}
