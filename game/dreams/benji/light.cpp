// Benji's uncertainty: each time the music begins anew, the light changes from blue to pink or back, spreads from a lamp at the
// left, and fades again. Arms reach into the room. When he's sure, it stays dark, and then it's morning.
#include "game/dreams/benji/benji.h"

#include "game/common.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

struct obj_light_pulse : instance {
    int frame = 0;                      // 0 blue, 1 pink
    void draw() override {
        if ((size += .2) >= 5) stage.destroy(*this);
        canvas.blending(blend::add);
        canvas.sprite(spr_dream_benji_unc_light, frame, x, y, {.xscale = size + 2.5 * (size - .5), .yscale = size, .alpha = std::max(.05 * (5 - size), 0.)});
        canvas.blending(blend::normal);
    }

private:
    double size = .5;
};
const kind_entry<obj_light_pulse> pulse{"obj_light_pulse"};

// Five arms, each stretched and tilted differently at every change.
struct obj_dream_benji_unc_hands : instance {
    double alpha = 1;

    void create() override { image_speed = .2, wave_anew(); }
    void wave_anew() {
        for (arm& a : arms) a = {random_below(.5), random_between(-5, 5)};
    }
    void relax(int for_frames) {
        for (arm& a : arms) {
            if (a.longer > 0) a.longer -= .00005 * for_frames;
            if (std::abs(a.tilt) > .01) a.tilt -= std::copysign(.01, a.tilt);
        }
    }
    void draw() override {
        struct drawn { sprite look; double down, ahead = 0, side = 1; };
        constexpr drawn how[] = {{spr_dream_benji_unc_arm1, 0}, {spr_dream_benji_unc_arm2, 180}, {spr_dream_benji_unc_arm3, -60},
                                 {spr_dream_benji_unc_arm3, 90, 3, -1}, {spr_dream_benji_unc_arm4, -120}};
        for (std::size_t i = 0; i < arms.size(); ++i)
            canvas.sprite(how[i].look, image_index + how[i].ahead, x, y + how[i].down,
                          {.xscale = 1 + arms[i].longer, .yscale = how[i].side, .angle = arms[i].tilt, .alpha = alpha});
    }

private:
    struct arm { double longer = 0, tilt = 0; };
    std::array<arm, 5> arms;
};
const kind_entry<obj_dream_benji_unc_hands> hands{"obj_dream_benji_unc_hands"};

struct obj_dream_benji_background : instance {
    static constexpr int at_least = 30; // frames from change to change, whatever the music does: nobody shall be dazzled
    int pink = 0;
    int lit_for = at_least;             // frames since the last change
    double ending = 0;                  // .01: he's sure, and the next change is the last; from then on it grows

    void create() override {
        if (session.remember) alarm[0] = without_music;
    }
    void on_alarm(int) override {
        alarm[0] = without_music;
        change();
    }
    void step() override {
        if (!session.remember && !audio.playing(session.music1) && lit_for >= at_least) change();
        ++lit_for;
        if (is_morning()) ending += .01;
        for (auto* they : stage.all<obj_dream_benji_unc_hands>()) {
            they->relax(lit_for), they->alpha = 1 - ending;
            if (ending > 1) stage.destroy(*they);
        }
    }
    void draw() override {
        draw_self();
        if (is_morning()) {
            image_index = 0;
            return canvas.sprite(spr_dream_benji_unc_back, 7, x, y, {.alpha = std::clamp((lit_for - 90) * .005, 0., 1.)});
        }
        const int colour = pink ? 0 : 3;
        image_index = lit_for < 3 ? 2 + colour : lit_for < 6 ? 1 + colour : lit_for < fades_until ? 3 + colour : 0;
        canvas.sprite(spr_dream_benji_unc_back, 0, x, y, {.alpha = std::clamp((lit_for - 20) * .005, 0., 1.)});
    }

private:
    static constexpr int without_music = 420, fades_until = 206;
    bool is_morning() const { return ending > .011; }

    void change() {
        if (ending >= 1) return;
        lit_for = 0;
        for (auto* they : stage.all<obj_dream_benji_unc_hands>()) they->wave_anew();
        const bool last = ending > 0;
        if (!last) {
            pink = !pink;
            stage.create<obj_light_pulse>(160, 633, "Instances_1", [this](obj_light_pulse& it) { it.frame = pink; });
        } else if (!is_morning()) ending = .02, image_index = 0;
        else return;
        if (!session.remember)
            session.music1 = audio.play(last ? music_benji_unc_end : music_benji_unc_loop, {.priority = 5, .gain = settings.musicgain});
    }
};
const kind_entry<obj_dream_benji_background> room_light{"obj_dream_benji_background", {{"ending", &obj_dream_benji_background::ending}}};

struct obj_dream_benji_table : instance {
    void draw() override {
        canvas.sprite(spr_dream_benji_unc_front1, 0, x, y);
        const auto* light = stage.first<obj_dream_benji_background>();
        if (light && light->ending == 0)
            canvas.sprite(spr_dream_benji_unc_front1, light->pink ? 1 : 2, x, y, {.alpha = std::max(1 - .005 * light->lit_for, 0.)});
    }
};
const kind_entry<obj_dream_benji_table> table{"obj_dream_benji_table"};

}  // namespace

bool light_is_pink() { return stage.read<obj_dream_benji_background>(&obj_dream_benji_background::pink, 0); }
